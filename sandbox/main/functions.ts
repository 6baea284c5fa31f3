import { tables } from '../data';
import { serverDay } from '../login/calendar';
import type { Player } from '../Player';
import { lastWon } from '../pve/levels';
import { numberOf } from '../role/role';

/** The functions that are there for a player: those whose conditions he has reached. */
export function openFunctions(player: Player): number[] {
  const day = serverDay(player.world), level = lastWon(player);
  const reached: Record<string, number> = {
    RoleGrade: numberOf(player, 'Grade'),
    Vip: numberOf(player, 'Vip'),
    CamMaxScore: numberOf(player, 'CamMaxScore'),
    ServerStartTime: day,
    FiveServerTime: day,
    CampChapterId: level?.chapter ?? 0,
    CampPassId: level?.id ?? 0,
  };
  // What the sandbox does not count is no hindrance.
  const isReached = ([what, least]: [string, unknown]) => !(what in reached) || reached[what]! >= Number(least);
  return Object.entries(tables.ActivateData)
    .filter(([, { Valum = {} }]) => (player.state.tower.lv[Valum.TowerKind ?? 0] ?? 0) >= (Valum.TowerLv ?? 0))
    .filter(([, { Valum = {} }]) => Object.entries(Valum).every(isReached))
    .map(([no]) => Number(no));
}

/** He has come further: the features look what that brings him. */
export function hasGrown(player: Player): void {
  for (const { grows } of player.world.rules.times) grows?.(player);
}

export function tellFunctions(player: Player): void {
  player.push(213, { func_no: openFunctions(player) });
  hasGrown(player);
}
