/*
 * Lays out one rarity of the handbook: its sign, the count of heroes owned, and a grid of cards.
 * New data fills the grid and fixes the height of the row, since the cards make it as tall as it
 * has to be. A tap on a card hands the heroes of all listed groups to the illustration model and
 * then opens the page of the tapped one.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPaper } from '../../ui/kit/look';
import { HeroIllustrationModel } from '../collection/book/HeroIllustrationModel';
import type { BookGroup } from '../HeroBook';

const COLUMNS = 4;
const HEAD = 48;
/** A card with the gap below it. */
const CARD = 222;

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgRarity: { is: 'Picture', left: 16, top: 2, width: 42, height: 42 },
  labCount: { is: 'Label', ...onPaper.strong, left: 68, top: 10 },
  imgLine: { is: 'Divider', left: 150, right: 16, top: 22 },
  list: { is: 'List', rowClass: 'BookCard', left: 0, right: 0, top: HEAD, grid: { columns: COLUMNS, gap: 12, gapY: 12, pad: { left: 16 } } },
} satisfies Parts;

/** The heroes of one rarity in the handbook. */
export class BookGroupRow extends BaseItemRender<BookGroup, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { list } = this.ui;
    this.addEUIEvent(list, 'rowTap', ({ data }) => this.showHero(data.index));
  }

  protected override dataChanged(): void {
    const { imgRarity, labCount, list } = this.ui;
    const { Rarity, list: entries } = this.data;
    // com_rarity_{1..3}_png
    imgRarity.source = `com_rarity_${Rarity}_png`;
    labCount.text = `${entries.filter(({ isHas }) => isHas).length}/${entries.length}`;
    list.rows.replaceAll(entries);
    // A part-filled last line takes a whole card's height: 9 entries in 4 columns make 3 lines, so
    // 48 + 3 * 222 = 714.
    this.height = HEAD + Math.ceil(entries.length / COLUMNS) * CARD;
  }

  /** His page walks through all who are listed now. */
  private showHero(index: number) {
    // This is the outer list that holds the row itself, not the grid in `ui`, so its items are the
    // groups left by the present filter.
    const groups: readonly BookGroup[] = this.list!.rows.items;
    HeroIllustrationModel.ins().viewAllHero = groups.flatMap(({ list }) => list.map(({ heroNo }) => heroNo));
    Vopen('HeroIllustrationHeroMainView', this.data.list[index]?.heroNo, true, true);
  }
}
