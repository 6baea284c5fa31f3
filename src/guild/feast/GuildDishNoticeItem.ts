/*
 * Writes one notice as a coloured line: who put in which food, how many and for how much
 * experience. The food's record gives the item, and the item gives name and colour. Subclasses
 * replace the table, the lookup or the wording.
 */
import type { Label, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rankOnPaper, rowBack } from '../../ui/kit/look';
import type { Notice } from './GuildDishModel';
import type { Foods } from './feasts';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 84 },
  imgBack: rowBack,
  labWords: { is: 'Label', ...onPaper.body, size: 22, left: 24, right: 24, midY: 0 },
} satisfies Parts;

/** Who has put what into the pot. */
export class GuildDishNoticeItem extends BaseItemRender<Notice> {
  static override skin: object = skin;
  protected readonly colours: readonly number[] = rankOnPaper;

  protected get foodCfg(): Foods {
    return Conf.FeastFood;
  }

  getCfg(): Foods[number] | undefined {
    return this.foodCfg[this.data.foodNo];
  }

  getLang1(): string {
    return Lang.GUILD_DISH16;
  }

  protected override dataChanged(): void {
    // An unknown food or item leaves the name empty and the rarity at 0 instead of failing.
    const { name, count, exp } = this.data, { ItemName = '', Rare = 0 } = Conf.ItemData[this.getCfg()?.ItemNo ?? 0] ?? {};
    // Two neighbouring rarities share a colour: 4 and 5 both give index 3, while 0 and 1 give
    // index 1.
    const colour = `0x${this.colours[(Rare >> 1) + 1]!.toString(16)}`;
    // The label is found by its name, so a subclass with a skin of its own must keep a `labWords`
    // in it.
    this.part<Label>('labWords')!.runs = TextFlow(StringUtils.format(this.getLang1(), asText(name), colour, ItemName, count, exp));
  }
}
