/*
 * Checks the order, the texts and the opening place of the preview window against a small table of
 * its own. Before each test a new game starts and the configuration is overwritten, so the
 * expectations do not hang on the real entries.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';

let game: Game;
beforeEach(async () => {
  game = await play();
  const after = (Valum: object) => ({ Info: '', Valum });
  Object.assign(Conf.ActivateData, {
    1003: after({ RoleGrade: 1 }),
    1005: after({ RoleGrade: 30, OrCondition: { a: { Vip: 5 }, b: { ServerStartTime: 7 } } }),
    1006: after({ RoleGrade: 40 }),
  });
  // `ShowType` 1 hides every real entry. The list below is assigned after it and replaces whole
  // entries, so its functions have no `ShowType` and can show.
  const none = Object.fromEntries(Object.keys(Conf.ActPreviewList).map((id) => [id, { Sort: 0, ShowType: 1 }]));
  const list = { 1003: { Sort: 5 }, 1005: { Sort: 20, Reward: 3, Tips: '早做准备' }, 1006: { Sort: 30 }, 4: { Sort: 1 } };
  Object.assign(Conf.ActPreviewList, none, list);
  Object.assign(Conf.RewardData, { 3: [1, 2, 3, 4].map((AmountMin) => [{ ItemNo: 10001, AmountMin }]) });
});

test('what is to come stands in its order, with all that it waits for; what is reached already is last', async () => {
  const view = await game.open('PreviewView');
  // 1003 has the lowest `Sort` of the three but asks only for level 1, which is reached, so it
  // comes last. Function 4 is absent despite its `Sort` of 1.
  expect(view.ui.list.rows.items.map(({ FunId }) => FunId)).toEqual([1005, 1006, 1003]);
  const first = game.row('list', 0), last = game.row('list', 2);
  expect(first.text('lblCondition')).toBe('解锁条件：玩家等级达到30级，贵族等级达到5或开服第7天开启');
  expect(first.text('lblPorgress')).toBe('当前进度：玩家等级达到1级，贵族等级达到0，开服第1天');
  // Four rewards are configured and two are shown.
  expect([first.text('lblTip'), first.part('list').rows.length]).toEqual(['温馨提示：早做准备', 2]);
  expect([last.text('lblPorgress'), last.shows('lblTip')]).toEqual(['当前进度：已解锁', false]);
});

test('it opens where the function stands that was asked for', async () => {
  const view = await game.open('PreviewView', 1003);
  expect(view.ui.scr.scrollY).toBeGreaterThan(0);
});
