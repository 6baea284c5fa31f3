import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { stage } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CmnRankHelper } from './CmnRankHelper';
import { CmnRankItem } from './CmnRankItem';
import { CmnRankRewView, type RankRewards } from './CmnRankRewView';
import { StarArenaRankRewItem } from './StarArenaRankRewItem';
import { TopOtherRankItem } from './TopOtherRankItem';

const rows = [{ start: 1, end: 3, rewId: 1 }, { start: 4, rewId: 2 }, { start: 5, end: 100, rewId: 1 }];

async function table() {
  const game = await play();
  const view = new CmnRankRewView();
  Object.assign(view, { width: 640, height: 900 });
  stage.add(view);
  const own = async (self: RankRewards['self'], cls?: RankRewards['cls']) => {
    view.setData({ rank: rows, self, cls });
    await game.settle();
    const { ui } = view['own']!;
    return [ui.bmlRank.text, !!ui.imgTop.source, ui.noRank.visible, ui.list.rows.length];
  };
  return { own, view };
}

test('the own row has the reward of its place, whatever row that is in', async () => {
  const { own, view } = await table();
  expect(await own({ start: 1, isSelf: true })).toEqual(['', true, false, 3]);
  expect(await own({ start: 2, isSelf: true })).toEqual(['', true, false, 3]);
  expect(await own({ start: 4, isSelf: true })).toEqual(['4', false, false, 2]);
  expect(await own({ start: 57, isSelf: true })).toEqual(['57', false, false, 3]);
  expect(await own({ isSelf: true })).toEqual(['', false, true, 0]);
  expect(await own({ start: 101, isSelf: true })).toEqual(['', false, true, 0]);
  expect(await own({ start: 101, isSelf: true, showData: true })).toEqual(['101', false, false, 0]);
  const first = view.ui.list.rowAt(0) as StarArenaRankRewItem;
  expect(first.ui.bmlRank.text).toBe('1-3');
});

test('who gets a place loses the word that there is no reward', async () => {
  const { own, view } = await table();
  const isTold = () => new Seen(view['own']!).text().includes(Lang.NO_RANK_REW);
  await own({ isSelf: true, showData: true }, StarArenaRankRewItem);
  expect(isTold()).toBe(true);
  await own({ start: 12, isSelf: true });
  expect(isTold()).toBe(false);
});

test('rows of any server become rank items', () => {
  const source = [{ rank: 3, Uid: 123, uid: 0, score: 7 }, { rank: 1, id: 5, integral: 9 }, { Name: '?' }];
  const { rank } = CmnRankHelper.disposeData(source);
  expect(rank.map((item) => [item.rank, item.roleInfo!.uid, item.roleInfo!.fight, item.roleInfo!.score])).toEqual([
    [0, '', 0, 0], [1, 5, 0, 9], [3, 123, 7, 0],
  ]);
  expect(CmnRankHelper.disposeDiscontinuity(source, 4).rank.map((item) => [item.rank, !!item.roleInfo])).toEqual([
    [1, true], [2, false], [3, true], [4, false],
  ]);
});

test.each([[1, true, ''], [57, false, '57'], [0, false, '未上榜']])('the player at place %i of a ranking', async (place, medal, number) => {
  await play({ role: { numbers: {}, texts: { Name: '云中客' } } });
  const row = stage.add(new CmnRankItem());
  row.data = CmnRankHelper.getItem(CmnRankHelper.getSelfBaseData(place), true);
  stage.settle();
  const { imgRank, grpRank, lblRankNum, labName } = row.ui;
  expect([row.state, !!imgRank.source, grpRank.visible && lblRankNum.text]).toEqual(['own', medal, !medal && number]);
  expect(labName.text).toContain('云中客');
});

test.each([['s1.Mr.X', '[s1]Mr.X'], ['云中客', '云中客']])('%s is shown as %s', async (name, shown) => {
  await play();
  const row = stage.add(new TopOtherRankItem());
  row.data = { rank: 0 };
  row.setPlayerInfo({ uid: 1, name, score: 1, photo: 1001, grade: 1 });
  stage.settle();
  expect([row.ui.labName.text, row.ui.lblRankNum.text]).toEqual([shown, Lang.NOT_LISTED]);
});
