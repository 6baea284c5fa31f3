/*
 * Runs the flying words inside a started game: how a layer launches, spaces and repeats them, how
 * a pop-up ends and its object is used again, and how pages are kept by kind. `pass` moves time in
 * frames of 20 ms, so the waits lie just before or after a timer or tween is due. What flies is
 * read from the display tree.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { Group, stage } from '../../engine';
import { SceneMgr } from '../../login/scene/SceneMgr';
import { BulletChatCtrl } from './BulletChatCtrl';
import { BulletChatHelp } from './BulletChatHelp';
import { BulletChatMgr } from './BulletChatMgr';
import { BulletChatModel } from './BulletChatModel';
import type { EleBulletChat } from './EleBulletChat';

const layerOf = (kind: number) => stage.$children.flatMap((one) => (one instanceof Group ? one.$children : []))
  .find(({ name }) => name === `bulletInsType${kind}`) as Group;
const flying = (kind: number) => layerOf(kind).$children as EleBulletChat[];
const words = (kind: number) => flying(kind).map(({ ui }) => ui.lab.text);

async function pass(ms: number) {
  for (let i = 0; i < ms; i += 20) await passFrame(20);
}

test('words fly one after the other, the wider the longer, in the emptiest lane, and begin again', async () => {
  await play();
  const layer = BulletChatMgr.getBullet(1), style = BulletChatHelp.getDefaultStyle();
  layer.showMsgs([{ msg: '一' }, { msg: '二二' }, { msg: '三' }], null, style, { topY: 200, bottomY: 600, wayCnt: 3 });
  expect(words(1)).toEqual(['一']);
  // With 800 ms between them, the second and third start at 800 and 1600.
  await pass(1620);
  expect(words(1)).toEqual(['一', '二二', '三']);
  expect(new Set(flying(1).map(({ y }) => y)).size).toBe(3);
  // The third emptied the queue at about 1600, so all begin again at about 4600; 4620 have passed.
  await pass(style.restartDuration);
  expect(words(1)).toEqual(['一', '二二', '三', '一']);
  // At 6320 the first, narrow enough for 6000 ms, has gone, while the second, begun at 800, still
  // flies.
  await pass(1700);
  expect(words(1)[0]).toBe('二二');
});

test('what pops up is gone in time; the next uses its place; all end with the game', async () => {
  await play();
  const layer = BulletChatMgr.getBullet(4);
  layer.showMsgs([{ msg: '听风：加油：加油', is_self: 1, move_type: 1 }], () => {});
  const [first] = flying(4);
  expect(words(4)).toEqual(['【听风】 加油：加油']);
  // The steps of the pop-up add up to 2660 ms: it is there at 2640 and gone by 2720.
  await pass(2640);
  expect(flying(4)).toHaveLength(1);
  await pass(80);
  expect(flying(4)).toHaveLength(0);
  layer.insertOneMsg({ msg: '再来' });
  await pass(800);
  // The same object comes back from the pool, without the faded alpha it ended with.
  expect([flying(4)[0] === first, first!.alpha, first!.scale]).toEqual([true, 1, 1]);
  SceneMgr.show({ enter() {}, exit() {} });
  expect(flying(4)).toHaveLength(0);
});

test('each kind has questions of its own, and its pages begin anew with the first', async () => {
  const game = await play(), ctrl = BulletChatCtrl.ins(), model = BulletChatModel.ins();
  ctrl.bulletChatPublish(5, '你好');
  ctrl.bulletChatPublish(2, '加油');
  await game.settle();
  // Kind 5 has no number of its own and falls back to 708.
  expect([game.sent(708), game.sent(709)]).toMatchObject([[{ msg: '你好' }], [{ msg: '加油' }]]);
  ctrl.bulletChatGet(2);
  await game.settle();
  expect(model.getBullets(2)[0]).toMatchObject({ msg: '加油', is_self: 1 });
  // Page 1 is added to page 0; asking for page 0 again leaves just its 10.
  ctrl.bulletChatGet(2, 1);
  await game.settle();
  expect(model.getBullets(2)).toHaveLength(20);
  ctrl.bulletChatGet(2);
  await game.settle();
  expect(model.getBullets(2)).toHaveLength(10);
});
