/*
 * Plays an attack on a ruin through the windows of a simulated game and checks what is shown, told
 * and sent. The steps build on each other: first the attack is declined, then confirmed, then
 * tried with the challenges used up, and last looked at on a later day. After a request or tap
 * that needs an answer the test settles the game before it reads the result.
 */
import { expect, test } from 'vitest';
import { lastWar } from '../../../sandbox/guild/relic/season';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { DAY, HOUR } from '../../framework/util/seconds';
import { Vclose } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';

const nos = [1001, 1002, 1003, 1004, 1005, 1006, 1008, 1014, 1017, 1023, 1007, 1009];

/**
 * Taps a button of the open ConfirmWin by its index: 0 declines and 1 goes ahead.
 */
const answer = (button: number) => new Seen(ConfirmWin.ins()!.btns[button]!).tap();

test('a ruin says how little it pays before it is attacked, and who has no challenges left hears so; after the war it is only looked at', async () => {
  const game = await play({
    role: { numbers: { Grade: 80, CamAttackScore: 200_000 } }, membership: { joined: 1, left: 0, begins: true },
    relicWar: { no: 0, used: 0, begins: true },
    heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 240, Rare: 14, LockType: 2 })) },
  });
  const ctrl = GuildRelicCtrl.ins(), model = GuildRelicModel.ins(), { player, world } = game.world;
  world.turnOn(7 * HOUR);
  ctrl.requestMap(1);
  await game.settle();
  const ruin = model.getRelicMapPoint()!.find(({ star_cnt }) => star_cnt === 3)!;
  const look = async () => {
    ctrl.requestPoint(ruin.club_id, ruin.role.uid, true);
    await game.settle();
  };
  await look();
  // The window must name the next step of the gain. Grade 2 gives (2 + 1) * 5 = 15%, and without a
  // grade the first step is 5%.
  const { gain_grade } = model.getRelicPointInfo()!, next = gain_grade ? `${(gain_grade + 1) * 5}%` : '5%';
  expect([game.front, game.text('attrs').includes(next), game.text('mCount')]).toEqual(['GuildRelicPursuitView', true, '剩余挑战次数:2/2']);
  game.tap('battleBtn');
  await game.settle();
  answer(0);
  await game.settle();
  // Declining must not send the challenge.
  expect(game.sent(782)).toEqual([]);
  game.tap('battleBtn');
  await game.settle();
  answer(1);
  await game.settle();
  expect(game.sent(782).map(({ uid }) => uid)).toEqual([ruin.role.uid]);
  world.change(() => Object.assign(player.state.relicWar, { no: lastWar(world).no, used: 2 }));
  await look();
  // Emptied so that the comparison below sees just what the next tap tells.
  game.told.length = 0;
  game.tap('battleBtn');
  expect(game.told).toEqual(['据点挑战次数已用完']);
  world.turnOn(DAY);
  ctrl.requestMap(1);
  await game.settle();
  // The result of the day may lie on top, and the check below reads the front window.
  Vclose('GuildRelicVsResult');
  await game.settle();
  expect([game.front, game.shows('battleBtn')]).toEqual(['GuildRelicPursuitView', false]);
});
