/*
 * Lists the sign-in days and lets the player tell the world chat of them for a gift. One button
 * serves both steps, and the share state in the model decides which: it takes the gift when that
 * can be had, else it asks, sends the chat line and reports the share. The screen isn't changed by
 * a tap itself, but by refresh when the model tells of new data.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { RewardHelp } from '../../records/RewardHelp';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatCtrl } from '../../social/chat/ChatCtrl';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPaper } from '../../ui/kit/look';
import { DayState } from '../../welfare/sign/DayState';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { eYearSignShareStu } from './eYearSignShareStu';
import { days } from './festivalSkin';

/**
 * The shared layout of the days has its midY unset here, so that top places the list above the
 * share box.
 */
const skin = {
  self: { is: 'Self', width: 628, height: 738 },
  list: { ...days, midY: undefined, top: 0, rowClass: 'YearSignDayItem' },
  grpShare: {
    is: 'Inset', left: 0, right: 0, bottom: 0, height: 122, parts: {
      item: { is: 'BasePropItem', left: 18, midY: 0 },
      labShare: { is: 'Label', ...onPaper.strong, left: 132, top: 28, text: '与朋友同乐' },
      labNote: { is: 'Label', ...onPaper.note, size: 20, left: 132, top: 66, text: '每天分享一次，再得一份礼物' },
      btnShare: { is: 'GoldButton', right: 18, midY: 0, width: 160, height: 68 },
    },
  },
} satisfies Parts;

/** The days that are signed, and what it brings to tell others of them. */
export class ShareSignBoard extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { postSignMainBack, postTakeSign, postTakeReward, postShareSetShare, postGetShareReward } = ThemeActivityModel.ins();
    this.addTouchEvent(this.ui.btnShare, () => this.share());
    this.refreshOn(this.refresh, postSignMainBack, postTakeSign, postTakeReward, postShareSetShare, postGetShareReward);
  }

  private refresh() {
    const { signShareMainInfo: info, signMap } = ThemeActivityModel.ins(), { list, item, btnShare } = this.ui;
    if (!info) return;
    const { share_state: state, share_reward } = info;
    list.rows.replaceAll(Object.values(signMap));
    item.data = RewardHelp.allRewardInfo(share_reward)[0];
    // States count from 1 and their texts from 0, so state 2 takes the second text. A state
    // without a text leaves the label empty.
    btnShare.label = Lang.FESTIVAL_SHARE_STATES[state - 1] ?? '';
    btnShare.enabled = state !== eYearSignShareStu.Got;
    btnShare.red = state === eYearSignShareStu.CanGet;
  }

  private share() {
    const { signShareMainInfo: info, signMap } = ThemeActivityModel.ins();
    if (!info) return;
    // The gift is ready, so the tap claims it and nothing goes to the chat.
    if (info.share_state === eYearSignShareStu.CanGet) return ThemeActivityCtrl.ins().sendShareShareReward();
    const name = ThemeActivityModel.ins().getThemeActivityViewByType(info.act_type, info.actsub_type)?.Name ?? '';
    // Days that are READY but not taken don't count: two TAKEN and one READY give 2. The number is
    // fixed at the tap, before the question is answered.
    const signed = Object.values(signMap).filter(({ status }) => status === DayState.TAKEN).length;
    // The chat line and the report both wait for the window's callback, so the tap alone sends
    // nothing.
    ConfirmWin.showTips(StringUtils.format(Lang.FESTIVAL_SHARE_ASK, name), () => {
      ChatCtrl.ins().sendMsg(StringUtils.format(Lang.FESTIVAL_SHARE_LINE, name, signed), ChatType.WORLD, 1);
      ThemeActivityCtrl.ins().sendShareSetShare();
    });
  }
}
