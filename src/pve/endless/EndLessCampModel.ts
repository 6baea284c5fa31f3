import type { battle, camplongfight } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { post } from '../../framework/event/marks';
import { Toast } from '../../ui/toast/Toast';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCommonModel } from './EndLessCommonModel';

/** The endless battles of a camp: the layers that the player has reached, and what they still hold for him. */
export class EndLessCampModel extends EndLessCommonModel<camplongfight.S2c_get_info> {
  /** The layer that is looked at; 0 until one was chosen. */
  selectLevel = 0;
  /** How far the player has come with each camp. */
  camps: readonly camplongfight.Camp[] = [];

  /** Are buffs chosen by themselves? */
  get autoSatus(): boolean {
    return this.autoStatus;
  }
  get autoStatus(): boolean {
    return this.allInfo.autoStatus === 1;
  }

  /** Has a friend's hero fought today? */
  get isAllyUsedOverLimit(): boolean {
    return !!this.allInfo.allyUsed;
  }

  // How far he is

  /** The furthest layer. */
  get lastLevel(): number {
    return this.allInfo.levels?.at(-1)?.level ?? 0;
  }

  /** Nothing for a layer that is still closed. */
  getlevelInfo(layer: number): camplongfight.Level | undefined {
    return this.allInfo.levels?.find(({ level }) => level === layer);
  }

  @post
  postViewInfo(info: Partial<camplongfight.S2c_get_info>) {
    const isOther = info.camp !== this.allInfo.camp;
    this.allInfo = info;
    if (isOther || !this.selectLevel) this.selectLevel = this.lastLevel;
  }

  @post
  postSelectLevel(layer: number) {
    this.selectLevel = layer;
  }

  @post
  postAllCampInfos({ camps }: Partial<camplongfight.S2c_all_camp>) {
    this.camps = camps ?? [];
  }

  @post
  postRankInfo(reply: camplongfight.S2c_rank) {
    if (reply.camp === this.allInfo.camp && reply.myRank) this.allInfo.myRank = reply.myRank;
    return reply;
  }

  @post
  fightOver(_best: camplongfight.S2c_stop_fight) {}

  /** What the next layer is opened with: its line-up comes. */
  updateArrayData(display: battle.S2c_display): void {
    FightCtrl.ins().onRequestDisplay(display);
  }

  // Rewards for first wins

  isTaken(layer: number, wave: number): boolean {
    return !!this.allInfo.takedReward?.some((one) => one.level === layer && one.wave === wave);
  }

  canTake(layer: number, wave: number): boolean {
    return !this.isTaken(layer, wave) && (this.getlevelInfo(layer)?.maxWave ?? 0) >= wave;
  }

  hasRewardCanGet(camp: number, layer: number): boolean {
    return EndLessCampHelp.getRewardWaves(camp, layer).some((wave) => this.canTake(layer, wave));
  }

  @post
  firstReward({ camp, takedReward }: Partial<camplongfight.S2c_get_reward>) {
    if (camp === this.allInfo.camp) this.allInfo.takedReward = takedReward ?? [];
  }

  // Buffs that are chosen by themselves

  get autoBuffOrder(): number[] {
    const { autoBuffOrder } = this.allInfo;
    return autoBuffOrder?.length ? autoBuffOrder : [...EndLessCampHelp.getBuffsMap().keys()];
  }

  @post
  campLongFightSetAuto({ autoStatus }: camplongfight.S2c_set_auto) {
    this.allInfo.autoStatus = autoStatus;
    Toast.popTip(Lang.ENDLESS_TIPS_1[autoStatus]!);
  }

  @post
  campLongFightSetAutoBuffOrder({ camp, autoBuffOrder }: Partial<camplongfight.S2c_set_auto_buff_order>) {
    this.endExchange();
    if (camp === this.allInfo.camp) this.allInfo.autoBuffOrder = autoBuffOrder ?? [];
  }
}
