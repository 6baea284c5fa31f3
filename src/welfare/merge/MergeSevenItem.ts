/*
 * Shows one goal of a day as a row and offers what fits its state: claim it, go where it is worked
 * on, or buy it. Progress and status come in the row's data, while wording, rewards, price and
 * jump target come from the task table by way of `row` and `round`. Taps only send requests
 * through MergeCtrl or open other windows; nothing here changes the goal itself.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyWin } from '../../ui/dialog/ConfirmBuyWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, full, onPaper, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { TaskInfoHelper } from '../task/TaskInfoHelper';
import { MergeCtrl } from './MergeCtrl';
import { GoalStatus, type MergeGoal } from './MergeHelper';

const place = { ...small, right: 18, bottom: 24 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDesc: { is: 'Label', ...onPaper.strong, left: 22, top: 14 },
  labProgress: { is: 'Label', ...onPaper.note, right: 22, top: 16 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 12, row: { gap: 10 } },
  btnTake: { is: 'GreenButton', ...place, label: '领 取', red: true },
  btnGo: { is: 'BlueButton', ...place, label: '前 往' },
  btnBuy: { is: 'ComPriceBtn1View', ...place },
  imgTaken: { is: 'Badge', right: 44, bottom: 42, colour: 'green', text: '已领取' },
} satisfies Parts;

/** A goal of a day, or a pack that belongs to it. */
export class MergeSevenItem extends BaseItemRender<MergeGoal, typeof skin> {
  static override skin: object = skin;

  private get row() {
    return TaskInfoHelper.getTask(this.data.taskNo);
  }

  /**
   * Looked up anew on each read, so it fits whatever goal the row holds now. It is undefined when
   * the table has no such task or level, and both callers allow for that.
   */
  private get round() {
    return this.row?.TaskLv[this.data.taskLv];
  }

  /**
   * The handlers read `data` when tapped, not when set up, so a row that has been given another
   * goal acts for the one it shows.
   */
  protected override addEvents(): void {
    const { btnTake, btnGo, btnBuy } = this.ui;
    this.addTouchEvent(btnTake, () => MergeCtrl.ins().sendSevenGetMsg(this.data.taskNo, this.data.taskLv));
    this.addTouchEvent(btnGo, () => this.go());
    this.addTouchEvent(btnBuy, () => this.buy());
  }

  /**
   * Without a round it stops before any part is touched, and the row keeps its former look.
   */
  protected override dataChanged(): void {
    const { labDesc, labProgress, list, btnTake, btnGo, btnBuy, imgTaken } = this.ui, { value, max, status } = this.data, { round } = this;
    if (!round) return;
    // A `Type` of 0 or none makes the row a goal, any other a pack for sale. Progress is capped: a
    // value of 7 with a max of 5 reads 5/5.
    const { Desc, Type = 0, Price = 0, Rewards } = round, isTaken = status === GoalStatus.TAKEN, done = Math.min(value, max);
    const colour = (done >= max ? colours.paper.good : colours.paper.bad).toString(16);
    labDesc.runs = TextFlow(Desc);
    labProgress.runs = TextFlow(isTaken ? '' : `${Type ? Lang.MERGE_LEFT : ''}(|C=0x${colour}&T=${done}|/${max})`);
    list.rows.replaceAll(PropType.getFirstRewardList(Rewards));
    // The three buttons share one place, so their conditions must exclude each other: a pack can
    // only show the price, a goal only claim or go. An open goal without a `JumpNo` shows none of
    // them.
    btnTake.visible = !Type && status === GoalStatus.READY;
    btnGo.visible = !Type && status === GoalStatus.OPEN && !!this.row?.JumpNo;
    btnBuy.visible = !!Type && !isTaken;
    btnBuy.setData({ source: PropItemInfo.getSmallIconUrl('realyuanbao'), price: Price, text: '' });
    imgTaken.visible = isTaken;
    imgTaken.text = Type ? '已售罄' : Lang.PICKED;
    ItemRendererEffect.pullDownAuto(this);
  }

  private go() {
    const { JumpNo } = this.row ?? {};
    // The windows close only after a jump that succeeded; a refused one leaves the player where
    // they are.
    if (!JumpNo || !Vmgr.jump2ViewById(JumpNo)) return;
    Vclose('MergeSevenView');
    Vclose('MergeView');
  }

  /**
   * Goal, price and limit are taken at the tap, so the answer to the dialog concerns the goal that
   * was tapped, even if the row changes meanwhile.
   */
  private buy() {
    const { taskNo, taskLv } = this.data, { Price = 0, VipLimit = 0, Rewards = 0 } = this.round ?? {}, role = RoleModel.ins();
    // A function, because the balance is read once for the texts and again when a button is
    // pressed. At a price of 100, diamonds that rise from 60 to 100 while the dialog is open lead
    // on to the VIP check instead of the recharge.
    const isShort = () => Price > Number(role.getAttrValue(RoleAttr.RealYuanBao));
    ConfirmBuyWin.show({
      title: 'img_biaoti_tishi_ysz_png',
      awardItems: PropType.getFirstRewardList(Rewards),
      content: isShort() ? Lang.DIAMOND_NOT_ENOUGH : StringUtils.format(Lang.BUY_TIMES_DESC, 1),
      btnLabels: [Lang.CANCEL, isShort() ? Lang.BUY : `${Price}钻石`],
      // Button 1 is the second label; any other ends it. Money is checked before the VIP level,
      // and the request goes out only when both suffice.
      cbFun: (button) => {
        if (button !== 1) return;
        if (isShort()) Vmgr.jump2ViewById(Func.RECHARGE);
        else if (VipLimit > Number(role.getAttrValue(RoleAttr.Vip))) Toast.popTip(StringUtils.format(Lang.VIPDES_BUY_SHOW, VipLimit));
        else MergeCtrl.ins().sendSevenBuyMsg(taskNo, taskLv);
      },
    });
  }
}
