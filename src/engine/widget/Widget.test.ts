/*
 * Checks the life of a widget through one small class, `Bed`, and its skin: parts made from the
 * skin, states, movements, commits and the exchange of skins. `Bed` counts the calls of its hooks,
 * so tests can tell once from twice, and frames are called by hand to let layout, commits and
 * tweens go on. The themes worn in the last group are shared by the tests, so whoever wears one
 * takes it off again.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { trouble } from '../core/Clock';
import { frames } from '../core/FrameClock';
import { stage } from '../display/Stage';
import type { Label } from '../text/Label';
import './engineKinds';
import type { Parts } from './skin';
import { skins } from './skins';
import { Widget } from './Widget';

/**
 * `satisfies` checks the skin but keeps its exact type, from which `Bed` knows its part names,
 * states and movements. In `pop`, a step without `ms` sets its values at once, and `wait` comes
 * before the values of its own step.
 */
const bedSkin = {
  self: { is: 'Self', width: 200, height: 100 },
  back: { is: 'Plate', percentWidth: 100, percentHeight: 100, colour: 1 },
  bar: {
    is: 'Group',
    parts: {
      lblName: { is: 'Label', text: 'bed', y: 10, in: { wet: { text: 'wet', y: 20 }, dry: { text: 'dry' } } },
      imgRed: { is: 'Plate', width: 10, height: 10, in: { wet: { absent: true } } },
      imgTop: { is: 'Plate', width: 5, height: 5, moves: { pop: [{ scale: 0 }, { scale: 1, ms: 100 }, { wait: 50, alpha: 0.5 }] } },
    },
  },
} satisfies Parts<'dry' | 'wet'>;

class Bed extends Widget<typeof bedSkin> {
  static override skin: object = bedSkin;
  /**
   * Fields get their start values after the constructor of the base class is through. Parts built
   * in there would have their count set back to 0, which the first test would notice.
   */
  builds = 0;
  commits = 0;
  sizes: number[] = [];

  protected override built() {
    this.builds++;
    // Differs from the "bed" of the skin, so a test can see that the hook ran after the parts were
    // made.
    this.ui.lblName.text = 'built';
  }
  protected override commit() {
    this.commits++;
  }
  protected override resized() {
    this.sizes.push(this.width);
  }
}

beforeEach(() => stage.clear());

test('parts are there at the first look, once, and before any field of a subclass is lost', () => {
  const bed = new Bed();
  expect(bed.ui.lblName.text).toBe('built');
  stage.add(bed);
  expect(bed.builds).toBe(1);
  expect([bed.width, bed.height]).toEqual([200, 100]);
  bed.width = 300;
  frames.frame(16);
  // `back` is as wide as its parent by percent, which the layout works out in the frame.
  expect(bed.ui.back.width).toBe(300);
  expect(bed.sizes.at(-1)).toBe(300);
});

test('names that the skin does not have do not compile', () => {
  const bed = new Bed();
  // @ts-expect-error there is no such part
  expect(bed.ui.lblNme).toBeUndefined();
  // @ts-expect-error there is no such state
  bed.state = 'soaked';
  // @ts-expect-error there is no such movement
  bed.timeline('hop');
  // @ts-expect-error a Plate has no text
  void ({ a: { is: 'Plate', text: 'x' } } satisfies Parts);
  expect(bed.part('lblName')).toBe(bed.ui.lblName);
});

test('a state changes values and parts, and its end brings back what was there', () => {
  const bed = stage.add(new Bed());
  const { bar, lblName, imgRed, imgTop } = bed.ui;
  lblName.text = 'mine';
  bed.state = 'wet';
  expect([lblName.text, lblName.y, imgRed.parent]).toEqual(['wet', 20, null]);
  bed.state = 'dry';
  // "dry" names no `y`, so the 10 from before "wet" has to return and not stay at 20.
  expect([lblName.text, lblName.y]).toEqual(['dry', 10]);
  // `imgRed` comes back between the other two, not at the end.
  expect(bar.$children).toEqual([lblName, imgRed, imgTop]);
  bed.state = '';
  // What code had set before the first state returns, not the text of the skin.
  expect(lblName.text).toBe('mine');
});

test('a movement plays from its start, ends once, and stops without an end', () => {
  const bed = stage.add(new Bed());
  const { imgTop } = bed.ui;
  const pop = bed.timeline('pop');
  const end = vi.fn();
  pop.onEnd = end;
  pop.play();
  expect(imgTop.scale).toBe(0);
  frames.frame(50);
  expect(imgTop.scale).toBeCloseTo(0.5);
  // At 110 ms the scale has arrived, but only 10 of the 50 ms of waiting are over, so `alpha` is
  // untouched and the end not yet called. The next 60 lead to 170, beyond the 150 that all steps
  // take.
  frames.frame(60);
  expect([imgTop.scale, imgTop.alpha, end.mock.calls.length]).toEqual([1, 1, 0]);
  frames.frame(60);
  expect([imgTop.alpha, end.mock.calls.length, pop.playing]).toEqual([0.5, 1, false]);
  pop.play();
  pop.stop();
  frames.frame(500);
  expect(end).toHaveBeenCalledTimes(1);
});

test('commit comes once before the layout, and what it asks for itself a frame later', () => {
  const bed = stage.add(new Bed());
  frames.frame(16);
  bed.askCommit();
  bed.askCommit();
  expect(bed.commits).toBe(0);
  frames.frame(16);
  frames.frame(16);
  expect(bed.commits).toBe(1);
  class Eager extends Bed {
    protected override commit() {
      super.commit();
      // Asking from within `commit` must wait for the next frame; served in the same one, it would
      // never come to an end.
      this.askCommit();
    }
  }
  const eager = stage.add(new Eager());
  eager.askCommit();
  frames.frame(16);
  expect(eager.commits).toBe(1);
  frames.frame(16);
  expect(eager.commits).toBe(2);
});

describe('skins', () => {
  test('the skin of a living widget is exchanged, with what the old one set on it', () => {
    const other = { self: { is: 'Self', height: 50 }, lblName: { is: 'Label', text: 'other' } } satisfies Parts;
    const bed = stage.add(new Bed());
    const old = bed.ui.bar;
    bed.skin = other;
    // `builds` stays at 1: the hook does not run again for the new parts, which is why the text is
    // "other" and not "built".
    expect([bed.ui.lblName.text, bed.height, old.parent, bed.builds]).toEqual(['other', 50, null, 1]);
    expect(bed.ui.lblName.stage).toBe(stage);
  });

  test('a name twice and an unknown kind are refused', () => {
    // The two sit at different depths, yet `ui` holds all parts under one flat set of names.
    const twice = { a: { is: 'Group', parts: { b: { is: 'Group' } } }, b: { is: 'Group' } } satisfies Parts;
    const make = (skin: object) => {
      const widget = new Widget();
      widget.skin = skin;
      // Looking at `ui` makes the parts, so a skin that is refused only while building throws in
      // here too.
      return widget.ui;
    };
    expect(() => make(twice)).toThrow('two parts named "b"');
    expect(() => make({ a: { is: 'Nobody' } })).toThrow('"Nobody"');
  });

  test('a theme replaces skins by name and those of classes', () => {
    skins.add('Plain', { lblName: { is: 'Label', text: 'compiled' } });
    const named = () => {
      const widget = new Widget();
      widget.skin = 'Plain';
      return widget.part<Label>('lblName')!.text;
    };
    expect(named()).toBe('compiled');
    // The key `Bed` reaches the class although its own skin is an object without a name. Its theme
    // skin still needs `lblName`, as `built` writes to it.
    skins.wear({ Plain: { lblName: { is: 'Label', text: 'theme' } }, Bed: { lblName: { is: 'Label', size: 40 } } });
    expect(named()).toBe('theme');
    expect(new Bed().ui.lblName.size).toBe(40);
    skins.wear({});
    expect(named()).toBe('compiled');
  });

  test('a theme sets nothing but what a skin can set', () => {
    const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
    // `__proto__: null` in a literal sets the prototype and makes no key, so three names are left
    // to report: `$parent`, `toStage` and `colours`.
    skins.wear({ Plain: { a: { is: 'Label', text: 'ok', $parent: 1, toStage: 'x', __proto__: null, colours: 3 } } });
    const widget = new Widget();
    widget.skin = 'Plain';
    const label = widget.part<Label>('a')!;
    expect([label.text, label.parent, typeof label.toStage, 'colours' in label]).toEqual(['ok', widget, 'function', false]);
    expect(report).toHaveBeenCalledTimes(3);
    skins.wear({});
    report.mockRestore();
  });

  test('an unknown name is reported once and leaves the skin of the class', () => {
    const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
    // The second round asks for the same lost name and must add no report.
    for (let i = 0; i < 2; i++) {
      const bed = new Bed();
      bed.skin = 'Lost';
      expect(bed.ui.lblName.text).toBe('built');
    }
    expect(report).toHaveBeenCalledTimes(1);
    report.mockRestore();
  });
});
