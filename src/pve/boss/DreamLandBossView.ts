/*
 * Runs the dreamland's main window around two things in the model: the general info with its list
 * of bosses, and the entry for the boss being shown. A tap on a head marks it at once and asks for
 * that boss; the answer is posted to the model, and refresh redraws heads, figure, rewards, skills
 * and counters from it. Rewards taken and red points redraw just the counter part. The delayed
 * redraw after a battle is tied to this window and dropped on closing.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { FateTempleModel } from '../fatetemple/FateTempleModel';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import type { DreamLandBossHeadRender } from './DreamLandBossHeadRender';
import { DreamLandBossViewSkin } from './DreamLandBossSkin';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';
import { modelOf } from './modelOf';

/**
 * Used both to open the fight and to return from it, so the two must agree.
 */
const FIGHT = 31;
const RULES = 75;
const FIGHT_RED = 21101;
/**
 * States of a battle reward; another value means that it can be neither taken nor counted as done.
 */
const Taken = { READY: 1, DONE: 2 } as const;
/**
 * Same point as the anchor of grpModel in the skin, so the figure stands on the spot the stage is
 * scaled around. Its drawn size is 0.75 × 3 = 2.25.
 */
const FEET = { x: 360, y: 670, scale: 0.75 };

/** The bosses of the dreamland: whom the player meets, how hard he is, and what his wounds have brought. */
export class DreamLandBossView extends BaseWin<typeof DreamLandBossViewSkin> {
  static override skin: object = DreamLandBossViewSkin;
  override background = true;
  override titNameSource = 'img_huanjingshilian_dabiaoti_png';
  /**
   * Number of the marked head. It may run ahead of the entry while an answer is awaited.
   */
  private selected = 0;
  /**
   * Made for the first boss drawn, then reused for the others.
   */
  private figure: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { bossList, btnTab0, btnTab1, btnFight, btnRewards, btnBossRankLink, btnRank } = this.ui, model = DreamLandModel.ins();
    // Set before rows are filled in, so that new heads get their handler.
    bossList.onRowMade = (_, head) => (head as DreamLandBossHeadRender).setClickEvent((boss) => this.choose(boss));
    this.addTouchEvent(btnTab0, () => this.turn(0));
    this.addTouchEvent(btnTab1, () => this.turn(1));
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnRewards, () => Vopen('DreamLandPreRewardsView', this.entry?.rinfo ?? []));
    // Uses the loaded entry, since the ranking needs its difficulty as well as its number; without
    // an entry nothing opens.
    this.addTouchEvent(btnBossRankLink, () => this.entry && Vopen('DreamLandBossNowRankView', this.entry.boss_no, this.entry.difficulty));
    this.addTouchEvent(btnRank, () => Vopen('DreamLandRankRewardWin'));
    this.refreshOn(this.refresh, model.postUIInfo, model.postEnterInfo, model.postTotalRank);
    this.refreshOn(this.showCount, model.postGetBattleReward, RedPointModel.ins().postServerRPUpdate);
    // Each day brings new battles, and each week new bosses.
    this.refreshOn(() => this.ask(), ...GameSceneModel.ins().newDay);
    // Waits three frames and then redraws only name, difficulty and figure.
    this.observe(model.postBattleFinish, () => TimerMgr.ins().setDelayFrame(3, this.showBoss, this, []));
  }

  override open(): void {
    super.open();
    // The first boss is a provisional choice, replaced by the entry's boss in refresh; an empty
    // list gives 0.
    this.selected = DreamLandModel.ins().getBossInfos[0]?.boss_no ?? 0;
    this.showHeads();
    this.turn(0);
    FightCtrl.ins().returnFightView(FIGHT);
  }

  override close(): void {
    super.close();
    // Otherwise a pending showBoss could still run on the closed window.
    TimerMgr.ins().removeAll(this);
  }

  private get entry() {
    // Read afresh each time, because the model replaces this object when a reward is taken.
    return DreamLandModel.ins().getEnterInfo;
  }

  private fight() {
    const { themeact_no, tab_no } = DreamLandModel.ins().curIndexInfo;
    // Fights the boss of the loaded entry, not the marked head: if a tap on another boss is still
    // unanswered, the one whose details are shown is fought.
    if (this.entry) FightCtrl.ins().openFight(FIGHT, themeact_no, tab_no, this.entry.boss_no);
  }

  /** The answer shows that boss; without a number the one who was looked at last. */
  private ask(boss?: number) {
    const { themeact_no, tab_no } = DreamLandModel.ins().curIndexInfo;
    DreamLandCtrl.ins().requeseBossEnter(themeact_no, tab_no, boss);
  }

  private choose(boss: number) {
    // Tapping the marked head again sends no second request.
    if (boss === this.selected) return;
    this.selected = boss;
    // The mark moves before the answer comes; the rest of the window follows in refresh.
    this.markHeads();
    this.ask(boss);
  }

  private turn(tab: number) {
    const { btnTab0, btnTab1, grpFirstRewards, grpSkill } = this.ui;
    // Tab 0 holds the first rewards, tab 1 the skills; 'down' is the state of the open tab.
    btnTab0.state = tab ? 'up' : 'down';
    btnTab1.state = tab ? 'down' : 'up';
    grpFirstRewards.visible = !tab;
    grpSkill.visible = !!tab;
  }

  private refresh() {
    const { entry } = this, { uiInfo } = DreamLandModel.ins();
    // Both parts are needed, and they arrive in separate posts, so the first may come while the
    // other is still unset.
    if (!entry || !uiInfo) return;
    const { itemList, labEmptyTips1st, skillList, labBossDesc, comRankInfo, labChance, labHurtSum, labHurtNum, labCountDown } = this.ui;
    // Must precede showHeads, which marks heads by this number.
    this.selected = entry.boss_no;
    this.showHeads();
    this.showBoss();
    const rewards = RewardHelp.allRewardInfo(entry.finfo);
    itemList.rows.replaceAll(rewards);
    labEmptyTips1st.visible = !rewards.length;
    skillList.rows.replaceAll(FateTempleModel.ins().getSkillCfgs(entry.boss_skills ?? []));
    labBossDesc.runs = TextFlow(entry.boss_desc);
    comRankInfo.setRankInfo(uiInfo);
    labChance.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CHANCE, entry.left_battlecnt));
    labHurtSum.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_HURT_ALL_SCORE, entry.totalboss_jifen));
    labHurtNum.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_HURT_SCORE, entry.boss_jifen));
    this.showCount();
    // Here act_endtime is passed as the end itself, with no clock added. When it is reached, the
    // boss shown last is asked for again.
    showTimeLeft(labCountDown, uiInfo.act_endtime, { done: () => this.ask() });
  }

  private showHeads() {
    const { bossList } = this.ui;
    bossList.rows.replaceAll([...DreamLandModel.ins().getBossInfos]);
    // Settling comes before marking, since markHeads works on rows that exist.
    bossList.settle();
    this.markHeads();
  }

  private markHeads() {
    const { bossList } = this.ui;
    bossList.rows.items.forEach(({ boss_no }, i) => {
      // rowAt can give null; such a head is skipped.
      (bossList.rowAt(i) as DreamLandBossHeadRender | null)?.setSelected(boss_no === this.selected);
    });
  }

  private showBoss() {
    const { entry, ui: { lblBossName, imgDifficulty, grpModel } } = this;
    if (!entry) return;
    lblBossName.text = DreamLandModel.ins().getBossInfo(entry.boss_no)?.name ?? '';
    // img_huanjingshilian_{1..5}_png
    imgDifficulty.source = `img_huanjingshilian_${entry.difficulty}_png`;
    const dbName = modelOf(entry.boss_model), { x, y, scale } = FEET;
    // The figure is built once. Later calls load a model only if its name has changed, so a
    // refresh for the same boss leaves the figure alone.
    if (!this.figure) this.figure = createDB({ dbName, aniName: STAND }, x, y, grpModel, scale, scale);
    else if (this.figure.dbName !== dbName) this.figure.refresh({ dbName, aniName: STAND });
  }

  /** How far it is to the next reward for battles, and what waits. */
  private showCount() {
    const { labCntReward, btnRewards, btnFight } = this.ui, { rinfo = [], accu_battlecnt = 0, left_battlecnt = 0 } = this.entry ?? {};
    // The first reward not yet taken, or the last one when all are taken. With goals 5, 10 and 20,
    // the first of them taken and 7 battles fought, the target is 10 and the label gets 7 and 10.
    const target = rinfo.find(({ state }) => state !== Taken.DONE) ?? rinfo.at(-1);
    // Hidden when there are no rewards or all are taken.
    labCntReward.visible = !!target && target.state !== Taken.DONE;
    if (target) {
      const { cnt } = target;
      // Progress is capped at the goal: 12 battles towards 10 read as 10.
      labCntReward.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_CNT_REWARD, Math.min(accu_battlecnt, cnt), cnt));
    }
    btnRewards.red = target?.state === Taken.READY;
    // The server's red point counts only while battles are left.
    btnFight.red = left_battlecnt > 0 && RedPointModel.ins().getServerRP(FIGHT_RED);
  }
}
