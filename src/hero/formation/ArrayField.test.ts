/*
 * Drives a real `ArrayField` with a simulated finger and checks where figures end up and what the
 * owner is told. `standing` sets up the field, an owner that writes each call into `done`, and
 * helpers that drag and read positions. The owner hands out the same entries that the tests look
 * at, so a move shows in their `pos` at once. Each test then swaps the owner's answers to allow or
 * forbid places.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage, touches } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { viewCode } from '../../framework/view/ViewCode';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { ArrayField, type FieldOwner } from './ArrayField';
import type { FieldEntry } from './FieldEntry';

/** A field with heroes at these places, and what happens to them. */
async function standing(...places: number[]) {
  await play();
  await viewCode.load('ArrayField');
  const field = stage.add(new ArrayField()), done: string[] = [];
  field.depth = 9;
  // Only the places come from the caller; ids count from 1 and hero numbers from 1001.
  const entries = places.map((pos, i): FieldEntry => {
    const bagHero = Object.assign(new HeroItemInfo(1001 + i), { Id: i + 1, Rare: 4, Grade: 1 });
    return { pos, id: i + 1, no: 1001 + i, bagHero };
  });
  const owner: FieldOwner = {
    fighters: () => entries,
    tapped: ({ id }) => void done.push(`tap ${id}`),
    // Reads as who, from where to where, and with whom: `1 2>4 2` is hero 1 going from place 2 to
    // 4 and changing with hero 2.
    dropped: (picked, partner, from) => void done.push(`${picked.id} ${from}>${picked.pos} ${partner?.id ?? '-'}`),
  };
  field.owner = owner;
  field.blocked = { x: 392, y: 0, width: 188, height: 538 };
  field.setPoints(Conf.arraySystemCnf.ARRAY_A_POS);
  for (const entry of entries) entry.entity = field.createHero(entry.pos, entry.bagHero);
  /** Carries a finger over these points, the numbers of places or points of the field. */
  const drag = (...way: (number | readonly [number, number])[]) => {
    const points = way.map((at) => {
      const [x, y] = typeof at === 'number' ? [field.pointOf(at).x, field.pointOf(at).y - 20] as const : at;
      return field.toStage(x, y);
    });
    // With a single point there is no move between down and up, which makes it a tap.
    touches.down(0, points[0]!.x, points[0]!.y);
    for (const { x, y } of points.slice(1)) touches.move(0, x, y);
    touches.up(0, points.at(-1)!.x, points.at(-1)!.y);
    return entries.map(({ pos }) => pos);
  };
  const where = () => entries.map(({ entity }) => [entity!.x, entity!.y]);
  const at = (...all: number[]) => all.map((pos) => [field.pointOf(pos).x, field.pointOf(pos).y]);
  return { field, owner, done, drag, where, at };
}

test('figures move to free places and change with others; what is let go over nothing lands where it was aimed last', async () => {
  const { done, drag, where, at } = await standing(2, 4);
  expect(drag(2, 4)).toEqual([4, 2]);
  expect(where()).toEqual(at(4, 2));
  expect(drag(4, 5)).toEqual([5, 2]);
  // The last point lies over no place, so hero 1 lands on 3, the last place he was aimed at.
  expect(drag(5, 3, [700, 1200])).toEqual([3, 2]);
  // Passing over place 2 leaves hero 2 there; only the last place counts.
  expect(drag(3, 2, 1)).toEqual([1, 2]);
  expect(where()).toEqual(at(1, 2));
  expect(done).toEqual(['1 2>4 2', '1 4>5 -', '1 5>3 -', '1 3>1 -']);
});

test('a tap is none after a way back home, over the barred band, or where the screen says no', async () => {
  const { field, owner, done, drag, where, at } = await standing(1, 2);
  drag(1, 3, [260, 235]);
  // x 450 and y 300 lie within the barred band, which spans 392 to 580 across and 0 to 538 down.
  drag(1, 2, [450, 300]);
  owner.isCanSelectPos = () => false;
  drag(1, 2);
  expect([done, where()]).toEqual([[], at(1, 2)]);
  const { x, y } = field.pointOf(1);
  // Three pixels of movement still count as a tap, while a touch on the empty place 4 tells the
  // owner nothing.
  drag([x, y - 20], [x + 3, y - 20]);
  drag(4);
  expect(done).toEqual(['tap 1']);
  // The sixth place is there only while an assist may come.
  field.setPoints(Conf.arraySystemCnf.ARRAY_POS);
  owner.isCanSelectPos = undefined as never;
  owner.isOpen = (pos) => pos < 6;
  // Place 6 is closed by `isOpen`, so hero 2 stays; once it is open, the same drag moves him.
  expect(drag(2, 6)).toEqual([1, 2]);
  owner.isOpen = () => true;
  expect(drag(2, 6)).toEqual([1, 6]);
});

test('under the finger a hero shows where his rage skill strikes, and which of those there are weak against him', async () => {
  const { field, drag, owner } = await standing(1);
  // Fire strikes wind.
  const foes = [5003, 5001, 5003].map((no, i) => field.createEnemy({ no, pos: [1, 2, 5][i]!, grade: 1, rare: 2 }));
  const marked: boolean[][] = [];
  owner.fighters = () => [{ pos: 1, id: 1, no: 1004, bagHero: Object.assign(new HeroItemInfo(1004), { Rare: 2 }), entity: null }];
  owner.isCanSelectPos = () => {
    // The owner's check serves as a look at the field in the middle of the drag. A figure starts
    // with one child and gains the mark as its last, so a count of 1 means it was never marked.
    marked.push(foes.map((foe) => foe.count > 1 && foe.at(foe.count - 1)!.visible));
    return false;
  };
  drag(1, 2, 1, [280, 230]);
  // The first and third foe are the same hero, but only the one on place 1 is marked: being weak
  // is not enough, he must also stand where the skill strikes.
  expect(marked).toEqual([[true, false, false]]);
  expect(foes.some((foe) => foe.count > 1 && foe.at(foe.count - 1)!.visible)).toBe(false);
});
