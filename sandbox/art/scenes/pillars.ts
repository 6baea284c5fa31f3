import { type Colour, dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import type { AirName } from './airs';

/** A kind of tiers in the contest for pillars. */
export interface Realm {
  colour: Colour;
  air: AirName;
  name: string;
}

/** The four kinds of tiers in their order, and what they are called in names. */
export const REALMS: readonly Realm[] = [
  { colour: '#58bf6a', air: 'forest', name: '洞天境' }, { colour: '#4aa4ee', air: 'day', name: '化灵境' },
  { colour: '#a96be6', air: 'violet', name: '神火境' }, { colour: '#f2a436', air: 'desert', name: '尊者境' },
];
const WORDS = [['lv', 'qing'], ['lan'], ['zi'], ['cheng', 'huang']];
export const realmOf = (word = ''): Realm => REALMS[Math.max(0, WORDS.findIndex((words) => words.includes(word)))]!;

const STONE = '#b9aecb';

/** A holy pillar, its foot at zero: stone with signs that glow, and a crystal above it. */
export function pillar(pen: Pen, colour: Colour, height = 150): string {
  const top = -height, shaft = `M-21 -26L-17 ${top}H17L21 -26Z`, signs = range(3).map((i) => {
    const y = -46 - (i * (height - 60)) / 3;
    return pen.stroke(`M0 ${y}L7 ${y - 8}L0 ${y - 16}L-7 ${y - 8}Z`, lit(colour, 0.5), 3);
  });
  return pen.halo(0, top - 22, 62, lit(colour, 0.3), 0.75) +
    pen.solid(box(-44, -14, 88, 15, 4), dim(STONE, 0.12), { line: 2.6, edge: 2.4 }) + pen.solid(box(-32, -28, 64, 15, 4), STONE, { line: 2.6, edge: 2.4 }) +
    pen.solid(shaft, lit(STONE, 0.2), { line: 2.8, edge: 3, inside: pen.flat(shaft, pen.blend(90, `${colour}/0.5`, `${colour}/0`)) }) + signs.join('') +
    pen.solid(box(-24, top - 6, 48, 13, 4), GOLD, { line: 2.4, edge: 2 }) + pen.gem(0, top - 34, 20, colour, { sides: 6, tall: 1.35, line: 2.8 });
}

/** The round stone on which its holder stands, its upper side at zero. */
export const stand = (pen: Pen, colour: Colour): string =>
  pen.flat('M-48 6L-30 118Q0 132 30 118L48 6Z', pen.blend(90, lit(STONE, 0.1), dim(STONE, 0.35), `${dim(STONE, 0.5)}/0`)) +
  pen.stroke('M-16 30V92M16 30V92M0 34V104', lit(colour, 0.3), 3, 0.55) +
  pen.solid('M-84 2V16Q0 52 84 16V2Z', dim(STONE, 0.25), { line: 2.8, edge: 3 }) +
  pen.solid(oval(0, 2, 84, 24), STONE, { line: 2.8, edge: 3, paint: pen.blend(70, lit(STONE, 0.55), STONE, dim(STONE, 0.2)) }) +
  pen.stroke(oval(0, 2, 64, 16), colour, 4, 0.95) + pen.stroke(oval(0, 2, 42, 10), lit(colour, 0.55), 2.4, 0.8);
