/*
 * Tells the player that his guild will play with guilds of other servers, and from which day. The
 * day follows two values of GuildModel and is written again when they change. Closing the window
 * leaves a mark in local storage, under a key that GuildScopeHelper builds.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { GuildModel } from './GuildModel';
import { GuildScopeHelper } from './GuildScopeHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 620, title: '跨服集结', parts: {
      banner: { is: 'Banner', midX: 0, top: 76, width: 620, source: 'ui2/welfare/guild_gathering.jpg', title: '群英会聚' },
      labDay: { is: 'Label', ...onPaper.heading, midX: 0, top: 348 },
      labText: { is: 'Label', ...onPaper.body, ...across, top: 396, alignX: 'middle', lineGap: 8 },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 32, label: '知道了' },
    },
  },
} satisfies Parts;

/** Announces that the guild will play with those of other servers. It comes by itself once a day. */
export class GuildScopePushMain extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnOk, labText } = this.ui;
    labText.text = Lang.GUILD_SCOPE_TEXT;
    this.addTouchEvent(btnOk, this.closeSelf);
    this.refreshOn(this.showDay, GuildModel.ins().clubCrossAdvanceInfo, GuildModel.ins().enterCrossGuild);
  }

  override close(): void {
    super.close();
    // The key holds day and role and is built on closing. Role 7 on 5 March 2024 gives
    // GUILD_SCOPE_PUSH_2024_2_5_7, as months count from 0. A window left open past midnight is
    // therefore marked for the new day.
    CommonUtils.saveLocalStorage(GuildScopeHelper.getKey('GUILD_SCOPE_PUSH'), 1);
  }

  private showDay() {
    const { adVanceLeftTime: time } = GuildModel.ins(), day = DateUtils.getFormatByTimeStamp(time, Stamp.MONTH_AND_DAY);
    // The day is used only for a time above 0; otherwise the words for an entry that is happening
    // now appear.
    this.ui.labDay.text = time > 0 ? StringUtils.format(Lang.GUILD_ENTER_CROSS_TIME_TIPS, day) : Lang.GUILD_SCOPE_NOW;
  }
}
