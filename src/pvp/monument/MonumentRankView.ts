/*
 * Shows one ranking at a time, with tabs for the others of its page. Opening the window or tapping
 * a tab leads to ask, which notes the ranking here and in MonumentModel and sends the request.
 * When the model accepts the answer it dispatches REFRESH_RANK_VIEW, and showRanks builds the list
 * and the own row with the row class of that ranking.
 */
import { frames, type RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { JingJieTBMonRankItem } from './JingJieTBMonRankItem';
import { MonArmyRankItem } from './MonArmyRankItem';
import { MonCrossRankItem } from './MonCrossRankItem';
import { MonRankArenaItem } from './MonRankArenaItem';
import { MonRankCampItem } from './MonRankCampItem';
import { MonRankCrossGuildItem } from './MonRankCrossGuildItem';
import { MonRankGuildItem } from './MonRankGuildItem';
import { MonRankItem } from './MonRankItem';
import { MonumentConst } from './MonumentConst';
import { MonumentCtrl } from './MonumentCtrl';
import { MonumentHelper } from './MonumentHelper';
import { MonumentModel } from './MonumentModel';
import { MonumentRaceSkin } from './MonumentRaceSkin';

const RULES = 51;
/** By then the tabs lie where they belong. */
const TABS_READY_MS = 50;

/**
 * The list and the own row both take their class from here, so they look alike. Ids not listed get
 * MonRankCampItem in showRanks.
 */
const rowClasses: Readonly<Record<number, new () => MonRankItem>> = {
  101: MonRankItem, 201: MonRankItem, 301: MonRankItem, 401: MonRankArenaItem, 501: MonRankGuildItem, 601: JingJieTBMonRankItem,
  701: MonCrossRankItem, 801: MonRankCrossGuildItem, 901: MonArmyRankItem,
};

interface RankTab extends TabEntry {
  /**
   * Tells turnTo which ranking was tapped, as the position of a tab depends on what is open.
   */
  readonly rankId: number;
}

/** A whole ranking of the hall, with the player's own place. The tabs lead to the others of its page. */
export class MonumentRankView extends BaseWin<typeof MonumentRaceSkin> {
  static override skin: object = MonumentRaceSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_phb_ysz_png';
  /**
   * Set only in ask, together with currShowRankId of the model.
   */
  private rankId = 0;
  /**
   * True from open until the first answer is shown; setListPlayRun gets it with each list.
   */
  private isFirst = true;

  override initUI(): void {
    super.initUI();
    const { comMoneyBar, tabs, btnReward } = this.ui;
    this.setBtnHelp(RULES);
    comMoneyBar.initMoneyTypes([MoneyType.Cash, MoneyType.RealYuanBao]);
    this.addTouchEvent(btnReward, () => Vopen('MonumentRewardView', this.rankId));
    this.addTouchList(tabs, ({ item }: RowTap<unknown>) => this.turnTo((item as RankTab).rankId));
    MonumentModel.ins().onEv('REFRESH_RANK_VIEW', this.showRanks, this);
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    // Without an answer showRanks does not run, so a setback also has to bring up the notice for
    // an empty list.
    onSetback(this.sayEmpty, this);
  }

  override open(rankId: number): void {
    super.open();
    this.isFirst = true;
    this.showTabs(rankId);
    this.ask(rankId);
  }

  private showTabs(rankId: number) {
    const { tabs, scrTabs } = this.ui, type = MonumentHelper.getMonumentCnfById(rankId)?.type ?? 0;
    // Rankings that are not open to the player get no tab, nor does that of his own server's
    // guilds while isShown holds it back.
    const ids = MonumentHelper.getMonumentCnfByType(type).filter((id) => MonumentHelper.isShown(id));
    const cnf = (id: number) => Conf.TriumphalMonumentData[id]!;
    ids.sort((a, b) => cnf(a).sort - cnf(b).sort);
    tabs.rows.replaceAll(ids.map((id): RankTab => ({ rankId: id, darkImg: cnf(id).Btn, redNo: MonumentConst.getRedNo(id) })));
    // By the time this runs ask has set rankId, and it is read only then, so a quick tap on
    // another tab is followed. The check of the stage skips a window that was closed meanwhile.
    frames.after(TABS_READY_MS, () => this.stage && EuiUtils.scrollToIndex(scrTabs, tabs, ids.indexOf(this.rankId), true, 1));
  }

  private turnTo(rankId: number) {
    // A tap on the current tab neither asks again nor moves the list.
    if (rankId === this.rankId) return;
    // The place reached in the old list means nothing in the next one, so it starts from the top.
    EuiUtils.stopTo0(this.ui.scroll);
    this.ask(rankId);
  }

  private ask(rankId: number) {
    // Both must change before the request: if 101 is asked for and then 201, setRanks drops a late
    // answer for 101.
    this.rankId = MonumentModel.ins().currShowRankId = rankId;
    this.showRed();
    MonumentCtrl.ins().requestMonumentRank(rankId);
  }

  private showRed() {
    const red = MonumentConst.getRedNo(this.rankId);
    this.ui.btnReward.red = !!red && RedPointModel.ins().getServerRP(red);
  }

  private showRanks() {
    const { imgBanner, list, grpOwn, btnReward } = this.ui, { rankId: RankId } = this, { rankList, myRankInfo } = MonumentModel.ins();
    const { BgTitle, RewardType } = MonumentHelper.getMonumentCnfById(RankId)!, type = rowClasses[RankId] ?? MonRankCampItem;
    imgBanner.source = `${BgTitle}_jpg`;
    btnReward.visible = !!RewardType;
    // The own row is made anew each time, since its class can change with the ranking.
    grpOwn.clear();
    // The rows need the RankId for their score and their taps, so it is laid over each record. The
    // spread makes a copy and leaves the records in the model as they are.
    if (myRankInfo) grpOwn.add(new type()).refreshMyRankUI({ ...myRankInfo, RankId });
    list.rowClass = type;
    EuiUtils.setListPlayRun(list, rankList.map((row) => ({ ...row, RankId })), this.isFirst);
    this.isFirst = false;
    this.sayEmpty();
  }

  /** From now on an empty list says so. */
  private sayEmpty() {
    const { scroll } = this.ui;
    scroll.empty = Lang.RANK_EMPTY;
    scroll.askCommit();
  }
}
