import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { PlotPassItem, PlotPassItemSkin } from './PlotPassItem';

const PlotPass4ItemSkin = {
  ...PlotPassItemSkin,
  self: { is: 'Self', width: 290, height: 66 },
  imgBack: { is: 'Picture', ...full, source: 'kit/badge-red', in: { next: { source: 'kit/row-own' } } },
} satisfies Parts<'won' | 'next' | 'closed'>;

/** A pass drawn in red lacquer. */
export class PlotPass4Item extends PlotPassItem {
  static override skin: object = PlotPass4ItemSkin;

  protected override getEffData() {
    return { name: 'ht_guanqia', x: 145, y: 33 };
  }
}
