/*
 * Checks the choice of signs against the real tables: unique within each hero, right for a few
 * known texts, and marked as a guess where no row exists.
 */
import { expect, test } from 'vitest';
import { Dice } from '../Dice';
import { Pen } from '../Pen';
import { rowsOf } from '../rows';
import { drawSkill, skillOf } from './skill';

const signOf = (id: string) => skillOf(id)?.effect.sign;

test('no two skills of a hero have the same sign', () => {
  const ids = Object.keys(rowsOf('HeroSkillDes'));
  // Cutting the last two digits leaves the hero, so 100312 is compared only with others of 1003.
  const signs = ids.map((id) => `${id.slice(0, -2)} ${signOf(id)}`);
  // An entry whose first position lies before its own is a repeat; the failure then lists those
  // repeats.
  expect(signs.filter((sign, i) => signs.indexOf(sign) < i)).toEqual([]);
});

test.each([
  ['100312', 'rage', '击败敌人时，恢复200点怒气'], ['100502', 'heal', '为生命最低的友方恢复生命'], ['102002', 'blind', '使其命中降低'], ['100301', 'sabre', '挥出滚烫的一刀'],
])('%s shows "%s": %s', (id, sign) => expect(signOf(id)).toBe(sign));

test('a number without a row is owned up to as a guess', () => {
  const pen = new Pen(new Dice(1));
  drawSkill(pen, '7');
  expect(pen.guessed).toBe(true);
});
