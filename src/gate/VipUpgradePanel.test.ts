/*
 * Checks in a played game how the VIP window gives way to the one for a new level, and that the
 * latter lists what several levels opened together.
 */
import { expect, test } from 'vitest';
import { gainExp } from '../../sandbox/role/experience';
import { play } from '../../tests/kit/play';
import { leave } from '../../tests/kit/tapAll';

test('a new VIP level makes room for a new level of the player, and comes back as it was', async () => {
  const game = await play(), { world, player } = game.world;
  await game.open('VipUpgradePanel', 3, 4);
  world.change(() => gainExp(player, 60));
  await game.settle();
  expect([game.front, game.text('lblGrade')]).toEqual(['ActivateLevelUpPopView', '2']);
  // Leaving the level window brings the waiting one back with its remembered arguments, 3 and 4.
  await leave(game);
  expect([game.front, game.text('labOld'), game.text('labNew'), game.text('timeNew')]).toEqual(['VipUpgradePanel', 'VIP 3', 'VIP 4', '12小时']);
  game.tap('btnOk');
  await game.settle();
  expect(game.front).toBe('AirShipView');
});

test('who rises by several levels at once reads all that has opened', async () => {
  const game = await play({ role: { numbers: { Grade: 5 } } }), { world, player } = game.world;
  // This leads from level 5 to 8 in one go; the function that opened latest is named first.
  world.change(() => gainExp(player, 1100));
  await game.settle();
  expect([game.text('lblGrade'), game.text('lblOpen')]).toEqual(['8', '升阶台\n守护者']);
});
