import { vi } from 'vitest';
import type { Sandbox } from '../../sandbox/sandbox';
import { assets, frames, Group, Label, stage, trouble, type Visual } from '../../src/engine';
import { ErrorMessage } from '../../src/framework/config/ErrorMessage';
import { MessageCenter } from '../../src/framework/event/MessageCenter';
import { TimerMgr } from '../../src/framework/event/TimerMgr';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { EasyLoading } from '../../src/framework/view/EasyLoading';
import { liveViewNamed } from '../../src/framework/view/View';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { WinPushMgr } from '../../src/framework/view/WinPushMgr';
import { Toast } from '../../src/ui/toast/Toast';
import { BESIDE, type Crawl, targetsIn, type Way, WAYS_OUT } from './tourCrawl';

/** What no player should read: keys, paths, holes in a text, and what a program says of nothing. */
const RAW = /undefined|\bNaN\b|\bnull\b|\[object|\{\d\}|%[sd]\b|^[A-Z][A-Z0-9]*(_[A-Z0-9]+)+$|\w\/\w+\/|_(png|json|jpg)\b|Infinity/;
/** What leads back, the surest first; beside the window nothing is named. */
const WAYS_BACK = [/(btnClose|closeBtn|(go)?backBtn|btnBack)(#\d+)?$/i, null, /(okBtn|btnOk|btnCancel|btnCan)(#\d+)?$/];
/** So many taps each window gets. */
const MOST = 100;
/** The codes of a server that has not foreseen it: no line, busy, not open. */
const GENERAL = [1, 2, 3];
const CITY = 'AirShipView';
const LATE = 300;
const STEP = 50;
/** A window that nobody can leave must end within this time. */
const PATIENCE = 15_000;

function* labelsIn(within: Visual): Generator<Label> {
  if (!within.visible) return;
  if (within instanceof Label) yield within;
  if (within instanceof Group) for (let i = 0; i < within.count; i++) yield* labelsIn(within.at(i)!);
}

/** What goes on while nothing but the city is there. */
const load = () => ({
  timers: TimerMgr.ins().count,
  clocks: frames.load,
  listeners: MessageCenter.ins().size,
  pictures: assets.images().reduce((sum, [, { shown }]) => sum + shown, 0),
});

const isOfArt = ({ name }: Error) => name === 'AssetError' || name === 'NotBuilt';

/** Goes to windows one after the other, tries all that a player could do there, and notes what is wrong. */
export class Visitor {
  readonly faults: string[] = [];
  /** The windows that it has seen; by the end nobody should hold them. */
  readonly seen: [name: string, view: WeakRef<object>][] = [];
  private doing = '';
  /** Has the player been told anything? */
  private isTold = false;

  /** `answersLate` lets each answer come so much later. */
  constructor({ world }: Sandbox, private readonly crawl: Crawl, private readonly answersLate: (ms: number) => void) {
    const { popTip } = Toast, { onMessage } = world, { ins: socket } = MainSocket, answer = socket['answer'];
    vi.spyOn(console, 'error').mockImplementation((...words) => this.fault(words.join(' ')));
    Toast.popTip = (text) => {
      this.hear(text);
      popTip.call(Toast, text);
    };
    socket['answer'] = (request, code, packet) => {
      this.isTold = false;
      answer.call(socket, request, code, packet);
      if (code) this.hearNo(request.id, code);
    };
    world.onMessage = (id, body) => {
      if (!world.rules.inside[id] && !world.rules.door[id]) this.fault(`the server does not know ${id}`);
      onMessage?.(id, body);
    };
    trouble.report = (error) => {
      if (!(error instanceof Error)) return this.fault(String(error));
      if (!isOfArt(error)) this.fault(`${error.message} ${/\((?:.*\/)?((?:src|sandbox)\/\S+)\)/.exec(error.stack ?? '')?.[1] ?? ''}`);
    };
  }

  /**
   * What the player does may be refused, and then he is told why. What changes nothing is asked by windows themselves, and may
   * not, unless the reason is what they show.
   */
  private hearNo(id: number, code: number) {
    const view = liveViewNamed(this.crawl.front);
    if (view && [...labelsIn(view)].some(({ text }) => text === ErrorMessage[code])) return;
    if (MainSocket.ins.protoMap[id]!.asks) this.fault(`its question ${id} is refused: ${ErrorMessage[code]}`);
    else if (!this.isTold) this.fault(`${id} is refused without a word`);
  }

  private hear(text: string) {
    this.isTold = true;
    if (RAW.test(text) || GENERAL.some((code) => text.startsWith(ErrorMessage[code]!))) this.fault(`one is told "${text}"`);
  }

  private fault(text: string) {
    const line = `${this.doing}: ${text}`;
    if (!this.faults.includes(line)) this.faults.push(line);
  }

  /** False if the way does not lead there. */
  async visit(name: string, way: Way): Promise<boolean> {
    const { crawl } = this;
    this.doing = `${name}, opened`;
    if (!(await crawl.go(name, way))) return false;
    const view = liveViewNamed(name)!;
    this.seen.push([name, new WeakRef(view)]);
    this.read(view);
    if (crawl.front !== name) return true;
    // First, before a tap asks for something that comes much later.
    if (!way.taps && way.window === name) await this.interrupt(name, way);
    if (crawl.front !== name) await crawl.go(name, way);
    await this.tapAll(name, way);
    await this.leave(name, way);
    if (!crawl.front) this.fault('the player is out of the game');
    return true;
  }

  private read(view: Visual) {
    for (const { text } of labelsIn(view)) if (RAW.test(text)) this.fault(`one reads "${text.slice(0, 80)}"`);
  }

  /** Taps one of each kind on each page: every other one twice in a frame. */
  private async tapAll(name: string, way: Way) {
    const { crawl } = this, tried = new Set<string>(), pages = new Set<string>();
    for (let count = 0, page = ''; count < MOST; count++) {
      const targets = crawl.targets().filter((one) => !WAYS_OUT.test(one.name));
      for (const { name, isOpen } of targets) if (isOpen) pages.add(name);
      const target = targets.find(({ kind, isTab }) => !isTab && !tried.has(`${page} ${kind}`))
        ?? targets.find(({ name, isTab }) => isTab && !pages.has(name));
      if (!target) return;
      const { isTab, kind } = target, before = liveViewNamed(name);
      if (isTab) pages.add((page = target.name));
      else tried.add(`${page} ${kind}`);
      this.doing = `${name}, ${page && !isTab ? `${page} and ` : ''}${target.name} tapped`;
      if (!crawl.tap(target)) continue;
      if (count % 2) crawl.tap(target);
      await crawl.rest();
      const view = liveViewNamed(name);
      if (view) this.read(view);
      if (crawl.front !== name && !(await crawl.backTo(name)) && !(await crawl.go(name, way))) return;
      // Opened anew it shows its first page.
      const tab = page && liveViewNamed(name) !== before && crawl.targets().find((one) => one.name === page && !one.isOpen);
      if (tab && crawl.tap(tab)) await crawl.rest();
    }
  }

  /** Opened and left once more: all that it has begun ends with it. The city has news of its own, so what stays must do so each time. */
  private async leave(name: string, way: Way) {
    const { crawl } = this;
    let staying: string[] = [];
    for (let round = 0; round < 2; round++) {
      await this.goHome();
      const before = load(), more = () => Object.entries(load()).filter(([what, count]) => count > before[what as keyof typeof before]);
      await this.goBack(name, way);
      await this.goHome();
      if (crawl.front !== CITY) return;
      // It comes back bit by bit.
      for (let passed = 0; passed < PATIENCE && more().length; passed += STEP) await crawl.wait(STEP);
      staying = more().map(([what, count]) => `${count - before[what as keyof typeof before]} ${what} stay`);
      if (!staying.length) return;
    }
    this.doing = `${name}, left`;
    for (const text of staying) this.fault(text);
  }

  /** Into the city itself: other places fill bit by bit. */
  private async goHome() {
    const { crawl } = this;
    await crawl.backTo(null);
    if (crawl.front !== CITY) await crawl.open({ window: CITY });
    await crawl.rest();
  }

  /** By its own button, or by a tap beside it. */
  private async goBack(name: string, way: Way) {
    const { crawl } = this;
    if (!(await crawl.go(name, way)) || crawl.isAtHome || crawl.front !== name) return;
    await this.turnBack(name);
    this.doing = `${name}, left`;
    await this.tryWaysBack(name);
    // It leads on, or ends by itself, or lets nobody go at first.
    for (const target of crawl.targets().slice(0, MOST)) if (crawl.front === name && crawl.tap(target)) await crawl.rest();
    for (let passed = 0; passed < PATIENCE && crawl.front === name; passed += STEP) await crawl.wait(STEP);
    await this.tryWaysBack(name);
    if (crawl.front === name) this.fault('there is no way back');
  }

  /** Who comes back to a page can tap whatever he could tap there at first. */
  private async turnBack(name: string) {
    const { crawl } = this, panes = liveViewNamed(name)?.['_stack']?.['_tabParent'], first = new Map<number, string[]>();
    if (!panes) return;
    const tabs = () => crawl.targets().filter(({ isTab, bring }) => isTab && !panes.holds(bring())), { length } = tabs();
    for (let turns = 0; turns <= 2 * length; turns++) {
      const tab = tabs()[turns % length];
      if (turns && tab) crawl.tap(tab);
      await crawl.rest();
      if (crawl.front !== name) await crawl.backTo(name);
      if (!panes.stage) return;
      const page = tabs().findIndex(({ isOpen }) => isOpen), kinds = targetsIn(panes).map(({ kind }) => kind);
      const gone = first.get(page)?.filter((kind) => !kinds.includes(kind)) ?? [];
      this.doing = `${name}, back on page ${page}`;
      if (gone.length) this.fault(`${[...new Set(gone)].join(', ')} cannot be tapped any more`);
      first.set(page, kinds);
    }
  }

  private async tryWaysBack(name: string) {
    const { crawl } = this;
    for (const way of WAYS_BACK) {
      if (crawl.front !== name) return;
      const back = way && crawl.targets().findLast(({ name }) => way.test(name));
      if (back) crawl.tap(back);
      else if (!way) crawl.tapAt(...BESIDE);
      await crawl.rest();
    }
  }

  /** Closed while the server still thinks: nothing comes later, and nothing stays. */
  private async interrupt(name: string, way: Way) {
    const { crawl } = this;
    await crawl.backTo(null);
    const { front } = crawl;
    this.doing = `${name}, closed at once`;
    this.answersLate(LATE);
    void crawl.open(way);
    await crawl.wait(STEP);
    if (!crawl.isAtHome) Vclose(name as never);
    await crawl.wait(STEP);
    this.answersLate(0);
    for (let passed = 0; passed < 2 * LATE; passed += STEP) await crawl.wait(STEP);
    await crawl.rest();
    if (!crawl.isAtHome && !WinPushMgr['current']) this.fault(`later ${crawl.front} opens over ${front}`);
    if (EasyLoading.ins()['_showCount'] > 0) this.fault('the sign of waiting stays');
    if (!stage.touchesOn) this.fault('no touch is heard any more');
    if (Vmgr.getView(name as never) && !crawl.isAtHome) this.fault('it is open again');
  }
}
