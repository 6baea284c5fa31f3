/*
 * Draws a treasure as a card with its rarity's background, icon, name and effects, and marks it if
 * the model suggests it. The box number leads to the treasure's row, and the row's skills lead to
 * ExtraSkillData for picture and text. The static helpers do these lookups without a card, so
 * other views can use them too.
 */
import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rankOnPaper } from '../../../ui/kit/look';
import { SkyCrackModel } from '../SkyCrackModel';

/** The first rarity of treasures is blue. */
const BLUE = 1;

const skin = {
  self: { is: 'Self', width: 194, height: 330 },
  imgFrame: {
    is: 'Picture', left: -6, right: -6, top: -6, bottom: -6, source: 'kit/chosen', visible: false, touchable: false,
    in: { selected: { visible: true } },
  },
  imgBg: { is: 'Picture', width: 194, height: 330, touchable: false },
  imgIcon: { is: 'Picture', midX: 0, top: 34, width: 96, height: 96, touchable: false },
  labName: { is: 'Label', ...onPaper.heading, size: 26, midX: 0, top: 142, touchable: false },
  labDesc: { is: 'Label', ...onPaper.body, size: 20, left: 12, right: 12, top: 184, lineGap: 4, alignX: 'middle', touchable: false },
  tagMark: { is: 'Badge', right: 6, top: 6, height: 28, colour: 'gold', text: '推荐' },
} satisfies Parts;

/** A treasure as a card, for the player to choose. */
export class SkyCrackMapBuffRenderer extends BaseItemRender<sky_crack.Box, typeof skin> {
  /**
   * The skin's frame is shown only in the selected state, so the list's selection alone decides
   * it.
   */
  static override skin: object = skin;

  /** The picture of what a treasure does. */
  static getBuffIcon(icon: string): string {
    return PathUtil.getMazeSkillIcon(icon);
  }

  /** The picture of a treasure is that of its first skill. */
  static getBoxIcon(boxNo: number): string {
    // An unknown box or one without skills falls back to skill 0, and a skill without a row gives
    // an empty icon name, so the lookup itself never fails.
    const [skill = 0] = SkyCrackModel.ins().getBoxCfgByVer()[boxNo]?.Skills ?? [];
    return SkyCrackMapBuffRenderer.getBuffIcon(Conf.ExtraSkillData[skill]?.BigIcon ?? '');
  }

  /** All that it does, styled. */
  static getBoxDesc(boxNo: number): string {
    // Each skill takes a line of its own, in the order of the row. A skill without a row still
    // leaves an empty line, since nothing is filtered out.
    const { Skills = [] } = SkyCrackModel.ins().getBoxCfgByVer()[boxNo] ?? {};
    return Skills.map((skill) => Conf.ExtraSkillData[skill]?.Describe ?? '').join('\n');
  }

  protected override dataChanged(): void {
    const { imgBg, imgIcon, labName, labDesc, tagMark } = this.ui, { box_no } = this.data, model = SkyCrackModel.ins();
    // A box that the table doesn't know is drawn without a name and in the first rarity.
    const { Name = '', Rare = 1 } = model.getBoxCfgByVer()[box_no] ?? {};
    imgBg.source = `img_symg_baowudi${Rare}_png`;
    imgIcon.source = SkyCrackMapBuffRenderer.getBoxIcon(box_no);
    labName.text = Name;
    // The colours are shifted by one against the rarities: rarity 1 takes index 2.
    labName.colour = rankOnPaper[Rare + BLUE]!;
    labDesc.runs = TextFlow(SkyCrackMapBuffRenderer.getBoxDesc(box_no));
    // Suggestions may arrive after the cards; the bag window then refills its rows, and the badge
    // is worked out again here.
    tagMark.visible = model.suggest_no.includes(box_no);
  }
}
