/*
 * Draws one good of a shelf and reports a tap on it. The item doesn't change the choice itself: it
 * posts its data to the model, the view that holds the choice decides, and new row data brings the
 * result back here.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { Cost } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { colours, full, onPaper, onPicture, ticked } from '../../ui/kit/look';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';

/**
 * The server's good plus whether the player has picked it, which is known to the client alone.
 */
export interface ChosenGood extends themeactivity.DiscountGood {
  isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 206, height: 240, childrenTouchable: false },
  imgShelf: { is: 'Picture', ...full, bottom: 64, source: 'kit/shelf' },
  labName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 10, maxWidth: 190, alignX: 'middle' },
  icon: { is: 'BasePropItem', midX: 0, top: 50 },
  grpPrice: {
    is: 'Group', midX: 0, bottom: 16, row: { gap: 6, alignY: 'middle' }, parts: {
      imgMoney: { is: 'Picture', width: 36, height: 36 }, labPrice: { is: 'Label', ...onPaper.strong },
    },
  },
  imgChosen: { ...ticked, right: 10, top: 44 },
} satisfies Parts;

/** A good that is bought together with others. A tap chooses it, or puts it back. */
export class DiscountGoodItem extends ThemeActBaseItemRender<ChosenGood, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => void this._model.postTapFullDisItem(this.data));
  }

  protected override dataChanged(): void {
    const { icon, labName, imgMoney, labPrice, imgChosen } = this.ui, { rinfo, price: diamonds, limit, buy_cnt, isChosen } = this.data;
    // The first reward alone gives the icon and the name. A good is sold once buy_cnt reaches
    // limit.
    const [item] = RewardHelp.allRewardInfo(rinfo), isSold = buy_cnt >= limit, cost = new Cost(price('realyuanbao', diamonds));
    icon.data = item;
    icon.greyed = isSold;
    labName.text = item ? PropItemInfo.getPropData(item).name : '';
    imgMoney.source = cost.icon;
    // Leaving the layout as well closes the gap of the hidden coin, so the words for sold out
    // stand in the middle.
    imgMoney.visible = imgMoney.inLayout = !isSold;
    labPrice.text = isSold ? Lang.SELL_OUT : `${diamonds}`;
    labPrice.colour = isSold ? colours.paper.weak : colours.paper.word;
    imgChosen.visible = isChosen;
  }
}
