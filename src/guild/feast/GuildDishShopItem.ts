/*
 * Draws one pack with its rewards, what is left of it and the one button that fits it, and sends
 * the purchase. dataChanged derives the whole look from the pack and from isRunning. A tap on
 * btnBuy goes to buy, which asks first if the pack costs something and then calls sendCC.
 * Subclasses replace sendCC and isRunning together, so that state and purchase belong to the same
 * feast.
 */
import type { limitfeast } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { Cost } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { GuildDishCtrl } from './GuildDishCtrl';
import { GuildDishModel } from './GuildDishModel';

const place = { right: 18, bottom: 26, width: 176, height: 68 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: rowBack,
  labTitle: { is: 'Label', ...onPaper.heading, left: 22, top: 14 },
  labLimit: { is: 'Label', ...onPaper.note, right: 22, top: 20 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, row: { gap: 10 } },
  btnBuy: { is: 'ComPriceBtn1View', ...place, visible: false },
  btnMoney: { is: 'PayButton', ...place, visible: false },
  imgSold: { is: 'Badge', right: 60, bottom: 46, colour: 'blue' },
} satisfies Parts;

/** A pack of the feast: free, for diamonds or for real money. */
export class GuildDishShopItem extends BaseItemRender<limitfeast.Pack, typeof skin> {
  static override skin: object = skin;

  protected sendCC(pack: limitfeast.Pack): void {
    GuildDishCtrl.ins().sendShopBuy(pack);
  }

  protected get isRunning(): boolean {
    return GuildDishModel.ins().isRunning;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const { labTitle, labLimit, list, btnBuy, btnMoney, imgSold } = this.ui;
    // With a limit of 5 and 3 bought, 2 are left; at 5 bought the pack is sold out.
    const { title, rinfo, limit, buy_num, price: amount, chongzhi_id: id } = this.data, left = limit - buy_num, isSold = left <= 0;
    const isClosed = isSold || !this.isRunning;
    labTitle.text = title;
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    // A pack with a chongzhi_id gets another wording than one without; both are given the colour,
    // what is left and the limit.
    const words = id ? Lang.FEAST_LIMIT : Lang.GROWGIFT_LIMIT_DAILY_BUY;
    labLimit.runs = TextFlow(isSold ? '' : StringUtils.format(words, `0x${colours.paper.good.toString(16)}`, left, limit));
    imgSold.visible = isClosed;
    // Being sold out goes before being over: a pack that is both says that it is sold out.
    imgSold.text = isSold ? '已售罄' : '已结束';
    // While the pack is open exactly one of the two buttons shows, chosen by chongzhi_id; once it
    // is closed the badge takes their place.
    btnBuy.visible = !isClosed && !id;
    btnMoney.visible = !isClosed && !!id;
    // A price of 0 means free: the button turns red, has no icon and shows the word for free
    // instead of a number.
    btnBuy.red = !amount;
    btnBuy.setData({ source: amount ? new Cost(price('realyuanbao', amount)).icon : '', price: amount || Lang.FREE, text: '' });
    if (id && btnMoney.visible) btnMoney.show({ id });
    ItemRendererEffect.pullDownAuto(this);
  }

  private buy() {
    // The pack is held here, so a later change of the row's data does not alter what the player
    // agrees to.
    const pack = this.data, costs = price('realyuanbao', pack.price);
    if (!pack.price) return this.sendCC(pack);
    ConfirmWin.showTips(StringUtils.format(Lang.WELCOME_BUY_TIP, `${pack.price}${new Cost(costs).name}`), () => {
      // Checked on the player's yes and not before the question, so what he owns at that moment
      // counts.
      if (!firstShort([costs])) this.sendCC(pack);
    });
  }
}
