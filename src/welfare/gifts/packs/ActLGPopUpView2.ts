/*
 * Pops up a single pack with its banner, discount, rewards and buy bar, and goes away once the
 * pack is sold or its time is up. `open` first asks ActivateModel for its turn and `close` gives
 * the turn back, both under the name of the actual class. That is why subclasses with an empty
 * body still queue as windows of their own.
 */
import type { Parts } from '../../../engine';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { BaseWin } from '../../../framework/view/BaseWin';
import { ActivateModel } from '../../../gate/ActivateModel';
import { isGuided } from '../../../gate/PopUpQueue';
import { PropType } from '../../../records/PropType';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { ActLimitGiftsHelp } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 640, title: '限时礼包', parts: {
      banner: { is: 'Banner', left: 20, top: 62, width: 600, height: 252 },
      imgZk: { is: 'Picture', left: 30, top: 212, touchable: false },
      listReward: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 334, row: { gap: 16 } },
      buyCom: { is: 'ActLimitGiftBuyCom', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** By kind. */
const BANNERS = ['ui2/welfare/limit_pack_harbour.jpg', 'ui2/welfare/limit_pack_garden.jpg', 'ui2/welfare/limit_pack_ruins.jpg'] as const;

/** Announces a pack that has just come. */
export class ActLGPopUpView2 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(ActLimitGiftsModel.ins().postUpdateInfo, () => this.leaveIfSold());
  }

  override open(id: number): void {
    super.open();
    const cnf = ActLimitGiftsHelp.getRow(id), kind = ActLimitGiftsHelp.getKind(id), model = ActLimitGiftsModel.ins();
    if (!ActivateModel.ins().openPriorityCheck(this.constructor.name, [id])) return;
    // This comes after the turn is granted, so closing here also reports to ActivateModel through
    // `close`.
    if (!cnf || !model.canBuy(id) || isGuided()) return this.closeSelf();
    const { banner, imgZk, listReward, buyCom } = this.ui;
    banner.source = BANNERS[kind];
    banner.title = cnf.Name;
    // img_xianshilibao_800_ysz_png
    imgZk.source = cnf.PercentShow ? `img_xianshilibao_${cnf.PercentShow}_ysz_png` : null;
    listReward.rows.replaceAll(PropType.getRewardList(ActLimitGiftsHelp.getRewardNo(cnf)));
    buyCom.data = cnf;
    // The end is a moment in seconds while the model tells the time left in milliseconds: 90000
    // left means the server's time plus 90.
    showTimeLeft(buyCom.ui.labTime, GameSceneModel.ins().serverTime + model.getEndTimeCdMs(id) / 1000, { done: () => this.expire() });
  }

  override close(): void {
    super.close();
    ActivateModel.ins().closePriorityCheck(this.constructor.name);
  }

  private leaveIfSold() {
    // The bar has no data until `open` has filled it, and an update that arrives earlier must not
    // close the window.
    const { data } = this.ui.buyCom;
    if (data && !ActLimitGiftsModel.ins().canBuy(data.Id)) this.closeSelf();
  }
}
