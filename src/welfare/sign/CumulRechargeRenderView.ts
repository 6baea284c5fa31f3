/*
 * Draws one day of the daily goals from a CumulRechargeData row, with its status choosing between
 * the two buttons, the badge and the lock. It claims nothing itself: a tap on the green button
 * goes out as an event of CumulRechargeModel, and the pane that listens sends the request.
 */
import type { Parts } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper, small } from '../../ui/kit/look';
import { type CumulRechargeData, CumulRechargeModel, GoalState } from './CumulRechargeModel';

/**
 * Both buttons lie on the same spot, which works because each belongs to a different status.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 156 },
  imgBack: { is: 'Picture', ...full },
  labName: { is: 'Label', ...onPaper.strong, left: 22, top: 14 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 12, scale: 0.92, row: { gap: 10 } },
  bar: { is: 'Bar', right: 20, top: 22, width: 190 },
  btnGo: { is: 'BlueButton', ...small, right: 40, bottom: 20, label: '前 往' },
  btnGet: { is: 'GreenButton', ...small, right: 40, bottom: 20, label: '领 取', red: true },
  imgTaken: { is: 'Badge', right: 50, midY: 0, text: '已领取', colour: 'green' },
  imgLock: { is: 'Picture', right: 90, midY: 0, source: 'kit/lock' },
} satisfies Parts;

/** The goal of a day: so many diamonds, and what they bring besides. */
export class CumulRechargeRenderView extends BaseItemRender<CumulRechargeData, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Row and index are read at the tap, not when the listener is added, so the event carries what
    // the row shows by then.
    this.addTouchEvent(this.ui.btnGet, () => CumulRechargeModel.ins().dispatch('CUMUL_LIST_ITEM_TOUCH', this.index, this.data));
    this.addTouchEvent(this.ui.btnGo, () => Vmgr.jump2ViewById(Func.RECHARGE));
  }

  protected override dataChanged(): void {
    const { imgBack, labName, list, bar, btnGo, btnGet, imgTaken, imgLock } = this.ui;
    // The bar stops at its end: 120 bought for a goal of 60 shows as 60.
    const { taskName, value, max, status, reward, ItemBg } = this.data, shown = Math.min(value, max);
    imgBack.source = ItemBg ? 'kit/row-own' : 'kit/row';
    labName.runs = TextFlow(taskName);
    Object.assign(bar, { max, value: shown });
    EuiUtils.setListDelay(list, reward);
    btnGo.visible = status === GoalState.OPEN;
    btnGet.visible = status === GoalState.READY;
    // Progress matters only until the reward is taken, so taken and locked days have no bar.
    bar.visible = btnGo.visible || btnGet.visible;
    imgTaken.visible = status === GoalState.TAKEN;
    // This status comes from the pane's copies of the rows; in the model such a day is still OPEN.
    imgLock.visible = status === GoalState.LOCKED;
    ItemRendererEffect.pullDownAuto(this);
  }
}
