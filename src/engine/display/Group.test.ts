import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { trouble } from '../core/Clock';
import { ALL, changes, CLIP, LOOK, MOVED, ORDER } from './changes';
import { Group } from './Group';
import { Stage } from './Stage';
import { Visual } from './Visual';

let stage: Stage;
let heard: string[];

beforeEach(() => {
  stage = new Stage();
  heard = [];
});

afterEach(() => {
  changes.noted = false;
  changes.list.length = 0;
});

/** Writes down when it enters and leaves. */
class Noted extends Group {
  onEnter = () => {};
  onLeave = () => {};
  constructor(name: string, ...children: Visual[]) {
    super();
    this.name = name;
    for (const child of children) this.add(child);
  }
  protected override enteredStage() {
    heard.push(`+${this.name}`);
    this.onEnter();
  }
  protected override leftStage() {
    heard.push(`-${this.name}`);
    this.onLeave();
  }
}

const names = (group: Group) => group.$drawn.map((child) => child.name).join('');
const notices = () => heard.splice(0).join(' ');

test('every object of a subtree hears once that it entered and left, parents first', () => {
  const a = new Noted('a', new Noted('b', new Noted('c')), new Noted('d'));
  expect(notices()).toBe('');
  stage.add(a);
  expect(notices()).toBe('+a +b +c +d');
  stage.add(a);
  expect(notices()).toBe('');
  stage.clear();
  expect(notices()).toBe('-a -b -c -d');
  expect([a.stage, a.parent, a.at(0)!.stage, a.count]).toEqual([null, null, null, 2]);
});

test('what a notice changes in the tree is told right', () => {
  const b = new Noted('b', new Noted('c'));
  const a = new Noted('a', b, new Noted('d'));
  a.onEnter = () => a.remove(b);
  stage.add(a);
  expect(notices()).toBe('+a +d');
  a.onEnter = () => a.add(b);
  stage.remove(a);
  stage.add(a);
  expect(notices()).toBe('-a -d +a +b +c +d');
  a.onLeave = () => stage.add(b);
  stage.remove(a);
  expect(notices()).toBe('-a -d');
  expect(b.stage).toBe(stage);
  a.onEnter = () => stage.remove(a);
  a.onLeave = () => {};
  stage.add(a);
  expect(notices()).toBe('+a -a');
});

test('an error in a notice keeps it from nobody else', () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const a = new Noted('a', new Noted('b'));
  a.onEnter = () => {
    throw new Error('bad');
  };
  stage.add(a);
  expect(notices()).toBe('+a +b');
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});

test('children lie in the order of the list, or by depth', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((name) => stage.add(new Noted(name)));
  notices();
  stage.add(a!);
  expect(names(stage)).toBe('bca');
  stage.add(a!, 1);
  expect(names(stage)).toBe('bac');
  stage.add(b!, 99_999);
  expect(names(stage)).toBe('acb');
  stage.add(new Noted('d'), -1);
  expect(names(stage)).toBe('dacb');
  a!.depth = 5;
  expect(names(stage)).toBe('dacb');
  stage.byDepth = true;
  expect(names(stage)).toBe('dcba');
  c!.depth = 5;
  expect(names(stage)).toBe('dbac');
  stage.add(a!);
  expect(names(stage)).toBe('dbca');
  expect(notices()).toBe('+d');
});

test('an object moves to another parent without leaving, or leaves and enters', () => {
  const a = stage.add(new Noted('a', new Noted('b')));
  const c = stage.add(new Noted('c'));
  const b = a.at(0)!;
  notices();
  c.take(b);
  expect([notices(), b.parent, a.count]).toEqual(['', c, 0]);
  a.add(b);
  expect([notices(), b.parent, c.count]).toEqual(['-b +b', a, 0]);
  new Noted('off').take(b);
  expect(notices()).toBe('-b');
  expect(() => b.parent!.parent ?? (b as Group).add(b.parent!)).toThrow('cannot lie in itself');
});

test('commits run parents first, before the sizes; what one asks for above comes in the same settling', () => {
  class Asked extends Group {
    asks = true;
    constructor(
      name: string,
      readonly work: () => void,
    ) {
      super();
      this.name = name;
    }
    ask() {
      this.asks = true;
      this.$askSettle();
    }
    override $commit() {
      if (!this.asks) return;
      this.asks = false;
      heard.push(this.name);
      this.work();
    }
  }
  const box = new Visual();
  const inner = new Asked('inner', () => {
    box.width = 50;
    if (outer.width < 100) outer.ask();
  });
  const outer = new Asked('outer', () => {});
  inner.add(box);
  outer.add(inner);
  outer.on('resize', () => heard.push(`${outer.width}`));
  stage.add(outer);
  stage.settle();
  expect(notices()).toBe('outer inner 50 outer');
  stage.settle();
  expect(notices()).toBe('');
});

test('children that come and go while a layout runs are not missed', () => {
  const groups = [1, 2, 3, 4].map((n) => {
    const group = new Group();
    group.name = `${n}`;
    const child = group.add(new Visual());
    child.width = 10 * n;
    group.on('resize', () => {
      heard.push(group.name);
      if (n === 2) stage.remove(groups[0]!);
    });
    return stage.add(group);
  });
  stage.settle();
  expect(notices().split(' ').sort()).toEqual(['1', '2', '3', '4']);
});

test('the drawing hears once of each object what changed, and all of one that was away', () => {
  const group = stage.add(new Group());
  const child = group.add(new Visual());
  group.clip = 'box';
  stage.settle();
  changes.noted = true;
  const changed = () =>
    changes.list.splice(0).map((visual) => {
      const what = visual.$changed;
      visual.$changed = 0;
      return [visual, what];
    });
  child.x = 5;
  child.alpha = 0.5;
  expect(changed()).toEqual([[child, MOVED | LOOK]]);
  stage.settle();
  expect(changed()).toEqual([[group, CLIP]]);
  group.remove(child);
  child.alpha = 1;
  group.add(child);
  expect(changed()).toEqual([
    [group, ORDER],
    [child, ALL],
  ]);
});
