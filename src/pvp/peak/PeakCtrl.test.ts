/*
 * Checks the controller against the answers of a test game: which requests go out, what the player
 * is told and what the model holds afterwards. A new game is started before each test, so counts
 * of sent messages begin afresh.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { PeakCtrl } from './PeakCtrl';
import { PeakModel } from './PeakModel';

let game: Game, ctrl: PeakCtrl, model: PeakModel;

beforeEach(async () => {
  game = await play();
  ctrl = PeakCtrl.ins();
  model = PeakModel.ins();
});

test('what waits for its answer is not asked again, and what was refused is', async () => {
  // Three calls without a pause share one key in the set of open requests, so a single 2728 goes
  // out.
  for (let i = 0; i < 3; i++) ctrl.sendTop();
  await game.settle();
  ctrl.sendPlayerInfo(77);
  await game.settle();
  // The first request was settled and its key is gone, so the same player can be asked for again:
  // two messages 2732.
  ctrl.sendPlayerInfo(77);
  await game.settle();
  expect([game.sent(2728).length, game.sent(2732).length]).toEqual([1, 2]);
});

test('a setting changes when the server agrees; one that is refused says so, and nothing else', async () => {
  const words = () => RoleModel.ins().getAttrValue(RoleAttr.PlatformActMsg);
  // Blanks alone and fifty characters are refused; only the middle text is stored, and the later
  // refusals must leave it as it is.
  for (const typed of ['  ', '来战', '字'.repeat(50)]) {
    ctrl.sendSet(1, 0, typed);
    await game.settle();
  }
  ctrl.sendSet(2, 0, '', 104);
  await game.settle();
  expect([words(), game.told]).toEqual(['来战', ['宣言不符合要求', '参赛宣言已保存', '宣言不符合要求', '尚未拥有这句语音']]);
});

test('a replay of which no battle can be had leaves the next one as usual', async () => {
  Object.assign(model, { fids: ['gone', 'gone too'], showPoint: false });
  ctrl.playRecords(false);
  // Returns at once, because the first call has already marked a view as opening. It therefore
  // doesn't switch the bullets back on; the true checked below comes from the end of the replay.
  ctrl.playRecords();
  await game.settle();
  // Each refusal passes on to the next record, until the list is empty and the model is reset.
  expect([game.sent(115).map(({ fid }) => fid), model.fids, model.showPoint, model.fightBullet, model.isOpening]).toEqual(
    [['gone', 'gone too'], [], true, true, false],
  );
  expect(FightCtrl.ins().getFightViewByType(156)).toBeUndefined();
});

test('a draw comes before the end of a guess, and popularity of one or of several', () => {
  const heard: string[] = [];
  for (const name of ['pushPackage', 'pushGuessEnd']) MessageCenter.ins().addListener(`PeakModel.${name}`, () => void heard.push(name), heard);
  model.pushGuessEnd({ winbet: 5 });
  const of = (uid: number, count: number) => ({ uid, rinfo: [{ tagtype: 'platformpopval', count }] });
  model.postPlayerHot({ role_list: [of(1, 10), of(2, 20)], all_rinfo: [{ tagtype: 'platformheatval', count: 30 }] });
  // Here the list is a single object. Only player 2 and the sum change, while player 1 keeps the
  // 10 from before.
  model.postPlayerHot({ role_list: of(2, 25), all_rinfo: [{ tagtype: 'platformheatval', count: 35 }] });
  expect([heard, model.hot]).toEqual([['pushPackage', 'pushGuessEnd'], { 1: 10, 2: 25, sum: 35 }]);
});
