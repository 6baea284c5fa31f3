import { trouble } from '../../engine';
import type { BaseController } from '../../framework/event/BaseController';
import { CtrlMgr } from '../../framework/event/CtrlMgr';
import { MainSocket } from '../../framework/net/MainSocket';

type Ctrl = { new (): BaseController; ins(): BaseController };

const files = import.meta.glob<Record<string, unknown>>([
  '/src/*/**/*{Ctrl,Helper,API,Compress}.ts',
  '!/src/{engine,framework,gallery}/**',
]);
const controllers = new Map<string, Ctrl>();
/** What features have besides: classes with one instance, and those that only have functions. */
const others = new Map<string, object>();

/** The connection that the controllers listen to. */
let line: MainSocket | null = null;
let loading = Promise.resolve();

/** Brings the code of all features but their windows, and makes the controllers. Once done, it is done at once. */
export function loadFeatures(): Promise<void> {
  if (line === MainSocket.ins) return loading;
  line = MainSocket.ins;
  loading = load();
  loading.catch(() => (line = null));
  return loading;
}

async function load() {
  const paths = Object.keys(files).sort();
  const modules = await Promise.all(paths.map((path) => files[path]!()));
  paths.forEach((path, i) => {
    const name = path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);
    const type = modules[i]![name];
    if (!name.endsWith('Ctrl')) others.set(name, type as object);
    else {
      controllers.set(name, type as Ctrl);
      CtrlMgr.register(type as Ctrl);
    }
  });
  CtrlMgr.init();
}

/** A controller, a model or a helper by its name; nothing while that feature is not there. */
export function feature<T = any>(name: string): T | undefined {
  const ctrl = controllers.get(name);
  if (ctrl) return ctrl.ins() as T;
  if (name.endsWith('Model')) return modelNamed(name) as T | undefined;
  const type = others.get(name);
  return (type && 'ins' in type ? (type as Ctrl).ins() : type) as T | undefined;
}

function modelNamed(name: string) {
  for (const type of controllers.values()) {
    const model = type.ins().getModel();
    if (model?.constructor.name === name) return model;
  }
  return undefined;
}

/** Calls a feature by name, as 'GuideCtrl.startGuide'. One that is still to come is passed over; one that fails stops nobody. */
export function call(what: string, ...args: unknown[]): any {
  const [name = '', method = ''] = what.split('.');
  const owner = feature<Record<string, (...args: unknown[]) => unknown>>(name);
  try {
    return owner?.[method]?.(...args);
  } catch (error) {
    trouble.report(error);
  }
}
