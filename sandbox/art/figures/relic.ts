/*
 * Makes the things on the board of the relic tower from their names. relicBody sends the guards to
 * monsterBody and looks everything else up in makers, where several names may share a maker that
 * tells them apart by the last digit. A maker draws its art as strings joined from back to front,
 * hangs them on bones and gives beats for the actions in times. Beats are shares of an action's
 * duration, and most loops end in the pose they began with. Only the opening looks at the name of
 * the action.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { dim, GOLD, INK, lit } from '../colours';
import { chest } from '../kitChest';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Beat, Figure, type Times } from './Figure';
import { spring, tent } from './maze';
import { monsterBody } from './monster';
import { ring } from './ways';

/** Who keeps the cells of the relic tower. */
export const GUARDS: Readonly<Record<string, string>> = {
  relic_guard1: '白玉石像', relic_guard2: '暗影夜叉', relic_lord1: '赤炎魔王', relic_lord2: '雷霆魔王', relic_lord3: '幽冥魔王',
};
const STONE = '#cdbb92';
const LIGHT = '#8fd8ff';

/**
 * The common foot of several things: a dark step with a lighter one ten units above it. It sits
 * about y 0, where the bone of the thing has its pivot.
 */
const plinth = (pen: Pen) =>
  pen.solid(oval(0, -4, 50, 17), dim(STONE, 0.25), { line: 3, edge: 3 }) + pen.solid(oval(0, -14, 42, 14), STONE, { line: 2.6, edge: 3 });

/** Two swords before a banner: somebody else wants this place. */
const rival = (pen: Pen) => {
  // One upright sword drawn about its own origin, then placed twice at the same point with turns
  // of 38 and -38, so the two cross there.
  const blade = pen.tube('M0 34V-44', '#dfe8f4', 9, 2.6) + pen.solid('M-13 30H13V38H-13Z', GOLD, { line: 2.4, edge: 2 }) + pen.tube('M0 38V52', '#8a5230', 7, 2.4);
  return plinth(pen) + pen.tube('M0 -16V-128', '#8a5230', 7, 2.6) + pen.solid('M2 -126H52L40 -104L52 -82H2Z', '#d8483c', { line: 2.6, edge: 2.4 }) +
    pen.at(0, -52, blade, 38) + pen.at(0, -52, blade, -38);
};

/** A lantern full of wishes. */
const blessing = (pen: Pen) =>
  plinth(pen) + pen.halo(0, -70, 62, '#ffd98a', 0.9) + pen.solid('M-26 -104H26L34 -48Q0 -30 -34 -48Z', '#ffefc4', { line: 3, edge: 3, paint: pen.blend(90, '#fff8dc', '#ffb84a') }) +
  pen.solid('M-32 -104L0 -126L32 -104Z', '#d8583c', { line: 2.8, edge: 2.6 }) + pen.solid(star(0, -72, 15, 0.5, 5), '#ff8a4a', { line: 2, edge: 1.8 }) +
  pen.stroke('M-18 -38V-22M0 -34V-14M18 -38V-22', '#d8583c', 4);

/** A stone warrior who wakes. */
const trial = (pen: Pen) => {
  const stone = '#9aa6b4';
  return plinth(pen) + pen.solid('M-30 -18L-36 -74Q-30 -100 0 -102Q30 -100 36 -74L30 -18Z', stone, { line: 3, edge: 3 }) + pen.solid(box(-19, -134, 38, 38, 11), lit(stone, 0.15), { line: 3, edge: 3 }) +
    pen.flat(box(-13, -120, 10, 6, 2), LIGHT) + pen.flat(box(3, -120, 10, 6, 2), LIGHT) + pen.gem(0, -64, 12, LIGHT, { sides: 6, line: 2 }) +
    pen.tube('M46 -8V-122', '#8a7a5a', 6, 2.4) + pen.solid('M46 -146L56 -120H36Z', '#e4ecf4', { line: 2.4, edge: 2 });
};

const gift = (pen: Pen) => pen.halo(0, -40, 66, '#ffe08a', 0.8) + pen.at(-52, -92, chest(false).draw(pen), 0, 1.08);

/**
 * The keys are also spread into makers below, so a new entry here becomes a known name without a
 * second list. thing finds its drawing again by the same name.
 */
const things: Readonly<Record<string, (pen: Pen) => string>> = {
  relic_spring: spring, relic_camp: tent, relic_rival: rival, relic_blessing: blessing, relic_trial: trial, relic_gift: gift,
};

/**
 * Asks for the beats anew for each action, because every action may have its own duration: half
 * time is 20 in one that lasts 40 and 30 in one that lasts 60.
 */
const act = (figure: Figure, times: Times, beats: (end: number) => Beat[]) => {
  for (const [action, time] of Object.entries(times)) figure.act(action, time, beats(time.duration));
};

/** It stands on a cell and breathes a little. */
function thing(name: string, times: Times): Figure {
  const figure = new Figure(name, [180, 180]);
  figure.bone('thing', 'root', 0, 0);
  figure.slot('thing', 'thing', things[name]!(figure.pen));
  // Only the height changes and the pivot is at the foot, so the thing swells upwards: a point at
  // -146, the tip of the trial's spear, rises by about 5.
  act(figure, times, (end) => [[0, { thing: { scaleY: 1 } }, SMOOTH], [end / 2, { thing: { scaleY: 1.035 } }, SMOOTH], [end, { thing: { scaleY: 1 } }]]);
  return figure;
}

/** Sparks that rise from a cell. */
function glow(name: string, times: Times): Figure {
  const figure = new Figure(name, [160, 160]), { pen } = figure;
  figure.bone('light', 'root', 0, 0);
  // The halo is pressed to about a third of its height so that it lies on the cell like a pool of
  // light.
  figure.slot('light', 'light', pen.at(0, 0, pen.halo(0, 0, 62, '#ffe49a', 0.9), 0, [1, 0.34]));
  const sparks = range(5);
  for (const i of sparks) {
    figure.bone(`spark${i}`, 'root', -44 + 22 * i, 0);
    figure.slot(`spark${i}`, `spark${i}`, pen.spark(0, 0, 9 - (i % 3), '#fff2b8'));
  }
  // Each spark runs the same rise, shifted by 0.37 of a round. Spark 1 at half time is at 0.87 of
  // its way, so y is about -68 and alpha about 0.4. The sine takes alpha towards 0 at both ends,
  // which makes the return from the top hard to see.
  const rise = (i: number, at: number) => ({ y: -78 * ((at + i * 0.37) % 1), alpha: Math.sin(Math.PI * ((at + i * 0.37) % 1)) });
  // Thirteen beats make twelve equal steps. The remainder by 1 gives the last beat the same values
  // as the first, so the sparks don't jump when the action repeats.
  act(figure, times, (end) => range(13).map((k): Beat => {
    const at = k / 12;
    return [at * end, { light: { alpha: 0.6 + 0.3 * Math.sin(2 * Math.PI * at) }, ...Object.fromEntries(sparks.map((i) => [`spark${i}`, rise(i, at)])) }, LINE];
  }));
  return figure;
}

/** A gate of light about its middle, to where the boss is. */
function portal(name: string, times: Times): Figure {
  const figure = new Figure(name, [260, 260], 1.5), { pen } = figure;
  const leg = (x: number) => pen.solid(box(x - 14, -150, 28, 150, 6), STONE, { line: 3, edge: 3 }) + pen.gem(x, -78, 9, '#b070ff', { sides: 6, line: 2 });
  // Four equal strokes a quarter turn apart, between a wide halo below and a small white one
  // above.
  const swirl = pen.halo(0, 0, 66, '#b070ff', 1) + range(4).map((i) => pen.at(0, 0, pen.stroke('M0 0Q30 -34 58 4', '#ecd8ff', 6, 0.8), 90 * i)).join('') + pen.halo(0, 0, 26, '#ffffff', 0.95);
  figure.bone('swirl', 'root', 0, 0);
  figure.slot('swirl', 'swirl', pen.at(0, 0, swirl, 0, 0.7));
  // The gate hangs on the root and stays still while the swirl turns. Moving it down by 62 at a
  // size of 0.7 puts its legs between y -43 and 62, so the arch stands round the origin and not
  // above it.
  figure.slot('gate', 'root', pen.at(0, 62, leg(-76) + leg(76) + pen.solid('M-98 -148Q0 -214 98 -148L84 -132Q0 -184 -84 -132Z', lit(STONE, 0.15), { line: 3, edge: 3 }) + pen.gem(0, -176, 14, GOLD, { sides: 6, line: 2.4 }), 0, 0.7));
  // One full turn in four even steps: 0, 90, 180, 270 and 360 degrees. The width goes 1, 1.08, 1,
  // 1.08, 1, so the last beat looks like the first.
  act(figure, times, (end) => range(5).map((k): Beat => [(k * end) / 4, { swirl: { turn: 90 * k, scaleY: 1.2, scaleX: k % 2 ? 1.08 : 1 } }, LINE]));
  return figure;
}

/** Where the chosen card leads: an arrow that nods, or a ring that breathes. */
function target(name: string, times: Times): Figure {
  const figure = new Figure(name, [130, 130]), { pen } = figure, isArrow = name.endsWith('1');
  // The tip of the arrow is at the origin, the spot it points to; the nod lifts it by 14 and
  // brings it back there.
  const arrow = pen.solid('M0 0L-24 -28H-11V-56H11V-28H24Z', '#ffd25a', { line: 3, ink: '#7a3a10', edge: 3 });
  figure.bone('mark', 'root', 0, 0);
  figure.slot('mark', 'mark', isArrow ? arrow : ring(pen, 56, '#ffd25a', 0.4));
  // Both poses name the same properties for the chosen mark. A property set only in end would have
  // no value to go back to.
  const end = isArrow ? { y: -14 } : { scaleX: 1.12, scaleY: 1.12, alpha: 0.6 }, begin = isArrow ? { y: 0 } : { scaleX: 1, scaleY: 1, alpha: 1 };
  act(figure, times, (length) => [[0, { mark: begin }, SMOOTH], [length / 2, { mark: end }, SMOOTH], [length, { mark: begin }]]);
  return figure;
}

/** Clouds that drift about the tower. */
function clouds(name: string, times: Times): Figure {
  const figure = new Figure(name, [760, 700], 0.6), { pen } = figure;
  // Five puffs overlap into one cloud, the largest in the middle: the radii are 42, 48, 54, 48 and
  // 42. All four clouds share this art.
  const cloud = range(5).map((i) => pen.halo(-80 + 40 * i, i % 2 ? -10 : 8, 54 - 6 * Math.abs(i - 2), '#fff4e2', 0.7)).join('');
  const places = [[-260, -260], [250, -60], [-220, 180], [270, 300]] as const;
  places.forEach(([x, y], i) => {
    figure.bone(`cloud${i}`, 'root', x, y);
    figure.slot(`cloud${i}`, `cloud${i}`, cloud, { at: [x, y], alpha: 0.55 });
  });
  // Neighbours in the list drift opposite ways, even ones by 46 and odd ones by -46, and are home
  // again at the end.
  act(figure, times, (end) => [0, 1, 0].map((on, k): Beat => {
    return [(k * end) / 2, Object.fromEntries(places.map((_, i) => [`cloud${i}`, { x: on * (i % 2 ? -46 : 46) }])), SMOOTH];
  }));
  return figure;
}

/** What fills the idle box: its wave, and bubbles in it. */
function pool(name: string, times: Times): Figure {
  const figure = new Figure(name, [120, 120], 1.5), { pen } = figure;
  if (name.endsWith('1')) {
    figure.bone('wave', 'root', 0, 0);
    figure.slot('wave', 'wave', pen.stroke('M-48 0Q-36 -8 -24 0T0 0T24 0T48 0', '#eafcff', 5, 0.9));
    // The line has humps up and down in turn, so a scaleY of -1 changes crests into troughs. It
    // passes through a flat line on the way, which reads as water rocking.
    act(figure, times, (end) => [[0, { wave: { x: -3, scaleY: 1 } }, SMOOTH], [end / 2, { wave: { x: 3, scaleY: -1 } }, SMOOTH], [end, { wave: { x: -3, scaleY: 1 } }]]);
    return figure;
  }
  for (const i of range(4)) {
    figure.bone(`bubble${i}`, 'root', -27 + 18 * i, 30);
    figure.slot(`bubble${i}`, `bubble${i}`, pen.ball(0, 0, 4 + (i % 2) * 2, '#d8f8ff', 1));
  }
  // Nine beats, eight steps, and each bubble 0.29 of a round ahead of the one before. Bubble 1 at
  // half time is at 0.79 of its rise: y is about -51 and alpha about 0.49. As with the sparks, the
  // dim ends cover the return to the bottom.
  act(figure, times, (end) => range(9).map((k): Beat => {
    return [(k * end) / 8, Object.fromEntries(range(4).map((i) => [`bubble${i}`, { y: -64 * ((k / 8 + i * 0.29) % 1), alpha: 0.8 * Math.sin(Math.PI * ((k / 8 + i * 0.29) % 1)) }])), LINE];
  }));
  return figure;
}

/** More blessings: light gathers in an hourglass. */
function hourglass(name: string, times: Times): Figure {
  const figure = new Figure(name, [200, 200]), { pen } = figure;
  const glass = pen.solid('M-26 -40H26Q26 -12 5 0Q26 12 26 40H-26Q-26 12 -5 0Q-26 -12 -26 -40Z', '#bfe8ff', { line: 3, edge: 3 }) + pen.solid(box(-32, -50, 64, 11, 4), GOLD, { line: 2.4, edge: 2 }) +
    pen.solid(box(-32, 39, 64, 11, 4), GOLD, { line: 2.4, edge: 2 }) + pen.flat('M-18 38Q0 12 18 38Z', '#ffb84a');
  figure.bone('glass', 'root', 0, 0);
  // The light hangs on the root, apart from the glass, so it neither turns nor shrinks with it.
  figure.slot('light', 'root', pen.halo(0, 0, 90, '#ffe08a', 1), { alpha: 0 });
  figure.slot('glass', 'glass', glass);
  // The glass grows in, turns over between 0.3 and 0.7 of the action and then fades. It ends at
  // 180 degrees and not where it began, which doesn't show because alpha is 0 at both ends.
  act(figure, times, (end) => [
    [0, { glass: { scaleX: 0.3, scaleY: 0.3, turn: 0, alpha: 0 }, light: { alpha: 0 } }, EASE_OUT], [end * 0.3, { glass: { scaleX: 1.1, scaleY: 1.1, turn: 0, alpha: 1 }, light: { alpha: 0.9 } }, SMOOTH],
    [end * 0.7, { glass: { scaleX: 1, scaleY: 1, turn: 180, alpha: 1 }, light: { alpha: 0.7 } }, SMOOTH], [end, { glass: { scaleX: 0.7, scaleY: 0.7, turn: 180, alpha: 0 }, light: { alpha: 0 } }],
  ]);
  return figure;
}

/** The tower rises out of the clouds; the other one is the light that draws the player in. */
function opening(name: string, times: Times): Figure {
  const figure = new Figure(name, [700, 700], 1), { pen } = figure, isTower = name.endsWith('2');
  // Storeys from the bottom up: half widths 170, 140, 110, 80, 50 at heights 190, 106, 22, -62,
  // -146. Lower walls are darker, from 0.32 down to 0. The halving of i gives 4, 4, 3, 3 and 2
  // windows, spread from one side to the other. Math.max keeps the divisor from being 0 if a
  // storey ever had a single window.
  const storeys = range(5).map((i) => {
    const half = 170 - 30 * i, y = 190 - 84 * i;
    return pen.solid(box(-half + 16, y - 62, 2 * half - 32, 66, 6), dim(STONE, 0.08 * (4 - i)), { line: 4, ink: INK, edge: 4 }) + pen.solid(`M${-half} ${y}H${half}L${half - 18} ${y - 18}H${18 - half}Z`, '#5a6ac8', { line: 4, ink: INK, edge: 4 }) +
      range(4 - (i >> 1)).map((k, _, all) => pen.flat(box(-half + 34 + (k * (2 * half - 84)) / Math.max(1, all.length - 1), y - 50, 18, 28, 9), '#ffd98a')).join('');
  }).join('');
  const art = isTower ? pen.halo(0, 0, 300, '#ffd98a', 0.7) + storeys + pen.gem(0, -236, 34, '#b070ff', { sides: 6, line: 4 }) : pen.halo(0, 0, 320, '#ffffff', 1) + pen.halo(0, 0, 200, '#ffe8b0', 1);
  figure.bone('art', 'root', 0, 0);
  figure.slot('art', 'art', art);
  for (const [action, time] of Object.entries(times)) {
    // Builds a beat from a share of the duration, with the size used for both axes. Every beat
    // names all four properties, so nothing is carried over from an earlier action.
    const end = time.duration, at = (part: number, alpha: number, y: number, size = 1): Beat => [part * end, { art: { alpha, y, scaleX: size, scaleY: size } }, SMOOTH];
    // The loop floats up by 12 and back for both drawings. Otherwise the light swells and ends
    // clear, a little larger for actions not called in, while the tower climbs from 160 below,
    // overshoots by 10 and settles at y 0, full size and alpha 1, just where the loop starts.
    if (action === 'loop') figure.act(action, time, [at(0, 1, 0), at(0.5, 1, -12), at(1, 1, 0)]);
    else if (!isTower) figure.act(action, time, action === 'in' ? [at(0, 0, 0, 0.4), at(0.4, 1, 0, 1), at(1, 0, 0, 1.3)] : [at(0, 0, 0, 0.5), at(0.4, 1, 0, 1.2), at(1, 0, 0, 1.5)]);
    else figure.act(action, time, [at(0, 0, 160, 0.9), at(0.7, 1, -10, 1.02), at(1, 1, 0)]);
  }
  return figure;
}

const makers: Readonly<Record<string, (name: string, times: Times) => Figure>> = {
  tongyong_sxzd: glow, chuansongmen_sxzd: portal, mubiao_1: target, mubiao_2: target, yun_sxzd: clouds, chuxuchi1: pool, chuxuchi2: pool,
  shengxuzhidianshalou: hourglass, shengxuzhidian_kaichang1: opening, shengxuzhidian_kaichang2: opening,
  ...Object.fromEntries(Object.keys(things).map((name) => [name, thing])),
};

/**
 * hasOwn looks at the table's own keys only, so a name such as toString is not taken for a thing.
 * Ask this before relicBody, whose lookup has no answer for an unknown name.
 */
export const isOfRelic = (name: string): boolean => Object.hasOwn(makers, name) || Object.hasOwn(GUARDS, name);

/** What moves on the board of the relic tower. */
export function relicBody(name: string, times: Times = {}): Figure {
  // Guards come first and are built as monsters from an id and a Chinese name; the times are not
  // handed on to them.
  const guard = GUARDS[name];
  return guard ? monsterBody({ id: `relic ${name}`, name: guard }) : makers[name]!(name, times);
}
