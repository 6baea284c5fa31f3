/*
 * Plays the sound of a tap, then either tells why the building's function is locked or runs the
 * way kept under its key. For the two buildings with battles, that way first tries to return to a
 * fight and asks the server only if this yields nothing.
 */
import { call } from '../../framework/event/features';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GUILD_MC, type GuildBuilding } from './buildings';

const SOUND = 114;
const SHOP = 1002;
const [BOSS_FIGHT, RELIC_FIGHT] = [6, 12];

/**
 * SHOP is renamed because that name already holds the shop's number here.
 */
const { BOSS, RELIC, DONATE, INFOMATION, SHOP: STORE, SKILL, BOUNTY_BOSS, ARMY } = GUILD_MC;

const back = (type: number) => call('FightCtrl.returnFightView', type);

const ways: Readonly<Record<string, () => unknown>> = {
  [BOSS.key]: () => back(BOSS_FIGHT) || call('GuildBossCtrl.requestGuildBoss', 0),
  [RELIC.key]: () => back(RELIC_FIGHT) || call('GuildRelicCtrl.requestRelicMain', true),
  [DONATE.key]: () => Vmgr.openNamed('GuildDonateView'),
  [INFOMATION.key]: () => Vmgr.openNamed('GuildInfomationView'),
  [STORE.key]: () => Vmgr.openNamed('ShopView', [SHOP]),
  [SKILL.key]: () => Vmgr.openNamed('GuildSkillView'),
  [BOUNTY_BOSS.key]: () => Vmgr.openNamed('GuildBountyMainView'),
  [ARMY.key]: () => Vmgr.openNamed('LegionMainView'),
};

/** Where a building of the guild's hall leads. */
export function onEntranceClick({ key, funcId }: GuildBuilding): void {
  SoundMgr.ins().playSoundById(SOUND);
  const { checkRole, isUnlocked } = ActivateUtils.isRoleGradeUnloced(funcId);
  // A key without a way does nothing, thanks to the optional call.
  if (checkRole && !isUnlocked) ActivateUtils.checkIdAndTip(funcId);
  else ways[key]?.();
}
