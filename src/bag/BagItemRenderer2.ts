import type { Label, Parts } from '../engine';
import { Conf } from '../framework/config/Conf';
import { ColorUtil } from '../framework/util/ColorUtil';
import { fitWords } from '../ui/kit/fitWords';
import { BagItemRenderer, bagCell } from './BagItemRenderer';

const SIZE = 20;
/** Six letters, with a little air to the next cell. */
const ROOM = 126;

const skin = {
  ...bagCell,
  labName: { is: 'Label', size: SIZE, midX: 0, y: 110, inLayout: true },
} satisfies Parts;

/** A cell that also tells what the thing is called. */
export class BagItemRenderer2 extends BagItemRenderer {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    const label = this.part<Label>('labName')!;
    const row = this.data.Id ? Conf.ItemData[this.data.ItemNo] : undefined;
    label.text = row?.ItemName ?? '';
    fitWords(label, SIZE, ROOM);
    ColorUtil.setColorByQuality(label, row?.Rare ?? 1);
  }
}
