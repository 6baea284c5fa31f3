/*
 * Paints four outdoor places, from a quay to the sea floor, as strings of markup in which later
 * pieces cover earlier ones. A scene sets its horizon y as a share of the height, prepares larger
 * parts first and then joins them from the far background to the foreground, with dusk over
 * everything. Three of them take light and haze from AIRS by name, while the sea bed has fixed
 * colours. Parts prepared with pen.dice draw their numbers when they are built, not where they
 * stand in the sum.
 */
import { type Colour, dim, GOLD, INK, lit, mix, WOOD } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { AIRS } from './airs';
import { airship, birds, boards, cloud, cloudSea, dusk, hangingLantern, hills, house, island, lamp, motes, sky } from './pieces';
import type { Place } from './Place';

/**
 * The point x, y is the middle of the foot, so a larger size grows upwards and the barrel stays on
 * its line; the crate works the same way.
 */
const barrel = (pen: Pen, x: number, y: number, size: number) =>
  pen.at(
    x, y,
    pen.solid('M-22 -56H22Q34 -28 22 0H-22Q-34 -28 -22 -56Z', '#9a6238', {
      edge: 3, inside: pen.stroke('M-9 -58Q-13 -28 -9 2M9 -58Q13 -28 9 2', dim('#9a6238', 0.5), 2.4, 0.7) +
        pen.flat(box(-34, -46, 68, 7), '#6f7a92') + pen.flat(box(-34, -16, 68, 7), '#6f7a92'),
    }) + pen.solid(oval(0, -56, 22, 7), '#b87c48', { line: 2.4, edge: 2 }),
    0, size,
  );

const crate = (pen: Pen, x: number, y: number, size: number) =>
  pen.at(
    x, y,
    pen.solid(box(-30, -54, 60, 54, 3), '#c08a52',
      { edge: 3, inside: pen.stroke('M-24 -48L24 -6M24 -48L-24 -6', dim('#c08a52', 0.4), 7) +
        pen.stroke(box(-26, -50, 52, 46), dim('#c08a52', 0.35), 6) }),
    0, size,
  );

/** A quay from which ships leave. */
export const harbour: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.4;
  const quay = h * 0.54;
  const sea = mix('#3f8fc0', air.haze, 0.25);
  // `at` is the depth on the water, 0 near the horizon and 1 at the quay. It sets place, length
  // and width together: a streak is 10 long and 2 wide at the back, 60 long and 5 wide in front.
  // With separate draws, large streaks could appear far away.
  const glitter = range(70).map(() => {
    const at = pen.dice.next();
    return pen.stroke(`M${Math.round(pen.dice.between(0, w))} ${Math.round(y + 8 + at * (quay - y))}h${Math.round(10 + at * 50)}`, lit(sea, 0.6),
      2 + at * 3, 0.5);
  });
  const light = pen.at(
    w * 0.86, y + 14,
    pen.halo(0, -250, 130, '#ffe9a0', 0.8) + pen.solid('M-70 20Q-56 -20 -20 -24H24Q60 -18 74 20Z', mix(air.rock, air.haze, 0.2), { edge: 4 }) +
      pen.solid('M-30 -20L-18 -220H18L30 -20Z', '#fbf1dc',
        { edge: 4, inside: [-70, -150].map((at) => pen.flat(box(-40, at - 28, 80, 32), '#d8483c')).join('') }) +
      pen.solid(box(-26, -230, 52, 12, 3), WOOD, { edge: 2 }) + pen.solid(box(-15, -262, 30, 34, 3), '#ffe27a', { edge: 2 }) +
        pen.solid('M-26 -260L0 -292L26 -260Z', '#b8402f', { edge: 2.4 }),
  );
  const bollards = [0.07, 0.36, 0.64, 0.93].map((x) =>
    pen.at(w * x, quay + 10, pen.solid('M-15 0V-44H15V0Z', '#6a4a38', { edge: 3 }) + pen.solid(oval(0, -44, 20, 8), '#8a6248', { edge: 2 }) +
      pen.tube('M-18 -22Q0 -12 18 -22', '#e0c088', 7, 2.4))).join('');
  // The strip of light on the water widens from 0.34-0.5 w to 0.22-0.62 w, both centred on 0.42 w
  // below the lamp, so lamp and strip must move together. The sky reaches 20 below the horizon and
  // leaves no gap above the sea. The beam at the quay's edge covers the seam between water and
  // boards.
  return (
    sky(pen, air, w, y + 20) + lamp(pen, air, w * 0.42, y - 130, 62) +
      range(5).map((i) => cloud(pen, air.cloud, w * ((i * 0.29) % 1), h * (0.08 + i * 0.045), 200 + i * 24, 0.85)).join('') +
    hills(pen, mix(air.rock, air.haze, 0.7), w, y + 6, h * 0.09) + birds(pen, w * 0.5, h * 0.2, dim(air.haze, 0.5)) +
    pen.flat(box(0, y, w, h), pen.blend(90, lit(sea, 0.35), sea, dim(sea, 0.3))) +
      pen.flat(`M${w * 0.34} ${y}H${w * 0.5}L${w * 0.62} ${quay}H${w * 0.22}Z`, air.lamp, 0.28) + glitter.join('') + light +
    airship(pen, w * 0.5, y + 24, 110, undefined, 0.4, air.haze) + airship(pen, w * 0.2, y + 118, 310, ['#a05a34', '#e8785a']) +
    boards(pen, w, quay, h, '#b07a4c') + pen.solid(box(-10, quay - 12, w + 20, 24, 3), '#7a5236', { edge: 3 }) + bollards +
    crate(pen, w * 0.9, quay + 96, 1.5) + crate(pen, w * 0.79, quay + 120, 1.2) + barrel(pen, w * 0.07, quay + 130, 1.45) +
      barrel(pen, w * 0.17, quay + 98, 1.1) + dusk(pen, w, h)
  );
};

/** The deck of an airship under way, clouds to both sides. */
export const deck: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.47;
  const x = w / 2;
  const sail = '#f6e6c4';
  // The side is -1 for the left rail and 1 for the right. Post 4 of 8 has k = 0.5 ** 1.7 = 0.31,
  // so it stands less than a third of the way to the front, with a size of 1.12 between 0.5 and
  // 2.5. The last post is 0.67 w from the middle, outside the picture, so the rail runs out of
  // view.
  const rail = (side: number) => {
    // The farther, the closer together.
    const at = (i: number) => { const k = (i / 8) ** 1.7; return [x + side * w * (0.3 + k * 0.37), y + k * (h - y), 0.5 + k * 2] as const; };
    // The height is multiplied by the size at each post, so the rail at 90 meets the tops of the
    // posts.
    const along = (up: number) => `M${range(9).map((i) => { const [px, py, size] = at(i); return `${Math.round(px)} ${Math.round(py - up * size)}`; }).join('L')}`;
    return range(9).map((i) => { const [px, py, size] = at(i); return pen.tube(`M${px} ${py}v${-90 * size}`, '#8a4f2e', 11 * size, 2.6); }).join('') +
      pen.tube(along(44), '#a4683c', 9) + pen.tube(along(90), GOLD, 15);
  };
  // The spokes turn around the hub at 0, -78 and reach 50, beyond the rim of 34, so their ends
  // become handles. The rim is painted over them, wide in ink and then narrower in wood, which
  // leaves an outline of 3.
  const wheel = pen.at(
    x, y + 10,
    pen.solid('M-14 0L-9 -64H9L14 0Z', '#7a4a2c', { edge: 3 }) +
      range(8).map((i) => pen.at(0, -78, pen.tube('M0 0V-50', '#b8783c', 6, 2.4), i * 45)).join('') +
      pen.stroke(oval(0, -78, 34), INK, 15) + pen.stroke(oval(0, -78, 34), '#a8643a', 9) + pen.ball(0, -78, 9, GOLD),
  );
  // Mast and yards come before the sail, which hangs in front of them. The planks are clipped to
  // an outline from 0.2-0.8 w at y to -0.17-1.17 w at h. These are the ends of the rails, 0.3 w
  // and 0.67 w from the middle, so the posts stand on the deck's edge only while both sets of
  // numbers agree.
  return (
    sky(pen, air, w, h) + lamp(pen, air, w * 0.82, h * 0.13, 58) + island(pen, air, w * 0.1, h * 0.36, 190, 0.45) +
      house(pen, w * 0.1, h * 0.357, 60, { roof: mix('#3c8a90', air.haze, 0.4), floors: 2 }) +
    island(pen, air, w * 0.93, h * 0.3, 150, 0.55) +
      range(8).map((i) => cloud(pen, air.cloud, w * ((i * 0.37) % 1.05), h * (0.14 + i * 0.035), 190 + (i % 3) * 70, 0.85)).join('') +
    cloudSea(pen, air.cloud, w, h * 0.42, h * 0.16) + cloudSea(pen, mix(air.cloud, air.haze, 0.25), w, h * 0.56, h * 0.2) +
      cloudSea(pen, mix(air.cloud, air.haze, 0.4), w, h * 0.72, h * 0.3) +
    pen.tube(`M${x} ${y + 20}V-20`, '#8a5534', 26) + pen.tube(`M${x - 250} ${h * 0.075}H${x + 250}`, '#8a5534', 13) +
      pen.tube(`M${x - 210} ${h * 0.335}H${x + 210}`, '#8a5534', 11) +
    pen.solid(`M${x - 236} ${h * 0.08}H${x + 236}Q${x + 276} ${h * 0.21} ${x + 200} ${h * 0.33}Q${x} ${h * 0.3} ${x - 200} ${h * 0.33}Q${x - 276} ${h * 0.21} ${x - 236} ${h * 0.08}Z`, sail, {
      edge: 6, inside: range(5).map((i) => pen.stroke(`M${x - 280} ${h * (0.12 + i * 0.042)}Q${x} ${h * (0.1 + i * 0.042)} ${x + 280} ${h * (0.12 + i * 0.042)}`,
        dim(sail, 0.25), 3, 0.6)).join('') +
        pen.flat(oval(x, h * 0.2, 84), '#d2463c', 0.9) + pen.flat(star(x, h * 0.2, 62, 0.5, 8), '#ffe0a0', 0.95),
    }) + pen.stroke(`M${x - 250} ${h * 0.075}L${w * 0.05} ${y + 60}M${x + 250} ${h * 0.075}L${w * 0.95} ${y + 60}`, '#5a3826', 4, 0.8) +
    pen.clip(`M${w * 0.2} ${y}H${w * 0.8}L${w * 1.17} ${h}H${w * -0.17}Z`, boards(pen, w, y, h, '#b87e4c')) +
    pen.solid(box(w * 0.19, y - 8, w * 0.62, 20, 4), '#7a4a2c', { edge: 3 }) + rail(-1) + rail(1) + wheel +
    hangingLantern(pen, w * 0.2, y - 60, 26) + hangingLantern(pen, w * 0.8, y - 60, 26) + dusk(pen, w, h)
  );
};

/** Below the waves: sand, corals and what has sunk. */
export const seaBed: Place = (pen, w, h) => {
  const y = h * 0.47;
  // The t in the stem mirrors the first bend and makes an S. The leaves sit from 0.15 to 0.85 of
  // the height, on a weed of 250 from 37.5 to 212.5, and change sides through a scale of -1 in x.
  const weed = (x: number, foot: number, size: number, colour: Colour) =>
    pen.tube(`M${x} ${foot}q${-size * 0.16} ${-size * 0.25} 0 ${-size * 0.5}t${size * 0.05} ${-size * 0.5}`, colour, size * 0.08, 2) +
    range(6).map((i) => pen.at(x +
      (i % 2 ? 1 : -1) * size * 0.05, foot - size * (0.15 + i * 0.14),
        pen.solid(`M0 0Q${size * 0.06} ${-size * 0.14} ${size * 0.2} ${-size * 0.16}Q${size * 0.16} 0 0 ${size * 0.03}Z`, colour,
          { line: 2, edge: 1.4 }),
        0, [i % 2 ? 1 : -1, 1])).join('');
  const coral = (x: number, foot: number, size: number, colour: Colour) =>
    pen.at(x, foot, pen.tube('M0 0V-50M0 -20Q-34 -26 -32 -66M0 -34Q30 -38 34 -84M-30 -46Q-50 -50 -50 -74M0 -50Q-10 -70 -4 -98M32 -60Q54 -62 56 -82',
      colour, 13), 0, size);
  // Remainders scatter the seven fish without dice: the first three lie at 0, 0, then 53, 29 and
  // 106, 58, and the fourth goes back to 27, 21. The size scales only the fish, not the distances
  // between them.
  const shoal = (x: number, at: number, colour: Colour, size: number) =>
    range(7).map((i) => pen.at(x + (i % 3) * 44 + i * 9, at +
      ((i * 29) % 66), pen.solid('M-18 0Q0 -14 16 0L28 -10V10L16 0Q0 14 -18 0Z', colour, { line: 2, edge: 1.6 }) +
      pen.flat(oval(-9, -2, 2), INK), 0, size)).join('');
  const wreck = pen.at(
    w * 0.62, y + 30,
    pen.tube('M-30 -60L-64 -250M70 -60L84 -210', '#3a6078', 13, 2) + pen.flat('M-62 -236Q10 -220 -6 -120L-44 -110Z', '#6a9cae', 0.6) +
      pen.solid('M-190 -112L-150 -70H130L186 -104Q190 10 120 40H-130Q-190 -20 -190 -112Z', '#3f667c',
        { line: 2, ink: '#1d3c58', edge: 4,
          inside: range(7).map((i) => pen.stroke(`M-180 ${-70 + i * 18}Q0 ${-46 + i * 18} 190 ${-66 + i * 18}`, '#2a4c64', 3, 0.7)).join('') +
        pen.flat('M-40 -40L0 -58L34 -30L20 10L-30 8Z', '#16324c') }),
    -9,
  );
  // One outline serves as fill, bright crest line and clip for the ripples, so they fit each
  // other. It runs 20 past the picture to keep the line along its sides out of sight.
  const sand = `M-20 ${y + 40}Q${w * 0.3} ${y - 20} ${w * 0.56} ${y + 22}T${w + 20} ${y + 10}V${h + 20}H-20Z`;
  // The ripples in the sand lie 0, 9, 36 and 81 below y + 90, and so on, and grow thicker, so they
  // spread towards the viewer. The rows of the weed table mix numbers and text; Number and String
  // give each value the single type that weed asks for.
  return (
    pen.flat(box(0, 0, w, h), pen.blend(90, '#8fe4ec', '#3fb0d4', '#1f6cae', '#163f7c')) +
    range(6).map((i) => pen.flat(polygon([[w * (0.1 + i * 0.17), -10], [w * (0.17 + i * 0.17), -10], [w * (i * 0.22), y + 260],
      [w * (i * 0.22 - 0.2), y + 260]]),
      pen.blend(90, '#ffffff/0.4', '#ffffff/0'))).join('') +
    hills(pen, '#2f7fb4', w, y + 20, h * 0.13, false) + wreck + shoal(w * 0.1, h * 0.16, '#ffc23a', 1.1) +
      shoal(w * 0.52, h * 0.1, '#f0785a', 0.9) + shoal(w * 0.2, h * 0.29, '#b8e8f4', 0.7) +
    pen.flat(sand, pen.blend(90, '#f0dca4', '#b8ac8c', '#4a6a8a')) + pen.stroke(sand, '#fff2c4', 4, 0.5) +
    pen.clip(sand,
      range(9).map((i) => pen.stroke(`M-20 ${y + 90 + i * i * 9}q${w * 0.14} -18 ${w * 0.28} 0t${w * 0.28} 0t${w * 0.28} 0t${w * 0.28} 0`,
        '#8a9a94', 4 +
        i, 0.3)).join('')) +
    [[0.05, 60, 250, '#2f9a7a'], [0.13, 80, 190, '#3fb48a'], [0.95, 60, 270, '#2f9a7a'],
      [0.87, 90, 180, '#4ab08a']].map(([x, dy, size, colour]) => weed(w * Number(x), y + Number(dy), Number(size), String(colour))).join('') +
    coral(w * 0.1, y + 190, 1.7, '#f0647c') + coral(w * 0.93, y + 220, 1.9, '#f09a4a') + coral(w * 0.24, y + 100, 0.9, '#c07af0') +
    pen.at(w * 0.8, y + 330, pen.solid(star(0, 0, 32, 0.45, 5), '#f0844a', { edge: 4 }), 12, [1, 0.6]) +
      pen.at(w * 0.16, y +
        440, pen.solid('M-34 0Q-36 -32 0 -40Q36 -32 34 0Q0 14 -34 0Z', '#f6d0d8',
          { edge: 3, inside: pen.stroke('M0 6V-44M0 6L-22 -38M0 6L22 -38', '#c88a9a', 3) })) +
    range(34).map(() => { const r = pen.dice.between(3, 13); const at = [pen.dice.between(0, w),
      pen.dice.between(0, h * 0.8)] as const; return pen.stroke(oval(...at, r), '#e4fbff', 2, 0.7) +
      pen.flat(oval(at[0] - r * 0.3, at[1] - r * 0.3, r * 0.24), '#ffffff', 0.8); }).join('') +
      dusk(pen, w, h)
  );
};

/** A pass between white peaks, flags over the way. */
export const snowPass: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.43;
  const snow = '#eef6ff';
  const wall = (side: number) => {
    // The points are written once, for the left wall, as shares of the width; for the right one k
    // becomes 1 - k. A point at 0.36 thus lies at 0.36 w or 0.64 w, and the pass stays open in
    // between.
    const x = (k: number) => (side < 0 ? w * k : w * (1 - k));
    const cliff = polygon([[x(-0.05), h * 0.1], [x(0.07), h * 0.06], [x(0.16), h * 0.17], [x(0.22), h * 0.2], [x(0.26), h * 0.31], [x(0.36), y + 8],
      [x(0.4), y + 60], [x(-0.05), y + 90]]);
    // The first five points repeat the ridge of the cliff, and the rest run back below it in a
    // zigzag. A change to the ridge must be made in both lists, or the snow no longer fits the
    // rock.
    const cap = polygon([[x(-0.05), h * 0.1], [x(0.07), h * 0.06], [x(0.16), h * 0.17], [x(0.22), h * 0.2], [x(0.26), h * 0.31], [x(0.2), h * 0.27],
      [x(0.17), h * 0.3], [x(0.11), h * 0.21], [x(0.06), h * 0.27], [x(0.02), h * 0.19], [x(-0.05), h * 0.25]]);
    return pen.solid(cliff, '#7d92bc',
      { line: 3, ink: '#43577f', edge: 5,
        inside: range(5).map((i) => pen.flat(polygon([[x(i * 0.08), h * (0.2 + i * 0.04)], [x(i * 0.08 + 0.05), h * (0.24 + i * 0.04)],
          [x(i * 0.08 + 0.02), y + 90], [x(i * 0.08 - 0.04), y + 90]]),
          i % 2 ? '#5c719e' : '#9db0d4', 0.7)).join('') }) +
      pen.flat(cap, snow);
  };
  // The three tiers are 28 apart and reach 42, 33 and 24 to a side. They are painted from the
  // bottom up, so an upper one overlaps the one below.
  const fir = (x: number, foot: number, size: number) =>
    pen.at(x, foot, pen.tube('M0 4V-20', '#6a4a3c', 9, 2) +
      [0, 1, 2].map((i) => pen.solid(`M0 ${-64 - i * 28}L${42 - i * 9} ${-14 - i * 28}Q0 ${-2 - i * 28} ${-42 + i * 9} ${-14 - i * 28}Z`, '#3f7a78',
        { line: 2.4, edge: 2,
          inside: pen.flat(`M0 ${-70 - i * 28}L${24 - i * 5} ${-38 - i * 28}L8 ${-42 - i * 28}L0 ${-34 - i * 28}L-10 ${-42 - i * 28}L${-24 + i * 5} ${-36 - i * 28}Z`,
            snow) })).join(''), 0, size);
  const ground = `M-20 ${y + 50}Q${w * 0.25} ${y + 18} ${w * 0.5} ${y + 8}Q${w * 0.75} ${y + 18} ${w + 20} ${y + 54}V${h + 20}H-20Z`;
  const flags = (x1: number, y1: number, x2: number, y2: number) => {
    // A straight line plus a sag that is 0 at both ends and 70 in the middle. String and flags
    // share it, so the flags hang on the string: they sit at (i + 0.5) / 11, the sixth at t = 0.5
    // and none on an end.
    const at = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + Math.sin(t * Math.PI) * 70] as const;
    return pen.stroke(`M${range(13).map((i) => at(i / 12).map(Math.round).join(' ')).join('L')}`, '#5a4a54', 3) +
      range(11).map((i) => { const [x, top] = at((i + 0.5) / 11); return pen.at(x, top,
        pen.solid('M-14 0H14L12 34L0 28L-12 34Z', ['#d8483c', '#f0b03a', '#4a9a6a', '#4a86d0', '#fff4e0'][i % 5]!, { line: 2.2, edge: 1.4 }),
        -4); }).join('');
  };
  // The ground follows the house and the walls and hides their feet: in the middle its crest is at
  // y + 8 while the house stands at y + 18, so its lowest 10 sink into the snow. The path and
  // drifts are clipped to the ground and cannot spill over the crest. The firs stand in front and
  // come after it.
  return (
    sky(pen, air, w, h * 0.6) + lamp(pen, air, w * 0.5, h * 0.15, 54) + hills(pen, '#a9c2e6', w, y, h * 0.24) +
      hills(pen, '#8fabd6', w, y + 16, h * 0.14) +
    house(pen, w * 0.5, y + 18, 118, { roof: '#b8503c', floors: 2, wall: '#f2e6dc' }) + wall(-1) + wall(1) +
      flags(w * 0.16, h * 0.22, w * 0.82, h * 0.26) + flags(w * 0.24, h * 0.32, w * 0.78, h * 0.31) +
    pen.flat(ground, pen.blend(90, '#ffffff', '#dcebfa', '#9fbbe0')) +
    pen.clip(ground,
      pen.flat(`M${w * 0.47} ${y}Q${w * 0.62} ${h * 0.56} ${w * 0.4} ${h * 0.7}T${w * 0.3} ${h + 20}H${w * 0.86}Q${w * 0.76} ${h * 0.8} ${w * 0.64} ${h * 0.69}T${w * 0.53} ${y}Z`,
        '#b4cbe8', 0.7) +
      range(8).map((i) => pen.flat(oval(pen.dice.between(0, w), y + 80 + i * h * 0.07, pen.dice.between(110, 240), 18 + i * 3),
        i % 2 ? '#ffffff' : '#a8c2e4', 0.45)).join('')) +
    fir(w * 0.06, y + 110, 1.5) + fir(w * 0.2, y + 74, 1) + fir(w * 0.94, y + 120, 1.6) + fir(w * 0.82, y + 72, 0.95) +
    motes(pen, w, h * 0.9, 90, ['#ffffff'], 6) + dusk(pen, w, h)
  );
};
