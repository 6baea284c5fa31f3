/*
 * Checks how HeroHelper draws a hero into a group and how it sorts the handbook. The tests rewrite
 * rows of Conf.HeroData to get the shapes they need, and they finish the loading of parts by hand,
 * so that they decide its order.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../tests/kit/play';
import { Group } from '../engine';
import type { BaseUIEntity } from '../framework/anim/BaseUIEntity';
import { Conf } from '../framework/config/Conf';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import { type heroicPainting, HeroHelper } from './HeroHelper';

/**
 * A plain object as the caller is also why the report further down names the class Object.
 */
const host = (): heroicPainting => ({ dbBody: [], img_draw: null });
const change = <T extends object>(row: T | undefined, values: Partial<T>) => Object.assign(row!, values);
/** What the loading of its files brings about. */
function arrive(part: BaseUIEntity) {
  // Redefines the property on this one part, then calls its load callback as if the files had
  // come.
  Object.defineProperty(part, 'isReady', { value: true, configurable: true });
  part['options'].onLoad?.(part.dbName);
}

test('a drawing of several parts shows when the last one is there, and never one that was left', async () => {
  await play({});
  change(Conf.HeroData[1001], { MoveUI: ['a', 'b'], MoveStage: [[10, 20], [30, 40]], MoveScale: [[2, 2], [1, 1]] });
  const view = host();
  const group = new Group();
  HeroHelper.heroDrawing(1001, 0, group, view, 0, 5);
  const [first, second] = view.dbBody;
  arrive(first!);
  expect(group.visible).toBe(false);
  arrive(second!);
  // The last argument, 5, is added to x only: 10 becomes 15 and 30 becomes 35, while y stays 40.
  expect([group.visible, first!.x, second!.x, second!.y, first!.scaleX]).toEqual([true, 15, 35, 40, 2]);
  HeroHelper.heroDrawing(1001, 0, group, view);
  const late = view.dbBody;
  // Draws again before the parts of the drawing above have loaded, which makes those the abandoned
  // ones.
  HeroHelper.heroDrawing(1001, 0, group, view);
  for (const part of late) arrive(part);
  // Late parts must not show the group, and only the two of the newest drawing are still in it.
  expect([group.visible, group.count]).toEqual([false, 2]);
});

test('a hero without moving parts is a picture, which the next one uses too; an unknown one is reported', async () => {
  await play({});
  for (const no of [1001, 1002]) {
    // Without MoveUI the picture is used; the 1 passed below selects MoveStage2, whose second
    // number gives y = 2.
    change(Conf.HeroData[no], { MoveUI: undefined, HeroImg: `${no}`, MoveStage2: [[1, 2]], MoveScale2: [[0.5, 0.5]] });
  }
  const view = host();
  const group = new Group();
  HeroHelper.heroDrawing(1001, 0, group, view, 1);
  const picture = view.img_draw;
  HeroHelper.heroDrawing(1002, 0, group, view, 1);
  expect([view.img_draw === picture, picture!.source, picture!.y, group.width, group.height]).toEqual([true, 'icon/npcAll/1002.png', 2, 1000, 1210]);
  const report = vi.spyOn(PHPReportAPI.ins(), 'error').mockReturnValue();
  HeroHelper.heroDrawing(9, 0, group, view);
  expect(report).toHaveBeenCalledWith('不存在的英雄编号：9, 调用类名: Object');
});

test('the handbook begins with light and dark, camps that it does not know come last', async () => {
  await play({});
  const camp = (no: number) => Conf.HeroData[no]!.Camp;
  // Moves a hero to camp 8, outside the known order, so that there is one that must sort last.
  change(Conf.HeroData[1004], { Camp: 8 });
  const order = [1001, 1002, 1003, 1004, 1006, 1007].sort(HeroHelper.sortIllustration).map(camp);
  expect(order).toEqual([5, 6, 1, 2, 3, 8]);
});
