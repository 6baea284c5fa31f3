/*
 * Shows the strongholds of one guild at a time, with the stars and the time left in the war.
 * Opening, changing the tab and the end of the countdown all go through ask; the answer lands in
 * the model, whose RELIC_MAPVIEW_BACK makes show draw everything from there. Touching a stronghold
 * asks for its details, and the window for them opens with that answer.
 */
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicMapSkin } from './GuildRelicMapSkin';
import { GuildRelicModel } from './GuildRelicModel';
import type { RelicPoint } from './RelicPoint';
import { WAR } from './stageShown';

const RULES = 1179;
/**
 * Has to agree with the forts in the skin, as they are looked up by name from fort1 up to this
 * number.
 */
const FORTS = 10;
/**
 * The type that the first tab asks for. Added to the index, tab 0 asks for 1, the other guild, and
 * tab 1 for 2, the own one.
 */
const FOE = 1;

/** The strongholds of both guilds, and the stars that each has taken from the other. */
export class GuildRelicMapView extends BaseWin<typeof GuildRelicMapSkin> {
  static override skin: object = GuildRelicMapSkin;

  override initUI(): void {
    super.initUI();
    const { tabs, btnRecord, btnSeason } = this.ui;
    this.setBtnHelp(RULES);
    tabs.items = Lang.RELIC_WAR_SIDES;
    this.addEUIEvent(tabs, 'selected', () => this.ask());
    this.addTouchEvent(btnRecord, () => Vopen('GuildFightRecordView'));
    this.addTouchEvent(btnSeason, () => Vopen('GuildRelicMainView'));
    for (const fort of this.forts) this.addTouchEvent(fort, () => this.look(fort));
    this.refreshOn(this.show, ...GuildRelicModel.ins().on('RELIC_MAPVIEW_BACK'));
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = 0;
    this.ask();
  }

  private get forts(): RelicPoint[] {
    return Array.from({ length: FORTS }, (_, i) => this.part<RelicPoint>(`fort${i + 1}`)!);
  }

  private ask() {
    GuildRelicCtrl.ins().requestMap(this.ui.tabs.selectedIndex + FOE);
  }

  private look({ point }: RelicPoint) {
    const model = GuildRelicModel.ins();
    // A place that has no stronghold yet does not react to a touch.
    if (!point) return;
    // The id and the server go into the model before the request, so they are there when the
    // answer opens the window.
    model.setViewData(point.id);
    model.setSeverId(point.server_id);
    GuildRelicCtrl.ins().requestPoint(point.club_id, point.role.uid, true);
  }

  private show() {
    const map = GuildRelicModel.ins().getRelicMapInfo(), { ui } = this;
    // Runs even without a map: forts beyond the end of point_info, or all of them if there is no
    // map, are given undefined, so none keeps a stronghold from an earlier answer.
    this.forts.forEach((fort, i) => fort.show(map?.point_info?.[i]));
    if (!map) return;
    const { own_club: own, battle_club: foe, own_star, battle_star, battle_cnt, all_cnt, end_time, is_act } = map, isOn = is_act === WAR;
    if (own) ui.photoOwn.setGuildHead({ headId: own.club_photo, headBtmId: own.club_last });
    if (foe) ui.photoFoe.setGuildHead({ headId: foe.club_photo, headBtmId: foe.club_last });
    ui.labOwn.text = own?.club_name ?? '';
    ui.labFoe.text = foe?.club_name ?? '';
    ui.labStars.text = `${own_star} : ${battle_star}`;
    ui.labCount.visible = isOn;
    // Challenges left out of all: with all_cnt 10 and battle_cnt 4 it names 6 and 10.
    ui.labCount.text = StringUtils.format(Lang.RELIC_WAR_CHALLENGES, all_cnt - battle_cnt, all_cnt);
    // Outside the war 0 is passed as the end. When the time runs out the map is asked for again,
    // and the answer brings the new is_act.
    showTimeLeft(ui.labTime, isOn ? end_time : 0, { words: Lang.RELIC_WAR_PHASE_END, done: () => this.ask() });
    // Comes after showTimeLeft, so that these are the last words written to the label.
    if (!isOn) ui.labTime.text = Lang.RELIC_WAR_OVER;
  }
}
