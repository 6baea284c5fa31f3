import { readFileSync } from 'node:fs';
import { CHECK_WORD } from '../../sandbox/login/door';
import { makeFile } from '../../sandbox/made';
import type { Sandbox } from '../../sandbox/sandbox';
import { assets, frames, host, resetEngine, time } from '../../src/engine';
import { DBFactory } from '../../src/framework/anim/DBFactory';
import { dropAll } from '../../src/framework/event/Singleton';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { AppVars } from '../../src/framework/util/AppVars';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { MainScene } from '../../src/login/scene/MainScene';
import { SceneMgr } from '../../src/login/scene/SceneMgr';
import { Main } from '../../src/login/start/Main';

/** Wednesday, 1 May 2024, noon in Shanghai. */
export const NOON = Date.UTC(2024, 4, 1, 4);
const PATIENCE = 60000;

/** A picture without a pixel, for all that a test never sees. */
const picture = new TextEncoder().encode('<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"/>');
const files = new Map<string, Uint8Array>();

async function read(address: string): Promise<Uint8Array> {
  const path = address.split('?')[0]!;
  if (/\.(png|jpe?g|webp)$/.test(path)) return picture;
  let bytes = files.get(path);
  if (!bytes) files.set(path, (bytes = path.startsWith('dragon/') ? await drawn(path) : readFileSync(`build/public/${path}`)));
  return bytes;
}

/** The bones of a skeleton, and where its pictures lie. */
const drawn = async (path: string) => new TextEncoder().encode(String((await makeFile(path))!.body));

const { build } = DBFactory;
/** The skeletons that are being made: time stands still for them. */
const making = new Set<Promise<unknown>>();

const makeSkeleton: typeof build = (...order) => {
  const skeleton = build.apply(DBFactory, order);
  making.add(skeleton);
  return skeleton.finally(() => making.delete(skeleton));
};

/** Is done when all skeletons that were asked for are there. */
export async function skeletonsMade(): Promise<void> {
  while (making.size) await Promise.all(making);
}

export interface StartOptions {
  /** Do animations move, and end? Otherwise there is none to be had, which is faster. */
  skeletons?: boolean;
}

/** Empties the engine and all singletons: the next start finds nothing of the last one. */
export function forget(): void {
  SceneMgr.curScene = null;
  Vmgr.cleanup();
  Vmgr.offAll();
  resetEngine();
  dropAll();
  time.set(NOON);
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
  DBFactory.build = skeletons ? makeSkeleton : () => Promise.resolve(null);
  const server = { pfid: 100, serverid: 1, srvaddr: 'sandbox', srvport: 1, checkWord: CHECK_WORD };
  host.offer('AppVars', { user: account, ...server, isH5SDK: 1, skipGuide: 1 });
  await Main.start();
}

/** Lets it run until the player stands in the game. */
export async function comeIn(): Promise<void> {
  const from = time.exact();
  let line: MainSocket | undefined;
  while (SceneMgr.getCurrentScene() !== MainScene) {
    if (time.exact() - from > PATIENCE) throw new Error('The client does not come into the game');
    if (line !== MainSocket.ins) hearAll((line = MainSocket.ins));
    // Code comes in its own time, which is next to none for the client.
    frames.frame(1);
    await new Promise(setImmediate);
  }
  AppVars.isH5SDK = 0;
}
