import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { MagicSlot } from './ArrayMagicItemRenderer';

/** The magic wares of a line-up, and what their editor must know on the own side. */
export interface MagicSlots {
  readonly data: readonly (MagicSlot | undefined)[];
  readonly figType?: number;
  readonly adType?: number;
  readonly isRight?: boolean;
}

const slot = { is: 'ArrayMagicItemRenderer' } as const;
const skin = {
  self: { is: 'Self', touchable: true, childrenTouchable: false, row: { gap: 6 } },
  magicItem0: slot, magicItem1: slot, magicItem2: slot,
} satisfies Parts;

/** Three boxes for magic wares, the main one first; a tap on the own ones opens their plans. */
export class ArrayMagicItemCon extends BaseItemRender<MagicSlots, typeof skin> {
  static override skin: object = skin;
  isRight = false;
  private isRecMagic = false;

  setRecState(on: boolean): void {
    this.isRecMagic = on;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => void (!this.isRight && this.openAdj()));
  }

  /** Opens where its wares are chosen. */
  protected openAdj(): void {
    const { figType, adType } = this.data ?? {};
    Vopen('MagicWareBattleAdjustView', figType, adType, this.isRecMagic);
  }

  protected override dataChanged(): void {
    const { magicItem0, magicItem1, magicItem2 } = this.ui, { data, isRight = this.isRight } = this.data;
    this.isRight = isRight;
    magicItem0.showMain(isRight);
    const isThere = !isRight || data.some((slot) => slot?.magic);
    [magicItem0, magicItem1, magicItem2].forEach((item, i) => {
      item.isRight = isRight;
      item.data = data[i];
      item.visible = isThere;
    });
  }
}
