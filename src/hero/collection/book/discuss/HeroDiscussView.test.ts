import { expect, test } from 'vitest';
import { play } from '../../../../../tests/kit/play';
import { until } from '../../../../../tests/kit/start';
import { MainSocket } from '../../../../framework/net/MainSocket';
import { Vclose, Vopen } from '../../../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../../../records/HeroItemInfo';
import { readWords } from '../../../../../sandbox/words';
import { HeroDiscussCtrl } from './HeroDiscussCtrl';

const hero = () => HeroItemInfo.getHeroItemData(1001);

test('comments: the hottest first; one vote each; what is typed reads as it was typed, and is there the next time', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  await game.open('HeroDiscussView', hero());
  const list = () => game.part('list').rows.items, hot = list()[0];
  expect([list().length, game.row('list', 0).shows('imgHot'), game.row('list', 3).shows('imgHot')]).toEqual([8, true, false]);
  const ends = [0, 1, 2, 3, 4].map((i) => game.row('list', i).visual).map(({ y, height }) => [y, y + height] as const);
  expect(ends.slice(1).every(([y], i) => y >= ends[i]![1])).toBe(true);
  game.part('list').scrollY = 600;
  game.part('scroll').raise('scroll');
  await game.settle();
  expect(new Set(list().map(({ id }: { id: number }) => id)).size).toBe(10);
  const { likes } = hot;
  game.row('list', 0).tap('btnLike');
  await game.settle();
  game.row('list', 0).tap('btnStamp');
  await game.settle();
  expect([game.row('list', 0).text('labLikes'), game.told, game.sent(702).length]).toEqual([`${likes + 1}`, ['点赞成功', '已对该评论进行操作'], 1]);
  const typed = '|C=0xff0000&T=红字&H=hero:1| 真帅 <b>';
  game.part('input').text = typed;
  game.tap('btnSend');
  await game.settle();
  expect([game.told.at(-1), game.row('list', 3).text('labText'), game.part('input').text]).toEqual(['评论成功', typed, '']);
  game.tap('btnClose');
  await game.open('HeroDiscussView', hero());
  expect(list().filter(({ content }: { content: string }) => content === typed).length).toBe(1);
  game.tap('btnFavorite');
  await game.settle();
  expect(game.world.state.taste.heroes).toEqual([1001]);
});

test('comments that come too late are not told twice', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  MainSocket.ins.sendMsg(3101, { text: 'late 3000 704' }, () => {});
  await game.pass(100);
  Vopen('HeroDiscussView', hero());
  await until(() => game.sent(704).length);
  Vclose('HeroDiscussView');
  await game.open('HeroDiscussView', hero());
  const ids = game.part('list').rows.items.map(({ id }: { id: number }) => id);
  expect([game.sent(704).length, ids.length]).toEqual([2, new Set(ids).size]);
});

test('forbidden words, nothing and low levels write no comment, whoever asks the server', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } }), [word] = readWords(), write = async (text: string) => {
    game.part('input').text = text;
    game.tap('btnSend');
    await game.settle();
  };
  await game.open('HeroDiscussView', hero());
  await write(`他很${word}`);
  await write('   ');
  expect([game.told, game.sent(703).length]).toEqual([['含有敏感词，请您重新输入。', expect.any(String)], 0]);
  for (const text of [`他很${word}`, '   ', '好'.repeat(61)]) HeroDiscussCtrl.ins().write(text, () => {});
  await game.settle();
  expect([game.sent(703).length, game.told.length, game.world.world.state.comments.written]).toEqual([3, 5, {}]);
});
