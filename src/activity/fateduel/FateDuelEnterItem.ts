import type { fateful_duel } from '../../../build/types/messages';
import type { Fits, Group, Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { FateDuelEnterItem1 } from './FateDuelEnterItem1';
import { ChapterState } from './FateDuelHelper';

const SIDE = 17;
const RIM = 9;
const [WIDTH, HEIGHT] = [332, 204];
const RIGHT = 720 - SIDE - WIDTH;

/** A card on one side, within a frame that lights play around. */
export const zigZagSkin = (frame: string) => ({
  self: { is: 'Self', width: 720, height: HEIGHT },
  imgFrame: {
    is: 'Picture', x: SIDE - RIM, y: -RIM, width: WIDTH + 2 * RIM, height: HEIGHT + 2 * RIM, source: frame,
    in: { right: { x: RIGHT - RIM } },
  },
  item1: { is: 'FateDuelEnterItem1', x: SIDE, y: 0, in: { right: { x: RIGHT } } },
  grpEff: {
    is: 'Group', x: SIDE + WIDTH / 2, y: HEIGHT / 2, touchable: false, childrenTouchable: false, in: { right: { x: RIGHT + WIDTH / 2 } },
  },
} as const satisfies Parts<'left' | 'right'>);

/** What all rows have that go to and fro. */
interface RowParts {
  grpEff: Group;
  item1: FateDuelEnterItem1;
}

/** A chapter in a column that goes to and fro. Lights play around the open one. */
export class FateDuelEnterItem<S extends Fits<S> = any> extends BaseItemRender<fateful_duel.Chapter, S> {
  static override skin: object = zigZagSkin('fateDuel_frame0_png');
  /** The lights, and where they stand: dragon/ui/{,nz_,ts_,ht_,nmw_}zhangjie */
  protected readonly lights: readonly [name: string, x: number, y: number] = ['zhangjie', 0, 0];

  protected override dataChanged(): void {
    this.state = (this.index % 2 ? 'right' : 'left') as typeof this.state;
    const { item1, grpEff } = this.ui as unknown as RowParts;
    item1.data = this.data;
    grpEff.clear();
    if (this.data.is_open === ChapterState.OPEN) createDB(...this.lights, grpEff);
  }
}
