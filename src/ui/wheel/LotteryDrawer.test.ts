/*
 * Drives the wheel with frames sent by hand and checks where light and pointer stand. Wheel keeps
 * its lit cells in a set, so a test can see that a single one is lit. The turn, the wait for the
 * result and the idle light all advance with these frames.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, resetEngine, stage, touches } from '../../engine';
import { dropAll } from '../../framework/event/Singleton';
import { LotteryDrawer } from './LotteryDrawer';

const skin = { grpArrow: { is: 'Group' } } as const;

class Wheel extends LotteryDrawer<typeof skin> {
  static override skin: object = skin;
  readonly lit = new Set<number>();
  override itemList = Array.from({ length: 8 }, (_, i) => ({
    setItemSelect: (on: boolean) => void (on ? this.lit.add(i) : this.lit.delete(i)),
  }));
}

beforeEach(() => {
  resetEngine();
  dropAll();
});

const pass = (ms: number, frame = 16) => {
  // Rounds up to whole frames: 100 ms in steps of 16 make 7 frames, 112 ms.
  for (let t = 0; t < ms; t += frame) frames.frame(frame);
};

test.each([1000 / 60, 33, 200, 500, 3000])('with a frame each %d ms it stops on the prize that was drawn', (ms) => {
  for (let index = 0; index < 8; index++) {
    const wheel = stage.add(new Wheel());
    const seen: unknown[] = [];
    // Copies the set, as the light goes out some frames later. For prize 5 the pointer travels 37
    // cells, 1665 degrees; by 45 that is 37 again, and modulo 8 it is 5.
    wheel.setGetWardFunc(() => seen.push([...wheel.lit], (wheel.ui.grpArrow.rotation / 45) % 8));
    wheel.preSelectIndex = (index * 3) % 8;
    wheel.playLotteryResult({ index });
    let passed = 0;
    for (; wheel.isPlaying && passed < 9000; passed += ms) frames.frame(ms);
    expect(wheel.isPlaying).toBe(false);
    pass(800);
    expect(seen).toEqual([[index], index]);
    pass(32);
    expect(wheel.lit.size).toBe(0);
    wheel.removeSelf();
  }
});

test('a tap anywhere takes it to the prize, and reaches nothing else', () => {
  const button = stage.add(Object.assign(new Group(), { width: 100, height: 100, touchable: true }));
  const tapped = vi.fn();
  button.on('tap', tapped);
  const wheel = stage.add(new Wheel());
  wheel.playLotteryResult({ index: 5 });
  pass(100);
  const tap = () => {
    touches.down(0, 50, 50);
    touches.up(0, 50, 50);
  };
  tap();
  expect([wheel.isPlaying, [...wheel.lit], tapped.mock.calls.length]).toEqual([false, [5], 0]);
  // The wheel stands already, though its result is still to come, so this tap goes through.
  tap();
  expect(tapped).toHaveBeenCalledOnce();
});

test('while nobody draws, a light wanders round; it rests until the result was seen', () => {
  const wheel = stage.add(new Wheel());
  pass(1100);
  expect([...wheel.lit]).toEqual([2]);
  wheel.playLotteryResult({ index: 1 });
  wheel.lotteryFinish(undefined, true);
  // The result comes after 700 ms and the rest takes 600 more, so it is still dark.
  pass(1000);
  expect(wheel.lit.size).toBe(0);
  pass(1600);
  expect(wheel.lit.size).toBe(1);
});
