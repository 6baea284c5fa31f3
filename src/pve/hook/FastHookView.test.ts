/*
 * Plays the window of the hook against a sandbox world and checks what is sent, what the world
 * then holds and what the player sees. Each test starts from hookAt, which sets the age of the
 * hook and opens the window. The tests turn the world's clock themselves, and close and reopen the
 * window where it has to show the new state.
 */
import { expect, test } from 'vitest';
import { hookDays } from '../../../sandbox/activity/limited';
import { setNumber } from '../../../sandbox/role/role';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { Bar } from '../../ui/kit/Bar';
import { BattleCtrl } from '../campaign/BattleCtrl';
import { BattleModel } from '../campaign/BattleModel';

/** Somebody whose hook has earned so many seconds, with its window open. */
async function hookAt(seconds: number, grade = 119) {
  const game = await play({ role: { numbers: { Grade: 28 } }, campaign: { won: 12, last: 0, taken: [1] } }), { world } = game.world;
  world.change(() => setNumber(world.online()[0]!, 'Grade', grade));
  // The hook is made older by moving its beginning back: 600 means that it began ten minutes ago.
  // Nothing is banked, so all that it pays comes from this time.
  const since = world.now - seconds;
  Object.assign(game.world.state.hook, { since, from: since, banked: [] });
  await game.open('FastHookView');
  const numberOf = (name: string) => game.world.state.role.numbers[name] ?? 0;
  return { game, world, numberOf };
}

test('too early nothing is sent; then the hook pays what it shows, and begins anew', async () => {
  const { game, world, numberOf } = await hookAt(0);
  game.tap('btnHookGet');
  await game.settle();
  // splice empties the list of messages while reading it. The empty list for 3003 shows that the
  // tap was stopped before anything was sent.
  expect([game.told.splice(0), game.sent(3003)]).toEqual([['累计1分钟才有收益哦'], []]);
  world.turnOn(600);
  Vmgr.close('FastHookView');
  await game.open('FastHookView');
  // Read before the tap, since collecting starts the hook anew and changes both numbers.
  const shown = BattleModel.ins().fastHookInfo!.RewardList.find(({ PropType }) => PropType === 'cash')!.Num!, before = numberOf('Cash');
  game.tap('btnHookGet');
  // The second tap must add nothing: types 1 and 2 are each sent once, and the cash grows by the
  // amount shown, once.
  game.tap('btnHookGet');
  await game.settle();
  expect([game.sent(3003).map(({ type }) => type), numberOf('Cash') - before, game.front]).toEqual([[1, 2], shown, 'HookRewardView']);
  // Not exactly 0, so that a few seconds may pass while the answers come in.
  expect(BattleModel.ins().hookTimeLength).toBeLessThan(10);
});

test('who empties the hook each hour finds as much as who comes after eight', async () => {
  const found = async (visits: number) => {
    const { game: { world: { player } }, world } = await hookAt(0);
    for (let i = 0; i < visits; i++) {
      // The visits share the same eight hours: one waits 28800 seconds, eight wait 3600 each. Only
      // what is lost or won by splitting the time could make the bags differ.
      world.turnOn((8 * 3600) / visits);
      world.change(() => world.rules.inside[3003]!(player, { type: 2 }));
    }
    return player.state.bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount]);
  };
  // The length is checked as well, because two empty bags would also be equal.
  const once = await found(1);
  expect([once.length > 0, await found(8)]).toEqual([true, once]);
});

test('while the activity runs a second fast hook is free, and the price begins after it', async () => {
  const { game, world } = await hookAt(0), left = () => [game.text('lblAddNum'), game.shows('btnFree')];
  world.change(() => hookDays.jump(world, 'runs'));
  await game.pass(60_000);
  Vmgr.close('FastHookView');
  await game.open('FastHookView');
  const before = left();
  // Two fast hooks are taken, yet GetNum ends at 1: the extra one of the activity does not count
  // towards the price.
  for (let i = 0; i < 2; i++) {
    BattleCtrl.ins().requestGetFastHook();
    await game.settle();
  }
  expect([before, BattleModel.ins().fastHookInfo!.GetNum]).toEqual([['+1', true], 1]);
});

test('the first fast hook is free, the next one costs diamonds, and none is given without them', async () => {
  const { game, world, numberOf } = await hookAt(0);
  // Taps a button and tells whether the cash grew and by how much the diamonds changed. A window
  // that came to the front is closed again, so that the next tap meets FastHookView.
  const fast = async (button: string) => {
    const before = [numberOf('Cash'), numberOf('RealYuanBao')] as const;
    game.tap(button);
    await game.settle();
    if (game.front !== 'FastHookView') Vmgr.close(game.front as 'HookRewardView');
    await game.settle();
    return [numberOf('Cash') > before[0], numberOf('RealYuanBao') - before[1]];
  };
  // Enough for one at 50 and not for another: 60 - 50 leaves 10, so the last tap changes nothing
  // and brings one message.
  game.world.state.role.numbers['RealYuanBao'] = 60;
  // The entries of an array are worked out from left to right, so the buttons are looked at before
  // and after the tap between them.
  expect([game.shows('btnDiamond'), await fast('btnFree'), game.shows('btnFree')]).toEqual([false, [true, 0], false]);
  expect([game.text('btnDiamond'), await fast('btnDiamond')]).toEqual(['50', [true, -50]]);
  expect([await fast('btnDiamond'), game.told.length]).toEqual([[false, 0], 1]);
  // It was away when the day began.
  world.turnOn(24 * 3600);
  // Gives the client a second to notice the new day before the button is looked at.
  await game.pass(1000);
  expect(game.shows('btnFree')).toBe(true);
});

test('the privilege that is bought here shows its time at once, and brings as many fast hooks as it says; two quick taps buy it once', async () => {
  const { game } = await hookAt(0), left = () => BattleModel.ins().fastHookInfo!.PayNum, before = left();
  game.world.state.role.numbers['RealYuanBao'] = 500;
  expect(game.shows('lblTime')).toBe(false);
  game.tap('btnBuy');
  game.tap('btnBuy');
  await game.settle();
  // 29 days are accepted too, since the time left may already have begun to run when it is read.
  expect([game.text('lblTime'), game.shows('btnBuy')]).toEqual([expect.stringMatching(/^剩余时间：(30天|29天)/), false]);
  // Compares the number in the configured text with the growth of PayNum, so a change to one
  // without the other fails here.
  expect(Conf.PrivilegeShopData[Conf.CampaignCommonData.PrivilegeId]!.Txt).toContain(`T=${left() - before}|`);
});

test('a hook that lifts the player by levels runs the bar through each, and then shows what they bring', async () => {
  const { game } = await hookAt(8 * 3600, 1);
  game.tap('btnHookGet');
  await game.settle();
  const { max } = game.part<Bar>('pgbExp');
  // The bar begins with the Exp of level 1, although the role has already been paid; after the
  // minute below it must have arrived at the role's own numbers.
  expect([game.front, max]).toEqual(['HookRewardView', Conf.RoleUpGradeData[1]!.Exp]);
  await game.pass(60_000);
  const role = RoleModel.ins();
  expect([game.part<Bar>('pgbExp').max, game.part<Bar>('pgbExp').value]).toEqual([role.getAttrValue(RoleAttr.ExpMax), role.getAttrValue(RoleAttr.Exp)]);
  Vmgr.close('HookRewardView');
  await game.settle();
  expect([game.front, game.text('lblGrade')]).toEqual(['ActivateLevelUpPopView', `${role.lv}`]);
});

test('whatever a player taps here leads back', async () => {
  const { game } = await hookAt(600);
  // Only these three have to be among the taps, so a new button in the window does not break the
  // test.
  expect(await tapAll(game, 'FastHookView')).toEqual(expect.arrayContaining(['btnRule', 'btnHookGet', 'btnGoals']));
  expect((await tapAll(game, 'HangUpView')).length).toBeGreaterThan(1);
});
