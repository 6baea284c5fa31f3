import { FightType } from '../../src/battle/sim/fightTypes';
import type { Player } from '../Player';
import { numberOf, setNumber } from '../role/role';
import { slice } from '../slice';
import { strengthOf } from './heroes';
import { lentTo } from './lends';

declare module '../slice' {
  interface State {
    /** Of the campaign. */
    lineup: Lineup;
    /** By fight type and side: those that the player has saved besides. */
    lineups: Record<string, Lineup>;
  }
}

export interface Lineup {
  owarlist: { hero_id: number; pos: number }[];
  assist_id: number;
}

/** The places of the first five heroes. */
const at = (...places: number[]) => (): Lineup => ({ owarlist: places.map((pos, i) => ({ hero_id: i + 1, pos })), assist_id: 0 });

export const lineup = slice('lineup', at(3, 1, 2, 4, 5), { rich: at(3, 4, 2, 1, 5) });

export const lineups = slice('lineups', () => ({}));

export const isInLineup = ({ state: { lineup } }: Player, id: number) =>
  lineup.assist_id === id || lineup.owarlist.some(({ hero_id }) => hero_id === id);

/** The fight types for which a line-up is saved that a hero stands in. */
export function lineupsOf(player: Player, id: number): number[] {
  const stands = ([, { owarlist, assist_id }]: [string, Lineup]) => assist_id === id || owarlist.some(({ hero_id }) => hero_id === id);
  const others = Object.entries(player.state.lineups).filter(stands).map(([key]) => Number.parseInt(key));
  return [...(isInLineup(player, id) ? [FightType.CAMPAIGN] : []), ...others];
}

/** These heroes are gone: their places are free, in every line-up. */
export function leaveLineups(player: Player, ids: readonly number[]): void {
  const { state } = player, isMainMeant = ids.some((id) => isInLineup(player, id));
  for (const lineup of [state.lineup, ...Object.values(state.lineups)]) {
    lineup.owarlist = lineup.owarlist.filter(({ hero_id }) => !ids.includes(hero_id));
    if (ids.includes(lineup.assist_id)) lineup.assist_id = 0;
  }
  if (isMainMeant) tellLineup(player);
}

/** Who fights, and how strong they are together. */
export function tellLineup(player: Player): void {
  const { owarlist, assist_id } = player.state.lineup;
  player.push(189, { bformation: owarlist.map(({ hero_id: id, pos }) => ({ id, pos })), assist_id });
  player.push(615, { owarlist, assist_id });
  player.push(2314, { magicbattleack: magicAckOf(player) });
  tellPower(player);
}

/** What magic wares strike with: a part of the attack of those who fight. */
const MAGIC = 0.2;

export function magicAckOf(player: Player): number {
  const { heroes, lineup } = player.state, places = new Set(lineup.owarlist.map(({ hero_id }) => hero_id));
  const fighters = heroes.list.filter(({ Id }) => places.has(Id));
  return Math.round(MAGIC * fighters.reduce((sum, one) => sum + (strengthOf(player, one).attr.Ack ?? 0), 0));
}

/** The power of the main line-up is that of the player. */
export function tellPower(player: Player): void {
  const fighters = player.state.heroes.list.filter(({ Id }) => isInLineup(player, Id));
  const lent = lentTo(player, FightType.CAMPAIGN).filter(({ Id }) => isInLineup(player, Id)).reduce((sum, { Score = 0 }) => sum + Score, 0);
  const power = fighters.reduce((sum, one) => sum + strengthOf(player, one).score, lent);
  if (power !== numberOf(player, 'CamAttackScore')) setNumber(player, 'CamAttackScore', power);
  if (power > numberOf(player, 'CamMaxScore')) setNumber(player, 'CamMaxScore', power);
}
