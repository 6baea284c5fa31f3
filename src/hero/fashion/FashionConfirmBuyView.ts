/*
 * Asks for confirmation before a skin is bought, with the shop card on the left and four texts
 * about the skin beside it. Opening fills the window from Conf.SkinShopItems and keeps the id,
 * from which the purchase looks up the row again. Skins priced in items are bought through
 * FashionShopCtrl, those for real money through RoleCtrl. The window closes on cancel, on
 * postShopBuyBack, or as soon as a payment is started; a refused purchase is closed by
 * FashionShopCtrl.
 */
import type { skinshop } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { onPaper } from '../../ui/kit/look';
import { eFashionType } from './eFashionType';
import { FashionShopCtrl } from './FashionShopCtrl';
import { FashionShopModel } from './FashionShopModel';

/**
 * Each heading has its text 28 lower in the same column, and the pairs stand 86 apart: 104 and
 * 132, then 190 and 218.
 */
const head = (top: number, text: string) => ({ is: 'Label', ...onPaper.note, size: 20, left: 366, top, text }) as const;
const words = (top: number) => ({ is: 'Label', ...onPaper.strong, left: 366, right: 24, top }) as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 728, title: '购买时装', parts: {
      Item: { is: 'FashionSkinShopItem', left: 28, top: 96 },
      labAttr: head(104, '激活属性'), lbl1: words(132),
      labLook: head(190, '外观'), lbl2: words(218),
      labVoice: head(276, '语音'), lbl3: words(304),
      labEffect: head(362, '特效'), lbl4: words(390),
      lblDes: { is: 'Label', ...onPaper.note, left: 40, right: 40, top: 500, lineGap: 8 },
      gpItem: {
        is: 'Group', midX: 0, bottom: 122, row: { gap: 6, alignY: 'middle' }, parts: {
          labHeld: { is: 'Label', ...onPaper.body, text: '拥有' }, moneyItem1: { is: 'CommonMoneyBarItem' },
        },
      },
      btnCle: { is: 'BlueButton', left: 80, bottom: 34, label: '取 消' },
      btnUp: { is: 'GoldButton', right: 80, bottom: 34 },
      btnUp1: { is: 'GoldButton', right: 80, bottom: 34 },
    },
  },
} satisfies Parts;

/** The card without its price. */
const CARD = 384;
/** What the player holds, in full: red where it is too little. */
const HELD = 3;

/** Asks whether to buy a skin, and shows what it brings. */
export class FashionConfirmBuyView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private id = 0;

  override initUI(): void {
    super.initUI();
    const { btnUp, btnUp1, btnCle, Item } = this.ui;
    // The card has its own touch handlers, one of which opens this very window, so here it serves
    // as a picture.
    Item.touchable = Item.childrenTouchable = false;
    // Hidden by alpha because the card sets gpBuy.visible itself whenever it shows a price, which
    // would undo a change of visible.
    Item.part('gpBuy')!.alpha = 0;
    Item.height = CARD;
    for (const button of [btnUp, btnUp1]) this.addTouchEvent(button, this.buy);
    this.addTouchEvent(btnCle, () => this.closeSelf());
    this.observe(FashionShopModel.ins().postShopBuyBack, () => this.closeSelf());
  }

  /**
   * The id must be in Conf.SkinShopItems, as the lookup has no fallback.
   */
  override open(entry: skinshop.ShopSkin): void {
    super.open();
    const { ui } = this, { BuyType, VAmount = 0, ChongZhiId = 0, AddAtrr, AppDes, VoiceDes, EffDes, Des } = Conf.SkinShopItems[entry.id]!;
    const { VItemNo: id } = Conf.SkinShopCnf, isForItems = BuyType === eFashionType.Item;
    this.id = entry.id;
    ui.Item.data = entry;
    // The order matters: the first text goes to lbl1 under the heading for attributes, the fourth
    // to lbl4 under the one for effects.
    [AddAtrr, AppDes, VoiceDes, EffDes].forEach((text, i) => (ui[`lbl${i + 1}` as 'lbl1'].runs = TextFlow(text)));
    ui.lblDes.text = Des;
    ui.gpItem.visible = ui.btnUp1.visible = isForItems;
    ui.btnUp.visible = !isForItems;
    ui.moneyItem1.data = { id, NoshowBack: true, compareParams: { num: VAmount, showCompareType: HELD, colorType: 1 } };
    ui.btnUp1.icon = PathUtil.getSmallIconPath(id);
    ui.btnUp1.label = `${VAmount}`;
    ui.btnUp.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiId));
  }

  /**
   * A purchase with items leaves the window open until the answer comes. A payment closes it at
   * once, without waiting for a result.
   */
  private buy() {
    const { BuyType, ChongZhiId = 0 } = Conf.SkinShopItems[this.id]!;
    if (BuyType !== eFashionType.RMB) return FashionShopCtrl.ins().sendBuySkin(this.id);
    RoleCtrl.ins().pay(ChongZhiId);
    this.closeSelf();
  }
}
