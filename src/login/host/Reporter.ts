import { host } from '../../engine';
import { feature } from '../../framework/event/features';
import { attr } from './player';

/** What happens to a role, and the function of the page that wants to know of it. */
const EVENTS: Record<number, string> = {
  1: 'createRole',
  2: 'enterGame',
  3: 'roleUp',
  4: 'joinGuild',
  5: 'unlockDaimon',
  6: 'passCheckPoint',
  7: 'threeLegendaryHeroes',
  8: 'changeName',
};
const RENAMED = 8;

/** What goes before the player's own record. */
export interface Given {
  uid?: number | string;
  name?: string;
  grade?: number;
  oldValue?: number;
  oldName?: string;
}

/** The player as the host's page sees him. */
export function describeRole(given: Given = {}) {
  const { totalOnlineTime = 0, userOnlineTime = 0 } = feature('GameSceneModel') ?? {};
  return {
    actorId: given.uid || attr(1),
    actorName: given.name || attr(3),
    actorLevel: given.grade || attr(9),
    vipLevel: attr(7),
    actorPower: attr(26),
    createRoleTime: attr(20),
    guildId: attr(47),
    guildName: attr(48),
    firstRechargeAmount: attr(63),
    totalRechargeAmount: attr(64),
    totalOnlineTime,
    userOnlineTime,
  };
}

/** Tells the host's page what happens, where it wants to know. */
export class Reporter {
  static reportDataToH5(event: number, given?: Given): void {
    const tell = host.pageFunction(EVENTS[event] ?? '');
    tell?.({
      ...describeRole(given),
      oldActorLevel: given?.oldValue || attr(9),
      point: given,
      ...(event === RENAMED && { oldName: given?.oldName }),
    });
  }

  /** Lets the page sell something. */
  static recharge(rechargeId: number, extra: string): void {
    const { actorId, actorName, actorLevel, vipLevel, actorPower, createRoleTime, userOnlineTime } = describeRole();
    const role = { actorId, actorName, actorLevel, vipLevel, actorPower, createRoleTime, userOnlineTime, extra };
    host.pageFunction('showRecharge')?.(rechargeId, role);
  }
}
