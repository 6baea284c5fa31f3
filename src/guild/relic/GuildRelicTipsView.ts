/*
 * Announces the season of the relic war with one card for the strongholds and one for the
 * knockout, and leads on to the part that is running. What it shows comes from the last main
 * answer and is drawn again with each new one. When a countdown ends or a new day begins, it asks
 * for that answer again instead of working out the next phase itself.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across } from '../../ui/kit/look';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicModel } from './GuildRelicModel';
import { isKnockout, stageShown, WAR } from './stageShown';

/**
 * A card is 130 high, so the first ends at 452 and the second fills 466 to 596, above the buttons.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 748, title: '圣灵争霸', parts: {
      banner: { is: 'Banner', midX: 0, top: 76, width: 640, height: 230, source: 'ui2/welfare/guild_relic_war.jpg' },
      war: { is: 'RelicDateCard', ...across, top: 322 },
      rise: { is: 'RelicDateCard', ...across, top: 466 },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 40 }, parts: {
          btnSeason: { is: 'BlueButton' }, btnGo: { is: 'GoldButton' },
        },
      },
    },
  },
} satisfies Parts;

/** When strongholds can be attacked, and when the knockout begins; what runs can be entered from here. */
export class GuildRelicTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { banner, btnSeason, btnGo } = this.ui;
    banner.text = Lang.RELIC_WAR_CALL;
    btnSeason.label = Lang.RELIC_WAR_GO_SEASON;
    this.addTouchEvent(btnSeason, () => this.leave(() => Vopen('GuildRelicMainView')));
    // The stage is looked up at the tap, so the button follows the phase of that moment.
    this.addTouchEvent(btnGo, () => this.leave(stageShown().go));
    this.refreshOn(this.show, ...GuildRelicModel.ins().on('GET_MAIN_INFO_BACK'));
    onNews(GameSceneModel.ins().newDay, () => GuildRelicCtrl.ins().requestRelicMain(), this);
  }

  private leave(go?: () => void) {
    // This window closes before the next one is opened.
    this.closeSelf();
    go?.();
  }

  private show() {
    const { banner, btnGo, war, rise } = this.ui, { relicMainInfo } = GuildRelicModel.ins();
    const { is_act = 0, next_war = 0, next_rise = 0, season = 0 } = relicMainInfo;
    const { label, go } = stageShown(), done = () => GuildRelicCtrl.ins().requestRelicMain();
    banner.title = StringUtils.format(Lang.RELIC_WAR_SEASON, season);
    // Without a destination the button also leaves the layout, so no gap stays in the row.
    btnGo.visible = btnGo.inLayout = !!go;
    btnGo.label = label ?? '';
    // The index picks the texts too, so the order here must match the lists in Lang: war first,
    // knockout second.
    ([[war, is_act === WAR, next_war], [rise, isKnockout(is_act), next_rise]] as const).forEach(([card, isOn, next], i) => {
      card.show({ name: Lang.RELIC_WAR_TIPS[i]!, what: Lang.RELIC_WAR_WHAT[i]!, when: Lang.RELIC_WAR_WHEN[i]!, isOn, next, done });
    });
  }
}
