/*
 * Draws what a hero holds, a weapon or a shield, as a string of drawing about the hand. A look
 * with an arm of its own gets that one; otherwise its kind of weapon picks a maker, and the pen's
 * dice pick one of four forms. The makers take their colours from the look, and several add tinted
 * steel, gems or a halo as rarity rises. Within each string, what comes later covers what came
 * before, so the order of the pieces matters.
 */
import { dim, INK, lit, mix, STEEL, WOOD } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import type { HeroLook, WeaponKind } from './HeroLook';
import { OWN_ARMS } from './ownArms';

/**
 * The form must be a whole number from 0 to 3, since several makers use it as an index into lists
 * of four without a check.
 */
type Arm = (pen: Pen, look: HeroLook, form: number) => string;

/** Weapons as they are held: the hand at the zero point, the end that strikes upwards. */
const ARMS: Record<WeaponKind, Arm> = {
  sword(pen, { metal, power, rarity }, form) {
    const steel = rarity > 1 ? mix(STEEL, power, 0.35) : STEEL;
    const blade = [
      'M-5.5 -9L-6 -58L0 -72L6 -58L5.5 -9Z',
      'M-6 -9Q-4 -40 -13 -66Q10 -62 12 -36Q11 -20 6 -9Z',
      'M-8 -9L-9 -56L-3 -70L9 -62L8 -9Z',
      'M-5 -9Q-9 -24 -5 -36Q-10 -52 0 -74Q10 -52 5 -36Q9 -24 5 -9Z',
    ][form]!;
    // The halo comes first to stay behind. The blade starts at y -9, where the guard, added after
    // it, hides its foot. The flat piece from x 0 to 30 darkens the right half, which gives the
    // blade a ridge.
    return (
      (rarity > 2 ? pen.halo(0, -40, 34, power, 0.5) : '') +
      pen.tube('M0 -6L0 12', dim(WOOD, 0.2), 5, 2) +
      pen.solid(blade, steel, { line: 2.2, edge: 1.8, relief: 0.9, paint: pen.blend(0, lit(steel, 0.8), steel), inside: pen.flat('M0 -90H30V0H0Z', dim(steel, 0.4), 0.5) }) +
      pen.solid('M-14 -12Q0 -8 14 -12L13 -5Q0 -2 -13 -5Z', metal, { line: 2, edge: 1.5 }) +
      pen.ball(0, 13, 3.6, metal, 1.8) +
      (rarity > 1 ? pen.gem(0, -8.5, 3.4, power, { sides: 6, line: 1 }) : '')
    );
  },
  spear(pen, { metal, accent, power, rarity }, form) {
    const steel = rarity > 1 ? mix(STEEL, power, 0.35) : STEEL;
    // Each head ends at y -60 and is about 8 wide there, so that the one shaft, tassel and collar
    // fit them all. A new form has to keep that foot.
    const head = [
      'M0 -96L8 -74L4 -60L-4 -60L-8 -74Z',
      'M0 -98L6 -82L17 -86L9 -68L4 -60L-4 -60L-9 -68L-17 -86L-6 -82Z',
      'M-4 -60L-7 -82Q-6 -96 10 -102Q18 -84 5 -60Z',
      'M0 -98Q16 -80 4 -60L-4 -60Q-16 -80 0 -98Z',
    ][form]!;
    return (
      (rarity > 2 ? pen.halo(0, -78, 28, power, 0.55) : '') +
      pen.tube('M0 -60L0 44', rarity > 1 ? mix(WOOD, accent, 0.4) : WOOD, 4.6, 2) +
      pen.solid('M-5 -61Q-14 -50 -9 -40Q-5 -46 0 -38Q5 -46 9 -40Q14 -50 5 -61Z', accent, { line: 2, edge: 1.8 }) +
      pen.solid(head, steel, { line: 2.2, edge: 1.8, relief: 0.9, inside: pen.flat('M0 -110H30V0H0Z', dim(steel, 0.4), 0.55) }) +
      pen.solid(box(-5, -63, 10, 5, 2), metal, { line: 1.8, edge: 1.2 }) +
      pen.ball(0, 45, 3, metal, 1.8)
    );
  },
  bow(pen, { metal, accent, power, rarity }, form) {
    const arc = ['M-10 -50Q26 -34 12 0Q26 34 -10 50', 'M-14 -46Q6 -54 14 -28Q18 -10 10 0Q18 10 14 28Q6 54 -14 46', 'M-8 -54Q28 -44 14 0Q28 44 -8 54', 'M-10 -50Q26 -34 12 0Q26 34 -10 50'][form]!;
    // The end and the height repeat where the arc of the same form starts and stops, so the string
    // meets its tips. Form 1 starts at -14 -46, hence -14 here and 46 below; change them together.
    const end = [-10, -14, -8, -10][form]!;
    const high = [50, 46, 54, 50][form]!;
    // The string is drawn twice, ink at 2.6 and a light line at 1.2 over it, which leaves 0.7 of
    // ink on either side.
    return (
      (rarity > 2 ? pen.halo(8, 0, 34, power, 0.45) : '') +
      pen.stroke(`M${end} ${-high}L${end} ${high}`, INK, 2.6) +
      pen.stroke(`M${end} ${-high}L${end} ${high}`, '#fff3d2', 1.2) +
      pen.tube(arc, mix(WOOD, accent, 0.45), 6, 2.2) +
      [-high, high].map((y) => pen.ball(end, y, 3, metal, 1.8)).join('') +
      pen.solid(box(7, -8, 9, 16, 3), metal, { line: 1.8, edge: 1.5 })
    );
  },
  staff(pen, { metal, power, accent }, form) {
    // These are functions so that only the chosen top is drawn, when it is called below.
    const top = [
      () => pen.stroke('M-13 -68A15 15 0 1 0 13 -68', INK, 9) + pen.stroke('M-13 -68A15 15 0 1 0 13 -68', metal, 4.6) + pen.ball(0, -76, 8.5, power, 2),
      () => pen.solid('M-4 -56Q-24 -66 -13 -88Q-11 -74 0 -70Q11 -74 13 -88Q24 -66 4 -56Z', metal, { line: 2, edge: 2 }) + pen.gem(0, -84, 9, power, { sides: 6, tall: 1.35, line: 2 }),
      () => pen.tube('M0 -58Q-16 -70 -4 -84Q12 -92 16 -78Q17 -68 7 -70', WOOD, 6, 2) + pen.gem(4, -78, 6.5, power, { sides: 6, tall: 1.2, line: 2 }),
      () => pen.solid('M0 -100Q7 -86 16 -80Q14 -64 0 -58Q-14 -64 -16 -80Q-7 -86 0 -100Z', power, { line: 2, edge: 3 }) + pen.spark(0, -78, 8),
    ][form]!;
    // A staff glows at any rarity. The collar from y -61 to -55 covers the joint at -58, where
    // shaft and top meet.
    return (
      pen.halo(0, -77, 30, power, 0.65) +
      pen.tube('M0 -58L0 46', mix(WOOD, accent, 0.2), 5, 2) +
      top() +
      pen.solid(box(-5.5, -61, 11, 6, 2), metal, { line: 1.8, edge: 1.4 }) +
      pen.solid(box(-4.5, 18, 9, 4, 1.5), metal, { line: 1.6, edge: 1 })
    );
  },
  fan(pen, { cloth, accent, metal, power }, form) {
    // The form is read as two choices: odd ones take the cloth's colour and even ones the accent,
    // while 2 and 3 have feathers. Form 3 is thus a feather fan in the cloth's colour.
    const leaf = form % 2 ? cloth : accent;
    const rib = (i: number) => {
      // Seven ribs spread evenly from -60 through 0 to 60 degrees, each lying over the one before.
      const turn = -60 + i * 20;
      const feather = form > 1;
      const d = feather ? 'M0 2Q-13 -26 0 -50Q13 -26 0 2Z' : 'M0 2L-9.5 -46Q0 -51 9.5 -46Z';
      const inside = feather ? pen.flat(oval(0, -42, 6), power) : pen.flat('M-12 -42H12V-36H-12Z', lit(leaf, 0.8));
      return pen.at(0, 0, pen.solid(d, i % 2 ? leaf : lit(leaf, 0.45), { line: 1.8, edge: 1.5, inside }), turn);
    };
    return range(7).map(rib).join('') + pen.tube('M0 0L0 9', WOOD, 4.5, 2) + pen.ball(0, 0, 4, metal, 1.8);
  },
  hammer(pen, { metal, power, accent, rarity }, form) {
    const steel = mix(STEEL, rarity > 1 ? power : '#6a7288', 0.28);
    // Form 1 is a double axe and form 2 a ball with spikes; 0 and 3 both give the block. The
    // spikes start 16 from the centre and the ball of 17 comes after them, so their feet are
    // hidden.
    const head =
      form === 1
        ? pen.solid('M3 -70Q16 -66 25 -78Q36 -58 25 -36Q15 -47 3 -44Z', steel, { line: 2.2, edge: 2.4 }) + pen.solid('M-3 -70Q-16 -66 -25 -78Q-36 -58 -25 -36Q-15 -47 -3 -44Z', steel, { line: 2.2, edge: 2.4 })
        : form === 2
          ? range(8).map((i) => pen.at(0, -60, pen.solid('M-4 -16L0 -27L4 -16Z', metal, { line: 1.8, edge: 1 }), i * 45)).join('') + pen.ball(0, -60, 17, steel, 2.2)
          : pen.solid(box(-24, -74, 48, 28, 5), steel, { line: 2.2, edge: 3, inside: pen.flat(box(-15, -80, 6, 50), metal) + pen.flat(box(9, -80, 6, 50), metal) });
    // All the heads are centred near y -60, where the gem goes, and cover the upper end of the
    // handle at -50.
    return pen.tube('M0 -50L0 26', mix(WOOD, accent, 0.2), 5.6, 2) + head + pen.gem(0, -60, 6.5, power, { sides: 8, line: 1.6 }) + pen.ball(0, 27, 3.6, metal, 1.8);
  },
};

/**
 * The dice are rolled only for a plain weapon; an arm of its own gets no form.
 */
export const drawWeapon = (pen: Pen, look: HeroLook) => (look.own ? OWN_ARMS[look.own](pen, look) : ARMS[look.weapon](pen, look, pen.dice.upTo(4)));

export function drawShield(pen: Pen, { cloth, metal, power }: HeroLook): string {
  // The smaller field of cloth lies on the metal, which is left showing as a rim.
  return (
    pen.solid('M0 -26Q14 -22 23 -24Q26 6 0 27Q-26 6 -23 -24Q-14 -22 0 -26Z', metal, { line: 2.4, edge: 2.4 }) +
    pen.solid('M0 -19Q10 -16 16 -17Q18 4 0 19Q-18 4 -16 -17Q-10 -16 0 -19Z', cloth, { line: 1.4, edge: 2, inside: pen.flat('M0 -30H30V30H0Z', dim(cloth, 0.3), 0.6) }) +
    pen.gem(0, -2, 7, power, { sides: 6, line: 1.8 })
  );
}
