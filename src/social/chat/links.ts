/*
 * Turns a link from a chat message, written as key:value, into a request, a view or a tip.
 * followLink splits it and picks the handler by key; the handler gets the value as text and the
 * message, from which it takes sender, server or channel where needed.
 */
import { FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { Channel } from './ChatConst';
import type { ChatItemInfo } from './ChatItemInfo';

type Follow = (value: string, said: ChatItemInfo) => void;

const DAWN = 159;
const isOwn = (uid: string) => RoleModel.checkSelfUid(Number(uid));

/** Where the links in messages lead, by their key. */
const links: Readonly<Record<string, Follow>> = {
  heroId: (id, { Uid = 0, Channel = 0 }) => call('RoleCtrl.reqHeroInfo', Uid, Number(id), Channel),
  fId: (id, { ServerId = 0 }) => call('FightCtrl.reqCrossRecord', id, ServerId),
  aid(value) {
    // '3_1_500' gives state 3, index 1 and uid 500. Missing parts become 0, but a part that is no
    // number becomes NaN, since defaults replace only undefined.
    const [BattleState = 0, AidIndex = 0, PlunderUid = 0] = value.split('_').map(Number);
    if (RoleModel.checkSelfUid(PlunderUid)) Toast.popTip(Lang.ORE_AID_TIPS);
    else call('FightCtrl.openFight', FightType.ORE_WAR, { BattleState, AidIndex, PlunderUid });
  },
  badgeNo(value, { Uid = 0, Channel: channel }) {
    const [no = 0, grade = 0, star = 0, server = 0] = value.split('_').map(Number);
    call('BadgeCtrl.sendLookOtherInfo', no, grade, star, Uid, server, channel === Channel.CROSS ? 1 : 0);
  },
  // parseInt reads the leading digits and ignores what follows: '12_3' gives 12, where Number
  // would give NaN.
  cardfood: (value, { Uid = 0 }) => call('ThemeActivityCtrl.sendCardfoodHelp', Uid, parseInt(value)),
  godadventure(uid) {
    if (isOwn(uid)) Toast.popTip(Lang.EXPEDITION_TIPS10);
    else call('ExpeditionCtrl.sendAggreHelp', Number(uid));
  },
  shuguangfight(no, { Uid, ServerId }) {
    if (!call('ThemeActivityModel.getThemeActInfo', DAWN)) Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
    else call('DawnUnrealCtrl.sendLookShare', Number(no), Uid, ServerId);
  },
  themeId(type) {
    const entry = call('ThemeActivityModel.getThemeActInfo', Number(type)) as { actsub_type?: number } | undefined;
    if (entry) Vopen('ThemeActivityView', Number(type), entry.actsub_type);
    else Toast.popTip(Lang.ACT_ARL_CLOSE);
  },
};

/** Goes where a link leads; one that nobody knows leads nowhere. */
export function followLink(link: string, said: ChatItemInfo): void {
  // Text after a second colon is dropped: 'fId:12:3' gives the value '12'.
  const [key = '', value] = link.split(':');
  // hasOwn keeps inherited names such as toString from being taken for a key.
  if (value && Object.hasOwn(links, key)) links[key]!(value, said);
}
