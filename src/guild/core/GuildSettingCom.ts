/*
 * Offers what concerns the guild as a whole: conditions for joining, requests, a search, and
 * leaving or disbanding. addEvents shows or hides entries by the player's rights and words the
 * last button. choose opens a window or sends a request for the touched entry, and hands the last
 * one over to end, which judges the rights anew at that moment.
 */
import type { Parts, Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { HOUR } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { full } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildMenu } from './GuildMenu';
import { GuildModel } from './GuildModel';
import { mayDo } from './office';

const REQUESTS_RED = 10601;
const entry = { is: 'PaperButton', width: 190, height: 68 } as const;

export const GuildSettingGroup = {
  self: { is: 'Self' },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  groupEntries: {
    is: 'Group', column: { gap: 10, pad: 16 }, parts: {
      btnSet: { ...entry, label: '加入设置' }, btnApply: { ...entry, label: '申请列表' }, btnFind: { ...entry, label: '查找帮派' }, btnDisband: entry,
    },
  },
} satisfies Parts;

/** By whether a battlefield would lose his points, and whether he must wait then. */
const leaving = () => [[Lang.QUIT_GUILD_TIPS2, Lang.QUIT_GUILD_TIPS], [Lang.LEGION_LIGHT_WAR_TIP68, Lang.LEGION_LIGHT_WAR_TIP67]] as const;
/**
 * Nothing is rounded: 5400 seconds become 1.5 hours.
 */
const hours = (seconds: number) => seconds / HOUR;

/** What can be done about the guild as a whole: who may join, who wants to, others, and its end. */
export class GuildSettingCom extends GuildMenu<typeof GuildSettingGroup> {
  static override skin: object = GuildSettingGroup;

  protected override addEvents(): void {
    super.addEvents();
    const { btnSet, btnApply, btnDisband } = this.ui, { setVisibleAndLayout } = DisplayUtils;
    setVisibleAndLayout(btnSet, mayDo('IsCondition'));
    setVisibleAndLayout(btnApply, mayDo('IsRequest'));
    this.observeServerRedPoint(btnApply, REQUESTS_RED);
    const ending = GuildModel.ins().myGuildInfo?.isDissolve ? Lang.GUILD_CANCEL_DISSOLVE : Lang.GUILD_DISSOLVE;
    // One button has three meanings. The right to disband is tested before the right to leave, in
    // the same order as in end, so that the label matches what a touch does. With neither right
    // the label is empty and end does nothing.
    btnDisband.label = mayDo('IsDisband') ? ending : mayDo('IsExit') ? Lang.GUILD_EXIT : '';
  }

  protected override choose(touched: (entry: Visual) => boolean): void {
    const { btnSet, btnApply, btnFind, btnDisband } = this.ui;
    if (touched(btnSet)) Vopen('GuildAdminView');
    else if (touched(btnApply)) Vopen('GuildAuditView');
    else if (touched(btnFind)) GuildCtrl.ins().sendGuildList();
    else if (touched(btnDisband)) end();
  }
}

/** Disbands the guild, thinks better of it, or leaves. */
function end() {
  // While the guild's info is missing, the flags are undefined and JoinNum counts as 0, so the
  // code below needs no further check.
  const ctrl = GuildCtrl.ins(), { isDissolve, JoinNum = 0, ShipBattleState } = GuildModel.ins().myGuildInfo ?? {};
  const { DisbandTime, TimeMax } = Conf.ClubConfData;
  if (mayDo('IsDisband')) {
    // Calling off the end is sent at once; only starting it asks first, naming the waiting time in
    // hours.
    if (isDissolve) ctrl.sendCancelDissolve();
    else ConfirmWin.showTips(StringUtils.format(Lang.DISSOLVE_GUILD_TIPS, hours(DisbandTime)), () => ctrl.sendDissolve());
  } else if (mayDo('IsExit')) {
    // The battle state picks the pair and JoinNum the text in it. With a battle state and JoinNum
    // 3 it is LEGION_LIGHT_WAR_TIP67; with no battle state and JoinNum 1 it is QUIT_GUILD_TIPS2.
    const words = leaving()[ShipBattleState ? 1 : 0][JoinNum > 1 ? 1 : 0];
    ConfirmWin.showTips(StringUtils.format(words, hours(TimeMax)), () => ctrl.sendExit());
  }
}
