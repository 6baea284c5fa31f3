/*
 * Builds what stands in the maze: the pillar under a cell, the things on it, doors, chests, the
 * frame of a chosen card, and the guards. mazeBody picks a builder by parts of the name; guards go
 * to the monster drawings and unknown names to a burst effect. The other builders share one
 * pattern: make bones and slots, then walk through frames, which supplies usual actions where the
 * caller gave none. Where a slot holds several pictures, show picks one by its index.
 */
import { LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { dim, GOLD, lit } from '../colours';
import { chest } from '../kitChest';
import { box, oval, type Pen, range } from '../Pen';
import { DOOR_LIGHTS } from '../scenes/mazePieces';
import { effectBody } from './effect';
import { type Beat, Figure, type Times } from './Figure';
import { monsterBody } from './monster';

/** Who guards the cells, from the weakest to the strongest. */
const GUARDS: Readonly<Record<string, string>> = { 6091: '幽冥骷髅', 6092: '暗影石像', 6093: '赤炎恶魔', 6094: '黑暗巨龙' };
const INK = '#1c1236';
const ROCK = '#6a5c98';

/**
 * Guards have bare numbers for names, without the prefix, hence the second test.
 */
export const isOfMaze = (name: string): boolean => name.startsWith('YMGJ_') || Object.hasOwn(GUARDS, name);

/** A pillar that carries a cell; its top lies at the feet of whoever stands there. */
const pillar = (pen: Pen) =>
  pen.solid('M-98 0Q-92 40 -58 54L-34 96L-12 74L8 112L34 72L60 52Q94 38 98 0Z', dim(ROCK, 0.2), { line: 3, ink: INK, edge: 3, paint: pen.blend(90, ROCK, dim(ROCK, 0.55)) }) +
  pen.solid(oval(0, 0, 98, 34), lit(ROCK, 0.25), { line: 3, ink: INK, edge: 3 }) + pen.flat(oval(0, -2, 82, 26), pen.bloom(0.5, 0.4, 0.7, '#c3b4ea', '#8f80c0', '#7466a6')) +
  pen.stroke(oval(0, -2, 60, 18), GOLD, 2.4, 0.55);

export const spring = (pen: Pen) =>
  pen.solid(oval(0, -14, 66, 24), '#b9a98c', { line: 3, ink: INK, edge: 3 }) + pen.flat(oval(0, -17, 54, 17), pen.bloom(0.4, 0.3, 0.8, '#d8fbff', '#5ac8ee', '#2f7fc0')) +
  pen.solid('M-9 -20L-6 -74H6L9 -20Z', '#cdbf9f', { line: 2.6, ink: INK, edge: 2 }) + pen.solid(oval(0, -76, 26, 9), '#cdbf9f', { line: 2.6, ink: INK, edge: 2 }) +
  pen.stroke('M-22 -74Q-40 -66 -38 -24M22 -74Q40 -66 38 -24M0 -78V-96', '#9ce8ff', 6, 0.85);

/**
 * The awning has six stripes, each 22 wide at the bottom and 20 at the top, so it narrows from 132
 * to 120: the first runs from -66 to -44 below and from -60 to -40 above.
 */
const stall = (pen: Pen) =>
  pen.solid(box(-58, -44, 116, 40, 6), '#8a5230', { line: 3, ink: INK, edge: 3 }) + pen.tube('M-52 -44V-110M52 -44V-110', '#a8713c', 7, 2) +
  range(6).map((i) => pen.solid(`M${-66 + 22 * i} -112L${-60 + 20 * i} -146H${-40 + 20 * i}L${-44 + 22 * i} -112Q${-55 + 22 * i} -98 ${-66 + 22 * i} -112Z`, i % 2 ? '#fff0cc' : '#a24ad0', { line: 2, ink: INK, edge: 2 })).join('') +
  pen.ball(-26, -54, 11, '#ff7a5a', 2) + pen.gem(4, -56, 13, '#58b8f0', { sides: 6, line: 2 }) + pen.ball(32, -54, 11, '#ffd25a', 2);

export const tent = (pen: Pen) =>
  pen.solid('M0 -132L74 -2Q0 14 -74 -2Z', '#c8503c', { line: 3, ink: INK, edge: 3, paint: pen.blend(0, '#e0705a', '#a83a2c') }) + pen.flat('M0 -96L24 2Q0 7 -24 2Z', '#2c1a30') +
  pen.stroke('M0 -132V-160', '#7a4a2a', 5) + pen.solid('M2 -160L40 -148L2 -136Z', GOLD, { line: 2, ink: INK, edge: 2 }) + pen.at(52, -22, pen.tube('M-14 18L14 -30M14 18L-14 -30', '#d8e2f0', 6, 2));

/** A door full of light about the foot of its frame. */
const portal = (pen: Pen, light: string, reach: number) => pen.at(0, 0, [
  pen.halo(0, 0, reach * 1.3, light, 0.9),
  ...range(3).map((i) => pen.at(0, 0, pen.stroke(`M0 0Q${reach * 0.4} ${-reach * 0.5} ${reach * 0.86} ${reach * 0.1}`, lit(light, 0.5), 7, 0.75), i * 120)),
  pen.halo(0, 0, reach * 0.5, '#ffffff', 0.9),
].join(''));

/**
 * The caller's times win over the usual ones, action by action: giving effect1 a duration of 40
 * leaves effect2 at its usual 90. Actions that are not among the usual ones are kept too.
 */
const frames = (times: Times, usual: Record<string, number>) =>
  Object.entries({ ...Object.fromEntries(Object.entries(usual).map(([name, duration]) => [name, { duration }])), ...times });

/** Stands on each cell: mercenaries, a shop, a spring. One shows at a time. */
function things(name: string, times: Times): Figure {
  // The order of these keys matters: it is the order of the pictures in the slot, and the action's
  // position among them is the picture shown.
  const figure = new Figure(name, [200, 200]), { pen } = figure, arts = { effect1: tent(pen), effect2: stall(pen), effect3: spring(pen) };
  figure.bone('thing', 'root', 0, 0);
  figure.slot('thing', 'thing', Object.values(arts));
  for (const [action, time] of frames(times, { effect1: 90, effect2: 90, effect3: 90 })) {
    // effect2 gives 1, the stall. show is repeated in each beat, so the same thing stays up for
    // the whole action.
    const show = Object.keys(arts).indexOf(action), end = time.duration;
    figure.act(action, time, [[0, { thing: { show, scaleY: 1 } }, SMOOTH], [end / 2, { thing: { show, scaleY: 1.03 } }, SMOOTH], [end, { thing: { show, scaleY: 1 } }]]);
  }
  return figure;
}

function ground(name: string, times: Times): Figure {
  const figure = new Figure(name, [220, 180]);
  figure.bone('rock', 'root', 0, 0);
  figure.slot('rock', 'rock', pillar(figure.pen));
  // Two equal beats: the rock stays still, but the action exists and has its full length.
  for (const [action, time] of frames(times, { effect2: 120 })) figure.act(action, time, [[0, { rock: { y: 0 } }], [time.duration, { rock: { y: 0 } }]]);
  return figure;
}

function door(name: string, times: Times): Figure {
  // The index chooses the light, and 1 also means a double door. zise is tested first, so a name
  // with both words counts as a single door.
  const index = name.includes('zise') ? 0 : name.includes('shuangmen') ? 1 : 2, isDouble = index === 1;
  const figure = new Figure(name, [240, 240], 1.5), art = portal(figure.pen, DOOR_LIGHTS[index]!, isDouble ? 44 : 56);
  // A double door gets two smaller swirls. With a reach of 44 the halo's radius is 57.2, so at 62
  // from the middle the two do not touch.
  const swirls = isDouble ? [-62, 62] : [0];
  swirls.forEach((x, i) => {
    figure.bone(`swirl${i}`, 'root', x, -112);
    figure.slot(`swirl${i}`, `swirl${i}`, art, { at: [x, -112] });
  });
  for (const [action, time] of frames(times, { effect: 120 })) {
    // One beat for all swirls at once. The stretch of 1.35 makes the round light as tall as a
    // doorway, and LINE with equal quarter turns keeps the speed even from 0 to 360, where it can
    // start again unseen.
    const beat = (at: number, turn: number, scaleX: number): Beat => [at * time.duration, Object.fromEntries(swirls.map((_, i) => [`swirl${i}`, { turn, scaleX, scaleY: scaleX * 1.35 }])), LINE];
    figure.act(action, time, [beat(0, 0, 1), beat(0.25, 90, 1.05), beat(0.5, 180, 1), beat(0.75, 270, 1.05), beat(1, 360, 1)]);
  }
  return figure;
}

/** A chest that hops, opens, and stays open. */
function coffer(name: string, times: Times): Figure {
  const size = name.includes('yiji') ? 1 : name.includes('erji') ? 1.15 : 1.3, figure = new Figure(name, [200, 200]), { pen } = figure;
  // The shift grows with the size, so the same point of the chest stays on the zero point: at 1.15
  // it is -55.2, -105.8.
  const art = (isOpen: boolean) => pen.at(-48 * size, -92 * size, chest(isOpen).draw(pen), 0, size);
  figure.bone('chest', 'root', 0, 0);
  figure.slot('light', 'root', pen.halo(0, -50 * size, 80 * size, '#ffe08a', 0.9), { alpha: 0 });
  figure.slot('chest', 'chest', [art(false), art(true)]);
  for (const [action, time] of frames(times, { effect1: 60, effect2: 36, effect3: 90 })) {
    // A beat at a share of the action that sets chest and light together, so the two cannot drift
    // apart.
    const end = time.duration, at = (part: number, show: number, y: number, alpha: number, scaleY = 1): Beat => [part * end, { chest: { show, y, scaleY }, light: { alpha } }];
    // The three actions join up. effect1 hops with the lid shut and ends with the light at 0.3,
    // where effect2 starts; effect2 squats, swaps to the open picture in mid-leap at 0.5 and ends
    // at light 0.8, where effect3 begins its slow pulse.
    if (action === 'effect1') figure.act(action, time, [at(0, 0, 0, 0.3), at(0.2, 0, 0, 0.3, 0.94), at(0.4, 0, -10, 0.5, 1.04), at(0.6, 0, 0, 0.3, 0.97), at(1, 0, 0, 0.3)]);
    else if (action === 'effect2') figure.act(action, time, [at(0, 0, 0, 0.3), at(0.3, 0, 0, 0.4, 0.86), at(0.5, 1, -12, 1, 1.1), at(1, 1, 0, 0.8)]);
    else figure.act(action, time, [at(0, 1, 0, 0.8), at(0.5, 1, 0, 1), at(1, 1, 0, 0.8)]);
  }
  return figure;
}

/** Light around the card that is chosen. */
function cardFrame(name: string, times: Times): Figure {
  // The frame is centred on the zero point. It hangs on the root without a bone of its own,
  // because just its alpha changes.
  const figure = new Figure(name, [260, 380], 1), { pen } = figure, edge = box(-108, -169, 216, 338, 20);
  // The back is two wide, half-clear strokes that make a glow; the front is a thin solid line with
  // a white core. Both follow the same edge, so they line up when laid over each other.
  const art = name.endsWith('back') ? pen.stroke(edge, '#ffd25a', 22, 0.35) + pen.stroke(edge, '#ffe9a8', 12, 0.5) : pen.stroke(edge, '#ffe27a', 6) + pen.stroke(edge, '#ffffff', 2);
  figure.slot('edge', 'root', art);
  for (const [action, time] of frames(times, { effect: 60 })) {
    figure.act(action, time, [[0, { edge: { alpha: 0.7 } }], [time.duration / 2, { edge: { alpha: 1 } }], [time.duration, { edge: { alpha: 0.7 } }]]);
  }
  return figure;
}

/** What the maze is made of, and who guards it. */
export function mazeBody(name: string, times: Times = {}): Figure {
  // Guards are looked up by their exact name before the tests on parts of names. Below, the first
  // part that matches decides.
  const guard = GUARDS[name];
  if (guard) return monsterBody({ id: `maze ${name}`, name: guard });
  if (name.includes('wutitex')) return things(name, times);
  if (name.includes('changjing')) return ground(name, times);
  if (name.includes('men')) return door(name, times);
  if (name.includes('baoxiang')) return coffer(name, times);
  if (name.includes('xuanzekaung')) return cardFrame(name, times);
  return effectBody(name, times, 'burst');
}
