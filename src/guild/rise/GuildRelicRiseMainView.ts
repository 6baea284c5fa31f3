import type { Parts, RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { full } from '../../ui/kit/look';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildModel } from '../core/GuildModel';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { RiseBoxPane } from './RiseBoxPane';
import { RiseBracketPane } from './RiseBracketPane';
import { RiseGuessPane } from './RiseGuessPane';
import { RiseGuildPane } from './RiseGuildPane';

const RULES = 1180;

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/duel_sky.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '巅峰赛' },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

const tabs = [
  { title: '对阵', icon: 'icon/funcicons/champion.png' },
  { title: '我的帮派', icon: 'icon/funcicons/guild.png' },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', redArr: [10613] },
  { title: '宝箱', icon: 'icon/funcicons/treasure.png', redArr: [10614] },
];

/** The knockout of the guilds: its bracket, the match of the own guild, guesses and boxes. */
export class GuildRelicRiseMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { comTopView, grpPanel, tabs: bar } = this.ui;
    comTopView.moneys = [MoneyType.ClubCash, MoneyType.RealYuanBao];
    this.setBtnHelp(RULES);
    this.setTabParent(grpPanel);
    for (const pane of [RiseBracketPane, RiseGuildPane, RiseGuessPane, RiseBoxPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
    GuildRelicCtrl.ins().requestRelicMain();
    if (!GuildModel.ins().myGuildInfo) GuildCtrl.ins().sendGuildInfo();
  }
}
