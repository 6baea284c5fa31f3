/*
 * Two rows of different shape go through one reader, and both must come out as the same five
 * values.
 */
import { expect, test } from 'vitest';
import { ComRecordInfo } from './ComRecordInfo';

test('a pass is read from every form that the modes send', () => {
  const info = new ComRecordInfo();
  const read = (row: ComRecordInfo['itemData']) => {
    info.itemData = row;
    const { fid, score, type } = info.otherInfo;
    return [info.playerInfo.name, fid, score, type, info.pType];
  };
  expect(read({ name: 'A', fid: 7, totalScore: 5, record_type: 2 })).toEqual(['A', 7, 5, 2, 0]);
  // Both ids are truthy, so they become a list.
  expect(read({ player: { name: 'B', score: 6 }, fId: 1, fId2: 2, is_friend: 2 })).toEqual(['B', [1, 2], 6, undefined, 2]);
});
