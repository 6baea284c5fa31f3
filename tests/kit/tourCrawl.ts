import { Button, Group, List, Scroller, stage, TabBar, touches, type Visual } from '../../src/engine';
import type { FightView } from '../../src/battle/view/FightView';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { EasyLoading } from '../../src/framework/view/EasyLoading';
import { layers } from '../../src/framework/view/layers';
import { liveViewNamed, type ViewClass } from '../../src/framework/view/View';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';

/** Lets so many milliseconds pass: in a test by its own hand, on a page by waiting. */
export type Pass = (ms: number) => Promise<void>;

/** How to come to a window: what is opened from the city, and what is tapped then, one after the other. */
export interface Way {
  /** Without one it begins in the city. */
  readonly window?: string;
  readonly args?: readonly unknown[];
  /** The tab that it shows first. */
  readonly tab?: number;
  /** What has an @ before it is told to the developers' console instead: "@relic 8". "270,690" is a place on the screen. */
  readonly taps?: readonly string[];
}

/** Something that can be tapped. */
export interface Target {
  /** Where it is, as ways say it: "btnGo", "btnGo#1" for the second of that name, "list[2]", "list[2] btnGo". */
  readonly name: string;
  /** The same without numbers. */
  readonly kind: string;
  readonly isTab: boolean;
  /** Is it the tab of the page that is shown? */
  readonly isOpen: boolean;
  readonly bring: () => Visual | null;
}

interface Opened {
  readonly args: unknown[];
  readonly tab: number;
}

const HOST = 1;
const STEP = 50;
/** All is still after so long without a question. */
const QUIET = 250;
const LONGEST = 5000;
/** Nobody announces anything more after so many rests. */
const CALM = 6;
const LONGEST_FIGHT = 1_000_000;
export const DEEPEST = 8;
/** Of many that are alike so many are enough. */
const ALIKE = 3;
/** So many taps a window gets, and the city. */
const MOST = 300;
/** The middle of the lower edge, where nothing lies but the veil. */
export const BESIDE = [360, 1275] as const;
/** They lead back, or out of the game. */
export const WAYS_OUT = /close|back(Btn|Rect)?$|btnExit|btnAccount|btnLogout/i;

const nameOf = (one: Visual) => one.name || one.constructor.name;

/** A row of a list, scrolled into sight if need be. */
function rowOf(list: List, index: number): Visual | null {
  if (!list.rowAt(index) && list.parent instanceof Scroller && index < list.rows.length) {
    list[list.arrange!.kind === 'row' ? 'scrollX' : 'scrollY'] = list.placeOf(index);
    list.settle();
  }
  return list.rowAt(index);
}

function isTabs(list: List): boolean {
  const { rowClass } = list;
  return list instanceof TabBar || /Tab/.test(typeof rowClass === 'string' ? rowClass : rowClass.name);
}

/** All that can be tapped, each row of a list by itself, from back to front. */
export function targetsIn(root: Visual): Target[] {
  const found: Target[] = [], counts = new Map<string, number>();
  const add = (name: string, isTab: boolean, bring: Target['bring'], isOpen = false) => {
    const nth = counts.get(name) ?? 0;
    counts.set(name, nth + 1);
    found.push({ name: nth ? `${name}#${nth}` : name, kind: name.replace(/\[\d+\]/g, '[]'), isTab, isOpen, bring });
  };
  const look = (within: Visual, where: string) => {
    if (!within.visible) return;
    if (within instanceof List) {
      const isTab = isTabs(within);
      for (let i = 0; i < within.rows.length; i++) {
        const row = within.rowAt(i), name = `${where}${nameOf(within)}[${i}]`;
        // Of the others those are enough that are in sight.
        if (row || isTab) add(name, isTab, () => rowOf(within, i), isTab && i === within.selectedIndex);
        if (row instanceof Group) lookInto(row, `${name} `);
      }
      return;
    }
    if (within.hears('tap') || within instanceof Button) add(where + nameOf(within), false, () => within);
    if (within instanceof Group) lookInto(within, where);
  };
  const lookInto = (group: Group, where: string) => {
    for (let i = 0; i < group.count; i++) look(group.at(i)!, where);
  };
  look(root, '');
  return found;
}

/** Only numbers, words and flags are the same tomorrow; not what a server said once, nor the long numbers that it gives. */
export const isPlain = (value: unknown): boolean =>
  ['number', 'string', 'boolean'].includes(typeof value) && !/\d{7}/.test(`${value}`);

/** Walks through the game by itself, tapping all that there is, and notes how it came to each window. It runs in a test and on a page. */
export class Crawl {
  /** The ways that it has found, the shortest one first. */
  readonly ways = new Map<string, Way[]>();
  /** Windows that it need not look through, or has. */
  readonly explored = new Set<string>();
  taps = 0;
  /** Hears of each tap, and what was in front then. */
  told: (window: string, target: string, front: string) => void = () => {};
  /** Is there time to go on? */
  mayGoOn: () => boolean = () => true;
  /** By window: what it was opened with. */
  private readonly opened = new Map<string, Opened>();

  constructor(readonly wait: Pass) {
    const mgr = Vmgr as any, { show } = Object.getPrototypeOf(mgr);
    mgr.show = (type: ViewClass, args: unknown[], tab: number, ...more: unknown[]) => {
      this.opened.set(type.name, { args: [...args], tab });
      return show.call(mgr, type, args, tab, ...more);
    };
  }

  end(): void {
    delete (Vmgr as any).show;
    this.opened.clear();
  }

  /** The window in front; none outside the game. */
  get front(): string {
    return Vmgr.getTop()?.name ?? '';
  }

  /** Does the screen show one of the game's places, and no window over it? */
  get isAtHome(): boolean {
    return Vmgr.getTop()?.openLevel === HOST;
  }

  /** Waits until all questions are answered and nothing loads. */
  async rest(): Promise<void> {
    for (let quiet = 0, passed = 0; quiet < QUIET && passed < LONGEST; passed += STEP) {
      await this.wait(STEP);
      const isBusy = MainSocket.ins.unresponsiveMsgs.length || EasyLoading.ins()['_showCount'] > 0;
      quiet = isBusy ? 0 : quiet + STEP;
    }
  }

  /** Closes what announces itself: one comes after the other, and some only when the player comes back from somewhere. */
  async calm(): Promise<void> {
    for (let quiet = 0; quiet < CALM; quiet++) {
      await this.rest();
      if (!this.isAtHome) quiet = 0;
      await this.backTo(null);
      await this.open({ window: 'DotMoreView' });
      await this.backTo(null);
    }
  }

  /** A command of the developers: "event next". */
  async order(text: string): Promise<void> {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await this.rest();
  }

  /** What the player can touch now. */
  targets(): Target[] {
    const top = Vmgr.getTop();
    return targetsIn((!this.isAtHome && top && Vmgr.getView(top)) || stage);
  }

  /** Taps the middle of something; false if it is covered there, or no touch is heard now. */
  tap(target: Target): boolean {
    const one = target.bring();
    if (!one?.stage?.touchesOn) return false;
    const { x, y } = one.toStage(one.width / 2, one.height / 2);
    if (!one.holds(stage.pick(x, y))) return false;
    this.tapAt(x, y);
    return true;
  }

  tapAt(x: number, y: number): void {
    touches.down(0, x, y);
    touches.up(0, x, y);
    this.taps++;
  }

  /** Opens a window as the game itself does. */
  async open({ window, args = [], tab }: Way): Promise<void> {
    if (tab !== undefined) Vmgr.setNextOpenTab(tab);
    if (window) await Promise.race([Vmgr.openNamed(window, args), this.rest()]);
    await this.rest();
  }

  /** Goes a way from the city; false if that window is not there then. */
  async go(to: string, way: Way): Promise<boolean> {
    await this.backTo(null);
    await this.open(way);
    const { taps = [] } = way;
    for (const [i, tap] of taps.entries()) {
      if (!(await this.take(tap))) return false;
      if (!layers.LAYER_FIGHT.count || liveViewNamed(to)) continue;
      // The next one may be a part of the battle.
      if (!this.targets().some(({ name }) => name === taps[i + 1])) await this.fightOut(way);
    }
    const isThere = () => !!liveViewNamed(to), last = taps.at(-1);
    if (await this.comes(isThere)) return true;
    // Some things hear nobody at first.
    return !!last && !last.startsWith('@') && (await this.take(last)) && this.comes(isThere);
  }

  /** One step of a way; false if there is nothing to tap. */
  private async take(tap: string): Promise<boolean> {
    if (tap.startsWith('@')) await this.order(tap.slice(1));
    else if (/^\d+,\d+$/.test(tap)) this.tapAt(...(tap.split(',').map(Number) as [number, number]));
    else if (!(await this.comes(() => this.targets().some((one) => one.name === tap && this.tap(one))))) return false;
    await this.rest();
    return true;
  }

  /** Some things take a moment, as a player sees. */
  private async comes(isThere: () => boolean): Promise<boolean> {
    for (let passed = 0; passed < LONGEST; passed += 2 * STEP) {
      if (isThere()) return true;
      await this.wait(2 * STEP);
    }
    return false;
  }

  /** Closes what has opened over a window, or over the city, and opens it again if it is gone. */
  async backTo(window: string | null): Promise<boolean> {
    // They lie over all windows, and a tap ends them.
    Vclose('GuideView1');
    Vmgr.getView('GMView')?.hide();
    for (let i = 0; i < 20 && this.front && this.front !== window && !this.isAtHome; i++) {
      const top = Vmgr.getTop()!;
      Vmgr.getView(top)?.closeSelf();
      // Some would ask first.
      Vclose(top);
      await this.wait(STEP);
    }
    if (layers.LAYER_FIGHT.count) layers.LAYER_FIGHT.clear();
    stage.touchesOn = true;
    const known = window && this.opened.get(window);
    if (known && this.front !== window) await this.open({ window, args: known.args, ...(known.tab >= 0 && { tab: known.tab }) });
    return !window || this.front === window;
  }

  /** Goes a way, and looks through all that lies behind it; from a greater depth not so far. */
  async search(to: string, way: Way, depth = 0): Promise<void> {
    if (!(await this.go(to, way))) return;
    this.note(way);
    if (!this.explored.has(this.key)) await this.explore(way, depth);
  }

  /** Taps all that is in front, and goes on in each window that opens. */
  async explore(way: Way = {}, depth = 0): Promise<void> {
    const window = this.front, isCity = !way.window && !way.taps, alike = new Map<string, number>();
    const tried = new Set<string>(), tabs = new Set<string>();
    let page: string[] = [];
    this.explored.add(this.key);
    if (layers.LAYER_FIGHT.count) {
      await this.fightOut(way);
      if (this.front === window || this.isAtHome || this.explored.has(this.key)) return;
      this.explored.add(this.key);
    }
    for (let count = 0; count < MOST && this.mayGoOn(); count++) {
      const next = this.targets().filter(({ name, kind, isTab }) =>
        !tried.has(name) && !WAYS_OUT.test(name) && (isCity || isTab || (alike.get(kind) ?? 0) < ALIKE));
      const target = next.find(({ isTab }) => !isTab) ?? next[0];
      if (!target) break;
      const { name, kind, isTab } = target;
      tried.add(name);
      if (isTab) {
        // What lies under the next tab has the same names, and is something else.
        tabs.add(name);
        alike.clear();
        for (const one of tried) if (!tabs.has(one)) tried.delete(one);
      }
      if (!this.tap(target)) {
        if (!isTab) continue;
        await this.wait(STEP);
        if (!this.tap(target)) continue;
      }
      await this.rest();
      this.told(window, name, this.front);
      const on = { ...way, taps: [...(way.taps ?? []), ...(isTab ? [] : page), name] }, view = liveViewNamed(window);
      if (isTab) page = [name];
      this.note(on);
      if (this.front === window || this.explored.has(this.key)) alike.set(kind, (alike.get(kind) ?? 0) + 1);
      else if (this.front && depth < DEEPEST) await this.explore(this.shorter(this.front, on), depth + 1);
      if (this.front !== window && !(await this.backTo(window))) return;
      // Opened anew it shows its first page.
      if (liveViewNamed(window) !== view) page = [];
    }
  }

  /** A battle in front is fought to its end, and what comes then is awaited. */
  private async fightOut(way: Way): Promise<void> {
    const { LAYER_FIGHT: layer } = layers;
    for (let passed = 0; passed < LONGEST_FIGHT; passed += 2 * STEP) {
      const view = layer.at(layer.count - 1) as FightView | null;
      if (!view?.battle || view.battle.isEnd) break;
      await this.wait(2 * STEP);
    }
    for (let i = 0; i < 8; i++) {
      await this.rest();
      this.note(way);
    }
  }

  /** All windows that are to be seen are known from now on. */
  private note(way: Way): void {
    for (const name of new Set([...windowsIn(stage), this.front])) {
      if (name && !this.ways.has(name)) this.ways.set(name, [...new Set([name === this.front ? this.shorter(name, way) : way, way])]);
    }
  }

  /** What was opened with plain words needs no taps. */
  private shorter(window: string, way: Way): Way {
    const { args, tab = -1 } = this.opened.get(window) ?? {};
    return args?.every(isPlain) ? { window, ...(args.length && { args }), ...(tab >= 0 && { tab }) } : way;
  }

  /** A window with pages is another one for each thing that it opens with. */
  private get key(): string {
    const { front } = this, { args = [] } = this.opened.get(front) ?? {}, view = liveViewNamed(front);
    return view?.['_stack'] && args.every((one) => typeof one !== 'object') ? `${front} ${args.join()}` : front;
  }
}

/** All windows under that part of the screen, whoever put them there. */
function* windowsIn(within: Visual): Generator<string> {
  if (!(within instanceof Group)) return;
  if ('loadResource' in within) yield within.constructor.name;
  for (let i = 0; i < within.count; i++) yield* windowsIn(within.at(i)!);
}
