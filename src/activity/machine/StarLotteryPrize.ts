/*
 * Draws one row of a prize list: an item as an icon, with a line of words beneath it.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { full, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 152, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  icon: { is: 'BasePropItem', midX: 0, top: 16 },
  labWords: { is: 'Label', ...onInk.strong, size: 22, midX: 0, bottom: 14 },
} satisfies Parts;

/** What so many cards of a kind bring. */
export class StarLotteryPrize extends BaseItemRender<{ item: PropItemInfo; words: string }, typeof skin> {
  static override skin: object = skin;

  /**
   * Icon and words are both written at each change, so a card that is given other data keeps
   * nothing of the old.
   */
  protected override dataChanged(): void {
    const { icon, labWords } = this.ui, { item, words } = this.data;
    icon.data = item;
    labWords.text = words;
  }
}
