import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tellSetback } from '../../framework/net/setback';
import { Vready } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { RankWin, type ShowRanks } from './RankWin';

const answers: ShowRanks[] = [];

class SampleRankWin extends RankWin {
  protected override readonly rankings = ['A', 'B'];

  protected override ask(show: ShowRanks, ranking: number) {
    answers[ranking] = show;
  }
}

test('a ranking shows the last question\'s answer with the own place below, and says when it has none', async () => {
  const game = await play();
  const opening = Vready(SampleRankWin);
  await game.settle();
  const { ui } = (await opening)!;
  game.row('tabs', 1).tap();
  const uid = RoleModel.ins().getAttrValue(RoleAttr.Uid);
  answers[1]!([{ rank: 12, uid, name: '云中客' }, { Rank: 1, Uid: 5, Name: '青衣', SerName: '云海' }]);
  answers[0]!([{ rank: 1, uid: 6, name: '迟到' }]);
  await game.settle();
  expect([game.row('list', 0).text(), ui.list.rows.length]).toEqual([expect.stringContaining('[云海]青衣'), 2]);
  expect(game.text('grpOwn')).toMatch(/^12 .*云中客/);
  game.row('tabs', 0).tap();
  await game.settle();
  expect(game.text('grpOwn')).toContain('未上榜');
  expect(game.text('scroll')).toBe('');
  tellSetback();
  await game.settle();
  expect(game.text('scroll')).toBe('暂无排行数据');
});
