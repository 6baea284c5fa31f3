/*
 * Paints five whole places, each a function that takes the pen and the size of the picture and
 * returns one string of SVG. Positions are mostly fractions of w and h, with y as the horizon a
 * little above the middle, and larger steps towards the bottom give depth. Parts are joined from
 * back to front: sky or backdrop, distant things, ground, near things, then motes and dusk over
 * the lot. Ruins and garden look up their colours by the name they are given; the others fix
 * theirs.
 */
import { type Colour, dim, INK, lit, mix } from '../colours';
import { box, oval, polygon, range, star } from '../Pen';
import { AIRS } from './airs';
import { blossom, cloud, dusk, glow, hangingLantern, hills, house, lamp, motes, pine, sky, strew, volcanoPeak } from './pieces';
import type { Place } from './Place';

/**
 * A closed shape whose upper edge waves around y while the other sides lie 20 outside the picture.
 * It serves as fill, as clip and, for the volcano, as a stroked outline, and the overlap keeps the
 * side and bottom lines out of sight.
 */
const meadow = (w: number, h: number, y: number) => `M-20 ${y + 24}Q${w * 0.3} ${y - 12} ${w * 0.55} ${y + 16}T${w + 20} ${y + 10}V${h + 20}H-20Z`;

/** Black ground that breaks open over fire. */
export const volcano: Place = (pen, w, h) => {
  const air = AIRS.fire;
  const y = h * 0.43;
  const ground = meadow(w, h, y);
  // Steps are relative and multiplied by size, so one drawing serves for near and far cracks. A
  // second branch starts part of the way down the first.
  const crack = (x: number, top: number, size: number) => {
    const d = `M${x} ${top}l${size * 0.5} ${size * 0.3}l${-size * 0.2} ${size * 0.5}l${size * 0.6} ${size * 0.4}l${-size * 0.3} ${size * 0.6}M${x + size * 0.3} ${top + size * 0.8}l${-size * 0.7} ${size * 0.3}l${-size * 0.2} ${size * 0.5}`;
    // One path is stroked three times, from wide and dark to narrow and bright; size 100 gives
    // widths of 20, 11 and 4. In reverse order the dark stroke would bury the glow.
    return pen.stroke(d, '#8a1c14', size * 0.2) + pen.stroke(d, '#ff6a24', size * 0.11) + pen.stroke(d, '#ffe27a', size * 0.04);
  };
  // The stream is narrow at the horizon, from 0.56 to 0.62 of w, and at the bottom runs from 0.84
  // of w out past the right edge. That widening makes it seem to flow towards the viewer.
  const river = `M${w * 0.56} ${y}Q${w * 0.8} ${h * 0.5} ${w * 0.72} ${h * 0.58}T${w * 0.98} ${h * 0.78}T${w * 0.84} ${h + 20}H${w + 20}V${h * 0.7}Q${w * 0.84} ${h * 0.62} ${w * 0.9} ${h * 0.55}T${w * 0.62} ${y}Z`;
  // Four rocks step inwards from the chosen edge, 46 apart on the left and 40 on the right. They
  // stand 12 higher and get shorter as they go, with peaks from 130 down to 64, so the inner ones
  // look farther away.
  const spikes = (side: number) =>
    range(4).map((i) => pen.at(side < 0 ? 26 + i * 46 : w - 20 - i * 40, y +
      84 - i * 12, pen.solid(`M-34 20L-20 ${-80 + i * 14}L-4 ${-130 + i * 22}L14 ${-70 + i * 12}L36 20Z`, '#4a2836',
        { edge: 4, inside: pen.flat('M-4 -140L4 20H50V-140Z', '#2a1420', 0.6) }))).join('');
  // The mountain goes between two rows of hills so that its foot is hidden. Clipping to the ground
  // keeps stream and cracks below its wavy edge, and the stream is painted twice, the bright copy
  // 5 to the right, which leaves a dark rim on the left.
  return (
    sky(pen, air, w, h * 0.6) + range(6).map((i) => cloud(pen, '#7a3a40', w * ((i * 0.31) % 1), h * (0.05 + i * 0.03), 260 + i * 30, 0.75)).join('') +
    hills(pen, '#7a3038', w, y, h * 0.16) + volcanoPeak(pen, w * 0.44, y + 40, 440) + hills(pen, '#54222e', w, y + 26, h * 0.07) +
    pen.flat(ground, pen.blend(90, '#7a4844', '#4e2c36', '#2a1624')) + pen.stroke(ground, '#ff8a3a', 5, 0.5) +
    pen.clip(ground, pen.flat(river, '#8a1c14') + pen.at(5, 0, pen.flat(river, pen.blend(90, '#ffe27a', '#ff8a2c', '#e2441c'))) +
      [[0.1, 0.5, 80], [0.4, 0.58, 100], [0.16, 0.7, 130], [0.56, 0.76, 150],
        [0.04, 0.87, 150]].map(([cx, cy, size]) => crack(w * cx!, h * cy!, size!)).join('')) +
    spikes(-1) + spikes(1) +
      range(16).map(() => pen.at(pen.dice.between(0, w * 0.7), pen.dice.between(y + 80, h - 40),
        pen.solid('M-16 6L-10 -12L6 -16L18 -2L14 8Z', '#5c3a44', { line: 2.4, edge: 2.4 }), 0, pen.dice.between(0.7, 1.7))).join('') +
    pen.halo(w * 0.9, h * 0.66, 260, '#ff7a2c', 0.4) + motes(pen, w, h * 0.9, 80, ['#ffb45c', '#ff7a3a', '#ffe27a'], 5) + dusk(pen, w, h)
  );
};

/** A way through high bamboo in green light. */
export const bamboo: Place = (pen, w, h) => {
  const y = h * 0.44;
  // Unlike a drawing around an origin, this takes its place on the picture directly: the stem runs
  // from 20 above the top edge down to foot. The value of see is both the opacity and the switch
  // for the outline, which only appears at exactly 1.
  const stem = (x: number, foot: number, width: number, colour: Colour, see: number) => {
    // The joints are 7 widths apart, so a stem of 40 has them every 280 and one of 10 every 70.
    // Thirteen are made in any case, and those past the top simply fall outside.
    const joints = range(13).map((i) => pen.flat(box(x - width * 0.62, foot - i * width * 7 - width * 0.2, width * 1.24, width * 0.34, width * 0.16),
      dim(colour, 0.3))).join('');
    // Blades are turned by writing a transform into the markup, which depends on pen.flat
    // returning a string that contains a path tag; without one, replace changes nothing and raises
    // no error. The turn is about the blade's own origin at the stem, and the x scale of -1 then
    // mirrors the whole bunch.
    const leaves = range(7).map((i) => {
      const side = i % 2 ? 1 : -1;
      return pen.at(x +
        side * width * 0.4, foot - width * (11 + i * 9),
          [0, 26, -24].map((turn) => pen.flat(`M0 0Q${width * 1.8} ${-width * 0.9} ${width * 4.6} ${width * 0.5}Q${width * 1.8} ${width * 0.7} 0 0Z`,
            lit(colour, turn ? 0.12 : 0.3)).replace('<path', `<path transform="rotate(${turn})"`)).join(''),
          0, [side, 1]);
    }).join('');
    // Opacity sits on the group, so overlapping joints and leaves do not add up to darker spots.
    // The dark box is 2.4 wider on each side and comes first, which makes it an outline for the
    // nearest stems.
    return `<g opacity="${see}">${see === 1 ? pen.flat(box(x - width / 2 - 2.4, -20, width + 4.8, foot + 20), dim(colour, 0.75)) : ''}${pen.flat(box(x - width / 2, -20, width, foot + 20), pen.blend(0, lit(colour, 0.5), colour, dim(colour, 0.4)))}${joints}${leaves}</g>`;
  };
  // Dividing by 19 for twenty stems puts the first and the last near the two edges of the picture,
  // give or take 10.
  const far = range(20).map((i) => stem((w / 19) * i + pen.dice.between(-10, 10), y + 14, pen.dice.between(9, 14), '#7cc08a', 0.55));
  // Six stems stand at the left from 6 to 216 and six mirror them at the right, leaving the middle
  // open for the house. Their feet step by 8 in turn so they do not end on one line.
  const mid = range(12).map((i) => stem(i < 6 ? i * 42 + 6 : w - (i - 6) * 42 - 8, y + 34 + (i % 3) * 8, 18, '#4f9e62', 0.9));
  const near = [[0.02, 150, 40], [0.13, 90, 32], [0.98, 160, 42],
    [0.87, 96, 32]].map(([x, dy, width]) => stem(w * x!, y + dy!, width!, '#3f8a4e', 1));
  const ground = meadow(w, h, y);
  // The halo is drawn first, and the parts follow from the base up, so the roof overlaps the lit
  // box.
  const stoneLamp = (x: number, foot: number, size: number) =>
    pen.at(x, foot, pen.halo(0, -66, 80, '#ffe08a', 0.8) + pen.solid(box(-26, -14, 52, 14, 3), '#8a949c', { edge: 2.6 }) +
      pen.solid('M-9 -14L-7 -46H7L9 -14Z', '#9aa4aa', { edge: 2 }) +
      pen.solid(box(-22, -84, 44, 38, 4), '#a4aeb4', { edge: 3, inside: pen.flat(box(-11, -76, 22, 22, 3), '#ffe27a') }) +
      pen.solid('M-36 -82Q0 -92 0 -112Q0 -92 36 -82Z', '#7a848e', { edge: 2.6 }), 0, size);
  // The middle stems come before the ground, which covers their feet, while the near ones come
  // after it and stand on it. Stepping stones follow a square law, at y + 70, 80, 110 and 160, and
  // widen from 26 to 82 as they come closer. The sunbeams fade to opacity 0 at their lower end.
  return (
    pen.flat(box(0, 0, w, h), pen.blend(90, '#cfeec0', '#9ad4a0', '#5fae82')) + pen.halo(w * 0.5, h * 0.2, w * 0.7, '#fffbd8', 0.95) + far.join('') +
    house(pen, w * 0.5, y + 24, 104, { roof: '#6a8a5a', wall: '#e8e0c0', pillar: '#8a6a44' }) + mid.join('') +
    pen.flat(ground, pen.blend(90, '#a4cf76', '#5f9c5a', '#2f5f4a')) +
    pen.clip(ground,
      pen.flat(`M${w * 0.46} ${y}Q${w * 0.62} ${h * 0.55} ${w * 0.4} ${h * 0.68}T${w * 0.28} ${h + 20}H${w * 0.84}Q${w * 0.76} ${h * 0.82} ${w * 0.64} ${h * 0.68}T${w * 0.55} ${y}Z`,
        '#e2d6a0', 0.75)) +
    range(9).map((i) => pen.solid(oval(w * (0.5 + Math.sin(i * 0.9) * 0.07), y + 70 + i * i * 10, 26 + i * 7, 8 + i * 2.4), '#a8b0a4',
      { line: 2.4, ink: '#5a6a5c', edge: 2.6 })).join('') +
    strew(pen, '#5f9c5a', w, y + 60, h - 20, 60, ['#ffffff']) + near.join('') + stoneLamp(w * 0.24, y + 128, 1.2) + stoneLamp(w * 0.78, y + 96, 0.9) +
    range(5).map((i) => pen.flat(polygon([[w * (0.2 + i * 0.16), -10], [w * (0.27 + i * 0.16), -10], [w * (i * 0.2 + 0.02), h * 0.66],
      [w * (i * 0.2 - 0.12), h * 0.66]]),
      pen.blend(90, '#fffbd0/0.4', '#fffbd0/0'))).join('') +
    motes(pen, w, h * 0.8, 30, ['#f4ffc8'], 6) + dusk(pen, w, h)
  );
};

/** What an old people left: columns, an arch, a floor with grass in its joints. */
export const ruins: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.44;
  // A fifth of the haze goes into the stone, so the ruins take on the air of whichever place name
  // is passed in.
  const stone = mix('#d2c2a4', air.haze, 0.2);
  // The foot is at 0 and high is measured upwards before size scales it. A broken shaft gets a
  // jagged top and no capital. Flutes and courses run on past the top and rely on inside to hold
  // them: the fourth course lies at -262, above a shaft of 190.
  const column = (x: number, foot: number, high: number, size: number, whole = false) =>
    pen.at(
      x, foot,
      pen.solid(whole ? `M-26 0V${-high}H26V0Z` : `M-26 0V${-high}L-10 ${-high - 18}L2 ${-high + 8}L16 ${-high - 10}L26 ${-high + 14}V0Z`, stone, {
        edge: 4, inside: [-13, 0, 13].map((at) => pen.stroke(`M${at} 0V${-high - 30}`, dim(stone, 0.4), 4, 0.6)).join('') +
          range(4).map((i) => pen.stroke(`M-30 ${-i * 74 - 40}H30`, dim(stone, 0.5), 2.6, 0.6)).join(''),
      }) + pen.solid(box(-36, -16, 72, 20, 4), lit(stone, 0.15), { edge: 3 }) +
        (whole ? pen.solid(`M-38 ${-high - 18}H38L28 ${-high + 4}H-28Z`, lit(stone, 0.2), { edge: 3 }) : '') +
        pen.stroke(`M-24 ${-high + 20}Q-34 ${-high + 60} -22 ${-high + 100}T-26 ${-high + 150}`, '#4f8f4c', 7) +
          range(6).map((i) => pen.flat(oval(-26 + (i % 2) * 12, -high + 26 + i * 22, 8, 5), i % 2 ? '#6fb05a' : '#5a9a50')).join(''),
      0, size,
    );
  // The beam rests on the capitals only because the numbers agree: a column of 250 has its
  // capital's upper edge at -250 - 18 = -268, which is the underside of the beam. Change one and
  // the other must follow.
  const arch = pen.at(
    w * 0.5, y + 26,
    column(-118, 0, 250, 1, true) + column(118, 0, 250, 1, true) +
      pen.solid('M-164 -268H96L112 -292L134 -268H164V-312H120L100 -330L70 -312H-164Z', lit(stone, 0.1),
        { edge: 4, inside: range(6).map((i) => pen.stroke(`M${-120 + i * 50} -340V-260`, dim(stone, 0.5), 3, 0.6)).join('') }) +
      pen.solid(oval(0, -290, 30), '#c8a862', { edge: 3 }) + pen.solid(star(0, -290, 22, 0.45, 8), '#fff0b8', { line: 2, edge: 1.4 }),
  );
  // Wider at the bottom than the picture itself, so the floor's slanting sides leave through the
  // left and right edges.
  const tiles = `M${w * 0.16} ${y + 20}H${w * 0.84}L${w * 1.5} ${h + 20}H${w * -0.5}Z`;
  // The outermost joints fall on the slanting sides of the floor: 4 * 0.085 = 0.34 from the middle
  // gives 0.16 and 0.84 of w above, and 4 * 0.25 gives -0.5 and 1.5 below. Cross joints start at y
  // + 40, 69 and 128, with widening gaps.
  const joints = range(9).map((i) => pen.stroke(`M${w / 2 + (i - 4) * w * 0.085} ${y + 20}L${w / 2 + (i - 4) * w * 0.25} ${h + 20}`,
    dim(stone, 0.45), 4, 0.55)).join('') +
    range(8).map((i) => pen.stroke(`M-20 ${y + 40 + i * i * 15 + i * 14}H${w + 20}`, dim(stone, 0.45), 3 + i * 0.5, 0.55)).join('');
  const ground = meadow(w, h, y);
  // The arch goes in before the floor, whose back edge at y + 20 covers the arch's foot at y + 26.
  // Joints and grass patches share the floor's clip, so the patches may be thrown anywhere without
  // spilling over its sides.
  return (
    sky(pen, air, w, h * 0.6) + lamp(pen, air, w * 0.5, h * 0.2, 74) +
      range(5).map((i) => cloud(pen, air.cloud, w * ((i * 0.33) % 1), h * (0.07 + i * 0.05), 190 + i * 24, 0.8)).join('') +
    hills(pen, mix(air.rock, air.haze, 0.6), w, y + 4, h * 0.15) +
      pen.flat(ground, pen.blend(90, lit(air.green, 0.3), air.green, dim(air.green, 0.4))) + arch +
    pen.clip(tiles, pen.flat(box(-w, y, w * 3, h), pen.blend(90, lit(stone, 0.25), stone, dim(stone, 0.45))) + joints +
      range(16).map(() => pen.flat(oval(pen.dice.between(0, w), pen.dice.between(y + 60, h), pen.dice.between(16, 60), pen.dice.between(6, 14)),
        air.green, 0.6)).join('')) +
    column(w * 0.07, y + 96, 330, 1.2) + column(w * 0.21, y + 50, 190, 0.95) + column(w * 0.94, y + 110, 240, 1.25) +
      column(w * 0.8, y + 50, 290, 0.9) +
    pen.at(w * 0.16, y +
      330, pen.solid('M-70 -26H60L70 -14V20L58 30H-70Z', stone,
        { edge: 4, inside: [-12, 4, 18].map((at) => pen.stroke(`M-80 ${at}H80`, dim(stone, 0.4), 4, 0.6)).join('') }), -8) +
    strew(pen, air.green, w, y + 60, h - 30, 60, ['#ffffff', '#ffd76a']) + motes(pen, w, h * 0.8, 24, ['#fff0b8'], 5) + dusk(pen, w, h)
  );
};

/** A garden behind a round gate, with a pond and a bridge. */
export const garden: Place = (pen, w, h, name) => {
  const air = AIRS[name];
  const y = h * 0.43;
  const wall = '#f6ecd8';
  // The ink ring is 30 wide and the grey one 23, so 3.5 of ink shows outside. The view comes after
  // both and reaches to radius 108, over the ring's inner edge at 103, so no gap opens between
  // them. The sky must hold at least two colours for the blend.
  const gate = pen.at(
    w * 0.5, y - 96,
    pen.stroke(oval(0, 0, 118), INK, 30) + pen.stroke(oval(0, 0, 118), '#8a949c', 23) +
      pen.clip(oval(0, 0, 108), pen.flat(box(-120, -120, 240, 240), pen.blend(90, air.sky[1]!, air.sky.at(-1)!)) +
        pen.halo(20, -30, 90, air.lamp, 0.9) + hills(pen, mix(air.rock, air.haze, 0.4), 240, 70, 90) +
        pen.flat(box(-120, 60, 240, 80), lit(air.green, 0.2)) + house(pen, -8, 72, 74, { roof: '#3c8a90', floors: 2 }) +
          blossom(pen, 66, 84, 90, '#f490a8')),
  );
  // The grooves follow from the width, one every 24 units, and the roof juts out 16 at both ends.
  const tiled = (x: number, width: number) =>
    pen.solid(box(x, y - 210, width, 230), wall, { edge: 4, inside: pen.flat(box(x, y - 14, width, 40), '#a89c98') }) +
    pen.solid(`M${x - 16} ${y - 204}Q${x} ${y - 244} ${x + 16} ${y - 246}H${x + width - 16}Q${x + width} ${y - 244} ${x + width + 16} ${y - 204}Z`,
      '#4a6a7c', { edge: 3,
      inside: range(Math.round(width / 24)).map((i) => pen.stroke(`M${x + i * 24 + 8} ${y - 250}V${y - 200}`, '#2f4a5c', 4, 0.7)).join('') });
  const pond = `M${w * 0.02} ${h * 0.63}Q${w * 0.1} ${h * 0.52} ${w * 0.44} ${h * 0.54}Q${w * 0.86} ${h * 0.5} ${w * 0.98} ${h * 0.6}Q${w * 0.98} ${h * 0.7} ${w * 0.6} ${h * 0.7}Q${w * 0.1} ${h * 0.73} ${w * 0.02} ${h * 0.63}Z`;
  // Petals are listed from the outside in, so the upright one at turn 0 is painted last and lies
  // on top.
  const lily = (x: number, at: number, size: number, flower: boolean) =>
    pen.at(x, at, pen.solid('M0 0L38 -10A40 15 0 1 1 30 -14Z', '#5fae6a', { line: 2.4, edge: 2 }) +
      (flower ? [-52, 52, -26, 26,
        0].map((turn) => pen.at(-6, -4, pen.solid('M0 4Q-11 -14 0 -34Q11 -14 0 4Z', '#f7a8c0', { line: 2, edge: 1.6 }),
          turn)).join('') : ''), 0, size);
  // The nine posts rise with half a sine: the feet are at 26 at the ends and at -44 in the middle,
  // where i / 8 is a half. Their tops there reach -90, just under the rail at -94. The divisor is
  // the number of posts less one.
  const bridge = pen.at(
    w * 0.5, h * 0.615,
    pen.solid('M-190 46Q-100 -46 0 -48Q100 -46 190 46L160 60Q90 -4 0 -6Q-90 -4 -160 60Z', '#c8503c', { edge: 4 }) +
      range(9).map((i) => pen.tube(`M${-152 + i * 38} ${26 - Math.sin((i / 8) * Math.PI) * 70}v-46`, '#b8402f', 8, 2.4)).join('') +
        pen.tube('M-176 -6Q-96 -92 0 -94Q96 -92 176 -6', '#e0644a', 10),
  );
  // The pines have their feet at y - 190 and must come before the wall, which starts at y - 210
  // and hides them. The lawn from y + 8 then covers the bottom of the wall, and the lilies go on
  // before the bridge so that it passes over them.
  return (
    sky(pen, air, w, h * 0.5) + lamp(pen, air, w * 0.2, h * 0.1, 50) +
      range(4).map((i) => cloud(pen, air.cloud, w * (0.1 + i * 0.28), h * (0.08 + (i % 2) * 0.06), 210, 0.85)).join('') +
    hills(pen, mix(air.rock, air.haze, 0.65), w, y - 150, h * 0.11) +
      [0.1, 0.26, 0.78, 0.92].map((x, i) => pine(pen, w * x, y - 190, 150 + (i % 2) * 30, mix('#4a9a6a', air.haze, 0.2))).join('') +
    tiled(-30, w + 60) + gate +
      [0.13, 0.87].map((x) => pen.solid(star(w * x, y - 100, 46, 0.82, 8, 22.5), '#8a949c', { edge: 3 }) +
        pen.flat(star(w * x, y - 100, 34, 0.82, 8, 22.5), '#6a8a7a') +
        pen.stroke(`M${w * x - 34} ${y - 100}h68M${w * x} ${y - 134}v68`, '#e8dcc4', 6)).join('') +
    pen.flat(box(-10, y + 8, w + 20, h), pen.blend(90, lit(air.green, 0.35), air.green, dim(air.green, 0.35))) +
      strew(pen, air.green, w, y + 30, h - 20, 110, ['#ffffff', '#ffd76a', '#f7a0b4', '#b8a0f0']) +
    pen.solid(pond, '#5ab4cc', { line: 8, ink: '#8a948c', edge: 5, paint: pen.blend(90, '#a8e4e4', '#4fa8c8', '#3a7fb0') }) +
      range(7).map((i) => pen.stroke(`M${w * (0.14 + i * 0.11)} ${h * (0.58 + (i % 3) * 0.035)}h60`, '#e4fbff', 4, 0.6)).join('') +
    lily(w * 0.16, h * 0.62, 1.1, true) + lily(w * 0.84, h * 0.59, 0.9, true) + lily(w * 0.24, h * 0.675, 0.9, false) +
      lily(w * 0.8, h * 0.665, 1.2, true) + bridge +
    blossom(pen, w * 0.02, h * 0.6, 280, '#f490a8') + blossom(pen, w * 0.99, h * 0.57, 250, '#f8b0c0') +
      range(7).map((i) => pen.solid(oval(w * (0.5 + Math.sin(i) * 0.06), h * 0.735 + i * i * 7, 40 + i * 8, 11 + i * 2.4), '#b8b4ac',
        { line: 2.6, ink: '#6a6a6a', edge: 3 })).join('') +
    motes(pen, w, h * 0.8, 26, ['#ffd0dc'], 6) + dusk(pen, w, h)
  );
};

/** Stalls on both sides of a street, lanterns above it. */
export const nightMarket: Place = (pen, w, h) => {
  const air = AIRS.night;
  const y = h * 0.45;
  // Side is -1 or 1, and k is the nearness that drives place, drop and scale at once: k = 0 stands
  // 0.2 of w from the middle at scale 0.55, k = 0.7 about 0.4 of w out at 1.11. The list of wares
  // must not be empty, since it is read by remainder.
  const stall = (side: number, k: number, colour: Colour, wares: readonly Colour[]) =>
    pen.at(
      w / 2 + side * w * (0.2 + k * 0.28), y + 20 + k * k * 190,
      pen.halo(0, -90, 150, '#ffb04a', 0.55) + pen.tube('M-84 0V-190M84 0V-190', '#6a4230', 9) + pen.flat(box(-80, -160, 160, 100), '#3a2030', 0.75) +
        pen.solid(box(-96, -66, 192, 66, 4), '#9a6238',
          { edge: 4, inside: range(6).map((i) => pen.stroke(`M${-64 + i * 32} -60V0`, dim('#9a6238', 0.5), 3, 0.6)).join('') }) +
        range(6).map((i) => pen.ball(-74 + i * 30, -76, 14, wares[i % wares.length]!, 2.4)).join('') +
          range(4).map((i) => pen.ball(-48 + i * 32, -98, 11, wares[(i + 1) % wares.length]!, 2.4)).join('') +
        pen.solid('M-110 -176L-84 -226H84L110 -176Q92 -152 73 -176Q55 -152 37 -176Q18 -152 0 -176Q-18 -152 -37 -176Q-55 -152 -73 -176Q-92 -152 -110 -176Z', colour, {
          edge: 4, inside: range(3).map((i) => pen.flat(`M${-73 + i * 73} -150L${-56 + i * 56} -230H${-28 + i * 56}L${-37 + i * 73} -150Z`,
            '#fff0d4')).join(''),
        }) + hangingLantern(pen, -92, -128, 17) + hangingLantern(pen, 92, -128, 17),
      0, 0.55 + k * 0.8,
    );
  const street = `M${w * 0.38} ${y}H${w * 0.62}L${w * 1.5} ${h + 20}H${w * -0.5}Z`;
  // Rows close up towards the horizon because k is squared: the first lies 1/225 of the way down
  // and the last exactly at h. Spacing grows with k from about 43 to 164 and odd rows shift by
  // half a stone.
  const cobbles = range(15).flatMap((row) => {
    const k = (row + 1) / 15;
    const at = y + k * k * (h - y);
    return range(9).map((i) => pen.flat(oval(w / 2 + (i - 4 + (row % 2) * 0.5) * (34 + k * 130), at, 14 + k * 54, 4 + k * 17),
      i % 2 ? '#8a86b0' : '#6c6896', 0.5));
  });
  // The lanterns follow the cord by a sine that matches its sag. The curve's middle is at + 15,
  // and for the fourth lantern -40 + 55 gives the same 15, after which 1.4 times its size lets it
  // hang below.
  const rope = (at: number, size: number) =>
    pen.stroke(`M-10 ${at - 40}Q${w / 2} ${at + 70} ${w + 10} ${at - 40}`, '#3a2230', 3) +
      range(7).map((i) => { const t = (i + 0.5) / 7; return hangingLantern(pen, w * t, at - 40 + Math.sin(t * Math.PI) * 55 +
        size * 1.4, size, ['#e2483a', '#f0a03a', '#e2648a'][i % 3]); }).join('');
  // What waits to be carried to the stalls.
  const basket = (colour: Colour) => range(7).map((i) => pen.ball(-39 + i * 13, -52 - (i % 2) * 11, 14, colour, 2.2)).join('') +
    pen.solid('M-56 -48H56L42 8H-42Z', '#a86c40', { edge: 4, inside: pen.stroke('M-60 -32H60M-60 -14H60', '#6a4230', 3.4) });
  const jar = pen.solid('M-15 -74H15L13 -62Q38 -46 31 -14Q26 2 0 2Q-26 2 -31 -14Q-38 -46 -13 -62Z', '#6f4a58', { edge: 3 }) +
    pen.solid(box(-13, -44, 26, 26, 2), '#d8483c', { line: 1.6, edge: 1 });
  // The front jar is the largest, stands 12 lower and is joined last, so it overlaps the two
  // behind it.
  const jars = pen.at(-36, 0, jar, 0, 0.92) + pen.at(38, 0, jar, 0, 0.84) + pen.at(0, 12, jar, 0, 1.06);
  const post = pen.tube('M0 8V-190M-38 -178H38', '#6a4230', 10, 2.4) +
    hangingLantern(pen, -36, -140, 21) + hangingLantern(pen, 36, -140, 21, '#f0a03a');
  const tree = pen.solid('M-34 -34H34L26 8H-26Z', '#4f86a8', { edge: 3 }) + blossom(pen, 0, -30, 130, '#f290a8');
  // Goods shrink on a low picture but never grow on a high one: h = 960 gives 0.75, and from 1280
  // upwards it stays 1.
  const size = Math.min(1, h / 1280);
  // Entries hold x and y as fractions, a scale for nearness and the drawing. They are listed in
  // three rows from back to front, because later ones cover earlier ones, and a dark glow beneath
  // each sets it off from the bright street.
  const wares = ([
    [0.2, 0.665, 0.9, basket('#f0a03a')], [0.82, 0.67, 0.95, jars], [0.06, 0.755, 1, post], [0.3, 0.765, 1, jars],
    [0.7, 0.765, 1, basket('#e2483a')], [0.94, 0.77, 1.05, tree], [0.08, 0.87, 1.2, tree], [0.33, 0.875, 1.15, basket('#8fc04a')],
    [0.66, 0.87, 1.15, jars], [0.93, 0.88, 1.15, post],
  ] as const).map(([x, at, near, thing]) => pen.at(w * x, h * at, glow(pen, 0, 0, 120, '#1c1838') + thing, 0, near * size)).join('');
  // Stalls are painted from k = 0 to 0.7, far pairs first, and the goods follow so that they stand
  // before them. The two ropes come after both, the larger lanterns last, since they hang nearest
  // to the viewer.
  return (
    sky(pen, air, w, h * 0.6) + lamp(pen, air, w * 0.76, h * 0.1, 52) +
      house(pen, w * 0.16, y + 6, 190, { roof: '#3c4a7c', wall: '#8a80a8', pillar: '#5a3a58', floors: 2 }) +
      house(pen, w * 0.86, y + 6, 200, { roof: '#4a3f78', wall: '#8a80a8', pillar: '#5a3a58', floors: 2 }) +
    house(pen, w * 0.5, y + 8, 150, { roof: '#b8503c', floors: 3 }) + pen.flat(box(0, y, w, h), pen.blend(90, '#4a4474', '#2c2850')) +
    pen.clip(street, pen.flat(box(-w, y, w * 3, h), pen.blend(90, '#8a7aa0', '#5a5288', '#34305c')) + cobbles.join('') +
      glow(pen, w / 2, h * 0.6, w * 0.6, '#ffb85a')) +
    [0, 0.32, 0.7].flatMap((k, i) => [stall(-1, k, ['#d8483c', '#3f7fc0', '#4a9a6a'][i]!, ['#f0a03a', '#e2483a', '#8fc04a']),
      stall(1, k, ['#e0983a', '#8a5fd0', '#d8483c'][i]!, ['#f6e0b0', '#e77a96', '#58b0e0'])]).join('') +
    wares + rope(h * 0.2, 17) + rope(h * 0.1, 24) + motes(pen, w, h * 0.6, 26, ['#ffd98a'], 5) + dusk(pen, w, h)
  );
};

