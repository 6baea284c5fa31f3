import { readFileSync } from 'node:fs';
import { vi } from 'vitest';
import { CHECK_WORD } from '../../sandbox/login/door';
import { makeFile } from '../../sandbox/made';
import type { Sandbox } from '../../sandbox/sandbox';
import { assets, frames, host, random, resetEngine, time, trouble } from '../../src/engine';
import { DBFactory } from '../../src/framework/anim/DBFactory';
import { dropAll } from '../../src/framework/event/Singleton';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { AppVars } from '../../src/framework/util/AppVars';
import { viewCode } from '../../src/framework/view/ViewCode';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { viewHooks } from '../../src/framework/view/viewHooks';
import { MainScene } from '../../src/login/scene/MainScene';
import { SceneMgr } from '../../src/login/scene/SceneMgr';
import { Main } from '../../src/login/start/Main';
import { Toast } from '../../src/ui/toast/Toast';
import { isBuilt, NotBuilt } from './isBuilt';

/** Wednesday, 1 May 2024, noon in Shanghai. */
export const NOON = Date.UTC(2024, 4, 1, 4);
/** Of the client's time. */
const PATIENCE = 200_000;

/** A picture without a pixel, for all that a test never sees. */
const picture = new TextEncoder().encode('<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"/>');
/** A font without a letter. */
const fontAt = (path: string) => new TextEncoder().encode(JSON.stringify({ image: path.replace(/^.*\/(\w+)\.fnt$/, '$1_fnt.png'), letters: {} }));
const files = new Map<string, Uint8Array>();

/** What the machine is busy making: time stands still for it. */
const making = new Set<Promise<unknown>>();

function wait<T>(work: Promise<T>): Promise<T> {
  making.add(work);
  return work.finally(() => making.delete(work));
}

function askFor(path: string) {
  if (!isBuilt(path)) trouble.report(new NotBuilt(path));
}

async function read(address: string): Promise<Uint8Array> {
  const path = address.split('?')[0]!;
  askFor(path);
  if (/\.(png|jpe?g|webp)$/.test(path)) return picture;
  if (path.endsWith('.fnt')) return fontAt(path);
  let bytes = files.get(path);
  if (!bytes) files.set(path, (bytes = path.startsWith('dragon/') ? await wait(drawn(path)) : readFileSync(`build/public/${path}`)));
  return bytes;
}

/** The bones of a skeleton, and where its pictures lie. */
const drawn = async (path: string) => new TextEncoder().encode(String((await makeFile(path))!.body));

const { build } = DBFactory;
const makeSkeleton: typeof build = (...order) => wait(build.apply(DBFactory, order));

/**
 * Lets one frame pass, and all come that it asked for. Code and skeletons take as long as the machine needs, and none of
 * the client's time: a test sees the same whether they were there before or not.
 */
export async function passFrame(ms: number): Promise<void> {
  frames.frame(ms);
  await new Promise(setImmediate);
  // Before the account is asked for, more comes than windows.
  if (!MainSocket.ins.isConnected && SceneMgr.getCurrentScene() !== MainScene) await vi.dynamicImportSettled();
  while (making.size || viewCode.isLoading) await (making.size ? Promise.allSettled(making) : vi.dynamicImportSettled());
}

/** Lets frames pass until something is so. */
export async function until(isSo: () => unknown, ms = 16): Promise<void> {
  for (let passed = 0; !isSo(); passed += ms) {
    if (passed > PATIENCE) throw new Error(`It never comes to that: ${isSo}`);
    await passFrame(ms);
  }
}

export interface StartOptions {
  /** Do animations move, and end? Otherwise there is none to be had, which is faster. */
  skeletons?: boolean;
}

/** Tests put their own in their place. */
const { popTip, popError } = Toast;

/** Empties the engine and all singletons: the next start finds nothing of the last one. */
export function forget(): void {
  Object.assign(Toast, { popTip, popError });
  SceneMgr.curScene = viewHooks.mainScreen = null;
  Vmgr.cleanup();
  Vmgr.offAll();
  resetEngine();
  dropAll();
  time.set(NOON);
  random.state = 1;
  console.debug = () => {};
}

/** What the server tells of features that are not there yet is no news. */
function hearAll(line: MainSocket) {
  for (const [id, { request }] of Object.entries(line.protoMap)) {
    if (!request && !line.listeners.has(+id)) line.listen(+id, () => {}, line);
  }
}

/** Starts the client as a page does that has logged its player in. */
export async function start({ account }: Sandbox, { skeletons = false }: StartOptions = {}): Promise<void> {
  assets.read = read;
  DBFactory.build = skeletons ? makeSkeleton : async (folder, name) => (askFor(`${folder}${name}_ske.dbbin`), null);
  const server = { pfid: 100, serverid: 1, srvaddr: 'sandbox', srvport: 1, checkWord: CHECK_WORD };
  host.offer('AppVars', { user: account, ...server, isH5SDK: 1, skipGuide: 1 });
  await Main.start();
}

/** Lets it run until the player stands in the game. */
export async function comeIn(): Promise<void> {
  let line: MainSocket | undefined;
  await until(() => {
    if (line !== MainSocket.ins) hearAll((line = MainSocket.ins));
    return SceneMgr.getCurrentScene() === MainScene;
  }, 1);
  AppVars.isH5SDK = 0;
}
