/*
 * Plays the training menu in a sandbox game and checks what its cards say and where a tap leads.
 * Cards and title bars are also built on their own, by giving a new one its data, so that a mode
 * can be checked wherever it stands in the list.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tellFunctions } from '../../../sandbox/main/functions';
import { setNumber } from '../../../sandbox/role/role';
import { Conf } from '../../framework/config/Conf';
import { RedPointModel } from '../../role/RedPointModel';
import { ProvingWidgetItemRenderer } from './ProvingWidgetItemRenderer';
import { ProvingWidgetTitleCom } from './ProvingWidgetTitleCom';

const REALM = 1;
const TOWER = 4;
const ADVENTURE = 5;

test('a card says how far the player is, when his mode begins anew, or what it waits for', async () => {
  const game = await play({ tower: { lv: { 5: 12 }, fights: {}, day: 0, swept: 0, bought: 0, guide: 0 } });
  await game.open('ProvingWidget');
  const bar = (entry: number) => Object.assign(new ProvingWidgetTitleCom(), { data: entry }).ui.labTime.text;
  // At first both functions are closed, so each bar shows the Info of its activation row.
  expect([bar(TOWER), bar(REALM)]).toEqual([Conf.ActivateData[1005]!.Info, Conf.ActivateData[1038]!.Info]);
  const { world } = game.world;
  world.change(() => {
    const player = world.online()[0]!;
    // Grade 119 opens both: the tower then tells its floor, 12, and the realm counts down.
    setNumber(player, 'Grade', 119);
    tellFunctions(player);
  });
  await game.settle();
  expect([bar(TOWER), game.row('list', 0).text('labTime')]).toEqual(['当前层数：12层', expect.stringContaining('后重置')]);
  const adventure = Object.assign(new ProvingWidgetItemRenderer(), { data: Conf.Experience[ADVENTURE] });
  expect(adventure.ui.labTips.text).toBe(Conf.EctypData[1]![1]![1]!.RewardName);
});

test('the tower opens, and its mark goes', async () => {
  const game = await play({ role: { numbers: { Grade: 119 } }, tower: { guide: 2 } });
  const red = RedPointModel.ins(), data = Conf.Experience[TOWER]!;
  await game.open('ProvingWidget');
  // The mark has to be there before the card is entered, or its absence afterwards would prove
  // nothing.
  red.addNewFuncListRP([data.FuncNo]);
  Object.assign(new ProvingWidgetItemRenderer(), { data })['enter']();
  await game.settle();
  expect([game.front, red.getNewFuncRP([data.FuncNo])]).toEqual(['TowerView', false]);
});
