/*
 * Holds the arena's window with its four panes: challenges, ranking, and the rewards of the day
 * and of the season. `initUI` builds bar and panes once, `open` picks the first tab, and each
 * later tap goes through `turnTo`, which moves both. The place of the opponents' list is shared
 * through `ArenaModel` and is forgotten when the player changes tabs or closes the window.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { RowTap } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { call, feature } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import { platform } from '../../login/host/WebPlatform';
import { Func } from '../../gate/Func';
import { ArenaModel } from './ArenaModel';
import { ArenaRankView } from './ArenaRankView';
import { ArenaRewardView, PlaceReward } from './ArenaRewardView';
import { ArenaSimpleSkin } from './ArenaSimpleSkin';
import { ArenChallengeView } from './ArenChallengeView';

const RULES = 1003;
const SHARE = 'Arena';
/**
 * The key under which `ArenaModel.postChallengeRP` reports a box that is ready. It has to come
 * first in `redArr`: `ArenaSimpleTabItem` asks `ArenaModel` about the first entry and
 * `RedPointModel` about the others.
 */
const BOXES = 1;
const SHOP_RED = 16020;
const DEFENCE_RED = 34601;

/**
 * The order must match the `addTabPane` calls in `initUI`, since one index picks both the tab and
 * its pane.
 */
const tabs = [
  { title: '挑战', icon: 'icon/funcicons/arena.png', redArr: [BOXES, SHOP_RED, DEFENCE_RED] },
  { title: '排行榜', icon: 'icon/funcicons/rank.png' },
  { title: '每日奖励', icon: 'icon/funcicons/gift.png' },
  { title: '赛季奖励', icon: 'icon/funcicons/medal.png' },
];

/** The arena: whom the player can challenge, who stands where, and what places bring. */
export class ArenaSimpleView extends BaseWin<typeof ArenaSimpleSkin> {
  static override skin: object = ArenaSimpleSkin;
  static override readonly funcId = Func.ARENA;
  override bgSoundId = 8;

  override initUI(): void {
    super.initUI();
    const { grpPanel, btnShare, tabs: bar } = this.ui;
    this.setBtnHelp(RULES);
    this.setTabParent(grpPanel);
    this.addTabPane(ArenChallengeView, undefined, 100);
    this.addTabPane(ArenaRankView, undefined, 100);
    this.addTabPane(ArenaRewardView, PlaceReward.DAY, 100);
    this.addTabPane(ArenaRewardView, PlaceReward.SEASON, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchEvent(btnShare, () => platform().shareAppMessage({}));
    // Sharing is an optional feature; without it nothing is observed here.
    if (feature('ShareConnectModel')) this.observe('ShareConnectModel.postGetShareConBack', this.showShare);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => {
      // Cleared before the pane is shown, so that a place kept from an earlier battle does not
      // move the list after a change of tabs.
      ArenaModel.ins().listScrollV = 0;
      this.turnTo(index);
    });
  }

  override open(tab = 0): void {
    super.open();
    if (AppVars.isMiniGame && !AppVars.isMiniGmAudit) call('ShareConnectCtrl.sendGetShareConInfo', SHARE);
    // A number without a tab falls back to the first: `open(7)` shows the challenges.
    this.turnTo(tabs[tab] ? tab : 0);
    FightCtrl.ins().returnFightView(FightType.ARENA);
  }

  override close(): void {
    super.close();
    ArenaModel.ins().listScrollV = 0;
  }

  /** Mini games reward it at times. */
  private showShare() {
    // While the feature or its state for the arena is missing this is undefined, and the button
    // stays hidden. Otherwise it needs both a share type and an `act_state` of 1.
    const state = feature('ShareConnectModel')?.ShareConnect?.[SHARE];
    this.ui.btnShare.visible = !!state?.share_type && state.act_state === 1;
  }

  /**
   * The one place that changes tabs, so that the marked tab and the pane shown stay the same.
   */
  private turnTo(tab: number) {
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
