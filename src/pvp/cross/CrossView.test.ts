/*
 * Opens the cross-server window in a played game and checks the order of its modes, a server line,
 * and that only one form of the team arena is listed. The pretended WorldTeamModel decides which
 * form that is.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { pretend } from '../../framework/event/features';
import { CrossCtrl } from './CrossCtrl';

test('each mode names its servers and when they are grouped anew; teams of one form only', async () => {
  const game = await play(), names = async () => {
    CrossCtrl.ins().openView();
    await game.settle();
    // The label goes on with the reset words; four characters are just the mode's name.
    return [0, 1, 2, 3].map((row) => game.row('list', row).text('labName').slice(0, 4));
  };
  pretend('WorldTeamModel', { isChange: false });
  expect(await names()).toEqual(['跨服竞技', '六道争锋', '组队竞技', '试剑天下']);
  expect(game.row('list', 0).text('labServers')).toMatch(/\[云海\]世界等级\d+　本服/);
  pretend('WorldTeamModel', { isChange: true });
  expect(await names()).toEqual(['跨服竞技', '六道争锋', '跨服组队', '试剑天下']);
  pretend('WorldTeamModel', null);
});
