/*
 * Plays campaigns with eight and nine levels won. Nine already satisfy the wait for 1-10, because
 * the level reached is compared, not the last one won.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { ActivateHelper } from '../../gate/ActivateHelper';
import { Func } from '../../gate/Func';

test.each([[8, '通关战役1-9', false], [9, '通关战役1-10', true]])('with %i levels won a function that waits for 1-10 says so', async (won, now, Reach) => {
  await play({ campaign: { won, last: 0, taken: [] } });
  const { AndCond } = ActivateHelper.getCond(Func.LAY_OFF)!;
  expect(AndCond).toMatchObject({ Reach, Cond: [{ Desc: '通关战役1-10', CurTxt: now, Reach }] });
});
