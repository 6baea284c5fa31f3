/*
 * A row of the card's star overview: a title naming the star and the attributes it gives, three to
 * a line. The attributes come from the config row that AttrNo points to, and the row's height is
 * worked out from their number. The star that is active now gets another ground through the now
 * state.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { onPaper } from '../../../ui/kit/look';

/** So many attributes stand on a line. */
const A_LINE = 3;
/** How high one line makes it, and another one more. */
const [LOW, LINE] = [96, 34];

const AtlasDetialItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: LOW },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row', in: { now: { source: 'kit/row-own' } } },
  labTitle: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  labAttrs: { is: 'Label', ...onPaper.body, size: 22, left: 20, top: 52, maxWidth: 560, lineGap: 6 },
} satisfies Parts<'now'>;

export interface AtlasStarRow {
  Star: number;
  /**
   * Key into Conf.ElfAtlasAttr, where the attributes of this star stand.
   */
  AttrNo: number;
  /** Is it the star that is activated? */
  Cur: boolean;
}

/** A star of a card, and its attributes. */
export class AtlasDetialItemView extends BaseItemRender<AtlasStarRow, typeof AtlasDetialItemSkin> {
  static override skin: object = AtlasDetialItemSkin;

  protected override dataChanged(): void {
    const { labTitle, labAttrs } = this.ui, { Star, AttrNo, Cur } = this.data;
    this.state = Cur ? 'now' : '';
    labTitle.runs = TextFlow(StringUtils.format(Lang.SPIRIT_ATLAS_STAR_ATTR, Star));
    const attrs = AttrUtil.getAttrArr(Conf.ElfAtlasAttr[AttrNo] ?? {});
    // The first line is already within LOW, so only further lines add height: three attributes
    // give 96, four give 130 and seven give 96 + 2 * 34 = 164.
    this.height = LOW + LINE * Math.floor((attrs.length - 1) / A_LINE);
    // Each attribute becomes two runs, name and value, to give them separate colours. The value at
    // index 2, 5 and so on ends the line; the others end in a wide space. This has to break where
    // the height above expects it, hence the shared A_LINE.
    labAttrs.runs = attrs.flatMap(({ attrName, attrValue }, i) => [
      { text: `${attrName} `, colour: ColorUtil.NEW_COMMON_DARK },
      { text: `+${attrValue}${i % A_LINE === A_LINE - 1 ? '\n' : '　'}`, colour: ColorUtil.NEW_COMMON_GREEN },
    ]);
  }
}
