/*
 * Runs replays of championship battles in a simulated game and checks which battles are seen, how
 * the score moves and which comments fly across. Before each test a match is fetched and the
 * battle ids of its first bout land in `fids`. `watch` hands a copy of them to the model and
 * starts the replay, `skip` ends the battle on screen, and the tests then read the view, its
 * labels and the comment layer. Time passes only as the tests let it, so each wait must cover what
 * follows a tap.
 */
import { beforeEach, expect, test } from 'vitest';
import { seasonOf } from '../../../../sandbox/pvp/peak/times';
import { type Game, play } from '../../../../tests/kit/play';
import { MessageCenter } from '../../../framework/event/MessageCenter';
import { DAY } from '../../../framework/util/seconds';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { BulletChatMgr } from '../../../social/bullet/BulletChatMgr';
import type { EleBulletChat } from '../../../social/bullet/EleBulletChat';
import { PeakCtrl } from '../PeakCtrl';
import { PeakModel } from '../PeakModel';

const NOON = DAY / 2;
let game: Game, fids: string[];

/** Two players who meet in the brackets, and the battles of their first bout. */
beforeEach(async () => {
  // Its layer was on the stage of the last test.
  delete BulletChatMgr.bullets[7];
  game = await play({}, { account: 'rich' });
  // The moment lies 900 seconds after noon, three days into the season. If it is already past, the
  // same time a week later is taken: 1000 seconds too late gives a turn of 7 * DAY - 1000.
  const { world } = game.world, at = seasonOf(world).stime + 3 * DAY + NOON + 900, versus: any[] = [];
  world.turnOn(at - world.now + (at < world.now ? 7 * DAY : 0));
  // Must listen before the course is asked for below, or `versus` stays empty and `fids` cannot be
  // read from it.
  MessageCenter.ins().addListener('PeakModel.postCourse', (day: any) => void versus.push(...day.upper), versus);
  await game.open('PeakMainView');
  PeakCtrl.ins().sendCourse(4);
  await game.settle();
  fids = versus[0].bList[0].rList.map(({ fid }: any) => fid);
});

const replay = () => Vmgr.getView('PeakFightView');

async function watch(score = [0, 0]) {
  const model = PeakModel.ins();
  // The scores have to be in the model before the view is made, because the view reads them once,
  // as its fields are set. The ids are copied so that `fids` stays whole for the comparisons.
  Object.assign(model, { fids: [...fids], lWins: score[0], rWins: score[1] });
  PeakCtrl.ins().playRecords();
  await game.pass(1500);
  return replay()!;
}

/** The end of the battle that is seen, and what follows it. */
async function skip(ms = 1500) {
  game.tap('btnSkip');
  await game.pass(ms);
}

const shown = () => [game.text('lblLeft'), game.text('lblRight')].map(Number);

test('all battles that wait play in one view, whoever is ahead, and the score counts them; then it closes', async () => {
  const view = await watch([5, 2]), seen = [view.getRecordData().fid], scores = [shown()];
  PeakModel.ins().pushFight({ fid: fids[0]! });
  for (let i = 0; i < 3; i++) {
    await skip();
    // Three skips lead through the three battles to the fourth, which was pushed while the first
    // was playing. That makes 5 + 2 + 3 = 10 points with the fourth still unfinished.
    seen.push(replay()!.getRecordData().fid);
    scores.push(shown());
  }
  expect([seen, replay() === view]).toEqual([[...fids, fids[0]], true]);
  const [left, right] = scores.at(-1)!;
  expect([scores[0], left! + right!, game.text('lblLabel')]).toEqual([[5, 2], 10, '胜利!!']);
  await skip();
  expect([replay(), game.front, PeakModel.ins().fids, PeakModel.ins().isOpening, game.told]).toEqual([undefined, 'PeakMainView', [], false, []]);
});

test('a battle that is refused is passed over, and a lost line only delays the next one', async () => {
  const view = await watch();
  await game.order('refuse 115');
  await skip();
  // The refused record makes the view seek again at once, so the second id is missing from the
  // list and the player is told once.
  expect([view.getFids(), game.told.length]).toEqual([[fids[0], fids[2]], 1]);
  PeakModel.ins().fids.push(fids[1]!);
  game.tap('btnSkip');
  game.world.player.visit!.leave();
  await game.pass(5000);
  // Two battles have ended, the first and the third. The refused one gave no point to either side.
  expect([replay()?.getFids(), shown()[0]! + shown()[1]!]).toEqual([[fids[0], fids[2], fids[1]], 2]);
  await game.order('refuse 115');
  PeakModel.ins().fids.push('gone');
  await skip();
  expect(replay()).toBeUndefined();
});

/** What flies over the battle, by the order in which it came. */
function flying(): string[] {
  const layer = BulletChatMgr.getBullet(7)['layer'];
  return layer.visible ? (layer.$children as EleBulletChat[]).map(({ ui }) => `${ui.lab.text}`) : [];
}

test('comments fly over the battle, the own one first; the shield and the end of the replay leave none', async () => {
  await watch();
  game.tap('btnSend');
  game.part('ipt').text = '左边加油';
  game.tap('btnSend');
  await game.pass(1000);
  // The first tap sent an empty line and brought only the notice. After the second, the button
  // rests for a while.
  expect([game.told, flying()[0], flying().length, game.part('btnSend').touchable]).toEqual([['消息不能为空'], '左边加油', 2, false]);
  PeakModel.ins().pushNewBullet({ mlist: ['甲', '乙'].map((msg) => ({ msg, uid: 1 })) });
  game.tap('imgSwitch');
  await game.settle();
  expect([flying(), game.part('imgSwitch').source]).toEqual([[], 'peak56_png']);
  game.tap('imgSwitch');
  await game.pass(9000);
  PeakModel.ins().pushNewBullet({ mlist: [{ msg: '还在', uid: 1 }] });
  await game.pass(1000);
  // What came before the shield was lifted does not return; only the later comment flies.
  expect([flying(), game.part('btnSend').touchable]).toEqual([['还在'], true]);
  Vclose(replay()!);
  await game.settle();
  expect(flying()).toEqual([]);
});
