import { expect, test } from 'vitest';
import { isRead } from './reads';

test.each([
  ['rank.C2s_rank_list', true, true],
  ['role.C2s_role_info', false, true],
  ['role.C2s_role_info', true, false],
  ['bag.C2s_buy_list', true, false],
  ['elfformation.C2s_battle_preset', true, true],
  ['elfformation.C2s_change_preset', true, false],
  ['jingjiefight.C2s_sections', true, true],
  ['liferune.C2s_reset_preview', true, true],
  ['liferune.C2s_reset', true, false],
  // Claims a reward.
  ['labourtree.C2s_LabourTree_progress', true, false],
])('%s, with data: %s, only asks: %s', (type, hasData, isOnly) => {
  expect(isRead(0, type, hasData)).toBe(isOnly);
});

test('what is asked in the words of a mere question and pays, is a deed by its number', () => {
  const empty = 'kingsfight.Empty';
  expect([isRead(1622, empty, false), isRead(1700, empty, false)]).toEqual([true, false]);
});
