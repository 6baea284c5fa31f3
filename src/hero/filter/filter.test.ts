/*
 * Puts the filter on the stage of a running game and taps its cells, then compares the heroes its
 * owner is given with what the tables say. Before each test the player's heroes are replaced by
 * one of every number in `Conf.HeroData`. The shared `take` overwrites `found` at each answer, so
 * `numbers` tells of the latest one only. A new owner hears nothing from `setClickCallBackFun`
 * itself, so the tests call `callBackAgain` after it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { type List, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { CallFunc } from '../../framework/event/CallFunc';
import { viewCode } from '../../framework/view/ViewCode';
import { HeroModel } from '../HeroModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { ComCampCarRarTab } from './ComCampCarRarTab';

/** A void hero, which counts for the camp of another. */
const VOID = 9008;

let game: Game;
let strip: ComCampCarRarTab;
let found: HeroItemInfo[];
const take = new CallFunc((heroes: HeroItemInfo[]) => (found = heroes), {});
const numbers = () => found.map(({ HeroNo }) => HeroNo);
const pick = (list: List, index: number) => new Seen(list.rowAt(index)!).tap();

beforeEach(async () => {
  game = await play();
  await viewCode.load('ComCampCarRarTab');
  strip = stage.add(new ComCampCarRarTab());
  Object.assign(strip, { x: 100, y: 600, depth: 9 });
  found = [];
  const { heroInfo } = HeroModel.ins();
  for (const id of Object.keys(heroInfo)) delete heroInfo[Number(id)];
  // Ids run from 0 in the order of the table, and integer keys are listed in rising order. So the
  // heroes come in the same order as the numbers in `Conf.HeroData`, which the first test relies
  // on when it compares whole lists.
  Object.keys(Conf.HeroData).forEach((no, Id) => (heroInfo[Id] = Object.assign(HeroItemInfo.getHeroItemData(Number(no)), { Id })));
});

test('no mix of filters loses or doubles a hero', async () => {
  const { campTab, ratityTab, careerTab, imgBack } = strip.ui;
  strip.setClickCallBackFun(take);
  strip.callBackAgain();
  const all = Object.keys(Conf.HeroData).map(Number);
  expect(numbers()).toEqual(all);
  new Seen(imgBack).tap();
  await game.settle();
  for (let rarity = 0; rarity < 4; rarity++) {
    pick(ratityTab, rarity);
    for (let career = 0; career < 5; career++) {
      pick(careerTab, career);
      // The cells follow the order of the camps, without a camp 4: the cell at index 4 stands for
      // camp 5.
      for (const [index, camp] of [0, 1, 2, 3, 5, 6].entries()) {
        pick(campTab, index);
        // A 0 in a filter lets everyone through.
        const fits = (no: number) => {
          const { Camp, Career, Rarity } = Conf.HeroData[no]!;
          return (!camp || Camp === camp) && (!career || Career === career) && (!rarity || Rarity === rarity);
        };
        // The three choices stand in both arrays so that a failure names the mix that went wrong.
        expect([camp, career, rarity, numbers()]).toEqual([camp, career, rarity, all.filter(fits)]);
      }
    }
  }
});

test('a camp that may not fight is refused with a word, and the filter stays', async () => {
  const { campTab, careerTab, imgBack } = strip.ui;
  strip.setClickCallBackFun(take, [5]);
  strip.callBackAgain();
  await game.settle();
  // Camp 0 is not in the limit, so the first camp of the limit, 5, is chosen, and its cell is the
  // fifth: index 4.
  expect([strip.currChooseCamp, campTab.selectedIndex]).toEqual([5, 4]);
  expect(campTab.rows.items.map((_, i) => campTab.rowAt(i)!.greyed)).toEqual([true, true, true, true, false, true]);
  const tell = vi.spyOn(Toast, 'popTip');
  pick(campTab, 1);
  expect(tell.mock.calls).toEqual([['只可上阵光阵营英雄']]);
  expect(strip.getSelectType()).toEqual({ campType: 5, careerTyep: 0, rariTyType: 0 });
  new Seen(imgBack).tap();
  await game.settle();
  pick(careerTab, 3);
  expect(found.every(({ config }) => config?.Camp === 5 && config.Career === 3)).toBe(true);
});

test('with some camps shown, all of them are those that a cell would show; the owner may change what he gets', () => {
  const heroes = Object.values(HeroModel.ins().heroInfo);
  const ofCamp = (camp: number) => heroes.filter(({ config }) => config!.Camp === camp);
  // His own camp is 8, which no cell shows; he is kept only because he is bound to a hero of camp
  // 1.
  const bound = Object.assign(new HeroItemInfo(VOID), { Id: 900, BingNormalSId: ofCamp(1)[0]!.Id });
  Object.assign(Conf.HeroData, { [VOID]: { ...Conf.HeroData[1001], Camp: 8 } });
  strip.setHeros([...heroes, bound]);
  strip.setClickCallBackFun(take, null, [0, 1, 2]);
  strip.callBackAgain();
  expect(numbers().sort()).toEqual([...ofCamp(1), ...ofCamp(2), bound].map(({ HeroNo }) => HeroNo).sort());
  // The owner gets shallow copies, so a new grade must not reach the heroes of the model.
  found[0]!.Grade = 99;
  expect(heroes.some(({ Grade }) => Grade === 99)).toBe(false);
  delete (Conf.HeroData as Record<string, unknown>)[VOID];
});

test('a second owner gets heroes only when he asks; other rarities do not keep a choice that is gone', () => {
  const heard: string[] = [];
  const owner = (name: string) => new CallFunc(() => heard.push(name), heard);
  strip.setClickCallBackFun(owner('first'));
  strip.setClickCallBackFun(owner('second'));
  // The second call answers the owner before it, then puts the new one in his place.
  expect(heard).toEqual(['first']);
  strip.callBackAgain();
  expect(heard).toEqual(['first', 'second']);
  strip.ui.ratityTab.rowAt(1)!.raise('tap');
  strip.setRatyArr([0, 2, 3]);
  const dead = strip.ui.ratityTab.rows.items.map((_, i) => !strip.ui.ratityTab.rowAt(i)!.touchable);
  // The rarity tapped before is not among the new ones, so the choice falls back to index 0, which
  // is all. Three rarities leave 9 - 3 = 6 empty cells, and those hear no touch.
  expect([strip.getSelectType().rariTyType, dead]).toEqual([0, [false, false, false, true, true, true, true, true, true]]);
});
