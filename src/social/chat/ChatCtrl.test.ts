/*
 * Plays a whole game and pushes message 2 to the player to check where the server's words end up.
 * Type 2 becomes a tip; type 1 runs through the strip for sys_no 1 but leaves it empty for sys_no
 * 3.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { MarqueeView } from '../../ui/toast/MarqueeView';

test('what the server says is a notice, or runs through the strip where it may be seen', async () => {
  const game = await play();
  const say = async (type: number, sys_no: number, msg: string) => {
    game.world.player.push(2, { type, sys_no, msg });
    await game.pass(300);
  };
  const strip = () => stage.$children.filter((child) => child instanceof MarqueeView).map((view) => view.ui.textDisplay.text);
  await say(2, 0, '即将维护');
  await say(1, 3, '无处可见');
  expect([game.told, strip()]).toEqual([['即将维护'], []]);
  await say(1, 1, '恭喜|C=0x55E52D&T=云中客|！');
  expect(strip()).toEqual(['恭喜云中客！']);
});
