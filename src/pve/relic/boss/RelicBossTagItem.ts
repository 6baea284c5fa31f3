/*
 * Draws one row of a list as a name at the left and an arrow picture at the right, both read from
 * a two-element tuple when the row's data changes.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onInk } from '../../../ui/kit/look';

const UP = 1;

const skin = {
  self: { is: 'Self', width: 190, height: 46 },
  imgBack: { is: 'Picture', ...full, source: 'kit/money' },
  labName: { is: 'Label', ...onInk.body, left: 18, midY: 0 },
  imgWay: { is: 'Picture', right: 16, midY: 0, width: 22, height: 24 },
} satisfies Parts;

/** Something that a boss has more or less of than others. */
export class RelicBossTagItem extends BaseItemRender<[name: string, way: number], typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const [name, way] = this.data, { labName, imgWay } = this.ui;
    labName.text = name;
    // Just a way of exactly 1 picks the `shang` picture; 0, 2 or a negative number all get the
    // `xia` one.
    imgWay.source = way === UP ? 'img_yuanzhengshouxu_shang_png' : 'img_yuanzhengshouxu_xia_png';
  }
}
