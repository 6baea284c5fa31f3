import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { PlotPassItem, PlotPassItemSkin } from './PlotPassItem';

const PlotPass2ItemSkin = {
  ...PlotPassItemSkin,
  self: { is: 'Self', width: 272, height: 58 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink', in: { next: { source: 'kit/row-own' } } },
} satisfies Parts<'won' | 'next' | 'closed'>;

/** A pass of a story whose heroes stand on its cards. */
export class PlotPass2Item extends PlotPassItem {
  static override skin: object = PlotPass2ItemSkin;

  protected override getEffData() {
    return { name: 'nz_guanqia', x: 136, y: 28 };
  }
}
