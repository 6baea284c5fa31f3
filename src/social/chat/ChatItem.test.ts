/*
 * Plays whole games to check the rows of the chat window: shared links open their windows, a
 * system message has no player behind its head, and a battle goes on beneath the chat. The first
 * test puts its message straight into ChatModel, while the second has the server push it.
 */
import { expect, test } from 'vitest';
import { guestOf } from '../../../sandbox/people/guest';
import { personOf } from '../../../sandbox/people/people';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { FightType } from '../../battle/sim/fightTypes';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { FightView } from '../../battle/view/FightView';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Channel, ChatType } from './ChatConst';
import { ChatModel, type Said } from './ChatModel';

const OTHER = personOf(10_000_007);

async function hear(game: Game, chat_msg: string, more: Partial<Said> = {}) {
  const records = ChatModel.ins().getChatRecords(ChatType.WORLD), time = Math.floor(GameSceneModel.ins().serverTime);
  // Emptied in place, so that nothing said before stands above the new message, which is then
  // looked up as row 0.
  records.length = 0;
  ChatModel.ins().addChatInfo({ chat_msg, channel: Channel.WORLD, time, uid: OTHER.uid, name: OTHER.name, server_id: 1, ...more });
  await game.open('ChatView');
  return game.row('list', 0);
}

test.each([
  ['a battle', 'fids:made_10000007', 'StatisticsQueueResult'],
  ['a hero', `heroId:${guestOf(OTHER).Id}`, 'OneOtherHeroView'],
  ['a badge', 'badgeNo:4_12_3_1', 'TipsBadge'],
])('%s that somebody has shared opens', async (_, link, window) => {
  const game = await play(), row = await hear(game, `看|C=0xfe883a&T=[这个]&H=${link}|`), label = row.part('lblMsg');
  // Shared battles hang on a tap on the words, which ChatItem.openShared answers; the other links
  // arrive as the label's link event.
  if (link.startsWith('fids')) label.raise('tap', { stageX: 0, stageY: 0 });
  else label.raise('link', link);
  await game.settle();
  expect([game.front, game.told]).toEqual([window, []]);
});

test('what the system says has a name and a face of its own, no player and no limits', async () => {
  const game = await play();
  game.world.player.push(2, { type: 3, msg: '|S=30&T=开服大吉|', name: '公告', photo: 2, time: game.world.world.now });
  await game.open('ChatView', ChatType.SYSTEM);
  const row = game.row('list', 1);
  // The size of 30 survives because ChatHelper.flowOf leaves system runs alone; in a player's
  // message it would be dropped.
  expect([row.text('lblName'), row.part('lblMsg').runs]).toEqual(['公告', [{ text: '开服大吉', size: 30 }]]);
  row.tap('comHead');
  await game.settle();
  // ChatItem.onHead returns at once for a system message, so the chat stays in front and message
  // 205 is not sent.
  expect([game.front, game.sent(205)]).toEqual(['ChatView', []]);
});

test('the chat opens over a battle, which goes on', async () => {
  const game = await play();
  await openFight(game, FightType.CAMPAIGN);
  const { battle } = layers.LAYER_FIGHT.at(0) as FightView;
  await game.pass(1000);
  game.tap('btnChat');
  await game.settle();
  // Steps are compared across a second in which the chat lies on top: a battle that had halted
  // would give the same number twice.
  const before = battle.steps;
  await game.pass(1000);
  expect([Vmgr.getTop()!.name, battle.steps > before]).toEqual(['ChatView', true]);
  Vclose('ChatView');
  await game.fight(60);
  expect(game.told).toEqual([]);
});
