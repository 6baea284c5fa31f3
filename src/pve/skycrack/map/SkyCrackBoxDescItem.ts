/*
 * Draws one treasure as a row with icon, name and effect. The data gives little more than a
 * number; name and rarity come from the model's box table, icon and effect text from
 * SkyCrackMapBuffRenderer.
 */
import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rankOnPaper, rowBack } from '../../../ui/kit/look';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackMapBuffRenderer } from './SkyCrackMapBuffRenderer';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  imgIcon: { is: 'Picture', left: 20, midY: 0, width: 84, height: 84 },
  labName: { is: 'Label', ...onPaper.strong, left: 122, top: 14 },
  labDesc: { is: 'Label', ...onPaper.body, size: 20, left: 122, right: 16, top: 50, lineGap: 2 },
} satisfies Parts;

export class SkyCrackBoxDescItem extends BaseItemRender<sky_crack.Box, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName, labDesc } = this.ui, { box_no } = this.data;
    // A number that the table lacks still draws: the name is empty and the rarity counts as 1.
    const { Name = '', Rare = 1 } = SkyCrackModel.ins().getBoxCfgByVer()[box_no] ?? {};
    imgIcon.source = SkyCrackMapBuffRenderer.getBoxIcon(box_no);
    labName.text = Name;
    // The colour sits one place further than the rarity: rarity 1 takes rankOnPaper[2].
    labName.colour = rankOnPaper[Rare + 1]!;
    labDesc.runs = TextFlow(SkyCrackMapBuffRenderer.getBoxDesc(box_no));
  }
}
