/*
 * Stands between the server and `OreModel`. Replies and the news that comes unasked go into the
 * `post...` methods of the model, which views observe; the senders return nothing, so a caller
 * learns the outcome there. No state is kept here.
 */
import { BaseController } from '../../framework/event/BaseController';
import { Lang } from '../../framework/config/Lang';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { ReportType } from './OreConst';
import { OreModel } from './OreModel';

/** They end with the contest. */
const OF_CONTEST = [
  'OreMainView', 'OreView', 'OreTierView', 'OreAreaView', 'OreRankView', 'OreBuffTipsView', 'OreEarnRuleView', 'OreShopView',
  'OreTierChooseView', 'OreTitleView',
] as const;

/** The contest for pillars: asks how it stands, for places and ranks, and hears what happens there. */
export class OreCtrl extends BaseController<OreModel> {
  constructor() {
    super(OreModel.ins());
    const { model } = this;
    // Tiers, areas and records arrive through the same methods of the model as the replies below,
    // so a view need not know whether it was asked for.
    this.listen(1246, (info) => model.postUpdateTierInfo(info));
    this.listen(1257, (info) => model.postUpdateAreaInfo(info));
    this.listen(1265, (records) => model.postUpdateRecord(records));
    // Its content is not read; that it comes is enough to close the windows of the contest.
    this.listen(1287, () => Vmgr.closeWithOthers(...OF_CONTEST));
    this.listen(1289, (progress) => model.postUpdatePass(progress));
    this.listen(1449, (state) => model.postOpenAct(state));
  }

  sendMainInfo(): void {
    this.send(1239, {}, (info) => this.model.postUpdateMainInfo(info));
  }

  /** Where the player stands; with true the map opens when it is known. */
  sendGetTierInfo(opens = false): void {
    this.send(1244, {}, (info) => {
      // The model comes first, so that the map finds the tier when it opens on the next line.
      this.model.postUpdateTierInfo(info);
      if (opens) Vopen('OreTierView', false);
    });
  }

  sendGetAreaInfo(tier_cnt: number, area_no: number): void {
    this.send(1256, { tier_cnt, area_no }, (info) => this.model.postUpdateAreaInfo(info));
  }

  sendGetOreInfo(tier_cnt: number, area_no: number, index: number): void {
    this.send(1254, { tier_cnt, area_no, index }, (info) => this.model.postUpdateOreInfo(info));
  }

  /** The players of a tier from that spot on. */
  sendLookTierRoleInfo(tier_cnt: number, i_area: number, i_index: number, isFirst = false): void {
    // Each page brings the `i_area` and `i_index` for the next call. With `isFirst` the model
    // begins its list anew; without it the players are added to those already there, so a new look
    // at a tier must set it.
    this.send(1268, { tier_cnt, i_index, i_area }, (page) => this.model.postUpdateTierRole(page, isFirst));
  }

  sendTierChooseInfo(): void {
    this.send(1258, {}, (info) => this.model.postGetTierChoose(info));
  }

  sendAreaChooseInfo(tier_cnt: number): void {
    this.send(1259, { tier_cnt }, (info) => this.model.postGetAreaChoose(info));
  }

  sendGetOreRankInfo(): void {
    this.send(1248, {}, (info) => this.model.postGetRank(info));
  }

  sendGetGuildRankInfo(): void {
    this.send(1250, {}, (info) => this.model.postGetGuildRank(info));
  }

  sendBuyOccupyCnt(buy_cnt = 1): void {
    // The numbers change only with the reply, so a refused purchase leaves them as they were.
    this.send(1267, { buy_cnt }, (bought) => this.model.postUpdateOccupyBuyNum(bought));
  }

  /** One of `ReportType`. */
  sendRecord(report_type: number): void {
    // The type is not handed on with the records, and what comes with 1265 goes the same way, so
    // the model is not told here which type they are of.
    this.send(1245, { report_type }, (records) => this.model.postUpdateRecord(records));
  }

  /** Asks the guild for help against whom that report tells of. */
  sendLaunchAid(aid_index: number): void {
    this.send(1266, { aid_index }, () => Toast.popTip(Lang.ORE_AID_SUCCESS_TIPS));
  }

  sendGetMeetReward(): void {
    // The reply is not used. The records are fetched again instead, so that the list shows what
    // has been taken.
    this.send(1277, {}, () => this.sendRecord(ReportType.MEET));
  }

  sendUpTitleGrade(): void {
    // One grade with each call; the model hears that it has worked, but gets nothing of the reply.
    this.send(1286, { add_grade: 1 }, () => this.model.postUpTitleGrade());
  }
}
