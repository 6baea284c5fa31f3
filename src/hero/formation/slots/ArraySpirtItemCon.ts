import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { ElfSlot } from './ArrayElfItemRenderer1';

/** The spirits of a line-up, and what their editor must know on the own side. */
export interface ElfSlots {
  readonly data: readonly (ElfSlot | undefined)[];
  readonly figType?: number;
  readonly adType?: number;
  readonly teamNo?: number;
  readonly isRight?: boolean;
}

const slot = { is: 'ArrayElfItemRenderer1' } as const;
const skin = {
  self: { is: 'Self', touchable: true, childrenTouchable: false, row: { gap: 4 } },
  elfItem0: slot, elfItem1: slot, elfItem2: slot, elfItem3: slot,
} satisfies Parts;

/** Four places for spirits; a tap on the own ones opens their plans. */
export class ArraySpirtItemCon extends BaseItemRender<ElfSlots, typeof skin> {
  static override skin: object = skin;
  isRight = false;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { figType, adType, teamNo } = this.data ?? {};
      if (!this.isRight) Vopen('SpiritAdPresetView', figType, adType, teamNo);
    });
  }

  protected override dataChanged(): void {
    const { elfItem0, elfItem1, elfItem2, elfItem3 } = this.ui, { data, isRight = this.isRight } = this.data;
    this.isRight = isRight;
    // An enemy who has none has no places either.
    const isThere = !isRight || data.some((slot) => slot?.itemNo || slot?.isSecret);
    [elfItem0, elfItem1, elfItem2, elfItem3].forEach((item, i) => {
      item.isRight = isRight;
      item.data = data[i];
      item.visible = isThere;
    });
  }
}
