import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { PlotPassItem, PlotPassItemSkin } from './PlotPassItem';

const PlotPass3ItemSkin = {
  ...PlotPassItemSkin,
  self: { is: 'Self', width: 290, height: 66 },
  imgBack: { is: 'Picture', ...full, source: 'kit/badge-green', in: { next: { source: 'kit/row-own' } } },
} satisfies Parts<'won' | 'next' | 'closed'>;

/** A pass drawn in jade. */
export class PlotPass3Item extends PlotPassItem {
  static override skin: object = PlotPass3ItemSkin;

  protected override getEffData() {
    return { name: 'ts_guanqia', x: 145, y: 33 };
  }
}
