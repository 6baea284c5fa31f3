/*
 * Shows the running order as a page with banner, level bar, reward list and buttons. It asks for
 * all order types; the answer that is open sets the type and leads to a request for the rewards,
 * and their arrival through postRew fills the page. The levels and states live in
 * StarSoulOrderModel, while the page keeps only the type and whether it has scrolled yet. The type
 * must be known before rewards are shown, as rows of another type are passed over.
 */
import type { Parts } from '../../engine';
import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { SSOH } from '../../ui/order/SSOH';
import { Toast } from '../../ui/toast/Toast';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { RewardState, StarSoulOrderModel } from './StarSoulOrderModel';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 18, bottom: 16, parts: {
      banner: { is: 'Banner', left: 14, right: 14, top: 14, height: 200 },
      grpLevel: { is: 'Group', left: 42, top: 108, row: { gap: 12, alignY: 'middle' }, parts: {
        labLv: { is: 'Label', ...onPicture.strong },
        bar: { is: 'Bar', width: 260 },
      } },
      labFree: { is: 'Label', ...onPaper.strong, left: 112, top: 232, text: '普通奖励' },
      labHigh: { is: 'Label', ...onPaper.strong, left: 262, top: 232, text: '高级奖励' },
      scroll: {
        is: 'ListBox', left: 22, right: 22, top: 270, bottom: 122, parts: {
          list: { is: 'List', rowClass: 'StarSoulOrderItemView', column: { gap: 8 } },
        },
      },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 26, row: { gap: 14 }, parts: {
          btnBuyLv: { is: 'BlueButton', width: 200, label: '购买等级' },
          btnAll: { is: 'GreenButton', width: 200, label: '一键领取' },
          btnBuy: { is: 'GoldButton', width: 200, label: '解锁高级' },
        },
      },
    },
  },
} satisfies Parts;

const TYPES = [1, 2, 3];

/** The order that runs, with its levels and what they bring. */
export class StarSoulOrderView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** 0 until it is known. */
  private type = 0;
  private isFirst = true;

  override onAdded(): void {
    const { btnBuyLv, btnBuy, btnAll } = this.ui, model = StarSoulOrderModel.ins();
    // Set again here, so a page that is added anew scrolls to its place once more.
    this.isFirst = true;
    this.addTouchEvent(btnBuyLv, () => this.buyLevels());
    this.addTouchEvent(btnBuy, () => Vopen('StarSoulOrderBuyWinView', model.rew, this.type));
    this.addTouchEvent(btnAll, () => StarSoulOrderCtrl.ins().sendOneGetMsg(this.type));
    this.observe(model.postMain, this.showOrder);
    this.observe(model.postRew, this.showLevels);
    RoleModel.ins().onEv('CHONGZHI', this.paid, this);
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  /** Which one runs is for the server to say. */
  private ask() {
    for (const type of TYPES) StarSoulOrderCtrl.ins().sendMainMsg(type);
  }

  private showOrder({ act_type, is_open, end_time }: sent.soulwar.S2c_MainUi) {
    // All three types are asked for, so answers for closed orders must not replace the type of the
    // open one.
    if (!is_open) return;
    const { banner } = this.ui;
    this.type = act_type;
    banner.source = `ui2/welfare/star_order_${act_type}.jpg`;
    banner.title = `${Conf.SoulwarBase[act_type]!.OrderName}${Lang.ZHANLINGSTRING}`;
    // When the time is up the types are asked for again, which lets the next order take over the
    // page.
    banner.until(end_time, () => this.ask());
    StarSoulOrderCtrl.ins().sendRewMsg(act_type);
  }

  private showLevels() {
    const { type, ui: { labLv, bar, btnBuy, btnAll, list } } = this, model = StarSoulOrderModel.ins(), { rew } = model;
    // The model keeps the rows of one order only, the last one told; rows of another type would
    // not fit the level and points read below.
    if (!rew.length || rew[0]!.type !== type) return;
    // Rows count from 0, so the one at lv belongs to the next level: at level 2, row 2 holds what
    // level 3 costs. No such row means the last level is reached, and the bar is then drawn full
    // as 1 of 1.
    const lv = model.getLv(type), most = Conf.SoulwarUpgrade[type]?.[lv]?.MaxExp;
    const canTake = rew.some(({ LowState, HighState }) => LowState === RewardState.READY || HighState === RewardState.READY);
    labLv.text = `${lv}级`;
    bar.textOf = most ? null : () => '已满级';
    bar.max = most ?? 1;
    bar.value = most ? model.getExp(type) : 1;
    btnBuy.visible = btnBuy.inLayout = !model.isHigh(type);
    btnAll.enabled = btnAll.red = canTake;
    this.fillList(list, rew);
    // Only the first filling scrolls; after a claim the list stays where the player left it.
    if (this.isFirst) this.scrollTo(model.index);
    this.isFirst = false;
  }

  @delayFrame(2)
  private scrollTo(index: number) {
    // The page may have been left during the two frames of delay. One row before the wanted one is
    // kept in view: index 4 scrolls to 3, and index 0 stays at 0.
    if (this.stage) EuiUtils.scrollToIndex(this.ui.scroll, this.ui.list, Math.max(0, index - 1));
  }

  private buyLevels() {
    const { type } = this, model = StarSoulOrderModel.ins();
    if (!type) return;
    if (model.getLv(type) >= SSOH.getMaxGrade(type)) Toast.popTip(Lang.HERO_UP_MAX_GRADE);
    else Vopen('StarSoulOrderBuyExpView', model.rounds, type);
  }

  private paid(chargeId: number) {
    // The event carries the id of what was paid for; other purchases leave this page as it is.
    if (chargeId !== Conf.SoulwarBase[this.type]?.ChongZhiId) return;
    Vclose('StarSoulOrderBuyWinView');
    StarSoulOrderCtrl.ins().sendRewMsg(this.type);
  }
}
