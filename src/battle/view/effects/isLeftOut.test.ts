/*
 * Checks each kind of caster twice: before any settings have come, when nothing is left out, and
 * after they are posted.
 */
import { beforeEach, expect, test } from 'vitest';
import { dropAll } from '../../../framework/event/Singleton';
import { RoleModel } from '../../../role/RoleModel';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { isLeftOut } from './isLeftOut';

// Without this the settings of the row before would remain, and the first expectation could fail.
beforeEach(dropAll);

test.each([
  ['the greatest skill of a hero who is switched off', { _modelId: '1001' }, true, true],
  ['his other skills', { _modelId: '1001' }, false, false],
  ['the greatest skill of another', { _modelId: '1002' }, true, false],
  ['a magic ware', { _modelId: '7', _isMagic: true }, false, true],
  ['a spirit, which is not switched off', { _modelId: '8', _isElf: true }, true, false],
])('of %s', (_, info, isRage, isOut) => {
  const entity = { info } as unknown as BaseEntity;
  expect(isLeftOut(entity, isRage)).toBe(false);
  // Hero numbers come as numbers while _modelId is text, so '1001' matches only once converted.
  RoleModel.ins().postFightEffect({ isCloseAll: 0, isCloseQueen: 1, isCloseElf: 0, heroNos: [1001] });
  expect(isLeftOut(entity, isRage)).toBe(isOut);
});
