import type { sent } from '../../build/types/messages';
import { GOD } from '../../src/hero/ascension/ranks';
import { takeOff } from '../bag/bag';
import { heroOf, scoreOf } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { toldDisk } from '../magic/disks';
import { PLATE_GRADES } from '../magic/soulsWorn';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { gives } from '../rules';
import { slice } from '../slice';
import { lifted, skillsGiven } from './lifts';
import { isInLineup, lineupsOf, tellPower } from './lineup';
import { remember } from './manual';
import { itemGrades } from './itemGrades';
import { resonate, vacate } from './throne';

declare module '../slice' {
  interface State {
    heroes: Heroes;
  }
}

/** What is kept of a hero; what he can do follows from it. */
export type Hero = sent.hero.HeroInfo;

export interface Heroes {
  list: Hero[];
  lastId: number;
}

/** So many are told at once. */
const PART = 20;
/** Those whom every player begins with: two guards, a warrior, a mage and a helper. */
const FIRST = [1001, 1004, 1015, 1009, 1008];
/** The levels of a prepared account: before, at and behind the breaks. */
const RICH_GRADES = [20, 40, 60, 79, 80, 19, 1];
const RISEN = { BLADE: 1003, STARS_READER: 1006 } as const;

/** Of a prepared account for star ranks: four of each, the first five in the line-up. */
const STARS = [1010, 1023, 1008, 1014, 1017, 1002];
const STAR_GRADES = [60, 45, 40, 30, 20, 25, 21];
const LOCKED_STAR = 24;
/** Besides them one who can go back a long way, and one from another time. */
const [HIGH, HIGH_RANK, TRAVELLER] = [1012, 9, 1025];

const LINKED = 9;
/** The camp that linked heroes have at first. */
const LIGHT = 5;

function hero(Id: number, HeroNo: number, grade = 1): Hero {
  const { Rare, Camp } = tables.HeroData[HeroNo]!;
  const Grade = Math.min(grade, tables.HeroUpRare[Rare]![Camp]!.GradeMax);
  return { Id, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1, ...(Camp === LINKED && { LinkCamp: LIGHT }) };
}

const allHeroes = () => Object.keys(tables.HeroData).map(Number).filter((no) => !tables.HeroData[no]!.IsHide);

const company = (nos: readonly number[], grades = [1]): Heroes => {
  const list = nos.map((no, i) => hero(i + 1, no, grades[i % grades.length]));
  return { list, lastId: list.length };
};

function manyOfEach(): Heroes {
  const grades = [...STAR_GRADES, ...Array<number>(3 * STARS.length + 1).fill(1)];
  const made = company([...STARS, ...STARS, ...STARS, ...STARS, HIGH, TRAVELLER], grades);
  made.list[LOCKED_STAR - 1]!.LockType = 1;
  made.list[LOCKED_STAR]!.Rare = HIGH_RANK;
  return made;
}

/** Everybody once. One has come far and has copies to spare, of which the last is locked; another one can have a life rune. */
function everybody(): Heroes {
  const { BLADE, STARS_READER } = RISEN;
  const made = company([...allHeroes(), BLADE, BLADE, BLADE, BLADE], RICH_GRADES);
  made.list.at(-1)!.LockType = 1;
  made.list.find(({ HeroNo }) => HeroNo === BLADE)!.Rare = 10;
  Object.assign(made.list.find(({ HeroNo }) => HeroNo === STARS_READER)!, { Rare: 20, Grade: 60 });
  return made;
}

/** Of an account at the end: who stands at each step from a god to an immortal. */
export const ASCENDING = { IMMORTAL: 1, ASLEEP: 101, AWAKE: 102, THREE_TASKS: 103, FOUR_TASKS: 104 } as const;

/** The steps, as star ranks and levels, and whether they know their god. */
const STEPS = [
  { Id: ASCENDING.ASLEEP, HeroNo: 1002, Rare: 19, Grade: 58 },
  { Id: ASCENDING.AWAKE, HeroNo: 1010, Rare: 19, Grade: 58, GodFashion: 1 },
  { Id: ASCENDING.THREE_TASKS, HeroNo: 1012, Rare: 20, Grade: 200, GodFashion: 1 },
  { Id: ASCENDING.FOUR_TASKS, HeroNo: 1001, Rare: 20, Grade: 200, GodFashion: 1 },
];
/** What they eat on their way, by star rank: copies, and mates of their camps. */
const FOOD: Readonly<Record<number, readonly number[]>> = {
  4: [1001, 1002, 1010, 1012].flatMap((no) => [no, no, no, no]),
  6: [1002, 1010, 1012, 1006, 1006, 1023, 1023],
};

/** Everybody, at his last star rank and its last level; and those who are still on their way, with all that they eat. */
function atTheEnd(): Heroes {
  const made = company(allHeroes());
  for (const hero of made.list) {
    const { MaxRare, Camp } = tables.HeroData[hero.HeroNo]!;
    Object.assign(hero, { Rare: MaxRare, Grade: tables.HeroUpRare[MaxRare]![Camp]!.GradeMax, ...(MaxRare >= GOD && { GodFashion: 1 }) });
    if (PLATE_GRADES[hero.Id]) hero.GodPlateGrade = PLATE_GRADES[hero.Id];
  }
  Object.assign(made.list[0]!, { GodMaxStarNo: 2, GodMaxAsteriskNo: 3 });
  const food = Object.entries(FOOD).flatMap(([rare, nos]) => nos.map((no) => ({ HeroNo: no, Rare: Number(rare), Grade: 1 })));
  made.list.push(...STEPS.map((step) => ({ ...hero(step.Id, step.HeroNo), ...step })));
  made.lastId = ASCENDING.FOUR_TASKS;
  for (const one of food) made.list.push({ ...hero(++made.lastId, one.HeroNo), ...one });
  return made;
}

export const heroes = slice('heroes', () => company(FIRST), {
  rich: everybody,
  star: manyOfEach,
  gods: atTheEnd,
});

/** The attributes and the power of a hero, also at another level or star rank. */
export function strengthOf(player: Player, hero: Hero, grade = hero.Grade, rare = hero.Rare) {
  ready();
  const attr = lifted(player, hero, heroOf({ no: hero.HeroNo, pos: hero.Id, grade, rare }).attr);
  return { attr, score: scoreOf(attr) };
}

/** A hero as the client hears of him. */
export function told(player: Player, hero: Hero): Hero {
  const { attr, score } = strengthOf(player, hero);
  const IsWar = lineupsOf(player, hero.Id).length ? 1 : 0, skills = skillsGiven(player, hero);
  return {
    ExclusiveGrade: -1, ExtraPassSkills: skills, ...hero, ...itemGrades(hero), ...toldDisk(player, hero), ...attr, Score: score, IsWar,
  };
}

export const heroById = ({ state }: Player, id: number): Hero => state.heroes.list.find(({ Id }) => Id === id) ?? refuse(221);

/** What the client must know of the heroes when it comes in. */
export function tellHeroes(player: Player): void {
  const list = player.state.heroes.list.map((hero) => told(player, hero));
  for (let i = 0; i === 0 || i < list.length; i += PART) player.push(56, { hinfo: list.slice(i, i + PART) });
  player.push(1678, { type: 2 });
}

/** Heroes have risen or fallen: what they can do now. The hall may follow them. */
export function tellGrowth(player: Player, ...heroes: readonly Hero[]): void {
  const iinfo = heroes.flatMap((hero) => {
    const { attr, score } = strengthOf(player, hero), { Id: id, Grade, BackupGrade = 0, Rare } = hero;
    return Object.entries({ ...attr, Grade, BackupGrade, Rare, Score: score }).map(([key, value]) => ({ id, key, value }));
  });
  player.push(1195, { iinfo, sinfo: [] });
  if (heroes.some(({ Id }) => isInLineup(player, Id))) tellPower(player);
  resonate(player);
}

/** The player gets a hero, if there is a place for him; he can have come further than others begin. The hall may follow. */
export function giveHero(player: Player, no: number, raised: Partial<Hero> = {}): void {
  const { heroes } = player.state;
  if (!tables.HeroData[no]) refuse(221);
  if (heroes.list.length >= numberOf(player, 'HeroGridCnt')) refuse(225);
  const { FashionNo } = heroes.list.find(({ HeroNo }) => HeroNo === no) ?? {};
  const fresh = { ...hero(++heroes.lastId, no), ...(FashionNo && { FashionNo }), ...raised };
  heroes.list.push(fresh);
  player.push(53, { hinfo: told(player, fresh) });
  resonate(player);
}

export const gifts = gives({
  hero(player, no, count) {
    for (let i = 0; i < count; i++) giveHero(player, no);
  },
});

/** He is gone; what he wore comes back into the bag. */
export function removeHero(player: Player, id: number): void {
  const { heroes } = player.state;
  remember(player, heroById(player, id).HeroNo);
  heroes.list = heroes.list.filter(({ Id }) => Id !== id);
  takeOff(player, id);
  vacate(player, id);
  player.push(57, { id });
  resonate(player);
}

/** Changes what lifts heroes, and tells those who are stronger or weaker for it, or can do something else. */
export function lifting<T>(player: Player, change: () => T): T {
  const { list } = player.state.heroes;
  const before = list.map((hero) => ({ score: strengthOf(player, hero).score, skills: skillsGiven(player, hero) }));
  const result = change();
  list.forEach((hero, i) => {
    const { score, skills } = before[i]!;
    if (strengthOf(player, hero).score !== score) tellGrowth(player, hero);
    tellSkills(player, hero, skills);
  });
  return result;
}

function tellSkills(player: Player, hero: Hero, before: readonly number[]) {
  const now = skillsGiven(player, hero);
  if (`${now}` === `${before}`) return;
  // All of them anew: in battle their order counts.
  player.push(318, { Id: hero.Id, ExtraPassSkills: [...before] });
  player.push(319, { Id: hero.Id, ExtraPassSkills: now });
}
