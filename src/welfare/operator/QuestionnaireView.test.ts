/*
 * Fills in a survey by tapping through its window, then checks the messages to the player, the one
 * request that hands the answers in, and the icon that leads there. The second test lets the
 * server replace the survey while the window is open.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';
import { iconsIn } from '../../main/icons/fillIcons';
import { Vmgr } from '../../framework/view/ViewMgr';
import { QuestionnaireModel } from './QuestionnaireModel';

/**
 * Rows of the options that want words too, counted from 0, so row 3 is sent as place 4.
 */
const OTHER_WAY = 3;
const OTHER_GAME = 5;

const hasIcon = () => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).some(({ data, inLayout }) => data.id === 94 && inLayout);

async function press(game: Game, name: string, times = 1) {
  // The taps come in one go, before any answer can arrive.
  for (let i = 0; i < times; i++) game.part(name).raise('tap');
  await game.settle();
}

async function choose(game: Game, ...options: number[]) {
  for (const option of options) game.row('list', option).visual.raise('tap');
  await game.settle();
}

test('each question wants its answer; what stands in the box when all is handed in goes with it, once', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 0, Grade: 10 } } }), { numbers } = game.world.state.role;
  // Not all icons have room beside the city.
  Vmgr.getView('MainUIView')!.ui.uiIcons.ui.btnMore.raise('tap');
  expect([CommonIconsHelp.getIconIsOpen(CommonIconsHelp.getCnf(94)!), hasIcon()]).toEqual([true, true]);
  await game.open('QuestionnaireView');
  await press(game, 'btnNext');
  // The second choice replaces the first, yet the question stays unfinished until its words are
  // typed, so the next press is refused too.
  await choose(game, 0, OTHER_WAY);
  await press(game, 'btnNext');
  expect(game.told.splice(0)).toEqual(['完成当前题，可进入下一题', '完成当前题，可进入下一题']);
  game.part('boxOther').ui.input.type('灯会上');
  await press(game, 'btnNext');
  // Places 1, 6 and 3 are added, and the second tap on 6 removes it, which leaves 1 and 3.
  await choose(game, 0, OTHER_GAME, 2, OTHER_GAME);
  await press(game, 'btnNext');
  await choose(game, 1);
  await press(game, 'btnNext');
  await press(game, 'btnSubmit');
  expect([game.told.splice(0), game.redDot('btnSubmit'), game.sent(2042)]).toEqual([['完成答卷后领取'], false, []]);
  game.part('boxWords').ui.input.type('  多些岛屿 ');
  // Three taps send one request, and the spaces around the words are cut off.
  await press(game, 'btnSubmit', 3);
  expect(game.sent(2042)).toMatchObject([{
    question: 1,
    answers: [
      { titleNo: 1, chooses: [4], context: '灯会上' }, { titleNo: 2, chooses: [1, 3] }, { titleNo: 3, chooses: [2] },
      { titleNo: 4, context: '多些岛屿' },
    ],
  }]);
  expect([numbers['RealYuanBao'], game.told, hasIcon()]).toEqual([50, [], false]);
});

test('other questions empty the answers and say so; what is over or unknown can be looked at', async () => {
  const game = await play({ role: { numbers: { Grade: 10 } } }), model = QuestionnaireModel.ins();
  const { player } = game.world, end_time = game.world.world.now + 60;
  await game.open('QuestionnaireView');
  await choose(game, 0);
  await press(game, 'btnNext');
  // The number is the same, but cquestion alone marks the questions as changed and empties the
  // answers.
  player.push(2041, { question: 1, openType: 1, end_time, cquestion: 1 });
  await game.settle();
  expect([game.told.splice(0), model.aq, model.index]).toEqual([['问题已更新,请重新作答'], {}, 0]);
  // No questions are known for 77, so the list is empty and nothing can count as finished.
  player.push(2041, { question: 77, openType: 1, end_time });
  await game.settle();
  expect([game.text('scroll'), game.redDot('btnSubmit'), game.told.splice(0)]).toEqual(['暂无题目', false, ['问题已更新,请重新作答']]);
  // The end lies 60 seconds ahead, so it has passed by now and handing in sends nothing.
  await game.pass(61_000);
  await press(game, 'btnSubmit');
  expect([game.text('labTime'), game.told, game.sent(2042), hasIcon()]).toEqual(['活动已经结束', ['活动已经结束'], [], false]);
});
