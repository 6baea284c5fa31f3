/*
 * Shows one rarity as a labelled check box that takes its state from the row data;
 * `childrenTouchable: false` keeps taps off the box, so the owner of the list decides what is
 * chosen.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** All pieces of a rarity. */
export interface Rarity {
  rare: number;
  name: string;
  isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 138, height: 48, childrenTouchable: false },
  check: { is: 'Check', midY: 0 },
} satisfies Parts;

export class RarityCheck extends BaseItemRender<Rarity, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { check } = this.ui;
    check.label = this.data.name;
    check.selected = this.data.isChosen;
  }
}
