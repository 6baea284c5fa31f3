/*
 * Checks how views, windows, the child finder and the loading cover behave on the real engine,
 * with time driven by hand. Before a test the window manager, the engine and the singletons are
 * reset, and the shared root goes back on the stage. Tests then advance frames, raise touches or
 * events, and compare what was heard or is visible. Hooks and spies take the place of help, sound,
 * animation and error reports.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, type Parts, resetEngine, stage, touches, trouble } from '../../engine';
import { fillLang } from '../config/Lang';
import { BaseModel } from '../event/BaseModel';
import { post, postRedPoint } from '../event/marks';
import { MessageCenter } from '../event/MessageCenter';
import { dropAll } from '../event/Singleton';
import { TimerMgr } from '../event/TimerMgr';
import { onSetback, tellSetback } from '../net/setback';
import { BaseView } from './BaseView';
import { BaseWin } from './BaseWin';
import { EasyLoading, LoadingType } from './EasyLoading';
import { StageUtils } from './StageUtils';
import { UIContainerFinder } from './UIContainerFinder';
import { Vmgr, Vopen } from './ViewMgr';
import { viewHooks } from './viewHooks';

beforeEach(() => {
  Vmgr.cleanup();
  resetEngine();
  dropAll();
  const { uiRoot } = StageUtils;
  uiRoot.percentWidth = 100;
  uiRoot.percentHeight = 100;
  stage.add(uiRoot);
  Vmgr.init(uiRoot);
});

/**
 * Frames run back to back within one call, so promise callbacks get no turn in between. The time
 * rounds up to whole steps of 10 ms.
 */
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};
const tap = (x: number, y: number) => {
  touches.down(0, x, y);
  touches.up(0, x, y);
};

/**
 * What a method returns is what its observers get: postBeds(3) gives them 3, and postRipe gives a
 * list from which a view picks one entry by index.
 */
class Field extends BaseModel {
  @post
  postBeds(beds: number) {
    return beds;
  }
  @postRedPoint(1)
  postRipe() {
    return [false, true];
  }
}

test('a view that left the stage hears nothing more; one that comes back begins anew', () => {
  const skin = { btn: { is: 'Button' }, imgRed: { is: 'Plate' }, list: { is: 'List' } } satisfies Parts;
  const heard: string[] = [];
  class Beds extends BaseView<typeof skin> {
    static override skin: object = skin;
    override addEvents() {
      this.addTouchEvent(this.ui.btn, () => heard.push('tap'));
      // With `true` the callback also runs at once, before anything was posted, hence 'beds
      // undefined' at the head of the first result.
      this.observe(Field.ins().postBeds, (beds) => heard.push(`beds ${beds}`), true);
      this.observeRedPoint(Field.ins().postRipe, this.ui.imgRed, 1);
      Field.ins().onEv('WET', () => heard.push('wet'), this);
      TimerMgr.ins().doTimer(10, 0, () => heard.push('time'), this);
    }
  }
  // Sets off the tap, the post, the event and the timer once each; the 10 ms frame equals the
  // timer's interval. splice(0) also empties the list, so a later call returns just its own news.
  const all = () => {
    view.ui.btn.raise('tap');
    Field.ins().postBeds(3);
    Field.ins().dispatch('WET');
    frames.frame(10);
    return heard.splice(0).join();
  };
  const view = stage.add(new Beds());
  view.ui.list.rows.replaceAll([1]);
  expect([view.ui.imgRed.visible, all()]).toEqual([false, 'beds undefined,tap,beds 3,wet,time']);
  Field.ins().postRipe();
  pass(120);
  expect(view.ui.imgRed.visible).toBe(true);
  heard.length = 0;
  view.removeSelf();
  expect([all(), MessageCenter.ins().size, view.ui.list.rows.length]).toEqual(['', 0, 0]);
  stage.add(view);
  expect(all()).toContain('tap,beds 3,wet');
  view.removeSelf();
});

test('a view is refreshed now and once a frame after any news, and no more once it has left', () => {
  let refreshed = 0;
  const count = () => {
    frames.frame(10);
    return refreshed;
  };
  const field = Field.ins();
  class Beds extends BaseView {
    override addEvents() {
      this.refreshOn(this.refresh, field.postBeds, 'Field.postRipe', ...field.on('WET', 'DRY'));
    }
    refresh() {
      // Its own news must not keep it busy within the frame.
      if (++refreshed === 2) field.dispatch('WET');
    }
  }
  const view = stage.add(new Beds());
  const tell = () => {
    field.postBeds(1);
    field.dispatch('WET');
    field.dispatch('DRY');
  };
  expect([refreshed, count()]).toEqual([1, 1]);
  tell();
  // Three pieces of news in one frame make one refresh, the second. That one dispatches WET
  // itself, which is put off to the next frame and gives 3; then nothing is left.
  expect([refreshed, count(), count(), count()]).toEqual([1, 2, 3, 3]);
  tell();
  // Leaves with a refresh still pending, which must be dropped: the count stays at 3.
  view.removeSelf();
  expect(count()).toBe(3);
  tell();
  expect(count()).toBe(3);
});

/**
 * The taps below depend on these sizes: btnClose covers x 500 to 580 and y 0 to 80, so (540, 40)
 * is its middle, as (40, 640) is that of btnHelp in winSkin.
 */
const frameSkin = {
  self: { is: 'Self', width: 600, height: 800 },
  btnClose: { is: 'Button', x: 500, width: 80, height: 80 },
  labTitle: { is: 'Label' },
  imgTipsClose: { is: 'Label' },
} satisfies Parts;
const winSkin = {
  btnHelp: { is: 'Button', y: 600, width: 80, height: 80 },
  twContainer: { is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: { groupBg: { is: 'Widget', skin: frameSkin } } },
} satisfies Parts;

class Framed extends BaseWin<typeof winSkin> {
  static override skin: object = winSkin;
  override showStyle = 3;
  override helpId = 12;
}

test('a framed window: title, help, tabs, arrival, and the way out', () => {
  const openHelp = (viewHooks.openHelp = vi.fn());
  const playSound = (viewHooks.playSound = vi.fn());
  const win = Vopen(Framed)!;
  // Style 3 takes 30 + 50 + 140 = 220 ms. After 40 ms it is still under way, and the 300 ms that
  // follow outlast it.
  pass(40);
  const { twContainer } = win.ui;
  expect([twContainer.scale, twContainer.anchorX]).not.toEqual([1, 0]);
  pass(300);
  // Resized after the arrival: the container must be tied to its parent's edges again, not keep
  // the fixed size it had while moving.
  stage.height = 1600;
  frames.frame(10);
  expect([twContainer.scale, twContainer.anchorX, twContainer.height]).toEqual([1, 0, 1600]);
  win.setTitle('花园');
  expect([win.labTitle!.text, win.imgTipsClose!.visible, win.onTabClick(3)]).toEqual(['花园', false, true]);
  expect(playSound).toHaveBeenCalledWith(100);
  tap(40, 640);
  expect(openHelp).toHaveBeenCalledWith(12);
  for (const rule of [0, -1, NaN, 'x' as never]) {
    win.setBtnHelp(rule);
    expect(win.btnHelp!.visible).toBe(false);
  }
  tap(540, 40);
  expect([win.stage, Vmgr.getTop()]).toEqual([null, undefined]);
});

test('a window that is opened anew hears each thing once, for what it shows now', () => {
  const field = Field.ins(), heard: string[] = [];
  class Bed extends BaseWin<typeof winSkin> {
    static override skin: object = winSkin;
    /**
     * Registered while the window is built, this listener must outlast later openings, whereas one
     * from open gives way when a later opening registers its own.
     */
    override initUI() {
      super.initUI();
      field.onEv('WET', () => heard.push('wet'), this);
    }
    override open(bed?: number) {
      super.open();
      if (!bed) return;
      this.addTouchEvent(this.ui.btnHelp, () => heard.push(`tap ${bed}`));
      this.observe(field.postBeds, () => heard.push(`beds ${bed}`));
      field.onEv('WET', () => heard.push(`wet ${bed}`), this);
      // Beds 1 and 2 use different methods for one event, so the old listener has to go even
      // though the new function is not the same.
      field.onEv('DRY', bed > 1 ? this.dry : this.grow, this);
    }
    private dry() {
      heard.push('dry');
    }
    private grow() {
      heard.push('grows');
    }
  }
  const win = Vopen(Bed, 1)!;
  pass(40);
  const hears = (...bed: number[]) => {
    Vopen(Bed, ...bed);
    win.ui.btnHelp.raise('tap');
    field.postBeds(3);
    for (const news of ['WET', 'DRY']) field.dispatch(news);
    return heard.splice(0).join();
  };
  const first = 'tap 1,beds 1,wet,wet 1,grows', second = 'tap 2,beds 2,wet,wet 2,dry';
  // Opening twice with 2 gives one set of calls, not two. The last call passes no bed, registers
  // nothing, and so still hears what bed 1 left.
  expect([hears(1), hears(2), hears(2), hears(1), hears()]).toEqual([first, second, second, first, first]);
});

test('a child is found by its skin first, by its display name near before far', () => {
  const outer = new Group();
  const box = outer.add(new Group());
  const deep = box.add(new Group());
  const near = outer.add(new Group());
  deep.name = near.name = 'x';
  // A depth-first walk would meet deep first, as box was added before near; near wins because it
  // is a direct child.
  expect(UIContainerFinder.seekUIChildByName(outer, 'x')).toBe(near);
  const win = new Framed();
  expect(UIContainerFinder.seekUIChild(win, 'btnClose')).toBe(win.part('groupBg').ui.btnClose);
  expect(UIContainerFinder.seekUIChild(win, 'nothing')).toBeNull();
});

test('the cover stays as long as anybody waits, and is seen only when that takes long', () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  fillLang({ LOADING_RECONNECT: '断线', LOADING_RES_LOAD: '加载' });
  const loading = EasyLoading.ins();
  const { parent: cover } = loading.labDesc;
  // Picks the topmost thing at a point, so it tells whether the cover catches touches, even while
  // it is almost clear.
  const isCovered = () => stage.pick(5, 5) === cover;
  loading.showLoading(LoadingType.RECONNECT);
  loading.showLoading(LoadingType.RESOURCES);
  // 1900 ms end just before the cover turns visible, and the 200 ms after them go past that
  // moment.
  pass(1900);
  expect([isCovered(), cover!.alpha]).toEqual([true, 0.01]);
  pass(200);
  expect([cover!.alpha, loading.labDesc.text]).toEqual([1, '加载·']);
  const texts = [0, 0, 0, 0].map(() => (pass(800), loading.labDesc.text));
  expect(texts).toEqual(['加载··', '加载···', '加载', '加载·']);
  loading.hideLoading();
  expect(isCovered()).toBe(true);
  loading.hideLoading();
  // One hide more than there were shows. It must not take the count below zero, or the showLoading
  // after it would not cover.
  loading.hideLoading();
  expect([isCovered(), TimerMgr.ins().isExists(loading['addDot'], loading)]).toEqual([false, false]);
  loading.showLoading();
  expect(isCovered()).toBe(true);
  loading.closeForce();
  report.mockRestore();
});

test('a line that breaks while something loads shows its own sign, and only that', () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const animation = new Group();
  viewHooks.animation = () => animation;
  const loading = EasyLoading.ins();
  const { imgReel } = loading['content'].ui;
  const signs = () => [animation.stage !== null, imgReel.visible];
  loading.showLoading();
  pass(2100);
  expect(signs()).toEqual([true, false]);
  loading.reconnecting(true);
  expect(signs()).toEqual([false, true]);
  loading.showLoadingForce();
  expect(signs()).toEqual([true, false]);
  loading.closeForce();
  report.mockRestore();
});

test('over a screen that tells of loading the cover stays clear, unless the line breaks', () => {
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const loading = EasyLoading.ins(), { content } = loading as unknown as { content: Group }, screen = stage.add(new Group());
  loading.screen = screen;
  loading.showLoading();
  pass(5000);
  // Kept in a constant because alpha changes with the next step: after 5000 ms the cover is still
  // at 0.01.
  const behind = content.alpha;
  loading.reconnecting(true);
  const broken = content.alpha;
  loading.reconnecting(false);
  loading.showLoading();
  screen.removeSelf();
  pass(2100);
  expect([behind, broken, content.alpha]).toEqual([0.01, 1, 1]);
  loading.closeForce();
  report.mockRestore();
});

test('a touch shows its effect where it was', () => {
  const touched = (viewHooks.touched = vi.fn());
  Vmgr.initTouchEffect();
  tap(100, 200);
  const effect = stage.at(stage.count - 1)!;
  expect([effect.x, effect.y, effect.visible, touched.mock.calls.length]).toEqual([100, 200, true, 1]);
  effect.removeSelf();
});

test('a view that has left the stage hears of no setback', () => {
  const heard = vi.fn(), view = stage.add(new Group());
  onSetback(heard, view);
  tellSetback();
  view.removeSelf();
  // Told again after the view has gone: the count must stay at one.
  tellSetback();
  expect(heard).toHaveBeenCalledOnce();
});
