import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { PlotPassItem, PlotPassItemSkin } from './PlotPassItem';

const PlotPass5ItemSkin = {
  ...PlotPassItemSkin,
  self: { is: 'Self', width: 290, height: 66 },
  imgBack: { is: 'Picture', ...full, source: 'kit/badge-gold', in: { next: { source: 'kit/row-own' } } },
} satisfies Parts<'won' | 'next' | 'closed'>;

/** A pass drawn in bronze. */
export class PlotPass5Item extends PlotPassItem {
  static override skin: object = PlotPass5ItemSkin;

  protected override getEffData() {
    return { name: 'niumowangzhuti_xuanxiang', x: 145, y: 33 };
  }
}
