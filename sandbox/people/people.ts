import { Random } from '../../src/engine/core/random';
import { drawName, FIRST_UID, Person } from './Person';

const COUNT = 100_000;

const people = new Map<number, Person>();

export const isMadeUp = (uid: number): boolean => uid >= FIRST_UID && uid < FIRST_UID + COUNT;

/** The made-up player of a number. */
export function personOf(uid: number): Person {
  let person = people.get(uid);
  if (!person) people.set(uid, (person = new Person(uid)));
  return person;
}

/** So many different ones; the same seed brings the same. */
export function some(count: number, seed = 1): Person[] {
  const random = new Random(seed);
  const uids = new Set<number>();
  while (uids.size < count) uids.add(FIRST_UID + random.whole(0, COUNT - 1));
  return [...uids].map(personOf);
}

/** The same with the strongest first, as ranks show them. */
export const strongest = (count: number, seed = 1): Person[] => some(count, seed).sort((a, b) => b.power - a.power);

/** Those whose name has that word in it, the first so many. */
export function named(word: string, most: number): Person[] {
  const found: Person[] = [];
  for (let uid = FIRST_UID; uid < FIRST_UID + COUNT && found.length < most; uid++) {
    if (drawName(new Random(uid)).includes(word)) found.push(personOf(uid));
  }
  return found;
}
