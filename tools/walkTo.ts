// Stands on the page of `npm run sheets`: there one window opens after the other.
import { Group, List, stage, TabBar, touches, type Visual } from '../src/engine';
import { MainSocket } from '../src/framework/net/MainSocket';
import { EasyLoading } from '../src/framework/view/EasyLoading';
import { layers } from '../src/framework/view/layers';
import { viewHooks } from '../src/framework/view/viewHooks';
import { Vclose, Vmgr } from '../src/framework/view/ViewMgr';
import type { WindowName } from '../src/framework/view/windows';

/** How a player comes to a window: what is opened in the city, and what is tapped then. */
export interface Way {
  window?: string;
  args?: readonly unknown[];
  /** The names of parts, and with # which of those that are called so: 'btnTake#1'. */
  taps?: readonly string[];
}

const STEP = 50;
/** All is still after so long without a question. */
const QUIET = 300;
const LONGEST = 8000;

const pass = (ms: number) => new Promise((done) => setTimeout(done, ms));

async function rest() {
  for (let quiet = 0, passed = 0; quiet < QUIET && passed < LONGEST; passed += STEP) {
    await pass(STEP);
    const isBusy = MainSocket.ins.unresponsiveMsgs.length || EasyLoading.ins()['_showCount'] > 0;
    quiet = isBusy ? 0 : quiet + STEP;
  }
}

/** All that can be tapped, each row of a list by itself, from back to front. */
function* touchable(within: Visual): Generator<Visual> {
  if (!within.visible) return;
  if (within instanceof List) {
    for (let i = 0; i < within.rows.length; i++) {
      const row = within.rowAt(i);
      if (row) yield row;
      if (row) for (const inner of touchable(row)) if (inner !== row) yield inner;
    }
    return;
  }
  if (within.hears('tap')) yield within;
  if (within instanceof Group) for (let i = 0; i < within.count; i++) yield* touchable(within.at(i)!);
}

async function tap(part: string) {
  const [name, nth = 0] = part.split('#'), top = Vmgr.getTop()!;
  const all = [...touchable(top.openLevel === 1 ? stage : Vmgr.getView(top)!)].filter((one) => (one.name || one.constructor.name) === name);
  const target = all[+nth];
  if (!target) return;
  const { x, y } = target.toStage(target.width / 2, target.height / 2);
  touches.down(0, x, y);
  touches.up(0, x, y);
  await rest();
}

/** The outermost tabs in there. */
function tabsIn(view: Visual): List | undefined {
  for (const all = [view]; all.length;) {
    const one = all.shift()!;
    if (!one.visible) continue;
    if ((one instanceof TabBar || (one instanceof List && one.name === 'tabs')) && one.rows.length > 1) return one;
    if (one instanceof Group) for (let i = 0; i < one.count; i++) all.push(one.at(i)!);
  }
  return undefined;
}

/** Goes on to another tab of the window; null when it has no more, false when that one does not open. */
export async function turnTo(name: string, index: number): Promise<boolean | null> {
  const view = Vmgr.getView(name as WindowName), tabs = view && tabsIn(view);
  if (!tabs || index >= tabs.rows.length) return null;
  // As a tap on it, also where it lies beyond the edge.
  tabs['$choose'](index);
  tabs.raise('rowTap', { item: tabs.rows.at(index), index, row: tabs.rowAt(index)! });
  await rest();
  return tabs.selectedIndex === index;
}

/** Gives commands of the developers' console. */
export async function order(texts: readonly string[]): Promise<void> {
  for (const text of texts) {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await rest();
  }
}

/** Goes there from the city; false when the window does not show. */
export async function walkTo(name: string, { window = name, args = [], taps = [] }: Way): Promise<boolean> {
  layers.LAYER_FIGHT.clear();
  stage.touchesOn = true;
  while (Vmgr.getTop() && !Vmgr.isTop('AirShipView')) Vclose(Vmgr.getTop()!);
  if (!Vmgr.getTop()) viewHooks.mainScreen!.reopen();
  // One looks at it before its function is open, too.
  if (window) void Vmgr.disableNextOpenCheck().openNamed(window, args).catch(() => {});
  await rest();
  for (const part of taps) await tap(part);
  return !!Vmgr.getView(name as WindowName)?.stage;
}
