/*
 * Paints the picture behind a hero, chosen by camp, and the smaller meadow behind the team.
 * `homes` supplies an air, a soil, a view and the colour of the dust for each camp; `drawHome`
 * wraps these in what all camps share, such as sky, meadow, stone stage and dark fades. A view
 * receives the edge of the ground as `y` and is painted before the meadow, so the feet of its
 * houses and trees may reach below that edge.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { AIRS, type AirName } from './airs';
import { airship, blossom, cloud, cloudSea, fall, hangingLantern, hills, house, island, lamp, pine, sky, strew, volcanoPeak } from './pieces';

/** Where a hero stands in the picture of his home, from its lower edge. */
const FEET = 712;

/**
 * A home without `ground` takes the green of its air, as camps 3, 4 and 5 do.
 */
interface Home {
  air: AirName;
  /** What the ground is made of. */
  ground?: Colour;
  /** What lies behind him, from far to near; `y` is the edge of the ground. */
  view(pen: Pen, w: number, y: number): string;
  /** What floats in the air. */
  dust: Colour;
}

/**
 * Two rows of hills: the far one is higher and holds more haze, the near one is lower and clearer.
 */
const peaks = (pen: Pen, name: AirName, w: number, y: number) => {
  const air = AIRS[name];
  return hills(pen, mix(air.rock, air.haze, 0.7), w, y - 30, 230) + hills(pen, mix(air.rock, air.haze, 0.42), w, y + 10, 130);
};

/**
 * The two islands have fixed x positions, to the left and the right, which leaves the middle free
 * for the hero.
 */
const isles = (pen: Pen, name: AirName, y: number, roof: Colour) => {
  const air = AIRS[name];
  const wall = mix('#f6e3bd', air.haze, 0.2);
  return island(pen, air, 148, y - 210, 230, 0.35) + house(pen, 150, y - 214, 84, { roof, wall, floors: 2 }) +
    island(pen, air, 588, y - 150, 210, 0.25) + house(pen, 596, y - 154, 70, { roof, wall, floors: 3 });
};

/** By camp: water, fire, wind, earth, light, dark. */
const homes: Readonly<Record<number, Home>> = {
  1: {
    air: 'ice', ground: '#7fc4b8', dust: '#ffffff',
    // The waterfalls come first, so the islands cover their upper ends, and the sea of clouds then
    // hides where they land.
    view: (pen, _w, y) =>
      fall(pen, 186, y - 204, 46, 250) + fall(pen, 560, y - 146, 40, 190) + isles(pen, 'ice', y, '#3f7fc0') + cloudSea(pen, '#d4ecfa', 720, y - 56, 120),
  },
  2: {
    air: 'fire', ground: '#a8603c', dust: '#ffb45c',
    view: (pen, w, y) =>
      peaks(pen, 'fire', w, y) + volcanoPeak(pen, 140, y + 40, 250) + volcanoPeak(pen, 604, y + 40, 180) +
      hills(pen, '#4c2430', w, y + 34, 96),
  },
  3: {
    air: 'forest', dust: '#fff6c8',
    // Four pines stand from 20 to 176 and four from 540 to 702, so none grows behind the hero.
    view: (pen, w, y) =>
      peaks(pen, 'forest', w, y) + airship(pen, 560, y - 330, 150, undefined, 0.25, AIRS.forest.haze) + isles(pen, 'forest', y - 20, '#3c8a78') +
      range(8).map((i) => pine(pen, i < 4 ? 20 + i * 52 : 540 + (i - 4) * 54, y + 26 - (i % 2) * 10, 118 + (i % 3) * 26, mix('#3f8f62', AIRS.forest.haze, 0.12))).join(''),
  },
  4: {
    air: 'desert', dust: '#fff0c0',
    view: (pen, w, y) =>
      peaks(pen, 'desert', w, y) + house(pen, 140, y + 8, 130, { roof: '#b8603c', wall: '#f0cf98', floors: 2 }) +
      house(pen, 600, y + 12, 110, { roof: '#8a6a4c', wall: '#f0cf98', floors: 1 }) +
      range(4).map((i) => pine(pen, [36, 232, 500, 690][i]!, y + 26, 92 + (i % 2) * 30, '#8a9a4c')).join(''),
  },
  5: {
    air: 'dawn', dust: '#ffe9a0',
    view: (pen, w, y) =>
      peaks(pen, 'dawn', w, y) + house(pen, 360, y + 8, 330, { roof: '#d8a03c', wall: '#fff2d8', pillar: '#c87838', floors: 3, wide: 0.42 }) +
      [60, 184, 540, 664].map((x, i) => blossom(pen, x, y + 30, 124 + (i % 3) * 18, i % 2 ? '#f8b0c0' : '#f490a8')).join(''),
  },
  6: {
    air: 'violet', ground: '#6a62a8', dust: '#e0b8ff',
    view: (pen, w, y) =>
      peaks(pen, 'violet', w, y) + house(pen, 132, y + 10, 150, { roof: '#5a3f98', wall: '#cdb6e0', pillar: '#6a3a78', floors: 3 }) +
      [540, 660].map((x, i) => blossom(pen, x, y + 32, 150 - i * 20, i ? '#8a6ae0' : '#b07af0')).join('') +
      range(5).map((i) => hangingLantern(pen, 60 + i * 150, y - 330 + ((i * 67) % 120), 17 + (i % 3) * 5, '#b85ae0')).join(''),
  },
};

/** The home of the heroes of a camp: a round stage of stone, where he stands, in front of the land that he comes from. */
export function drawHome(pen: Pen, w: number, h: number, camp: number): string {
  // An unknown camp gets the home of camp 6. That home names its own ground, so the default for
  // `ground` is worked out just for known camps that leave it out.
  const { air: name, ground = AIRS[homes[camp]?.air ?? 'night'].green, view, dust } = homes[camp] ?? homes[6]!;
  const air = AIRS[name];
  // Heights count from the lower edge: a picture 1280 high has the feet at 568 and the edge of the
  // meadow at 504.
  const feet = h - FEET;
  const edge = feet - 64;
  const x = w / 2;
  const stone = mix(lit(air.rock, 0.45), '#d8cbb8', 0.45);
  // The stroke further down repeats this curve without its closing part, so a change to one must
  // be made in the other.
  const meadow = `M-20 ${edge + 22}Q${w * 0.26} ${edge - 22} ${x} ${edge - 16}T${w + 20} ${edge + 18}V${h}H-20Z`;
  const drift = range(6).map((i) => cloud(pen, mix(air.cloud, air.haze, 0.25), pen.dice.between(0, w), edge - 560 + i * 78, pen.dice.between(170, 330), 0.7));
  // The factor 0.2 is the slant of the stage, whose own radii are 244 and 49; a ring with another
  // factor would not seem to lie on it.
  const ring = (rx: number, colour: Colour, width: number, see = 1) => pen.stroke(oval(x, feet, rx, rx * 0.2), colour, width, see);
  // Sixteen stars, large and small in turn, on an ellipse of 196 by 39, which runs between the
  // rings of 222 and 170.
  const marks = range(16).map((i) => {
    const a = (i / 16) * Math.PI * 2;
    return pen.flat(star(x + Math.cos(a) * 196, feet + Math.sin(a) * 39, i % 2 ? 4 : 7, 0.5, 4), GOLD, 0.9);
  });
  // The order goes from far to near: the shadow and the side of the stage come before its top, and
  // the light at the feet after the marks. The two fades come last and darken the upper 420 and
  // all that lies more than 40 below the feet, dust included.
  return (
    sky(pen, air, w, edge + 60) + lamp(pen, air, x, feet - 330, 170) + drift.join('') + view(pen, w, edge) +
    pen.flat(meadow, pen.blend(90, lit(ground, 0.35), ground, dim(ground, 0.45))) +
    pen.stroke(`M-20 ${edge + 22}Q${w * 0.26} ${edge - 22} ${x} ${edge - 16}T${w + 20} ${edge + 18}`, lit(ground, 0.6), 4, 0.6) +
    strew(pen, ground, w, edge + 26, feet + 130, 70, name === 'fire' ? [] : ['#ffffff', '#ffd76a', '#f7a0b4']) +
    pen.flat(oval(x, feet + 26, 262, 58), dim(ground, 0.7), 0.5) +
    pen.solid(`M${x - 244} ${feet}V${feet + 18}A244 49 0 0 0 ${x + 244} ${feet + 18}V${feet}Z`, dim(stone, 0.3), { line: 3, edge: 2 }) +
    pen.solid(oval(x, feet, 244, 49), stone, { line: 3, edge: 3, paint: pen.bloom(0.5, 0.4, 0.7, lit(stone, 0.6), stone, dim(stone, 0.25)) }) +
    ring(222, dim(stone, 0.35), 3, 0.7) + ring(170, dim(stone, 0.35), 3, 0.7) + marks.join('') + pen.halo(x, feet, 150, air.lamp, 0.5) +
    range(34).map(() => pen.spark(pen.dice.between(0, w), pen.dice.between(edge - 520, feet + 40), pen.dice.between(2, 7), dust, pen.dice.between(0.3, 0.9))).join('') +
    pen.flat(box(0, 0, w, 420), pen.blend(90, '#14123a/0.55', '#14123a/0')) + pen.flat(box(0, feet + 40, w, FEET), pen.blend(90, '#14123a/0', '#14123a/0.75/0.3', '#14123a/0.95'))
  );
}

/** The ground where the team stands above the list of heroes; the lower part lies behind paper. */
export function drawCampground(pen: Pen, w: number, h: number): string {
  const air = AIRS.evening;
  // The edge is fixed from the top here, unlike in `drawHome`, so a taller picture only gains dark
  // ground below.
  const edge = 254;
  const meadow = `M-20 ${edge + 10}Q${w * 0.3} ${edge - 16} ${w * 0.55} ${edge}T${w + 20} ${edge + 6}V${h}H-20Z`;
  // Hills, houses and trees reach a little below the edge, and the meadow painted after them
  // covers their feet. The last fade starts 60 below the edge and darkens quickly.
  return (
    sky(pen, air, w, edge + 60) + lamp(pen, air, w * 0.74, 150, 46) +
    range(4).map((i) => cloud(pen, mix(air.cloud, air.haze, 0.2), w * (0.1 + i * 0.28), 150 + (i % 2) * 42, 170 + i * 20, 0.8)).join('') +
    hills(pen, mix(air.rock, air.haze, 0.5), w, edge + 10, 110) +
    house(pen, 92, edge + 8, 104, { roof: '#3c8a90', floors: 2 }) + house(pen, 640, edge + 8, 92, { roof: '#b8503c', floors: 2 }) +
    [16, 186, 548, 708].map((x, i) => blossom(pen, x, edge + 14, 84 + (i % 2) * 14, i % 2 ? '#f8b0c0' : '#f490a8')).join('') +
    pen.flat(meadow, pen.blend(90, lit(air.green, 0.3), air.green, dim(air.green, 0.5))) +
    pen.stroke(`M-20 ${edge + 10}Q${w * 0.3} ${edge - 16} ${w * 0.55} ${edge}T${w + 20} ${edge + 6}`, lit(air.green, 0.6), 3, 0.6) +
    strew(pen, air.green, w, edge + 18, edge + 110, 40, ['#ffffff', '#ffd76a', '#f7a0b4']) +
    pen.flat(box(0, edge + 60, w, h), pen.blend(90, '#1b1838/0', '#1b1838/0.85/0.12', '#1b1838/0.95'))
  );
}
