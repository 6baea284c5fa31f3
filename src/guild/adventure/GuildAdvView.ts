/*
 * Shows the guild adventure's map together with its points, coins and timers. Opening it resets
 * the map and asks the controller for fresh data; the labels are filled later, when the model
 * reports GUILD_ADV_MAP and refresh runs. Walks go straight to the map, while monster news may
 * open a further window. Gains travel a separate path: refresh adds them up in gained, and
 * showGain empties that sum once the window is visible.
 */
import { Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { GuildAdvMap } from './GuildAdvMap';
import { GuildAdvModel, type MonsterInfo, type Walk } from './GuildAdvModel';
import { GuildAdvSkin } from './GuildAdvSkin';

const MUSIC = 14;
const RULES = 147;

/** The adventure of the guild: a map on which the player's party walks, fights and finds coins. */
export class GuildAdvView extends BaseWin<typeof GuildAdvSkin> {
  static override skin: object = GuildAdvSkin;
  override bgSoundId = MUSIC;
  private readonly map = new GuildAdvMap();
  /** What the last battle has added, until the player has seen it here. */
  private gained = 0;

  override initUI(): void {
    super.initUI();
    const { grpMap, btnTake, btnHere, btnShop } = this.ui, ctrl = GuildAdvCtrl.ins();
    this.setBtnHelp(RULES);
    grpMap.add(this.map);
    this.addTouchEvent(btnTake, () => ctrl.sendTake());
    this.addTouchEvent(btnHere, () => this.map.follow());
    this.addTouchEvent(btnShop, () => Vopen('GuildAdvShopView'));
  }

  override open(): void {
    super.open();
    this.map.end();
    // The callback handed over closes this window. Nothing is drawn here, because the labels wait
    // for the model's event.
    GuildAdvCtrl.ins().sendMap(() => this.closeSelf());
  }

  override addModelEvents(): void {
    const model = GuildAdvModel.ins();
    model.onEv('GUILD_ADV_WALK', (walk: Walk) => this.map.go(walk), this);
    model.onEv('GUILD_ADV_MAP', this.refresh, this);
    model.onEv('GUILD_ADV_MONSTER', this.meet, this);
  }

  private refresh() {
    const { mapViewInfo: info, curOut } = GuildAdvModel.ins(), { labPoints, labNext, labOut, labPile, btnTake, labEnd } = this.ui;
    if (!info) return;
    const ctrl = GuildAdvCtrl.ins();
    labPoints.text = StringUtils.format(Lang.GUILD_ADV_POINTS, info.points, Conf.ClubriskBaseData.MostPoints);
    showTimeLeft(labNext, info.next_time, { words: Lang.GUILD_ADV_NEXT, style: Span.MINUTES, done: () => ctrl.sendMap() });
    labOut.text = StringUtils.format(Lang.GUILD_ADV_OUT, info.out_pebble);
    labPile.text = StringUtils.format(Lang.GUILD_ADV_PILE, info.pebble);
    btnTake.enabled = btnTake.red = info.pebble > 0;
    showTimeLeft(labEnd, info.end_time, { words: Lang.GUILD_ADV_END, done: () => this.end() });
    this.map.refresh(info);
    // Adds instead of replacing, so gains that arrive while the window is hidden end in one
    // number: 20 and then 30 rise as 50.
    this.gained += curOut;
    this.showGain();
  }

  /** What a battle has brought rises from the coins once the player is back. */
  override broughtBack(): void {
    super.broughtBack();
    this.showGain();
  }

  private showGain() {
    const { gained, ui: { labGain } } = this;
    // A hidden window leaves the sum untouched, and broughtBack tries again later.
    if (!gained || !this.isShow) return;
    // Emptied before the tween starts, so that the next call does not show the same gain twice.
    this.gained = 0;
    labGain.text = `+${StringUtils.format(Lang.HOUR_UNIT, gained)}`;
    // A rise still under way would otherwise go on moving the same label as the new one.
    Tween.stop(labGain);
    Tween.of(labGain).set({ alpha: 0, offsetY: 30 }).wait(300).to({ alpha: 1, offsetY: 0 }, 300, 'backOut').wait(1400)
      .to({ alpha: 0, offsetY: -24 }, 400);
  }

  private meet(info?: MonsterInfo) {
    // Cleared even when no monster came with the news; only the window depends on the info.
    this.map.isRequestMonsterInfo = false;
    if (info) Vopen('GuildAdvMonsterView', info);
  }

  private end() {
    Toast.popTip(Lang.GUILD_ADV_OVER);
    this.expire();
  }

  override close(): void {
    super.close();
    this.map.end();
  }
}
