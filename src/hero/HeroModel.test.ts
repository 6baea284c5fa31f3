/*
 * Drives a fresh HeroModel as the server would, with lists, single changes and line-ups, against a
 * few small tables, and checks its records, events, sorting and red points. Before each test the
 * singletons are dropped and the tables set, and only then is the model taken. The tests turn the
 * frames themselves with pass, and read delayed results after it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { hero } from '../../build/types/messages';
import { FightModel } from '../battle/flow/FightModel';
import { frames } from '../engine';
import { Conf } from '../framework/config/Conf';
import { dropAll } from '../framework/event/Singleton';
import { RoleModel } from '../role/RoleModel';
import { HeroModel } from './HeroModel';

const VOID = 1008;
const LINKED = 1009;
const info = (Id: number, HeroNo = 1001, more: Partial<hero.HeroInfo> = {}) =>
  ({ Id, HeroNo, Grade: 1, Rare: 4, ...more }) as hero.HeroInfo;
/**
 * Hands back the live array of calls, so a test can start listening first and read later what was
 * told, one argument list per event.
 */
const heard = (event: string) => {
  const handler = vi.fn();
  heroes.onEv(event, handler, {});
  return handler.mock.calls;
};
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};

let heroes: HeroModel;
beforeEach(() => {
  dropAll();
  const of = (Camp: number, Career: number) => ({ Camp, Career, Rarity: 2, Rare: 4, MaxRare: 14 });
  // At Rare 4 the highest grade is 100 for camp 1 and 60 for camp 3, and leaving grade 30 costs
  // nothing.
  Object.assign(Conf, {
    HeroData: { 1001: of(3, 2), 1002: of(1, 3), [VOID]: of(8, 2), [LINKED]: of(9, 1) },
    HeroUpRare: { 4: { 1: { GradeMax: 100 }, 3: { GradeMax: 60 } } },
    HeroGrade: { 1: { NeedCash: 50, NeedHeroExp: 40 }, 20: { NeedCash: 1000, NeedHeroExp: 800, NeedBreakItemCnt: 6 }, 30: {} },
    HeroBreak: { 1: { Grade: 20 }, 2: { Grade: 40 } },
    HeroUpGradeConf: { 30: { Hero: { grade: 20, amount: 2 } } },
    HeroCfgData: { TheVoidMaxRare: 14, LinkChange: 100 },
    ItemData: {},
  });
  heroes = HeroModel.ins();
});

test('a list in parts is told once; who was not in it is gone, who came meanwhile stays, whom no table names is left out', () => {
  const told = heard('HERO_FRAME_BAKC');
  heroes.data = [info(1), info(2), info(4, 9999)];
  // Kept to compare by identity at the end: a later list has to write Grade 5 into this same
  // record, not put a new one in its place.
  const first = heroes.heroInfo[1];
  heroes.refreshHeroInfo();
  pass(20);
  heroes.data = [info(1, 1001, { Grade: 5 }), info(4, 9999)];
  pass(40);
  heroes.addData(info(3));
  heroes.data = [];
  pass(40);
  // 40 ms after the last part nothing has been told yet; the next 20 ms bring the one event.
  expect(told.length).toBe(0);
  pass(20);
  heroes.refreshHeroInfo();
  heroes.refreshHeroInfo();
  expect([told.length, Object.keys(heroes.heroInfo), heroes.heroInfo[1] === first, first!.Grade]).toEqual([1, ['1', '3'], true, 5]);
});

test('changes reach the record and say what they were about', () => {
  heroes.data = [info(1, 1001, { Score: 7, Ack: 3, ExtraPassSkills: [7, 7, 7] })];
  heroes.setSelectedHeroProp(1);
  const [power, changed, red] = [heard('HERO_FIGHT_CHANGE'), heard('HERO_PROP_CHANGE'), heard('HERO_SHOWITEMRED_CHANGE')];
  const change = (key: string, value: number) => ({ id: 1, key, value });
  heroes.propChangeList({ iinfo: [change('Ack', 5), change('Score', 9), change('Grade', 2)], sinfo: [] });
  heroes.propChangeList({ iinfo: [], sinfo: [] });
  heroes.propChange(change('Ack', 8));
  heroes.propChange(change('ShowItemRed', 0));
  heroes.propChange(change('config', 1));
  heroes.heroPassiveKillDel({ Id: 1, ExtraPassSkills: [7, 7] });
  expect([power, changed.length, red.length]).toEqual([[[7, 9, 1]], 3, 1]);
  expect(heroes.heroInfo[1]).toMatchObject({ Grade: 2, Score: 9, ShowItemRed: 0, ExtraPassSkills: [7], attr: { Ack: 8 } });
  // Ack is given as 3, its value when the hero was selected, although it has been 5 and 8 since.
  expect(heroes.getBeforeValues(1)).toEqual({ attrs: [{ attr: 'Ack', value: 3 }], ranks: [{ attr: 'Grade', value: 1 }] });
});

test('bound and linked heroes count for two camps, and may not all fight', () => {
  heroes.data = [
    info(1, 1002), info(2, VOID, { BingNormalSId: 1 }), info(3, LINKED, { LinkCamp: 1 }), info(4, VOID, { BingNormalSId: 99 }),
  ];
  // Closes the bond from the other side: hero 2 names 1, and now 1 names 2. Hero 4 names 99, which
  // is not owned, so it counts for camp 8 alone.
  heroes.heroInfo[1]!.BingTheVoidSId = 2;
  const ids = (camp: number) => heroes.getHeroListByCampAndCareer(camp).map(({ Id }) => Id);
  expect([ids(1), ids(8), ids(9), ids(3)]).toEqual([[1, 2, 3], [2, 4], [3], []]);
  expect(heroes.heroes.map((hero) => heroes.judgeHeroState(hero))).toEqual([true, false, false, false]);
});

test('the main line-up comes first, then the strongest', () => {
  heroes.data = [info(1, 1001, { Rare: 9 }), info(2, 1001, { Score: 50 }), info(3, 1002, { Score: 50 }), info(4)];
  FightModel.ins().fightFormation = { owarlist: [{ id: 4, pos: 1 }, { id: 77, pos: 2 }] };
  // Hero 4 leads because it is in the line-up, 1 follows by its higher Rare, and 3 comes before 2
  // although rank and score are equal.
  expect(heroes.heroes.sort(HeroModel.sortFight).map(({ Id }) => Id)).toEqual([4, 1, 3, 2]);
  expect([heroes.getHeroRare(1001), heroes.getHeroRare(5), heroes.getBreakLv(20), heroes.getBreakLv(21)]).toEqual([9, -1, 0, 1]);
});

test('a hero of the line-up shows that it can rise: not past its limit, unpaid or before the others', () => {
  heroes.onInitAssociatedRP();
  heroes.data = [info(1, 1001, { Grade: 20 }), info(2, 1001, { Grade: 60 }), info(3), info(4, 1002, { Grade: 30 }), info(5)];
  RoleModel.ins().pushRoleInfoInt({ key: 'Cash', value: 60 });
  RoleModel.ins().pushRoleInfoInt({ key: 'HeroExp', value: 60 });
  FightModel.ins().fightFormation = { owarlist: [1, 2, 3, 4].map((id) => ({ id, pos: id })) };
  pass(500);
  // Hero 1 cannot pay 1000 with 60, 2 is at its limit of 60, 3 pays 50 and 40, 4 has enough others
  // at grade 20, and 5 is not in the line-up.
  expect([1, 2, 3, 4, 5].map((id) => heroes.getRedPoint(4, id))).toEqual([false, false, true, true, false]);
  heroes.propChange({ id: 1, key: 'Grade', value: 19 });
  heroes.propChange({ id: 2, key: 'Grade', value: 19 });
  pass(500);
  // With 1 and 2 at 19, only hero 4 itself still has grade 20 or more, and grade 30 asks for two
  // such heroes.
  expect([heroes.canUpGrade(30), heroes.getRedPoint(1, 4)]).toEqual([false, false]);
});
