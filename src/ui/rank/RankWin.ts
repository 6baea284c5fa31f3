import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { across } from '../kit/look';
import { CmnRankHelper, type RankSource } from './CmnRankHelper';
import { CmnRankItem } from './CmnRankItem';
import type { RankReward } from './RankReward';

export const rankWinSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, in: { single: { visible: false } } },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: 160, in: { single: { top: 84 } }, parts: {
        list: { is: 'List', column: { gap: 10 } },
      } },
      grpOwn: { is: 'Group', ...across, bottom: 30, height: 112 },
      rewards: { is: 'CmnRankRewView', ...across, top: 156, bottom: 30, visible: false },
    },
  },
} satisfies Parts<'single'>;

/** Takes the rows as the server sends them, and the player's own where it is not among them. */
export type ShowRanks = (rows: readonly RankSource[] | undefined, own?: RankSource | null) => void;

/**
 * A ranking, or several under tabs, with the player's own place below. One that says what its `places` bring has a last tab
 * for that.
 */
export abstract class RankWin extends BaseWin<typeof rankWinSkin> {
  static override skin: object = rankWinSkin;
  static override readonly keepUnderVisible = true;
  /** Their names, where there are several. */
  protected readonly rankings: readonly string[] = [];
  /** Rows that show more than the power derive from `CmnRankItem`. */
  protected readonly rowClass: new () => CmnRankItem = CmnRankItem;
  /** Reads the rows; one of its own knows other fields. */
  protected readonly helper: typeof CmnRankHelper = CmnRankHelper;
  private own!: CmnRankItem;
  private ownRank = 0;
  /** Answers to earlier questions come too late. */
  private question = 0;

  /** Asks the server, and gives the answer to `show`. */
  protected abstract ask(show: ShowRanks, ranking: number): void;

  /** What the places bring, as far as it is known when the ranking has come. */
  protected places?(): readonly RankReward[];

  override initUI(): void {
    super.initUI();
    const { tabs, list, grpOwn } = this.ui;
    this.setTitle(this.winName || Lang.RANKING);
    const names = this.rankings.length ? this.rankings : [Lang.RANKING];
    tabs.items = [...names, ...(this.places ? [Lang.REWARD] : [])].join('|');
    this.state = tabs.rows.length > 1 ? '' : 'single';
    list.rowClass = this.rowClass;
    this.own = grpOwn.add(new this.rowClass());
    this.addEUIEvent(tabs, 'selected', this.turn);
    onSetback(this.noAnswer, this);
  }

  /** Begins with that ranking. */
  override open(ranking = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = ranking;
    this.refreshOn(this.turn, ...GameSceneModel.ins().newDay);
  }

  private turn() {
    const { tabs, scroll, grpOwn, rewards } = this.ui, ranking = tabs.selectedIndex;
    const isRewards = !!this.places && ranking === tabs.rows.length - 1;
    scroll.visible = grpOwn.visible = !isRewards;
    rewards.visible = isRewards;
    if (isRewards) return this.showPlaces();
    const question = ++this.question;
    scroll.empty = '';
    this.fill([]);
    this.ask((rows = [], own) => {
      if (question === this.question && this.stage) this.answered(rows, own);
    }, ranking);
  }

  private answered(rows: readonly RankSource[], own?: RankSource | null) {
    this.noAnswer();
    this.fill(rows, own);
    this.showPlaces();
  }

  private showPlaces() {
    const { places, ownRank: start, ui: { rewards } } = this;
    if (places && rewards.visible) rewards.setData({ rank: places.call(this), self: { start, isSelf: true } });
  }

  private fill(rows: readonly RankSource[], own?: RankSource | null) {
    const { helper } = this;
    const isOwn = (row: RankSource) => RoleModel.checkSelfUid(helper.getUid(row));
    const isAcross = rows.some((row) => helper.getSerName(row) || helper.getSerId(row));
    // Many servers tell only his place and points.
    const me = { ...helper.getSelfBaseData(0), ...(!isAcross && { srvname: '' }), ...(own ?? rows.find(isOwn)) };
    const { rank, self } = helper.disposeData([...rows], me);
    this.ui.list.rows.replaceAll(rank);
    this.own.data = self!;
    this.ownRank = self!.rank;
  }

  /** From now on an empty list says so. */
  private noAnswer() {
    const { scroll } = this.ui;
    scroll.empty = Lang.RANK_EMPTY;
    scroll.askCommit();
  }
}
