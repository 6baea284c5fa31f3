import type { carmy_boss } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Func } from '../../../gate/Func';
import { ItemKind } from '../../../records/itemKinds';
import { LegionBossCtrl } from './LegionBossCtrl';
import { risingStones, type StoneMarks } from './starStones';

type MainUi = Partial<carmy_boss.S2c_MainUi>;
type MapUi = Partial<carmy_boss.S2c_MapUi>;
type BossUi = Partial<carmy_boss.S2c_BossUi>;
type HpRewards = Partial<carmy_boss.S2c_BossReward>;
type Finish = Partial<carmy_boss.S2s_BattleFinish>;
type Plan = carmy_boss.S2c_OneProgramMgr;

/** The event in which a legion fights its boss. */
export class LegionBossModel extends BaseModel {
  /** A tip is shown once each time that the event runs. */
  static readonly saveKey = 'LegionBoss_{0}_{1}';

  mainUIData: MainUi | undefined;
  enterTime: carmy_boss.S2c_ArmyBossActTime | undefined;
  mapUiData: MapUi | undefined;
  bigBossData: BossUi | undefined;
  hpRewardData: HpRewards | undefined;
  /** By number; those who have cleared nothing there are missing. */
  readonly mapUiDict: Record<number, carmy_boss.MapInfo> = {};
  readonly equipPlanDict: Record<number, Plan> = {};
  /** By the number of teams: does the server fight at once? Without a value it can't. */
  skip: Record<number, boolean> = {};
  /** The battles with the great boss that are left today. */
  armyBossBattleCnt = 0;
  /** How the last battle ended. */
  result: Finish | undefined;
  /** The next news of the maps bring a reward to choose. */
  showReward = false;

  override onInitAssociatedRP(): void {
    this.associated(this.postEquipRp, BagModel.ins().postStarEquip);
  }

  // The event

  @post
  postEnterTime(time: carmy_boss.S2c_ArmyBossActTime): void {
    this.enterTime = time;
  }

  @post
  postMainUi(info: MainUi): void {
    // The function may have opened only now.
    this.postEquipRp();
    this.armyBossBattleCnt = info.armyBossBattleCnt ?? 0;
    this.mainUIData = info;
    this.skip = Object.fromEntries((info.skip_battle ?? []).map(({ type, skip }) => [type, !!skip]));
  }

  onSetSkip({ type, skip }: carmy_boss.S2c_SetSkipBattle): void {
    this.skip[type] = !!skip;
    this.updateSkip();
  }

  @post updateSkip() {}

  /** Was the player not told that yet? */
  showTip(key: string): boolean {
    return !CommonUtils.getCheckBState(this.tipKey(key));
  }

  saveShowTip(key: string): void {
    CommonUtils.saveCheckBState(this.tipKey(key), true);
  }

  private tipKey(key: string) {
    return StringUtils.format(LegionBossModel.saveKey, this.mainUIData?.start_time, key);
  }

  // Maps and battles

  @post
  postMapUi(info: MapUi): void {
    this.mapUiData = info;
    if (this.showReward) LegionBossCtrl.ins().checkPassRewardView();
    for (const map of info.map_info ?? []) if (map.map_no) this.mapUiDict[map.map_no] = map;
  }

  @post
  postMapBattleUi(info: carmy_boss.S2c_BattleUi) {
    return info;
  }

  @post
  postCommonChallenge(info: carmy_boss.S2c_CommonUi) {
    return info;
  }

  @post
  postBossChallenge(info: BossUi) {
    this.bigBossData = info;
    return info;
  }

  @post
  postChallengeReward(reply: carmy_boss.S2c_GetReward) {
    return reply;
  }

  @post
  postBossHpRewardUi(info: HpRewards) {
    this.hpRewardData = info;
    return info;
  }

  @post
  postGetBossHpReward(reply: Partial<carmy_boss.S2c_GetBossReward>) {
    return reply;
  }

  /** The types whose saved line-ups have room for more. */
  @post
  onIsFull(reply: { battle_types?: number[] }) {
    return reply;
  }

  /** A stage was cleared: the map shows it. */
  @post showPassEff() {}

  // Heroes and star stones

  @post
  postHeroUp(reply: carmy_boss.S2c_HeroPromote) {
    return reply;
  }

  @post
  postHeroOff(reply: carmy_boss.S2c_HeroTakeOff) {
    return reply;
  }

  @post
  postHeroPower(reply: Partial<carmy_boss.S2c_GetAllScore>) {
    return reply;
  }

  @post
  postPowerChange(change: carmy_boss.S2c_ScoreChange) {
    return change;
  }

  @post postEquipUpOrOff() {}

  @post
  postEquipUi(info: Partial<carmy_boss.S2c_StarsUi>) {
    return info;
  }

  @post
  onManyEquipPlansUpdate({ mgr_info = [] }: { mgr_info?: Plan[] }): void {
    for (const plan of mgr_info) this.equipPlanDict[plan.no] = plan;
  }

  @post
  onOneEquipPlanUpdate(plan: Plan) {
    this.equipPlanDict[plan.no] = plan;
    return plan;
  }

  @post onUpdateEquipPlan() {}

  /** By place: is there a better stone for it, or one for an empty place? */
  @postRedPoint(1)
  postEquipRp(): StoneMarks | null {
    if (!this.mainUIData?.act_state || !ActivateUtils.checkIsOpen(Func.LEGION_BOSS)) return null;
    return risingStones(BagModel.ins().getBagArrByKindType([ItemKind.LEGION]));
  }

  // Ranks

  @post
  postRoleRank(reply: Partial<carmy_boss.S2c_GetRoleRank>) {
    return reply;
  }

  @post
  postLegionRank(reply: Partial<carmy_boss.S2c_GetArmyRank>) {
    return reply;
  }

  @post
  postMapRank(reply: Partial<carmy_boss.S2c_MapRank>) {
    return reply;
  }
}
