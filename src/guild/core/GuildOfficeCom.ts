/*
 * Offers the actions on one guild member: giving him another office or removing him from the
 * guild. setMemberInfo has to run before a choice can do anything, because it remembers the member
 * and decides which buttons show. setGroupPos places the menu beside a point. When an entry is
 * touched, choose finds out which one it was and sends the request through GuildCtrl, in the
 * graver cases after a confirmation.
 */
import type { Parts, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { full } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildMenu } from './GuildMenu';
import type { Member } from './GuildModel';
import { mayDo, Office } from './office';

const FOREIGN_SIZE = 14;
const GAP = 20;
const YES = 1;
const entry = { is: 'PaperButton', width: 180, height: 64 } as const;

export const GuildOfficeGroup = {
  self: { is: 'Self', ...full },
  groupMenu: {
    is: 'Group', parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
      groupEntries: {
        is: 'Group', column: { gap: 10, pad: 16 }, parts: {
          btnBoss: { ...entry, label: '转让帮主' }, btnViceBoss: { ...entry, label: '任副帮主' }, btnOfficer: { ...entry, label: '任命精英' },
          btnMember: { ...entry, label: '设为成员' }, btnKickOut: { ...entry, label: '移出帮派' },
        },
      },
    },
  },
} satisfies Parts;

/** What can be done about a member: another office, or none any more. */
export class GuildOfficeCom extends GuildMenu<typeof GuildOfficeGroup> {
  static override skin: object = GuildOfficeGroup;
  private member: Member | null = null;

  /** His own office is left out, and what the player may not do. */
  setMemberInfo(member: Member): void {
    const { btnBoss, btnViceBoss, btnOfficer, btnMember, btnKickOut } = this.ui, { setVisibleAndLayout } = DisplayUtils;
    const offices = [[btnBoss, Office.LEADER], [btnViceBoss, Office.VICE], [btnOfficer, Office.ELITE], [btnMember, Office.MEMBER]] as const;
    this.member = member;
    // Both conditions must hold. For an elite, office 1, a player with the right IsOffice sees the
    // buttons for leader, vice and member, but not the one for elite.
    for (const [button, office] of offices) setVisibleAndLayout(button, mayDo('IsOffice') && office !== member.Office);
    setVisibleAndLayout(btnKickOut, mayDo('IsKick'));
    if (!CommonUtils.getIsCn()) for (const button of [btnKickOut, ...offices.map(([one]) => one)]) button.ui.label.size = FOREIGN_SIZE;
  }

  /** Left of where the player has touched. */
  setGroupPos({ x, y }: { x: number; y: number }): void {
    const { groupMenu } = this.ui;
    // The right edge ends 20 left of the touch: with x 500 and a width of 200 the menu starts at
    // 280. Vertically it is centred on the touch.
    groupMenu.x = x - groupMenu.width - GAP;
    groupMenu.y = y - groupMenu.height / 2;
  }

  protected override choose(touched: (entry: Visual) => boolean): void {
    const { btnBoss, btnViceBoss, btnOfficer, btnMember, btnKickOut } = this.ui, { member } = this, ctrl = GuildCtrl.ins();
    if (!member) return;
    // Only the answer 1 runs the action; whatever else the window reports leaves things as they
    // are.
    const ask = (content: string, go: () => void) => ConfirmWin.show({ content, cbFun: (button) => button === YES && go() });
    // The member was read when the entry was touched, so a later setMemberInfo does not change
    // whom an open confirmation is about.
    const appoint = (office: number) => ctrl.sendAppoint(member.Uid, office);
    if (touched(btnBoss)) ask(Lang.GUILD_APPOINT_BOSS, () => appoint(Office.LEADER));
    else if (touched(btnViceBoss)) ask(Lang.GUILD_APPOINT_OFFER, () => appoint(Office.VICE));
    else if (touched(btnOfficer)) appoint(Office.ELITE);
    else if (touched(btnMember)) appoint(Office.MEMBER);
    else if (touched(btnKickOut)) ask(Lang.KICTOUT_GUILD_TIPS, () => ctrl.sendKickOut(member.Uid));
  }
}
