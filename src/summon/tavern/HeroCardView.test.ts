/*
 * Presents a trial hero in a running game and checks when the window may close and that its end is
 * announced once.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroCardView } from './HeroCardView';
import { TavernModel } from './TavernModel';

test('a hero who presents himself is seen to the end, and says when he is done', async () => {
  const game = await play();
  let ends = 0;
  TavernModel.ins().onEv('SHOW_CARD_END', () => ends++, {});
  HeroCardView.showViewByHeroNo(1001, { days: 3 });
  await game.settle();
  // This tap comes before the words have faded in, so it must change nothing.
  game.tap('lblName');
  await game.pass(100);
  expect([game.front, ends, game.text('lblName'), game.text('lblCareer'), game.shows('imgNewHero'), game.shows('trialInfoCom')]).toEqual(
    ['HeroCardView', 0, '青衣剑客', '战士', false, true],
  );
  // The way to his skills does not close it.
  game.tap('btnShowSkill');
  await game.settle();
  expect(game.front).toBe('HeroIllustrationHeroMainView');
  Vclose('HeroIllustrationHeroMainView');
  await game.settle();
  expect(game.front).toBe('HeroCardView');
  game.tap('lblName');
  await game.settle();
  // The same tap as at the beginning now closes the window, because the whole entry has run by
  // this time.
  expect([game.front, ends]).toEqual(['AirShipView', 1]);
});
