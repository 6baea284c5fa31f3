import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';

const MOST = 3;
const MOST_ASKING = 10;
/** So long somebody made up thinks about it, in milliseconds. */
const THINKS = 3000;

/** Who fights together with a player. */
export interface Team {
  /** The others, in the order of their seats. */
  others: number[];
  /** Whoever leads it; 0 for the player himself. */
  leader: number;
  /** Who wants to join. */
  asking: number[];
  /** Who was invited. */
  asked: number[];
}

export const alone = (): Team => ({ others: [], leader: 0, asking: [], asked: [] });

export function checkLeads(team: Team): void {
  if (team.leader) refuse(4922);
}

const checkIsIn = (team: Team, uid = 0): number => (team.others.includes(uid) ? uid : refuse(4924));

function takeIn(team: Team, uid: number): void {
  if (team.others.length >= MOST - 1) refuse(4923);
  team.others.push(uid);
  forget(team, uid);
}

/** He is no longer asked for, nor does he ask. */
export function forget(team: Team, uid: number): void {
  team.asking = team.asking.filter((one) => one !== uid);
  team.asked = team.asked.filter((one) => one !== uid);
}

export function sendAway(team: Team, uid: number): void {
  checkLeads(team);
  checkIsIn(team, uid);
  team.others = team.others.filter((one) => one !== uid);
}

export function handOver(team: Team, uid: number): void {
  checkLeads(team);
  team.leader = checkIsIn(team, uid);
}

/** Says yes to somebody who wants to join, or no. */
export function answer(team: Team, uid = 0, isYes: boolean): void {
  checkLeads(team);
  if (!team.asking.includes(uid)) refuse(4924);
  if (isYes) takeIn(team, uid);
  else forget(team, uid);
}

/** Invites somebody, who agrees a little later if there is still room; `joined` tells it. */
export function invite(player: Player, teamOf: (player: Player) => Team, uid: number, joined: () => void): void {
  const team = teamOf(player), { world } = player;
  checkLeads(team);
  if (!isMadeUp(uid)) refuse(104);
  if (team.others.length >= MOST - 1) refuse(4923);
  if (team.others.includes(uid) || team.asked.includes(uid)) return;
  team.asked.push(uid);
  world.clock.after(THINKS, () => world.change(() => {
    const now = teamOf(player);
    if (!now.asked.includes(uid)) return;
    if (now.others.length >= MOST - 1) return forget(now, uid);
    takeIn(now, uid);
    joined();
  }));
}

/** Now and then somebody wants to join. */
export function wantsIn(team: Team, uid: number): boolean {
  const { others, asking, leader } = team, isNew = !others.includes(uid) && !asking.includes(uid);
  if (leader || others.length >= MOST - 1 || asking.length >= MOST_ASKING || !isNew) return false;
  asking.push(uid);
  return true;
}
