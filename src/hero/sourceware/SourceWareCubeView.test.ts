/*
 * Plays the cube tab in a simulated game and checks what the player sees against the models and
 * the world's own state. `enter` starts a game with two heroes and one ware and opens the tab;
 * `tap` presses a part by name and waits until the answers are in. `attack` and `grade` read the
 * models, so a test takes its `before` after `enter` and ahead of the first tap.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { HeroModel } from '../HeroModel';
import { SourceWareModel } from './SourceWareModel';

/**
 * Cores pay for a level of the cube, runes for a skill.
 */
const CORE = 120301, RUNE = 120302, LUTE = 105;
const CUBE = 1;

/** Of two heroes the first carries a ware. */
async function enter(SourceCubeGrade: number, cores: number, runes: number, skills: Record<number, number> = {}): Promise<Game> {
  // The ware has to stand both in the hero's `source_info` and in the list of wares. Hero 2
  // carries nothing and shows that the cube lifts carriers only.
  const worn = [{ s_source_no: LUTE, source_no: 5, pos_no: 1 }];
  const hero = (Id: number, more: object) => ({ Id, HeroNo: 1000 + Id, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
  const game = await play({
    role: { numbers: { Grade: 60, SourceCubeGrade, MaxSourceCnt: 3 } },
    bag: { items: [{ Id: 1, ItemNo: CORE, Amount: cores }, { Id: 2, ItemNo: RUNE, Amount: runes }], lastId: 2 },
    heroes: { list: [hero(1, { source_info: worn }), hero(2, {})], lastId: 2 },
    wares: { list: [{ s_source_no: LUTE, source_no: 5, ware_state: 2 }], skills },
  });
  await game.open('SourceWareMainView', CUBE);
  return game;
}

const tap = async (game: Game, name: string) => {
  game.tap(name);
  await game.settle();
};
const attack = () => [1, 2].map((id) => HeroModel.ins().heroInfo[id]!.attr.Ack!);
const grade = () => RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade);

test('a level of the cube lifts whoever carries a ware, nobody else, and lets more wares wake', async () => {
  const game = await enter(1, 35, 0), before = attack();
  expect([game.text('plate'), game.text('labRoom'), game.redDot('btnRise')]).toEqual(['魔方 1级', '可激活武魂　3 → 4', true]);
  // Two levels cost 30 of the 35 cores. The 5 that are left don't pay for a third, so the last tap
  // leads to the ways to get cores and the level stays 3.
  await tap(game, 'btnRise');
  await tap(game, 'btnRise');
  expect([grade(), BagModel.ins().getItemNum(CORE), RoleModel.ins().getAttrValue(RoleAttr.MaxSourceCnt)]).toEqual([3, 5, 4]);
  expect(attack().map((now, i) => now - before[i]!)).toEqual([200, 0]);
  await tap(game, 'btnRise');
  expect([game.front, grade()]).toEqual(['ItemGetWayView', 3]);
});

test('a skill wakes at its level of the cube, and rises with it', async () => {
  const game = await enter(4, 0, 35, { 1: 3 }), before = attack(), model = SourceWareModel.ins();
  // At cube level 4 one skill is at its top, two can be unlocked, and the fourth still waits for
  // level 7.
  expect([1, 2, 3, 4].map((no) => game.text(`skill${no}`))).toEqual(['聚锋 3级', '凝甲 可解锁', '共鸣 可解锁', '回响 魔方7级']);
  await tap(game, 'skill1');
  expect([game.text('labNeed'), game.shows('btnGo')]).toEqual(['已达最高等级', false]);
  await game.open('SourceWareMainView', CUBE);
  await tap(game, 'skill4');
  expect([game.text('labNeed'), game.part('btnGo').enabled]).toEqual(['魔方达到7级后可解锁', false]);
  await game.open('SourceWareMainView', CUBE);
  await tap(game, 'skill3');
  await tap(game, 'btnGo');
  // Unlocking takes 20 of the 35 runes and turns the same button into the one for rising, which
  // stays disabled here. Attack doesn't move.
  expect([game.text('btnGo'), game.part('btnGo').enabled, model.heroTakeonCnt]).toEqual(['升 级', false, 3]);
  expect([BagModel.ins().getItemNum(RUNE), attack().map((now, i) => now - before[i]!)]).toEqual([15, [0, 0]]);
});

test('a refusal and a lost line leave the level that the server has, and the button alive', async () => {
  const game = await enter(1, 100, 0);
  // Makes the world refuse 1828, the message that `sendCubeUp` sends.
  MainSocket.ins.sendMsg(3101, { text: 'refuse 1828' }, () => {});
  await game.settle();
  await tap(game, 'btnRise');
  expect([grade(), game.told.length]).toEqual([1, 1]);
  game.tap('btnRise');
  // One frame passes between the tap and the cut, so the request may or may not have been counted.
  // The test therefore compares with the level that the world kept, not with a fixed number.
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const kept = () => game.world.state.role.numbers.SourceCubeGrade!;
  expect(grade()).toBe(kept());
  await game.open('SourceWareMainView', CUBE);
  const before = kept();
  await tap(game, 'btnRise');
  expect([grade(), kept(), game.text('plate')]).toEqual([before + 1, before + 1, `魔方 ${before + 1}级`]);
});
