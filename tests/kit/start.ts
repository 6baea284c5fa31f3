import { readFileSync } from 'node:fs';
import { makeLine } from '../../sandbox/enter';
import { assets, resetEngine, stage, time } from '../../src/engine';
import { startAnimations } from '../../src/framework/anim/startAnimations';
import { fillConf } from '../../src/framework/config/Conf';
import { fillErrors } from '../../src/framework/config/ErrorMessage';
import { fillLang, Lang } from '../../src/framework/config/Lang';
import type { BaseController } from '../../src/framework/event/BaseController';
import { CtrlMgr } from '../../src/framework/event/CtrlMgr';
import { dropAll } from '../../src/framework/event/Singleton';
import type { MainSocket } from '../../src/framework/net/MainSocket';
import { StageUtils } from '../../src/framework/view/StageUtils';
import { Vmgr } from '../../src/framework/view/ViewMgr';

type Ctrl = { new (): BaseController; ins(): BaseController };

const controllers = import.meta.glob<Record<string, Ctrl>>(['/src/**/*Ctrl.ts', '!/src/framework/**']);
const built = (name: string) => readFileSync(`build/public/${name}`);
const json = (name: string) => JSON.parse(built(name).toString());

/** Wednesday, 1 May 2024, noon in Shanghai. */
const NOON = Date.UTC(2024, 4, 1, 4);

/** A picture without a pixel, for all that a test never sees. */
const picture = new TextEncoder().encode('<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"/>');

function read(address: string): Promise<Uint8Array> {
  const path = address.split('?')[0]!;
  return Promise.resolve(/\.(png|jpe?g|webp)$/.test(path) ? picture : new Uint8Array(built(path)));
}

/** Starts the client as it is behind the login: texts and tables, the stage, the connection, all controllers. */
export async function start(): Promise<MainSocket> {
  Vmgr.cleanup();
  Vmgr.offAll();
  resetEngine();
  dropAll();
  time.set(NOON);
  console.debug = () => {};
  assets.read = read;
  assets.unlisted = (name) => `${name.replace(/_(png|jpg)$/, '')}.png`;
  if (!('CONFIRM' in Lang)) {
    fillLang(json('config/i18n_cn.json'));
    fillErrors(json('config/error_msg.json'));
    await fillConf(new Uint8Array(built('config.cfg')));
  }
  const { uiRoot } = StageUtils;
  uiRoot.percentWidth = 100;
  uiRoot.percentHeight = 100;
  stage.add(uiRoot);
  Vmgr.init(uiRoot);
  startAnimations();
  const line = makeLine();
  for (const path of Object.keys(controllers).sort()) {
    const name = path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);
    CtrlMgr.register((await controllers[path]!())[name]!);
  }
  CtrlMgr.init();
  for (const [id, { request }] of Object.entries(line.protoMap)) {
    // What the server tells of features that are not there yet.
    if (!request && !line.listeners.has(+id)) line.listen(+id, () => {}, line);
  }
  return line;
}
