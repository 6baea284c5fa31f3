import { type Sandbox, sandbox, type SandboxOptions } from '../../sandbox/sandbox';
import { AssetError, frames, stage, trouble } from '../../src/engine';
import { ErrorMessage } from '../../src/framework/config/ErrorMessage';
import { above } from '../../src/framework/net/above';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { EasyLoading } from '../../src/framework/view/EasyLoading';
import { viewHooks } from '../../src/framework/view/viewHooks';
import { Vmgr, Vready } from '../../src/framework/view/ViewMgr';
import type { OpenArgs, WindowName, WindowOf } from '../../src/framework/view/windows';
import { Toast } from '../../src/ui/toast/Toast';
import { Seen } from './Seen';
import { comeIn, forget, start } from './start';

const FRAME = 16;
/** Red points and arriving windows are done by then. */
const REST = 400;
const LONGEST = 20000;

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
    viewHooks.toast = Toast.popTip = (text) => void this.told.push(text);
    above.refused = Toast.popError = (code) => void this.told.push(ErrorMessage[code] ?? `${code}`);
  }

  /** Opens a window and waits until it has come to rest. */
  async open<W extends WindowName>(window: W, ...args: OpenArgs<W>): Promise<WindowOf<W>> {
    const opening = Vready(window, ...args);
    await this.settle();
    const view = await opening;
    if (!view) throw new Error(`${window} does not open: ${this.told.join(', ')}`);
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

  /** Lets time pass until everything is answered, loaded and still. What went wrong meanwhile fails the test. */
  async settle(): Promise<void> {
    let quiet = 0;
    for (let passed = 0; quiet < REST; ) {
      // Files come in their own time, which is none for the client.
      const ms = this.isLoading ? 1 : FRAME;
      frames.frame(ms);
      await new Promise(this.isLoading ? (done) => setTimeout(done, 1) : setImmediate);
      const { unresponsiveMsgs: open } = MainSocket.ins;
      quiet = open.length || this.isLoading ? 0 : quiet + ms;
      passed += ms;
      if (passed > LONGEST) throw new Error(`No answer to ${open.map(({ id }) => id).join(', ')}`);
    }
    const [error] = this.errors.splice(0);
    if (error) throw error;
  }

  /** Lets time pass, as fast as it can. */
  async pass(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; passed += FRAME) frames.frame(FRAME);
    await this.settle();
  }

  private get isLoading(): boolean {
    return EasyLoading.ins()['_showCount'] > 0;
  }
}

/** Starts the client and brings the player into the main scene; `state` is what the server keeps of him. */
export async function play(state: SandboxOptions['state'] = {}): Promise<Game> {
  forget();
  const world = await sandbox({ state });
  await start(world);
  const game = new Game(world);
  await comeIn();
  await game.settle();
  world.sent.length = game.told.length = 0;
  return game;
}
