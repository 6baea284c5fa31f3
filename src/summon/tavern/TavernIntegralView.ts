/*
 * Offers a single draw for points in a small window. The table row gives the price and the noble
 * rank it needs; initUI sets texts, height and button by them, and the button either draws or
 * leads to the recharge view. The rank is read again at the tap, so the action follows what the
 * player has then.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onInk, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { TakeType, TavernConst } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

/** How high the window is, and how high for who needs no hint. */
const [HEIGHT, NOBLE] = [420, 376];

const TavernPointSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', midX: 0, midY: 0, width: 660, height: HEIGHT, parts: {
      groupBg: {
        is: 'WinFrame', midX: 0, midY: 0, height: HEIGHT, title: '积分召唤', parts: {
          band: {
            is: 'Ink', midX: 0, top: 104, width: 560, height: 76, parts: {
              lblIntegral: { is: 'Label', ...onInk.heading, size: 26, midX: 0, midY: 0 },
            },
          },
          labHave: { is: 'Label', ...onPaper.body, midX: 0, top: 200 },
          lblVip: { is: 'Label', ...onPaper.bad, midX: 0, top: 244 },
          btnSummon: { is: 'GoldButton', midX: 0, bottom: 34 },
        },
      },
    },
  },
} satisfies Parts;

/** A draw for the points that other draws have brought. */
export class TavernIntegralView extends BaseWin<typeof TavernPointSkin> {
  static override skin = TavernPointSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Must stand before the two fields below, for field initialisers run from top to bottom and both
   * read this.row.
   */
  private readonly row = TavernModel.ins().getTypeConfig(TakeType.INTEGRAL)?.cnf;
  readonly _maxIntegral = this.row?.oneComsume.Integral ?? 0;
  /**
   * 0 where the row sets no limit, and then a rank of 0 is already enough.
   */
  readonly _maxVips = this.row?.vipLimit ?? 0;

  override initUI(): void {
    super.initUI();
    const { groupBg, lblIntegral, labHave, lblVip, btnSummon } = this.ui;
    lblIntegral.runs = TextFlow(StringUtils.format(Lang.TAKE_CARD_VIP_TIPS, this._maxIntegral));
    labHave.text = `现有积分：${TavernModel.ins().tavernMainInfo.Integral}`;
    lblVip.text = StringUtils.format(Lang.TAKE_INT_VIP_TIPS, this._maxVips);
    lblVip.visible = !this.isNoble;
    if (this.isNoble) groupBg.height = NOBLE;
    btnSummon.label = this.isNoble ? '召 唤' : '充 值';
    this.addTouchEvent(btnSummon, this.summon);
  }

  private get isNoble() {
    return RoleModel.ins().getAttrValue(RoleAttr.Vip) >= this._maxVips;
  }

  private summon() {
    const model = TavernModel.ins();
    // Rank comes before points: who is below it is sent to recharge even with enough points, and
    // the window closes. Too few points only bring a message and leave the window open.
    if (!this.isNoble) {
      Vmgr.jump2ViewById(Func.RECHARGE);
      return this.closeSelf();
    }
    if (model.tavernMainInfo.Integral < this._maxIntegral) return Toast.popTip(Lang.INT_CARD_TIPS);
    const lotteryId = model.getTakeCardTypeId(TakeType.INTEGRAL);
    if (lotteryId === null) return;
    // The kind must be set here, for takeCardBack stores the drawn heroes but not the kind, and a
    // repeated draw goes by takeType.
    model.takeType = TakeType.INTEGRAL;
    TavernCtrl.ins().requestTakeCard(lotteryId, TavernConst.ONCE_TAKE_CARD);
    this.closeSelf();
  }
}
