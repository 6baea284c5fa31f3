import type { Sandbox } from '../../sandbox/sandbox';
import type { FightView } from '../../src/battle/view/FightView';
import { stage, trouble, type Visual } from '../../src/engine';
import type { Random } from '../../src/engine/core/random';
import { Conf } from '../../src/framework/config/Conf';
import { ActivateUtils } from '../../src/framework/view/ActivateUtils';
import { EasyLoading } from '../../src/framework/view/EasyLoading';
import { layers } from '../../src/framework/view/layers';
import { liveViewNamed } from '../../src/framework/view/View';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { passFrame } from './start';
import { BESIDE, Crawl, type Target, WAYS_OUT } from './tourCrawl';

const STEP = 50;
/** Of a thousand questions so many are refused, and so many are answered late: by up to so many milliseconds. */
const [REFUSED, LATE, LATEST] = [30, 100, 3000];
/** Of a thousand steps: so often the line breaks, he goes back, leaves the city for a function of the game, or does not wait for an answer. */
const [LOST, BACK, JUMPS, HASTY] = [10, 250, 600, 300];
const LONGEST_FIGHT = 400_000;
/** A window that nobody can leave must end within this time. */
const PATIENCE = 15_000;
const CALM = 4000;
/** So many steps lead home at most. */
const LONGEST_WAY = 40;
/** So many of his last steps a fault tells. */
const TRACE = 12;
const WAYS_BACK = [/(btnClose|closeBtn|(go)?backBtn|btnBack)(#\d+)?$/i, null, /(okBtn|btnOk|btnCancel|btnCan|btnSure|lookBtn|btnExit)(#\d+)?$/];

const fightInFront = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView | null;

/** Somebody who plays by chance, on a bad line. He prefers what he has not tried. */
export class Wanderer {
  readonly faults: string[] = [];
  /** The windows that he has seen. */
  readonly seen = new Map<string, WeakRef<Visual>>();
  private readonly crawl = new Crawl((ms) => passFrame(ms));
  private readonly steps: string[] = [];

  /** `tried` says how often he did something: it may last longer than he. */
  constructor(private readonly server: Sandbox, private readonly chance: Random, private readonly tried: Map<string, number>) {
    // Players have no console of the developers: open, it would cover their windows.
    Vclose('GMView');
    trouble.report = (error) => {
      if (!(error instanceof Error)) return this.fault(String(error));
      const [, at = ''] = /((?:src|sandbox)\/[^\s):]+:\d+)/.exec(error.stack ?? '') ?? [];
      if (!/^(AssetError|NotBuilt)$/.test(error.name)) this.fault(`${error.message} ${at}`);
    };
  }

  end(): void {
    this.crawl.end();
  }

  /** He taps so many times, anywhere. */
  async wander(taps: number): Promise<void> {
    const { crawl } = this;
    for (let i = 0; i < taps; i++) {
      this.disturb();
      if (crawl.isAtHome && fightInFront()) await this.watch();
      else if (!crawl.isAtHome && this.happens(BACK)) await this.leave();
      else if (crawl.isAtHome && this.happens(JUMPS)) await this.jump();
      else await this.tapAnything();
      const view = liveViewNamed(crawl.front);
      if (view) this.seen.set(crawl.front, new WeakRef(view));
    }
  }

  /** On a good line back to the city, until all is still. */
  async goHome(): Promise<void> {
    const { crawl, server: { player: { visit } } } = this;
    if (visit) Object.assign(visit, { troubles: new Map() });
    // Something new may announce itself.
    for (let calm = 0, steps = 0; calm < CALM && steps < LONGEST_WAY; calm += STEP) {
      if (crawl.isAtHome && !fightInFront()) await crawl.wait(STEP);
      else {
        await (crawl.isAtHome ? this.watch() : this.leave());
        calm = 0;
        steps++;
      }
    }
    if (EasyLoading.ins()['_showCount'] > 0) this.fault('the sign of waiting stays');
    if (!stage.touchesOn) this.fault('no touch is heard any more');
  }

  private fault(text: string) {
    if (!this.faults.some((fault) => fault.startsWith(text))) this.faults.push(`${text}, after ${this.steps.join(' > ')}`);
  }

  private note(step: string) {
    this.steps.push(step);
    if (this.steps.length > TRACE) this.steps.shift();
  }

  private happens(perMille: number) {
    return this.chance.next() * 1000 < perMille;
  }

  private disturb() {
    const { server, chance } = this, { visit } = server.player;
    const get = () => (this.happens(REFUSED) ? 'no' : this.happens(LATE) ? chance.whole(100, LATEST) : undefined);
    if (visit) Object.assign(visit, { troubles: { get, delete() {} } });
    if (!this.happens(LOST)) return;
    this.note('the line breaks');
    server.cut();
    server.lineIs = 'up';
  }

  /** One of those that were tried least. */
  private choose<T>(all: readonly T[], keyOf: (one: T) => string): T | undefined {
    const { tried, chance } = this, countOf = (one: T) => tried.get(keyOf(one)) ?? 0, least = Math.min(...all.map(countOf));
    const chosen = chance.pick(all.filter((one) => countOf(one) <= least + 1));
    if (chosen !== undefined) tried.set(keyOf(chosen), countOf(chosen) + 1);
    return chosen;
  }

  private async tapAnything() {
    const { crawl } = this, all = crawl.targets().filter(({ name }) => !WAYS_OUT.test(name));
    const target = this.choose<Target>(all, ({ kind }) => `${crawl.front} ${kind}`);
    if (!target) return this.leave();
    this.note(`${crawl.front} ${target.name}`);
    crawl.tap(target);
    await (this.happens(HASTY) ? crawl.wait(STEP) : crawl.rest());
  }

  /** To a function that is open to him, as tasks and tips lead there. */
  private async jump() {
    const open = Object.keys(Conf.ActivateData).filter((id) => Conf.ActivateData[+id]!.ViewName && ActivateUtils.checkIsOpen(+id));
    const id = this.choose(open, (one) => one);
    if (!id) return;
    this.note(`to function ${id}`);
    ActivateUtils.viewOpen(id);
    await this.crawl.rest();
  }

  /** A battle goes on until it ends, and its result comes. */
  private async watch() {
    const { crawl } = this, view = fightInFront()!;
    this.note(`${view.constructor.name} watched`);
    // He has paused it, and gone elsewhere.
    if (view.battle?.isManualPause) view._UILayer.onBtnContinue();
    const goesOn = () => view.stage && !view.battle?.isEnd && crawl.isAtHome;
    for (let passed = 0; goesOn(); passed += 2 * STEP) {
      if (passed > LONGEST_FIGHT) {
        this.fault('the battle does not end');
        layers.LAYER_FIGHT.clear();
      }
      await crawl.wait(2 * STEP);
    }
    for (let i = 0; i < 8 && crawl.isAtHome; i++) await crawl.rest();
  }

  private async leave() {
    const { crawl } = this, { front } = crawl, view = liveViewNamed(front);
    // Another one of the same name may follow.
    const isLeft = () => crawl.front !== front || liveViewNamed(front) !== view;
    this.note(`${front} left`);
    const goBack = async () => {
      for (const way of WAYS_BACK) {
        const back = way && crawl.targets().findLast(({ name }) => way.test(name));
        if (back) crawl.tap(back);
        else if (!way) crawl.tapAt(...BESIDE);
        await crawl.rest();
        if (isLeft()) return;
      }
    };
    await goBack();
    // It leads on, shows its ways back after a tap, or ends by itself.
    for (const target of crawl.targets().slice(0, 10)) {
      if (isLeft()) return;
      if (crawl.tap(target)) await crawl.rest();
      if (!isLeft()) await goBack();
    }
    for (let passed = 0; passed < PATIENCE && !isLeft(); passed += STEP) await crawl.wait(STEP);
    if (isLeft()) return;
    this.fault(`there is no way back from ${front}`);
    Vclose(Vmgr.getTop()!);
  }
}
