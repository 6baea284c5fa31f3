/*
 * Shows a thing as a full-width row, with its slot on the left, name and description beside it and
 * its number on the right.
 */
import { type Parts, Row } from '../../engine';
import { onPaper, rankOnPaper, rowBack } from '../../ui/kit/look';
import type { Goods } from './goods';

const skin = {
  self: { is: 'Self', height: 112, percentWidth: 100 },
  imgBack: rowBack,
  slot: { is: 'ItemSlot', left: 12, midY: 0, scale: 0.86 },
  labName: { is: 'Label', ...onPaper.strong, left: 118, top: 18 },
  labInfo: { is: 'Label', ...onPaper.note, left: 118, top: 60 },
  labIndex: { is: 'Label', ...onPaper.note, right: 20, top: 20 },
} satisfies Parts<'selected'>;

/** A thing with its words. */
export class GoodsRow extends Row<Goods, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    const { slot, labName, labInfo, labIndex } = this.ui;
    const { icon, rank, amount, name, info } = this.data;
    Object.assign(slot, { icon, rank, amount });
    labName.text = name;
    labName.colour = rankOnPaper[rank]!;
    // Up to 21 characters stay whole. A longer text is cut to 20 plus the ellipsis, so it too
    // takes 21.
    labInfo.text = info.length > 21 ? `${info.slice(0, 20)}…` : info;
    // The index counts from 0, the label from 1.
    labIndex.text = `${this.index + 1}`;
  }
}
