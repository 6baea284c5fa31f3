/*
 * Plays through the four tabs of the ranking window in a test game. It checks the rows, the
 * player's own row and the reward bands, and counts how often each ranking is requested.
 */
import { expect, test } from 'vitest';
import type { Game } from '../../../../tests/kit/play';
import { playOre } from '../../../../tests/kit/playOre';
import { OreCtrl } from '../OreCtrl';

/**
 * Waits after the tap, so the checks that follow see the tab already drawn.
 */
async function look(game: Game, tab: number) {
  game.row('tabs', tab).tap();
  await game.settle();
}

test('players and guilds stand by their places, and each ranking has its rewards by bands', async () => {
  const game = await playOre();
  OreCtrl.ins().sendGetTierInfo();
  await game.open('OreRankView');
  const { rank } = game.part('grpOwn').at(0).data, asked = () => [game.sent(1248).length, game.sent(1250).length];
  expect([game.row('list', 0).part('imgRank').source, game.row('list', 3).text('lblRankNum'), game.text('grpOwn')])
    .toEqual([expect.stringContaining('1'), '4', `${rank} [云海]云中客 战力:${game.world.state.role.numbers['CamAttackScore'] ?? 0} 洞天境1层`]);
  await look(game, 1);
  expect([game.row('list', 0).text('labLeader'), game.text('grpOwn')]).toEqual([expect.stringMatching(/^帮主：./), '未上榜 暂未加入帮派']);
  await look(game, 2);
  const bands = () => game.part('list').rows.items.map(({ rankDesc }: { rankDesc: string }) => rankDesc);
  expect([bands(), game.part('grpOwn').count]).toEqual([[1, '2~3', '4~10', '11~20', '21~50', '51以后'], 0]);
  await look(game, 3);
  expect([bands(), asked()]).toEqual([[1, 2, 3, '4~5', '6~10', '11以后'], [1, 1]]);
  // Opening and the guild tab have sent one request each, the reward tabs none. Turning back to
  // the players asks again, hence 2 and 1.
  await look(game, 0);
  expect(asked()).toEqual([2, 1]);
});
