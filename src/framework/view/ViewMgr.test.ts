/*
 * Checks the window manager on an engine stage whose frames are advanced by hand, with small
 * window classes that set the rules under test. A test opens classes, lets frames pass, and then
 * compares the stack, bottom first, with what is visible, what lies on the layer or what was
 * raised. The manager, its hooks and the code loader are shared module objects, so the setup
 * rebuilds stage and hooks before a test, and the teardown ends the windows after it. Some tests
 * of late code replace the loader and settle its promises themselves, which decides when a class
 * arrives.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, type Parts, resetEngine, Snapshot, stage, touches, trouble } from '../../engine';
import { dropAll } from '../event/Singleton';
import { TimerMgr } from '../event/TimerMgr';
import { gate } from './ActivateUtils';
import { BaseEuiView } from './BaseEuiView';
import { BaseSpriteView } from './BaseSpriteView';
import { EasyLoading } from './EasyLoading';
import { layers } from './layers';
import { StageUtils } from './StageUtils';
import type { ViewClass } from './View';
import { viewCode } from './ViewCode';
import { viewHooks } from './viewHooks';
import { Vclose, Vmgr, Vopen, Vready } from './ViewMgr';
import type { WindowName } from './windows';
import { WinPushMgr } from './WinPushMgr';

const log: string[] = [];

/** Writes down what happens to it. */
class Win extends BaseEuiView {
  override open(...args: number[]) {
    super.open(...args);
    log.push(`${this.constructor.name} ${args.join()}`.trim());
  }
}
/**
 * Level 1 makes it a host: once shown, it closes what lies below it, save battles. Its mask 11
 * differs from the manager's fallbacks 9 and 48, so a result of 11 can only have come from this
 * class.
 */
class City extends Win {
  static override openLevel = 1;
  static override navMask = 11;
}
class Bag extends Win {
  static override openLevel = 1;
  static override navMask = 9;
}
class Full extends Win {}
class Wide extends Win {}
/**
 * It never counts as the covering window: the search for one goes on beneath it.
 */
class Popup extends Win {
  static override keepUnderVisible = true;
}
class Notice extends Popup {}
/**
 * Level 3 adds 1e12 to its turn, so windows of other levels asked for later still go below it,
 * while two of this level keep their own order.
 */
class Choice extends Popup {
  static override openLevel = 3;
}
class Save extends Popup {
  static override openLevel = 3;
}
/**
 * Level 2 survives a host that comes over it, and opens even if the player has moved to another
 * host since asking.
 */
class Fight extends BaseSpriteView {
  static override openLevel = 2;
}
/**
 * It sets no level; the manager recognises it by its class name and keeps it open below a host.
 * Under another name it would close as Full does.
 */
class BattleView extends Win {}

const masks: number[] = [];
/**
 * A copy taken before any test runs. Tests overwrite single hooks, such as the toast, and the
 * setup puts these back.
 */
const hooks = { ...viewHooks };

/**
 * Visibility and the "open" event are settled before a drawing, not at the call, so assertions
 * about them need frames to pass first.
 */
const settle = (count = 4) => {
  for (let i = 0; i < count; i++) frames.frame(16);
};
const open = (...types: ViewClass[]) => {
  for (const type of types) {
    Vopen(type);
    settle();
  }
};
/**
 * Reads the private list through brackets, since the manager offers only its top window to others.
 */
const stack = () => Vmgr['wins'].map((type) => type.name).join(' ');
const seen = () => Vmgr['wins'].filter((type) => Vmgr.getView(type)!.visible).map((type) => type.name).join(' ');

beforeEach(() => {
  resetEngine();
  dropAll();
  const { uiRoot } = StageUtils;
  uiRoot.percentWidth = 100;
  uiRoot.percentHeight = 100;
  stage.add(uiRoot);
  Vmgr.init(uiRoot);
  // Emptied in place, because the window classes and the hook below hold on to these same arrays.
  log.length = 0;
  masks.length = 0;
  // Without a main screen the manager skips the whole update of visibility. The hook records each
  // mask and lets a reconnection bring back City.
  Object.assign(viewHooks, hooks, { mainScreen: { showBars: (mask: number) => masks.push(mask), reopen: () => open(City) } });
});

afterEach(() => {
  Vmgr.cleanup();
  Vmgr.offAll();
});

// Third row: City, Choice, Save and Full get turns 1, 2, 3 and 4, but Choice and Save count as 2
// and 3 plus 1e12. The last turn below 4 is City's, so Full lands right after it. In the fourth
// row no turn is lower, and Full goes to index 0.
test.each<[string, ViewClass[], string]>([
  ['a host closes what lies below it, but no battle', [City, Full, Fight, BattleView, Popup, Bag], 'Fight BattleView Bag'],
  ['a host that comes back closes the other one', [City, Bag, City], 'City'],
  ['an ordinary window goes below those that are always in front', [City, Choice, Save, Full], 'City Full Choice Save'],
  ['with only such windows it goes to the bottom', [Choice, Full], 'Full Choice'],
  ['an open one comes to the front', [City, Full, Popup, Full], 'City Popup Full'],
])('%s', (_, types, expected) => {
  open(...types);
  expect(stack()).toBe(expected);
});

// The mask comes from the highest window that names one, down to the covering one. Popup names
// none, so City's 11 counts in the first row. Full covers without naming one, which gives 48;
// Popup alone covers nothing, which gives 9.
test.each<[ViewClass[], string, number]>([
  [[City, Popup], 'City Popup', 11],
  [[City, Full, Popup], 'Full Popup', 48],
  [[Popup], 'Popup', 9],
  [[City, Full, Wide], 'Wide', 48],
])('what is to be seen with %o', (types, visible, mask) => {
  open(...types);
  expect([seen(), masks.at(-1)]).toEqual([visible, mask]);
});

// Going up from Wide, a pop-up shares the fate of the last screen beneath it, whatever its own
// folder. Popup goes with Wide, Full is of the same folder and takes Notice along, BattleView is
// of another and ends the run, so Choice above it stays.
test('with a window whose time is over go the screens of its folder over it, and the pop-ups; others stay', () => {
  vi.spyOn(viewCode, 'roomOf').mockImplementation((name) => (name === 'Popup' ? 'ui/dialog' : /Wide|Full/.test(name) ? 'pvp/team' : ''));
  open(City, Wide, Popup, Full, Notice, BattleView, Choice);
  Vmgr.getView(Wide)!.expire();
  expect(stack()).toBe('City BattleView Choice');
});

test('those always in front lie on their layer as in the stack', () => {
  open(City, Choice, Save, Popup);
  expect(layers.UI_POPUP.$children.map((view) => view.constructor.name)).toEqual(['City', 'Popup', 'Choice', 'Save']);
});

// Slow takes its place in the stack at the call, but reaches the layer only after its resource has
// failed. Notice is on the layer by then and has to be put in front again.
test('one that loads longer comes up below those that were opened after it', async () => {
  vi.spyOn(trouble, 'report').mockImplementation(() => {});
  viewHooks.toast = () => {};
  class Slow extends Popup {
    override resources = ['nowhere_png'];
  }
  const slow = Vopen(Slow)!;
  open(Notice);
  await vi.waitFor(() => {
    settle();
    expect(slow.stage).toBe(stage);
  }, 60_000);
  expect([stack(), layers.UI_POPUP.$children.map((view) => view.constructor.name)]).toEqual(['Slow Notice', ['Slow', 'Notice']]);
});

// The turn is taken when a window is asked for, not when its code comes. City has 1, Popup 2 and
// Notice 3, so the late Popup goes between them. Full then asks with 4 and the host Bag with 5; as
// 5 is greater than 4, Full is dropped.
test('one whose code comes late lies below what was opened after it, and stays away once the player is in another place', async () => {
  let come = (_type: ViewClass) => {};
  vi.spyOn(viewCode, 'isListed', 'get').mockReturnValue(false);
  // Keeps the resolver of the latest load, so the test decides when the class arrives.
  vi.spyOn(viewCode, 'load').mockImplementation(() => new Promise((resolve) => (come = resolve)));
  open(City);
  const popup = Vready('Popup' as WindowName);
  open(Notice);
  come(Popup);
  await popup;
  settle();
  expect([stack(), layers.UI_POPUP.$children.map((view) => view.constructor.name)]).toEqual(['City Popup Notice', ['City', 'Popup', 'Notice']]);
  const full = Vready('Full' as WindowName);
  open(Bag);
  come(Full);
  expect([await full, stack()]).toEqual([undefined, 'Bag']);
  // What nobody has asked for waits behind what the player has.
  const asked = Vready('Full' as WindowName);
  // While Full's code is on its way, the queued Notice holds back. It shows only after Full has
  // opened and closed again.
  WinPushMgr.enterGame();
  WinPushMgr.addWin({ view: Notice, doViews: [Bag] });
  settle();
  come(Full);
  await asked;
  settle();
  expect(stack()).toBe('Bag Full');
  Vclose(Full);
  settle();
  expect(stack()).toBe('Bag Notice');
});

// While the window loads, a second call only replaces the stored arguments, so 1 is never logged.
// Once it is loaded, 3 goes straight to the open instance.
test('a window opens once while it loads, with the latest arguments; later openings only open it again', () => {
  const one = Vopen(Full, 1);
  Vopen(Popup);
  expect(Vopen(Full, 2)).toBe(one);
  expect([one!.stage, stage.touchesOn]).toEqual([null, false]);
  settle();
  expect(stage.touchesOn).toBe(true);
  expect(Vopen(Full, 3)).toBe(one);
  expect(log).toEqual(['Full 2', 'Popup', 'Full 3']);
});

test('a full window that still loads hides nothing', () => {
  open(City, Popup);
  Vopen(Full);
  Vclose(Popup);
  frames.frame(16);
  expect(seen()).toContain('City');
});

// Closing frees the class for a new instance. The first one is no longer the live view, so neither
// its late loading nor its own close may touch the second.
test('one closed while it loads never shows; an old window closes no new one', () => {
  const first = Vopen(Full)!;
  Vclose(Full);
  const second = Vopen(Full)!;
  first.closeSelf();
  settle();
  expect([first.stage, second.stage, log]).toEqual([null, stage, ['Full']]);
});

// The cleanup ends views directly instead of through the normal close, which is what raises the
// event.
test('the end of a scene ends everything, also what still loads, and tells nobody', () => {
  const heard = vi.fn();
  open(City, Full);
  Vmgr.on('close', heard);
  const loading = Vopen(Popup)!;
  Vmgr.cleanup();
  settle();
  expect([Vmgr.getTop(), loading.myParent, heard.mock.calls.length]).toEqual([undefined, null, 0]);
  expect(log).toEqual(['City', 'Full']);
  expect(Vmgr.getView(Popup)).toBeUndefined();
});

// Without a main screen the update stops before it hides anything, so Full stays visible under
// Wide. City then closes from the top down: Wide first, then Full.
test('"close" comes at once for each, "open" once a frame after it, and only in the main scene', () => {
  const heard: string[] = [];
  Vmgr.on('close', ({ data }) => heard.push(`close ${data.name}`));
  Vmgr.on('open', ({ data }) => heard.push(`open ${data.name}`));
  viewHooks.mainScreen = null;
  open(Full, Wide);
  expect([heard, seen()]).toEqual([[], 'Full Wide']);
  viewHooks.mainScreen = { showBars: () => {}, reopen: () => {} };
  open(City);
  expect(heard).toEqual(['close Wide', 'close Full', 'open City']);
});

// Wide opens on top, swaps places with Full, and only then does Full close: City Full Popup Wide
// becomes City Wide Popup Full, then City Wide Popup.
test('a window takes the place of another', () => {
  open(City, Full, Popup);
  Vmgr.reopen(Full, Wide);
  settle();
  expect(stack()).toBe('City Wide Popup');
});

test('a closed function opens nothing, unless it is told not to ask, and what was said of one window is said once', () => {
  class Gated extends Win {
    static override funcId = 7;
  }
  // Kept to be put back at the end, since the setup does not restore the gate.
  const { isOpen } = gate;
  gate.isOpen = (id) => id !== 7;
  expect(Vopen(Gated)).toBeUndefined();
  expect(Vmgr.disableNextOpenCheck().open(Gated)).toBeInstanceOf(Gated);
  Vclose(Gated);
  expect(Vopen(Gated)).toBeUndefined();
  gate.isOpen = isOpen;
});

test('a window that fails while it is set up closes again', () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  class Broken extends Win {
    override initUI() {
      throw new Error('broken');
    }
  }
  open(City, Broken);
  expect([stack(), report.mock.calls.length]).toEqual(['City', 1]);
  report.mockRestore();
});

test('resources that cannot be had are told to the player, and the window opens', async () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  viewHooks.toast = vi.fn();
  class Painted extends Win {
    override resources = ['nowhere_png'];
  }
  Vopen(Painted);
  const cover = EasyLoading.ins().labDesc.parent;
  expect(stage.pick(9, 9) === cover).toBe(true);
  await vi.waitFor(() => expect(viewHooks.toast).toHaveBeenCalledOnce(), 60_000);
  await Promise.resolve();
  settle();
  expect([stage.touchesOn, log, stage.pick(9, 9) === cover]).toEqual([true, ['Painted'], false]);
  report.mockRestore();
});

// The picture is taken before the window loads and waits in the manager until the window is set
// up. The second opening closes in between, so the waiting picture has to be released too.
test('the picture behind a window lasts as long as the window', () => {
  class Misty extends Win {
    override background = true;
    override blurBG = true;
    override initUI() {
      this.skin = { plate: { is: 'Plate', width: 9, height: 9 } } satisfies Parts;
    }
  }
  open(City, Misty);
  const misty = Vmgr.getView(Misty)!;
  expect([misty.at(0)!.name, Snapshot.count]).toEqual([Vmgr.NAME_SCREENSHOT, 1]);
  misty.closeSelf();
  Vopen(Misty);
  Vclose(Misty);
  expect(Snapshot.count).toBe(0);
});

// In the first call the level 2 window prevents the return. In the second, Replay is closed as
// unfinished and Fight is gone, so City comes to the front and closes Full.
test('after a reconnection the city is there again, unless a battle covers it', () => {
  class Replay extends Fight {
    override isUnDoneReport() {
      return true;
    }
  }
  open(City, Full, Fight);
  Vmgr.dealReconnect();
  expect(stack()).toBe('City Full Fight');
  open(Replay);
  Vclose(Fight);
  Vmgr.dealReconnect();
  expect(stack()).toBe('City');
});

// City returns with a later turn than both requests. Fight gets a fresh turn, as its old one would
// put it below City, which would hide it. Choice is above anyway through its added 1e12.
test('a battle is seen, and what is always in front, also where a new line has led back into the city before their code came', async () => {
  const comes: (() => void)[] = [];
  vi.spyOn(viewCode, 'isListed', 'get').mockReturnValue(false);
  vi.spyOn(viewCode, 'load').mockImplementation((name) => new Promise((resolve) => comes.push(() => resolve(name === 'Fight' ? Fight : Choice))));
  open(City, Bag);
  const late = [Vready('Fight' as WindowName), Vready('Choice' as WindowName)];
  Vmgr.dealReconnect();
  for (const come of comes) come();
  await Promise.all(late);
  settle();
  expect([stack(), seen()]).toEqual(['City Fight Choice', 'Fight Choice']);
});

test('pop-ups wait for their window, one after another', async () => {
  const push = (view: ViewClass, doViews: ViewClass[], noViews: ViewClass[] = []) => WinPushMgr.addWin({ view, doViews, noViews });
  push(Popup, [City]);
  push(Notice, [Bag, City], [Full]);
  open(City);
  expect(stack()).toBe('City');
  WinPushMgr.enterGame();
  settle();
  expect(stack()).toBe('City Popup');
  open(Full);
  Vclose(Popup);
  settle();
  await Promise.resolve();
  expect(stack()).toBe('City Full');
  Vclose(Full);
  settle();
  expect(stack()).toBe('City Notice');
});

test('a pop-up that comes with a new line waits until the city is back', () => {
  open(City);
  WinPushMgr.enterGame();
  WinPushMgr.hold();
  WinPushMgr.addWin({ view: Popup, doViews: [City] });
  settle();
  expect(stack()).toBe('City');
  Vmgr.dealReconnect();
  WinPushMgr.enterGame();
  settle();
  expect(stack()).toBe('City Popup');
});

test('one piece of news comes at each return from another window', async () => {
  open(City);
  WinPushMgr.enterGame();
  for (const view of [Popup, Notice]) WinPushMgr.addWin({ view, doViews: [City], isNews: true });
  // Hides the outer helper of the same name within this test; it collects stacks, not visible
  // windows.
  const seen = [];
  for (const view of [Popup, Full]) {
    settle();
    seen.push(stack());
    if (view === Full) open(Full);
    Vclose(view);
    await Promise.resolve();
  }
  settle();
  expect([...seen, stack()]).toEqual(['City Popup', 'City', 'City Notice']);
});

test('news waits until all else was seen', async () => {
  open(City);
  WinPushMgr.addWin({ view: Notice, doViews: [City], isNews: true });
  WinPushMgr.addWin({ view: Popup, doViews: [City] });
  WinPushMgr.enterGame();
  settle();
  const first = stack();
  Vclose(Popup);
  await Promise.resolve();
  settle();
  expect([first, stack()]).toEqual(['City Popup', 'City Notice']);
});

test('fast taps open each of twenty windows once, and back leads home step by step', async () => {
  const names = Array.from({ length: 20 }, (_, i) => `Far${i}View`);
  const made: string[] = [];
  const bar = stage.add(new Group());
  StageUtils.addOver(bar, 9999);
  names.forEach((name, i) => {
    class Far extends Popup {
      override initUI() {
        made.push(name);
      }
    }
    // The loader and the manager both key windows by class name, and all twenty classes would
    // otherwise be called Far.
    Object.defineProperty(Far, 'name', { value: name });
    viewCode.add(`/src/far/${name}.ts`, () => Promise.resolve({ [name]: Far }));
    const button = bar.add(new Group());
    Object.assign(button, { touchable: true, x: i * 30, width: 30, height: 30 });
    button.on('tap', () => Vopen(name as WindowName));
  });
  open(City);
  for (let i = 0; i < 20; i++) {
    // Every third button, from the first on, is tapped twice. The loop never awaits, so no code
    // arrives in between and the second tap joins the waiting request.
    for (let taps = i % 3 ? 1 : 2; taps > 0; taps--) {
      touches.down(0, i * 30 + 5, 5);
      touches.up(0, i * 30 + 5, 5);
    }
    if (i % 7 === 0) settle(1);
  }
  await vi.waitFor(() => expect(Vmgr['wins'].length).toBe(21), 60_000);
  settle();
  expect(made).toEqual(names);
  for (const name of [...names].reverse()) {
    expect(Vmgr.getTop()!.name).toBe(name);
    Vclose(Vmgr.getTop()!);
    settle(1);
  }
  expect([stack(), seen()]).toEqual(['City', 'City']);
});

// The message comes without any loading once the names are listed and this one is not among them.
test('a name that nobody knows says that its window is to come', async () => {
  const toast = (viewHooks.toast = vi.fn());
  expect(await Vready('NobodyView' as WindowName)).toBeUndefined();
  expect(toast).toHaveBeenCalledOnce();
});

test('two hundred openings leave nothing behind', () => {
  open(City);
  const load = () => [TimerMgr.ins().count, frames.load, frames['tasks'].length, Snapshot.count, layers.UI_POPUP.count];
  class Heavy extends Win {
    override background = true;
    override showStyle = 3;
    override initUI() {
      this.skin = { twContainer: { is: 'Group', parts: { list: { is: 'List' }, btn: { is: 'Button' } } } } satisfies Parts;
      // None of these is undone by the test itself: listeners and timer have to end with the
      // window.
      this.addTouchEvent(this.ui.btn, () => {});
      this.addEUIEvent(stage, 'down', () => {});
      TimerMgr.ins().doTimer(50, 0, () => {}, this);
      this.ui.list.rows.replaceAll(['a', 'b', 'c']);
    }
  }
  const cycle = () => {
    open(Heavy);
    Vclose(Heavy);
    settle(20);
  };
  // One round goes before the measurement, so that what is made once and kept does not count as a
  // leak.
  cycle();
  const before = load();
  for (let i = 0; i < 200; i++) cycle();
  expect(load()).toEqual(before);
  expect(stage.hears('down')).toBe(false);
});
