import type { rune_spirit_fight } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vmgr } from '../../framework/view/ViewMgr';
import { JingJieTBRuleHelper } from '../chapters/JingJieTBRuleHelper';
import { type PassPlace, skipPass } from './skipPass';

export type Chapter = rune_spirit_fight.Chapter;
type Rewards = Partial<rune_spirit_fight.S2c_reward_ui>;

export const ChapterState = { COMING: 1, RUNNING: 2, DONE: 3 } as const;
export const PassState = { HIDDEN: 1, CURRENT: 2, COMING: 3 } as const;
export const RewardState = { TAKEN: 1, EARLY: 2, READY: 3 } as const;

const OPEN = 2;

/** The rune spirits: the difficulty that the player looks at, with the rules of its chapters. */
export class RuneSpiritModel extends BaseModel {
  mainInfo: Partial<rune_spirit_fight.S2c_diff_ui> | undefined;
  timeInfo: rune_spirit_fight.S2c_time_update | undefined;
  /** The red points of the mode, by their numbers. */
  rpInfoMap = new Map<number, rune_spirit_fight.S2c_redtips>();
  /** A running battle has asked for the next pass. */
  isNextFight = false;
  private rater: JingJieTBRuleHelper | null = null;

  /** Somebody else may have logged in. */
  override init(): void {
    this.mainInfo = this.timeInfo = undefined;
    this.rpInfoMap.clear();
    this.isNextFight = false;
  }

  get ruleHelper(): JingJieTBRuleHelper {
    return (this.rater ??= new JingJieTBRuleHelper(Conf.RuneSpiritConditionData));
  }

  getFirstNo(): number {
    return Number(Object.keys(Conf.RuneSpiritPassData)[0]);
  }

  /** 1 for who has come beyond the first difficulty. */
  getBattleNum(): number {
    const highest = this.mainInfo?.max_diff_no;
    return highest && highest !== this.getFirstNo() ? 1 : 0;
  }

  /** A chapter of the difficulty that is looked at. */
  chapterOf(diff: number, no: number): Chapter | undefined {
    return this.mainInfo?.diff_no === diff ? this.mainInfo.cinfo?.find((one) => one.no === no) : undefined;
  }

  isRed(no: number): boolean {
    return !!this.rpInfoMap.get(no)?.isShow;
  }

  // What the server tells

  onSetSkipStatus({ status }: rune_spirit_fight.S2c_set_skip_battle): void {
    if (this.mainInfo) this.mainInfo.skip = status;
    Vmgr.getView('RuneSpiritLevelView')?.showSkip();
  }

  /** The saved line-ups for a battle that is to be skipped. Who has left the pass meanwhile wants it no more. */
  onGetFormation(saved: Partial<rune_spirit_fight.S2c_formation>, place: PassPlace): void {
    const view = Vmgr.getView('RuneSpiritLevelView');
    if (view?.diffNo === place.diffNo && view.chapter.no === place.chapNo) skipPass(saved, place, view);
  }

  @post
  postUpdateTime(info: rune_spirit_fight.S2c_time_update) {
    return (this.timeInfo = info);
  }

  @post
  postUpdateMainUI(info: Partial<rune_spirit_fight.S2c_diff_ui>): void {
    this.mainInfo = info;
    info.cinfo?.sort((a, b) => a.no - b.no);
  }

  @post
  postUpdateRp(info: rune_spirit_fight.S2c_redtips) {
    this.rpInfoMap.set(info.redNo, info);
    return info;
  }

  @post
  postUpdatePassUI(info: Partial<rune_spirit_fight.S2c_pass_ui>) {
    return info;
  }

  @post
  postUpdateRewardUI(info: Rewards) {
    return info;
  }

  @post
  postUnlockDayReward(info: Rewards) {
    const { mainInfo } = this, { left_times, isLock, diff_no } = info;
    if (mainInfo && left_times !== undefined) mainInfo.left_times = left_times;
    if (mainInfo && isLock === OPEN && diff_no) mainInfo.unlock_diff_no = diff_no;
    return info;
  }

  @post
  postUpdateRule({ diff_no, chap_no, condition_no, refresh_times }: rune_spirit_fight.S2c_rule): void {
    const chapter = this.chapterOf(diff_no, chap_no);
    if (chapter) Object.assign(chapter, { condition_no, refresh_times });
  }

  @post
  postUpdatePowerCal(info: Partial<rune_spirit_fight.S2c_power_cal>) {
    return info;
  }

  @post
  postShowFirstReward(info: Partial<rune_spirit_fight.S2c_show_first_reward>) {
    return info;
  }

  @post
  postUpdateBoxReward(info: Partial<rune_spirit_fight.S2c_gift_status>) {
    return info;
  }
}
