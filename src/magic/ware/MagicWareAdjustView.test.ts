/*
 * Plays the box window through real touches and list taps, then checks the places in the model,
 * the messages told and the window in front. The helpers turn a place number into a stage point
 * and a pair of points into a touch, and wait for the game to settle. The tests start with wares
 * 1003 and 1001 in the first two places and a locked third.
 */
import { beforeEach, expect, test } from 'vitest';
import { magicSlice } from '../../../sandbox/magic/wares';
import { type Game, play } from '../../../tests/kit/play';
import { touches } from '../../engine';
import { Vclose } from '../../framework/view/ViewMgr';
import { MagicModel } from '../MagicModel';
import { WARE_AT } from './MagicWareAdjustItem';

let game: Game;
beforeEach(async () => {
  game = await play({ campaign: { won: 40, last: 0, taken: [] }, magic: magicSlice.start('gods') as object });
  await game.open('MagicWareAdjustView');
});

const BESIDE = { x: 360, y: 1200 };
const placed = () => MagicModel.ins().getCurMagicIds();
/**
 * The middle of the ware, not of the whole item: 40 + 60 = 100 across and 84 + 60 = 144 down,
 * before the change to stage coordinates.
 */
const middleOf = (place: number) => game.part(`item${place}`).toStage(WARE_AT.x + WARE_AT.side / 2, WARE_AT.y + WARE_AT.side / 2);

/**
 * Moves in two steps, to the halfway point and then to the end. With equal points nothing moves
 * beyond the slack, so the same helper also makes a plain tap.
 */
async function drag(from: { x: number; y: number }, to: { x: number; y: number }) {
  touches.down(0, from.x, from.y);
  touches.move(0, (from.x + to.x) / 2, (from.y + to.y) / 2);
  touches.move(0, to.x, to.y);
  touches.up(0, to.x, to.y);
  await game.settle();
}

async function tapWare(index: number) {
  game.row('list', index).tap();
  await game.settle();
}

test('a tap in the list sets a ware or takes it off, where there is room and it is awake', async () => {
  await tapWare(2);
  expect(placed()).toEqual([0, 1001, 0]);
  // Row 1 puts ware 1002 into the first place, which the tap before has emptied. That makes two
  // wares, so the halo window opens and has to be closed before going on.
  await tapWare(1);
  Vclose('MagicWareHaloActView');
  await tapWare(3);
  await tapWare(8);
  expect([placed(), game.told]).toEqual([[1002, 1001, 0], ['法宝已下阵', '当前法宝匣可上阵法宝达到上限', '法宝未解锁，无法上阵']]);
});

test('a drag changes places, gives back, is refused by a locked place, and takes off outside', async () => {
  await drag(middleOf(1), middleOf(2));
  expect(placed()).toEqual([1001, 1003, 0]);
  // Twenty pixels are more than the slack of 8, so this is a drag, but it ends over its own place
  // and changes nothing.
  await drag(middleOf(1), { x: middleOf(1).x + 20, y: middleOf(1).y });
  await drag(middleOf(1), middleOf(3));
  expect([placed(), game.told, game.sent(2273).length]).toEqual([[1001, 1003, 0], ['当前法宝位尚未解锁'], 1]);
  await drag(middleOf(1), BESIDE);
  expect([placed(), game.front]).toEqual([[0, 1003, 0], 'MagicWareAdjustView']);
  // A tap on a placed ware takes it off, just as the drop outside did.
  await drag(middleOf(2), middleOf(2));
  expect(placed()).toEqual([0, 0, 0]);
});

test('a long touch opens the tip and does no more; below a tip no ware moves', async () => {
  const { x, y } = middleOf(1);
  touches.down(0, x, y);
  // Longer than the 500 of the long touch, so the tip is open before the finger lifts and the lift
  // must not take the ware off.
  await game.pass(600);
  touches.up(0, x, y);
  await game.settle();
  expect([game.front, placed()]).toEqual(['TipMagic2', [1003, 1001, 0]]);
  await drag(middleOf(1), middleOf(2));
  expect(placed()).toEqual([1003, 1001, 0]);
  Vclose('TipMagic2');
  await drag(middleOf(3), middleOf(3));
  expect(game.front).toBe('MagicWareBoxUnlockView');
});

test('the second ware wakes the halo, once for ever; changing places never does', async () => {
  await tapWare(2);
  await tapWare(1);
  expect(game.front).toBe('MagicWareHaloActView');
  Vclose('MagicWareHaloActView');
  // These two taps take ware 1002 off and set it again; reaching two wares a second time must
  // leave the halo window closed.
  await tapWare(1);
  await tapWare(1);
  await drag(middleOf(1), middleOf(2));
  expect([game.front, placed()]).toEqual(['MagicWareAdjustView', [1001, 1002, 0]]);
});
