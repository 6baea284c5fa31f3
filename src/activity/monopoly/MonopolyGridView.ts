/*
 * Draws one cell of the board from a GridRow: its back by State, its icon, and labels for level
 * and count. MonopolyView makes and places the cells, gives them their rows, and asks for their
 * centres to move the figure. A tap goes out through the model as GRID_CLICK, so the cell needn't
 * know its view.
 */
import { type Group, type Parts, type Point, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { MonopolyModel } from './MonopolyModel';

const HIGHEST = 3;

export interface GridRow {
  Grid: number;
  /** 1 the start, 2 coins, 3 a thing, 4 luck. */
  State: number;
  Lv: number;
  Cnt: number;
  Icon: string;
}

const MonopolyGridSkin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  imgBack: {
    is: 'Picture', ...full, source: 'kit/rank-purple', in: { state2: { source: 'kit/rank-orange' }, state3: { source: 'kit/rank-blue' } },
  },
  imgIcon: { is: 'Picture', midX: 0, midY: -4, width: 78, height: 78 },
  labLv: { is: 'Label', ...onPicture.strong, size: 18, midX: 0, bottom: 6 },
  labCnt: { is: 'Label', ...onPicture.strong, size: 20, right: 8, bottom: 6 },
} satisfies Parts;

/** An island of the round. */
export class MonopolyGridView extends BaseItemRender<GridRow | undefined, typeof MonopolyGridSkin> {
  static override skin: object = MonopolyGridSkin;
  /** The level that it has shown last. */
  currLv = 0;

  /**
   * Agrees with the skin, where only states 2 and 3 have a back of their own.
   */
  get isPurple(): boolean {
    const { State } = this.data ?? {};
    return State === undefined || State === 1 || State === 4;
  }

  /** Its centre, where its parent sees it. */
  getMiddlePos(): Point {
    return { x: this.x + this.width / 2, y: this.y + this.height / 2 };
  }

  /** Gives way under the feet. */
  sink(): void {
    // A second step may come before the first has sprung back; stopping keeps two tweens from
    // pulling at offsetY. As x and y stay untouched, getMiddlePos holds meanwhile.
    Tween.stop(this);
    Tween.of<Group>(this).to({ offsetY: 8 }, 70).to({ offsetY: 0 }, 160, 'backOut');
  }

  protected override addEvents(): void {
    // A cell without a row sends nothing.
    this.addTouchEvent(this, () => this.data && MonopolyModel.ins().dispatch('GRID_CLICK', this.data.Grid));
  }

  protected override dataChanged(): void {
    const { data, ui: { imgIcon, labLv, labCnt } } = this;
    if (!data) return;
    const { State, Lv, Cnt, Icon } = data;
    this.state = `state${State}` as typeof this.state;
    labLv.text = Lv >= HIGHEST ? Lang.LIFE_UPGRADE_FULL : Lv > 0 ? `${Lang.LV}：${Lv}` : '';
    labCnt.text = Cnt > 1 ? `${Cnt}` : '';
    imgIcon.source = Icon;
    this.currLv = Lv;
  }
}
