import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, stage, touches } from '../../engine';
import { tellSetback } from '../../framework/net/setback';
import { Drawing } from './Drawing';

const QUESTION = 814;
const wait = (seconds: number) => {
  for (let i = 0; i < seconds * 20; i++) frames.frame(50);
};

let pane: Group, button: Group, cover: Group, draw: Drawing;
const send = vi.fn(), won = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  pane = stage.add(new Group());
  [button, cover] = [pane.add(new Group()), pane.add(new Group())];
  draw = new Drawing(pane, { question: QUESTION, buttons: [button], cover });
});

test('a second draw waits for the answer to the first, or for its own refusal', () => {
  expect([draw.ask(send), draw.ask(send), send.mock.calls.length, button.touchable]).toEqual([true, false, 1, false]);
  tellSetback(QUESTION + 1);
  expect(draw.ask(send)).toBe(false);
  tellSetback(QUESTION);
  expect([button.touchable, draw.ask(send)]).toEqual([true, true]);
  tellSetback();
  expect(draw.ask(send)).toBe(true);
});

test.each<[string, (end: () => void) => void]>([
  ['by itself', (end) => end()],
  ['with a finger', () => touches.down(0, 1, 1)],
  ['too late', () => wait(12)],
])('the show ends %s, and once', (_, finish) => {
  let end = () => {};
  draw.ask(send);
  draw.show((ended) => (end = ended), won);
  expect([cover.visible, draw.ask(send), won.mock.calls.length]).toEqual([true, false, 0]);
  finish(end);
  end();
  touches.down(0, 1, 1);
  expect([cover.visible, draw.isBusy, stage.touchesOn, won.mock.calls.length]).toEqual([false, false, true, 1]);
});

test('who leaves during the show is not followed by it', () => {
  let end = () => {};
  draw.show((ended) => (end = ended), won);
  pane.removeSelf();
  end();
  wait(20);
  tellSetback();
  expect(won).not.toHaveBeenCalled();
});
