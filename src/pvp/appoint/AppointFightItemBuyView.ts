/*
 * Sells the invitation item in two ways: by the shop's quick buy, which has a limited number left,
 * and by a payment that adds a pack. initUI fills both cards from the configuration and ties each
 * button to its controller. The number left comes from the server, and showLeft uses it to choose
 * between the buy button and the sold-out picture.
 */
import type { shop } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { ShopCtrl } from '../../shop/ShopCtrl';
import { ShopModel } from '../../shop/ShopModel';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { Cost } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';

const TIP_PLACE = 2;
/**
 * Shared by both cards, which add only the edge they hang on and their parts.
 */
const card = { is: 'Card', top: 90, width: 280, height: 330 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, title: '购买约战帖', parts: {
      grpMoney: {
        ...card, left: 34, parts: {
          item: { is: 'BasePropItem', midX: 0, top: 34 },
          labLimit: { is: 'Label', ...onPaper.note, midX: 0, top: 176 },
          btnMoney: { is: 'GoldButton', midX: 0, bottom: 30 },
          imgSoldOut: { is: 'Picture', midX: 0, bottom: 40, source: 'img_fuli_yishouqing_png', visible: false },
        },
      },
      grpPack: {
        ...card, right: 34, parts: {
          item2: { is: 'BasePropItem', left: 36, top: 34 },
          labMore: { is: 'Label', ...onPaper.note, midX: 0, top: 176, text: '附赠礼包' },
          imgBox: { is: 'Picture', right: 36, top: 36, width: 92, height: 92, source: 'icon/funcicons/gift.png', touchable: true },
          btnPay: { is: 'GreenButton', midX: 0, bottom: 30 },
        },
      },
    },
  },
} satisfies Parts;

/** Sells invitations: some a month for diamonds, any number with a pack for real money. */
export class AppointFightItemBuyView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    const { item, item2, btnMoney, btnPay, imgBox } = this.ui;
    const { NeedItemNo, QuickBuyId, BuyChongZhiId, BuyRewardNo } = Conf.LaunchBattleBase;
    super.initUI();
    this.hideBtnClose();
    // Both cards offer one piece of the same item; they differ in price and in the pack.
    item.data = item2.data = PropItemInfo.createCfgItem(NeedItemNo, 1);
    // This Cost is built for its icon alone, so its amount of 0 is never shown; the price is
    // written in the next step.
    btnMoney.icon = new Cost(price('realyuanbao', 0)).icon;
    // Without the `??` a missing quick-buy entry would put the word "undefined" on the button.
    btnMoney.label = `${CmnBuyView.getQuickData(QuickBuyId)?.costNum ?? ''}`;
    btnPay.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(BuyChongZhiId));
    this.addTouchEvent(btnMoney, () => ShopCtrl.ins().sendQuickBugMsg(QuickBuyId, 1));
    this.addTouchEvent(btnPay, () => RoleCtrl.ins().pay(BuyChongZhiId));
    // The point of the tap is passed on as the place for the tips, and the rewards are looked up
    // only then.
    this.addTouchEvent(imgBox, ({ stageX: x, stageY: y }) => {
      Vopen('RewardItemTipsView', 0, { x, y }, PropType.getRewardList(BuyRewardNo), undefined, TIP_PLACE);
    });
    // Observed before the request in the next step, so that its answer finds showLeft ready.
    this.observe(ShopModel.ins().setQuickBuyInfo, this.showLeft);
    // A reported quick buy makes the window ask again, because the number left is taken from the
    // server and not counted down here.
    this.refreshOn(() => ShopCtrl.ins().sendQuickInfoMsg(QuickBuyId), ...ShopModel.ins().on('SHOP_QUICK_BUY_BACK'));
  }

  private showLeft({ quickbuy_no, leftbuy_cnt }: shop.S2c_quickbuy_info) {
    const { labLimit, btnMoney, imgSoldOut } = this.ui;
    // The signal comes from the shop's shared model and may concern another quick buy, whose
    // number must not appear here.
    if (quickbuy_no !== Conf.LaunchBattleBase.QuickBuyId) return;
    // With 3 left, the label and the button show; with 0 both vanish and the sold-out picture
    // takes their place. The two conditions are exact opposites, so the button and the picture
    // never show together after an answer.
    labLimit.visible = btnMoney.visible = leftbuy_cnt > 0;
    imgSoldOut.visible = leftbuy_cnt <= 0;
    labLimit.runs = TextFlow(StringUtils.format(Lang.APPOINT_FIGHT_TIPS18, leftbuy_cnt));
  }
}
