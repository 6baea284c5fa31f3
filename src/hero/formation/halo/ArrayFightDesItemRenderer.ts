/*
 * Draws one halo row: its icon, what it requires and what it gives. Each time data arrives, the
 * row decides whether the side has this halo, and text colour, grey icon and glow all follow from
 * that one answer. The glow is a separate animation that the row owns and must remove itself.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { colours, onPaper } from '../../../ui/kit/look';
import { BattleConfigsHelper } from '../../../battle/flow/BattleConfigsHelper';
import type { Halo } from '../../../battle/flow/halo';

/**
 * Icon and glow group share this size and position, so ICON / 2 puts the glow at the centre of the
 * icon.
 */
const ICON = 84;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 118 },
  imgLine: { is: 'Divider', left: 10, right: 10, top: 0 },
  gpEff: { is: 'Group', left: 14, midY: 0, width: ICON, height: ICON },
  imgHalo: { is: 'Picture', left: 14, midY: 0, width: ICON, height: ICON },
  grpText: {
    is: 'Group', left: 116, right: 14, midY: 0, column: { gap: 6 }, parts: {
      labDes: { is: 'Label', ...onPaper.strong, size: 22, maxWidth: 440, lineGap: 4 },
      labAttr: { is: 'Label', ...onPaper.note, bold: true, maxWidth: 440, lineGap: 4 },
    },
  },
} satisfies Parts;

/** A halo of the list, and the one that a side has now. */
export interface HaloRow {
  /**
   * What the side has now; `id` below is the halo that this row describes.
   */
  readonly halo: Halo;
  readonly id: number;
}

/** What a halo wants and what it gives; it shines while the side has it. */
export class ArrayFightDesItemRenderer extends BaseItemRender<HaloRow, typeof skin> {
  static override skin: object = skin;
  private shine: BaseUIEntity | null = null;

  protected override dataChanged(): void {
    const { imgLine, imgHalo, labDes, labAttr } = this.ui, { halo, id } = this.data, row = BattleConfigsHelper.getHaloCnfMap()[id];
    // An id without a configuration leaves the row as it was.
    if (!row) return;
    const { HaloTermTips, HaloTermAttrTips, HaloAttributeNo } = row;
    // A row with attributes is lit when it is the side's current halo. One without them is lit by
    // `lightDarkNum`, so it can shine beside another: with a count of 1, both are lit.
    const isLit = HaloAttributeNo ? id === halo.id : halo.lightDarkNum > 0;
    labDes.text = HaloTermTips;
    imgHalo.source = BattleConfigsHelper.getHaloIcon(id);
    // The line separates a row from the one above, so the first has none.
    imgLine.visible = this.index > 0;
    labAttr.runs = TextFlow((HaloAttributeNo && HaloTermAttrTips) || '');
    labAttr.colour = isLit ? colours.paper.good : colours.paper.weak;
    imgHalo.greyed = !isLit;
    this.showShine(isLit);
  }

  private showShine(on: boolean) {
    // Rows can get new data while lit; `??=` keeps the running glow instead of laying a second one
    // over it.
    if (on) this.shine ??= createDB('zhenrongguanghuan', ICON / 2, ICON / 2, this.ui.gpEff);
    else this.dim();
  }

  private dim() {
    this.shine?.removeSelf();
    // Forgetting the removed glow lets the next lit state create a new one.
    this.shine = null;
  }

  protected override leftStage(): void {
    super.leftStage();
    // Takes the glow down when the row leaves the stage, so none outlives its row.
    this.dim();
  }
}
