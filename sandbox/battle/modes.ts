import type { sent } from '../../build/types/messages';
import type { Reward } from '../bag/rewards';
import { strengthOf } from '../hero/heroes';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers, modes } from '../rules';
import { display, sentLast, startAgain, winsOf } from './battles';
import type { Foe } from './foes';
import { areApart, type Chosen } from './own';

/**
 * Who stands on the other side. `asked` is the question that opened the battle, `team` which of several teams it is for. Nobody where
 * only the question says it.
 */
export type Against = (player: Player, asked?: any, team?: number) => Foe | undefined;

/** What the server does in a battle of a type. */
export interface Mode {
  /** The question that opens it, where that is about no other type. */
  readonly asked?: number;
  /** The types of its teams, where several fight. */
  readonly teams?: readonly number[];
  /** Left out where battles of that type are only opened against somebody certain. */
  readonly foe?: Against;
}

/** Declares the battles of a feature, by fight type. */
export function fights(byType: Readonly<Record<number, Mode>>) {
  const answers = Object.entries(byType).flatMap(([type, { asked, teams }]) => {
    const open = teams ? openTeams : openFight;
    return asked ? [[asked, (player: Player, body: unknown) => open(player, Number(type), body)]] : [];
  });
  return [modes(byType), handlers(Object.fromEntries(answers))];
}

/** What is said of a type, or of several teams that it is one of. */
export function modeOf({ world }: Player, type: number): Mode | undefined {
  return world.rules.modes[type] ?? Object.values(world.rules.modes).find(({ teams }) => teams?.includes(type));
}

/** The types that fight beside it, its own among them. */
export const teamsOf = ({ world }: Player, type: number): readonly number[] =>
  Object.values(world.rules.modes).find(({ teams }) => teams?.includes(type))?.teams ?? [type];

/** Whom the player could not meet any more when he has chosen his heroes, as his event is over, he does not fight either. */
export function stillThere(find: () => Foe | undefined): Foe {
  const foe = find() ?? refuse(9006);
  return {
    ...foe,
    begins(chosen, fid) {
      find();
      foe.begins?.(chosen, fid);
    },
  };
}

const foeOf = (player: Player, type: number, asked?: unknown, team?: number): Foe =>
  stillThere(() => modeOf(player, type)?.foe?.(player, asked, team));

const prize = (wins: number): Reward[] => [
  { tagtype: 'cash', count: 100 + 20 * wins },
  { tagtype: 'heroexp', count: 80 + 15 * wins },
  { tagtype: 'exp', count: 20 + 4 * wins },
];

/** Opens a battle against somebody: what its line-up screen is told. */
export const openOne = (player: Player, type: number, foe: Foe, proposed?: Chosen): sent.battle.S2c_display =>
  display(player, type, foe, prize(winsOf(player, type)), proposed);

/** Answers the question that opens a battle of that type. */
export const openFight = (player: Player, type: number, asked?: unknown): sent.battle.S2c_display =>
  openOne(player, type, foeOf(player, type, asked));

/** The same where several teams fight. */
export function openTeams(player: Player, type: number, asked?: unknown): sent.battle.S2c_display_queue {
  const types = teamsOf(player, type), proposed = lastTeams(player, types);
  return { dinfo: types.map((one, team) => openOne(player, one, foeOf(player, type, asked, team), proposed[team])) };
}

/** The next battle of a type begins at once, with those who have fought the last one. */
export const nextFight = (player: Player, type: number, asked?: unknown): sent.battle.S2c_start =>
  startAgain(player, openOne(player, type, foeOf(player, type, asked), sentLast(player, type)));

const PLACES = [1, 2, 3, 4, 5];

/** The strongest heroes, dealt to so many teams. */
export function deal(player: Player, teams: number): Chosen[] {
  const strengths = new Map(player.state.heroes.list.map((hero) => [hero, strengthOf(player, hero).score])), seen = new Set<number>();
  const best = [...strengths.keys()].sort((a, b) => strengths.get(b)! - strengths.get(a)!);
  // Of those who are the same, only one can fight.
  const ids = best.filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo)).map(({ Id }) => Id);
  if (ids.length < teams) refuse(9005);
  return Array.from({ length: teams }, (_, team) => {
    return { owarlist: PLACES.flatMap((pos, i) => (ids[i * teams + team] ? [{ hero_id: ids[i * teams + team]!, pos }] : [])) };
  });
}

/** The teams as they have fought last, or the server's own choice. */
export function lastTeams(player: Player, types: readonly number[]): Chosen[] {
  const last = types.flatMap((type) => sentLast(player, type) ?? []);
  return last.length === types.length && areApart(player, last) ? last : deal(player, types.length);
}

/** Begins the battles of several teams; all may be fought by the rules of one type. */
export const startTeams = (
  player: Player, types: readonly number[], foeOf: (team: number) => Foe, chosen = deal(player, types.length), rules?: number,
): sent.battle.S2c_start[] => types.map((type, team) => startAgain(player, openOne(player, type, foeOf(team), chosen[team]), rules));
