// Stands on the page of `npm run sheets`: there one window opens after the other.
import { Group, List, stage, TabBar, type Visual } from '../src/engine';
import { Vmgr } from '../src/framework/view/ViewMgr';
import type { WindowName } from '../src/framework/view/windows';
import { Crawl, type Way } from '../tests/kit/tourCrawl';

const crawl = new Crawl((ms) => new Promise((done) => setTimeout(done, ms)));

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
  await crawl.rest();
  return tabs.selectedIndex === index;
}

/** Comes into the city, with the commands of the developers' console that make it as it is wanted. */
export async function comeIn(orders: readonly string[]): Promise<void> {
  while (Vmgr.getView('AirShipView')?.stage !== stage) await crawl.wait(50);
  for (const text of orders) await crawl.order(text);
  await crawl.calm();
}

/** Goes there from the city; false when the window does not show. */
export async function walkTo(name: string, way: Way): Promise<boolean> {
  // One looks at it before its function is open, too.
  Vmgr.disableNextOpenCheck();
  return crawl.go(name, way);
}
