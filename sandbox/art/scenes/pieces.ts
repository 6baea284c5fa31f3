/*
 * Supplies the building blocks of painted scenes, from sky, clouds and mountains to islands,
 * houses, trees, airships and ground cover. Functions return strings of SVG markup that a caller
 * joins from back to front, since later strings cover earlier ones. Many shapes take their numbers
 * from pen.dice, so adding, dropping or reordering a draw changes what the draws after it receive.
 * Distance is shown by mixing colours towards a haze and thinning outlines. Larger pieces are
 * drawn around 0, 0 and then moved into place by pen.at.
 */
import { type Colour, dim, GOLD, INK, lit, mix, WOOD } from '../colours';
import { box, oval, type Pen, polygon, range } from '../Pen';

/** The light of a scene: what the air does to everything in it. */
export interface Air {
  /** From the top of the sky down. */
  sky: readonly Colour[];
  /** What far things fade into. */
  haze: Colour;
  cloud: Colour;
  /** Leaves and grass. */
  green: Colour;
  rock: Colour;
  /** Colour of the moon or sun. */
  lamp: Colour;
  /**
   * Left out, the sky stays plain and takes no draws from the dice.
   */
  stars?: boolean;
}

/**
 * Rounds to one decimal to keep path text short: 12.345 becomes 12.3. A tiny negative turns into
 * -0, which prints as 0.
 */
const n = (value: number) => Math.round(value * 10) / 10;

export function sky(pen: Pen, air: Air, width: number, height: number) {
  const { dice } = pen;
  // The number of small stars follows the width, so 900 units give 100 of them, while the larger
  // sparks stay at seven. Both keep to the upper part of the sky, and the sparks also keep 20
  // units from the sides.
  const stars = air.stars
    ? range(Math.round(width / 9))
        .map(
          () =>
            pen.flat(
              oval(dice.between(0, width), dice.between(0, height * 0.42), dice.between(0.7, 2)), '#fff8e0',
              dice.between(0.35, 0.95),
            ),
        )
        .join('') +
          range(7).map(
            () =>
              pen.spark(
                dice.between(20, width - 20), dice.between(30, height * 0.32), dice.between(5, 10), '#fffbe8', 0.85,
              ),
          ).join('')
    : '';
  return pen.flat(box(0, 0, width, height), pen.blend(90, ...air.sky)) + stars;
}

export function lamp(pen: Pen, air: Air, x: number, y: number, radius: number) {
  // Each spot is an offset and a radius in fractions of the disc's radius. Nothing clips them, so
  // offset and radius together must stay below 1; the farthest spot reaches about 0.65.
  const spots = [
    [-0.3, -0.2, 0.2], [0.32, 0.1, 0.14], [-0.05, 0.42, 0.17], [0.2, -0.45, 0.1], [-0.5, 0.25, 0.09],
  ] as const;
  return (
    pen.halo(x, y, radius * 3.4, air.lamp, 0.42) + pen.halo(x, y, radius * 1.7, air.lamp, 0.6) +
    pen.flat(oval(x, y, radius), pen.bloom(0.38, 0.34, 0.8, '#fffdf0', air.lamp, mix(air.lamp, air.haze, 0.25))) +
    spots.map(
      ([dx, dy, r]) =>
        pen.flat(oval(x + dx * radius, y + dy * radius, r * radius), mix(air.lamp, air.haze, 0.45), 0.4),
    ).join('')
  );
}

/** The upper line of a cloud: round heads, the highest in the middle. */
function heads(pen: Pen, width: number, height: number, count: number) {
  // Random weights, not widths: dividing by their sum below makes the heads fill the width
  // exactly, whatever the dice give.
  const parts = range(count).map(() => pen.dice.between(0.7, 1.4));
  const sum = parts.reduce((a, b) => a + b, 0);
  let at = 0;
  let last = 0;
  return parts
    .map((part, i) => {
      const dx = (part / sum) * width;
      at += part / sum;
      // The sine lifts the middle heads most. The last head is set to 0 so that the line ends at
      // the height where it began. This also avoids NaN, because rounding can push at just past 1,
      // where the sine is negative and has no real power of 0.8.
      const y = i === count - 1 ? 0 : -(Math.sin(at * Math.PI) ** 0.8) * height * pen.dice.between(0.8, 1.05);
      // The arcs use relative coordinates, so each needs the change in height since the previous
      // end point.
      const dy = y - last;
      last = y;
      // An arc needs a radius of at least half its chord. At 0.56 it stays just above that and
      // gives a nearly half-round head.
      const r = Math.hypot(dx, dy) * 0.56;
      return `a${n(r)} ${n(r)} 0 0 1 ${n(dx)} ${n(dy)}`;
    })
    .join('');
}

/** A cloud that drifts alone; `x` and `y` are the middle of its flat foot. */
export function cloud(pen: Pen, colour: Colour, x: number, y: number, width: number, see = 1) {
  // The heads lead from left to right at height 0, then the underside runs back. With a width of
  // 100 the path goes from -50 to 50, curls down to 44, 7, runs left to -44, 7 and curls up to
  // -50, 0. These offsets must add up, or the outline closes with a visible kink.
  const shape = `M${n(-width / 2)} 0${heads(pen, width, width * 0.24, pen.dice.pick([4, 5, 6]))}a${n(width * 0.05)} ${n(width * 0.05)} 0 0 1 ${n(-width * 0.06)} ${n(width * 0.07)}H${n(-width * 0.44)}a${n(width * 0.05)} ${n(width * 0.05)} 0 0 1 ${n(-width * 0.06)} ${n(-width * 0.07)}Z`;
  // The suffixes after a colour give its opacity and then its place in the blend, so the cloud is
  // bright above and dissolves at its foot.
  const fading = (tone: Colour) =>
    pen.blend(90, lit(tone, 0.6), `${tone}/1/0.45`, `${dim(tone, 0.1)}/0.75/0.72`, `${dim(tone, 0.12)}/0`);
  // A darker copy of the same outline, moved right and down, shades the cloud and leaves a light
  // rim at the upper left. It is clipped to the original outline below because the moved copy
  // sticks out.
  const inner = pen.at(
    width * 0.04, width * 0.07,
    pen.flat(shape, pen.blend(90, `${dim(colour, 0.12)}/0.5`, `${dim(colour, 0.12)}/0/0.7`)),
  );
  const body = pen.flat(shape, fading(colour)) + pen.clip(shape, inner);
  // The opacity sits on the whole group, so body and shading fade together and don't show through
  // each other.
  return `<g opacity="${see}">${pen.at(x, y, body)}</g>`;
}

/** A sea of clouds from rim to rim, standing on the lower edge. */
export function cloudSea(pen: Pen, colour: Colour, width: number, y: number, height: number) {
  // Gives about one large wave per 130 units and at least four: 1300 makes 10, and 300 makes 4
  // instead of 2. It only sets the mean wave width, as the loop below stops by distance.
  const count = Math.max(4, Math.round(width / 130));
  const row = (top: number, tone: Colour, see: number) => {
    let d = `M-60 ${n(top)}`;
    let x = -60;
    // The line starts 60 units before the left edge and runs at least 60 past the right one, which
    // keeps its ends out of sight.
    while (x < width + 60) {
      const w = (width / count) * pen.dice.between(0.6, 1.35);
      const dy = pen.dice.between(-16, 16);
      const r = w * pen.dice.between(0.5, 0.62);
      d += `a${n(r)} ${n(r)} 0 0 1 ${n(w)} ${n(dy)}`;
      // The small arc takes back the height change of the large one, so each wave returns to top
      // and the row cannot drift.
      d += `a${n(w * 0.2)} ${n(w * 0.2)} 0 0 1 ${n(w * 0.22)} ${n(-dy)}`;
      // Must match the two arcs above, which advance w and 0.22 w.
      x += w * 1.22;
    }
    // Uses the outer y rather than top, so the three rows share one lower edge although they begin
    // at different heights.
    d += `V${y + height}H-60Z`;
    return `<g opacity="${see}">${pen.flat(d, pen.blend(90, lit(tone, 0.5), tone, mix(tone, colour, 0.5)))}${pen.stroke(d, lit(tone, 0.8), 3, 0.4)}</g>`;
  };
  // From back to front: each row starts lower, is lighter and lets less through than the one
  // behind it.
  return row(y, dim(colour, 0.14), 0.8) + row(y + height * 0.3, colour, 0.92) +
    row(y + height * 0.62, lit(colour, 0.2), 1);
}

/** Mountains in one plane of the distance. */
export function hills(pen: Pen, colour: Colour, width: number, foot: number, height: number, steep = true) {
  // Sets the spacing, not the number of peaks: the loop includes both ends and so makes one more.
  const count = Math.max(3, Math.round(width / 190));
  const points: [number, number][] = [[-80, foot]];
  const peaks: [number, number, number][] = [];
  for (let i = 0; i <= count; i++) {
    // The shift is at most a quarter of the spacing. The valley half a spacing further on
    // therefore cannot pass the next peak, and the ridge does not fold back between peaks.
    const x = ((i + pen.dice.between(-0.25, 0.25)) / count) * width;
    const top = foot - height * pen.dice.between(0.55, 1);
    // The third value sizes the shading of this peak. It is drawn even for soft hills, which
    // ignore it, so both styles use the same number of draws.
    peaks.push([x, top, height * pen.dice.between(0.5, 0.8)]);
    points.push([x, top], [x + width / count / 2, foot - height * pen.dice.between(0.12, 0.35)]);
  }
  points.push([width + 80, foot]);
  // Both outlines go 400 below the foot, to fill the ground under the ridge. In the soft one,
  // slice(1) makes points[i] the previous point, and the control point lies halfway across at the
  // higher of the two: from 0, 100 to 100, 60 it is 50, 60.
  const smooth = steep
    ? polygon([...points, [width + 80, foot + 400], [-80, foot + 400]])
    : `M-80 ${foot}${points.slice(1).map(([x, y], i) => `Q${n((points[i]?.[0] ?? 0) * 0.5 + x * 0.5)} ${n(Math.min(y, points[i]?.[1] ?? y))} ${n(x)} ${n(y)}`).join('')}V${foot + 400}H-80Z`;
  // Steep peaks get a dark right flank and a pale zigzag cap, scaled by h. Flanks can reach beyond
  // the ridge line, so the result is clipped to it below.
  const shade = steep
    ? peaks.map(
      ([x, y, h]) =>
        pen.flat(
          polygon([[x, y], [x + h * 0.75, y + h * 1.3], [x + h * 0.1, y + h * 1.5], [x - h * 0.08, y + h * 0.5]]),
          dim(colour, 0.28), 0.5,
        ) +
          pen.flat(
            polygon(
              [
                [x, y], [x - h * 0.16, y + h * 0.26], [x - h * 0.03, y + h * 0.2], [x + h * 0.1, y + h * 0.3],
                [x + h * 0.17, y + h * 0.24],
              ],
            ),
            lit(colour, 0.6), 0.75,
          ),
    ).join('')
    : '';
  return pen.flat(smooth, pen.blend(90, lit(colour, 0.18), colour, mix(colour, lit(colour, 0.4), 0.5))) +
    pen.clip(smooth, shade);
}

/** An island in the air; `x` and `y` are the middle of its meadow. */
export function island(pen: Pen, air: Air, x: number, y: number, width: number, far = 0, deep = 0.5) {
  // A far of 0 keeps the island's own colours, and larger values drown them in haze. The green
  // fades a little less than the rock.
  const rock = mix(air.rock, air.haze, far);
  const green = mix(air.green, air.haze, far * 0.9);
  // The outline is 3 wide near by, 1 at a far of 0.5 and gone from 0.75 on.
  const line = Math.max(0, 3 - far * 4);
  const h = width * deep;
  const w = width / 2;
  // Seven evenly spaced centres, from about -0.8 w to 0.8 w, with the fourth at 0.
  const teeth = range(7).map((i) => [-w * 0.93 + (i + 0.5) * ((w * 1.86) / 7), 0] as const);
  const under: [number, number][] = [[-w * 0.97, 4]];
  teeth.forEach(([tx], i) => {
    // The rock hangs deepest in the middle and reaches only about 0.29 of h at the outermost
    // teeth, before the random factor. Math.abs is needed because a negative number to the power
    // 1.5 is NaN.
    const down = h * (1 - Math.abs(tx / w) ** 1.5) * pen.dice.between(0.75, 1.05);
    // Each tooth adds a tip and a shallower shoulder to its right. The shoulder, at 0.1 w, ends
    // before the next tip at about 0.22 w, so the points run from left to right.
    under.push([tx - w * 0.05, down], [tx + w * 0.1, down * pen.dice.between(0.72, 0.9) + (i === 6 ? -6 : 0)]);
  });
  under.push([w * 0.97, 4]);
  const cliff = polygon(under);
  // Leaves out the two rim points. Tips and shoulders alternate in the list, so even entries
  // become light faces and odd ones dark. The faces begin at -4, where the grass painted later
  // covers their upper ends.
  const facets = under.slice(1, -1).map(
    ([px, py], i) =>
      pen.flat(
        polygon(
          [[px, py + 10], [px * 0.8 + (i % 2 ? 14 : -10), -4], [px * 0.8 + w * 0.13, -4], [px + w * 0.09, py * 0.7]],
        ),
        i % 2 ? dim(rock, 0.35) : lit(rock, 0.22), 0.55,
      ),
  ).join('');
  // Each drip goes down and comes back up by the same drop while moving one step, so fourteen of
  // them cross the full width and end at height 0.
  const lip = range(14).map(() => {
    const step = (w * 2) / 14;
    // The drip length grows with the island: at a width of 252 the factor is 1 and drips measure 4
    // to 15.
    const drop = pen.dice.between(4, 15) * (width / 420 + 0.4);
    return `q${n(step * 0.12)} ${n(drop)} ${n(step * 0.5)} ${n(drop)}t${n(step * 0.5)} ${n(-drop)}`;
  });
  const depth = width * 0.105;
  const meadow = `M${n(-w)} 0C${n(-w)} ${n(-depth * 1.3)} ${n(w)} ${n(-depth * 1.3)} ${n(w)} 0`;
  // Such a curve rises to three quarters of its control height. The cap therefore peaks at 1.05
  // depth and the lighter meadow at about 0.98, which leaves a narrow darker rim behind it.
  const cap = `M${n(-w)} 0${lip.join('')}C${n(w)} ${n(-depth * 1.4)} ${n(-w)} ${n(-depth * 1.4)} ${n(-w)} 0Z`;
  const tufts = range(Math.round(width / 26)).map(() => {
    const tx = pen.dice.between(-w * 0.8, w * 0.8);
    // The bracket follows the curve of the meadow: full depth in the middle, only 0.36 of it at
    // 0.8 w, so tufts near the sides don't stand in the air.
    const ty = pen.dice.between(-depth * 0.75, 0) * (1 - (tx / w) ** 2);
    return pen.stroke(
      `M${n(tx - 4)} ${n(ty - 5)}L${n(tx)} ${n(ty)}L${n(tx + 1)} ${n(ty - 7)}M${n(tx)} ${n(ty)}L${n(tx + 6)} ${n(ty - 5)}`,
      pen.dice.chance(0.5) ? lit(green, 0.35) : dim(green, 0.25), 2, 0.7,
    );
  });
  // The rock goes first, so that the grass and its drips hang over the upper edge of the cliff.
  return pen.at(
    x,
    y,
    pen.solid(
      cliff, rock,
      {
        line, ink: dim(rock, 0.7), edge: Math.max(2, width / 90), relief: 0.4,
        inside: facets + pen.flat(box(-w, -10, width, h * 0.3), pen.blend(90, `${dim(rock, 0.6)}/0.5`, `${dim(rock, 0.6)}/0`)),
      },
    ) +
      pen.solid(
        cap, green,
        {
          line, ink: dim(green, 0.72), edge: Math.max(2, width / 100), relief: 0.4,
          paint: pen.blend(70, lit(green, 0.38), green, dim(green, 0.3)),
          inside: pen.flat(meadow, lit(green, 0.2), 0.4) + tufts.join(''),
        },
      ),
  );
}

/** Water that falls from an island's rim. */
export function fall(pen: Pen, x: number, y: number, width: number, height: number) {
  // The water spreads from width at the rim to one and a half times that at its foot, where it
  // turns clear. Four white threads of random length start at even distances across it.
  return pen.flat(
    `M${x - width / 2} ${y}Q${x} ${y - 6} ${x + width / 2} ${y}L${x + width * 0.75} ${y + height}H${x - width * 0.75}Z`,
    pen.blend(90, '#e9fbff/0.95', '#a9dcf4/0.8', '#dff4ff/0'),
  ) +
    range(4).map(
      (i) =>
        pen.stroke(
          `M${n(x - width * 0.3 + (i * width) / 5)} ${y + 4}V${y + height * pen.dice.between(0.45, 0.8)}`, '#ffffff',
          2, 0.7,
        ),
    ).join('');
}

/**
 * Only the roof colour is required; house fills in the rest, with one lit floor.
 */
export interface HouseLook {
  roof: Colour;
  wall?: Colour;
  pillar?: Colour;
  floors?: number;
  /** Width of the lowest floor against its height. */
  wide?: number;
  /** No light burns in it. */
  isDark?: boolean;
}

/** One roof with raised corners, its eaves at height 0. */
function roof(pen: Pen, width: number, height: number, colour: Colour, gable: boolean) {
  const w = width / 2;
  // Half the length of the ridge. The topmost roof gets the shorter one and so looks steeper.
  const top = gable ? w * 0.36 : w * 0.5;
  const d = `M${n(-w * 1.16)} ${n(-height * 0.2)}Q${n(-w * 0.8)} ${n(-height * 0.12)} ${n(-top)} ${n(-height)}H${n(top)}Q${n(w * 0.8)} ${n(-height * 0.12)} ${n(w * 1.16)} ${n(-height * 0.2)}Q${n(w * 1.06)} ${n(height * 0.08)} ${n(w * 0.82)} ${n(height * 0.14)}Q0 ${n(height * 0.24)} ${n(-w * 0.82)} ${n(height * 0.14)}Q${n(-w * 1.06)} ${n(height * 0.08)} ${n(-w * 1.16)} ${n(-height * 0.2)}Z`;
  const tiles = range(13).map((i) => {
    // Runs from -1 to 1 across the thirteen lines. Each starts at k times the ridge and ends at k
    // times the eaves, so they fan out from a straight middle line.
    const k = (i - 6) / 6;
    return pen.stroke(
      `M${n(k * top)} ${n(-height)}Q${n(k * w * 0.62)} ${n(-height * 0.25)} ${n(k * w)} ${n(height * 0.2)}`,
      dim(colour, 0.5), width * 0.011, 0.6,
    );
  });
  // Follows the eaves just inside the outline. It is stroked twice below, broad and dark and then
  // narrow and light, to make a gold band with a dark border.
  const rim = `M${n(-w * 1.13)} ${n(-height * 0.17)}Q${n(-w * 0.98)} ${n(height * 0.06)} ${n(-w * 0.8)} ${n(height * 0.1)}Q0 ${n(height * 0.21)} ${n(w * 0.8)} ${n(height * 0.1)}Q${n(w * 0.98)} ${n(height * 0.06)} ${n(w * 1.13)} ${n(-height * 0.17)}`;
  return (
    pen.solid(d, colour, { line: 2.6, edge: Math.max(2, width / 70), inside: tiles.join('') }) +
      pen.stroke(rim, dim(GOLD, 0.35), width * 0.032) + pen.stroke(rim, lit(GOLD, 0.1), width * 0.017) +
    pen.solid(
      box(-top - width * 0.02, -height - width * 0.025, top * 2 + width * 0.04, width * 0.045, 3), lit(colour, 0.15),
      { line: 2, edge: 1.4 },
    ) +
    [-1, 1].map((side) => pen.ball(side * w * 1.15, -height * 0.24, width * 0.018, GOLD, 1.6)).join('')
  );
}

/** A house or tower; `x` and `y` are the middle of its threshold. */
export function house(pen: Pen, x: number, y: number, width: number, look: HouseLook) {
  const { roof: tiles, wall = '#f6e3bd', pillar = '#a8443a', floors = 1, wide = 0.5, isDark } = look;
  let body = pen.solid(
    box(-width * 0.56, -width * 0.05, width * 1.12, width * 0.07, 3), '#a99b9c', { line: 2.4, edge: 2 },
  );
  // foot and w carry the state from floor to floor: the height where the next wall stands,
  // negative because up is minus, and that floor's width.
  let foot = -width * 0.05;
  let w = width;
  for (let floor = 0; floor < floors; floor++) {
    // Upper floors are lower in proportion as well as narrower. For a width of 100 and wide at
    // 0.5, the ground floor is 50 high and the next, 72 wide, about 22.
    const h = w * (floor ? wide * 0.62 : wide);
    // The ground floor needs an odd number of cells, because the filter below empties cell 2, the
    // middle one, for the door.
    const cells = floor ? 3 : 5;
    const room = (w * 0.92) / cells;
    const windows = range(cells)
      .filter((i) => floor || i !== 2)
      .map((i) => {
        // A window fills 60 per cent of its cell, with a fifth free on either side.
        const [left, top, ww, hh] = [-w * 0.46 + i * room + room * 0.2, foot - h * 0.72, room * 0.6, h * 0.44];
        return pen.flat(box(left - 2, top - 2, ww + 4, hh + 4, 2), dim(pillar, 0.4)) +
          pen.flat(box(left, top, ww, hh), isDark ? '#232a56' : pen.bloom(0.5, 0.6, 0.8, '#fff6b8', '#ffcf62', '#e88f3a')) +
          pen.stroke(
            `M${n(left + ww / 2)} ${n(top)}v${n(hh)}M${n(left)} ${n(top + hh / 2)}h${n(ww)}`, dim(pillar, 0.4), 1.6,
          );
      });
    // The door is centred on 0 and 0.92 of a cell wide, so it fits the cell that has no window.
    const door = floor
      ? ''
      : pen.solid(
        `M${n(-room * 0.46)} ${foot}V${n(foot - h * 0.56)}Q0 ${n(foot - h * 0.86)} ${n(room * 0.46)} ${n(foot - h * 0.56)}V${foot}Z`,
        '#7a3e22',
        {
          line: 2.4, ink: dim(pillar, 0.5), edge: 2,
          inside: pen.flat(box(-1, foot - h, 2, h), INK, 0.7) + pen.ball(-5, foot - h * 0.28, 2.4, GOLD, 0) +
            pen.ball(5, foot - h * 0.28, 2.4, GOLD, 0),
        },
      );
    // One post more than there are cells, so that each cell has a post on both sides.
    const posts = range(cells + 1).map(
      (i) =>
        pen.flat(
          box(-w * 0.46 + i * room - w * 0.016, foot - h, w * 0.032, h),
          pen.blend(0, lit(pillar, 0.3), pillar, dim(pillar, 0.4)),
        ),
    );
    body +=
      pen.solid(
        box(-w * 0.48, foot - h, w * 0.96, h, 2), wall,
        {
          line: 2.4, edge: 2.4,
          inside: pen.flat(box(-w, foot - h, w * 2, h * 0.3), dim(wall, 0.5), 0.45) + posts.join(''),
        },
      ) +
        windows.join('') + door;
    foot -= h;
    // The roof sits 0.03 w below the top of the wall to hide the join. Only the last one is tall
    // and has the short ridge.
    body += pen.at(
      0, foot + w * 0.03, roof(pen, w * 1.22, w * (floor === floors - 1 ? 0.36 : 0.2), tiles, floor === floors - 1),
    );
    // Climbs less than the roof's ridge, which lies 0.17 w above the wall, so the next wall,
    // painted afterwards, overlaps the roof and leaves no gap.
    foot -= w * 0.15;
    w *= 0.72;
  }
  // By now w is already reduced for a floor that doesn't come, and the factors count on that. With
  // one floor, a width of 100 and wide at 0.5, foot is -70 and w is 72, so top is -91.6, just
  // above the ridge beam, which ends near -91.
  const top = foot - w * (floors > 1 ? 0.32 : 0.3);
  return pen.at(
    x, y,
    body + pen.ball(0, top, width * 0.026, GOLD, 2) +
      pen.solid(
        `M${n(-width * 0.014)} ${n(top - width * 0.02)}L0 ${n(top - width * 0.11)}L${n(width * 0.014)} ${n(top - width * 0.02)}Z`,
        GOLD, { line: 1.8, edge: 1 },
      ),
  );
}

export function pine(pen: Pen, x: number, y: number, size: number, colour: Colour) {
  // Middle, foot and half width of each pad in fractions of size, listed from the bottom up so
  // that higher pads cover lower ones.
  const pads = [[-0.32, -0.42, 0.32], [0.3, -0.56, 0.3], [-0.14, -0.76, 0.32], [0.1, -0.98, 0.24]] as const;
  return pen.at(x, y, pen.tube(`M0 0Q${n(size * 0.06)} ${n(-size * 0.3)} ${n(-size * 0.04)} ${n(-size * 0.55)}T${n(size * 0.06)} ${n(-size * 0.95)}`, '#7a4c32', size * 0.085, 2) +
    pads.map(([px, py, r]) => pen.solid(`M${n((px - r) * size)} ${n(py * size)}q${n(r * size * 0.2)} ${n(-r * size * 0.55)} ${n(r * size * 0.7)} ${n(-r * size * 0.5)}q${n(r * size * 0.35)} ${n(-r * size * 0.3)} ${n(r * size * 0.8)} 0q${n(r * size * 0.5)} 0 ${n(r * size * 0.5)} ${n(r * size * 0.5)}q${n(-r * size)} ${n(r * size * 0.24)} ${n(-r * size * 2)} 0Z`, colour, { line: 2, ink: dim(colour, 0.7), edge: 2.4, relief: 0.5 })).join(''));
}

export function blossom(pen: Pen, x: number, y: number, size: number, colour: Colour) {
  const balls = [
    [-0.3, -0.62, 0.26], [0.28, -0.6, 0.25], [0, -0.56, 0.24], [-0.14, -0.86, 0.27], [0.16, -0.88, 0.24],
  ] as const;
  // All the ovals form one path, so they can be outlined together. The filled balls then cover the
  // inner lines, and just the outer contour of the crown stays visible.
  const crown = balls.map(([bx, by, r]) => oval(bx * size, by * size, r * size, r * size * 0.88)).join('');
  const petals = range(16).map(
    () =>
      pen.flat(
        oval(pen.dice.between(-0.48, 0.46) * size, pen.dice.between(-1.04, -0.42) * size, size * 0.022), '#ffffff',
        0.75,
      ),
  );
  return pen.at(x, y, pen.tube(`M0 0Q${n(-size * 0.05)} ${n(-size * 0.25)} 0 ${n(-size * 0.5)}M0 ${n(-size * 0.3)}L${n(size * 0.2)} ${n(-size * 0.55)}`, '#7a4c42', size * 0.09, 2) +
    pen.stroke(crown, dim(colour, 0.7), 5) + balls.map(([bx, by, r]) => pen.flat(oval(bx * size, by * size, r * size, r * size * 0.88), pen.bloom(0.34, 0.28, 0.85, lit(colour, 0.6), colour, dim(colour, 0.26)))).join('') + petals.join(''));
}

export function hangingLantern(pen: Pen, x: number, y: number, size: number, colour: Colour = '#e2483a') {
  // The middle of the lantern is at x, y and its cord begins 1.3 sizes above. The glow goes first,
  // to stay behind the body.
  return pen.at(x, y, pen.halo(0, 0, size * 2.2, '#ffbe5c', 0.55) + pen.stroke(`M0 ${n(-size * 1.3)}V${n(-size * 0.6)}M0 ${n(size * 0.7)}V${n(size * 1.4)}`, '#f0b040', 2.4) +
    pen.solid(
      oval(0, 0, size * 0.78, size * 0.62), colour,
      {
        line: 2, edge: 1.6, paint: pen.bloom(0.5, 0.5, 0.6, '#fff2b0', lit(colour, 0.15), dim(colour, 0.2)),
        inside: pen.stroke(
          `M0 ${-size}Q${n(-size * 0.7)} 0 0 ${size}M0 ${-size}Q${n(size * 0.7)} 0 0 ${size}`, dim(colour, 0.4), 1.4,
          0.6,
        ),
      },
    ) +
    pen.solid(box(-size * 0.3, -size * 0.74, size * 0.6, size * 0.18, 2), GOLD, { line: 1.6, edge: 1 }) + pen.solid(box(-size * 0.3, size * 0.56, size * 0.6, size * 0.18, 2), GOLD, { line: 1.6, edge: 1 }));
}

/** Lanterns on a rope between two points. */
export function garland(
  pen: Pen, x1: number, y1: number, x2: number, y2: number, count: number, size: number, sag = 60,
) {
  // A point on the rope, with t from 0 to 1. The sine is 0 at both ends and 1 in the middle, so
  // the rope meets its two points and hangs lowest by the full sag.
  const at = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + Math.sin(t * Math.PI) * sag] as const;
  const rope = `M${range(13).map((i) => at(i / 12).map(n).join(' ')).join('L')}`;
  return pen.stroke(rope, '#4a2a20', 3) + range(count).map((i) => {
    // Lanterns hang in the middle of equal shares, so none sits at an end: four of them hang at
    // 1/8, 3/8, 5/8 and 7/8.
    const [x, y] = at((i + 0.5) / count);
    // Lowered by 1.3 sizes, the length of the cord above the lantern's middle, so that the cord
    // starts on the rope. Both numbers must change together.
    return hangingLantern(pen, x, y + size * 1.3, size);
  }).join('');
}

/** An airship with a sail, flying to the right. */
export function airship(
  pen: Pen, x: number, y: number, size: number,
  colours: readonly [hull: Colour, sail: Colour] = ['#a05a34', '#f2e3c0'], far = 0, haze: Colour = '#8a6fa0',
) {
  const hull = mix(colours[0], haze, far);
  const sail = mix(colours[1], haze, far);
  const gold = mix(GOLD, haze, far);
  // Outlines thin with distance but stop at 0.8, so a far ship keeps its contour.
  const line = Math.max(0.8, 3 - far * 3);
  const rib = range(6).map(
    (i) => pen.stroke(`M${-70 + i * 28} -8Q${-66 + i * 26} 20 ${-46 + i * 18} 48`, dim(hull, 0.5), 2, 0.6),
  ).join('');
  // Draws a mast at px with its height h and its sail about w to each side. The battens inside are
  // placed by fractions of h, so they suit both masts.
  const mast = (px: number, h: number, w: number) =>
    pen.tube(`M${px} 0V${-h}`, mix(WOOD, haze, far), 5, line * 0.7) +
    pen.solid(
      `M${px - w} ${-h + 6}Q${px} ${-h - 6} ${px + w} ${-h + 6}Q${px + w * 1.3} ${-h * 0.55} ${px + w * 0.9} ${-16}Q${px} ${-28} ${px - w * 0.9} ${-16}Q${px - w * 0.7} ${-h * 0.5} ${px - w} ${-h + 6}Z`,
      sail,
      {
        line, edge: 3,
        inside: range(4).map(
          (i) =>
            pen.stroke(
              `M${px - w * 1.4} ${-h * (0.3 + i * 0.18)}Q${px} ${-h * (0.36 + i * 0.18)} ${px + w * 1.4} ${-h * (0.3 + i * 0.18)}`,
              dim(sail, 0.4), 2, 0.6,
            ),
        ).join('') +
          pen.flat(oval(px + w * 0.1, -h * 0.55, w * 0.34), mix('#d2463c', haze, far), 0.85),
      },
    );
  // The hull follows the masts to cover their feet. The drawing runs from -132 to 140 and is
  // scaled by size / 250, so a size of 250 leaves it as it is. Lanterns appear only while far is
  // below 0.5; their colours take no haze.
  return pen.at(
    x,
    y,
    pen.solid('M-96 -10L-132 -34L-104 -40L-78 -16Z', sail, { line, edge: 2 }) + mast(-36, 104, 34) +
      mast(34, 128, 40) + pen.solid('M74 -10L140 -52L92 -16Z', sail, { line, edge: 2 }) +
      pen.solid(
        'M-104 -34L-78 -14H70L116 -38Q104 34 40 48H-36Q-96 40 -104 -34Z', hull,
        { line, edge: 4.4, inside: rib + pen.flat('M-120 -30L-78 -6H72L120 -30V-20L76 6H-80L-120 -18Z', gold) },
      ) +
      range(5).map(
        (i) => pen.flat(oval(-52 + i * 26, 22, 5.6), dim(hull, 0.7)) + pen.flat(oval(-52 + i * 26, 22, 4), '#ffd978'),
      ).join('') +
      (far < 0.5 ? hangingLantern(pen, -98, -2, 10) + hangingLantern(pen, 104, 4, 10) : ''),
    0,
    size / 250,
  );
}

/** Stones, tufts and flowers strewn over a ground. */
export function strew(
  pen: Pen, colour: Colour, width: number, top: number, bottom: number, count: number, flowers: readonly Colour[],
) {
  return range(count)
    .map(() => {
      const y = pen.dice.between(top, bottom);
      const x = pen.dice.between(0, width);
      // Things lower down are nearer and so larger: 0.6 at top, 1.15 halfway and 1.7 at bottom.
      // The two bounds must differ, or this divides by zero.
      const size = 0.6 + ((y - top) / (bottom - top)) * 1.1;
      // One draw decides the kind: below 0.14 a stone, below 0.4 a flower, otherwise a tuft.
      // Without flower colours the middle range turns into light tufts.
      const kind = pen.dice.next();
      if (kind < 0.14) return pen.at(
        x, y,
        pen.solid('M-14 4Q-12 -9 0 -10Q14 -8 16 4Q0 9 -14 4Z', '#a29aa6', { line: 1.8, ink: '#5a4a64', edge: 2 }), 0,
        size,
      );
      if (kind < 0.4 && flowers.length) {
        const petal = pen.dice.pick(flowers);
        // Five petals, 1.257 radians or a fifth of a turn apart, around the top of the stem.
        return pen.at(
          x, y,
          pen.stroke('M0 0Q1 -6 0 -10', dim(colour, 0.4), 1.8) +
            range(5).map(
              (i) => pen.flat(oval(Math.cos(i * 1.257) * 3, -11 + Math.sin(i * 1.257) * 3, 2.2), petal),
            ).join('') +
            pen.flat(oval(0, -11, 1.8), '#ffe08a'),
          0, size,
        );
      }
      return pen.at(
        x, y,
        pen.stroke(
          'M-7 -8Q-4 -5 0 0Q0 -7 1 -12M0 0Q4 -5 8 -8', kind < 0.7 ? lit(colour, 0.35) : dim(colour, 0.3), 2.2, 0.8,
        ),
        0, size,
      );
    })
    .join('');
}

/** Planks that run away from whoever stands on them. */
export function boards(pen: Pen, width: number, top: number, bottom: number, colour: Colour) {
  // Neighbouring seams are 0.075 of the width apart at the top and 0.21 at the bottom, which makes
  // the floor seem to recede.
  const seams = range(15).map((i) => pen.stroke(`M${n(width / 2 + (i - 7) * width * 0.075)} ${n(top)}L${n(width / 2 + (i - 7) * width * 0.21)} ${n(bottom)}`, dim(colour, 0.55), 3.4, 0.65));
  // Goes through thirteen rows twice, so each row gets two plank ends. Squaring k crowds the rows
  // towards the far edge.
  const ends = range(26).map((i) => {
    const k = (i % 13) / 13;
    // Stepping by 5 within 14 scatters the ends over planks -7 to 6: the first falls on -7, the
    // next on -2. The two ends of a row always differ.
    const [y, plank] = [top + k * k * (bottom - top) + 12, ((i * 5) % 14) - 7];
    // Repeats the seams' spacing at this height, from 0.075 to 0.075 + 0.135 = 0.21, so an end
    // spans exactly one plank. Change it together with the seams.
    const step = width * (0.075 + ((y - top) / (bottom - top)) * 0.135);
    return pen.stroke(`M${n(width / 2 + plank * step)} ${n(y)}h${n(step)}`, dim(colour, 0.55), 3, 0.65);
  });
  return pen.flat(box(-10, top, width + 20, bottom - top + 10), pen.blend(90, lit(colour, 0.25), colour, dim(colour, 0.45))) + seams.join('') + ends.join('');
}

/** What floats in the air: snow, sparks, petals. */
export const motes = (pen: Pen, width: number, height: number, count: number, colours: readonly Colour[], size: number) =>
  range(count).map(() =>
    pen.flat(oval(pen.dice.between(0, width), pen.dice.between(0, height), pen.dice.between(size * 0.3, size)), pen.dice.pick(colours), pen.dice.between(0.4, 0.95))).join('');

/** The lower edge lies in shade, so that what stands on it can be read. */
export const dusk = (pen: Pen, width: number, height: number) =>
  pen.flat(box(0, height * 0.84, width, height * 0.16), pen.blend(90, '#1a1430/0', '#1a1430/0.5'));

/**
 * The third bird flies highest, at y, and the outer two 18 lower, as the double minus adds. Each
 * is 8 per cent smaller than the first, times its place in the row.
 */
export const birds = (pen: Pen, x: number, y: number, colour: Colour) =>
  range(5).map(
    (i) =>
      pen.at(
        x + i * 24 + (i % 2) * 10, y - Math.abs(i - 2) * -9,
        pen.stroke('M-8 -3Q-4 -7 0 0Q4 -7 8 -3', colour, 2.4, 0.7), 0, 1 - i * 0.08,
      ),
  ).join('');

/** A mountain that glows within. */
export const volcanoPeak = (pen: Pen, x: number, y: number, size: number) =>
  pen.at(
    x, y,
    pen.halo(0, -0.86 * size, size * 0.8, '#ff7a2c', 0.9) +
      [0.16, -0.1, 0.06].map((dx, i) => cloud(pen, '#7a4048', dx * size, -size * (1 + i * 0.22), size * (0.5 + i * 0.24), 0.7)).join('') +
      pen.solid(`M${-size * 0.72} 0Q${-size * 0.26} ${-size * 0.3} ${-size * 0.15} ${-size * 0.86}H${size * 0.15}Q${size * 0.26} ${-size * 0.3} ${size * 0.72} 0Z`, '#6a3040', {
        line: 2, ink: '#3a1626', edge: 3,
        inside: [-0.09, 0.05].map((dx, i) => pen.flat(`M${(dx - 0.05) * size} ${-size * 0.9}Q${dx * size * 2} ${-size * 0.5} ${dx * size * 3 - 12} ${-size * (0.2 - i * 0.1)}Q${dx * size * 3 + 12} ${-size * 0.45} ${(dx + 0.06) * size} ${-size * 0.9}Z`, pen.blend(90, '#fff0a0', '#ff8a30', '#d83c28'))).join(''),
      }) +
      pen.flat(oval(0, -size * 0.86, size * 0.15, size * 0.035), '#fff2b0'),
  );

/** Light that falls on the ground. */
export const glow = (pen: Pen, x: number, y: number, radius: number, colour: Colour) => pen.at(x, y, pen.halo(0, 0, radius, colour, 0.55), 0, [1, 0.28]);
