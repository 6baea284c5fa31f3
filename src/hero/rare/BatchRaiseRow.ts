/*
 * Draws one line of the batch list: the hero who rises, a check box and a hero he uses up. The
 * choice lives in the row's data and not in the box, because the window reads `isChosen` from
 * there when it raises them.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';
import type { BatchRaise } from './batchRaises';

const head = { is: 'AvatarItemView', midY: 0, touchable: false, childrenTouchable: false } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 120 },
  imgBack: rowBack,
  ckBox: { is: 'Check', left: 18, midY: 0 },
  hero: { ...head, left: 76 },
  labName: { is: 'Label', ...onPaper.strong, left: 188, midY: -14 },
  labEats: { is: 'Label', ...onPaper.note, left: 188, midY: 20, text: '消耗一位同名英雄' },
  eaten: { ...head, right: 18 },
} satisfies Parts;

/** Whether a hero rises with the others. */
export class BatchRaiseRow extends BaseItemRender<BatchRaise, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.ckBox, () => (this.data.isChosen = this.ui.ckBox.selected));
  }

  protected override dataChanged(): void {
    const { ckBox, hero, labName, eaten } = this.ui;
    // Set from the data on every change, so a line reused for another hero does not keep the old
    // tick.
    ckBox.selected = this.data.isChosen;
    hero.data = this.data.hero;
    labName.text = this.data.hero.config?.Name ?? '';
    // Shows the first of those used up, even where the list is longer.
    eaten.data = this.data.eaten[0];
  }
}
