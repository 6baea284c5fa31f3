import type { godadventure } from '../../../build/types/messages';
import { post } from '../../framework/event/marks';
import { JingJieTBRuleHelper } from '../../pve/chapters/JingJieTBRuleHelper';
import { RunModel } from '../../pve/endless/RunModel';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

export type ExpeditionInfo = godadventure.S2c_god_adventure_ui;
export type StepReward = godadventure.StepReward;
export type Bonus = godadventure.Bonus;
export type Assistant = godadventure.Assistant;
export type RankRow = godadventure.RankRow;
/** How far a battle has brought him: the wave that he stands before, and all waves together. */
export type Progress = Pick<godadventure.S2c_finish_fight, 'curStep' | 'sumStep'>;

type Applies = Partial<godadventure.S2c_god_adventure_assist_ui>;

const ACTIVITY = 156;
/** The rules of the line-up are one group. */
const RULES = 1;

/** The expedition of an event: how far the player has come, what that brings, and who strengthens him. */
export class ExpeditionModel extends RunModel {
  curStep = 1;
  sumStep = 0;
  /** The furthest wave of the last day. */
  maxPassStep = 0;
  /** So often others can be helped in a day, and so often they were. */
  maxHelpTime = 0;
  helpTime = 0;
  myRankInfo: RankRow | undefined;
  allRankList: readonly RankRow[] = [];
  rankRewardList: readonly godadventure.RankReward[] = [];
  npcHelpCnt = 0;
  npcCost = 0;
  fightData: Progress | undefined;
  private info: ExpeditionInfo | undefined;
  private bonuses: readonly Bonus[] = [];
  private steps: readonly StepReward[] = [];
  private rules: readonly godadventure.LineupNeed[] | undefined;
  private helper = new JingJieTBRuleHelper({});

  // The event that runs; each tab list may bring another one

  get themeId(): number {
    return ThemeActivityModel.ins().getThemetId();
  }

  /** 0 where no event has it. */
  get tabId(): number {
    return ThemeActivityModel.ins().getThemetTabNo(ACTIVITY) ?? 0;
  }

  // What the server says

  @post
  postUIInfo(info: ExpeditionInfo): void {
    const { binfo = [], assists_times, assists_max_times, self_info, max_step, sinfo = [], rules = [] } = info;
    this.info = info;
    this.buffData = binfo;
    this.setHelpTimes(assists_times, assists_max_times);
    this.myRankInfo = self_info;
    this.sumStep = self_info.step;
    this.maxPassStep = max_step;
    this.updateStepReward(sinfo);
    this.updateHelper(rules);
  }

  updateStepReward(rows: readonly StepReward[]): void {
    this.steps = rows;
    this.dispatch('EVENT_REFRESH_STEP_REWARD');
  }

  /** Who stands by the player has changed. */
  @post
  updateActPosData<T extends { readonly binfo?: readonly Bonus[] }>(body: T): T {
    this.buffData = body.binfo ?? [];
    return body;
  }

  /** Whom he can ask. */
  @post
  updateReqHelpData<T extends Pick<godadventure.S2c_god_adventure_help_ui, 'left_npc_times' | 'amount'>>(body: T): T {
    this.npcHelpCnt = body.left_npc_times;
    this.npcCost = body.amount;
    return body;
  }

  /** Who asks him. */
  updateHelpApplyData(body: Applies): void {
    this.setHelpTimes(body.assists_times, body.assists_max_times);
    this.dispatch('EVENT_REFRESH_HELP', body);
  }

  @post
  updateRankData({ self_info, role_info = [] }: Partial<godadventure.S2c_god_adventure_Rank>): void {
    this.myRankInfo = self_info;
    this.allRankList = role_info;
  }

  @post
  updateRankRewardData({ rrinfo = [] }: Partial<godadventure.S2c_god_adventure_RankReward>): void {
    this.rankRewardList = rrinfo;
  }

  updateFightData(progress: Progress): void {
    this.fightData = progress;
    this.curStep = progress.curStep;
    this.sumStep = progress.sumStep;
    this.dispatch('EXPEDITION_FIGHT_FINISH');
  }

  updateHelper(rules: readonly godadventure.LineupNeed[]): void {
    if (rules === this.rules) return;
    this.rules = rules;
    this.helper = new JingJieTBRuleHelper({ [RULES]: { Desc: '', Needs: [...rules] } });
  }

  private setHelpTimes(used = 0, most = 0) {
    this.helpTime = used;
    this.maxHelpTime = most;
  }

  // What windows ask

  get uiData(): ExpeditionInfo | undefined {
    return this.info;
  }

  get buffData(): readonly Bonus[] {
    return this.bonuses;
  }
  private set buffData(bonuses: readonly Bonus[]) {
    this.bonuses = bonuses;
    this.dispatch('EVENT_REFRESH_HELP');
  }

  get stepRewardList(): readonly StepReward[] {
    return this.steps;
  }

  get ruleHelper(): JingJieTBRuleHelper {
    return this.helper;
  }

  /** 0 while nobody stands by him. */
  get buffActStatus(): number {
    return this.bonuses[0]?.status ?? 0;
  }

  /** What the assists bring, styled. */
  get buffDesc(): string {
    return this.info ? this.bonuses.map(({ desc }) => `${desc}   `).join('') : '';
  }

  /** So often he can still help others today. */
  get surpHelpCount(): number {
    return this.maxHelpTime - this.helpTime;
  }

  /** The reward that comes next; the last one when all are taken. */
  get getShowStepRewardData(): StepReward | undefined {
    return this.info && (this.steps.find(({ is_get }) => is_get !== 1) ?? this.steps.at(-1));
  }

  checkCanGetReward({ is_get, step }: StepReward): boolean {
    return is_get === 0 && this.sumStep >= step;
  }

  /** So many waves are missing to the next reward; -1 where none is left. */
  get getNextStepRewardNeedStep(): number | undefined {
    if (!this.info) return undefined;
    const next = this.steps.find(({ step }) => step > this.curStep);
    return next ? next.step - this.curStep : -1;
  }
}
