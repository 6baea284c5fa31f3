import type { hero } from '../../../build/types/messages';
import { type Parts, type Picture, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { full } from '../../ui/kit/look';
import { typeOfSubKind } from './elements';

export type Slots = readonly hero.CoreSlot[];

/** The core of one of the player's heroes, or just its elements. */
export interface CoreRecord {
  Id?: number;
  pinfo?: Slots;
  red?: boolean;
  isclick?: boolean;
}

const SIDE = 168;
const TURN = 200;
const element = { is: 'Picture', width: 48, height: 48 } as const;
const [NEAR, FAR] = [33, SIDE - 33 - 48];

const skin = {
  self: { is: 'Self', width: SIDE, height: SIDE, childrenTouchable: false },
  imgCore: { is: 'Picture', ...full, source: 'img_shenpo_hexin_png' },
  // Clockwise, from the upper left.
  grpTurn: {
    is: 'Group', width: SIDE, height: SIDE, midX: 0, midY: 0, anchorX: SIDE / 2, anchorY: SIDE / 2, parts: {
      pos_0: { ...element, x: NEAR, y: NEAR }, pos_1: { ...element, x: FAR, y: NEAR },
      pos_2: { ...element, x: FAR, y: FAR }, pos_3: { ...element, x: NEAR, y: FAR },
    },
  },
  imgRed: { is: 'RedDot', right: 14, top: 14 },
} satisfies Parts;

/** The core of a soul disk with its four elements. */
export class ShenPoIcon extends BaseItemRender<CoreRecord, typeof skin> {
  static override skin: object = skin;

  /** A quarter to the right; the next data bring it back, with what the server says of it. */
  turn(done: () => void): void {
    const { grpTurn } = this.ui;
    Tween.stop(grpTurn);
    grpTurn.rotation = 0;
    Tween.of(grpTurn).to({ rotation: 90 }, TURN).call(done);
  }

  /** As if it had not been turned. */
  turnBack(): void {
    Tween.stop(this.ui.grpTurn);
    this.ui.grpTurn.rotation = 0;
  }

  private get slots(): Slots {
    const { Id, pinfo } = this.data;
    return pinfo ?? HeroModel.ins().heroInfo[Id ?? 0]?.core_godsoul_info?.pinfo ?? [];
  }

  protected override dataChanged(): void {
    const { imgRed, grpTurn } = this.ui;
    const slots = this.slots.toSorted((a, b) => a.pos - b.pos);
    for (let i = 0; i < grpTurn.count; i++) {
      const slot = slots[i];
      // ys_mty_{1..4}_png
      (grpTurn.at(i) as Picture).source = slot ? `ys_mty_${typeOfSubKind(slot.kind)}_png` : null;
    }
    imgRed.visible = !!this.data.red;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { Id, isclick = true } = this.data;
      if (isclick && Id && this.slots.length) Vopen('ShenPoTeShuTipsView', [Id, this.slots]);
    });
  }
}
