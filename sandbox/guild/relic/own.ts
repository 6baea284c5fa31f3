import { tables } from '../../data';
import type { Player } from '../../Player';
import { numberOf, setNumber } from '../../role/role';
import { slice } from '../../slice';
import type { Guild } from '../guilds';
import { TEAMS } from './war';

declare module '../../slice' {
  interface State {
    /** The player's challenges in a war, by its number. */
    relicWar: { no: number; used: number; begins: boolean };
  }
}

export const relicWar = slice('relicWar', () => ({ no: 0, used: 0, begins: false }), {
  guild: () => ({ no: 0, used: 0, begins: true }),
});

/** The fight type of who fights with one team. */
export const ALONE = 12;
/** Of each player in a war. */
export const CHALLENGES = 2;
/** Guilds below that grade of the league fight with one team. */
const SECOND_GRADE = 2;

export const usedBy = ({ state: { relicWar } }: Player, no: number): number => (relicWar.no === no ? relicWar.used : 0);

/** With how many teams the player fights, as his attributes say. */
export function tellTeams(player: Player, { cups }: Guild): void {
  const count = cups < tables.CClubDanGradData[SECOND_GRADE]!.Score ? 1 : TEAMS.length;
  if (numberOf(player, 'ClubMatchBattleCnt') !== count) setNumber(player, 'ClubMatchBattleCnt', count);
}

export const typesOf = (player: Player): readonly number[] => (numberOf(player, 'ClubMatchBattleCnt') === 1 ? [ALONE] : TEAMS);
