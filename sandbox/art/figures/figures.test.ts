/*
 * Checks the drawn figures, effects and sounds by running them, mostly through the engine's own
 * Skeleton. The helper alive turns a drawing into a playable skeleton, and tests then set an
 * action and a time and look at bones or slots. Others compare the looks derived from names, or
 * the bytes of two drawings made from the same input. Some read the game's tables and a file of
 * times from disk, so those must be in place.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { Body } from '../../../src/engine/anim/Body';
import { Skeleton } from '../../../src/engine/anim/Skeleton';
import { rowsOf } from '../rows';
import { EFFECTS, effectFigure } from './effect';
import type { Drawing } from './Figure';
import { heroFigure } from './hero';
import { heroLook, WEAPONS } from './HeroLook';
import { MONSTERS, monsterFigure, monsterKind } from './monster';
import { drawSound } from './sounds';

const ACTIONS = 'loading run singleattack attack bigskill behit dead death float float_behit up1 up2 jump'.split(' ');

const all: (readonly [string, () => Drawing])[] = [
  ...WEAPONS.map((weapon) => [`a hero with a ${weapon}`, () => heroFigure({ id: 7, weapon })] as const),
  ...MONSTERS.map((kind) => [`a ${kind}`, () => monsterFigure({ id: 7, kind })] as const),
];

/**
 * A plain object of 1 by 1 stands in as the image, so the atlas picture need not be made to test
 * movement.
 */
function alive({ data, atlas }: Drawing): Skeleton {
  const image = { width: 1, height: 1, alive: true, shown: 0 };
  return new Skeleton(new Body('one', data, [{ atlas: atlas.json, image }]));
}

test.each(all)('%s can do all that a battle asks, and stands still where its loops meet', (_, make) => {
  const drawing = make();
  const figure = alive(drawing);
  expect(figure.actions).toEqual(expect.arrayContaining(ACTIONS));
  const places = () => drawing.data.bones.flatMap(({ name }) => [...figure.$bone(name)]);
  for (const action of ['loading', 'run']) {
    figure.showAt(action);
    const first = places();
    // The pose at a very late time must match the one at the start, to within 0.0005 for each bone
    // value.
    figure.showAt(action, 1e6);
    places().forEach((value, i) => expect(value).toBeCloseTo(first[i]!, 3));
  }
  figure.showAt('loading');
  // A slot with alpha 0 may be empty, but one that is visible must have a piece to show.
  for (const slot of figure.$slots) if (slot.alpha) expect(slot.piece).not.toBeNull();
});

test('takes its times and events from the table', () => {
  // The hits at 39 and 40 follow 37 too closely for strike to give them blows of their own, yet
  // their cues must survive, even the one on the last frame.
  const times = { attack: { duration: 40, events: [37, 39, 40].map((frame, i) => ({ name: `hit${i + 1}`, frame })) } };
  for (const { data } of [heroFigure({ id: 1 }, times), monsterFigure({ id: 1 }, times), effectFigure('slash', times)]) {
    expect(data.actions.attack).toMatchObject({ frames: 40, cues: [[37, 'hit1'], [39, 'hit2'], [40, 'hit3']] });
  }
});

test('the same row gives the same files, another row or dress another figure', async () => {
  const row = { id: 12, camp: 2, career: 3 };
  const files = [row, row, { ...row, id: 13 }, { ...row, fashion: 1 }].map(async (r) => {
    const { data, atlas } = heroFigure(r);
    return { data, picture: Buffer.from(await atlas.picture()).toString('base64') };
  });
  const [one, again, other, dressed] = await Promise.all(files);
  expect(again).toEqual(one);
  // The set has three members just when the three pictures differ; a new id or a dress that
  // changed nothing would make it smaller.
  expect(new Set([one, other, dressed].map((figure) => figure!.picture)).size).toBe(3);
});

test.each([
  ['武神', { build: 'giant', back: 'flags', hat: 'pheasant' }], ['九尾妖狐', { female: true, back: 'tails', hat: 'foxEars' }],
  ['摆渡老翁', { beard: 'long', own: 'oar', hat: 'straw' }], ['凤凰仙子', { stance: 'floating', back: 'phoenix' }],
  ['提灯童子', { build: 'child', own: 'lamp', beard: 'none' }], ['女将军', { female: true, build: 'slender', beard: 'none', dress: 'war' }],
] as const)('%s looks like it, whoever it is', (name, look) => {
  // The id and camp change from round to round, so the listed traits have to come from the name.
  // Traits that are not listed may differ.
  for (const id of [1, 2, 3]) expect(heroLook({ id, name, camp: id })).toMatchObject(look);
});

test('a name says which body a monster has', () => {
  const names = ['赤尾火狐', '石头人', '吞云巨鲸', '猴妖', '宝箱怪', '火凤', '骷髅将军', '灯笼鬼', '稻草人', '空贼头目'];
  // The id is the same for all ten, which leaves the name to decide the kind.
  expect(names.map((name) => monsterKind({ id: 1, name }))).toEqual([
    'fox', 'golem', 'whale', 'ape', 'chest', 'phoenix', 'bones', 'lantern', 'straw', 'chief',
  ]);
});

test('every effect shows something while it plays', () => {
  const seen = EFFECTS.filter((kind) => {
    const figure = alive(effectFigure(kind));
    figure.showAt('play', 0.2);
    return figure.$slots.some((slot) => slot.piece && slot.alpha > 0);
  });
  // Comparing lists instead of counts makes a failure name the effects that stayed blank.
  expect(seen).toEqual(EFFECTS);
});

/**
 * Counts the slots that are visible at one moment. The actions 1 and 4 get times too, because the
 * flames are asked for by number.
 */
const seenIn = (name: string, action = 'play', time = 0.15) => {
  const times = Object.fromEntries(['play', '1', '4'].map((one) => [one, { duration: 40 }]));
  const figure = alive(effectFigure(name, times));
  figure.showAt(action, time);
  return figure.$slots.filter((slot) => slot.piece && slot.alpha > 0).length;
};

test('all that skills and buffs show has its drawing and its time, and of four flames four burn', () => {
  const times = JSON.parse(readFileSync(new URL('../../../game/anim/ui/battle.json', import.meta.url), 'utf8')) as object;
  const shows = Object.values(rowsOf('SkillShow')) as Record<'attack' | 'hurt' | 'fxHurt', { res: string }[] | undefined>[];
  const names = new Set(shows.flatMap(({ attack = [], hurt = [], fxHurt = [] }) => [...attack, ...hurt, ...fxHurt].map(({ res }) => res)));
  // A name is left in the list if it has no entry in the times or shows nothing at 0.15, so an
  // empty list means that both hold for each.
  expect([...names].filter((name) => !(name in times) || !seenIn(name))).toEqual([]);
  // Slots common to both actions cancel out, so four flames must show exactly three more than one.
  expect(seenIn('burning_fire', '4', 0.3)).toBe(seenIn('burning_fire', '1', 0.3) + 3);
});

test('music goes on at its beginning where it ends', () => {
  const bytes = Buffer.from(drawSound('bg_city'));
  const at = (i: number) => {
    // Unpacks a mu-law byte to a linear sample, past the 44 bytes of header; a negative i counts
    // back from the end. A byte of 255 inverts to zero bits, so loud is 132 and the sample 0.
    const packed = ~bytes[i < 0 ? bytes.length + i : 44 + i]!, loud = (((packed & 15) << 3) + 132) << ((packed >> 4) & 7);
    return packed & 128 ? 132 - loud : loud - 132;
  };
  // The steps run across the seam: number 199 goes from the last sample to the first. It may be at
  // most 1.5 times the largest of the 190 steps that begin the list, all before the end, or the
  // join would click.
  const steps = Array.from({ length: 400 }, (_, i) => Math.abs(at(i - 200) - at(i - 199)));
  expect(steps[199]).toBeLessThanOrEqual(Math.max(...steps.slice(0, 190)) * 1.5);
  expect(Buffer.from(drawSound('bg_city')).equals(bytes)).toBe(true);
});
