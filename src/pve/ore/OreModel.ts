import type { ore_battle } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vopen } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { type OreBattleInfo, ReportType } from './OreConst';

const byRank = (a: { rank: number }, b: { rank: number }) => a.rank - b.rank;

/** How the contest for pillars stands, where the player is in it, and what he has looked at last. */
export class OreModel extends BaseModel {
  oreActInfo: ore_battle.S2c_ActState | undefined;
  mainInfo: ore_battle.S2c_MainUI | undefined;
  tierInfo: ore_battle.S2c_TierInfo | undefined;
  areaInfo: ore_battle.S2c_AreaInfo | undefined;
  oreInfo: ore_battle.S2c_OreInfo | undefined;
  tierRoleInfo: ore_battle.S2c_LookOre | undefined;
  tierChooseInfo: Partial<ore_battle.S2c_TierUI> | undefined;
  areaChooseInfo: ore_battle.S2c_AreaUI | undefined;
  rankInfo: Partial<ore_battle.S2c_OreRank> | undefined;
  guildRankInfo: Partial<ore_battle.S2c_ClubRank> | undefined;
  oreRecordList: ore_battle.Report[] = [];
  oreAidList: ore_battle.Aid[] = [];
  oreMeetList: ore_battle.Encounter[] = [];
  /** What encounters have brought, and was not taken yet. */
  oreMeetRewards: PropItemInfo[] = [];
  /** While it is true the call to arms stays hidden. */
  isShowBubble = false;
  /** The battle that was asked for last, and the tier of the one that has begun last. */
  oreBattleInfo: OreBattleInfo | undefined;
  currBattleTier = 0;

  @post
  postOpenAct(state: ore_battle.S2c_ActState): void {
    this.oreActInfo = state;
  }

  @post
  postUpdateMainInfo(info: ore_battle.S2c_MainUI): void {
    this.mainInfo = info;
  }

  @post
  postUpdatePass({ f_chapter_no, f_gate_no }: ore_battle.S2c_PassGate): void {
    if (this.mainInfo) Object.assign(this.mainInfo, { f_chapter_no, f_gate_no });
  }

  @post
  postUpdateTierInfo(info: ore_battle.S2c_TierInfo): void {
    this.tierInfo = info;
  }

  /** The player looks at the map. */
  @post
  postUpdateEnter(): void {}

  @post
  postUpdateAreaInfo(info: ore_battle.S2c_AreaInfo): void {
    this.areaInfo = info;
  }

  @post
  postUpdateOreInfo(info: ore_battle.S2c_OreInfo): void {
    this.oreInfo = info;
  }

  @post
  postGetRank(info: Partial<ore_battle.S2c_OreRank>): void {
    this.rankInfo = { ...info, rank_role: (info.rank_role ?? []).toSorted(byRank) };
  }

  @post
  postGetGuildRank(info: Partial<ore_battle.S2c_ClubRank>): void {
    this.guildRankInfo = { ...info, rank_club: (info.rank_club ?? []).toSorted(byRank) };
  }

  /** A page of a tier's players; the first one begins the list anew. */
  @post
  postUpdateTierRole(page: ore_battle.S2c_LookOre, isFirst: boolean): void {
    const { tierRoleInfo: kept } = this;
    this.tierRoleInfo = kept && !isFirst ? { ...page, look_info: [...kept.look_info, ...page.look_info] } : page;
  }

  @post
  postGetTierChoose(info: Partial<ore_battle.S2c_TierUI>): void {
    this.tierChooseInfo = info;
  }

  @post
  postGetAreaChoose(info: ore_battle.S2c_AreaUI): void {
    this.areaChooseInfo = info;
  }

  /** So many more occupations. */
  @post
  postUpdateOccupyBuyNum({ buy_cnt }: ore_battle.S2c_BuyCnt): void {
    if (!this.tierInfo) return;
    this.tierInfo.buy_cnt += buy_cnt;
    this.tierInfo.occ_cnt += buy_cnt;
  }

  /** Announces which records they are. */
  @post
  postUpdateRecord({ report_type, report_info, aid_info, event_info, reward }: ore_battle.S2c_Report): number {
    if (report_type === ReportType.REPORT) this.oreRecordList = report_info;
    else if (report_type === ReportType.AID) this.oreAidList = aid_info;
    else Object.assign(this, { oreMeetList: event_info, oreMeetRewards: RewardHelp.allRewardInfo(reward) });
    return report_type;
  }

  @post
  postUpTitleGrade(): void {
    Vopen('OreTitleGradeUpView');
  }
}
