import type { Drawing, Figure, Times } from './Figure';
import { heroLook, type HeroRow, nameOf } from './HeroLook';
import { monsterBody } from './monster';
import { person } from './person';

/** In a dress of his own he answers a touch, and then stands there again. */
const TOUCHED: Times = { show: { duration: 72, events: [{ name: 'hit1', frame: 44 }] }, effect: { duration: 60 } };

/** The figure of a hero, not yet written down: portraits take their stills from it. */
export function heroBody(row: HeroRow, times?: Times): Figure {
  const name = nameOf(row);
  // Some heroes are no people.
  if (name.includes('石灵')) return monsterBody({ ...row, name }, times);
  return person(`hero ${row.id}`, heroLook(row), row.fashion ? { ...times, ...TOUCHED } : times);
}

/** The skeleton of a hero: a hero with another id is another person. */
export const heroFigure = (row: HeroRow, times?: Times): Drawing => heroBody(row, times).build();
