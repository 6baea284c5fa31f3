/*
 * Writes one tier of a suit as a single line: the pieces needed, the rarity, the progress and the
 * attributes. Whether the tier is reached decides the colours throughout. The pieces are joined as
 * marked-up text, which TextFlow turns into runs for the label.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { colours, onInk } from '../../ui/kit/look';
import { type JadeSuit, SoulJadeModel } from './SoulJadeModel';

/** What so many jades bring at a rarity, and how many of them there are. */
export interface JadeTierRow extends Pick<JadeSuit, 'Rare' | 'Career' | 'SuitObj'> {
  pieces: number;
  count: number;
}

const skin = {
  self: { is: 'Self', width: 620 },
  lblDes: { is: 'Label', ...onInk.note, width: 620, lineGap: 4 },
} satisfies Parts;

const inColour = (colour: number, text: string | number) => `|C=${colour}&T=${text}|`;

/** A line of a suit of soul jades. */
export class SoulJadeSuitItem extends BaseItemRender<JadeTierRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { lblDes } = this.ui;
    const { Rare, Career, pieces, SuitObj, count } = this.data;
    const { DARK_COMMON_GREEN: green, DARK_COMMON_WHITE: white } = ColorUtil, { weak } = colours.ink;
    // A rarity without any reached tier has no entry at all, hence the optional step.
    const isActive = !!SuitObj[Rare]?.[pieces];
    // Progress stops at the goal: 3 jades for a tier of 2 show 2/2, while 1 jade shows 1/2.
    const name = SoulJadeModel.rareName(Rare), shown = Math.min(count, pieces);
    // The values depend on the hero's career; where the configuration has no entry, an empty
    // object is used.
    const attrs = AttrUtil.getAttrArr(Conf.HunYuSuit[Rare]?.[pieces]?.[Career] ?? {})
      .map(({ attrName, attrValue }) => `${attrName}${isActive ? inColour(green, attrValue) : attrValue} `).join('');
    const rarity = isActive ? inColour(ColorUtil.getColorByQuality(Rare, false, true), name) : name;
    const counted = isActive ? inColour(green, `（${shown}/${pieces}）`) : `（${inColour(weak, shown)}/${pieces}）`;
    // The base colour for text that inColour has not wrapped.
    lblDes.colour = isActive ? white : weak;
    lblDes.runs = TextFlow(StringUtils.format(Lang.SOUL_JADE_SUIT_ATTR2, pieces, rarity) + counted + attrs);
  }
}
