/*
 * Drives two small ranking windows by hand: `ask` only stores the callback, so each test decides
 * when an answer comes and which question it belongs to. The first test covers late answers, the
 * own place, the empty list and the new day; the second covers the tab for rewards.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tellSetback } from '../../framework/net/setback';
import { Vready } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { RankWin, type ShowRanks } from './RankWin';

/**
 * The latest callback of each ranking, by the index of its tab.
 */
const answers: ShowRanks[] = [];

class PayingRankWin extends RankWin {
  protected override ask(show: ShowRanks) {
    answers[0] = show;
  }

  protected override places() {
    return [{ start: 1, rewId: 2 }, { start: 2, end: 20, rewId: 1 }];
  }
}

class SampleRankWin extends RankWin {
  protected override readonly rankings = ['A', 'B'];

  protected override ask(show: ShowRanks, ranking: number) {
    answers[ranking] = show;
  }
}

test('a ranking shows the last question\'s answer with the own place below, says when it has none, and asks anew each day', async () => {
  const game = await play();
  const opening = Vready(SampleRankWin);
  await game.settle();
  const { ui } = (await opening)!;
  game.row('tabs', 1).tap();
  const uid = RoleModel.ins().getAttrValue(RoleAttr.Uid);
  // The rows come out of order and with different field names; the list must still begin with
  // place 1.
  answers[1]!([{ rank: 12, uid, name: '云中客' }, { Rank: 1, Uid: 5, Name: '青衣', SerName: '云海' }]);
  // This answers the question asked on opening. The tap on the other tab has asked a newer one, so
  // these rows must be dropped.
  answers[0]!([{ rank: 1, uid: 6, name: '迟到' }]);
  await game.settle();
  expect([game.row('list', 0).text(), ui.list.rows.length]).toEqual([expect.stringContaining('[云海]青衣'), 2]);
  expect(game.text('grpOwn')).toMatch(/^12 .*\[云海\]云中客/);
  game.row('tabs', 0).tap();
  await game.settle();
  // Until an answer comes, the own row counts as not listed and carries no server name in
  // brackets.
  expect(game.text('grpOwn')).toMatch(/^未上榜 [^[]*$/);
  // The list stays silent while the question is open; only an answer or a setback lets it say that
  // it is empty.
  expect(game.text('scroll')).toBe('');
  tellSetback();
  await game.settle();
  expect(game.text('scroll')).toBe('暂无排行数据');
  // With the old callback gone, a defined entry proves that the new day has asked again.
  delete answers[0];
  await game.order('day +1');
  await game.pass(1000);
  expect(answers[0]).toBeDefined();
});

test('a ranking that pays has a tab for it, where the own place stands with its reward', async () => {
  const game = await play(), opening = Vready(PayingRankWin);
  await game.settle();
  const { ui } = (await opening)!;
  expect(ui.tabs.items).toBe('排行榜|奖励');
  game.row('tabs', 1).tap();
  expect([ui.rewards.visible, ui.scroll.visible, ui.grpOwn.visible]).toEqual([true, false, false]);
  // The tab for rewards asks nothing, so the question from the opening is still the current one
  // and its answer counts.
  answers[0]!([{ rank: 12, uid: RoleModel.ins().getAttrValue(RoleAttr.Uid), name: '云中客' }]);
  await game.settle();
  const { bmlRank, list } = ui.rewards['own']!.ui;
  expect([bmlRank.text, list.rows.length]).toEqual(['12', 3]);
});
