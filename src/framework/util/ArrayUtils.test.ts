import { expect, test } from 'vitest';
import { ArrayUtils } from './ArrayUtils';

const one = { id: 1, name: 'a' };
const two = { id: 2, name: 'b' };

test('finds and changes the first record with a field', () => {
  expect(ArrayUtils.findByKey([null, one, two], 'id', 2)).toEqual([2, two]);
  expect(ArrayUtils.findByKey([one], 'id', 3)).toEqual([-1, undefined]);
  expect(ArrayUtils.findIndexByKey(undefined, 'id' as never, 1 as never)).toBe(-1);
  expect(ArrayUtils.findOne([one, two], ({ name }) => name === 'b')).toEqual({ idx: 1, vo: two });

  const list = [one, two];
  const other = { id: 2, name: 'c' };
  ArrayUtils.updateByKey(list, 'id', other);
  ArrayUtils.updateByKey(list, 'id', { id: 3, name: 'd' });
  expect(list).toEqual([one, other]);
  expect([ArrayUtils.delByKey(list, 'id', 1), ArrayUtils.delByKey(list, 'id', 1), ArrayUtils.delObj(list, one)]).toEqual([true, false, false]);
  expect(list).toEqual([other]);
});
