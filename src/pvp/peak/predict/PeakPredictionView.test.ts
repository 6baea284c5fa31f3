/*
 * Plays the predictions in a whole game: goToPeak sets the day and the second, the tab is opened,
 * and the tests compare what is shown, told and sent. The first follows a choice from the empty
 * window to the reward. The other two watch the hours: the opening at noon, the rest from evening
 * to noon, and the moment an answer appears. Each test starts with a fresh game.
 */
import { beforeEach, expect, test } from 'vitest';
import { goToPeak } from '../../../../tests/kit/goToPeak';
import { type Game, play } from '../../../../tests/kit/play';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';

/**
 * In seconds of the day: 12 * 3600.
 */
const NOON = 43_200;
const PREDICTIONS = 2;
/**
 * Second row of a page. On the second page, which starts with the fourth topic, that is topic 5.
 */
const CHAMPION = 1;
let game: Game;

/** A window of a topic: the player chooses what stands in that place of the list, and confirms. */
async function choose(row: number, list: string, place: number) {
  // The plus is there until something is chosen, then the pick takes its place; so this serves a
  // first choice as well as a change.
  game.row('list', row).tap(game.row('list', row).shows('gpAdd') ? 'gpAdd' : 'my');
  await game.settle();
  const chosen = game.row(list, place);
  // A hero is chosen by a tap on his cell, a player by his check box.
  if (list === 'listHero') chosen.tap();
  else chosen.tap('cb');
  game.tap('btn');
  await game.settle();
}

beforeEach(async () => void (game = await play({}, { account: 'gods' })));

test('a hero and a player are chosen, changed and confirmed; who was right takes his reward, once, and a wrong answer says so', async () => {
  await goToPeak(game, 4, NOON);
  await game.open('PeakMainView', PREDICTIONS);
  game.row('list', 0).tap('gpAdd');
  await game.settle();
  // Confirming with nothing chosen has to give a hint and leave the window open.
  game.tap('btn');
  await game.settle();
  expect([game.told.splice(0), game.front]).toEqual([['请先选择你的预测'], 'PeakPredictionRatingView']);
  game.tap('btnClose');
  await game.settle();
  await choose(0, 'listHero', 0);
  const last = game.row('list', 0).text('my');
  await choose(0, 'listHero', 5);
  expect(game.row('list', 0).text('my')).not.toBe(last);
  game.tap('imgNext');
  await game.settle();
  const own = RoleModel.ins().getAttrValue(RoleAttr.Uid);
  game.row('list', CHAMPION).tap('gpAdd');
  await game.settle();
  // The list is sorted by score, so the player's own place in it has to be looked up.
  const players = game.part('listPlayer').rows.items, place = players.findIndex(({ uid }: any) => uid === own);
  game.tap('btnClose');
  await game.settle();
  await choose(CHAMPION, 'listPlayer', place);
  // The uid goes out as a string, though the window keeps it as a number.
  expect(game.sent(2720).at(-1)).toMatchObject({ topic: 5, uid: `${own}` });
  await goToPeak(game, 7, NOON + 3700);
  await game.open('PeakMainView', PREDICTIONS);
  expect([game.row('list', 0).part('imgResult').source, game.row('list', 0).part('imgMark').source]).toEqual(['peak42_png', 'peak47_png']);
  // Three turns over two pages end on the second one and pass the wrap on the way.
  game.tap('imgNext');
  game.tap('imgNext');
  game.tap('imgNext');
  await game.settle();
  // Two taps in a row, yet one request is expected.
  for (const _ of [1, 2]) game.row('list', CHAMPION).tap('gpGet');
  await game.settle();
  expect([game.sent(2723), game.front]).toMatchObject([[{ topic: 5 }], 'RewardView']);
  await game.open('PeakMyPredictionView');
  expect([0, 1].map((i) => game.row('list', i).text('labResult'))).toEqual(['预测错误', '预测正确']);
});

test('predictions open at noon of the fourth day, while the player looks, and rest each evening', async () => {
  await goToPeak(game, 4, NOON - 5);
  await game.open('PeakMainView', PREDICTIONS);
  expect([game.shows('closing'), game.sent(2729).length]).toEqual([true, 0]);
  // From 11:59:55 to 12:00:03, so the time left until 18:00 begins with 05:59.
  await game.pass(8000);
  expect([game.shows('closing'), game.text('labState'), game.text('labTime')]).toEqual([false, '今日预测进行中', expect.stringMatching(/^距离截止：05:59:/)]);
  expect(game.sent(2729)).toHaveLength(1);
  // At 18:00 the next start is 18 hours away, at 11:00 one hour; the patterns allow for a few
  // seconds gone by. The taps then give a different hint for each: too late, and too early.
  for (const [second, state, time] of [[18 * 3600, '今日预测已截止', /^距离开始：(18:00:00|17:59:5)/], [11 * 3600, '今日预测已截止', /：(01:00:00|00:59:5)/]] as const) {
    await goToPeak(game, 5, second);
    await game.open('PeakMainView', PREDICTIONS);
    expect([game.text('labState'), game.text('labTime')]).toEqual([state, expect.stringMatching(time)]);
    game.row('list', 0).tap('gpAdd');
  }
  expect(game.told).toEqual(['今日的预测已截止', '每日12:00开始预测']);
});

test('at noon, when predictions can be made again, the tab says so; answers show as they become known', async () => {
  await goToPeak(game, 5, NOON - 3);
  await game.open('PeakMainView', PREDICTIONS);
  const seen = () => [game.text('labState'), game.row('list', 0).shows('imgAnswer')], before = seen();
  await game.pass(6000);
  const noon = seen();
  // 12:59:57, so the six seconds after it lead past 13:00, when the first answer is expected.
  await goToPeak(game, 5, NOON + 3597);
  await game.pass(6000);
  expect([before, noon, seen()]).toEqual([['今日预测已截止', false], ['今日预测进行中', false], ['今日预测进行中', true]]);
});
