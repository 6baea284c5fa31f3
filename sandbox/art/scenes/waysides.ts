/*
 * Builds five grounds as SVG markup strings and lists them as ten entries, a ground by day
 * followed by the same ground by night. A ground holds air colours for day and for night and two
 * painters: far fills the backdrop around HORIZON, near lays the floor from EDGE down and sets
 * things on it. Both join strings from the pen and the piece helpers, and since SVG paints in
 * document order, the order of the joined parts decides what covers what. Scatter comes from
 * pen.dice or from fixed arithmetic on the index.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, polygon, range } from '../Pen';
import { around, ridge, rolling } from './around';
import { EDGE, type Ground, HORIZON } from './Ground';
import { DAY, earthen, flower, heaven, light, NIGHT, pebble, row, strewn, toned, tuft } from './grounds';
import { blossom, fall, hangingLantern, house, pine } from './pieces';

/**
 * Drawn around its own origin, so a caller can place, turn or scale it without an offset. The vein
 * is joined after the blade, which would hide it otherwise.
 */
const leaf = (pen: Pen, colour: Colour) => pen.flat('M-9 0Q0 -8 10 -2Q4 7 -9 0Z', colour) + pen.stroke('M-9 0L8 -2', dim(colour, 0.3), 1.2);

/** A way through high bamboo in green light. */
const grove: Ground = {
  day: { ...DAY, sky: ['#2f8a84', '#7cc49a', '#cdeab0', '#f6f6c4'], haze: '#bfe2ae', cloud: '#f0fadc', green: '#5fae58', rock: '#7d9a88' },
  night: { ...NIGHT, sky: ['#08202c', '#12404a', '#2f6e68', '#6aa48a'], haze: '#3f7a70', cloud: '#5c9a8c', green: '#2f6a58', rock: '#2f5054' },
  far(pen, w, h, air, night) {
    // The foot is at y 0 and the stem grows into negative y. A height of HORIZON + 60 takes even
    // the nearest row, whose foot is at HORIZON + 34, to 26 above the top edge, so no cut end
    // shows.
    const stem = (thick: number, colour: Colour) => {
      // Knots sit six thicknesses apart, so thin stems get more of them: thick 20 gives a step of
      // 120, thick 10 a step of 60. They are 1.2 times as wide as the stem and stand out on both
      // sides.
      const high = HORIZON + 60, knots = range(Math.round(high / (thick * 6))).map((i) => pen.flat(box(-thick * 0.6, -i * thick * 6 - 3, thick * 1.2, thick * 0.3, 2), dim(colour, 0.3))).join('');
      // Eight bunches climb from -150 to -682 in steps of 76 and change sides with the parity of
      // i; the negative x scale mirrors the blades for even i. The size follows the stem, 0.9 at
      // thick 8 and 1.4 at thick 28.
      const leaves = range(8).map((i) => pen.at((i % 2 ? 1 : -1) * thick * 0.4, -150 - i * 76, [-20, 8, 34].map((turn) => pen.at(0, 0, pen.flat('M0 0Q22 -12 62 4Q22 10 0 0Z', lit(colour, turn > 0 ? 0.2 : 0.38)), turn)).join(''), 0, [(i % 2 ? 1 : -1) * (0.7 + thick / 40), 0.7 + thick / 40])).join('');
      return pen.flat(box(-thick / 2, -high, thick, high), pen.blend(0, lit(colour, 0.45), colour, dim(colour, 0.35))) + knots + leaves;
    };
    // Rows run from far to near as count, thickness, share of haze and drop below HORIZON. The
    // dice move a stem only between 0.15 and 0.85 of its own slot, so two never swap places. A
    // haze band fading in from opacity 0 to 0.45 follows each row, which veils the thin rear stems
    // three times and the front ones once.
    const rows = [[30, 10, 0.7, 0], [17, 17, 0.42, 14], [8, 28, 0.05, 34]].map(([count, thick, fog, down]) =>
      range(count!).map((i) => around(pen, w, ((i + pen.dice.between(0.15, 0.85)) / count!) * w, HORIZON + down!, 110, stem(thick! * pen.dice.between(0.85, 1.2), mix(night ? '#2f7a62' : '#58ab5c', air.haze, fog!)))).join('') +
      pen.flat(box(0, HORIZON - 330, w, 400), pen.blend(90, `${air.haze}/0`, `${air.haze}/0.45`)));
    // The beams slant left, 90 wide at the top and 160 at the bottom, where they reach 330 left of
    // their origin. The 420 given to around is larger than that reach.
    const beams = night ? '' : range(5).map((i) => around(pen, w, (i / 5) * w + 90, 0, 420, pen.flat('M0 -20H90L-170 760H-330Z', '#fffbd0', 0.16))).join('');
    return heaven(pen, w, air, w * 0.4, 250, night ? 70 : 54) + rows.join('') + beams + pen.flat(box(0, HORIZON + 30, w, h - HORIZON), dim(air.green, 0.2));
  },
  near(pen, w, h, _air, night) {
    const tone = toned(night, '#4f9c9a'), line = rolling(w, EDGE, 12, 3, 1), moss = tone('#7fb35a'), stone = tone('#a3aca4');
    // The light comes first so that the stone stands before it. The window colour skips tone and
    // therefore stays the same yellow by night, while the stone around it changes.
    const stoneLamp = light(pen, night, 0, -92, 130) + pen.solid(box(-28, -12, 56, 16, 3), stone, { edge: 3 }) + pen.solid('M-10 -12L-8 -62H8L10 -12Z', stone, { edge: 3 }) + pen.solid(box(-23, -108, 46, 46, 5), stone, { edge: 3, inside: pen.flat(box(-12, -100, 24, 30, 5), '#ffd66e') }) + pen.solid('M-42 -102Q-12 -112 0 -138Q12 -112 42 -102Q0 -92 -42 -102Z', lit(stone, 0.1), { edge: 3 });
    // The bindings cross exactly on the upper rail: both strokes run from y -50 to -38, with their
    // middle at -44. Move that rail and these numbers have to move too.
    const fence = [-58, -20, 20, 58].map((x) => pen.tube(`M${x} 6V-58`, tone('#a8c05c'), 11, 2.4)).join('') + pen.tube('M-76 -18H76M-76 -44H76', tone('#c0cf72'), 8, 2.2) + [-58, 58].map((x) => pen.stroke(`M${x - 6} -50l12 12M${x + 6} -50l-12 12`, tone('#8a5a3a'), 4)).join('');
    // The tallest shoot is listed last to stand in front. The bands are the same for the three
    // heights, so the top one peaks near -92 even on the 50 high shoot; they go in as inside
    // because the outline has to hold them.
    const shoots = [[-26, 50, -8], [20, 66, 7], [0, 96, 0]].map(([x, high, turn]) => pen.at(x!, 6, pen.solid(`M-15 0Q-16 ${-high! * 0.6} 0 ${-high!}Q16 ${-high! * 0.6} 15 0Z`, tone('#a5a354'), { edge: 3, inside: range(5).map((i) => pen.stroke(`M-18 ${-i * 18 - 4}Q0 ${-i * 18 - 20} 18 ${-i * 18 - 4}`, tone('#6d7a3a'), 3)).join('') }), turn!)).join('');
    const rock = pen.solid('M-66 8Q-70 -40 -28 -52Q10 -70 44 -40Q74 -26 66 8Z', stone, { edge: 5, inside: pen.flat('M-72 -20Q-40 -40 0 -30T74 -26V-80H-72Z', tone('#74a850')) });
    // The dark oval lies 7 lower and a little wider than the stone, so a rim of shade shows along
    // the front edge.
    const slab = pen.flat(oval(0, 7, 100, 17), dim(moss, 0.4), 0.6) + pen.flat(oval(0, 0, 96, 16), stone) + pen.stroke('M-60 -4Q-10 -12 50 -6', lit(stone, 0.5), 3, 0.7);
    // Fourteen slabs follow a sine around EDGE + 250, never more than 34 off it: i = 1 gives
    // sin(1.3) * 34, about 33 lower. The sizes cycle through 1, 1.12 and 1.24, so the widest half
    // slab is 124, inside the 140 given to around.
    return earthen(pen, w, h, moss, line, [lit(moss, 0.35), dim(moss, 0.22)]) + range(14).map((i) => around(pen, w, (i / 14) * w + 40, EDGE + 250 + Math.sin(i * 1.3) * 34, 140, slab, 0, 1 + (i % 3) * 0.12)).join('') +
      row(pen, w, line, [shoots, stoneLamp, fence, rock, fence, shoots, stoneLamp, rock, fence], 24) +
      strewn(pen, w, 110, [leaf(pen, tone('#c8d468')), leaf(pen, tone('#e4cf6a')), tuft(pen, lit(moss, 0.4)), tuft(pen, dim(moss, 0.35)), pebble(pen, stone), flower(pen, '#ffffff', dim(moss, 0.4))]);
  },
};

/** Red woods in autumn, on both sides of a brook. */
const maples: Ground = {
  day: { ...DAY, sky: ['#5a86c8', '#a8c4dc', '#fbd9a8', '#ffe9bc'], haze: '#f2c9a0', cloud: '#fff2e0', green: '#d08a3c', rock: '#a8826c' },
  night: { ...NIGHT, sky: ['#1a1438', '#47305e', '#9a5a70', '#e0986c'], haze: '#8a5a70', cloud: '#b0809a', green: '#7a4a50', rock: '#5c4060' },
  far(pen, w, h, air, night) {
    // Trees keep to the middle 0.6 of their slots, and their feet vary by 10 up or down. The fog
    // share pulls the leaf colour towards the haze, which sets the rear wood apart from the front
    // one.
    const wood = (foot: number, fog: number, size: number, count: number) => range(count).map((i) => around(pen, w, ((i + pen.dice.between(0.2, 0.8)) / count) * w, foot + pen.dice.between(-10, 10), 130, blossom(pen, 0, 0, size, mix(pen.dice.pick(['#e8562c', '#f2903a', '#d83c34', '#f6b846']), air.haze, fog)))).join('');
    const drop = pen.solid('M-120 160V-90Q-70 -150 0 -140Q80 -150 120 -84V160Z', mix(air.rock, air.haze, 0.3), { line: 0, edge: 5 }) + fall(pen, 0, -130, 56, 300);
    // The wood with fog 0.5 goes behind the waterfall and the house, the one with 0.22 before
    // them, where it hides their feet. The cliff reaches 160 below its origin, to HORIZON + 40, so
    // the floor painted last from HORIZON - 10 covers its cut base.
    return heaven(pen, w, air, w * 0.36, 300, night ? 84 : 60) + ridge(pen, w, HORIZON, 330, 6, mix(air.rock, air.haze, 0.62)) + wood(HORIZON - 96, 0.5, 150, 19) + around(pen, w, w * 0.52, HORIZON - 120, 160, drop) +
      around(pen, w, w * 0.16, HORIZON - 70, 160, light(pen, night, 0, -60, 170) + house(pen, 0, 0, 150, { roof: mix('#4a6a80', air.haze, 0.2), wall: mix('#f6e3bd', air.haze, 0.2), floors: 3 })) + wood(HORIZON - 20, 0.22, 180, 15) + pen.flat(box(0, HORIZON - 10, w, h), dim(air.green, 0.2));
  },
  near(pen, w, h, _air, night) {
    // The brook is a second wave function beside the ground line. Banks, ripples and bridges all
    // ask it for their height, so a change here moves them together.
    const tone = toned(night, '#9a70c0'), line = rolling(w, EDGE, 13, 3, 2), soil = tone('#d9a552'), brook = rolling(w, EDGE + 128, 16, 2, 1);
    // Samples one bank every 30 units, starting at -30 and ending past the right edge: w = 600
    // gives 23 points, the last at 630. The shift is measured from the middle of the brook,
    // negative for the far bank.
    const band = (shift: number) => range(Math.round(w / 30) + 3).map((i): [number, number] => [(i - 1) * 30, brook((i - 1) * 30) + shift]);
    // The second bank is reversed so that the outline runs there and back instead of crossing
    // itself. The dark bed from -40 to 42 leaves a rim of 8 around the water from -32 to 34.
    // Ripples stay within -22 and 21 of the middle; i = 3 gives 51 % 44 - 22 = -15.
    const water = pen.flat(polygon([...band(-40), ...band(42).reverse()]), dim(soil, 0.45)) + pen.flat(polygon([...band(-32), ...band(34).reverse()]), pen.blend(90, tone('#bfe9f2'), tone('#5db4d4'))) +
      range(26).map((i) => around(pen, w, (i / 26) * w, brook((i / 26) * w) + ((i * 17) % 44) - 22, 60, pen.stroke('M-24 0Q-12 -5 0 0T24 0', '#ffffff', 3, 0.6))).join('');
    const arch = 'M-132 40Q-70 -34 0 -34T132 40V64Q70 -4 0 -4T-132 64Z';
    // Post feet follow the arch through a parabola: x = 0 stands at -26, x = 54 at about -14 and x
    // = 104 at about 19. A new arch shape needs a new factor in place of 0.0042.
    const bridge = pen.solid(arch, tone('#d8503c'), { edge: 4 }) + [-104, -54, 0, 54, 104].map((x) => pen.tube(`M${x} ${-26 + x * x * 0.0042}v-42`, tone('#e8644a'), 9, 2.2)).join('') + pen.tube('M-126 -22Q-66 -76 0 -76T126 -22', tone('#e8644a'), 9, 2.2) + [-104, 104].map((x) => pen.ball(x, -34, 8, GOLD, 2)).join('');
    const tree = (colour: Colour) => blossom(pen, 0, 0, 180, tone(colour, 0.5));
    const bench = pen.solid(box(-46, -34, 92, 14, 4), tone('#a8694a'), { edge: 3 }) + [-34, 34].map((x) => pen.tube(`M${x} -18V6`, tone('#7c4a38'), 9, 2)).join('') + pen.at(26, -52, hangingLantern(pen, 0, 0, 14)) + light(pen, night, 26, -52, 90);
    // Water goes over the row and the bridges over the water, so neither order can be swapped. The
    // last argument to strewn, EDGE + 215, lies 45 below the mean lower bank at EDGE + 128 + 42.
    return earthen(pen, w, h, soil, line, [lit(soil, 0.4), tone('#c47a3c')]) + row(pen, w, line, [tree('#e4482c'), bench, tree('#f4a03a'), tree('#d83a34'), pebble(pen, tone('#a8a0a0')), tree('#f08a34'), bench, tree('#e4482c')], 22) + water +
      [0.2, 0.7].map((x) => around(pen, w, w * x, brook(w * x) - 8, 200, bridge)).join('') +
      strewn(pen, w, 150, [leaf(pen, tone('#e8502c', 0.5)), leaf(pen, tone('#f6a83c', 0.5)), leaf(pen, tone('#c83a34', 0.5)), tuft(pen, lit(soil, 0.4)), pebble(pen, tone('#b0a098'))], EDGE + 215);
  },
};

/** Deep snow between old pines. */
const snows: Ground = {
  day: { ...DAY, sky: ['#4a86cc', '#98c6ec', '#dff0fa', '#fff6ec'], haze: '#d4e6f6', cloud: '#ffffff', green: '#e8f2fa', rock: '#8ea4c4' },
  night: { ...NIGHT, sky: ['#0a1436', '#1c3a70', '#3f7a9c', '#8cc8c0'], haze: '#6488b4', cloud: '#a0bce0', green: '#a8c0e4', rock: '#45588c' },
  far(pen, w, h, air, night) {
    // The ribbons exist only by night. Their blend starts and ends at opacity 0, so the upper and
    // lower edges melt into the sky and only the middle glows.
    const lights = night ? range(3).map((i) => around(pen, w, w * (0.15 + i * 0.34), 250 + i * 40, 460, pen.flat('M-400 110Q-180 -120 20 -20T420 20Q180 130 20 110T-400 110Z', pen.blend(90, '#7affc8/0', '#6affd0/0.5', '#9a8aff/0')))).join('') : '';
    const woods = (foot: number, size: number, count: number, fog: number) => range(count).map((i) => around(pen, w, ((i + pen.dice.between(0.2, 0.8)) / count) * w, foot, 80, pine(pen, 0, 0, size * pen.dice.between(0.8, 1.15), mix('#7ea6b8', air.haze, fog)))).join('');
    // The front wood has its feet at HORIZON + 12, and the snow from HORIZON, painted last, buries
    // them by 12. The house stands between the two woods and is partly hidden by the front one.
    return heaven(pen, w, air, w * 0.62, 240) + lights + ridge(pen, w, HORIZON - 20, 430, 5, mix(air.rock, air.haze, 0.5)) + ridge(pen, w, HORIZON + 10, 230, 8, mix(air.rock, air.haze, 0.2)) + woods(HORIZON - 30, 110, 20, 0.5) +
      around(pen, w, w * 0.34, HORIZON - 24, 160, light(pen, night, 0, -50, 160) + house(pen, 0, 0, 130, { roof: '#eaf4fc', wall: mix('#c08a64', air.haze, 0.1), floors: 2 })) + woods(HORIZON + 12, 140, 14, 0.15) + pen.flat(box(0, HORIZON, w, h - HORIZON), air.green);
  },
  near(pen, w, h, _air, night) {
    const tone = toned(night, '#7fa4ea'), line = rolling(w, EDGE, 18, 3, 3), snow = tone('#e6f0fa'), shade = tone('#b4cce8');
    // Three tiers go from the bottom up, and each tip disappears behind the next tier: the lowest
    // ends at -26 - 78 = -104, while the second spans -72 to -150. The white shape stops 12 to 22
    // above the tier's hem, which leaves a green border below the snow.
    const fir = pen.tube('M0 6V-40', tone('#7a5444'), 15, 2.6) + [[-26, 66], [-72, 54], [-116, 40]].map(([y, half]) => pen.solid(`M${-half!} ${y}Q0 ${y! + 18} ${half} ${y}L0 ${y! - 78}Z`, tone('#4f8a8c'), { edge: 4, inside: pen.flat(`M${-half! - 4} ${y! - 12}Q-20 ${y! - 34} 0 ${y! - 22}T${half! + 4} ${y! - 12}L0 ${y! - 90}Z`, tone('#ffffff')) })).join('');
    // Ice keeps fixed colours by day and night; only the halo changes, from 0.3 to 0.6. It is
    // joined last and so shines over the crystals, not behind them.
    const ice = [[-24, 0.62, -14], [26, 0.72, 14], [0, 1, 0]].map(([x, size, turn]) => pen.at(x!, 6, pen.solid('M-17 0L-19 -70L0 -112L18 -66L16 0Z', '#8fdcf6', { edge: 3, inside: pen.flat('M2 0L0 -112H30V0Z', '#4fa8dc', 0.6) }), turn!, size!)).join('') + pen.halo(0, -50, 100, '#b8f0ff', night ? 0.6 : 0.3);
    const man = pen.ball(0, -24, 34, '#f4faff', 3) + pen.ball(0, -76, 24, '#f4faff', 3) + pen.solid('M-4 -76L24 -70L-2 -68Z', '#f28a34', { line: 1.6, edge: 1 }) + [-9, 7].map((x) => pen.flat(oval(x, -84, 3.2), '#2a2440')).join('') + pen.solid('M-25 -62Q0 -46 25 -62L23 -50Q0 -36 -23 -50Z', '#d8483c', { line: 2, edge: 2 }) + pen.solid('M-22 -94Q0 -134 22 -94Q0 -102 -22 -94Z', '#3f78b8', { line: 2, edge: 2 });
    const post = pen.tube('M0 8V-112M0 -100H38', tone('#8a5a44'), 10, 2.4) + pen.at(38, -72, hangingLantern(pen, 0, 0, 17)) + light(pen, night, 38, -72, 120) + pen.flat('M-10 -112Q0 -124 12 -112L44 -106Q20 -102 -10 -106Z', tone('#ffffff'));
    // The pale oval is smaller and shifted up and to the left, so the shade shows 18 wide on the
    // right but only 2 on the left.
    const drift = pen.flat(oval(0, 0, 150, 20), shade, 0.7) + pen.flat(oval(-8, -6, 140, 17), night ? lit(snow, 0.2) : '#ffffff', 0.9);
    // The three ovals are joined as path data before flat is called, so they form one shape with
    // one opacity.
    const steps = pen.flat(oval(-8, 0, 7, 4) + oval(10, 5, 7, 4) + oval(26, -3, 7, 4), dim(shade, 0.12), 0.7), flake = pen.spark(0, 0, 8, '#ffffff', 0.9);
    // Multiplying by 0.618 and keeping the fraction sends neighbours far apart without dice: 0,
    // 0.618, 0.236, 0.854. Drifts come down the picture in steps of 62 and grow from 0.7 to 1.36
    // as they near.
    return earthen(pen, w, h, snow, line, [lit(snow, 0.3), shade]) + range(12).map((i) => around(pen, w, ((i * 0.618) % 1) * w, EDGE + 100 + i * 62, 190, drift, 0, 0.7 + i * 0.06)).join('') +
      row(pen, w, line, [fir, post, fir, ice, fir, man, pen.at(0, 0, fir, 0, 0.8), ice, post], 26) + strewn(pen, w, 90, [steps, flake, pebble(pen, tone('#a8bcd4')), tuft(pen, tone('#9ab0b8')), flake, steps]);
  },
};

/** A street of lanterns on market day. */
const street: Ground = {
  day: { ...DAY, sky: ['#4a7ac0', '#9cc0e0', '#ffe0b8', '#fff0cc'], haze: '#f0d4b0', cloud: '#fff6e8', rock: '#b0988c' },
  night: { ...NIGHT, sky: ['#161238', '#3a2a66', '#7a4a7c', '#e08a6a'], haze: '#7a5274', cloud: '#9a74a0' },
  far(pen, w, h, air, night) {
    // Houses stand in the middle of their slots, with six of them at 1/12, 3/12 and so on, so only
    // size, colours and floors vary. Listing 2 twice makes two floors twice as likely as three.
    const front = (count: number, foot: number, size: number, fog: number) => range(count).map((i) => around(pen, w, ((i + 0.5) / count) * w, foot, size, light(pen, night, 0, -size * 0.3, size) +
      house(pen, 0, 0, size * pen.dice.between(0.86, 1.02), { roof: mix(pen.dice.pick(['#3c8a90', '#b8503c', '#7a5cc0', '#4a78b0']), air.haze, fog), wall: mix('#f8e6c2', air.haze, fog), pillar: mix('#a8443a', air.haze, fog), floors: pen.dice.pick([2, 2, 3]) }))).join('');
    // The heights are inside the drawing, which is why around gets y 0. The lanterns follow the
    // sag: at x 24 they hang at about 512, at x 70 at about 486.
    const cords = range(7).map((i) => around(pen, w, (i / 7) * w, 0, 240, pen.stroke('M-104 470Q0 540 104 470', '#6a4030', 3) + [-70, -24, 24, 70].map((x) => hangingLantern(pen, x, 515 - x * x * 0.006, 16)).join(''))).join('');
    return heaven(pen, w, air, w * 0.4, 230) + ridge(pen, w, HORIZON, 330, 6, mix(air.rock, air.haze, 0.6)) + front(9, HORIZON - 90, 200, 0.45) + front(6, HORIZON - 4, 250, 0.1) + cords + pen.flat(box(0, HORIZON - 6, w, h - HORIZON), dim(air.rock, 0.25));
  },
  near(pen, w, h, _air, night) {
    // The street is level, so the line is constant and not rolling. Joints lie at 10, 32, 62 and
    // 100 below EDGE, with gaps that grow by 8 each time to make the paving seem to come nearer.
    const tone = toned(night, '#9a7cd8'), line = () => EDGE, stone = tone('#cdb8a4'), joint = dim(stone, 0.32), steps = range(13).map((i) => EDGE + 10 + i * i * 4 + i * 18);
    // Upright joints run from one course to the next, and the last course falls back to h because
    // it has no successor. Odd courses shift by half a stone, 50 units, so the joints do not line
    // up.
    const joints = steps.map((y, i) => pen.stroke(`M-10 ${y}H${w + 10}`, joint, 2 + i * 0.25, 0.6) + range(Math.round(w / 100)).map((k) => pen.stroke(`M${(k + (i % 2) / 2) * 100} ${y}V${steps[i + 1] ?? h}`, joint, 2 + i * 0.2, 0.5)).join('')).join('');
    // Wares are taken in turn by i % wares.length, so the list must not be empty: the remainder
    // would be NaN and the colour undefined. The awning comes last to cover the tops of the poles,
    // which end at -124.
    const stall = (cloth: Colour, wares: readonly Colour[]) => light(pen, night, 0, -90, 170) + [-74, 74].map((x) => pen.tube(`M${x} 6V-124`, tone('#8a5a3c'), 9, 2.4)).join('') + pen.solid(box(-84, -52, 168, 58, 4), tone('#b5784a'), { edge: 4, inside: [-42, 0, 42].map((x) => pen.stroke(`M${x} -50V8`, tone('#7c4a30'), 3)).join('') }) +
      range(8).map((i) => pen.ball(-66 + i * 19, -62 - (i % 2) * 7, 11, tone(wares[i % wares.length]!, 0.4), 2)).join('') +
      pen.solid('M-98 -112L-74 -160H74L98 -112Q82 -98 65 -112Q49 -98 32 -112Q16 -98 0 -112Q-16 -98 -32 -112Q-49 -98 -65 -112Q-82 -98 -98 -112Z', tone(cloth, 0.5), { edge: 4, inside: [-60, -4, 52].map((x) => pen.flat(polygon([[x - 10, -170], [x + 14, -170], [x + 20, -90], [x - 18, -90]]), tone('#fff4de', 0.5))).join('') });
    const post = pen.tube('M0 8V-150M-34 -140H34', tone('#7c4a38'), 10, 2.4) + [-32, 32].map((x) => pen.at(x, -108, hangingLantern(pen, 0, 0, 18)) + light(pen, night, x, -108, 110)).join('');
    const jars = [[-30, 0.9], [30, 0.8], [0, 1]].map(([x, size]) => pen.at(x!, 8, pen.solid('M-14 -62H14L12 -52Q34 -38 28 -12Q24 0 0 0Q-24 0 -28 -12Q-34 -38 -12 -52Z', tone('#8a5a4a'), { edge: 3 }) + pen.solid(box(-11, -36, 22, 22, 2), tone('#d8483c', 0.5), { line: 1.6, edge: 1 }), 0, size!)).join('');
    // The scale pair flattens a round halo of 190 to a height of 57, so it lies on the paving like
    // a pool of light.
    const spill = night ? range(7).map((i) => around(pen, w, (i / 7) * w + 60, EDGE + 90, 240, pen.at(0, 0, pen.halo(0, 0, 190, '#ffb45c', 0.4), 0, [1, 0.3]))).join('') : '';
    return earthen(pen, w, h, stone, line, [lit(stone, 0.4), dim(stone, 0.14)]) + joints + spill +
      row(pen, w, line, [stall('#d8483c', ['#f2903a', '#e8463c', '#8ac04a']), post, stall('#3f86c0', ['#ffe08a', '#ffffff', '#f4a8b8']), jars, stall('#58a05c', ['#b06ad0', '#f2c04a']), post, stall('#e8a03a', ['#e8463c', '#ffd86a'])], 30) +
      strewn(pen, w, 60, [leaf(pen, tone('#f49ab0', 0.5)), leaf(pen, tone('#ffd86a', 0.5)), pebble(pen, lit(stone, 0.2)), pen.flat(oval(0, 0, 16, 5), dim(stone, 0.3), 0.5)]);
  },
};

/** Ripe fields on terraces, before the evening. */
const terraces: Ground = {
  day: { ...DAY, sky: ['#3f6ab0', '#c89ab0', '#ffb868', '#ffe08c'], haze: '#ffcf94', cloud: '#ffe2c0', green: '#d8a83c', rock: '#a87c70', lamp: '#fff2b0' },
  night: { ...NIGHT, sky: ['#0e1438', '#2a3a74', '#5c68a0', '#b0a0b8'], haze: '#5f6aa0', green: '#6a7a70' },
  far(pen, w, h, air, night) {
    const shelves = range(6).map((i) => {
      // Six shelves step down by 42 and end at HORIZON, while the haze falls from 0.6 to 0.15.
      // Every shape reaches down to h, so a later shelf hides all but a strip of the one behind;
      // they must stay in this order.
      const line = rolling(w, HORIZON - 210 + i * 42, 26 - i * 2, 2 + (i % 2), i * 1.7), tone = mix(i % 2 ? (night ? '#8a8458' : '#e8c04a') : night ? '#4f7060' : '#9ab04a', air.haze, 0.6 - i * 0.09), shape = polygon([[-20, h], ...range(Math.round(w / 30) + 3).map((k): [number, number] => [(k - 1) * 30, line((k - 1) * 30)]), [w + 60, h]]);
      return pen.flat(shape, pen.blend(90, lit(tone, 0.3), tone)) + pen.stroke(shape, lit(tone, 0.6), 5, 0.7);
    });
    const hut = (x: number, y: number, size: number, roof: Colour) => around(pen, w, w * x, y, 130, light(pen, night, 0, -30, 110) + house(pen, 0, 0, size, { roof: mix(roof, air.haze, 0.2), wall: mix('#f6e3bd', air.haze, 0.15) }));
    // The shelves are split so that two huts stand on the third one and the nearer shelves are
    // painted after them. By night the disc is smaller and the wide halo is left out.
    return heaven(pen, w, air, w * 0.44, 420, night ? 60 : 96) + (night ? '' : pen.halo(w * 0.44, 420, 520, '#ffe69a', 0.55)) + ridge(pen, w, HORIZON - 90, 280, 7, mix(air.rock, air.haze, 0.6)) + shelves.slice(0, 3).join('') + hut(0.18, HORIZON - 130, 90, '#b8603c') + hut(0.7, HORIZON - 140, 80, '#8a5a48') +
      shelves.slice(3).join('') + hut(0.88, HORIZON - 30, 120, '#c8743c');
  },
  near(pen, w, h, _air, night) {
    // Soil has its own night colour and does not pass through tone, unlike corn. Shades made from
    // it with lit and dim are right for the hour already.
    const tone = toned(night), line = rolling(w, EDGE, 12, 3, 5), soil = night ? '#747896' : '#d8ab4c', corn = tone('#f0c648', 0.5);
    const ear = (turn: number) => pen.at(0, 0, pen.stroke('M0 0Q2 -40 0 -66', tone('#c89a34'), 3) + [-66, -56, -46].map((y) => pen.flat(`M0 ${y}q-12 -2 -10 -16q10 2 10 16q0 -14 10 -16q2 14 -10 16Z`, corn)).join(''), turn);
    // Five ears turned about the same foot make the fan. The straws of the stook narrow from 11
    // apart at the top to 3 at y -50, just where the red band is tied, and spread again below.
    const sheaf = [-24, -12, 0, 12, 24].map((turn) => ear(turn)).join(''), stook = pen.solid('M-40 8L-12 -50L-46 -112Q0 -138 46 -112L12 -50L40 8Z', corn, { edge: 4, inside: range(9).map((i) => pen.stroke(`M${(i - 4) * 11} -120L${(i - 4) * 3} -50L${(i - 4) * 10} 10`, tone('#b8842c'), 2.4)).join('') }) + pen.tube('M-15 -50Q0 -42 15 -50', tone('#c8503c'), 9, 2);
    const guard = pen.tube('M0 8V-150M-62 -92H62', tone('#9a6a44'), 9, 2.4) + pen.solid('M-58 -108H58V-76H26L32 -26H-32L-26 -76H-58Z', tone('#4a86b4'), { edge: 4, inside: pen.flat(box(6, -64, 20, 20), tone('#e8a03a')) }) + pen.ball(0, -128, 22, tone('#f0d9a0'), 2.6) + [-8, 8].map((x) => pen.flat(oval(x, -128, 3), '#3a2418')).join('') + pen.stroke('M-8 -118Q0 -112 8 -118', '#3a2418', 2.4) + pen.solid('M-46 -138Q0 -152 46 -138L14 -180Z', tone('#d8a84a'), { edge: 3 });
    const fence = [-60, 0, 60].map((x) => pen.tube(`M${x} 8V-56`, tone('#a8744a'), 12, 2.4)).join('') + pen.tube('M-84 -18L84 -24M-84 -44L84 -40', tone('#b98254'), 9, 2.2), basket = pen.solid('M-42 -40H42L32 8H-32Z', tone('#b5784a'), { edge: 4, inside: [-26, -10].map((y) => pen.stroke(`M-44 ${y}H44`, tone('#7c4a30'), 3)).join('') }) + range(6).map((i) => pen.ball(-30 + i * 12, -44 - (i % 2) * 8, 11, tone('#f2803a', 0.5), 2)).join('');
    const furrow = pen.stroke('M-170 0Q-80 -10 0 0T170 0', dim(soil, 0.3), 6, 0.5);
    // The same 0.618 spread places the furrows, which grow from 0.8 to 1.48 down the field. The
    // strewn sheaf is the finished string scaled to 0.42, not a second drawing.
    return earthen(pen, w, h, soil, line, [lit(soil, 0.4), dim(soil, 0.16)]) + range(18).map((i) => around(pen, w, ((i * 0.618) % 1) * w, EDGE + 80 + i * 44, 180, furrow, 0, 0.8 + i * 0.04)).join('') +
      row(pen, w, line, [stook, sheaf, guard, sheaf, stook, fence, basket, stook, fence], 24) + strewn(pen, w, 110, [pen.at(0, 0, sheaf, 0, 0.42), tuft(pen, lit(corn, 0.3)), tuft(pen, dim(soil, 0.3)), flower(pen, tone('#e8503c', 0.5), dim(soil, 0.4)), pebble(pen, tone('#b09c8c')), tuft(pen, corn)]);
  },
};

/** Places on the way through the chapters, by day and by night: they count from 101 on. */
export const waysides: readonly (readonly [Ground, 'day' | 'night'])[] = [grove, maples, snows, street, terraces].flatMap((ground) => [[ground, 'day'], [ground, 'night']] as const);
