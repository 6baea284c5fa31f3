/*
 * Runs the panes of a match in a started game and checks what they show and what they report back.
 * Taps are raised by hand on the parts, and the callbacks write into a list, so that one
 * comparison covers both the calls and their order.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import type { ContestSide } from '../../hero/formation/ContestSide';
import { stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { viewCode } from '../../framework/view/ViewCode';
import { BracketPane } from './BracketPane';
import { ChampionMyArrayMagicCom } from './ChampionMyArrayMagicCom';
import { ChampionMyArraySpiritItem } from './ChampionMyArraySpiritItem';
import { GuessPane } from './GuessPane';
import { MyMatchPane } from './MyMatchPane';

/**
 * Gives a full side with one hero; `more` comes last and can therefore replace any field.
 */
const side = (Name: string, more = {}): ContestSide =>
  ({ Uid: 5, Name, Score: 3000, Photo: 1001, Grade: 60, Hinfo: [{ Pos: 1, No: 1001, Rare: 5, Grade: 60 }], ...more });

test('a match of several teams shows one at a time: an empty place, and a hidden team that keeps its heroes to itself', async () => {
  const game = await play(), seen: string[] = [];
  await viewCode.load('MyMatchPane');
  const pane = stage.add(new MyMatchPane()), { tabs, one, other, btnWatch, grpMatch, empty } = pane.ui;
  // The first pair has a hidden team at the right, the second has nobody there.
  const teams = [[side('|C=0xff0000&T=甲|'), side('乙', { isHidden: true })], [side('甲'), undefined]] as const;
  pane.show({ title: '决赛', teams, winner: 1, watch: () => seen.push('watched') });
  await game.settle();
  const shown = () => [one, other].map((row) => [row.ui.lblName.text, row.ui.lblNote.text, row.ui.listHero.visible]);
  // The styled name has to stay as it is written. The hidden team keeps its name, but shows a note
  // in place of its heroes.
  expect(shown()).toEqual([['|C=0xff0000&T=甲|', '', true], ['乙', '对手隐藏了这支队伍', false]]);
  btnWatch.raise('tap');
  tabs.selectedIndex = 1;
  // The test sets the index and then raises the event itself, as a tap on the tab would.
  tabs.raise('selected');
  expect([shown()[1], seen]).toEqual([['虚位以待', '', false], ['watched']]);
  // Without teams the words of `empty` take the place of the match, and without `watch` there is
  // no button for it.
  pane.show({ title: '休赛', teams: [], empty: '没有比赛' });
  expect([grpMatch.visible, empty.text, btnWatch.visible]).toEqual([false, '没有比赛', false]);
});

test('bracket and guessing show what their record says, and tell what is tapped', async () => {
  const game = await play(), heard: unknown[] = [];
  await viewCode.load('GuessPane');
  const bracket = stage.add(new BracketPane()), guess = stage.add(new GuessPane());
  // The pane opens on tab 1. Since `heard` later begins with 0, showing a record must not call
  // `choose` by itself; only the tap does.
  bracket.show({ title: '八强赛', tabs: ['甲组', '乙组'], tab: 1, choose: (tab) => heard.push(tab), rounds: [[{ names: ['甲', '乙'] }]] });
  const { tabs } = bracket.ui;
  expect([tabs.selectedIndex, bracket.ui.bracket.visible]).toEqual([1, true]);
  tabs.selectedIndex = 0;
  tabs.raise('selected');
  guess.show({ title: '八强赛', teams: [[side('甲'), side('乙')]], chat: 8, guess: { fun: (place) => heard.push(`guess ${place}`) } });
  // The right button reports place 2, so places are counted from 1.
  guess.ui.panel.ui.rBtn.raise('tap');
  await game.settle();
  expect(heard).toEqual([0, 'guess 2']);
});

test('a bracket that comes while its pane says that there is none has all the room', async () => {
  const game = await play();
  await viewCode.load('BracketPane');
  const early = stage.add(new BracketPane()), late = stage.add(new BracketPane());
  // The four letters give one round of four pairs, in which both names are the same.
  const record = { title: '八强赛', rounds: [[...'甲乙丙丁'].map((name) => ({ names: [name, name] as const }))] };
  await game.settle();
  // Only this pane goes through the empty state first. Both then get the same record, so a
  // difference in the end could come only from what was shown before.
  late.show({ title: '海选', rounds: [], empty: '海选结束后公布对阵' });
  await game.settle();
  for (const pane of [early, late]) pane.show(record);
  await game.settle();
  // The words for the empty state must not go on taking room above the bracket once there is one.
  expect(late.ui.scroll.top).toBe(early.ui.scroll.top);
});

test('wares beyond the places of a row are left out; an empty open place for a spirit shows nothing and leads nowhere', async () => {
  const game = await play();
  await viewCode.load('MyMatchPane');
  const row = stage.add(new ChampionMyArrayMagicCom()), spirit = stage.add(new ChampionMyArraySpiritItem());
  // Takes the first ware of the real table, so the test needs no fixed number but at least one
  // entry.
  const [no] = Object.keys(Conf.MagicData).map(Number), ware = { isOpen: true, magicNo: no!, conf: Conf.MagicData[no!] };
  // Four wares meet a row whose last place is `item2`: that one holds position 3, and the fourth
  // ware must neither appear nor push another out.
  row.data = [1, 2, 3, 4].map((pos) => ({ pos, ...ware }));
  expect([row.ui.item0.ui.imgZhu.visible, row.ui.item2.ui.imgZhu.visible, row.ui.item2.data.pos]).toEqual([true, false, 3]);
  row.ui.item1.raise('tap');
  await game.settle();
  expect(game.front).toBe('TipMagic3');
  spirit.data = { Pos: 1, isOpen: true };
  // An open place has no lock, and without a spirit it has no icon either.
  expect([spirit.ui.icon.visible, spirit.ui.imgLock.visible]).toEqual([false, false]);
});
