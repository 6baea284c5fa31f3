/*
 * Lets the player choose a difficulty, shows its boss, its rewards and his own standing, and
 * starts the battle. The selected tab is the one source of the difficulty, on which show,
 * condition and fight all rely. Battle results and new days ask the server again, and its answer
 * runs show.
 */
import { FightModel } from '../../battle/flow/FightModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { BraveFightCtrl } from './BraveFightCtrl';
import { BraveFightModel } from './BraveFightModel';
import { BraveFightSkin } from './BraveFightSkin';

/** The trial of the brave: how hard the boss is to be, and what his wounds have brought so far. */
export class BraveFightMainView extends BaseWin<typeof BraveFightSkin> {
  static override skin: object = BraveFightSkin;
  /**
   * Made by the first show and kept; later ones change its figure in place, so no second boss is
   * added to grpFigure.
   */
  private boss: BaseUIEntity | null = null;
  /**
   * Once true it stays so, and show no longer moves the tab away from the player's choice when new
   * data comes.
   */
  private hasChosen = false;

  override initUI(): void {
    super.initUI();
    const { comTopView, tabs, btnFight, btnRank } = this.ui, model = BraveFightModel.ins();
    comTopView.title = Lang.BRAVE_TITLE;
    // The order of the rows is the order of the tabs, and difficulty counts on it: the first tab
    // must be row 1.
    tabs.items = Object.values(Conf.BraveFightCnf).map((row) => row!.Name).join('|');
    this.addEUIEvent(tabs, 'selected', () => {
      this.hasChosen = true;
      this.show();
    });
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnRank, () => Vopen('BraveFightRankView'));
    this.refreshOn(this.show, model.postUIInfo);
    // Each battle may change places and rewards, and each day brings new ones.
    this.refreshOn(() => BraveFightCtrl.ins().sendMainUI(), ...FightModel.ins().on('EVENT_FIGHT_RESULT'), ...GameSceneModel.ins().newDay);
  }

  /**
   * Tabs count from 0 and table rows from 1, so the third tab, index 2, gives difficulty 3.
   */
  private get difficulty(): number {
    return this.ui.tabs.selectedIndex + 1;
  }

  /** What must be done before the chosen difficulty opens; nothing where it is open. */
  private get condition(): string {
    // Until the server has answered, only difficulty 1 counts as open.
    const { difficulty } = this, { difficulty: open = 1 } = BraveFightModel.ins().uiInfo ?? {};
    if (difficulty <= open) return '';
    // The need stands in the row before: for difficulty 4 it is the Enough of row 3.
    return StringUtils.format(Lang.BRAVE_OPENS, CommonUtils.transNum(Conf.BraveFightCnf[difficulty - 1]?.Enough ?? 0));
  }

  private show() {
    const { uiInfo } = BraveFightModel.ins(), { tabs, labBoss, labBest, labRank, labLeft, listPrize, btnFight, countdown } = this.ui;
    // It begins with the hardest that is open.
    if (uiInfo && !this.hasChosen) tabs.selectedIndex = uiInfo.difficulty - 1;
    const row = Conf.BraveFightCnf[this.difficulty]!, { Name, Modle_Q } = Conf.MonsterData[row.Monster]!;
    const { left = 0, myRank } = uiInfo ?? {}, colour = left ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    labBoss.text = Name;
    // These four depend on the server's answer and stay hidden until it is there.
    for (const part of [labBest, labRank, labLeft, countdown]) part.visible = !!uiInfo;
    labBest.runs = TextFlow(StringUtils.format(Lang.BRAVE_BEST, CommonUtils.transFightNum(myRank?.hurt ?? 0)));
    // A rank of 0 reads as not listed too, which ?? would let through as a number.
    labRank.runs = TextFlow(StringUtils.format(Lang.BRAVE_CURRENT_RANK, myRank?.rank || Lang.NOT_LISTED));
    // A closed difficulty shows its condition here in place of the number left.
    labLeft.runs = TextFlow(this.condition || StringUtils.format(Lang.BRAVE_LEFT, colour, left));
    listPrize.rows.replaceAll(PropType.getFirstRewardList(row.Reward));
    btnFight.greyed = !!this.condition;
    countdown.until(BraveFightModel.ins().end);
    // The figure is refreshed only where the chosen row has another model, so other updates do not
    // start its animation again.
    if (!this.boss) this.boss = createDB({ dbName: Modle_Q, aniName: STAND }, 0, 0, this.ui.grpFigure);
    else if (this.boss.dbName !== Modle_Q) this.boss.refresh({ dbName: Modle_Q, aniName: STAND });
  }

  private fight() {
    // Tested again here, so a closed difficulty brings a message and no battle, whatever the look
    // of the button.
    const { condition } = this;
    if (condition) Toast.popTip(condition);
    else BraveFightCtrl.ins().fight(this.difficulty);
  }
}
