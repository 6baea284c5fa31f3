import type { fateful_duel } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import type { RewardEntry } from '../../records/RewardHelp';
import { RewardModel } from '../../ui/reward/RewardModel';

/** What the server says of a duel when its tab is shown. */
type TabData = Pick<fateful_duel.S2c_fateful_mainui, 'act_type'> & Partial<fateful_duel.S2c_fateful_mainui>;

/** The duel of fate that the player looks at. */
export class FateDuelModel extends BaseModel {
  /** The number of the event, and the type and the tab of its activity. */
  themeId = 0;
  themeNo = 0;
  tabNo = 0;
  /** What was chosen last. */
  isFinal = false;
  curChap = 0;

  uiData: TabData | undefined;
  chapterData: fateful_duel.S2c_fateful_chapter | undefined;
  finalChaData: fateful_duel.S2c_fateful_finalui | undefined;
  rankReward: Partial<fateful_duel.S2c_fateful_rankreward> | undefined;

  /** Rewards of a battle that wait until its result has been seen. */
  hasRes = false;
  resRinfo: readonly RewardEntry[] = [];

  /** What it knows of another duel is worth nothing here. */
  setTab(themeId: number, themeNo: number, tabNo: number): void {
    if (tabNo !== this.tabNo) this.uiData = this.chapterData = this.finalChaData = this.rankReward = undefined;
    Object.assign(this, { themeId, themeNo, tabNo });
  }

  /** An answer for a tab that the player has left comes too late. */
  @post
  postUIInfo(info: TabData): boolean {
    if (info.act_type !== this.themeNo) return false;
    this.uiData = info;
    return true;
  }

  @post
  postChapterInfoBack(info: fateful_duel.S2c_fateful_chapter): void {
    this.chapterData = info;
  }

  @post
  postFinalChapInfoBack(info: fateful_duel.S2c_fateful_finalui): void {
    this.finalChaData = info;
  }

  @post
  postFateDuelRankRewardBack(info: Partial<fateful_duel.S2c_fateful_rankreward>): void {
    this.rankReward = info;
  }

  /** Tells how many challenges are left. */
  @post
  postFateDuelSweepBack(standing: fateful_duel.S2c_fateful_mopup): number {
    if (this.chapterData) Object.assign(this.chapterData, standing);
    return standing.left_battlecnt;
  }

  @post
  postRankDetailBack(ranks: fateful_duel.S2c_fateful_rank_detail): fateful_duel.S2c_fateful_rank_detail {
    return ranks;
  }

  @post
  postReportsBack(reports: Partial<fateful_duel.S2c_fateful_record>): Partial<fateful_duel.S2c_fateful_record> {
    return reports;
  }

  keepRewards(rewards: readonly RewardEntry[] = []): void {
    this.hasRes = rewards.length > 0;
    this.resRinfo = rewards;
  }

  /** Shows the rewards that wait, once. */
  showKeptRewards(): void {
    if (!this.hasRes) return;
    this.hasRes = false;
    RewardModel.ins().showRewardInfo(this.resRinfo);
  }
}
