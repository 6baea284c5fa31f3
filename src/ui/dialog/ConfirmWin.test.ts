import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { touches } from '../../engine';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

let game: Game;
let heard: (string | number)[];

beforeEach(async () => {
  game = await play();
  heard = [];
});

async function ask(options: ConfirmOptions) {
  ConfirmWin.show({ content: '?', cbFun: (button) => heard.push(button), closeFun: () => heard.push('closed'), ...options });
  await game.settle();
}

const button = (index: number) => new Seen(ConfirmWin.ins()!.btns[index]!);

test('only who ticks the box and agrees is not asked again', async () => {
  for (const index of [0, 1]) {
    await ask({ onceLoginType: 77 });
    game.tap('ckBox');
    button(index).tap();
  }
  await ask({ onceLoginType: 77 });
  expect([heard, ConfirmWin.ins()]).toEqual([['closed', 0, 'closed', 1, 1], undefined]);
});

test('a yes can be made to wait, and silence can be an answer', async () => {
  await ask({ cdParams: { type: 1, cdTime: 3 } });
  expect([button(1).text(), (button(1).visual as { enabled?: boolean }).enabled]).toEqual(['确定（3）', false]);
  await game.pass(3000);
  expect(button(1).text()).toBe('确 定');
  await ask({ btnLabels: ['取消({0})'], cdParams: { type: 2, cdTime: 5 } });
  await game.pass(5000);
  expect(heard).toEqual(['closed', 0]);
});

test('a tap beside it closes it, unless an answer is wanted', async () => {
  const tapBeside = async () => {
    touches.down(0, 20, 20);
    touches.up(0, 20, 20);
    await game.settle();
    return heard.length;
  };
  await ask({ noRectClose: true });
  expect(await tapBeside()).toBe(0);
  await ask({});
  expect(await tapBeside()).toBe(1);
});
