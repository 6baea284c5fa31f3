/*
 * Plays four reward claims over a line that is cut 0 to 3 frames after the press, and checks that
 * each one pays exactly once. Each claim is pressed, cut off, given time to get its line back, and
 * pressed again only if its model still shows it as open. The four run in one game, one after
 * another, so the balance adds up from claim to claim.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { ChannelReward, YYActsCtrl } from './YYActsCtrl';
import { YYActsModel } from './YYActsModel';
import { QuestionnaireCtrl } from './QuestionnaireCtrl';
import { QuestionnaireModel } from './QuestionnaireModel';
import { WxSubscribeCtrl } from './WxSubscribeCtrl';
import { WxSubscribeModel } from './WxSubscribeModel';

const answers = [{ titleNo: 1, chooses: [1] }, { titleNo: 2, chooses: [1] }, { titleNo: 3, chooses: [1] }, { titleNo: 4, context: '岛' }];

/** Frames from the press until the line drops: before the server hears of it, after that, and with the answer on its way. */
test.each([0, 1, 2, 3])('a line that drops %i frames after a claim costs no reward and brings none twice', async (frames) => {
  const game = await play({ role: { numbers: { RealYuanBao: 0, Grade: 10 } }, subscriptions: { to: [1] } }), { world } = game;
  const claims: [() => void, () => unknown, number][] = [
    [() => QuestionnaireCtrl.ins().questionnaireAnswerReq(answers), () => QuestionnaireModel.ins().openType === 2, 50],
    [() => WxSubscribeCtrl.ins().sendSubscribeDrawnReward(), () => WxSubscribeModel.ins().rewardState === 0, 30],
    [() => YYActsCtrl.ins().getChannelActReward(ChannelReward.FOLLOW), () => YYActsModel.ins().isGetFocusReward, 50],
    [() => YYActsCtrl.ins().getChannelActReward(ChannelReward.SHARE), () => YYActsModel.ins().isGetShareReward, 10],
  ];
  let owned = 0;
  for (const [claim, isTaken, worth] of claims) {
    claim();
    for (let i = 0; i < frames; i++) await passFrame(16);
    world.cut();
    await game.pass(500);
    world.lineIs = 'up';
    await game.pass(6000);
    if (!isTaken()) claim();
    await game.settle();
    // The sum grows inside the comparison, so the balances expected are 50, 80, 130 and 140. A
    // reward lost or paid twice shows at its own claim.
    expect([world.state.role.numbers['RealYuanBao'], isTaken()]).toEqual([(owned += worth), true]);
  }
});
