import type { Parts, Visual } from '../../../engine';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonSelectBarRenderer } from '../../../ui/select/CommonSelectBarRenderer';
import type { SelectRow } from '../../../ui/select/SelectRow';
import { CommonSelectBarRendererSkin } from '../../../ui/select/selectSkins';

/** A suit to choose; 0 stands for all of them. */
export interface SuitRow extends SelectRow {
  index: number;
  /** Is it the best one for the hero? */
  isCorner?: boolean;
}

export const GodEquipSelectBarItemSkin = {
  ...CommonSelectBarRendererSkin,
  imgFlag: { is: 'Badge', right: 12, midY: 0, text: '推荐', colour: 'gold', visible: false },
} satisfies Parts<'selected'>;

/** A row of the bar by which suits are chosen. */
export class GodEquipSelectIconBarRenderer extends CommonSelectBarRenderer<SuitRow> {
  constructor() {
    super(GodEquipSelectBarItemSkin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.part<Visual>('imgFlag')!.visible = !!this.data.isCorner;
  }

  protected override setTextColor(): void {
    this.colour = ColorUtil.NEW_COMMON_DARK;
  }
}
