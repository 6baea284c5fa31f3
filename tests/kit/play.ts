import { type Sandbox, sandbox, type SandboxOptions } from '../../sandbox/sandbox';
import type { Battle } from '../../src/battle/sim/Battle';
import type { FightView } from '../../src/battle/view/FightView';
import { AssetError, random, stage, trouble } from '../../src/engine';
import { ErrorMessage } from '../../src/framework/config/ErrorMessage';
import { netHooks, SILENT } from '../../src/framework/net/netHooks';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { EasyLoading } from '../../src/framework/view/EasyLoading';
import { layers } from '../../src/framework/view/layers';
import { viewHooks } from '../../src/framework/view/viewHooks';
import { Vmgr, Vready } from '../../src/framework/view/ViewMgr';
import type { OpenArgs, WindowOf, WindowRef } from '../../src/framework/view/windows';
import { Toast } from '../../src/ui/toast/Toast';
import { Seen } from './Seen';
import { comeIn, forget, passFrame, start, type StartOptions } from './start';

const FRAME = 16;
/** Red points and arriving windows are done by then. */
const REST = 400;
const LONGEST = 20000;
const LONGEST_BATTLE = 300000;

/** The client in the hands of a test, with the sandbox behind it. */
export class Game extends Seen {
  /** What the player was told in passing. */
  readonly told: string[] = [];
  private readonly errors: unknown[] = [];

  constructor(readonly world: Sandbox) {
    super(stage);
    trouble.report = (error) => {
      // Art is not to be had here.
      if (!(error instanceof AssetError)) this.errors.push(error);
    };
    world.world.onTrouble = (error) => void this.errors.push(error);
    viewHooks.toast = Toast.popTip = (text) => void this.told.push(text);
    netHooks.refused = Toast.popError = (code) => void (code !== SILENT && this.told.push(ErrorMessage[code] ?? `${code}`));
  }

  /** Opens a window and waits until it has come to rest. */
  async open<W extends WindowRef>(window: W, ...args: OpenArgs<W>): Promise<WindowOf<W>> {
    const opening = Vready(window, ...args);
    await this.settle();
    const view = await opening;
    if (!view) throw new Error(`${Vmgr.nameOf(window)} does not open: ${this.told.join(', ')}`);
    return view;
  }

  /** The name of the window in front. */
  get front(): string {
    return Vmgr.getTop()?.name ?? '';
  }

  /** The bodies of what the client sent under that number, oldest first. */
  sent(id: number): any[] {
    return this.world.asked(id);
  }

  /** How many of a thing lie in the bag. */
  held(no: number): number {
    return this.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
  }

  /** Lets time pass until everything is answered, loaded and still. What went wrong meanwhile fails the test. */
  async settle(): Promise<void> {
    let quiet = 0;
    for (let passed = 0; quiet < REST; passed += FRAME) {
      await passFrame(FRAME);
      const { unresponsiveMsgs: open } = MainSocket.ins;
      quiet = open.length || EasyLoading.ins()['_showCount'] > 0 ? 0 : quiet + FRAME;
      if (passed > LONGEST) throw new Error(`No answer to ${open.map(({ id }) => id).join(', ')}`);
    }
    this.fail();
  }

  /** What went wrong fails the test. */
  private fail() {
    const [error] = this.errors.splice(0);
    if (error) throw error;
  }

  /** A command of the developers: "event next". */
  async order(text: string): Promise<void> {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await this.settle();
  }

  /** Lets time pass, as fast as it can. */
  async pass(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; passed += FRAME) await passFrame(FRAME);
    await this.settle();
  }

  /** Lets frames of that length pass until the battle in front has ended, and answers it. It need not come to rest. */
  async fight(ms = FRAME): Promise<Battle> {
    const { LAYER_FIGHT: layer } = layers, view = layer.at(layer.count - 1) as FightView | null;
    if (!view) throw new Error('There is no battle');
    for (let passed = 0; !view.battle.isEnd; passed += ms) {
      if (passed > LONGEST_BATTLE) throw new Error('The battle does not end');
      await passFrame(ms);
    }
    this.fail();
    return view.battle;
  }
}

interface PlayOptions extends StartOptions {
  /** One that begins with something, like "rich". */
  account?: string;
}

/** Starts the client and brings the player into the main scene; `state` is what the server keeps of him. */
export async function play(state: SandboxOptions['state'] = {}, { account, ...options }: PlayOptions = {}): Promise<Game> {
  forget();
  // Sales, rankings, stories, offers, contests, the first payment, legions and the daily sign would announce themselves.
  const quiet = {
    skins: { offers: [] }, ranks: { announced: 1e12 }, offers: null, firstPay: { told: 99 },
    plot: { event: 1, seen: [136, 2036], tales: {} },
    invited: Object.fromEntries([1, 2, 3, 4, 5, 7, 8].map((type) => [type, 1e9])),
    signDay: { act: 1, place: 1, seen: 0, came: [1], taken: [1] },
    peak: { quiet: 1e12 },
    legion: { isGreeted: true },
  };
  const world = await sandbox({ state: { ...quiet, ...state }, ...(account && { account }) });
  await start(world, options);
  const game = new Game(world);
  await comeIn();
  // It is the only code that neither a window nor the login brings.
  await import('../../src/battle/sim/record/readRecord');
  await game.settle();
  // How many frames the start took depends on the machine, and with them what was drawn.
  random.state = 1;
  world.sent.length = game.told.length = 0;
  return game;
}
