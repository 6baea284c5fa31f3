/*
 * Fills a tab with the ranking page by page and keeps the player's own row at the bottom. Being
 * added resets the places and asks for the first 50; scrolling asks for further pages, and the
 * answers come back through the model's RANK_INFO event to be drawn. The cursor joins the two
 * sides: it holds back a second request while one is under way, and at 0 it ends the asking.
 */
import type { endlessfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialModel } from './EndLessTrialModel';
import { EndLessTrialRankRenderer } from './EndLessTrialRankRenderer';

/** So many places come at once; the next ones when the player nears the end of the list. */
const PAGE = 50;
const NEAR = 600;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: {
      list: { is: 'List', rowClass: 'EndLessTrialRankRenderer', column: { gap: 10 } },
    },
  },
  own: { is: 'EndLessTrialRankRenderer', left: 0, right: 0, bottom: 4 },
} satisfies Parts;

/** Who has come furthest in the trial. */
export class EndLessTrialRankPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private ranks: endlessfight.Rank[] = [];
  /** The first place that was asked for last; 0 when there are no more. */
  private cursor = 1;

  override onAdded(): void {
    const { scroll } = this.ui;
    this.ranks = [];
    this.cursor = 1;
    EndLessTrialModel.ins().onEv('RANK_INFO', this.showPage, this);
    this.addEUIEvent(scroll, 'scroll', () => this.askMore());
    EndLessTrialCtrl.ins().reqRankList(this.cursor, PAGE);
  }

  private askMore() {
    const { scroll, list } = this.ui, next = this.ranks.length + 1;
    // After 50 places next is 51, which passes a cursor of 1. Once the cursor is 51 too, further
    // scrolling asks for nothing until the list has grown.
    if (!this.cursor || next <= this.cursor || list.contentHeight - scroll.scrollY - scroll.height > NEAR) return;
    this.cursor = next;
    EndLessTrialCtrl.ins().reqRankList(next, PAGE);
  }

  private showPage({ ranks = [], myRank }: Partial<endlessfight.S2c_rank>) {
    const { scroll, list, own } = this.ui;
    // A place goes to the index of its rank, so a page that comes twice overwrites itself and adds
    // no rows.
    for (const one of ranks) this.ranks[one.rank - 1] = one;
    // A short page ends the list only if it begins at the cursor: with 51 asked for, 20 places
    // from 51 end it, but 3 places from 1 do not. An empty answer counts as the end.
    if (ranks.length < PAGE && this.cursor === (ranks[0]?.rank ?? this.cursor)) this.cursor = 0;
    scroll.empty = Lang.RANK_EMPTY;
    EndLessTrialRankRenderer.setList(list, this.ranks);
    const mine = { ...CmnRankHelper.getSelfBaseData(0), ...myRank };
    own.data = CmnRankHelper.getItem(mine, true);
  }
}
