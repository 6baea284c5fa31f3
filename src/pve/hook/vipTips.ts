/*
 * Lays out the texts about the player's VIP level and fills them. The constants hold only places
 * and styles; `showVipTips` reads the level from `RoleModel` and its row from the VIP table, then
 * writes into three labels that its caller hands over. `strong` puts text and colour into the
 * markup that `TextFlow` reads.
 */
import type { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { colours, onInk, onPaper } from '../../ui/kit/look';

/** What stands out in a text, on paper or on ink. */
export const strong = (text: number | string, colour: number = colours.paper.good): string => `|C=${colour}&T=${text}|`;

/** The box that tells what the player's VIP level does for the hook. */
export const tipsBox = { is: 'Ink', width: 560, height: 190, visible: false } as const;
export const tipsWords = {
  lblVip: { is: 'Label', ...onInk.heading, size: 26, left: 26, top: 22 },
  lblHookMaxTime: { is: 'Label', ...onInk.body, size: 22, left: 26, top: 66, maxWidth: 508, lineGap: 8 },
} as const;
export const vipJump = {
  is: 'Group', right: 22, bottom: 16, touchable: true, childrenTouchable: false, row: { gap: 6, alignY: 'middle' }, parts: {
    lblJump: { is: 'Label', ...onInk.strong, size: 22, underline: true, text: '查看贵族特权' },
  },
} as const;
export const bonusLine = { is: 'Label', ...onPaper.note, size: 20, alignX: 'middle', maxWidth: 560 } as const;

interface TipParts {
  lblVip: Label;
  lblHookMaxTime: Label;
  lblTips: Label;
}

export function showVipTips({ lblVip, lblHookMaxTime, lblTips }: TipParts): void {
  const vip = RoleModel.ins().getAttrValue(RoleAttr.Vip), base = Conf.VipCampaignData[0]!.MaxTime;
  // A level without a row of its own falls back to row 0, so the box still has numbers to show.
  const { MaxTime, Addition } = Conf.VipCampaignData[vip] ?? Conf.VipCampaignData[0]!;
  // The extra hours stand apart from those of level 0: with 10 at level 0 and 12 at the player's
  // level it reads "10+2", at level 0 just "10".
  const cap = vip > 0 ? `${base}+${MaxTime - base}` : `${base}`, { gold, good } = colours.ink;
  // Without a colour the default of `strong` applies, which is the green for paper; the text on
  // ink passes its own.
  const bonus = (colour?: number) => StringUtils.format(Lang.HOOK_EARN_TIPS, strong(`+${Addition}%`, colour));
  lblVip.runs = TextFlow(Lang.HOOT_VIP_TAB + strong(vip, gold));
  lblTips.runs = TextFlow(bonus());
  lblHookMaxTime.runs = TextFlow(`${Lang.HOOT_TIME_TAB2}${strong(cap, good)}${Lang.HOUR}\n2.${bonus(good)}`);
}

export const isReviewed = (): boolean => !!AppVars.isMiniGmAudit;
