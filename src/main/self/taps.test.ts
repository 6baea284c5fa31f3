/*
 * Walks once from each listed window with a role of grade 60, taps all it leads to, and expects
 * the named part among what was tapped.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';

test.each([
  ['SettingMainWin', 'btnSet'], ['AdornView', 'tabList'], ['FunctionSettingView', 'btnExchange'], ['ProSettingView', 'listProvinces'],
  ['ResetSexTipsView', 'btnConfirm'], ['SettingCityView', 'btnConfirm'],
] as const)('from all that %s leads to the player comes back', async (window, part) => {
  const game = await play({ role: { numbers: { Grade: 60 } } });
  expect(await tapAll(game, window)).toContain(part);
});
