/*
 * Shows one row of a comparison: a name, the present value, an arrow and the value to come. One
 * layout is built in two colourings, for paper and for ink.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk, onPaper } from '../../ui/kit/look';

/** What a star rank changes, before and after. */
export interface RareStep {
  name: string;
  from: string;
  to: string;
}

/**
 * Both values and the arrow are placed from the right edge, so they line up from row to row
 * however long the name is.
 */
const line = (words: typeof onPaper | typeof onInk) =>
  ({
    self: { is: 'Self', percentWidth: 100, height: 54 },
    labName: { is: 'Label', ...words.body, left: 18, midY: 0 },
    labNow: { is: 'Label', ...words.strong, right: 226, midY: 0 },
    imgTo: { is: 'Picture', right: 160, midY: 0, source: 'kit/becomes' },
    labNext: { is: 'Label', ...words.good, size: 26, right: 18, midY: 0 },
    imgLine: { is: 'Divider', left: 10, right: 10, bottom: -3 },
  }) satisfies Parts;

export const inkLine = line(onInk);

export class HeroUpRareSkillItem extends BaseItemRender<RareStep, typeof inkLine> {
  /**
   * Paper is the default; inkLine has the same parts, so dataChanged works with either.
   */
  static override skin: object = line(onPaper);

  protected override dataChanged(): void {
    const { labName, labNow, labNext } = this.ui;
    const { name, from, to } = this.data;
    labName.text = name;
    labNow.text = from;
    labNext.text = to;
  }
}
