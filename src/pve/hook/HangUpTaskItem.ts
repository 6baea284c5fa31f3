/*
 * Draws one goal with its common reward, its rewards for holders of the privilege, and the one
 * action that fits. What was taken comes from the goal in `data`, while the number of buyers and
 * the player's own privilege come from `HangUpModel`. Taking sends the goal's count through
 * `HangUpCtrl`, whose answer replaces the goal in the model and so leads to a redraw.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { HangUpCtrl } from './HangUpCtrl';
import { HangUpModel, type HookGoal } from './HangUpModel';

/** Where the privilege is sold: a kind of the welfare window, and an entry in it. */
const WELFARE = [3, 7] as const;

/**
 * Both buttons share one place, so `dataChanged` must never show them together.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 178 },
  imgBack: rowBack,
  lblTitle: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  normal: { is: 'HangUpBasePropItem', left: 20, bottom: 14 },
  imgPlus: { is: 'Picture', left: 134, bottom: 34, width: 4, height: 68, source: 'kit/line' },
  listSpecial: { is: 'List', rowClass: 'HangUpBasePropItem', left: 146, bottom: 14, row: { gap: 8 } },
  BtnGo: { is: 'GoldButton', ...small, right: 16, bottom: 34 },
  BtnGet: { is: 'GreenButton', ...small, right: 16, bottom: 34 },
  ImgXiu: { is: 'RedDot', right: 10, top: 72 },
  ImgNodo: { is: 'Label', ...onPaper.note, right: 44, bottom: 52, text: '未达成' },
  ImgFinish: { is: 'Badge', right: 36, bottom: 50, colour: 'green', text: '已领完' },
} satisfies Parts;

/** A goal of all players: one reward for everybody, more for those who hold the privilege. */
export class HangUpTaskItem extends BaseItemRender<HookGoal, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { BtnGo, BtnGet } = this.ui;
    BtnGo.label = Lang.HANGUP_BTNGO;
    BtnGet.label = Lang.HANGUP_BTNGET;
    this.addTouchEvent(BtnGo, () => Vopen('WelfareView', ...WELFARE));
    this.addTouchEvent(BtnGet, () => HangUpCtrl.ins().totalFastReapTakeReward(this.data.count));
  }

  protected override dataChanged(): void {
    const { lblTitle, normal, listSpecial, BtnGo, BtnGet, ImgXiu, ImgNodo, ImgFinish } = this.ui;
    const { count, ntake, stake } = this.data, { count: buyers, privilege } = HangUpModel.ins();
    // Reaching the number exactly is enough: a goal of 100 is open at 100 buyers. The config must
    // have an entry for each count the server sends.
    const { NRewardNo, SRewardNo } = Conf.TotalFastReapReward[count]!, isReached = count <= buyers, isHolder = privilege === 1;
    lblTitle.text = StringUtils.format(Lang.HANGUP_TARGET, count);
    normal.data = { info: PropType.getRewardList(NRewardNo)[0], isLocked: !isReached, isTaken: ntake === 1, noFrame: true };
    listSpecial.rows.replaceAll(PropType.getRewardList(SRewardNo).map((info) => {
      // These need both the goal reached and the privilege held, so they may stay locked while the
      // common reward is free.
      return { info, isLocked: !isReached || !isHolder, isTaken: stake === 1 };
    }));
    // Say the goal is reached and the common reward is taken, but not the special ones: a holder
    // still sees `BtnGet`, anyone else sees `BtnGo`, which leads to where the privilege is sold.
    BtnGet.visible = isReached && (!ntake || (!stake && isHolder));
    BtnGo.visible = isReached && !!ntake && !stake && !isHolder;
    ImgXiu.visible = BtnGet.visible || BtnGo.visible;
    ImgNodo.visible = !isReached;
    ImgFinish.visible = stake === 1;
  }
}
