import type { capsule_toys, themeactivity } from '../../../../build/types/messages';
import { post } from '../../../framework/event/marks';
import type { RewardEntry } from '../../../records/RewardHelp';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { ThemeDrawsData } from './ThemeDrawsData';

export type Capsules = capsule_toys.S2c_ActReward;
export type CapsuleDraws = Partial<capsule_toys.S2c_GetReward>;
export type BlessStar = themeactivity.S2c_FuXing_MainUi;

const IN_WINDOW = 1;

/** What an event knows of capsule machine, wishes, wheels and boards. */
export class ThemeMachinesData extends ThemeDrawsData {
  capsToyUiInfo: Capsules | undefined;
  /** What the last draw has brought, until the player has seen it. */
  capsuleRewards: RewardEntry[] = [];
  capsLogInfo: Partial<capsule_toys.S2c_RewardRecord> = {};
  blessStarUiInfo: BlessStar | undefined;
  blessStarLogInfo: Partial<themeactivity.S2c_FuXing_Record> = {};
  /** The same of the star. */
  blessStarRewards: RewardEntry[] = [];

  constructor() {
    super();
    this.takes(this.postCapsuleToyUi, 130);
    this.takes(this.postBlessStarUi, 206);
  }

  // The capsule machine

  @post
  postCapsuleToyUi(body: Capsules): void {
    this.capsToyUiInfo = body;
  }

  postDoCapsuleBack(drawn: CapsuleDraws): void {
    this.capsuleRewards = (drawn.reward_draw ?? []).flatMap(({ reward = [] }) => reward);
    this.postPlayCapEff(drawn);
  }

  @post
  postPlayCapEff(drawn: CapsuleDraws) {
    return drawn;
  }

  @post
  getCapsuleTaskback({ no }: capsule_toys.S2c_TaskReward): void {
    const row = this.capsToyUiInfo?.reward_info?.find((one) => one.no === no);
    if (row) RewardModel.ins().showRewardInfo(row.reward_dis, IN_WINDOW);
  }

  @post
  postCapsuleLogback(log: Partial<capsule_toys.S2c_RewardRecord>): void {
    this.capsLogInfo = log;
  }

  @post
  capsuleGetRankInfo(ranks: Partial<capsule_toys.S2c_GetRankInfo>) {
    return ranks;
  }

  @post
  capsuleGetRankXls(places: Partial<capsule_toys.S2c_GetRankXls>) {
    return places;
  }

  // The blessing star

  @post
  postBlessStarUi(body: BlessStar): void {
    this.blessStarUiInfo = body;
  }

  @post
  postBlessStarLottery({ rinfo = [] }: Partial<themeactivity.S2c_FuXing_Draw>): void {
    this.blessStarRewards = rinfo;
  }

  @post
  postBlessStarLog(log: Partial<themeactivity.S2c_FuXing_Record>): void {
    this.blessStarLogInfo = log;
  }
}
