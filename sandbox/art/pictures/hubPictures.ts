import { GOLD, PAPER } from '../colours';
import { fit } from '../fit';
import { drawFunction } from '../functions';
import { box, Pen } from '../Pen';
import { drawFigure, personOf } from '../people';
import { figure } from '../portraits';
import { embed } from '../raster';
import type { AirName } from '../scenes/airs';
import { placeOf } from '../scenes/placeOf';
import { drawPlace, type PlaceName } from '../scenes/places';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';

const WIDTH = 688;
const HEIGHT = 220;

/** Where each contest is held, and its sign; the one without a number is that of a contest to come. */
const GROUNDS: Readonly<Record<string, readonly [PlaceName, AirName, sign: string]>> = {
  '': ['arena', 'dawn', 'time'], 2: ['deck', 'evening', 'friends'], 3: ['arena', 'evening', 'champion'], 4: ['arena', 'day', 'champion'],
  5: ['snowPass', 'ice', 'medal'], 7: ['bamboo', 'forest', 'weapon'], 8: ['ruins', 'violet', 'stars'],
};

/** The heroes who invite. */
const HOSTS: Readonly<Record<string, string>> = { 1: '1001', 2: '1005', 3: '1010', 4: '1012', 5: '1015', 7: '1020', 8: '1024' };

const TEAM = ['1010', '1015', '1001'];

/** What a contest is known by, so high around the middle of its picture: its sign, or three who fight together. */
function emblem(pen: Pen, sign: string, middle: number, top: number, high: number) {
  if (sign !== 'friends') return pen.at(middle - high / 2, top, fit(pen, drawFunction(pen, sign)), 0, high / 100);
  const size = high * 1.24, left = middle - size / 2, apart = high * 0.5;
  return TEAM.map((no, i) => embed(drawFigure(personOf(no), size, size), [left + (i - 1) * apart, top - 12, size, size], 1.5)).join('');
}

function banner(wish: Wish): Sketch | null {
  const [place, air, sign] = GROUNDS[wish.caught[0] ?? ''] ?? GROUNDS['']!;
  return sketch({ ...wish, hints: {} }, WIDTH, HEIGHT, (pen) => {
    const view = new Pen(pen.dice), scenery = embed(view.svg(720, 1280, drawPlace(view, place, 720, 1280, air)), [0, -330, WIDTH, 1223], 1);
    const shade = pen.flat(box(0, 0, WIDTH, HEIGHT, 0), pen.blend(0, '#1a1030/0.7', '#1a1030/0.1/0.6', '#1a1030/0'));
    const thing = pen.halo(510, 110, 130, '#ffe9a0', 0.85) + emblem(pen, sign, 510, 30, 160);
    return pen.clip(box(0, 0, WIDTH, HEIGHT, 14), scenery + shade) + thing + pen.stroke(box(2, 2, WIDTH - 4, HEIGHT - 4, 13), GOLD, 4);
  }, 1);
}

/** The sign of a contest on its tile; a narrow one shows the middle. */
const SIGNS: Readonly<Record<string, string>> = {
  arena: 'arena', harbour_team: 'friends', deck_team: 'friends', champion: 'champion', adventure: 'explore', league: 'medal', ruins_gate: 'runes',
  snow_peak: 'peaks', star_arena: 'stars', volcano_king: 'power', garden_team: 'lineup', bamboo_king: 'weapon', sky_gate: 'ship',
};

function tile(wish: Wish): Sketch {
  const name = wish.caught[0] ?? '', [width, height] = [688, 196];
  return sketch({ ...wish, hints: {} }, width, height, (pen) => {
    const view = new Pen(pen.dice), [place, air] = placeOf(pen, name);
    const scenery = embed(view.svg(720, 1280, drawPlace(view, place, 720, 1280, air)), [0, -330, width, 1223], 1);
    return pen.clip(box(0, 0, width, height, 0), scenery) + pen.halo(444, 84, 110, '#ffe6a8', 0.8) +
      emblem(pen, SIGNS[name] ?? name, 444, 24, 120);
  }, 1);
}

const letter = (pen: Pen) =>
  pen.solid(box(4, 4, 642, 542, 22), PAPER, { line: 3, edge: 5, paint: pen.blend(90, '#fdf4dc', '#ecd9b4') }) + pen.stroke(box(14, 14, 622, 522, 16), GOLD, 3);

/** A swallow-tailed ribbon. */
const ribbon = (pen: Pen) =>
  pen.solid('M4 6H376L350 42L376 78H4L30 42Z', '#3f6fc0', { line: 3, edge: 4, paint: pen.blend(90, '#6f9fe8', '#2f55a0') });

/** Points that rise, and those that fall. */
const change = (rises: boolean) => (pen: Pen) =>
  pen.solid(rises ? 'M13 2L24 15H17V30H9V15H2Z' : 'M13 30L24 17H17V2H9V17H2Z', rises ? '#4fa83a' : '#d8483c', { line: 2, edge: 2 });

/** What belongs to the hub of the contests, to their records and to invitations. */
export default [
  [/contest_(\w+)\.jpg$/, tile],
  [/img_jingji_mid(\d?)$/, banner],
  [/img_jjcyqh_juese(\d)/, (w) => figure(420, 640, 1.5)({ ...w, caught: [HOSTS[w.caught[0]!] ?? ''] })],
  [/img_jjcyqh_baidi/, (w) => sketch(w, 650, 550, letter)],
  [/img_public_jiantou_([56])/, (w) => sketch(w, 26, 32, change(w.caught[0] === '5'))],
  [/img_jjcyqh_lanke/, (w) => sketch(w, 380, 84, ribbon)],
] satisfies readonly Rule[];
