import type { Features } from '../../../build/types/features';
import { trouble } from '../../engine';
import type { BaseController } from './BaseController';
import { CtrlMgr } from './CtrlMgr';
import type { ArgsOf, FeatureOf, Known } from './names';
import { MainSocket } from '../net/MainSocket';
import { viewCode } from '../view/ViewCode';

type Ctrl = { new (): BaseController; ins(): BaseController };

/** The classes that features may ask for by name. */
const classes = new Map<string, object>();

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
  const [{ files }] = await Promise.all([import('./featureFiles'), viewCode.list()]);
  const paths = Object.keys(files).sort();
  const modules = await Promise.all(paths.map((path) => files[path]!()));
  paths.forEach((path, i) => {
    const name = path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);
    const type = modules[i]![name] as object;
    classes.set(name, type);
    if (/Ctrl?$/.test(name)) CtrlMgr.register(type as Ctrl);
  });
  CtrlMgr.init();
}

/** A controller, a model or a helper by its name, or the class of a window that is loaded; nothing while that feature is not there. */
export function feature<N extends keyof Features>(name: N): FeatureOf<N> | undefined;
export function feature<T = any>(name: string): T | undefined;
export function feature(name: string): unknown {
  const type = classes.get(name);
  if (!type) return viewCode.find(name);
  return 'ins' in type ? (type as Ctrl).ins() : type;
}

/** What stood there before somebody pretended. */
const covered = new Map<string, object | undefined>();

/** Puts something in the place of a feature, there or still to come, for the gallery and for tests; null takes it away again. */
export function pretend(name: string, feature: object | null): void {
  if (feature) {
    if (!covered.has(name)) covered.set(name, classes.get(name));
    classes.set(name, feature);
    return;
  }
  const before = covered.get(name);
  if (before) classes.set(name, before);
  else if (covered.has(name)) classes.delete(name);
  covered.delete(name);
}

/** Calls or reads what a feature has, as 'GuideCtrl.startGuide'. One that is still to come is passed over; one that fails stops nobody. */
export function call<W extends string>(what: Known<W>, ...args: ArgsOf<W>): any {
  const [name = '', member = ''] = what.split('.');
  try {
    const owner = feature<Record<string, unknown>>(name);
    const found = owner?.[member];
    return typeof found === 'function' ? found.apply(owner, args) : found;
  } catch (error) {
    trouble.report(error);
  }
}
