/*
 * Opens the assist window at a given player level and checks the button, the red dot and the text
 * below level 53 and at it.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { AssistFightModel } from '../AssistFightModel';

/** The window of somebody who has come so far. */
async function assistAt(Grade: number) {
  const game = await play({ role: { numbers: { Grade } } }), model = AssistFightModel.ins();
  await game.open('AssistFightView');
  return { game, model };
}

test('the place for an assist waits for its function', async () => {
  const { game, model } = await assistAt(5);
  // Below the level the button is disabled, so the tap must send nothing.
  game.tap('btnUnlock');
  await game.settle();
  expect([game.sent(3103), model.getRedPoint(0), game.text('lblState')]).toEqual([[], false, '玩家达到53级开启助战']);
});

test('then the player opens it, and it stays open', async () => {
  const { game, model } = await assistAt(53);
  expect([model.isUnlocked, model.getRedPoint(0)]).toEqual([false, true]);
  game.tap('btnUnlock');
  await game.settle();
  expect([game.told, game.sent(3103).length]).toEqual([[], 1]);
  // The answer to 3103 has set the model, which takes away the red dot and the button.
  expect([model.isUnlocked, model.getRedPoint(0), game.shows('btnUnlock'), game.text('lblState')]).toEqual([true, false, false, '助战位已开启']);
});
