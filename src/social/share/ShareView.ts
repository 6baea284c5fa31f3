/*
 * Lets the player choose a channel for sharing something and sends it there. The record given to
 * open decides the texts, the buttons on show and whether a cooldown is counted down. A tap passes
 * the lock checks in onTouch, stamps the time for team shares, and ends in doShare, which picks
 * the receiver by kind and closes the window. The buttons getter ties each button to its channel
 * and label, so touch wiring and countdown work from the same list. Cooldown stamps live in
 * TeamArenaModel, not in the window, so a new opening finds them again.
 */
import type { Button, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { utilHooks } from '../../framework/util/utilHooks';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import type { TeamArenaModel } from '../../pvp/team/TeamArenaModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChatHelper } from '../chat/ChatHelper';
import { Share, type ShareRecord } from './ShareHelper';

/** Where it can be shared, as the server counts. */
const Channel = { GUILD: 1, WORLD: 2, CROSS: 3, MATCH: 5 } as const;
const MATCH_CHAT = 27;

/** What the server calls the things that are shared alone. */
const KINDS: Readonly<Record<number, number>> = {
  [Share.HERO]: 1, [Share.BATTLE]: 2, [Share.BADGE]: 3, [Share.ABATTOIR]: 2, [Share.DAWN]: 4,
};

/** The last time of each channel. */
const TIMES = {
  [Channel.GUILD]: 'shareGuild', [Channel.WORLD]: 'shareWorld', [Channel.CROSS]: 'shareCross', [Channel.MATCH]: 'shareMatch',
} as const satisfies Record<number, keyof TeamArenaModel>;

/** Three stand side by side. */
const WIDE = 174;

/**
 * Three buttons need 3 * 174 + 2 * 16 = 554 of the 620 in width, while four would need 744. That
 * fits because refView shows btnCross and btnMatch for different kinds of share.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 620, height: 300, parts: {
      labTips: { is: 'Label', ...onPaper.body, midX: 0, top: 96, maxWidth: 520, alignX: 'middle' },
      grpBtns: {
        is: 'Group', midX: 0, bottom: 38, row: { gap: 16 }, parts: {
          btnWorld: { is: 'GoldButton', width: WIDE }, btnGuild: { is: 'BlueButton', width: WIDE },
          btnCross: { is: 'BlueButton', width: WIDE }, btnMatch: { is: 'BlueButton', width: WIDE },
        },
      },
    },
  },
} satisfies Parts;

/** Asks in which channel something is shared. */
export class ShareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override titNameSource = 'img_biaoti_fenxiang_ysz_png';
  /**
   * Stands in until open brings the real record; with null as data, isQueueShare is simply false.
   */
  private record: ShareRecord = { shareType: 0, shareData: null };

  override initUI(): void {
    super.initUI();
    for (const [button, channel] of this.buttons) this.addTouchEvent(button, () => this.onTouch(channel));
  }

  override open(record: ShareRecord): void {
    super.open();
    this.record = record;
    this.refView();
    this.addCD();
  }

  /** Several battles at once, which the chat is told of as a line. */
  get isQueueShare(): boolean {
    const { shareData } = this.record;
    return Array.isArray(shareData) && shareData.length > 0;
  }

  refView(): void {
    const { btnCross, btnMatch, labTips } = this.ui;
    const { shareType, shareData } = this.record;
    // World and guild stay on show for every kind; just these two buttons come and go, and the row
    // closes up around a hidden one.
    DisplayUtils.setVisibleAndLayout(btnCross, shareType === Share.BATTLE || shareType === Share.BADGE);
    DisplayUtils.setVisibleAndLayout(btnMatch, shareType === Share.PEAK || shareType === Share.ABATTOIR);
    if (shareType === Share.FOOD) this.setImgTitle('th_cardfood_share_png');
    const rarity: string = shareType === Share.FOOD ? (call('CardFoodHelp.getMenuRareName', shareData as { no: number }) ?? '') : '';
    const tips: Record<number, string> = {
      [Share.HERO]: Lang.SHARE_HERO_TIPS, [Share.BADGE]: Lang.BADGE_SHARE_TIPS, [Share.DAWN]: Lang.DAWN_SHARE,
      [Share.FOOD]: StringUtils.format(Lang.CARDFOOD_SHARE_TIPS, rarity),
    };
    // Kinds without an entry, such as battles and teams, get the general fight text.
    labTips.runs = TextFlow(tips[shareType] ?? Lang.SHARE_FIGHT_TIPS);
  }

  /** Lists of battles cannot follow each other at once. */
  addCD(): void {
    // Removing first keeps a second open from leaving two timers. The direct call to runTime below
    // also sets labels and grey state when nothing is left to count.
    TimerMgr.ins().remove(this.runTime, this);
    if (this.runTime() > 0) TimerMgr.ins().doTimer(1000, 0, this.runTime, this);
  }

  /** Shows what is left, and answers the longest. */
  runTime(): number {
    const left = this.buttons.map(([button, channel, label]) => {
      // A single thing has no cooldown, whatever the stamps say.
      const seconds = this.isQueueShare ? secondsLeft(channel) : 0;
      this.setBtnTxt(button, label, seconds, channel);
      return seconds;
    });
    // The timer runs on until the slowest channel is free, so a button that is free earlier is
    // redrawn without its seconds in the meantime.
    const most = Math.max(...left);
    if (most <= 0) TimerMgr.ins().remove(this.runTime, this);
    return most;
  }

  setBtnTxt(button: Button, label: string, left: number, channel: number): void {
    // Rounded up, so 4.2 seconds read as 5s and the label does not show 0s while the button is
    // still blocked.
    button.label = left > 0 ? `${label}(${Math.ceil(left)}s)` : label;
    button.greyed = left > 0 || isLocked(channel);
    // A locked channel is grey but can still be touched, so that onTouch can tell the player why
    // the guild is refused. During a cooldown the touch itself is off.
    button.touchable = left <= 0;
  }

  onTouch(channel: number): void {
    // The guild has two hurdles with a tip each: first the function must be open, then the player
    // must belong to a guild. The other channels are refused silently when locked.
    if (channel === Channel.GUILD && !ActivateUtils.checkIdAndTip(Func.GUILD, false)) return void Toast.popTip(Lang.HERO_SHARE_ERROR_TIPS);
    if (channel === Channel.GUILD && isLocked(channel)) return void Toast.popTip(Lang.HERO_SHARE_ERROR_TIPS2);
    if (isLocked(channel)) return;
    // The time is stamped before sending, because doShare closes the window at its end.
    this.saveTeamShareTime(channel);
    this.doShare(channel);
  }

  saveTeamShareTime(channel: number): void {
    const teams = feature('TeamArenaModel');
    // TIMES turns the channel into the model's field, for example the guild into shareGuild.
    // Without the model nothing is stamped.
    if (teams && this.record.shareType === Share.TEAMS) teams[TIMES[channel as keyof typeof TIMES]] = utilHooks.serverTime();
  }

  doShare(channel: number): void {
    const { shareType, shareData, fightType, lName, rName } = this.record;
    // Object turns null or a plain string into an object, so the fields can be read and give
    // undefined instead of throwing.
    const thing = Object(shareData) as { Id?: number; badgeNo?: number; no?: number };
    // Heroes and badges go by their own number; for the other kinds the data itself, as text, is
    // the id.
    const id = { [Share.HERO]: thing.Id, [Share.BADGE]: thing.badgeNo }[shareType] ?? `${shareData as string}`;
    const kind = KINDS[shareType];
    // The order matters: food has its own request, and a filled list goes to the chat even if its
    // kind also has an entry in KINDS. An empty list is no queue and falls through to the kind.
    if (shareType === Share.FOOD) call('ThemeActivityCtrl.sendCardfoodRequsetHelp', thing.no ?? 0, channel);
    else if (this.isQueueShare) ChatHelper.forMatFightArrShare(shareData as string[], channel, fightType, lName, rName);
    else if (kind) {
      if (shareType === Share.ABATTOIR) call('AbattoirModel.setShareCdEnd');
      call('HeroCtrl.sendShare', id, kind, channel, fightType);
    }
    this.closeSelf();
  }

  override close(): void {
    super.close();
    TimerMgr.ins().remove(this.runTime, this);
  }

  private get buttons(): [Button, number, string][] {
    const { btnGuild, btnWorld, btnCross, btnMatch } = this.ui;
    const [guild = '', world = '', cross = '', match = ''] = Lang.SHARE_CHANNELS;
    const { GUILD, WORLD, CROSS, MATCH } = Channel;
    return [[btnGuild, GUILD, guild], [btnWorld, WORLD, world], [btnCross, CROSS, cross], [btnMatch, MATCH, match]];
  }
}

/** Is that channel closed to the player? */
function isLocked(channel: number): boolean {
  // A guild number of 0 means no guild. The world channel reaches the last line and comes out as
  // open.
  const role = RoleModel.ins();
  if (channel === Channel.GUILD) return !role.getAttrValue(RoleAttr.ClubId);
  if (channel === Channel.CROSS) return role.lv < Conf.ChatData.CrossGrade;
  return channel === Channel.MATCH && !ChatHelper.getChatTypeIsOpen(MATCH_CHAT);
}

function secondsLeft(channel: number): number {
  const { shareWorld = 0, shareGuild = 0, shareMatch = 0 } = feature('TeamArenaModel') ?? {};
  const { TeamShareWorld, TeamShareUn } = Conf.ChatData;
  // Ends are in server seconds: a guild stamp of 1000 and a wait of 30 give 20 left at time 1010.
  // World has no entry and takes the sum below. A stamp of 0 lies so far back that the result is
  // negative, which counts as free.
  const ends: Record<number, number> = { [Channel.GUILD]: shareGuild + TeamShareUn, [Channel.MATCH]: shareMatch + TeamShareUn };
  return (ends[channel] ?? shareWorld + TeamShareWorld) - utilHooks.serverTime();
}
