/*
 * Draws the pictures that stand for modes and menus, as SVG text in a field of roughly 100 by 100.
 * A name goes through functionIn, which takes an exact key of the icon table first and otherwise
 * tries the word patterns in order; drawFunction then runs the icon found, or draws a plaque with
 * one character. The entries of the table are functions, so nothing is drawn until a pen is handed
 * in. Shapes are joined as text and later ones lie over earlier ones, so the order of each sum is
 * the order of its layers.
 */
import { type Colour, dim, GOLD, INK, lit, PAPER, STEEL, WOOD } from './colours';
import { type FormName, formOf } from './items/forms';
import { signOf } from './items/signOf';
import { box, oval, type Pen, polygon, range, star } from './Pen';
import { house, pine } from './scenes/pieces';
import { pillar } from './scenes/pillars';
import { drawSign, type SignName } from './skills/signs';

type Icon = (pen: Pen) => string;

/** A thing of the bag in fixed colours. */
const thing = (form: FormName, tone: Colour, accent: Colour = GOLD, rank = 2): Icon => (pen) =>
  formOf(form)(pen, { tone, accent, metal: GOLD, rank });

const sign = (name: SignName, colour: Colour): Icon => (pen) => drawSign(pen, name, colour);

/**
 * Drawn upright around the origin, with the point at y -46 and the pommel ending near 47, so
 * callers must place and turn it with pen.at. The dark half right of the middle line gives the
 * steel its ridge.
 */
const blade = (pen: Pen) =>
  pen.solid(
    'M-6 20L-6 -34L0 -46L6 -34L6 20Z', STEEL, { edge: 2, inside: pen.flat('M0 -60H20V40H0Z', dim(STEEL, 0.35), 0.7) },
  ) +
    pen.solid(box(-16, 17, 32, 8, 4), GOLD, { edge: 1.6 }) +
    pen.solid(box(-4, 24, 8, 16, 3), '#b8433a', { edge: 1.4 }) + pen.ball(0, 42, 5, GOLD, 2.4);

/**
 * The origin lies near the middle of the face, so x and y place the head and the shoulders hang
 * below. Hair comes after the head because it has to cover the brow.
 */
const person = (pen: Pen, x: number, y: number, hair: Colour, cloth: Colour, size: number) =>
  pen.at(
    x, y,
    pen.solid('M-26 42Q-28 12 0 10Q28 12 26 42Z', cloth, { edge: 3 }) +
      pen.solid(oval(0, -8, 20, 19), '#fbdcc0', { edge: 3 }) +
      pen.solid('M-22 -6Q-24 -32 0 -32Q24 -32 22 -6Q14 -18 0 -16Q-14 -18 -22 -6Z', hair, { edge: 2.4 }) +
      pen.flat(oval(-7, -5, 2.6, 3.4), INK) + pen.flat(oval(7, -5, 2.6, 3.4), INK) +
      pen.stroke('M-4 3Q0 6 4 3', INK, 2),
    0, size,
  );

/**
 * Checked with satisfies rather than given a type, so the exact keys survive and FunctionName can
 * be read from them. A new picture needs only an entry here to be found by its exact name; other
 * names reach it through the patterns in words.
 */
const icons = {
  // Three lines of a list: the first two are ticked, the third has an empty box. Each mark is set
  // from its line's y, so at 38 the tick runs from 38 down to 43 and up to 31.
  tasks: (pen) =>
    pen.solid(box(16, 14, 66, 76, 7), WOOD, { edge: 3 }) +
      pen.solid(box(23, 22, 52, 62, 3), PAPER, { line: 2, edge: 2 }) +
      pen.solid(box(36, 8, 26, 16, 5), GOLD, { edge: 2 }) +
    [38, 54, 70].map(
      (y, i) =>
        pen.stroke(`M48 ${y}H68`, '#a8763a', 4) +
          (
            i < 2
              ? pen.stroke(`M29 ${y}L34 ${y + 5}L42 ${y - 7}`, '#3a9a2a', 5)
              : pen.stroke(`M30 ${y - 4}H39V${y + 5}H30Z`, '#a8763a', 2.6)
          ),
    ).join(''),
  mail: thing('letter', '#c8433a'),
  // The smaller friend is drawn first and so stands behind the other.
  friends: (pen) => person(pen, 68, 46, '#7a4a2c', '#4a86c8', 0.88) + person(pen, 36, 54, '#3a2c40', '#c8543c', 1),
  // The awning is five strips, red and cream in turn. They are 14.4 apart at the top but about 16
  // at the left of their feet, so they spread a little; the first runs from 14 to 28.4 above and
  // from 26 back to 9.6 below. The bar comes last and hides their upper edges.
  shop: (pen) =>
    pen.solid(box(16, 46, 68, 42, 4), '#c98d54', { edge: 3, inside: pen.flat(box(16, 46, 68, 12), INK, 0.3) }) +
      pen.solid(box(54, 58, 20, 30, 2), '#7a4426', { line: 2, edge: 2 }) +
      pen.solid(box(24, 58, 22, 16, 2), '#ffe9a8', { line: 2, edge: 1.4 }) +
    range(5).map(
      (i) =>
        pen.solid(
          `M${14 + i * 14.4} 16H${28.4 + i * 14.4}L${30 + i * 15.2 - 4} 44Q${20 + i * 15} 58 ${9.6 + i * 16.2} 44Z`,
          i % 2 ? '#fff2d8' : '#d8483c', { line: 2.4, edge: 1.8 },
        ),
    ).join('') +
      pen.solid(box(12, 10, 76, 9, 4), '#b8503c', { edge: 2 }),
  welfare: thing('gift', '#d8483c'),
  giftSteps: thing('redPacket', '#d8483c', GOLD),
  giftPack: thing('gift', '#8a5fd6'),
  events: (pen) =>
    pen.solid(box(14, 18, 72, 70, 9), '#fff4dc', { edge: 3, inside: pen.flat(box(14, 18, 72, 22), '#d8483c') }) +
      [32, 50, 68].map((x) => pen.tube(`M${x} 10V26`, GOLD, 6, 2.4)).join('') +
      pen.solid(star(50, 64, 20, 0.5, 5), '#f6b43a', { line: 2.4, edge: 2.4 }),
  // The tick is stroked twice along one path: the dark stroke of 12 under the green one of 7
  // leaves a rim of 2.5 on either side. The other doubled strokes in this table work the same way.
  signIn: (pen) =>
    pen.solid(box(14, 18, 72, 70, 9), '#fff4dc', { edge: 3, inside: pen.flat(box(14, 18, 72, 22), '#4a86c8') }) +
      [32, 68].map((x) => pen.tube(`M${x} 10V26`, GOLD, 6, 2.4)).join('') +
      pen.stroke('M30 64L45 78L72 48', '#1c4a14', 12) + pen.stroke('M30 64L45 78L72 48', '#58c436', 7),
  // Here thing is called at once with the pen, since its text is needed as one layer: the glow
  // lies behind the chest and the gems over it.
  firstPay: (pen) =>
    pen.halo(50, 40, 48, '#ffe27a', 0.8) + thing('chest', '#b8433a')(pen) +
      pen.gem(26, 22, 13, '#4cb2f0', { sides: 6, line: 2.6 }) + pen.gem(72, 18, 15, '#e25a8a', { line: 2.6 }) +
      pen.gem(50, 10, 10, '#6ad07a', { sides: 6, line: 2.4 }),
  // The handle comes first, so that the body hides its lower ends; the flap and then the clasp
  // close over the body.
  bag: (pen) =>
    pen.tube('M32 30Q32 8 50 8Q68 8 68 30', '#8a4f2e', 6) +
      pen.solid('M20 40Q20 22 38 22H62Q80 22 80 40V80Q80 92 68 92H32Q20 92 20 80Z', '#c47a42', { edge: 4 }) +
      pen.solid(box(8, 50, 16, 32, 6), '#a05c34', { edge: 2 }) +
      pen.solid(box(76, 50, 16, 32, 6), '#a05c34', { edge: 2 }) +
    pen.solid('M20 40Q20 24 36 24H64Q80 24 80 40V50Q50 66 20 50Z', '#d9924e', { line: 2.6, edge: 3 }) +
      pen.solid(box(30, 62, 40, 22, 6), '#b06a3a', { line: 2.4, edge: 2.4 }) +
      pen.solid(box(44, 48, 12, 18, 4), GOLD, { line: 2.4, edge: 1.8 }),
  heroes: thing('helmet', '#4a86c8', '#d8483c'),
  guild: (pen) =>
    pen.tube('M50 6V96', WOOD, 6) +
      pen.solid(
        'M18 16H82V70L50 88L18 70Z', '#b8433a', { edge: 4, inside: pen.stroke('M24 20V66L50 81L76 66V20', GOLD, 4) },
      ) +
      pen.solid(box(12, 10, 76, 9, 4), GOLD, { edge: 2 }) +
      pen.solid('M50 28L66 38V54Q62 66 50 70Q38 66 34 54V38Z', lit(GOLD, 0.2), { line: 2.4, edge: 2 }),
  // One blade turned both ways makes the crossed pair, and the star hides where they meet.
  battle: (pen) =>
    pen.at(50, 52, blade(pen), 45) + pen.at(50, 52, blade(pen), -45) +
      pen.solid(star(50, 48, 15, 0.7, 8), '#f6c04a', { line: 2.4, edge: 1.8 }),
  // A side of -1 mirrors the flag as well as moving it, so the flags at 20 and 80 both fly
  // outwards. The blade is turned by 180 to point down: its tip comes to 33 + 46 * 1.05, about 81,
  // still within the blue floor that ends at 82.
  arena: (pen) =>
    [-1, 1].map((side) =>
      pen.at(50 + 30 * side, 40, pen.tube('M0 34V-30', WOOD, 4, 2) + pen.solid('M2 -32H24L17 -21L24 -10H2Z', '#d8483c', { line: 2.4, edge: 1.6 }), 0, [side, 1])
    ).join('') +
      pen.solid(oval(50, 77, 45, 19), '#b8a890', { edge: 4, inside: pen.flat(oval(50, 71, 34, 11), '#4a86c8') }) +
      pen.at(50, 33, blade(pen), 180, 1.05),
  campaign: thing('map', '#6aa86a'),
  // Snow and shade belong to the inside of the mountain, while the flag and the green ground are
  // layers of their own; the ground comes last to cover the mountain's foot.
  trials: (pen) =>
    pen.solid(
      'M4 86L34 30L46 50L62 16L96 86Z', '#7a6ea8',
      {
        edge: 4,
        inside: pen.flat('M62 16L50 42L60 38L66 46L76 44Z', '#ffffff') +
          pen.flat('M34 30L26 46L34 42L40 48Z', '#ffffff') + pen.flat('M62 16L70 100H110V60Z', INK, 0.3),
      },
    ) +
      pen.tube('M62 20V2', WOOD, 4, 2) + pen.solid('M64 2H86L80 9L86 16H64Z', '#d8483c', { line: 2.4, edge: 1.6 }) +
      pen.solid('M4 86Q50 74 96 86Q50 100 4 86Z', '#5fa36e', { line: 2.6, edge: 2 }),
  city: (pen) =>
    pen.solid('M4 74Q50 58 96 74Q84 96 50 98Q16 96 4 74Z', '#5fa36e', { edge: 3 }) +
      house(pen, 50, 78, 58, { roof: '#3c8a90', floors: 2 }),
  // The same house as in the city, but with three floors and a smaller wide value.
  tower: (pen) =>
    pen.solid('M14 88Q50 74 86 88Q78 99 50 99Q22 99 14 88Z', '#7b6488', { edge: 3 }) +
      house(pen, 50, 90, 52, { roof: '#8a4fb0', floors: 3, wide: 0.5 }),
  ranking: thing('trophy', '#8a5a2b', '#d8483c'),
  settings: thing('cog', '#8a96b0', '#4a86c8'),
  chat: (pen) =>
    pen.solid('M12 22Q12 12 24 12H66Q78 12 78 22V46Q78 56 66 56H38L24 70V56Q12 56 12 46Z', '#fff6e4', { edge: 3 }) +
      pen.solid('M34 50H84Q92 50 92 60V74Q92 82 84 82H80V94L66 82H44Q34 82 34 74Z', '#8fd06a', { edge: 3 }) +
      [30, 45, 60].map((x) => pen.flat(oval(x, 34, 4), '#8a5a2b')).join(''),
  notice: (pen) =>
    pen.solid(
      'M12 40H28L74 14V80L28 58H12Z', '#d8583c', { edge: 4, inside: pen.flat(box(12, 30, 16, 40), '#8a2f28') },
    ) +
      pen.solid('M30 60H44L48 86H36Z', GOLD, { edge: 2 }) + pen.solid(oval(74, 47, 8, 34), '#f6c04a', { edge: 2 }) +
      pen.stroke('M88 34L97 28M90 48H100M88 62L97 68', '#fff2c0', 5),
  // The hammer is built around its own origin and then tilted as one by -16, so head and handle
  // keep together if it is moved.
  forge: (pen) =>
    pen.solid(
      'M10 44H78Q90 44 94 34V56Q80 62 66 62L70 80H84V92H18V80H34L38 62Q20 62 10 44Z', '#7f8aa6', { edge: 4 },
    ) +
      pen.at(
        54, 26, pen.tube('M0 8L34 -8', WOOD, 6, 2.6) + pen.solid(box(-18, -8, 24, 24, 4), '#c0cada', { edge: 2.4 }),
        -16,
      ) +
      pen.spark(28, 26, 10, '#ffd65a') + pen.spark(16, 38, 6, '#ffb03a'),
  // Each gem is drawn 37 above the origin and then turned about the centre in steps of 60, which
  // puts it on the middle of the golden ring: the first at (50, 13), the fourth at (50, 87). If
  // the radius of the ring changes, the -37 must change with it.
  summon: (pen) =>
    pen.halo(50, 50, 52, '#b07af0', 0.8) + pen.stroke(oval(50, 50, 37), INK, 15) +
      pen.stroke(oval(50, 50, 37), GOLD, 9) +
      pen.flat(oval(50, 50, 32), pen.bloom(0.5, 0.5, 0.5, '#ffffff', '#c99af6', '#5a3aa0')) +
      pen.stroke('M50 50Q62 42 56 34Q42 26 34 42Q28 62 48 70Q70 72 74 50', '#ffffff', 5, 0.85) +
      range(6).map(
        (i) => pen.at(50, 50, pen.gem(0, -37, 5.5, i % 2 ? '#e25a8a' : '#4cb2f0', { sides: 6, line: 2 }), i * 60),
      ).join(''),
  vip: thing('crown', '#d8483c', '#4cb2f0', 5),
  monthCard: thing('card', '#4a86c8', GOLD),
  skins: thing('robe', '#b8559f', GOLD),
  pets: thing('egg', '#f0b23a', '#d8583c'),
  magic: thing('orb', '#8a5fd6', GOLD),
  runes: thing('rune', '#4a86c8'),
  destiny: thing('astrolabe', '#5468c8', '#d8483c'),
  treasure: thing('chest', '#9b6a45', '#4cb2f0'),
  strength: thing('gloves', '#d8583c', '#4cb2f0'),
  book: thing('book', '#4a86a8', GOLD),
  time: thing('hourglass', '#f0b23a'),
  lantern: thing('lantern', '#d8483c'),
  garden: (pen) => pine(pen, 50, 90, 84, '#4a9a60'),
  boss: thing('skull', '#d8483c'),
  ship: thing('ship', '#4a86c8'),
  medal: thing('medal', '#4a86c8', '#d8483c'),
  ticket: thing('ticket', '#d8583c'),
  heart: thing('heart', '#e25a7a'),
  lineup: thing('banner', '#4a86c8', '#d8483c'),
  // The star marks the end of the path, which stops at (50, 62). Both strokes must follow the same
  // path, or the dark rim would no longer fit the light way.
  maze: (pen) =>
    pen.solid(box(8, 8, 84, 84, 8), '#4f9a5a', { edge: 4 }) +
      pen.stroke('M20 92V22H80V78H36V38H64V62H50', INK, 14) + pen.stroke('M20 92V22H80V78H36V38H64V62H50', '#f2dca0', 9) +
      pen.solid(star(50, 61, 9, 0.5, 5), '#ffd34a', { line: 2, edge: 1 }),
  // Planks, roof and posts come first, then the two notes. Each note is built around its own
  // middle and tilted a little, one to each side.
  bounty: (pen) =>
    pen.solid(box(10, 20, 80, 62, 5), WOOD, { edge: 4, inside: range(3).map((i) => pen.stroke(`M8 ${36 + i * 16}H92`, INK, 2, 0.3)).join('') }) +
      pen.solid(polygon([[4, 24], [50, 4], [96, 24], [92, 32], [50, 14], [8, 32]]), '#c8433a', { edge: 2.4 }) +
      [24, 76].map((x) => pen.solid(box(x - 4, 80, 8, 16, 2), dim(WOOD, 0.2), { edge: 1.6 })).join('') +
      pen.at(33, 52, pen.solid(box(-15, -17, 30, 36, 2), '#fff2d0', { line: 2, edge: 1.4 }) + range(3).map((i) => pen.stroke(`M-9 ${i * 8 - 8}H9`, '#a8763a', 3)).join(''), -6) +
      pen.at(66, 54, pen.solid(box(-15, -17, 30, 36, 2), '#fff2d0', { line: 2, edge: 1.4 }) + pen.ball(0, 2, 10, GOLD, 2.4), 5),
  wanted: (pen) =>
    pen.solid('M16 8H84V86L74 92L62 86L50 93L38 86L26 92L16 86Z', '#f0d7a0', { edge: 4, inside: pen.flat(box(10, 8, 80, 15), '#c8433a') }) +
      pen.solid(box(30, 30, 40, 36, 3), '#d8b878', { line: 2, edge: 2 }) + pen.flat('M34 66Q36 54 50 54Q64 54 66 66Z', INK) + pen.flat(oval(50, 44, 10), INK) +
      pen.stroke('M28 76H72', '#8a5a2b', 5),
  // Six leaves climb an arc of radius 38, from about (11, 36) below the middle to (18, -34) above
  // it. A step of 0.47 radians is close to 27 degrees, so each leaf turns as far as the arc does;
  // change one and the other has to follow. The second branch is the first one mirrored.
  champion: (pen) =>
    [1, -1].map((side) => pen.at(50, 54, range(6).map((i) => pen.at(Math.sin(i * 0.47 + 0.3) * 38, Math.cos(i * 0.47 + 0.3) * 38, pen.solid('M0 9Q-9 0 0 -12Q9 0 0 9Z', '#6aa84a', { line: 2.4, edge: 1.6 }), 60 - i * 27)).join(''), 0, [side, 1])).join('') +
      pen.solid(star(50, 48, 28, 0.5, 5), GOLD, { edge: 3 }) + pen.gem(50, 92, 8, '#d8483c', { line: 2.4 }),
  // One arrow drawn twice, the second turned half round. The turn also picks the colour: 0 counts
  // as false and gives orange, 180 gives blue.
  exchange: (pen) =>
    pen.at(50, 50, [0, 180].map((turn) => pen.at(0, 0, pen.solid('M-40 -6V-24H12V-40L42 -15L12 10V-6Z', turn ? '#4a9be0' : '#e8a33a', { edge: 3 }), turn)).join(''), 0, 0.94),
  explore: thing('telescope', '#b8503c'),
  dragon: sign('dragon', '#3a8a7a'),
  mining: thing('pickaxe', '#7a8aa6'),
  pillar: (pen) => pen.at(50, 94, pillar(pen, '#4aa4ee', 92), 0, 0.7),
  auction: thing('gavel', '#b8503c'),
  wheel: thing('wheel', '#d8483c', '#4a86c8'),
  dice: thing('dice', '#d8483c'),
  puzzle: thing('puzzle', '#4a86c8', '#e8a33a'),
  capsule: thing('capsule', '#d8608a', '#4a86c8'),
  fishing: thing('fish', '#e8763a', '#d8483c'),
  cooking: thing('dumplings', '#d8763a'),
  feast: thing('wine', '#c8433a'),
  // The handles start at 14 and 86, inside the pot's edge, and are drawn before it, so that the
  // pot hides their ends. Rim, broth and what floats in it follow from the outside in.
  hotpot: (pen) =>
    pen.stroke('M34 26Q27 17 34 7M51 22Q44 12 51 2M68 26Q61 17 68 7', '#ffffff', 4, 0.75) +
      pen.tube('M14 48C-2 46 0 64 16 62M86 48C102 46 100 64 84 62', GOLD, 5, 2.4) +
      pen.solid('M11 42C9 74 30 90 50 90C70 90 91 74 89 42Z', '#b8563a', { edge: 4, inside: pen.stroke('M8 60Q50 78 92 60', GOLD, 6) }) +
      pen.solid(oval(50, 42, 41, 13), GOLD, { edge: 2.4 }) + pen.solid(oval(50, 42, 34, 9), '#f08a30', { line: 1.6, edge: 0 }) +
      pen.ball(37, 41, 5, '#fff0d0', 1.4) + pen.ball(62, 43, 5, '#fff0d0', 1.4) + pen.flat(oval(50, 38, 8, 3.4), '#7ac04a'),
  soul: thing('soul', '#8a7ae0'),
  bones: thing('bone', '#8a5fd6'),
  holyGear: thing('armour', '#e8a33a', '#d8483c', 5),
  gear: thing('armour', '#4a86c8', '#d8483c', 1),
  weapon: thing('sword', '#d8483c', '#4cb2f0', 5),
  pendant: thing('pendant', '#3f9f94', '#d8433a'),
  seal: thing('seal', '#4aa56a'),
  wings: thing('wings', '#4a86c8'),
  mount: thing('saddle', '#b8503c'),
  portrait: thing('portrait', '#4a86c8', '#d8483c'),
  bubble: thing('bubble', '#e77a96'),
  title: (pen) => formOf('plaque')(pen, { tone: '#b8433a', accent: '#4a86c8', metal: GOLD, rank: 3, sign: '称' }),
  // The middle star is larger and comes last, so it overlaps the two beside it.
  stars: (pen) => pen.solid(star(26, 62, 24, 0.5, 5), GOLD, { edge: 3 }) + pen.solid(star(74, 62, 24, 0.5, 5), GOLD, { edge: 3 }) + pen.solid(star(50, 38, 36, 0.5, 5), '#f0763a', { edge: 4 }),
  ruins: (pen) =>
    pen.solid('M10 92V82H24V40L14 34V24H50V34L42 40V82H60V60L52 54V46H86V54L78 60V82H92V92Z', '#b8a890', { edge: 4 }) +
      pen.stroke('M30 44V80M36 44V80M66 62V80M72 62V80', dim('#b8a890', 0.5), 3) + pen.flat(oval(22, 24, 10, 5), '#5fa36e') + pen.flat(oval(78, 47, 9, 4), '#5fa36e'),
  leave: (pen) =>
    pen.solid(box(14, 8, 52, 84, 4), '#8a4f2e', { edge: 3, inside: pen.flat(box(22, 16, 36, 76), '#ffe9a8') }) +
      pen.solid('M40 40H66V26L94 50L66 74V60H40Z', '#58b848', { edge: 3 }),
  // The trunk comes first and the crowns cover the tips of its branches; the golden fruit lies on
  // top.
  tree: (pen) => pen.tube('M50 94Q46 70 50 50M50 66L70 48M50 62L32 46', '#8a5a34', 9) +
    [[28, 42, 20], [72, 42, 20], [50, 28, 24]].map(([x, y, r]) => pen.solid(oval(x!, y!, r!, r! * 0.9), '#5fae5a', { line: 3, edge: 3 })).join('') +
    [[26, 38], [50, 24], [74, 38], [58, 44]].map(([x, y]) => pen.ball(x!, y!, 5, '#ffd65a', 1.8)).join(''),
  firework: thing('firework', '#e8a33a', '#4cb2f0'),
  // The handle begins at (62, 62), about 28 from the centre of a lens with radius 32, so the rim
  // drawn after it covers its end without a gap.
  search: (pen) =>
    pen.tube('M62 62L88 88', WOOD, 12) + pen.solid(oval(42, 42, 32), GOLD, { edge: 3 }) +
      pen.flat(oval(42, 42, 22), pen.blend(50, '#ffffff', '#a8dcf2', '#6aa0d4')) + pen.shine(34, 32, 8, 4),
  // Two half circles in one path, each leading to an arrowhead. The heads come after both strokes,
  // so the dark rim of the arc does not cut into them.
  refresh: (pen) => {
    const arc = 'M78 34A32 32 0 0 0 22 36M22 66A32 32 0 0 0 78 64';
    return pen.stroke(arc, INK, 17) + pen.stroke(arc, '#58b848', 10) +
      pen.solid('M90 12V44H58Z', '#58b848', { line: 3, edge: 2 }) +
      pen.solid('M10 88V56H42Z', '#58b848', { line: 3, edge: 2 });
  },
  // The two triangles span 16 to 52 and 50 to 86, so they overlap by 2 and read as one sign.
  fast: (pen) => [16, 50].map((x) => pen.solid(`M${x} 22L${x + 36} 50L${x} 78Z`, GOLD, { edge: 3 })).join(''),
  play: (pen) => pen.solid('M26 14L84 50L26 86Z', GOLD, { edge: 4 }),
  home: (pen) =>
    pen.solid(
      'M50 10L94 50H80V88H20V50H6Z', '#d8583c', { edge: 3.4, inside: pen.flat('M20 50H80V100H20Z', '#fff0d0') },
    ) +
      pen.solid(box(40, 58, 20, 30, 3), '#8a4f2e', { line: 2.4, edge: 2 }),
  eye: (pen) =>
    pen.solid('M6 50Q50 8 94 50Q50 92 6 50Z', '#fff6e4', { edge: 3 }) + pen.ball(50, 50, 18, '#4a86c8', 2.4) +
      pen.flat(oval(50, 50, 8), INK),
  // The tiles are made at the origin and then laid out in two columns: the remainder of the index
  // gives the column and the half the row. A tile of 38 in steps of 46 leaves a gap of 8, and the
  // last one starts at (54, 54).
  more: (pen) => {
    const tones = ['#e8b84a', '#d8583c', '#4a86c8', '#58a858'];
    return tones.map((tone) => pen.solid('M6 0H32Q38 0 38 6V32Q38 38 32 38H6Q0 38 0 32V6Q0 0 6 0Z', tone, { edge: 2.4 }))
      .map((tile, i) => pen.at(8 + 46 * (i % 2), 8 + 46 * Math.floor(i / 2), tile)).join('');
  },
  // The links are drawn first, so the balls cover their ends.
  share: (pen) =>
    pen.tube('M28 50L72 24M28 50L72 76', GOLD, 7) +
      [[26, 50], [74, 23], [74, 77]].map(([x, y]) => pen.ball(x ?? 0, y ?? 0, 13, '#58b848')).join(''),
  // Three answers, of which only the middle one is filled in; the pen leans over the sheet and
  // therefore comes after it.
  survey: (pen) =>
    pen.solid(box(14, 10, 62, 82, 7), '#4a86c8', { edge: 3 }) + pen.solid(box(21, 18, 48, 67, 3), PAPER, { line: 2, edge: 2 }) +
    [34, 50, 66].map((y, i) => pen.stroke(oval(32, y, 4), '#4a6ea8', 2.6) + (i === 1 ? pen.flat(oval(32, y, 3), '#58b848') : '') + pen.stroke(`M42 ${y}H62`, '#a8763a', 4)).join('') +
      pen.at(76, 62, pen.solid('M-6 -30H6V20L0 34L-6 20Z', GOLD, { edge: 2.4, inside: pen.flat(box(-8, -32, 16, 10), '#d8483c') }), 28),
  // The clapper reaches from 74 to 94 and is drawn before the bell, which ends at 80, so only its
  // lower part shows.
  subscribe: (pen) =>
    pen.stroke('M10 34Q14 20 24 12M90 34Q86 20 76 12', '#fff2c0', 5) + pen.ball(50, 84, 10, '#d8763a', 2.6) +
      pen.solid('M50 10Q76 12 76 44Q76 64 88 74Q88 80 80 80H20Q12 80 12 74Q24 64 24 44Q24 12 50 10Z', GOLD, { edge: 4 }) +
      pen.ball(50, 10, 6, GOLD, 2.4),
  power: (pen) =>
    pen.at(42, 56, blade(pen), 40, 0.95) + pen.solid('M72 42L92 66H80V90H64V66H52Z', '#58c436', { edge: 2.4 }),
  diamond: (pen) => pen.gem(50, 52, 42, '#5ac8f0', { sides: 6, tall: 1.06 }) + pen.spark(84, 20, 13, '#ffffff'),
} satisfies Record<string, Icon>;

export type FunctionName = keyof typeof icons;
/**
 * Object.keys gives plain strings, hence the cast; it holds because the keys are those of the
 * table itself.
 */
export const functionNames = Object.keys(icons) as FunctionName[];

/** Modes and menus by what their names say; the first that fits counts, so the narrow ones come first. */
const words: readonly (readonly [RegExp, FunctionName])[] = [
  [/任务|renwu|task|mission|quest/, 'tasks'], [/邮件|youjian|mail/, 'mail'], [/通缉|佣兵|mercenary/, 'wanted'], [/悬赏|xuanshang|bounty/, 'bounty'],
  [/首充|shouchong|firstpay|first_pay/, 'firstPay'], [/拍卖|竞拍|paimai|auction/, 'auction'],
  [/兑换|交换|duihuan|exchange/, 'exchange'], [/商店|商城|商会|宝铺|shangdian|shangcheng|shop|store/, 'shop'],
  [/签到|qiandao|sign/, 'signIn'], [/福利|fuli|welfare|gift|libao/, 'welfare'], [/转盘|轮盘|zhuanpan|wheel|turntable/, 'wheel'],
  [/扭蛋|niudan|capsule/, 'capsule'], [/拼图|pintu|puzzle/, 'puzzle'], [/骰|大富翁|saizi|dice|monopoly/, 'dice'],
  [/钓鱼|渔|diaoyu|fishing/, 'fishing'], [/烹饪|厨|cook/, 'cooking'], [/宴|feast/, 'feast'], [/烟花|新春|新年|春节|firework/, 'firework'],
  [/活动|huodong|event|activity/, 'events'], [/背包|beibao|\bbag/, 'bag'], [/布阵|阵容|buzhen|zhenrong|lineup/, 'lineup'],
  [/头像|touxiang|portrait/, 'portrait'], [/气泡|qipao|bubble/, 'bubble'], [/称号|chenghao/, 'title'],
  [/时装|皮肤|pifu|shizhuang|skin|fashion/, 'skins'], [/圣装|shengzhuang|godequip/, 'holyGear'], [/魂骨|hungu|myzl/, 'bones'],
  [/圣印|神印|shengyin/, 'seal'], [/翅膀|chibang|wing/, 'wings'], [/坐骑|zuoqi|mount/, 'mount'], [/龙|dragon/, 'dragon'],
  [/召唤|招募|聚贤|zhaohuan|tavern|summon|lottery|chouka/, 'summon'], [/精灵|树屋|许愿树|spirittree/, 'tree'],
  [/灵宠|lingchong|spirit|\bpet/, 'pets'], [/遣散|回退|重置|playback|chongzhi_/, 'leave'], [/升星|升阶|shengxing|herorare/, 'stars'],
  [/冠军|争霸|巅峰|之巅|王者|champion|zhengba|peak/, 'champion'], [/迷宫|migong|maze/, 'maze'], [/矿|kuang|\bore/, 'mining'],
  [/遗迹|废墟|圣物|feixu|yiji|relic|ruins/, 'ruins'], [/远征|飞舟|航海|yuanzheng|expedition|\bship/, 'ship'],
  [/探险|地图冒险|探索|秘境|tanxian|mapadventure|explore/, 'explore'], [/魂魄|魂力|心魂|武魂|hunpo|soul|universe/, 'soul'],
  [/神兵|专武|武器|shenbing|holytemple|weapon/, 'weapon'], [/装备|zhuangbei|equip/, 'gear'],
  [/图鉴|tujian|illustration|atlas|book/, 'book'], [/英雄|yingxiong|hero/, 'heroes'], [/好友|haoyou|friend/, 'friends'],
  [/帮派|公会|军团|联盟|bangpai|zhanmeng|guild|club|army|legion/, 'guild'], [/竞技|对决|擂台|试剑|jingji|arena|pvp|duel/, 'arena'],
  [/战役|冒险|zhanyi|campaign|adventure|\bmap/, 'campaign'], [/塔|命运之殿|tower/, 'tower'], [/历练|试炼|深渊|lilian|shilian|prov|trial/, 'trials'],
  [/主城|zhucheng|city|airship/, 'city'], [/排行|群英|paihang|rank|monument/, 'ranking'], [/设置|shezhi|setting/, 'settings'],
  [/聊天|liaotian|chat/, 'chat'], [/公告|gonggao|notice|laba/, 'notice'],
  [/锻造|铁匠|强化|铸剑|duanzao|forge|qianghua/, 'forge'], [/贵族|guizu|\bvip/, 'vip'], [/月卡|zhouka|yueka|card/, 'monthCard'],
  [/法宝|fabao|magic|queen/, 'magic'], [/符文|符灵|神通|rune|shentong/, 'runes'], [/命运|命格|天命|mingyun|destiny|fate/, 'destiny'],
  [/宝藏|寻宝|xunbao|treasure/, 'treasure'], [/战令|order/, 'medal'], [/灯|lantern/, 'lantern'], [/首领|boss/, 'boss'],
  [/时间|\btime/, 'time'], [/搜索|search|fangda/, 'search'], [/刷新|shuaxin|refresh/, 'refresh'], [/加速|挂机|fast|kuaijin|hook/, 'fast'],
  [/主页|home/, 'home'], [/分享|fenxiang|share/, 'share'], [/战力|zhanli|power/, 'power'],
  [/成就|荣誉|勋章|声望|badge|medal|xunzhang/, 'medal'], [/好感|友情|haogan|favor/, 'heart'], [/充值|chongzhi|recharge|pay/, 'firstPay'],
];

export function functionIn(name: string): FunctionName | null {
  // Only the table's own keys count, so a name such as "constructor" is not mistaken for a
  // picture. This test keeps the case, which keys like "holyGear" need.
  if (Object.hasOwn(icons, name)) return name as FunctionName;
  // The name is lowered because the patterns are written in small letters. The order decides
  // between overlapping words: "命运之殿" reaches the tower before the shorter "命运" could make it
  // destiny. An underscore counts as part of a word, so \bbag fits "icon-bag" but not "icon_bag".
  return words.find(([word]) => word.test(name.toLowerCase()))?.[1] ?? null;
}

/** The same picture wherever the function is shown. One that no word tells of has a plaque with its character. */
export function drawFunction(pen: Pen, name: string) {
  const known = functionIn(name);
  // Everything up to the last "开启" is dropped, so that the character comes from what is opened and
  // not from the words before it.
  const letter = signOf(name.replace(/^.*开启/, ''));
  // The seed is the picture's key or the character, not the name asked for, so different names
  // that lead to the same picture also share its chance details.
  return pen.seeded(known ?? letter, () => (known ? icons[known](pen) : plaqueOf(pen, letter)));
}

/**
 * Both colours are drawn from the pen's dice, so it has to run inside pen.seeded to give a
 * character the same plaque each time. The tone is picked before the accent, and the two may turn
 * out alike.
 */
const plaqueOf = (pen: Pen, letter: string) => {
  const tones = ['#d8583c', '#4a86c8', '#58a858', '#8a5fd6', '#e08a3a', '#3a9fa0', '#c8558f'];
  return formOf('plaque')(pen, { tone: pen.dice.pick(tones), accent: pen.dice.pick(tones), metal: GOLD, rank: 3, sign: letter });
};
