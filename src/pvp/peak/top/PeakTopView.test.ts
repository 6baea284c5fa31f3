/*
 * Runs two windows of the peak contest in a played game and compares what they show. Answers are
 * put straight into PeakModel through its post methods, so no contest has to be simulated. The
 * first test covers the sorting and wording of the top tab, the second how record rows turn to the
 * player's side.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { PeakModel } from '../PeakModel';

const player = (rank: number) => (
  { rank, uid: rank, name: `甲${rank}`, srvname: '云海', serverId: 1, photo: '1001', grade: 1, frame: 1, score: 1, model: '1001' }
);

test('the first tab names the best, the day, and what the player has reached', async () => {
  const game = await play(), { stime, etime } = { stime: 0, etime: 2e9 }, model = PeakModel.ins();
  await game.open('PeakMainView');
  const shown = async (myTop: number, myArena: number, count = 8) => {
    // The ranks come unsorted on purpose. With a count of 5 the slice holds ranks 3, 1, 2, 5 and
    // 4, so top5 is filled and top6 gets null.
    const topest = [3, 1, 2, 5, 4, 8, 6, 7].slice(0, count).map(player) as never;
    model.postTop({ stime, etime, myTop, myArena, liked: [], lastStime: 0, topest });
    await game.settle();
    return [game.text('lblBest'), game.text('lblArena')];
  };
  expect([await shown(0, 0), await shown(4, 32), await shown(3, 33), await shown(17, 1), await shown(33, 5)]).toEqual([
    ['历史最佳：暂未上榜', '竞技场排名：未入围'], ['历史最佳：4强', '竞技场排名：第32名'], ['历史最佳：第3名', '竞技场排名：未入围'],
    ['历史最佳：32强', '竞技场排名：第1名'], ['历史最佳：暂未上榜', '竞技场排名：第5名'],
  ]);
  expect([game.part('top1').data.name, game.part('top8').data?.name]).toEqual(['甲1', '甲8']);
  await shown(0, 0, 5);
  expect([game.part('top5').data.name, game.part('top6').data, game.part('top6').state]).toEqual(['甲5', null, 'noRole']);
});

test('a match in which the player stood on the right is seen from his side; a bye has nothing to replay', async () => {
  // Takes the uid of the played role, by which the view can tell which side is the player's.
  const game = await play(), me = { ...player(1), uid: game.world.state.role.numbers['Uid'] };
  const bout = { id: 1, time: 1_714_536_000, session: 0, result: 1, rList: [] };
  await game.open('PeakRecordView');
  PeakModel.ins().postRecord({
    list: [
      { left: player(2), right: me, result: 1, day: 4, sheet: 1, group: 2, stage: 0, no: 1, lWins: 5, rWins: 4, bList: [bout] },
      { left: me, result: 1, day: 1, sheet: 1, group: 0, stage: 1, no: 1, lWins: 0, rWins: 0, bList: [{ ...bout, time: bout.time - 100 }] },
    ] as never,
  });
  await game.settle();
  const rows = [0, 1].map((i) => game.row('list', i));
  // In the first match result 1 means that the left side won. The player stood on the right, so he
  // is drawn first and reads a defeat.
  expect(rows.map((row) => [row.text('lblName1'), row.text('lblTitle'), row.part('imgResult').source, row.shows('btnVideo')])).toEqual([
    ['[云海]甲1', '十六强赛', 'com1_lose_png', true], ['[云海]甲1', '海选第一轮', 'com1_win_png', false],
  ]);
});
