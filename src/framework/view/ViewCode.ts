import { type KindClass, registerKind, Visual } from '../../engine';

type Module = Record<string, unknown>;
type Load = () => Promise<Module>;
type Shown = KindClass & { skin?: unknown };

interface Folder {
  readonly files: Map<string, Load>;
  readonly classes: Shown[];
  loading: Promise<void> | null;
}

/** What windows of every feature use. The main screen is a feature of its own. */
const shared = ['framework', 'ui'];
const folderOf = (path: string) => /^\/src\/(ui\/main|[^/]+)\//.exec(path)?.[1] ?? '';
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);

/**
 * Finds windows and widgets by name, and loads them when they are first needed.
 *
 * The one rule: a class that can stand on the stage lies in a file of its own name, anywhere in `src`. Then a window can
 * be opened by its name, and a skin can hold a widget by its name, without any list. They come with all of their folder;
 * the widgets of `src/ui` are always there, and so is what their skins name elsewhere.
 */
export class ViewCode {
  private readonly folders = new Map<string, Folder>();
  private readonly homes = new Map<string, Folder>();
  private readonly classes = new Map<string, Shown>();

  constructor(files: Record<string, Load>) {
    for (const [path, load] of Object.entries(files)) this.add(path, load);
  }

  /** Adds a file by its path from `/src` on. */
  add(path: string, load: Load): void {
    const name = folderOf(path);
    let folder = this.folders.get(name);
    if (!folder) this.folders.set(name, (folder = { files: new Map(), classes: [], loading: null }));
    folder.files.set(nameOf(path), load);
    this.homes.set(nameOf(path), folder);
  }

  /** Is there a file of that name? */
  knows(name: string): boolean {
    return this.homes.has(name);
  }

  /** The class of that name, once it can be used. */
  find(name: string): KindClass | null {
    return this.classes.get(name) ?? null;
  }

  /** Brings a class with all that its skin may hold. Nothing is missing then, or it rejects. */
  async load(name: string): Promise<KindClass | null> {
    const home = this.homes.get(name);
    if (!home) return null;
    const wanted = new Set([...shared.flatMap((folder) => this.folders.get(folder) ?? []), home]);
    for (const folder of wanted) void this.bring(folder).catch(() => {});
    for (const folder of wanted) {
      await this.bring(folder);
      for (const { skin } of folder.classes) for (const kind of kindsIn(skin)) this.want(kind, wanted);
    }
    for (const folder of wanted) for (const type of folder.classes) this.classes.set(type.name, type);
    return this.find(name);
  }

  private want(kind: string, wanted: Set<Folder>) {
    const home = this.homes.get(kind);
    if (home) wanted.add(home);
  }

  private bring(folder: Folder): Promise<void> {
    folder.loading ??= this.read(folder).catch((error) => {
      folder.loading = null;
      throw error;
    });
    return folder.loading;
  }

  private async read(folder: Folder) {
    const files = [...folder.files];
    const modules = await Promise.all(files.map(([, load]) => load()));
    files.forEach(([name], i) => {
      const type = modules[i]![name];
      if (typeof type !== 'function' || !(type.prototype instanceof Visual)) return;
      registerKind(name, type as Shown);
      folder.classes.push(type as Shown);
    });
  }
}

/** The widgets that a skin holds, and those that its lists show. */
function* kindsIn(skin: unknown): Generator<string> {
  if (typeof skin !== 'object' || !skin) return;
  for (const [key, value] of Object.entries(skin)) {
    if (typeof value === 'string' && (key === 'is' || key === 'rowClass')) yield value;
    else yield* kindsIn(value);
  }
}

/** The code of the client's own windows and widgets. */
export const viewCode = new ViewCode(
  import.meta.glob<Module>([
    '/src/*/**/[A-Z]*.ts',
    '!/src/engine/**',
    '!/src/gallery/*.ts',
    '!/src/gallery/{kit,pages}/**',
    '!/src/framework/{config,event,net,res,sound,util}/**',
    '!/src/battle/sim/**',
    '!/src/**/*{Ctrl,Model,Skin,.test,.test-d,.d}.ts',
  ]),
);
