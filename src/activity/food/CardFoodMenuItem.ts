/*
 * Draws one dish of the kitchen's menu, joining what the server says about it (no, unlock) with
 * its row in Conf.CardFoodMenu. The state of unlock decides three things together: whether the
 * picture is grey, which note stands below, and in which colour.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rankOnPaper, rowBack } from '../../ui/kit/look';
import type { FoodMenu } from '../theme/links/ThemeFoodData';
import { CardFoodHelp } from './CardFoodHelp';

const skin = {
  self: { is: 'Self', width: 106, height: 142 },
  imgBack: rowBack,
  imgDish: { is: 'Picture', midX: 0, top: 8, width: 78, height: 78 },
  labName: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, top: 88 },
  labNote: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 114 },
} satisfies Parts;

/** A dish: how fine it is, or that nobody has taught it to the player yet. */
export class CardFoodMenuItem extends BaseItemRender<FoodMenu, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgDish, labName, labNote } = this.ui, { no, unlock } = this.data, row = Conf.CardFoodMenu[no];
    imgDish.source = `icon/item/${row?.Icon}.png`;
    imgDish.greyed = !unlock;
    labName.text = CardFoodHelp.getMenuName(this.data);
    labNote.text = unlock ? CardFoodHelp.getMenuRareName(this.data) : Lang.CARDFOOD_UNKNOWN;
    // Rare starts at 1 and the colour is taken one place further: Rare 1 uses rankOnPaper[2], Rare
    // 3 uses rankOnPaper[4]. A dish without a row counts as Rare 1.
    labNote.colour = unlock ? rankOnPaper[(row?.Rare ?? 1) + 1]! : onPaper.note.colour;
  }
}
