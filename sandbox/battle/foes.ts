import type { sent } from '../../build/types/messages';
import type { Battle } from '../../src/battle/sim/Battle';
import type { BreakLimit } from '../../src/battle/sim/breakLimit';
import { Random } from '../../src/engine/core/random';
import type { Reward } from '../bag/rewards';
import { planOf } from '../magic/plans';
import { wareOf } from '../magic/wares';
import { numberOf } from '../role/role';
import type { Person } from '../people/Person';
import { isMadeUp, personOf, some } from '../people/people';
import type { Player } from '../Player';
import { tables } from '../data';
import { refuse } from '../Refusal';
import { drawMonsters, LONG_BATTLE } from './draw';
import type { Fighter, Lineup } from './Lineup';
import type { Chosen } from './own';
import { ready } from './ready';
import type { OnRun } from './wounds';

/** Who stands on the other side, and what else a mode says of its battle. */
export interface Foe extends OnRun {
  lineup: Lineup;
  name?: string;
  /** How strong it is said to be, where that does not follow from who stands there. */
  power?: number;
  /** How long the battle may take, where it is not as long as others. */
  seconds?: number;
  /** What is enough to win before it has fallen. */
  limit?: BreakLimit;
  /** What is left of them from the battle before, by their ids. */
  left?: sent.battle.Carried[];
  /** The landscape, and what a win brings, where the mode has its own. */
  map?: string;
  prize?: readonly Reward[];
  /** What the battle itself gives, or the player has chosen on the way: rows of `ExtraSkillData`. */
  buffs?: readonly number[];
  /** What lifts all who fight for him: attributes with "Rate", in 1/10000. */
  lift?: Readonly<Record<string, number>>;
  /** Heroes of others who can fight for him. */
  guests?: readonly sent.hero.HeroInfo[];
  /** They belong to the story, not to other players. */
  ofStory?: boolean;
  /** What its line-up screen is told besides. */
  shown?: Partial<sent.battle.S2c_display>;
  /** What its start says besides, where it is one of several in the same view. */
  step?: Partial<sent.battle.EndlessSides>;
  /** The server fights, and the player watches. */
  byServer?: boolean;
  /** He does not watch it at once: this shows him how it went, with the same heroes in what follows. */
  shows?(fid: string, chosen: Chosen): void;
  /** Its teams begin together, and each one only fights if the one before has won. */
  needsAll?: boolean;
  /** It begins with these, for the first time: takes what that costs, or refuses. */
  begins?(chosen: Chosen, fid: string): void;
  /** Refuses those who may not fight here. */
  checks?(teams: readonly Chosen[]): void;
  /** And tells him how it has ended, without being asked. */
  tells?: boolean;
  /** The client sends the record of the battle, so that it can be seen again. */
  isKept?: boolean;
  /** What its result says besides. */
  result?: Partial<sent.battle.S2c_finish>;
  /** The same, where it follows from how it ended; how long it took, and the battle, are known where the client has fought. */
  outcome?(isWon: boolean, seconds: number, battle?: Battle): Partial<sent.battle.S2c_finish & sent.battle.S2c_serverfinish_confirm>;
  /** Does its outcome still count? Another battle for the same may have ended first. */
  counts?(): boolean;
  /** What else follows when it is over. */
  ended?(isWon: boolean, fid: string, battle?: Battle): void;
}

const BOSS = 5008;
const BOSS_PLACE = 4;
const HIGHEST = Math.max(...Object.keys(tables.HeroGrade).map(Number));

/** The level of a foe so strong. Above the highest one that there is he grows by himself. */
export function grownTo(strength: number): Pick<Fighter, 'grade' | 'rates'> {
  const grade = Math.min(strength, HIGHEST), more = Math.round(10_000 * (strength / grade - 1));
  return { grade, ...(more && { rates: { MaxHp: more, Ack: more, Def: more } }) };
}

/** Monsters that grow with each win: few at first, and every fifth time with a boss. */
export function monsters(wins: number): Foe {
  ready();
  const grown = grownTo(1 + 2 * wins), { grade } = grown, count = Math.min(5, 2 + Math.floor(wins / 2)), hasBoss = wins % 5 === 4;
  const fighters = drawMonsters(new Random(wins + 1), { grade, count }).fighters.map((one) => ({ ...one, ...grown }));
  const small = fighters.filter((one) => !one.isBoss && !(hasBoss && one.pos === BOSS_PLACE));
  const boss = { no: BOSS, pos: BOSS_PLACE, ...grown, rare: tables.MonsterData[BOSS]!.Rare, isBoss: true };
  return { lineup: { fighters: hasBoss ? [...small.slice(0, 2), boss] : small } };
}

const DUMMY = { no: 5015, pos: 4, grade: 60, rare: 2 };

/** It counts all blows, never falls and never strikes. */
export function dummy(): Foe {
  ready();
  return { lineup: { fighters: [DUMMY] }, name: tables.MonsterData[DUMMY.no]!.Name, seconds: 60 };
}

/** Other players: those who are about as strong as this one come first. */
export function alike(player: Player, seed: number): Person[] {
  const power = numberOf(player, 'CamAttackScore'), far = (other: number) => Math.abs(Math.log((other + 1) / (power + 1)));
  return some(12, seed).sort((a, b) => far(a.power) - far(b.power));
}

export const equal = (player: Player, seed: number): Person => alike(player, seed)[0]!;

/** A battle against another player. */
export const against = ({ lineup, name }: Pick<Person, 'lineup' | 'name'>): Foe => ({ lineup, name, buffs: [LONG_BATTLE] });

export const rival = (player: Player, seed: number): Foe => against(equal(player, seed));

const BOXES = [1, 2, 3];

/** A player with these heroes, or those of his main line-up, and his magic wares. */
export function lineupOf(player: Player, lineup: Chosen = player.state.lineup): Foe {
  const { heroes, role, magic } = player.state;
  const fighters = lineup.owarlist.flatMap(({ hero_id, pos }) => {
    const hero = heroes.list.find(({ Id }) => Id === hero_id);
    return hero ? [{ no: hero.HeroNo, pos, grade: hero.Grade, rare: hero.Rare }] : [];
  });
  const wares = planOf(player).map(({ posId, magicNo }) => ({ posId, ...wareOf(player, magicNo) }));
  const magics = BOXES.map((place) => {
    const ware = wares.find(({ posId }) => posId === place);
    return ware ? { no: ware.MagicNo, star: ware.Star, step: ware.SmallStarLv } : 0;
  });
  return against({ lineup: { fighters, magics, boxes: magic.open }, name: role.texts.Name ?? '' });
}

/** Against the line-up of somebody whom the player has chosen. */
export const roleFoe = ({ world }: Player, uid: number): Foe =>
  (isMadeUp(uid) ? against(personOf(uid)) : lineupOf(world.role(uid) ?? refuse(104)));
