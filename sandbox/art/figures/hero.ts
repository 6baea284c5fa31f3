import type { Drawing, Figure, Times } from './Figure';
import { heroLook, type HeroRow, nameOf } from './HeroLook';
import { monsterBody } from './monster';
import { person } from './person';

/** The figure of a hero, not yet written down: portraits take their stills from it. */
export function heroBody(row: HeroRow, times?: Times): Figure {
  const name = nameOf(row);
  // Some heroes are no people.
  if (name.includes('石灵')) return monsterBody({ ...row, name }, times);
  return person(`hero ${row.id}`, heroLook(row), times);
}

/** The skeleton of a hero: a hero with another id is another person. */
export const heroFigure = (row: HeroRow, times?: Times): Drawing => heroBody(row, times).build();
