import type { battle, campaign } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { postRedPoint } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { HOUR } from '../../framework/util/seconds';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ALL_WON } from './BattleConst';
import { CampaignHelper, type LevelInfo } from './CampaignHelper';

/** What fast hooks are left, and what the hook holds. */
export interface FastHookInfo extends Omit<campaign.FastHook, 'RewardList' | 'hook_time'> {
  readonly RewardList: readonly PropItemInfo[];
}

/** How far the player has come in the campaign, and what his heroes earn there while nobody plays. */
export class BattleModel extends BaseModel {
  /** The level that is fought next; 0 until the server has told it. */
  currLevelId = 0;
  /** Where the player stands: the levels before it are won. */
  levelId = 0;
  lastLevelId = 0;
  /** 2: all levels are won. */
  isEnd = 0;
  /** The chapter is won, and the next one waits for a higher level of the player. */
  isNextChapter = false;
  /** The hero that waits next, by `CamPassReward`; 0 when all are taken. */
  customRewardShowId = 0;
  /** The chapter that the map shows: a won one until the next can begin. */
  currChapterInfo: { readonly ChapterId: number } | undefined;
  currLevelInfoAry: readonly LevelInfo[] = [];
  /** The level of that chapter that can be fought now. */
  currLevelInfo: LevelInfo | undefined;

  /** Who stands in it, and how strong they are. */
  foes: readonly battle.ShownEnemy[] = [];
  foePower = 0;

  fastHookInfo: FastHookInfo | undefined;
  hookRewardInfo: { readonly RewardState: number; readonly RewardList: readonly PropItemInfo[] } | undefined;
  /** What the player was before he took what the hook held. */
  oldExp = 0;
  oldGrade = 0;
  /** The second of the server's clock at which the hook began. */
  private hookSince = 0;

  override onInitAssociatedRP(): void {
    const role = RoleModel.ins(), leaps = GameSceneModel.ins().on('CLOCK_LEAPT');
    this.associated(() => this.judegeHookTime(), role.postGrade, ...role.on('EVENT_ATTR_UPDATE'), ...leaps);
  }

  /** All pass rewards are taken. */
  get customRewadIsGet(): boolean {
    return !!this.levelId && !this.customRewardShowId;
  }

  /** Is the next fight that of a boss? */
  get isBoss(): boolean {
    return !!this.currLevelInfo?.isBoss;
  }

  setCampaign({ curr, reached, last, state, next_wait, reward_id, hook_time, foe_power = 0, foes = [] }: campaign.S2c_campaign): void {
    const isWaiting = !!next_wait, all = CampaignHelper.getChapterId(curr);
    Object.assign(this, {
      currLevelId: curr, levelId: reached, lastLevelId: last, isEnd: state, isNextChapter: isWaiting, customRewardShowId: reward_id,
      foePower: foe_power, foes,
    });
    const ChapterId = isWaiting ? all - 1 : all;
    if (ChapterId !== this.currChapterInfo?.ChapterId) {
      this.currChapterInfo = { ChapterId };
      this.currLevelInfoAry = CampaignHelper.levelsOf(ChapterId);
    }
    this.currLevelInfo = isWaiting || state === ALL_WON ? undefined : this.currLevelInfoAry.find(({ id }) => id === curr);
    this.setHookTime(hook_time);
    this.dispatch('CAMPAIGN_CHANGE');
    call('GuideModel.checkDelayGoCamp', curr);
  }

  // The hook

  /** So many seconds the hook has earned, up to what it holds. */
  get hookTimeLength(): number {
    return Math.min(this.hookMaxTime, Math.max(0, Math.floor(GameSceneModel.ins().serverTime - this.hookSince)));
  }

  /** So many seconds it holds. */
  get hookMaxTime(): number {
    return HOUR * (Conf.VipCampaignData[RoleModel.ins().getAttrValue(RoleAttr.Vip)]?.MaxTime ?? 0);
  }

  get getOverMinTime(): boolean {
    return this.hookTimeLength > Conf.CampaignCommonData.MinTime;
  }

  setHookTime(seconds: number): void {
    this.hookSince = GameSceneModel.ins().serverTime - seconds;
    this.judegeHookTime();
  }

  setFastHookInfo({ RewardList, hook_time, ...info }: campaign.FastHook): void {
    this.fastHookInfo = { ...info, RewardList: RewardHelp.allRewardInfo(RewardList) };
    this.setHookTime(hook_time);
    this.dispatch('REFRESH_FAST_HOOK');
  }

  setHookRewardInfo({ reward_state: RewardState, rinfo }: campaign.S2c_hook): void {
    this.hookRewardInfo = { RewardState, RewardList: RewardHelp.allRewardInfo(rinfo) };
    this.dispatch('LOOK_HOOK_REWARD_BACK');
  }

  /** It was emptied, and begins anew. */
  emptyHook(): void {
    if (this.fastHookInfo) this.fastHookInfo = { ...this.fastHookInfo, RewardList: [], IsGet: 0 };
    this.setHookTime(0);
    this.dispatch('GET_HOOK_REWARD_BACK');
  }

  /** What he is now is what he was before the next reward: the reward's window runs on from it. */
  noteRole(): void {
    const role = RoleModel.ins();
    this.oldExp = role.getAttrValue(RoleAttr.Exp);
    this.oldGrade = role.getAttrValue(RoleAttr.Grade);
  }

  /** Marks the hook when it is full, now or as soon as it is. */
  judegeHookTime(): void {
    this.postHook();
    const left = this.hookMaxTime - this.hookTimeLength;
    if (left > 0) TimerMgr.ins().delayTimer(left * SECOND, this.judegeHookTime, this);
  }

  /** The hook is full, or a fast one is free. */
  @postRedPoint(1)
  postHook() {
    const { FreeNum = 0, ActFreeNum = 0 } = this.fastHookInfo ?? {};
    return !!this.levelId && (this.hookTimeLength >= this.hookMaxTime || FreeNum + ActFreeNum > 0);
  }
}
