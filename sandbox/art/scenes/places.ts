/*
 * Paints whole backgrounds as strings of markup, one painter to a place. A painter gets the pen,
 * the size and the name of a light, reads its colours from AIRS, and joins its pieces from back to
 * front: what comes later in the string covers what came before. Chance comes from pen.dice, while
 * heights and widths are mostly shares of h and w, so that a picture fits different formats. At
 * the end the painters are gathered in one table with those of the sibling modules, and drawPlace
 * calls the right one by name.
 */
import { type Colour, dim, GOLD, INK, lit, mix, PAPER, RANKS, WOOD } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { AIRS, type AirName, airNames } from './airs';
import {
  airship, birds, blossom, cloud, cloudSea, fall, garland, hangingLantern, hills, house, island, lamp, pine, sky,
  strew,
} from './pieces';
import type { Place } from './Place';
import * as rooms from './rooms';
import * as shores from './shores';
import * as wilds from './wilds';

/**
 * Rounds to one decimal, so 12.345 becomes 12.3; it keeps the long route of the chart short in the
 * markup.
 */
const n = (value: number) => Math.round(value * 10) / 10;

/** Islands in the evening, the home of the game. */
export const skyIsles: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  // One group of isles and one airship for about 560 units of width, but at least one: 750 gives
  // 1, 1600 gives 3.
  const many = Math.max(1, Math.round(w / 560));
  // Each isle has its own slot and is shifted only within the middle of it, so chance can't heap
  // them up. At w = 600 there are three slots of 200, and the first isle lies between 40 and 160.
  const far = range(many * 3).map((i) => {
    const x = (w / (many * 3)) * (i + pen.dice.between(0.2, 0.8));
    const y = h * pen.dice.between(0.3, 0.56);
    const size = pen.dice.between(70, 150);
    return island(pen, air, x, y, size, 0.6) +
      (
        pen.dice.chance(0.6)
          ? `<g opacity="0.75">${house(pen, x, y - 4, size * 0.32, { roof: mix('#3f8088', air.haze, 0.5), wall: mix('#f6e3bd', air.haze, 0.45), pillar: mix('#a8443a', air.haze, 0.5), floors: pen.dice.pick([1, 2, 3]) })}</g>`
          : ''
      );
  });
  // Three fifths of these clouds go behind the isles and the rest in front of isles, airships and
  // birds; the two slices in the result must split at the same index, or clouds are lost or drawn
  // twice.
  const drift = range(many * 5).map(
    () =>
      cloud(
        pen, mix(air.cloud, air.haze, 0.3), pen.dice.between(0, w), h * pen.dice.between(0.12, 0.62),
        pen.dice.between(120, 300), 0.7,
      ),
  );
  // The lamp of the sky stands in the middle of a wide picture, but to the right at 900 or less.
  // The sea of clouds comes last, to cover the lower part.
  return (
    sky(pen, air, w, h) + lamp(pen, air, w * (w > 900 ? 0.5 : 0.74), h * 0.17, 78) +
      drift.slice(0, many * 3).join('') + far.join('') +
    range(many).map(
      (i) => airship(pen, (w / many) * (i + 0.28), h * (0.25 + (i % 2) * 0.1), 120, undefined, 0.35, air.haze),
    ).join('') +
      birds(pen, w * 0.4, h * 0.2, dim(air.haze, 0.5)) +
    drift.slice(many * 3).join('') + cloudSea(pen, air.cloud, w, h * 0.74, h * 0.3)
  );
};

/** The title's picture: a great island with the hall above all others. */
export const gate: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const x = w / 2;
  // The height at which the great island lies; its halls, trees and lanterns hang on x and y with
  // fixed offsets, so they move with it but don't shrink in a narrow picture.
  const y = h * 0.6;
  // The isles behind are painted for 1.1 times the height, which moves their sea of clouds from
  // 0.74 to about 0.81 of h. The nearer sea at 0.83 then closes the picture. The size of the great
  // island stops growing at 640, reached at a width of about 744.
  return (
    skyIsles(pen, w, h * 1.1, name) +
    island(pen, air, w * 0.14, h * 0.47, 190, 0.25) +
      house(pen, w * 0.13, h * 0.465, 70, { roof: '#b8503c', floors: 2 }) +
      pine(pen, w * 0.21, h * 0.47, 52, '#4a8f6a') +
    island(pen, air, w * 0.88, h * 0.52, 210, 0.2) +
      house(pen, w * 0.88, h * 0.515, 64, { roof: '#7a5cc0', floors: 3 }) +
      blossom(pen, w * 0.79, h * 0.52, 58, '#f090a8') +
    fall(pen, x + 150, y + 4, 40, 230) + island(pen, air, x, y, Math.min(w * 0.86, 640), 0, 0.46) +
    house(pen, x - 178, y - 8, 86, { roof: '#c2573a' }) + house(pen, x + 178, y - 8, 86, { roof: '#c2573a' }) +
      house(pen, x, y - 10, 232, { roof: '#3c8a90', floors: 3, wide: 0.42 }) +
    blossom(pen, x - 112, y + 10, 104, '#f490a8') + blossom(pen, x + 118, y + 12, 92, '#f7a8b8') +
      pine(pen, x - 250, y + 4, 92, '#4a9a6a') + pine(pen, x + 252, y + 2, 84, '#3f8a6a') +
    garland(pen, x - 232, y - 96, x - 60, y - 128, 4, 13, 22) +
      garland(pen, x + 60, y - 128, x + 232, y - 96, 4, 13, 22) +
    airship(pen, w * 0.26, h * 0.3, 230) + cloudSea(pen, air.cloud, w, h * 0.83, h * 0.22)
  );
};

/** Where teams meet: a wide ground in the lower half, mountains or woods behind. */
export const field: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  // The horizon. Hills, temple, trees, meadow and path all take their height from it, so it can be
  // moved alone.
  const y = h * 0.42;
  const ground = air.green;
  const back = pen.dice.pick(['hills', 'isles', 'temple'] as const);
  // The farther row comes first and takes more haze, 0.72 against 0.45, which makes it look more
  // distant than the lower one in front.
  const rows = [
    hills(pen, mix(air.rock, air.haze, 0.72), w, y, h * 0.2),
    hills(pen, mix(air.rock, air.haze, 0.45), w, y + 20, h * 0.13),
  ];
  // Built even if another background was chosen, so its throws of the dice are made in every case
  // and the choice of background doesn't change how many come before the trees.
  const temple = house(
    pen, w * pen.dice.between(0.3, 0.7), y + 12, 150,
    {
      roof: mix(pen.dice.pick(['#3c8a90', '#b8503c', '#7a5cc0']), air.haze, 0.25), floors: pen.dice.pick([2, 3]),
      wall: mix('#f6e3bd', air.haze, 0.25),
    },
  );
  const isles = island(pen, air, w * 0.22, h * 0.24, 170, 0.5) + island(pen, air, w * 0.78, h * 0.19, 130, 0.6) +
    airship(pen, w * 0.52, h * 0.2, 120, undefined, 0.4, air.haze);
  const tree = pen.dice.pick([pine, blossom]);
  // The comparison is with the function itself: pines take a darker shade of the meadow's own
  // green, while blossom trees throw for one of three colours.
  const leaf = tree === pine ? mix(ground, '#2f6a5a', 0.5) : pen.dice.pick(['#f090a8', '#f0a850', lit(ground, 0.1)]);
  // Five trees stand on the left, from -20 to 148, and four on the right, from w + 20 back to w -
  // 118. The middle stays open for the figures of the foreground and for the path.
  const trees = range(9).map(
    (i) =>
      tree(
        pen, i < 5 ? -20 + i * 42 : w + 20 - (i - 5) * 46, y + 26 + (i % 3) * 12, 110 + (i % 4) * 18,
        mix(leaf, air.haze, 0.12),
      ),
  );
  // Runs 20 beyond the sides and the bottom so that no edge of the shape shows. It is also the
  // clip for the path and the patches of light, which would otherwise spill over the horizon.
  const meadow = `M-20 ${y + 24}Q${w * 0.3} ${y - 14} ${w * 0.55} ${y + 18}T${w + 20} ${y + 10}V${h + 20}H-20Z`;
  // Narrow at the horizon, from 0.44 to 0.5 of the width, and broad at the bottom, from 0.46 to
  // 0.9, which gives the ground its depth.
  const path = `M${w * 0.44} ${y + 10}Q${w * 0.58} ${h * 0.54} ${w * 0.4} ${h * 0.68}T${w * 0.46} ${h + 20}H${w * 0.9}Q${w * 0.74} ${h * 0.82} ${w * 0.66} ${h * 0.68}T${w * 0.5} ${y + 10}Z`;
  // Only the chosen background enters the string, the isles behind the hills and the temple in
  // front of them. Fire and ice get an empty list of flower colours. The last band goes from clear
  // to half dark over the lowest 16 percent.
  return (
    sky(pen, air, w, h * 0.6) + lamp(pen, air, w * pen.dice.between(0.2, 0.8), h * 0.12, 46) +
      range(5).map(
        () =>
          cloud(
            pen, air.cloud, pen.dice.between(0, w), h * pen.dice.between(0.1, 0.3), pen.dice.between(120, 260), 0.8,
          ),
      ).join('') +
    (back === 'isles' ? isles : '') + rows.join('') + (back === 'temple' ? temple : '') +
    pen.flat(meadow, pen.blend(90, lit(ground, 0.32), ground, dim(ground, 0.34))) +
      pen.clip(meadow, pen.flat(path, pen.blend(90, mix(lit(ground, 0.5), PAPER, 0.5), mix(ground, '#d8b483', 0.45)), 0.55) +
      range(6).map((i) => pen.flat(oval(pen.dice.between(0, w), y + 90 + i * (h * 0.09), pen.dice.between(120, 240), 22 + i * 3), i % 2 ? lit(ground, 0.25) : dim(ground, 0.25), 0.28)).join('')) +
    trees.join('') +
      strew(
        pen, ground, w, y + 60, h - 20, 110,
        name === 'fire' || name === 'ice' ? [] : ['#ffffff', '#ffd76a', '#f7a0b4', '#b8a0f0'],
      ) +
    pen.flat(box(0, h * 0.84, w, h * 0.16), pen.blend(90, '#1a1430/0', '#1a1430/0.5'))
  );
};

/**
 * A window with five panes across and six down, so four upright bars and five level ones. The bars
 * are spaced over the inner size, w - 16 by h - 16: a window 120 wide has them 20.8 apart. The
 * frame takes 8 on each side, so w and h must be well above 16.
 */
const lattice = (pen: Pen, x: number, y: number, w: number, h: number) =>
  pen.solid(box(x, y, w, h, 5), '#5c3422', { line: 3, edge: 2 }) +
    pen.flat(box(x + 8, y + 8, w - 16, h - 16), pen.bloom(0.5, 0.5, 0.75, '#fff0b4', '#f6b85e', '#b5603c')) +
  pen.stroke(
    range(4).map((i) => `M${x + 8 + ((w - 16) / 5) * (i + 1)} ${y + 8}v${h - 16}`).join('') +
      range(5).map((i) => `M${x + 8} ${y + 8 + ((h - 16) / 6) * (i + 1)}h${w - 16}`).join(''),
    '#5c3422', 4.5,
  ) +
  pen.solid(star(x + w / 2, y + h / 2, Math.min(w, h) * 0.2, 0.75, 8), '#8a4f2e', { line: 2, edge: 1.4 });

/** A room of wood, lanterns and warm light. */
export const hall: Place = (pen, w, h, name) => {
  // The light has no sky to work on here; it changes the room only through the rock colour mixed
  // into the walls.
  const tint = mix(AIRS[name].rock, '#6a3a2a', 0.72);
  const floor = h * 0.64;
  const cloth = pen.dice.pick(['#b23a34', '#3a6aa8', '#7a4ab0', '#3a8a70']);
  // The seams fan out from the wall to the lower edge to give depth. k runs from -1 to 1: the
  // middle seam at 0 is upright, while the one at 1 goes from w to 1.8 w and so leaves the
  // picture.
  const boards = range(13).map((i) => {
    const k = (i - 6) / 6;
    return pen.stroke(`M${w / 2 + k * w * 0.5} ${floor}L${w / 2 + k * w * 1.3} ${h}`, dim('#a4683e', 0.6), 3, 0.6);
  });
  // The shaft ends 30 below the floor line, behind the stone foot that covers from 6 to 44 below
  // it. Foot and gold bands must therefore be drawn after the shaft.
  const pillar = (x: number) =>
    pen.flat(box(x - 30, 0, 60, floor + 30), pen.blend(0, '#d8604a', '#a8382e', '#5c1c22')) +
      pen.solid(box(x - 38, floor + 6, 76, 38, 8), '#8a7f90', { line: 3, edge: 3 }) +
      [90, floor - 40].map((y) => pen.solid(box(x - 34, y, 68, 22, 4), GOLD, { line: 2.4, edge: 2 })).join('');
  // Each jar stands 22 further right and 20 lower than the one before, so drawing them in this
  // order lets the nearer one overlap.
  const jars = range(3).map(
    (i) =>
      pen.at(
        w * 0.84 + i * 22, floor + 76 + i * 20,
        pen.solid(
          'M0 -46Q16 -42 12 -30Q32 -18 28 4Q22 22 0 22Q-22 22 -28 4Q-32 -18 -12 -30Q-16 -42 0 -46Z',
          ['#7a5040', '#94603c', '#6a4a58'][i] ?? '#7a5040', { edge: 3 },
        ) +
          pen.solid(box(-11, -15, 22, 22, 2), '#d8483c', { line: 1.6, edge: 1 }),
        0, 1.15,
      ),
  );
  // The cross lines of the floor lie 50, 72, 138, 248 and 402 below its edge, with gaps that grow
  // towards the viewer. The pillars come after the carpet, the beam and the hanging cloth cover
  // the tops of the pillars, and the dark rim goes over everything.
  return (
    pen.flat(box(0, 0, w, floor), pen.blend(90, dim(tint, 0.5), tint, lit(tint, 0.18))) +
      range(7).map((i) => pen.stroke(`M0 ${140 + i * 110}H${w}`, dim(tint, 0.5), 3, 0.35)).join('') +
    pen.halo(w / 2, floor * 0.6, w * 0.72, '#ffc46a', 0.6) +
      lattice(pen, w * 0.5 - 150, floor * 0.24, 300, floor * 0.52) +
      lattice(pen, w * 0.02, floor * 0.3, 120, floor * 0.4) +
      lattice(pen, w * 0.98 - 120, floor * 0.3, 120, floor * 0.4) +
    pen.flat(box(0, floor, w, h - floor), pen.blend(90, '#a86a3e', '#7a4630', '#42261f')) + boards.join('') +
      range(5).map((i) => pen.stroke(`M0 ${floor + 50 + i * i * 22}H${w}`, '#4a2a1e', 2, 0.4)).join('') +
    pen.solid(
      `M${w * 0.3} ${floor + 40}H${w * 0.7}L${w * 0.9} ${h + 20}H${w * 0.1}Z`, cloth,
      {
        line: 3, edge: 5,
        inside: pen.stroke(
          `M${w * 0.33} ${floor + 46}L${w * 0.16} ${h}M${w * 0.67} ${floor + 46}L${w * 0.84} ${h}`, GOLD, 8,
        ) +
          range(3).map(
            (i) =>
              pen.solid(
                star(w / 2, floor + 120 + i * 150, 34 + i * 14, 0.7, 8), lit(cloth, 0.25), { line: 0, edge: 2 },
              ),
          ).join(''),
      },
    ) +
    pillar(w * 0.2) + pillar(w * 0.8) + pen.solid(box(-10, 40, w + 20, 56, 4), '#6a3a26', { line: 3, edge: 4 }) +
      pen.solid(
        `M0 96H${w}V110Q${w * 0.9} 190 ${w * 0.8} 112Q${w * 0.65} 176 ${w * 0.5} 112Q${w * 0.35} 176 ${w * 0.2} 112Q${w * 0.1} 190 0 110Z`,
        cloth, { line: 3, edge: 4, inside: pen.stroke(`M0 106H${w}`, GOLD, 6) },
      ) +
    range(4).map((i) => hangingLantern(pen, w * (0.11 + i * 0.26), 236 + (i % 2) * 34, 30)).join('') + jars.join('') +
      pen.flat(box(0, 0, w, h), pen.bloom(0.5, 0.45, 0.78, '#1a0c18/0', '#1a0c18/0.1', '#1a0c18/0.62'))
  );
};

/** What waits at the end of a dungeon, on steps that lead up to it. */
function shrine(pen: Pen, x: number, floor: number, stone: Colour, glow: Colour) {
  // Six steps, each 20 higher and 14 shorter at both ends, so half the width falls from 132 to 62.
  // A step is 22 tall for a rise of 20; the overlap of 2 closes the joints.
  const steps = range(6).map((i) => {
    const half = 132 - i * 14;
    const y = floor - 4 - i * 20;
    return pen.solid(box(x - half, y - 18, half * 2, 22, 2), lit(stone, 0.12 + i * 0.05), { line: 2, edge: 2.4 });
  });
  // The dark stroke of 24 under the stone stroke of 17 leaves a rim of 3.5 on both sides. The
  // eight gems sit on the same oval an eighth of a turn apart (0.785 is about a quarter of pi): i
  // = 0 is at the top, i = 2 at the right.
  const ring = pen.at(x, floor - 250, pen.halo(0, 0, 150, glow, 0.9) + pen.stroke(oval(0, 0, 62, 74), INK, 24) + pen.stroke(oval(0, 0, 62, 74), lit(stone, 0.35), 17) +
    pen.flat(oval(0, 0, 54, 66), pen.bloom(0.5, 0.5, 0.5, '#ffffff', lit(glow, 0.3), dim(glow, 0.55))) +
    range(8).map(
      (i) =>
        pen.at(Math.sin(i * 0.785) * 62, -Math.cos(i * 0.785) * 74, pen.gem(0, 0, 7, glow, { sides: 6, line: 2 })),
    ).join('') +
    pen.stroke('M0 4Q18 -8 8 -22Q-14 -34 -26 -8Q-32 26 2 34Q36 34 34 0', '#ffffff', 6, 0.8));
  // side is -1 or 1 and only moves the figure, which is symmetrical and needs no mirroring.
  const idol = (side: number) =>
    pen.at(
      x + side * 108, floor - 4,
      pen.solid(
        'M-24 0V-16H-18V-70Q-20 -108 0 -112Q20 -108 18 -70V-16H24V0Z', lit(stone, 0.18), { line: 2.6, edge: 3 },
      ) +
        pen.flat(oval(-7, -82, 4, 3), glow) + pen.flat(oval(7, -82, 4, 3), glow) +
        pen.stroke('M-10 -56H10M-10 -44H10', dim(stone, 0.4), 3),
    );
  // The figures come first because the lowest step reaches 132 to each side and so covers the feet
  // of the two that stand at 108.
  return idol(-1) + idol(1) + steps.join('') +
    pen.solid(box(x - 66, floor - 168, 132, 34, 4), lit(stone, 0.3), { line: 2.4, edge: 3 }) + ring;
}

/** Caves, towers from within, mazes. */
export const dungeon: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const stone = mix(air.rock, '#3c3454', 0.55);
  const floor = h * 0.66;
  // One colour for the shrine, the crystals and the shimmer on the floor, thrown once so that they
  // agree.
  const glow = pen.dice.pick(['#58d0ff', '#b878ff', '#ff9a4a', '#6ae8a0']);
  // A wall over the whole picture with an arch cut out. Larger k means nearer, with a wider and
  // higher opening: k = 0.62 puts its left edge at 0.19 w and its top at 0.25 of the floor height.
  // The even-odd rule turns the second outline into a hole whichever way it runs; it is put in by
  // text, so pen.flat has to yield a path element.
  const vault = (k: number, colour: Colour) => {
    const [x, top] = [w * (0.5 - 0.5 * k), floor * (0.56 - 0.5 * k)];
    return pen.flat(
      `M0 0H${w}V${h}H0ZM${x} ${h}V${top + w * 0.3 * k}Q${x} ${top} ${w / 2} ${top}Q${w - x} ${top} ${w - x} ${top + w * 0.3 * k}V${h}Z`,
      colour,
    ).replace('<path', '<path fill-rule="evenodd"');
  };
  // The bricks keep to the outer strips, left of about 0.1 w or right of 0.84 w, so that none
  // hangs in the opening of the arches.
  const bricks = range(26).map(() => {
    const left = pen.dice.chance(0.5);
    const y = pen.dice.between(40, floor);
    return pen.flat(
      box(left ? pen.dice.between(-20, w * 0.1) : pen.dice.between(w * 0.84, w), y, pen.dice.between(40, 84), 26, 5),
      pen.dice.chance(0.5) ? lit(stone, 0.2) : dim(stone, 0.3), 0.5,
    );
  });
  // Each triple holds the shift, the height and the turn of one crystal. The tallest, upright one
  // is last and stands in front of the two that lean outwards.
  const crystals = (x: number, y: number, size: number) =>
    pen.at(
      x, y,
      pen.halo(0, -30, 80, glow, 0.6) +
        [[-18, 44, -20], [16, 50, 18], [0, 74, 0]].map(
          ([px, ph, turn]) =>
            pen.at(
              px ?? 0, 0,
              pen.solid(
                `M-11 0V${-(ph ?? 0) + 14}L0 ${-(ph ?? 0)}L11 ${-(ph ?? 0) + 18}V0Z`, glow,
                { edge: 2, inside: pen.flat('M2 10V-80H20V10Z', dim(glow, 0.4), 0.6) },
              ),
              turn ?? 0,
            ),
        ).join(''),
      0, size,
    );
  const torch = (x: number, y: number) =>
    pen.halo(x, y - 22, 150, '#ffa040', 0.55) + pen.tube(`M${x} ${y + 40}V${y}`, WOOD, 10) +
      pen.flat(
        `M${x} ${y - 56}Q${x + 26} ${y - 20} ${x + 12} ${y}H${x - 12}Q${x - 26} ${y - 20} ${x} ${y - 56}Z`, '#ff8a2c',
      ) +
      pen.flat(
        `M${x} ${y - 34}Q${x + 12} ${y - 14} ${x + 6} ${y}H${x - 6}Q${x - 12} ${y - 14} ${x} ${y - 34}Z`, '#ffe98a',
      );
  // The seams are 60 apart at the wall and 260 at the lower edge. The cross seams lie 16, 62, 160,
  // 310 and 512 below the wall, with growing gaps for the same depth.
  const tiles = range(7).map(
    (i) => pen.stroke(`M${w / 2 + (i - 3) * 60} ${floor}L${w / 2 + (i - 3) * 260} ${h}`, dim(stone, 0.6), 3, 0.6),
  ).join('') +
    range(5).map((i) => pen.stroke(`M0 ${floor + 16 + i * i * 26 + i * 20}H${w}`, dim(stone, 0.6), 3, 0.6)).join('');
  // The shrine comes before the arches and is seen through them. The floor covers the foot of the
  // first arch; the nearer two follow after it, so their lower ends are moved from h up to floor
  // and floor + 60. That works by replacing text: the searched pieces must match, space for space,
  // what vault writes, so change both together.
  return (
    pen.flat(box(0, 0, w, h), dim(stone, 0.6)) + pen.halo(w / 2, floor * 0.62, w * 0.6, glow, 0.85) +
      shrine(pen, w / 2, floor, stone, glow) +
    vault(0.36, dim(stone, 0.3)) +
      pen.flat(box(0, floor, w, h - floor), pen.blend(90, lit(stone, 0.12), dim(stone, 0.2), dim(stone, 0.7))) +
      tiles + pen.flat(oval(w / 2, floor + 90, w * 0.4, 56), glow, 0.16) +
    vault(0.62, stone).replace(`V${h}H0Z`, `V${floor}H0Z`).replaceAll(` ${h}V`, ` ${floor}V`).replaceAll(`V${h}Z`, `V${floor}Z`) +
      vault(0.84, lit(stone, 0.1)).replace(
        `V${h}H0Z`, `V${floor + 60}H0Z`,
      ).replaceAll(` ${h}V`, ` ${floor + 60}V`).replaceAll(`V${h}Z`, `V${floor + 60}Z`) +
    bricks.join('') + torch(w * 0.13, floor * 0.62) + torch(w * 0.87, floor * 0.62) +
      crystals(w * 0.1, floor + 130, 1.2) + crystals(w * 0.9, floor + 190, 1.5) +
    pen.flat(box(0, 0, w, h), pen.bloom(0.5, 0.45, 0.8, '#0c0818/0', '#0c0818/0.1', '#0c0818/0.7'))
  );
};

/** A map on old paper: isles, paths and little flags. */
export const chart: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const sea = mix('#8cc4cc', air.haze, 0.25);
  // One isle for about 130000 square units, but no fewer than six: 1000 by 1300 gives ten.
  const count = Math.max(6, Math.round((w * h) / 130000));
  // Even isles lie on the left and odd ones on the right, one to a row, so the route winds down
  // the map. With six isles the rows go from about 0.11 to 0.89 of the height, clear of both
  // edges.
  const spots = range(count).map(
    (i) =>
      [
        w * (i % 2 ? pen.dice.between(0.6, 0.84) : pen.dice.between(0.16, 0.4)), h * ((i + 0.7) / (count + 0.4)),
      ] as const,
  );
  const waves = range(60).map(
    () =>
      pen.at(
        pen.dice.between(0, w), pen.dice.between(0, h), pen.stroke('M-16 0Q-8 -7 0 0T16 0', lit(sea, 0.6), 3, 0.6),
      ),
  );
  // The first spot only starts the path; each later one adds a curve pulled towards the middle of
  // the map. At h = 1200 with six isles the control point lies about 167 above the goal, near the
  // height of the isle before, which gives the swing.
  const route = `M${spots.map(([x, y], i) => (i ? `Q${w / 2} ${n(y - h / count / 1.2)} ${n(x)} ${n(y)}` : `${n(x)} ${n(y)}`)).join('')}`;
  // The route lies over the isles but under houses and trees, and the dashes are put into its path
  // element by text. Each isle gets a changed copy of air, so the shared entry of AIRS keeps its
  // green. What stands on an isle goes by i % 3: a house, two pines or a blossom tree.
  return (
    pen.flat(box(0, 0, w, h), pen.blend(60, lit(sea, 0.3), sea, dim(sea, 0.2))) + waves.join('') +
    spots.map(
      ([x, y], i) =>
        island(
          pen, { ...air, green: [air.green, '#d8b060', '#8ab4d8', '#c07aa0'][i % 4] ?? air.green }, x, y,
          pen.dice.between(200, 270), 0, 0.28,
        ),
    ).join('') +
    pen.stroke(route, '#fff6dc', 9, 0.9).replace('<path', '<path stroke-dasharray="3 20"') +
    spots.map(
      ([x, y], i) => (
        i % 3 === 0
          ? house(pen, x, y - 6, 74, { roof: pen.dice.pick(['#3c8a90', '#b8503c', '#7a5cc0']), floors: 1 + (i % 2) })
          : i % 3 === 1
          ? pine(pen, x - 26, y - 2, 62, '#3f8a5a') + pine(pen, x + 20, y, 74, '#4a9a60')
          : blossom(pen, x, y, 76, '#f2a0a8')
      ),
    ).join('') +
    range(5).map(
      () =>
        cloud(
          pen, '#fff8ea', pen.dice.chance(0.5) ? pen.dice.between(-20, 90) : pen.dice.between(w - 90, w + 20),
          pen.dice.between(0, h), pen.dice.between(180, 320), 0.85,
        ),
    ).join('') +
    pen.at(
      w - 92, 120,
      pen.solid(oval(0, 0, 44), PAPER, { ink: '#7a4a24', edge: 3 }) +
        pen.solid(star(0, 0, 40, 0.3, 4), '#c8543c', { line: 1.6, edge: 1.6 }) +
        pen.solid(star(0, 0, 20, 0.4, 4, 45), GOLD, { line: 1.4, edge: 1 }),
    )
  );
};

/** A ring for contests, rows of flags around it. */
export const arena: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.46;
  const stone = mix('#d8c3a0', air.haze, 0.25);
  const banner = (x: number, top: number, colour: Colour, size: number) =>
    pen.at(
      x, top,
      pen.tube('M0 -10V150', WOOD, 6) + pen.solid('M3 0H54V92L28 76L3 92Z', colour, { edge: 3 }) +
        pen.solid(star(28, 36, 16, 0.5, 5), GOLD, { line: 2, edge: 1.4 }),
      0, size,
    );
  // Three rows of 30 heads. Dividing by 29 puts the first at 0 and the last at w; every second
  // head sits 6 lower, to break the straight line. Lower rows come later and overlap the upper
  // ones.
  const crowd = range(90).map(
    (i) =>
      pen.ball(
        (i % 30) * (w / 29), y - 96 + Math.floor(i / 30) * 26 + (i % 2) * 6, 10,
        mix(pen.dice.pick([...RANKS]), air.haze, 0.4), 1,
      ),
  );
  // The wall comes after the crowd and hides what reaches below its upper edge, and the sand
  // starts 2 above the foot of the wall so that no gap opens. The ring is 0.54 w to each side, so
  // the picture's edges cut it off.
  return (
    sky(pen, air, w, h * 0.6) + lamp(pen, air, w * 0.5, h * 0.12, 54) +
      hills(pen, mix(air.rock, air.haze, 0.6), w, y - 90, h * 0.18) +
      house(pen, w / 2, y - 96, 190, { roof: '#b8503c', floors: 2, wide: 0.36 }) +
    pen.flat(box(0, y - 116, w, 130), dim(stone, 0.35)) + crowd.join('') +
      pen.solid(
        box(-10, y - 26, w + 20, 56, 0), stone,
        {
          line: 3, edge: 4,
          inside: range(10).map((i) => pen.stroke(`M${(i * w) / 9} ${y - 40}v80`, dim(stone, 0.5), 3, 0.5)).join(''),
        },
      ) +
    range(6).map(
      (i) => banner((w / 6) * (i + 0.28), y - 150, ['#d2463c', '#4c7fd0', '#e8a33a'][i % 3] ?? '#d2463c', 0.85),
    ).join('') +
      pen.flat(box(0, y + 28, w, h - y), pen.blend(90, '#f0cf98', '#d2a066', '#8a5c44')) +
    pen.solid(
      oval(w / 2, h * 0.7, w * 0.54, h * 0.135), '#e4c690',
      {
        line: 4, ink: '#8a5a3a', edge: 7,
        inside: pen.stroke(oval(w / 2, h * 0.7, w * 0.43, h * 0.105), '#c2573a', 9, 0.7) +
          pen.solid(star(w / 2, h * 0.7, 96, 0.55, 8), '#d9a05c', { line: 0, edge: 3 }),
      },
    ) +
    strew(pen, '#d2a066', w, h * 0.54, h - 30, 40, []) +
      pen.flat(box(0, h * 0.84, w, h * 0.16), pen.blend(90, '#1a1430/0', '#1a1430/0.5'))
  );
};

/** A quiet ground behind words and figures: rays, a soft pattern, drifting petals. */
export const backdrop: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  // The colours that follow the question marks step in when a light has fewer than two sky
  // colours.
  const top = mix(air.sky[0] ?? '#22224f', '#1b2047', 0.4);
  const mid = mix(air.sky[1] ?? '#3d3d86', '#4a4a90', 0.4);
  // Fourteen rays from one point at 0.34 of the height, the same centre as the glow. Each is 0.2
  // radians wide in a step of about 0.45, so the gaps are a little wider than the rays. They are h
  // long.
  const beams = range(14).map((i) => {
    const a = (i / 14) * Math.PI * 2;
    return polygon(
      [
        [w / 2, h * 0.34], [w / 2 + Math.cos(a) * h, h * 0.34 + Math.sin(a) * h],
        [w / 2 + Math.cos(a + 0.2) * h, h * 0.34 + Math.sin(a + 0.2) * h],
      ],
    );
  });
  const curls = range(9).map(
    (i) =>
      pen.at(
        pen.dice.between(0, w), h * (0.55 + i * 0.055),
        pen.stroke(
          'M-70 0Q-70 -40 -34 -40Q-6 -40 -6 -18Q-6 -2 -22 -2Q-34 -2 -34 -14M-6 -18Q4 -44 34 -36Q62 -26 56 0',
          lit(mid, 0.35), 4, 0.28,
        ),
        0, pen.dice.between(0.8, 1.6),
      ),
  );
  // The rays are joined into one shape and filled once, very faintly. The clouds step by 0.37 of
  // the width and wrap around, to 0, 0.37, 0.74 and 0.11, which spreads them without a throw.
  return (
    pen.flat(box(0, 0, w, h), pen.bloom(0.5, 0.34, 0.8, lit(mid, 0.2), mid, top)) +
      pen.flat(beams.join(''), '#ffffff', 0.035) + pen.halo(w / 2, h * 0.34, w * 0.6, air.lamp, 0.3) +
      curls.join('') +
    range(4).map(
      (i) => cloud(pen, lit(mid, 0.2), w * ((i * 0.37) % 1), h * (0.62 + i * 0.09), 260 + i * 40, 0.3),
    ).join('') +
      range(26).map(
        () =>
          pen.spark(
            pen.dice.between(0, w), pen.dice.between(0, h * 0.9), pen.dice.between(2, 7), '#fff2c8',
            pen.dice.between(0.25, 0.8),
          ),
      ).join('')
  );
};

/**
 * The spreads take in every value the three modules export, so whatever they export must be a
 * painter with the same parameters. On equal names the later entry wins.
 */
const places = { skyIsles, gate, field, hall, dungeon, chart, arena, backdrop, ...shores, ...wilds, ...rooms };
/**
 * Derived from the table, so a new painter is a valid name at once, and a removed one makes the
 * compiler point at the places that still use it.
 */
export type PlaceName = keyof typeof places;
/**
 * Object.keys is typed as plain strings, hence the cast. A scene whose name fits nothing is
 * guessed from this list, so a new painter can turn up there too.
 */
export const placeNames = Object.keys(places) as PlaceName[];

/**
 * The default is worked out only if air is missing or undefined, as it is when placeOf knows no
 * light; a given light costs no throw.
 */
export function drawPlace(
  pen: Pen, place: PlaceName, width: number, height: number, air: AirName = pen.dice.pick(airNames),
) {
  return places[place](pen, width, height, air);
}
