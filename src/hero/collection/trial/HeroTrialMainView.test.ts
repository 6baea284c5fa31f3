/*
 * Plays the hero trial through the running game, from the window that opens by itself to the
 * moment when the lent heroes are gone. The tests steer the game as a player would, by taps and
 * opened windows, and move the world's clock on to end a trial. They then compare the front
 * window, the messages told and the state of the model. Steps within a test build on each other,
 * so their order matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightType } from '../../../battle/sim/fightTypes';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { layers } from '../../../framework/view/layers';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { TakeCardInfo } from '../../../records/TakeCardInfo';
import { HeroTrialModel } from '../../HeroTrialModel';
import { HeroTrialCtrl } from './HeroTrialCtrl';

/**
 * Turning the world on by this much is enough to end the loan of a hero; like the span below it
 * counts in seconds.
 */
const LENT = 1800;
/** No trial is longer. */
const LONGEST = 3 * 86_400;
/**
 * In the order in which their cards appear and the model lists them.
 */
const [FIRST, SECOND] = [1023, 1012];
const offered = { heroTrial: { runs: true }, role: { numbers: { Grade: 30 } } } as never;

afterEach(() => {
  // The first test leaves a battle on this layer, which would otherwise still be there for the
  // next one.
  layers.LAYER_FIGHT.clear();
});

/** A card can be closed once all of it was seen. */
async function closeCard(game: Game) {
  await game.pass(1500);
  game.tap('lblName');
  await game.settle();
}

test('the trial offers itself, presents all who come, and they fight until their time is over', async () => {
  const game = await play(offered), model = HeroTrialModel.ins();
  await game.pass(3000);
  // The window is in front without a tap, and the arrow shows because there is more than one set
  // to turn through.
  expect([game.front, game.redDot('btnTrial'), game.shows('btnNext')]).toEqual(['HeroTrialMainView', true, true]);
  // Somebody else's card changes nothing.
  Vopen('HeroCardView', TakeCardInfo.createCardInfo(1001));
  await game.settle();
  await closeCard(game);
  expect(game.front).toBe('HeroTrialMainView');

  game.tap('btnTrial');
  await game.settle();
  expect([game.front, game.text('lblName')]).toEqual(['HeroCardView', '沧海龙女']);
  await closeCard(game);
  expect([game.front, game.text('lblName')]).toEqual(['HeroCardView', '流光琴师']);
  await closeCard(game);
  // Closing the last card also closes the trial window, which brings the main screen back to the
  // front. The offer is over as soon as it was taken.
  expect([game.front, model.isOpen(), model.getHeros().map(({ HeroNo }) => HeroNo)]).toEqual(['AirShipView', false, [FIRST, SECOND]]);
  // Once is enough.
  HeroTrialCtrl.ins().sendGetHero(`${FIRST}`);
  await game.settle();
  expect(game.told).toEqual(['此次试玩已结束']);

  const open = async () => {
    FightCtrl.ins().setNextOpenWait(false).openFight(FightType.CAMPAIGN);
    await game.settle();
    return Vmgr.getView('ArrayView')!;
  };
  const array = await open();
  game.tap('btnOneDown');
  await game.settle();
  // The row is looked up by Id only when it is needed, because the list is filled after the window
  // has opened.
  const [tried] = model.getHeros(), rowOf = () => array._heroList.findIndex(({ Id }) => Id === tried!.Id);
  game.row('listHero', rowOf()).tap();
  game.tap('fight');
  await game.pass(500);
  // The confirmation does not have to appear, so it is answered only if it is in front.
  if (game.front === 'ConfirmWin') Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(500);
  const battle = await game.fight();
  await game.settle();
  expect([game.sent(103).at(-1).owarlist, battle.result]).toEqual([[{ hero_id: tried!.Id, pos: 1 }], 1]);
  // He fights alone, so the score recorded for the attack is exactly his own.
  expect([game.world.state.battles.won[FightType.CAMPAIGN], game.world.state.role.numbers.CamAttackScore]).toEqual([1, tried!.Score]);

  // His time runs out while he stands on the field; then he stands nowhere any more.
  layers.LAYER_FIGHT.clear();
  // Emptied so that the comparison below sees only what is told from here on.
  game.told.length = 0;
  const placed = () => Vmgr.getView('ArrayView')!._curArray.map(({ id }) => id);
  await open();
  expect(placed()).toEqual([tried!.Id]);
  game.world.world.turnOn(LENT);
  await game.pass(5000);
  game.tap('fight');
  await game.settle();
  // The fight is refused and the line-up stays in front, with the reason as the only message.
  expect([game.told, game.front]).toEqual([['该试玩英雄已过期，不可上阵'], 'ArrayView']);
  Vclose('ArrayView');
  // Opening the window anew shows that he is gone from the stored line-up as well as from the
  // model.
  await open();
  expect([placed(), model.getHeros()]).toEqual([[], []]);
});

test('without a trial the window stays closed, with a word; at its end no time is left standing there', async () => {
  let game = await play({ role: { numbers: { Grade: 30 } } });
  Vopen('HeroTrialMainView');
  await game.settle();
  expect([game.front, game.told]).toEqual(['AirShipView', [Lang.ACT_NOT_OPEN]]);
  game = await play(offered);
  await game.pass(3000);
  // Taken before the clock moves on, to prove that the time was visible at first and not hidden
  // all along.
  const before = game.shows('grpTime');
  game.world.world.turnOn(LONGEST);
  await game.pass(2000);
  expect([before, game.shows('grpTime')]).toEqual([true, false]);
});

test('the window comes by itself at the first look of a day alone', async () => {
  const game = await play(offered), model = HeroTrialModel.ins();
  await game.pass(3000);
  /** As if the client began anew. */
  const lookAgain = async () => {
    Vclose('HeroTrialMainView');
    await game.open('MailView');
    Vclose('MailView');
    // loginCheck clears this flag on its first pass and does nothing while it is false, so each
    // new look has to set it again.
    model.isFirstLogin = true;
    HeroTrialCtrl.ins().loginCheck();
    await game.settle();
    return game.front;
  };
  const sameDay = await lookAgain();
  // The day is part of the key under which looks are counted, so another day starts again from
  // zero.
  vi.spyOn(CommonUtils, 'getDailyKey').mockReturnValue('2024.5.9');
  // The calls in the array run from left to right: the first is the new day's first look and opens
  // the window, the second finds a count of 1 and does not.
  expect([sameDay, await lookAgain(), await lookAgain()]).toEqual(['AirShipView', 'HeroTrialMainView', 'AirShipView']);
});

test('who is in a line-up that is not saved yet leaves it when his trial ends, with a word', async () => {
  const game = await play(offered), { world } = game.world;
  HeroTrialCtrl.ins().sendGetHero(`${FIRST}`);
  await game.settle();
  // Cards follow one another, so this closes as many as come without knowing their number.
  while (game.front === 'HeroCardView') await closeCard(game);
  const editor = (await game.open('ArraySystemView'))['editor'], [{ Id } = { Id: 0 }] = HeroTrialModel.ins().getHeros();
  // Empties the line-up first, so that the length of 1 below counts nobody but the hero on trial.
  editor.onOneDown();
  editor.addById(Id);
  world.turnOn(LENT);
  await game.settle();
  const before = editor.curTeamInfo.length;
  game.tap('btnSave');
  expect([before, editor.curTeamInfo.length, game.told]).toEqual([1, 0, [Lang.H_TRIAL_EXPIRE]]);
});
