import { Random } from '../../src/engine/core/random';
import { Conf } from '../../src/framework/config/Conf';
import { ASSIST } from '../../src/records/places';
import { type Setup, setupOf } from './fight';
import type { Fighter, Lineup } from './Lineup';

/** Those who cannot be beaten: they only end with the time. */
const TARGETS: readonly number[] = [5014, 5015, 9137001];
const BOSSES: readonly number[] = [5008];
const TANK = 1;
const ROUND = 5;

/** Equals would heal each other until the time is over: this row of `ExtraSkillData` lets the battle grow fiercer. */
export const LONG_BATTLE = 9160002;

/** Against whom: by chance where nothing is said. */
export type Foe = 'heroes' | 'monsters' | 'boss';

interface Wish {
  grade: number;
  /** The star rank of all; that of their rows without. */
  rare?: number | undefined;
  count?: number;
  /** With a boss, or without one; by chance where nothing is said. */
  boss?: boolean | undefined;
  /** Heroes who have gone with another team. */
  without?: readonly number[];
}

const keysOf = (rows: object) => Object.keys(rows).map(Number);

/** Any so many of a list, in any order. */
function some<T>(random: Random, list: readonly T[], count: number): T[] {
  const rest = [...list];
  return Array.from({ length: Math.min(count, rest.length) }, () => rest.splice(random.whole(0, rest.length - 1), 1)[0]!);
}

/** Guards stand in front, the others behind them. */
function place(random: Random, nos: readonly number[], { grade, rare }: Wish): Fighter[] {
  const row = (no: number) => Conf.HeroData[no] ?? Conf.MonsterData[no]!;
  const sorted = [...nos].sort((a, b) => +(row(b).Career === TANK) - +(row(a).Career === TANK));
  const places = [...some(random, [1, 2], 2), ...some(random, [3, 4, 5], 3)];
  // Beyond his highest rank a hero has no attributes.
  const rankOf = (no: number) => Math.min(rare ?? row(no).Rare, Conf.HeroData[no]?.MaxRare ?? Infinity);
  return sorted.map((no, i) => ({ no, pos: places[i]!, grade, rare: rankOf(no) }));
}

/** Each ware comes with all of its stars, as the levels change. */
const starOf = (no: number, grade: number) => 1 + ((no + (grade % 11)) % 5);

/** A line-up of heroes drawn by chance, with all that can come along. */
export function drawHeroes(random: Random, wish: Wish): Lineup {
  const { count = ROUND, without = [] } = wish;
  const free = keysOf(Conf.HeroData).filter((no) => !Conf.HeroData[no]!.IsHide && !without.includes(no));
  const nos = some(random, free, count + 1);
  const [last] = place(random, nos.slice(count), wish);
  const boxes = (rows: object, length: number) => {
    const all = some(random, keysOf(rows), length);
    return Array.from({ length }, (_, i) => (random.next() < 0.8 ? (all[i] ?? 0) : 0));
  };
  return {
    fighters: place(random, nos.slice(0, count), wish),
    assist: random.next() < 0.6 ? { ...last!, pos: ASSIST } : undefined,
    elfs: boxes(Conf.ElfTreesInfo, 4),
    magics: boxes(Conf.MagicStar, 3).map((no) => no && { no, star: starOf(no, wish.grade), step: 0 }),
  };
}

/** Monsters, sometimes with a boss behind them. */
export function drawMonsters(random: Random, wish: Wish): Lineup {
  const isSmall = (no: number) => !BOSSES.includes(no) && !TARGETS.includes(no);
  const nos = some(random, keysOf(Conf.MonsterData).filter(isSmall), wish.count ?? ROUND);
  const fighters = place(random, nos, { ...wish, rare: undefined });
  const drawn = random.next(), chance = wish.boss === undefined ? drawn : wish.boss ? 0 : 1;
  const boss = chance < 0.2 ? BOSSES[0]! : chance < 0.22 ? TARGETS[0]! : 0;
  if (boss) {
    fighters.length = Math.min(fighters.length, 3);
    fighters.push({ no: boss, pos: 4, grade: wish.grade, rare: Conf.MonsterData[boss]!.Rare, isBoss: true });
    for (const one of fighters) if (!one.isBoss && one.pos === 4) one.pos = 5;
  }
  return { fighters };
}

/** The battle of a seed: heroes against heroes, or against monsters. */
export function drawSetup(seed: number, more: Partial<Setup> = {}, foe?: Foe): Setup {
  const random = new Random(seed), grade = random.pick([1, 10, 30, 50, 70, 150])!, wish = { grade, rare: 6 };
  const own = drawHeroes(random, wish);
  const isHeroes = random.next() < 0.6, boss = foe && foe === 'boss';
  const enemy = (foe ? foe === 'heroes' : isHeroes) ? drawHeroes(random, wish) : drawMonsters(random, { grade, boss });
  const setup = setupOf(own, enemy, seed, more), extra_buffskill = random.next() < 0.2 ? [1, LONG_BATTLE] : [];
  return { ...setup, display: { ...setup.display, extra_buffskill } };
}
