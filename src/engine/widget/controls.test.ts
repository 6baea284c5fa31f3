/*
 * Plays the controls on the real stage with a clock and a finger moved by hand: `frames.frame(ms)`
 * lets time pass and brings the layout up to date, `touches` presses, moves and lets go, and the
 * expectations then read values and skin parts. The sizes expected here match those in
 * `plainSkins`, so a change there can break these numbers. `engineKinds` is imported only for its
 * effect, since skins find their classes by name.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames } from '../core/FrameClock';
import type { Picture } from '../display/Picture';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import type { Visual } from '../display/Visual';
import type { Label } from '../text/Label';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import './engineKinds';
import { ProgressBar } from './ProgressBar';
import { RadioGroup } from './RadioGroup';
import type { Parts } from './skin';
import { Slider } from './Slider';

/**
 * The frame goes first because a new visual gets its size from a layout; without it the middle
 * could be worked out from old numbers.
 */
function tap(visual: Visual) {
  frames.frame(16);
  const { x, y } = visual.toStage(visual.width / 2, visual.height / 2);
  touches.down(1, x, y);
  touches.up(1, x, y);
}

// All tests share one stage, so controls left over from one test could catch the touches of the
// next.
beforeEach(() => stage.clear());

test('a button sinks while it is pressed, and keeps its label and icon in another skin', () => {
  const button = stage.add(new Button());
  button.label = 'go';
  const sword = { width: 10, height: 10, alive: true, shown: 0 };
  button.icon = sword;
  frames.frame(16);
  const label = () => button.part<Label>('label')!;
  expect([button.width, label().text]).toEqual([230, 'go']);
  touches.down(1, 20, 20);
  expect(label().midY).toBe(2);
  // Letting go far outside the 230 by 76 button must end the pressed look too: the label goes from
  // midY 2 back to -2.
  touches.up(1, 500, 500);
  expect(label().midY).toBe(-2);
  // This skin knows no `down` state and its parts start without text or picture, so the button has
  // to hand both on again.
  const skin = { label: { is: 'Label' }, icon: { is: 'Picture' } } satisfies Parts;
  button.skin = skin;
  expect([label().text, button.part('icon').source, button.label]).toEqual(['go', sword, 'go']);
  button.width = 100;
  button.height = 100;
  frames.frame(16);
  touches.down(1, 20, 20);
  // With no `down` state to show, the press appears as a shift of the whole button, and a
  // cancelled touch must undo it.
  expect(button.offsetY).toBeGreaterThan(0);
  touches.cancel(1);
  expect(button.offsetY).toBe(0);
});

test('a button has the picture of its skin until it is given another one, or none', () => {
  const button = stage.add(new Button());
  button.skin = { icon: { is: 'Picture', source: 'sword' } } satisfies Parts;
  const shown = () => [button.icon, button.part<Picture>('icon')!.source];
  expect(shown()).toEqual(['sword', 'sword']);
  button.icon = 'shield';
  // Null is a choice of its own, no picture, and does not bring the skin's `sword` back.
  button.icon = null;
  expect(shown()).toEqual([null, null]);
});

test('a button that is smaller than a finger is hit beside it too, a large one is not', () => {
  const button = Object.assign(stage.add(new Button()), { x: 100, y: 100, width: 40, height: 100, room: 64 }), tapped = vi.fn();
  button.on('tap', tapped);
  frames.frame(16);
  // Room 64 around a width of 40 adds 12 on either side, so x is hit from 88 to 152: 90 and 150
  // count, 86 does not. The height of 100 is over 64 and gets nothing, so y 95 misses.
  for (const [x, y] of [[90, 150], [150, 150], [86, 150], [120, 95]] as const) {
    touches.down(1, x, y);
    touches.up(1, x, y);
  }
  expect(tapped).toHaveBeenCalledTimes(2);
});

test('a disabled button swallows its taps, a grey one does not', () => {
  const button = stage.add(new Button());
  const tapped = vi.fn();
  button.on('tap', tapped);
  stage.on('tap', tapped);
  button.enabled = false;
  tap(button);
  expect(tapped).not.toHaveBeenCalled();
  button.enabled = true;
  button.greyed = true;
  tap(button);
  // One tap is heard twice, on the button and on the stage, which makes 2.
  expect(tapped).toHaveBeenCalledTimes(2);
  stage.off('tap', tapped);
  // Its parts are no buttons of their own.
  button.touchable = false;
  tap(button);
  expect(tapped).toHaveBeenCalledTimes(2);
});

test('a check box tells of taps after it changed, and can be put back at once', () => {
  const box = stage.add(new CheckBox());
  const heard: boolean[] = [];
  box.on('change', () => {
    heard.push(box.selected);
    // Set from within the second `change`: the box keeps this value and tells nobody, so `heard`
    // stays at two entries.
    if (heard.length === 2) box.selected = true;
  });
  box.selected = true;
  box.selected = false;
  tap(box);
  tap(box);
  expect([heard, box.selected, box.part('mark').visible]).toEqual([[true, false], true, true]);
});

test('of a radio group one box is on; only a tap on another tells', () => {
  const [a, b] = [stage.add(new CheckBox()), stage.add(new CheckBox())];
  b.y = 100;
  const group = new RadioGroup<string>().add(a, 'a').add(b, 'b');
  const heard = vi.fn();
  group.on('change', () => heard(group.value));
  group.value = 'a';
  expect([a.selected, heard.mock.calls.length]).toEqual([true, 0]);
  // A tap on the box that is on must not switch it off, or the group would have no value.
  tap(a);
  expect(a.selected).toBe(true);
  tap(b);
  expect([a.selected, b.selected, heard.mock.calls]).toEqual([false, true, [['b']]]);
});

test('a progress bar glides for its share of the time, at any width', () => {
  const bar = stage.add(new ProgressBar());
  bar.max = 200;
  frames.frame(16);
  const fill = bar.part<Visual>('bar')!;
  expect(fill.visible).toBe(false);
  // A full glide takes 1000 ms, so half the range takes 500. The full fill is 300 - 3 - 3 = 294
  // and the target 147; after 250 ms it is halfway there, at 73.5.
  bar.glideMs = 1000;
  bar.value = 100;
  expect(bar.part<Label>('label')!.text).toBe('100/200');
  frames.frame(250);
  expect(fill.width).toBeCloseTo(294 / 4);
  frames.frame(250);
  frames.frame(16);
  expect(fill.width).toBeCloseTo(147);
  bar.width = 106;
  frames.frame(16);
  expect(fill.width).toBeCloseTo(50);
  bar.textOf = (value, max) => `${(100 * value) / max}%`;
  // 500 is beyond the max of 200: the text gets the raw value, 250%, while the fill stops at the
  // full 106 - 6 = 100.
  bar.value = 500;
  frames.frame(2000);
  expect([bar.part<Label>('label')!.text, fill.width]).toEqual(['250%', 100]);
  bar.showText = false;
  expect(bar.part<Label>('label')!.visible).toBe(false);
});

test('a slider follows the finger in whole steps, and not where its thumb is fast', () => {
  const slider = stage.add(new Slider());
  slider.min = 1;
  slider.max = 11;
  frames.frame(16);
  const heard: number[] = [];
  slider.on('change', () => heard.push(slider.value));
  touches.down(1, 10, 30);
  // The thumb can travel 400 - 64 = 336 over ten steps, 33.6 each. Moving 40 still rounds to one
  // step and tells nothing new; 900 ends at the max.
  touches.move(1, 10 + 33.6, 30);
  touches.move(1, 10 + 40, 30);
  touches.move(1, 900, 30);
  touches.up(1, 900, 30);
  expect(heard).toEqual([2, 11]);
  slider.value = 6;
  frames.frame(16);
  // 6 is halfway from 1 to 11, so the thumb is at 168. The bar reaches the thumb's middle at 200,
  // less its left edge of 3.
  expect([slider.part('thumb').x, slider.part('bar').width]).toEqual([168, 197]);
  slider.thumbTouchable = false;
  touches.down(1, 200, 30);
  touches.move(1, 0, 30);
  expect([slider.value, heard.length]).toEqual([6, 2]);
});
