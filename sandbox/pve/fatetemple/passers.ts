/*
 * Tells who has passed the levels of a temple and which first-pass rewards a player has taken. Up
 * to HIGHEST the passers are drawn from the server's other people, with times derived from their
 * uid and the level's key; above it only the player's own best win counts. Nothing is stored here:
 * lists are built anew from the people, the tables and the player's state.
 */
import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import { fightIdOf } from '../../people/fights';
import type { Person } from '../../people/Person';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { bestIn, keyOf, LEVELS, PERFECT, TEMPLES } from './levels';

type Passer = sent.fatetemple.Passer;

/** So far have others come. */
const HIGHEST = 14;
const SINCE = Date.UTC(2024, 1, 1) / 1000;
/** So long after each other have they come there. */
const STEP = 400;
const ROWS = 10;
const DRAWN = 80;
/** Nobody passes a level before he has come so far himself. */
const leastGrade = (level: number) => 10 + 5 * level;
const Taken = { NOT: 0, YES: 1, NEVER: 2 } as const;

const faceOf = ({ uid, name, photo, grade, headFrame }: Person) => ({ uid, name, photo: `${photo}`, grade, frame: headFrame });

/**
 * The same person has the same time everywhere, from 8 up to one second below the limit of rating
 * 2. With a limit of 30, uid 50 would give 8 + 50 % 22 = 14.
 */
const secondsOf = ({ uid }: Person) => 8 + (uid % (tables.FateTempleRating[2]!.Seconds - 8));

export function own({ state: { role: { numbers, texts } } }: Player, time: number, elapse: number): Passer {
  const { Uid = 0, Photo = 0, Grade = 1, HeadFrame = 0 } = numbers;
  return { uid: Uid, name: texts.Name ?? '', photo: texts.Photo ?? `${Photo}`, grade: Grade, frame: HeadFrame, time, elapse };
}

function passersOf(temple: number, level: number): Person[] {
  if (level > HIGHEST) return [];
  // More are drawn than needed because the grade drops some: level 1 wants grade 15, level 14
  // wants 80. Fewer than ROWS may be left.
  return some(DRAWN, keyOf(temple, level)).filter(({ grade }) => grade >= leastGrade(level)).slice(0, ROWS);
}

/** Who has passed a level before all others: the player himself, where nobody else has come so far. */
export function firstOf(player: Player, temple: number, level: number): Passer | undefined {
  const best = bestIn(player, temple, level);
  if (level > HIGHEST) return best && own(player, best.at, best.seconds);
  // The first of the draw, not the fastest. It relies on passersOf finding at least one person for
  // the level.
  const [person] = passersOf(temple, level);
  return { ...faceOf(person!), time: SINCE + STEP * keyOf(temple, level), elapse: secondsOf(person!) };
}

/** Do rewards for first passes wait, the player's own or those of the server? */
export function waiting(player: Player) {
  const { own: mine, first, best } = player.state.fatetemple;
  // The same rule as in firstOf, without drawing people: up to HIGHEST somebody has passed, above
  // it the player must have a win.
  const all = TEMPLES.flatMap((temple) => LEVELS.map((level) => ({ key: keyOf(temple, level), isPassed: level <= HIGHEST })));
  return {
    own: all.some(({ key }) => best[key]?.rating === PERFECT && !mine.includes(key)),
    first: all.some(({ key, isPassed }) => (isPassed || best[key]) && !first.includes(key)),
  };
}

export function passesOf(player: Player, temple: number): sent.fatetemple.S2c_passes {
  const { own: mine, first } = player.state.fatetemple;
  const isIn = (list: readonly number[], level: number) => (list.includes(keyOf(temple, level)) ? Taken.YES : Taken.NOT);
  return {
    temple,
    own: LEVELS.flatMap((level) => {
      const best = bestIn(player, temple, level);
      if (!best) return [];
      // A win that is not perfect is listed, but its reward cannot be taken yet.
      return { level, taked: best.rating === PERFECT ? isIn(mine, level) : Taken.NEVER, player: own(player, best.at, best.seconds) };
    }),
    first: LEVELS.flatMap((level) => {
      const passer = firstOf(player, temple, level);
      return passer ? { level, taked: isIn(first, level), player: passer } : [];
    }),
  };
}

const recordOf = (person: Person, level: number): sent.fatetemple.Record =>
  ({ ...faceOf(person), level, score: person.power, elapse: secondsOf(person), fid: fightIdOf(person) });

/** Those who have passed a level, the fastest first. */
export function playersOf(temple: number, level: number): sent.fatetemple.Record[] {
  return passersOf(temple, level).map((person) => recordOf(person, level)).sort((a, b) => a.elapse - b.elapse);
}

export function recordsOf(temple: number): sent.fatetemple.S2c_records {
  const levels = LEVELS.slice(0, HIGHEST).map((level) => playersOf(temple, level));
  // Without a start value reduce needs somebody in every level. Weakest goes by score, and a tie
  // keeps the faster one; fastest is just the head of each sorted list.
  const weakest = levels.map((all) => all.reduce((a, b) => (b.score < a.score ? b : a)));
  return { temple, weakest, fastest: levels.map(([first]) => first!) };
}
