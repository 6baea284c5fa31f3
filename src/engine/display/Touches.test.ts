/*
 * Feeds finger positions into `Touches` on a fresh stage and compares what the objects hear.
 * Listeners write the name of the object and the type of the signal into `heard`, and `notices`
 * reads that list and empties it. The tests go from what a point hits, through the order of
 * signals and who gets a tap, to drags, several fingers and objects that leave the stage during a
 * touch.
 */
import { beforeEach, expect, test } from 'vitest';
import { column } from './Arrange';
import { Group } from './Group';
import { Stage } from './Stage';
import type { Touch, TouchType } from './Touch';
import { Touches } from './Touches';
import { Visual } from './Visual';

let stage: Stage;
let touches: Touches;
let heard: string[];

beforeEach(() => {
  stage = new Stage();
  touches = new Touches(stage);
  heard = [];
});

function box(parent: Group, name: string, x: number, y: number, width: number, height: number, values: object = {}) {
  return parent.add(Object.assign(new Visual(), { name, x, y, width, height }, values));
}

function group(parent: Group, name: string, x: number, y: number, width: number, height: number, values: object = {}) {
  return parent.add(Object.assign(new Group(), { name, x, y, width, height }, values));
}

/**
 * These are ordinary listeners, so their notes show the way up from the object that was hit, not
 * the early round from the stage down.
 */
function note(...visuals: Visual[]) {
  for (const visual of visuals) {
    for (const type of ['down', 'move', 'up', 'upOutside', 'lost', 'tap'] as TouchType[]) {
      visual.on(type, (touch: Touch) => heard.push(`${visual.name} ${touch.type}`));
    }
  }
}

/**
 * Taking the notes out means that each check sees only what was heard since the one before.
 */
const notices = () => heard.splice(0).join(', ');

/**
 * A move is sent only when the finger ends elsewhere, so a tap on one spot gives no "move".
 */
function tap(x: number, y: number, toX = x, toY = y) {
  touches.down(0, x, y);
  if (toX !== x || toY !== y) touches.move(0, toX, toY);
  touches.up(0, toX, toY);
}

// Each row builds its objects in a holder and returns the wanted one, followed by a point that
// hits it and one that does not, both in the pixels of the holder. Left and top edges belong to a
// box, right and bottom edges do not: from 10 with a width of 20, x = 29 still hits and 30 misses.
// The turned box swings about its own place at 30, 10 and then covers x from -10 to 30, so -5
// hits. What is added last lies in front.
test.each<[string, (holder: Group) => Visual | null, [number, number], [number, number]]>([
  ['a box', (g) => box(g, 'a', 10, 10, 20, 20), [10, 29], [30, 10]],
  ['a scaled box', (g) => box(g, 'a', 10, 10, 20, 20, { scale: 2 }), [49, 49], [51, 49]],
  ['a mirrored box', (g) => box(g, 'a', 30, 10, 20, 20, { mirrored: true }), [11, 11], [31, 11]],
  ['a turned box', (g) => box(g, 'a', 30, 10, 20, 40, { rotation: 90 }), [-5, 15], [35, 15]],
  ['a box drawn off its place', (g) => box(g, 'a', 10, 10, 20, 20, { offsetX: 100 }), [115, 15], [15, 15]],
  ['scrolled content', (g) => ((g.scrollY = 500), box(g, 'a', 0, 510, 20, 20)), [5, 15], [5, 35]],
  ['the front one', (g) => (box(g, 'b', 0, 0, 20, 20), box(g, 'a', 0, 0, 10, 20)), [5, 5], [25, 5]],
  ['what can be hit', (g) => [box(g, 'a', 0, 0, 9, 9), box(g, 'b', 0, 0, 9, 9, { touchable: false })][0]!, [5, 5], [9, 9]],
  ['what can be seen', (g) => [box(g, 'a', 0, 0, 9, 9), box(g, 'b', 0, 0, 9, 9, { visible: false })][0]!, [5, 5], [9, 9]],
  ['an empty cover', (g) => group(g, 'a', 0, 0, 50, 50, { touchable: true, alpha: 0 }), [40, 40], [50, 50]],
  ['a child beyond its group', (g) => box(group(g, 'b', 0, 0, 10, 10), 'a', 20, 0, 10, 10), [25, 5], [15, 5]],
  ['a clipped child', (g) => box(group(g, 'b', 0, 0, 10, 10, { clip: 'box' }), 'a', 5, 0, 10, 10), [8, 5], [12, 5]],
  [
    'a child in an area',
    (g) => box(group(g, 'b', 0, 0, 99, 99, { clip: { x: 20, y: 0, width: 10, height: 10 } }), 'a', 0, 0, 99, 99),
    [25, 5],
    [15, 5],
  ],
  [
    'a child where its mask lies',
    (g) => box(group(g, 'b', 0, 0, 99, 99, { clip: box(g, 'm', 50, 0, 9, 9, { touchable: false }) }), 'a', 0, 0, 99, 99),
    [55, 5],
    [45, 5],
  ],
])('a touch hits %s', (_, make, on, off) => {
  const holder = group(stage, 'holder', 100, 100, 200, 200);
  const wanted = make(holder);
  // The holder stands at 100, 100, which is added because `pick` takes points of the stage.
  expect(stage.pick(100 + on[0], 100 + on[1])).toBe(wanted);
  // The second point may hit something else or nothing; it just must not give the wanted object.
  expect(stage.pick(100 + off[0], 100 + off[1])).not.toBe(wanted);
});

test('a group and what it holds are hit apart from each other', () => {
  const panel = group(stage, 'panel', 0, 0, 100, 100);
  const icon = box(panel, 'icon', 0, 0, 50, 50);
  // The first point lies on the icon, the second on the empty part of the panel.
  const picks = () => [stage.pick(10, 10), stage.pick(90, 90)].map((hit) => hit?.name ?? '');
  expect(picks()).toEqual(['icon', '']);
  panel.touchable = true;
  expect(picks()).toEqual(['icon', 'panel']);
  panel.passThrough = true;
  expect(picks()).toEqual(['icon', '']);
  panel.childrenTouchable = false;
  // With `passThrough` still set, the panel is hit where its icon lies, but not on its empty part.
  expect(picks()).toEqual(['panel', '']);
  panel.touchable = false;
  expect(picks()).toEqual(['', '']);
  panel.childrenTouchable = true;
  // The panel cannot be hit itself now, yet it hears the touch of its icon, because signals climb
  // through the parents.
  note(panel);
  tap(10, 10);
  expect(notices()).toBe('panel down, panel up, panel tap');
  icon.exactHit = true;
  expect(picks()).toEqual(['icon', '']);
});

test('the signals of a touch come in order and climb to the stage', () => {
  const button = group(stage, 'button', 0, 0, 100, 100, { touchable: true });
  const icon = box(button, 'icon', 0, 0, 50, 50);
  note(icon, button);
  const places: number[][] = [];
  stage.on('move', ({ stageX, stageY, finger, hit, at }) => {
    places.push([stageX, stageY, finger]);
    // While the signal climbs, `hit` stays the icon and `at` changes to whoever is being told,
    // here the stage.
    expect([hit, at]).toEqual([icon, stage]);
  });
  tap(10, 10, 20, 25);
  expect(notices()).toBe(
    'icon down, button down, icon move, button move, icon up, button up, icon tap, button tap',
  );
  expect(places).toEqual([[20, 25, 0]]);
});

test('a tap belongs to the button of which two parts were hit, and to nobody else', () => {
  const window = group(stage, 'window', 0, 0, 500, 500, { touchable: true });
  const button = group(window, 'button', 0, 0, 100, 100, { touchable: true });
  const icon = box(button, 'icon', 0, 0, 50, 100);
  box(button, 'label', 50, 0, 50, 100);
  const other = group(window, 'other', 100, 0, 100, 100, { touchable: true });
  note(icon, button, other);
  // The finger goes down on the icon and up on the label. Both lie in the button, the first
  // touchable group on either path, so the tap starts at the button and the icon gets none.
  tap(10, 10, 60, 10);
  expect(notices()).toBe('icon down, button down, icon move, button move, icon upOutside, button up, button tap');
  // The window holds both places but is not told "upOutside", and there is no tap: the first
  // touchable groups are `button` and `other`.
  tap(10, 10, 150, 10);
  expect(notices()).toBe('icon down, button down, icon move, button move, icon upOutside, button upOutside, other up');
  window.on('tap', () => heard.push('window tap'));
  // The window is hit at the end, but the touch began in the button, so being on both paths does
  // not earn it a tap.
  tap(10, 10, 10, 300);
  expect(notices()).not.toContain('tap');
  tap(300, 300, 310, 300);
  expect(notices()).toBe('window tap');
});

test('who listens early hears first, and can keep the touch from others', () => {
  const button = group(stage, 'button', 0, 0, 100, 100, { touchable: true });
  stage.on('tap', () => heard.push('stage early'), undefined, { early: true });
  button.on('tap', () => heard.push('second'));
  button.on('tap', () => heard.push('first'), undefined, { priority: 1 });
  stage.on('tap', () => heard.push('stage'));
  tap(5, 5);
  expect(notices()).toBe('stage early, first, second, stage');
  const stop = (touch: Touch) => touch.stop();
  button.on('tap', stop, undefined, { priority: 2 });
  tap(5, 5);
  // `stop` lets the other listeners of the button finish and only keeps the touch from the stage.
  expect(notices()).toBe('stage early, first, second');
  button.off('tap', stop);
  // Priority 0.5 falls between the two listeners, so `stopNow` comes after "first" and cuts off
  // "second".
  button.on('tap', (touch) => touch.stopNow(), undefined, { priority: 0.5 });
  tap(5, 5);
  expect(notices()).toBe('stage early, first');
  // Stopped in the early round, the touch does not reach the button at all.
  stage.on('tap', stop, undefined, { early: true });
  tap(5, 5);
  expect(notices()).toBe('stage early');
  stage.off('tap', stop);
  tap(5, 5);
  expect(notices()).toBe('stage early, first');
});

/** Takes the finger once it went 10 pixels along its axis. */
class Drag extends Group {
  /**
   * Where the finger was set down along the axis; null while there is nothing to follow, also
   * after another object took the finger.
   */
  from: number | null = null;
  constructor(readonly axis: 'stageX' | 'stageY') {
    super();
    this.on('down', (touch) => (this.from = touch[axis]));
    this.on('lost', () => (this.from = null));
    this.on('up', () => (this.from = null));
    this.on('move', (touch) => {
      if (this.from === null || Math.abs(touch[axis] - this.from) < 10) return;
      // `from` stays set after a claim, so later moves claim again. That gives true for the owner,
      // which is why "drags" is noted once for each such move.
      if (touch.claim(this)) heard.push(`${this.name} drags`);
    });
  }
}

test('of nested scroll areas the one whose way the finger goes takes it, and nothing is tapped', () => {
  const list = stage.add(Object.assign(new Drag('stageY'), { name: 'list', width: 700, height: 700 }));
  list.arrange = column();
  const strip = list.add(Object.assign(new Drag('stageX'), { name: 'strip', width: 700, height: 100 }));
  const item = group(strip, 'item', 0, 0, 100, 100, { touchable: true });
  note(item);
  touches.down(0, 50, 50);
  touches.move(0, 55, 52);
  expect(notices()).toBe('item down, item move');
  // The finger is now 2 pixels from its start across and 20 down. The strip lets it pass and the
  // list claims it, which tells the item and the strip "lost".
  touches.move(0, 52, 70);
  expect(notices()).toBe('item move, item lost, list drags');
  touches.move(0, 90, 75);
  touches.up(0, 90, 75);
  // The end of a drag still tells "up" to what lies under the finger, but no tap follows.
  expect(notices()).toBe('list drags, item up');
  touches.down(0, 50, 50);
  touches.move(0, 70, 55);
  expect(notices()).toBe('item down, item move, item lost, strip drags');
  // It is 45 pixels down by now, but the list heard "lost" when the strip claimed the finger and
  // has no start to measure from.
  touches.move(0, 70, 95);
  touches.cancel(0);
  // The item is missing here because the claim replaced the path by the strip and its parents.
  expect(notices()).toBe('strip drags');
});

test('fingers are told apart, and only so many are heard', () => {
  const [a, b] = [box(stage, 'a', 0, 0, 50, 50), box(stage, 'b', 50, 0, 50, 50)];
  note(a, b);
  touches.down(3, 10, 10);
  touches.down(7, 60, 10);
  // Two fingers are down already, so this one is dropped, and its "up" finds no press.
  touches.down(9, 60, 10);
  touches.up(9, 60, 10);
  touches.up(7, 60, 10);
  touches.cancel(3);
  // The cancel has already removed finger 3, so lifting it tells nothing.
  touches.up(3, 10, 10);
  expect(notices()).toBe('a down, b down, b up, b tap, a lost');
});

test('switched off, no touch begins and none ends in a tap', () => {
  note(box(stage, 'a', 0, 0, 50, 50));
  stage.touchesOn = false;
  tap(10, 10);
  expect(notices()).toBe('');
  stage.touchesOn = true;
  touches.down(0, 10, 10);
  stage.touchesOn = false;
  touches.up(0, 10, 10);
  // Switched off in between, the finger counts as lifted over the bare stage, so the box hears
  // "upOutside".
  expect(notices()).toBe('a down, a upOutside');
});

test('a touch ends cleanly when its object is gone', () => {
  const panel = group(stage, 'panel', 0, 0, 100, 100, { touchable: true });
  const a = box(panel, 'a', 0, 0, 50, 50);
  note(a, panel);
  // The path was fixed when the finger came down, so the panel still hears "down" after its child
  // has gone.
  a.on('down', () => panel.remove(a));
  tap(10, 10);
  expect(notices()).toBe('a down, panel down, panel up, panel tap');
  panel.on('up', () => stage.remove(panel));
  tap(10, 10);
  // The panel leaves during "up"; the tap was already worked out for it, but is not told to what
  // is off the stage.
  expect(notices()).toBe('panel down, panel up');
  tap(10, 10);
  expect(notices()).toBe('');
});

test('code can raise a touch, on the stage as well', () => {
  const hits: string[] = [];
  stage.on('down', ({ hit, finger }) => hits.push(`${hit.name} ${finger}`));
  stage.raise('down');
  const button = group(stage, 'button', 100, 100, 100, 100);
  button.on('tap', ({ stageX, stageY }) => hits.push(`${stageX} ${stageY}`));
  button.raise('tap');
  // A touch raised by code has finger -1 and lies in the middle of the object: 100 + 100 / 2 =
  // 150.
  expect(hits).toEqual(['stage -1', '150 150']);
});
