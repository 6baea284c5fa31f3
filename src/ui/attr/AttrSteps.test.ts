/*
 * Shows sets of attributes in a real list and reads back each row's text and whether its arrow is
 * visible.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { stage } from '../../engine';
import { AttrSteps } from './AttrSteps';

test('an attribute that stays, or has nothing next, stands without an arrow', async () => {
  await play();
  const attrs = Object.assign(stage.add(new AttrSteps()), { width: 500, height: 400 });
  const texts = (...sets: Parameters<AttrSteps['show']>) => {
    attrs.show(...sets);
    stage.settle();
    return attrs.rows.items.map((_, i) => [new Seen(attrs.rowAt(i)!).text(), new Seen(attrs.rowAt(i)!).shows('imgTo')]);
  };
  const now = { Def: 20, Ack: 100, CritRate: 1250 };
  // Rows don't follow the order of the keys given. `MaxHp` is missing from the first set and
  // starts at 0, `Def` is equal in both and loses its arrow, and 1250 reads as 12.5%.
  expect(texts(now, { Def: 20, Ack: 150, MaxHp: 800, CritRate: 1300 })).toEqual([
    ['生命 0 800', true], ['攻击 100 150', true], ['防御 20', false], ['暴击加成 12.5% 13%', true],
  ]);
  expect(texts(now)).toEqual([['攻击 100', false], ['防御 20', false], ['暴击加成 12.5%', false]]);
});
