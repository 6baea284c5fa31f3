/*
 * Draws what a hero wears on the head, from a plain band to masks that hide the face. A table maps
 * each name to a function that turns the pen and the look into one string of art, and drawHat
 * picks the entry named by the look. The shapes are written in the coordinates of the standing
 * figure, with the crown of the head around y -150 and its middle near x 4. Pairs such as ears and
 * horns are drawn once and mirrored. Colours come mostly from the look, so the same hat suits
 * differently dressed heroes.
 */
import { type Colour, dim, GOLD, INK, lit, mix, WOOD } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import type { HeroLook } from './HeroLook';

type Hat = (pen: Pen, look: HeroLook) => string;

/**
 * The shared outline for hats. Parts without detail can leave out inside, and small parts pass a
 * lower edge than the usual 2 so that the rim does not swallow them.
 */
const solid = (pen: Pen, d: string, colour: Colour, inside = '', edge = 2) => pen.solid(d, colour, { line: 2, edge, inside });
/** The same on both sides of the head. */
const both = (pen: Pen, [left, right, y]: readonly [number, number, number], art: string) => pen.at(left, y, art) + pen.at(right, y, art, 0, [-1, 1]);
/**
 * Steel with a touch of the hero's metal, then drawn strongly towards the cloth, so that armour on
 * the head matches the clothes.
 */
const plateOf = ({ cloth, metal }: HeroLook) => mix(mix('#aab4c8', metal, 0.15), cloth, 0.62);
const plumeOf = ({ accent, power }: HeroLook) => mix(accent, power, 0.45);
/**
 * Two glowing eyes for a face that cannot be seen. The halo goes under the bright oval, and at y
 * -107 both lie within the slit of the visor, which runs from -116 to -98.
 */
const eyesOf = (pen: Pen, power: Colour) => [2, 29].map((x) => pen.halo(x, -107, 11, power, 0.9) + pen.flat(oval(x, -107, 5.5, 3), lit(power, 0.7))).join('');

/**
 * Using satisfies checks each entry against Hat but keeps the exact keys, which a plain Record
 * annotation would widen to string. HatName depends on that. An entry may take fewer parameters
 * than Hat gives it.
 */
const HATS = {
  // The loose ends of the knot come after the band and the metal plate comes last, so the plate
  // sits on top of the cloth.
  band: (pen, { accent, metal }) => solid(pen, 'M-37 -120Q4 -133 40 -122L40 -115Q4 -126 -36 -112Z', accent) + solid(pen, 'M-34 -119Q-50 -118 -60 -106L-52 -107L-53 -99Q-42 -108 -33 -112Z', accent) + solid(pen, oval(9, -124.5, 6, 5.4), metal, '', 1.6),
  // Each triple is a place and a scale. Five petals are one oval turned by 72 degrees at a time,
  // which closes the circle, and the ball covers the spot where they meet. A petal reaches 13.4
  // from the middle, so the smallest flower, at 0.62, has a radius of about 8.
  flowers: (pen, { accent }) =>
    [[-22, -134, 1], [-32, -122, 0.75], [-10, -146, 0.62]]
      .map(([x, y, k]) => pen.at(x!, y!, range(5).map((i) => pen.at(0, 0, solid(pen, oval(0, -7.4, 5.4, 6), lit(mix(accent, '#f27a98', 0.7), 0.35), pen.flat(oval(0, -2, 4), '#d84a70', 0.5), 1.4), i * 72)).join('') + pen.ball(0, 0, 3, '#ffd65a', 1.2), 12, k))
      .join(''),
  crown: (pen, { power }) => solid(pen, 'M-15 -145L-21 -165L-8 -156L3 -174L14 -157L27 -166L22 -146Q4 -150 -15 -145Z', GOLD, pen.stroke('M-18 -147Q4 -152 24 -148', dim(GOLD, 0.3), 3)) + pen.gem(3, -155, 5, power, { sides: 6, line: 1.4 }) + pen.ball(3, -174, 2.8, power, 1.4),
  // Seven straws fan out from the tip at 4, -172 to the brim, where their ends lie 22 apart from x
  // -66 to 66. The ribbon is painted after them and crosses over.
  straw: (pen, { accent }) => solid(pen, 'M-62 -120Q-30 -146 -12 -162Q4 -174 20 -162Q38 -144 68 -122Q34 -134 4 -134Q-28 -134 -62 -120Z', '#e0b768', range(7).map((i) => pen.stroke(`M4 -172L${-66 + i * 22} -116`, dim('#e0b768', 0.3), 1.6, 0.7)).join('') + pen.stroke('M-26 -146Q4 -158 34 -147', accent, 5), 3),
  // Drawn for the left side and flipped for the right. The places -20 and 27 are not symmetrical
  // about 0, since the middle of the head lies near 3.5.
  horns: (pen) => both(pen, [-20, 27, -141], solid(pen, 'M-8 5Q-30 -6 -24 -38Q-12 -18 8 -8Z', '#efe2c8', pen.stroke('M-16 -9L-25 -1M-19 -20L-29 -14', dim(WOOD, 0.2), 2))),
  // The outside has the colour of the hair, so the ears look grown and not put on.
  foxEars: (pen, { hair }) => both(pen, [-20, 27, -138], solid(pen, 'M14 6Q18 -22 -12 -42Q-18 -14 -13 4Z', hair, pen.flat('M8 4Q10 -14 -8 -28Q-11 -10 -7 4Z', '#f6b6a6'))),
  /** A helmet with a plume. */
  helmet: (pen, look) =>
    solid(pen, 'M4 -158Q-2 -190 -38 -180Q-22 -174 -20 -162Q-12 -156 2 -152Z', plumeOf(look), pen.stroke('M-26 -178Q-6 -176 2 -154', lit(plumeOf(look), 0.5), 2)) +
    solid(pen, 'M-38 -112C-42 -146 -22 -160 4 -160C30 -160 48 -146 43 -114L35 -117Q34 -130 22 -133L8 -126L-8 -131Q-24 -128 -27 -108Z', plateOf(look), pen.stroke('M4 -160V-128', look.metal, 5) + pen.stroke('M-40 -116Q-30 -134 4 -130Q34 -134 44 -116', look.metal, 5), 3) +
    pen.gem(6, -134, 5, look.power, { sides: 6, line: 1.6 }),
  // The ribbon at the back comes last and therefore lies over the edge of the cap.
  scholar: (pen, { cloth, metal, power }) => solid(pen, 'M-20 -140Q-22 -160 -10 -166L20 -166Q30 -158 27 -141Q4 -150 -20 -140Z', dim(cloth, 0.45), pen.stroke('M-22 -144Q4 -154 30 -145', metal, 3.5)) + pen.gem(5, -152, 4.6, power, { sides: 6, line: 1.4 }) + solid(pen, 'M-16 -156Q-36 -156 -50 -146Q-40 -144 -18 -149Z', dim(cloth, 0.35)),
  /** A helmet that hides the face. */
  visor: (pen, look) =>
    solid(pen, 'M4 -160Q10 -186 -30 -184Q-46 -180 -52 -160Q-38 -172 -26 -166Q-14 -162 2 -152Z', plumeOf(look), pen.stroke('M-44 -170Q-20 -184 2 -158', lit(plumeOf(look), 0.5), 2)) +
    solid(pen, 'M-38 -92C-44 -140 -24 -160 4 -160C32 -160 50 -140 45 -92L33 -74L6 -70L-24 -76Z', mix('#8a96ac', look.cloth, 0.4), pen.flat('M-14 -116L46 -116L43 -98L22 -95L18 -76L10 -76L8 -95L-12 -98Z', '#1a1326') + pen.stroke('M4 -160V-118', look.metal, 5) + pen.stroke('M-44 -122H50', look.metal, 4), 4) + eyesOf(pen, look.power),
  /** A cloth tied over the hair, and a patch over one eye. */
  patch: (pen, { accent }) =>
    solid(pen, 'M-34 -118Q-50 -112 -56 -96L-46 -100L-42 -92Q-34 -102 -30 -112Z', accent) +
    solid(pen, 'M-38 -116C-40 -146 -22 -157 4 -157C30 -157 46 -144 41 -116Q4 -130 -38 -116Z', accent, [[-20, -134], [2, -144], [24, -134], [6, -128]].map(([x, y]) => pen.flat(oval(x!, y!, 4), lit(accent, 0.7))).join(''), 3) +
    pen.stroke('M-30 -112L38 -98', '#2a1a20', 3) + solid(pen, 'M19 -110L35 -107Q36 -95 27 -94Q18 -96 19 -110Z', '#3a2830', '', 1.6),
  // The metal ball goes before the spark at the same spot, which would otherwise be covered by it.
  // The feather follows at the end and stands in front of the brim.
  captain: (pen, { cloth, metal, power }) =>
    solid(pen, 'M-50 -124Q-54 -160 -24 -152Q4 -190 32 -152Q62 -160 56 -124Q4 -146 -50 -124Z', dim(cloth, 0.5), pen.stroke('M-54 -122Q4 -145 60 -122', metal, 6), 3) + pen.ball(4, -155, 8, metal, 2) + pen.spark(4, -155, 7) + solid(pen, 'M30 -152Q44 -186 72 -182Q56 -170 46 -148Z', mix('#ffffff', power, 0.5), '', 1.6),
  // The band comes after the puffed top because it has to hide its open lower edge.
  cook: (pen, { accent }) => solid(pen, 'M-18 -140Q-44 -150 -32 -170Q-22 -184 -4 -176Q14 -190 30 -176Q50 -168 38 -150Q34 -144 27 -141Q4 -150 -18 -140Z', '#fbf4e6', '', 4) + solid(pen, 'M-20 -136L-20 -146Q4 -156 29 -146L28 -136Q4 -145 -20 -136Z', accent, '', 1.8),
  /** The mask of a demon over the face. */
  demonMask: (pen) =>
    solid(pen, 'M-18 -118Q8 -130 40 -118Q42 -94 28 -82Q18 -76 8 -80Q-14 -90 -18 -118Z', '#c8343a', pen.stroke('M-12 -112L10 -106M36 -112L20 -106', INK, 4)) +
    [2, 27].map((x) => pen.flat(oval(x, -101, 5.5, 4), '#ffe27a') + pen.flat(oval(x + 1, -101, 2, 3), INK)).join('') +
    pen.solid('M4 -91Q16 -95 28 -91Q24 -83 16 -83Q8 -84 4 -91Z', '#fff6e0', { line: 1.8, edge: 0 }) + [-8, 33].map((x) => solid(pen, `M${x - 5} -119L${x} -138L${x + 6} -120Z`, '#f0dcb0', '', 1.6)).join(''),
  /** Two long feathers over a small crown, as generals of the stage wear them. */
  pheasant: (pen, look) => {
    const colour = mix('#b8503a', look.power, 0.25);
    // Nine bars cross the feather, i = 0 from -20, -66 to -12, -14 and i = 8 from -116, -51 to
    // -100, 2. The tops are highest at i = 3, following the bend, and the colours alternate
    // between cream and dark. The bars go in as inside of the feather, not as pieces of their own.
    const plume = () =>
      solid(pen, 'M-3 0C-10 -44 -44 -66 -84 -52C-108 -42 -118 -18 -116 10C-108 -14 -96 -30 -78 -36C-46 -44 -20 -28 5 0Z', colour, range(9).map((i) => pen.stroke(`M${-20 - i * 12} ${-66 + Math.abs(i - 3) * 3}L${-12 - i * 11} ${-14 + i * 2}`, i % 2 ? '#fff0d0' : dim(colour, 0.45), 4)).join(''));
    // The feathers come first so that the crown covers the points where they are fastened. A
    // single plume is drawn and both flips it for the right side.
    return (
      both(pen, [-8, 16, -154], plume()) +
      solid(pen, 'M-20 -142L-24 -162L-10 -156L4 -172L17 -156L32 -163L27 -143Q4 -150 -20 -142Z', look.metal) + [-14, 21].map((x) => pen.ball(x, -160, 4.6, plumeOf(look), 1.6)).join('') + pen.gem(4, -155, 5.4, look.power, { sides: 6, line: 1.6 })
    );
  },
  // Seven golden leaves share the foot at 4, -140 and are turned from -66 to 66 degrees in steps
  // of 22, so the fourth stands upright. Odd ones are plain gold and even ones lighter, which
  // makes the two outer leaves match. The band then covers all the feet. On each side a cord
  // carries three beads, painted after it so that they seem threaded.
  phoenixCrown: (pen, { power, accent }) =>
    range(7).map((i) => pen.at(4, -140, solid(pen, 'M-5 -12Q-8 -28 0 -38Q8 -28 5 -12Z', i % 2 ? GOLD : lit(GOLD, 0.35), pen.flat(oval(0, -28, 2.6), power)), -66 + i * 22)).join('') +
    solid(pen, 'M-28 -136Q-24 -154 4 -155Q32 -154 35 -137Q4 -148 -28 -136Z', GOLD) + pen.gem(4, -148, 6, power, { sides: 6, line: 1.6 }) + [-31, 39].map((x) => pen.stroke(`M${x} -134V-104`, GOLD, 2) + [-124, -114, -104].map((y) => pen.ball(x, y, 2.8, accent, 1.2)).join('')).join(''),
  /** A flat crown with strings of beads. */
  beads: (pen, { power, cloth }) =>
    solid(pen, 'M-20 -140L-18 -160H26L29 -141Q4 -150 -20 -140Z', dim(cloth, 0.45), pen.stroke('M-22 -146Q4 -154 32 -146', GOLD, 4)) + solid(pen, 'M-40 -164L46 -168L56 -160L-32 -155Z', dim(cloth, 0.3), pen.stroke('M-32 -157L56 -162', GOLD, 4)) +
    [-2, 10, 22, 34, 46].map((x) => pen.stroke(`M${x} -156V-128`, GOLD, 1.4) + [-148, -139, -130].map((y) => pen.ball(x, y, 2.2, power, 1)).join('')).join('') + pen.gem(4, -148, 4.6, power, { sides: 6, line: 1.4 }),
  // The branches of an antler are parts of a single tube path, so they join without an outline
  // between them. The golden plate follows and covers the two roots.
  antlers: (pen, { power }) => both(pen, [-14, 21, -144], pen.tube('M0 4C-4 -16 -20 -22 -22 -46M-8 -16C-20 -16 -32 -20 -36 -32M-17 -30C-10 -34 -6 -40 -6 -50', mix('#f0c868', power, 0.35), 5.4, 2)) + solid(pen, 'M-12 -140L3 -156L20 -141L3 -134Z', GOLD) + pen.gem(3.5, -144, 5, power, { sides: 4, line: 1.4 }),
  // The metal tip is a plain rectangle laid over the end of the horn, which points to -46, -46. It
  // is passed as inside together with the grooves and comes after them, so the grooves do not run
  // across the metal.
  bullHorns: (pen, { metal }) => both(pen, [-22, 29, -138], solid(pen, 'M6 12C-26 14 -52 -8 -46 -46C-34 -22 -16 -18 10 -10Z', '#e8dac0', pen.stroke('M-14 -16L-24 6M-26 -20L-40 -4', dim(WOOD, 0.1), 3) + pen.flat('M-60 -60H-30V-26H-60Z', metal))),
  /** The black gauze cap of an official. */
  official: (pen, { metal, power }) =>
    [-1, 1].map((m) => solid(pen, `M${4 + m * 20} -144Q${4 + m * 44} -156 ${4 + m * 66} -146Q${4 + m * 66} -138 ${4 + m * 48} -138Z`, '#2c2636')).join('') + solid(pen, 'M-30 -122Q-32 -144 -16 -148Q-16 -168 4 -168Q26 -168 26 -148Q40 -142 38 -123Q4 -136 -30 -122Z', '#342c40', pen.stroke('M-32 -128Q4 -142 40 -128', metal, 3.6)) + pen.gem(6, -140, 5, power, { sides: 6, line: 1.6 }),
  // The outline goes up the outer side and comes back along the inner one, which leaves the face
  // open. The trim repeats the inner edge about 2 units further out, so a change to one curve
  // needs the same change in the other.
  hood: (pen, { cloth, power }) => solid(pen, 'M-36 -72C-56 -120 -40 -166 6 -172C48 -166 58 -118 42 -72L33 -78Q46 -122 20 -134Q-8 -140 -22 -122Q-30 -100 -24 -78Z', dim(cloth, 0.3), pen.stroke('M36 -78Q48 -122 20 -136Q-8 -142 -24 -122Q-32 -100 -26 -78', mix(power, '#fff0d0', 0.3), 3.4), 4),
  /** The red cloth of a bride, thrown back. */
  veil: (pen, { metal }) => solid(pen, 'M-34 -60C-64 -104 -46 -160 4 -162C46 -162 56 -136 46 -116Q30 -142 0 -134Q-24 -126 -24 -96Q-26 -70 -16 -50Q-30 -48 -34 -60Z', '#c8283a', pen.stroke('M44 -118Q30 -144 0 -137Q-27 -129 -27 -96Q-29 -70 -18 -48', metal, 4), 4) + pen.ball(24, -142, 4, metal, 1.6),
  /** Two hands high, with a word on it. */
  tallHat: (pen, { cloth, accent }) => solid(pen, 'M-20 -138L-14 -208Q4 -216 22 -208L29 -139Q4 -150 -20 -138Z', cloth, pen.stroke('M-24 -142Q4 -154 32 -143', accent, 5)) + pen.stroke('M4 -202V-158M-5 -196H13M-5 -184L13 -178M-5 -168H13', mix('#c8343a', accent, 0.3), 3.4),
  /** Five leaves of gold. */
  leaves: (pen, { power }) => [-30, -15, 4, 23, 38].map((x, i) => solid(pen, `M${x - 9} -134Q${x - 12} -150 ${x} ${-164 + Math.abs(i - 2) * 6}Q${x + 12} -150 ${x + 9} -134Z`, i % 2 ? '#d8483c' : GOLD, pen.flat(oval(x, -145, 3), power), 1.8)).join('') + solid(pen, 'M-38 -124Q4 -146 45 -124L44 -132Q4 -152 -38 -132Z', GOLD, '', 1.4),
  // The ring goes first, and the two hooks of the ornament rise from its middle and lie over it.
  ringOfGold: (pen, { metal }) => pen.tube('M-36 -118Q4 -134 40 -118', metal, 5, 2) + pen.tube('M2 -126Q-8 -140 2 -142M6 -126Q18 -140 8 -142', metal, 3.6, 1.6),
  catEars: (pen, { hair }) => both(pen, [-18, 25, -140], solid(pen, 'M13 4L-10 -26L-14 8Z', hair, pen.flat('M7 2L-7 -16L-9 6Z', '#f6b6a6'))),
  // Lighter than the hair by 0.2, unlike the ears of fox and cat, which take the hair colour as it
  // is.
  rabbitEars: (pen, { hair }) => both(pen, [-10, 17, -146], solid(pen, 'M8 4C8 -24 0 -56 -14 -58C-24 -46 -18 -16 -8 4Z', lit(hair, 0.2), pen.flat('M4 0C2 -24 -4 -46 -12 -48C-18 -38 -12 -16 -4 0Z', '#f6b6c0'))),
  // The pale trim is a block far wider than the cap, from -50 to 56, so the whole lower part is
  // coloured from side to side. The lower edge of the cap is a zigzag and gives the look of tufts.
  fur: (pen, { accent }) => solid(pen, 'M-42 -112C-46 -152 -20 -166 4 -166C32 -166 52 -150 47 -112L38 -120L28 -114L16 -121L4 -115L-8 -121L-20 -114L-30 -120Z', '#8a5a3a', pen.flat('M-50 -132Q4 -146 56 -132V-100H-50Z', '#ecdcc0'), 4) + pen.ball(4, -168, 6, accent, 2),
  leaf: (pen, { power }) => solid(pen, 'M-2 -146C-26 -148 -34 -170 -28 -186C-8 -184 2 -168 4 -150C10 -168 26 -176 42 -170C40 -154 26 -144 8 -144Z', mix('#6ab84a', power, 0.2), pen.stroke('M0 -148Q-14 -164 -24 -180M6 -148Q20 -160 36 -166', '#3a7a34', 2)),
  snail: (pen, { accent, metal }) => solid(pen, oval(3, -158, 16, 14), '#34283c', pen.stroke('M-8 -160Q3 -172 12 -158Q8 -148 0 -154', '#6a5a78', 2.4)) + solid(pen, 'M-15 -146Q4 -156 22 -147L20 -139Q4 -147 -13 -138Z', accent, '', 1.4) + pen.ball(3, -148, 3.6, metal, 1.4),
  // The glow lies under the lamp and over the helmet, so it must stay between the two.
  miner: (pen, { power }) => solid(pen, 'M-40 -116C-40 -150 -20 -160 4 -160C32 -160 48 -148 46 -116Q4 -134 -40 -116Z', '#b8743c', pen.stroke('M-42 -118Q4 -138 50 -118', '#6a4028', 5)) + pen.halo(8, -142, 22, power, 0.8) + pen.ball(8, -142, 8, '#fff2b0', 2.2),
  // The strap comes first and runs behind both glasses. The small white spot is painted after the
  // tinted lens and shifted by -3, -3, which puts the reflection at the upper left in both.
  goggles: (pen, { metal, power }) => pen.stroke('M-36 -126Q4 -140 40 -126', '#5a3424', 7) + [-9, 17].map((x) => solid(pen, oval(x, -133, 12, 10), metal, pen.flat(oval(x, -133, 8, 6.6), mix('#7ad0f0', power, 0.4)) + pen.flat(oval(x - 3, -136, 3, 1.8), '#ffffff'))).join(''),
  /** The head of a horse over the own one. */
  horse: (pen, { hair, power }) =>
    solid(pen, 'M-40 -70C-60 -110 -40 -172 2 -176L-2 -160L-18 -150L-10 -140L-26 -124L-20 -110L-32 -96Z', dim(hair, 0.2), '', 3) + [-8, 16].map((x) => solid(pen, `M${x - 8} -150L${x - 4} -182L${x + 9} -152Z`, '#9a6a4e', '', 2)).join('') +
    solid(pen, 'M-22 -112C-24 -156 30 -164 36 -132C44 -112 64 -96 66 -78Q62 -62 44 -66C24 -70 16 -80 4 -80Q-20 -86 -22 -112Z', '#9a6a4e', pen.flat('M40 -96Q60 -92 72 -74L50 -56L34 -74Z', '#d8a888') + pen.stroke('M62 -70Q50 -74 42 -78', INK, 2.4), 4) + pen.flat(oval(57, -84, 2.6, 3.4), INK) +
    pen.halo(16, -122, 12, power, 0.9) + pen.flat(oval(16, -122, 7, 6), '#fff6e0') + pen.flat(oval(18, -122, 3, 5), INK) + pen.stroke('M4 -134L26 -128', INK, 4),
  // A strip of paper hanging from the forehead down over the face. The brush strokes keep to x -1
  // to 10 and y -128 to -94, inside the edges of the strip, so changing the box means refitting
  // them.
  paper: (pen) => solid(pen, box(-4, -134, 17, 46, 1), '#f7e08a', pen.stroke('M4 -128V-94M-1 -122H10M0 -112L9 -104M0 -98H9', '#c8342c', 2.2)),
} satisfies Record<string, Hat>;
/**
 * Taken from the keys of the table, so a new hat becomes a valid name by being added there.
 * Renaming or removing one makes looks that are typed with the old name fail to compile.
 */
export type HatName = keyof typeof HATS;

/** What a hero wears on the head; empty for nothing. */
export const drawHat = (pen: Pen, look: HeroLook): string => (look.hat ? HATS[look.hat](pen, look) : '');
