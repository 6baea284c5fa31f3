/*
 * Checks which floors can be fought for and what a victory changes. Foes come from `floorFoe` or
 * from opened fights, are ended by hand, and `tower.lv` then shows whether the floor was won.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/kit/play';
import { TowerHelper } from '../../src/pve/tower/TowerHelper';
import { find, settle } from '../battle/battles';
import { openFight } from '../battle/modes';
import { Refusal } from '../Refusal';
import { floorFoe } from './tower';

test('two teams win a high floor together, once; no floor is left out, and no closed tower climbed', async () => {
  const lv = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 800 };
  const game = await play({ campaign: { won: 210 }, tower: { lv, fights: {}, day: 0, swept: 0, bought: 0, guide: 0 } });
  const { world, state } = game.world;
  // Both foes are made while 800 is the highest floor won; once 801 is won, `floorFoe` would
  // refuse to make them.
  const player = world.online()[0]!, teams = () => [0, 1].map((team) => floorFoe(player, 5, 801, team));
  // `counts` is asked first, so a battle that no longer counts never reaches `ended`.
  const end = (foe: ReturnType<typeof floorFoe> | undefined, isWon: boolean, fid: string) =>
    world.change(() => foe!.counts!() && foe!.ended!(isWon, fid));
  const [first, second] = teams();
  end(first, true, 'a');
  // The defeat of the second team wipes out the victory of the first, so its own victory right
  // after leaves the floor at 800.
  end(second, false, 'b');
  end(second, true, 'b');
  expect(state.tower.lv[5]).toBe(800);
  end(first, true, 'a');
  end(second, true, 'b');
  // The floor is already won here, so this pair must not add a second record.
  end(first, true, 'a');
  end(second, true, 'b');
  expect([state.tower.lv[5], state.tower.fights[5]]).toEqual([801, [{ lv: 801, fId: 'a', fId2: 'b' }]]);
  expect(() => floorFoe(player, 5, 804)).toThrow(Refusal);
  // Floor 1 is the next one in both towers, so only the day can refuse it, and exactly one of the
  // two is closed.
  const closed = [1, 3].filter((kind) => {
    try {
      return !floorFoe(player, kind, 1);
    } catch {
      return true;
    }
  });
  expect(closed.length).toBe(1);
});

test('a floor that waits for a chapter of the campaign is not reached from the one before either', async () => {
  const { world } = (await play({ campaign: { won: 19 }, tower: { lv: { 5: 49 } } })).world, player = world.online()[0]!;
  const goesOn = (floor: number) => TowerHelper.checkShowContinue(5, floor);
  expect([goesOn(48), goesOn(49)]).toEqual([true, false]);
  expect(() => floorFoe(player, 5)).toThrow(Refusal);
  player.state.campaign.won = 20;
  expect(floorFoe(player, 5).result).toEqual({ towerKind: 5, towerLv: 50 });
});

test('a floor that is opened twice pays once', async () => {
  const { world } = (await play({ tower: { lv: { 5: 12 }, fights: {}, day: 0, swept: 0, bought: 0, guide: 0 } })).world;
  // Type 17 is the main tower with one team. Both fights are opened for floor 13, and only the
  // settling decides which one pays.
  const player = world.online()[0]!, opened = [1, 2].map(() => openFight(player, 17).fid);
  const paid: boolean[] = [];
  for (const fid of opened) world.change(() => paid.push(settle(player, find(player, fid), true).rinfo!.length > 0));
  expect([paid, player.state.tower.lv[5]]).toEqual([[true, false], 13]);
});
