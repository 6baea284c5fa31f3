import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { offSetback, onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleModel } from '../../role/RoleModel';
import { across } from '../kit/look';
import { CmnRankHelper, type RankSource } from './CmnRankHelper';
import { CmnRankItem } from './CmnRankItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, in: { single: { visible: false } } },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: 160, in: { single: { top: 84 } }, parts: {
        list: { is: 'List', column: { gap: 10 } },
      } },
      grpOwn: { is: 'Group', ...across, bottom: 30, height: 112 },
    },
  },
} satisfies Parts<'single'>;

/** Takes the rows as the server sends them, and the player's own where it is not among them. */
export type ShowRanks = (rows: readonly RankSource[] | undefined, own?: RankSource | null) => void;

/** A ranking, or several under tabs, with the player's own place below. */
export abstract class RankWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** Their names, where there are several. */
  protected readonly rankings: readonly string[] = [];
  /** Rows that show more than the power derive from `CmnRankItem`. */
  protected readonly rowClass: new () => CmnRankItem = CmnRankItem;
  /** Reads the rows; one of its own knows other fields. */
  protected readonly helper: typeof CmnRankHelper = CmnRankHelper;
  private own!: CmnRankItem;
  /** Answers to earlier questions come too late. */
  private question = 0;

  /** Asks the server, and gives the answer to `show`. */
  protected abstract ask(show: ShowRanks, ranking: number): void;

  override initUI(): void {
    super.initUI();
    const { tabs, list, grpOwn } = this.ui;
    this.setTitle(this.winName || Lang.RANKING);
    this.state = this.rankings.length > 1 ? '' : 'single';
    tabs.items = this.rankings.join('|');
    list.rowClass = this.rowClass;
    this.own = grpOwn.add(new this.rowClass());
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data));
    onSetback(this.noAnswer, this);
  }

  /** Begins with that ranking. */
  override open(ranking = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = ranking;
    this.turn(ranking);
  }

  override close(): void {
    super.close();
    offSetback(this.noAnswer, this);
  }

  private turn(ranking: number) {
    const question = ++this.question;
    this.ui.scroll.empty = '';
    this.fill([]);
    this.ask((rows = [], own) => {
      if (question === this.question && this.stage) this.answered(rows, own);
    }, ranking);
  }

  private answered(rows: readonly RankSource[], own?: RankSource | null) {
    this.noAnswer();
    this.fill(rows, own);
  }

  private fill(rows: readonly RankSource[], own?: RankSource | null) {
    const { helper } = this;
    const isOwn = (row: RankSource) => RoleModel.checkSelfUid(helper.getUid(row));
    // Many servers tell only his place and points.
    const { rank, self } = helper.disposeData([...rows], { ...helper.getSelfBaseData(0), ...(own ?? rows.find(isOwn)) });
    this.ui.list.rows.replaceAll(rank);
    this.own.data = self!;
  }

  /** From now on an empty list says so. */
  private noAnswer() {
    const { scroll } = this.ui;
    scroll.empty = Lang.RANK_EMPTY;
    scroll.askCommit();
  }
}
