/*
 * Shows the player's guild in its season, with one list whose content and row class change with
 * the tab. Choosing a tab empties the list, sets the row class and sends that tab's request; the
 * answer comes back as an event of the model and reaches the list through fill. The field tab
 * links the two halves, as fill drops what belongs to a tab that is no longer open. The head with
 * its button and the guild's card are refreshed separately, by their own events.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { RowClass } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { GuildRelicCtrl, Page } from './GuildRelicCtrl';
import { GuildRelicMainSkin } from './GuildRelicMainSkin';
import { GuildRelicModel } from './GuildRelicModel';
import { danName } from './league';
import { RelicGuildRow } from './RelicGuildRow';
import { RelicLogRow } from './RelicLogRow';
import { RelicMeritRow } from './RelicMeritRow';
import { RelicSeasonRow } from './RelicSeasonRow';
import { RelicWarRow } from './RelicWarRow';
import { stageShown } from './stageShown';

const RULES = 1179;
/** Of the league. */
const OWN = 1;

interface Tab {
  readonly rowClass: RowClass;
  readonly ask: (ctrl: GuildRelicCtrl) => void;
}

/**
 * The order is a contract: the index constants below, Lang.RELIC_WAR_TABS and Lang.RELIC_WAR_EMPTY
 * all count the tabs in this sequence.
 */
const tabs: readonly Tab[] = [
  { rowClass: RelicWarRow, ask: (ctrl) => ctrl.requestSeason() },
  { rowClass: RelicGuildRow, ask: (ctrl) => ctrl.requestRank(OWN) },
  { rowClass: RelicMeritRow, ask: (ctrl) => ctrl.requestScoreRank() },
  { rowClass: RelicSeasonRow, ask: (ctrl) => ctrl.requestSeasonRecord() },
  { rowClass: RelicLogRow, ask: (ctrl) => ctrl.requestLog(OWN) },
];
const [WARS, GUILDS, MERITS, SEASONS, LOGS] = [0, 1, 2, 3, 4];

/** The season of the player's guild: how it stands, whom it has fought, and all other guilds. */
export class GuildRelicMainView extends BaseWin<typeof GuildRelicMainSkin> {
  static override skin: object = GuildRelicMainSkin;
  private tab = 0;

  override initUI(): void {
    super.initUI();
    const { comTopView, tabs: bar, btnGo } = this.ui, model = GuildRelicModel.ins();
    comTopView.moneys = [MoneyType.ClubCash, MoneyType.RealYuanBao];
    this.setBtnHelp(RULES);
    bar.items = Lang.RELIC_WAR_TABS;
    this.addEUIEvent(bar, 'selected', ({ data }) => this.turn(data));
    // The stage is worked out again at the press, so the button does what suits that moment.
    // Without a go nothing happens.
    this.addTouchEvent(btnGo, () => stageShown().go?.());
    this.refreshOn(this.showStage, ...model.on('GET_MAIN_INFO_BACK'));
    this.refreshOn(this.showOwn, ...model.on('GET_HARRY_INFO_BACK'));
    model.onEv('GET_SEASON_INFO_BACK', ({ war_info = [] }: Partial<cclubleague.S2c_season_info>) => this.fill(WARS!, war_info), this);
    model.onEv('GET_RANK_INFO_BACK', ({ club_infos = [] }: Partial<cclubleague.S2c_comm_rank>) => this.fill(GUILDS!, club_infos), this);
    model.onEv('GET_SCORE_INFO_BACK', ({ rank_info = [] }: Partial<cclubleague.S2c_score_rank>) => this.fill(MERITS!, rank_info), this);
    // Takes the collected list from the model instead of the event's data, because the controller
    // gathers the season's records page by page.
    model.onEv('GET_SEASON_RECORD_BACK', () => this.fill(SEASONS!, model.seaRecordInfo), this);
    model.onEv('GET_LOG_INFO_BACK', (logs: readonly unknown[]) => this.fill(LOGS!, logs), this);
    // The battles can be looked at until five in the morning.
    onNews(GameSceneModel.ins().newDay, this.ask, this);
  }

  /** With 1 it begins with the ranking of the guilds. */
  override open(tab: number | readonly number[] = 0): void {
    super.open();
    // Accepts a number or a list: 1 and [1] both give 1, an empty list gives 0.
    const first = [tab].flat()[0] ?? 0;
    this.ui.tabs.selectedIndex = first;
    // Has to come before ask, which reads the tab that show stores.
    this.show(first);
    this.ask();
  }

  /**
   * Asks for the stage, the guild's card and the open tab at once. It runs on opening, on a new
   * day and when the head reports that its time is up.
   */
  private ask() {
    const ctrl = GuildRelicCtrl.ins();
    ctrl.requestRelicMain();
    ctrl.requestDisplay(Page.LEAGUE);
    tabs[this.tab]!.ask(ctrl);
  }

  /**
   * Changing the tab asks only for that tab's list; stage and card do not depend on it.
   */
  private turn(tab: number) {
    this.show(tab);
    tabs[tab]!.ask(GuildRelicCtrl.ins());
  }

  private show(tab: number) {
    const { scroll, list } = this.ui;
    this.tab = tab;
    scroll.empty = '';
    // The old rows go before the row class changes, so that no row's data meets a class made for
    // another tab.
    list.rows.replaceAll([]);
    list.rowClass = tabs[tab]!.rowClass;
  }

  private fill(tab: number, rows: readonly unknown[]) {
    // Answers can come late: if the player has moved from tab 0 to tab 2 meanwhile, the wars that
    // arrive now would otherwise fill the list of merits.
    if (tab !== this.tab) return;
    const { scroll, list } = this.ui;
    // The words for an empty list come only with an answer, so the window does not claim that
    // there is nothing while it is still waiting.
    scroll.empty = Lang.RELIC_WAR_EMPTY[tab]!;
    list.rows.replaceAll(rows);
    scroll.askCommit();
  }

  private showStage() {
    const { head, btnGo, scroll } = this.ui, { label, go, ...stage } = stageShown();
    // label and go are kept for the button, and the rest of the stage goes to the head. done asks
    // for everything again, which brings in the next stage.
    head.show({ ...stage, done: () => this.ask() });
    btnGo.visible = !!go;
    btnGo.label = label ?? '';
    // Without the button the list reaches down into its place, 24 from the edge instead of 112.
    scroll.bottom = go ? 112 : 24;
  }

  private showOwn() {
    const { photo, labName, labDan, labRecord, labRank, labMerit } = this.ui;
    const { own_club: own, win_cnt = 0, lose_cnt = 0, merit = 0 } = GuildRelicModel.ins().relicHarryViewInfo;
    // Until the guild's own data has arrived the card is left as it is.
    if (!own) return;
    photo.setGuildHead({ headId: own.club_photo, headBtmId: own.club_last });
    labName.text = own.club_name;
    labDan.text = StringUtils.format(Lang.RELIC_WAR_DAN, danName(own.score), own.score);
    labRecord.text = StringUtils.format(Lang.RELIC_WAR_RECORD, win_cnt, lose_cnt);
    labRank.text = StringUtils.format(Lang.RELIC_WAR_RANK, own.rank ?? 0);
    labMerit.text = StringUtils.format(Lang.RELIC_WAR_MERIT, merit);
  }
}
