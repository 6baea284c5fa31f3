import { type KindClass, registerKind, Visual } from '../../engine';
import { roomOf } from './rooms';

type Module = Record<string, unknown>;
type Load = () => Promise<Module>;
type Files = Record<string, Load>;
type Shown = KindClass & { skin?: unknown };

interface Room {
  readonly name: string;
  readonly files: Map<string, Load>;
  readonly classes: Shown[];
  /** What their skins hold. */
  readonly kinds: Set<string>;
  loading: Promise<void> | null;
}

/** What windows of every feature use. */
const isShared = (room: string) => /^(framework|ui)\b/.test(room);
/** What the battles of every mode use besides. */
const isOfBattles = (room: string) => /^battle\/(view|result)$/.test(room);
const isFight = (room: string) => room.endsWith('/fight');
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);

/**
 * Finds windows and widgets by name, and loads them when they are first needed.
 *
 * The one rule: a class that can stand on the stage lies in a file of its own name, anywhere in `src`. Then a window can
 * be opened by its name, and a skin can hold a widget by its name, without any list. They come with all of their room;
 * the widgets of `src/ui` are always there, and so is what their skins name elsewhere.
 */
export class ViewCode {
  private readonly rooms = new Map<string, Room>();
  private readonly homes = new Map<string, Room>();
  private readonly classes = new Map<string, Shown>();
  private reading = 0;

  constructor(files: Files, private more: (() => Promise<Files>) | null = null) {
    this.addAll(files);
  }

  /** Are all names known yet? */
  get isListed(): boolean {
    return !this.more;
  }

  /** Learns the names of the files that come later. */
  async list(): Promise<void> {
    if (!this.more) return;
    this.addAll(await this.more());
    this.more = null;
  }

  private addAll(files: Files) {
    for (const [path, load] of Object.entries(files)) this.add(path, load);
  }

  /** Adds a file by its path from `/src` on. */
  add(path: string, load: Load): void {
    const name = roomOf(path);
    let room = this.rooms.get(name);
    if (!room) this.rooms.set(name, (room = { name, files: new Map(), classes: [], kinds: new Set(), loading: null }));
    room.files.set(nameOf(path), load);
    this.homes.set(nameOf(path), room);
  }

  /** Is there a file of that name? */
  knows(name: string): boolean {
    return this.homes.has(name);
  }

  /** The folder that a window or widget lies in, as `roomOf` says it. */
  roomOf(name: string): string {
    return this.homes.get(name)?.name ?? '';
  }

  /** The class of that name, once it can be used. */
  find(name: string): KindClass | null {
    return this.classes.get(name) ?? null;
  }

  /** Is code on its way? */
  get isLoading(): boolean {
    return this.reading > 0;
  }

  /** Brings a class with all that its skin may hold. Nothing is missing then, or it rejects. */
  async load(name: string): Promise<KindClass | null> {
    if (this.more) await this.list();
    const home = this.homes.get(name);
    if (!home) return null;
    const common = [...this.rooms.values()].filter(({ name }) => isShared(name) || (isFight(home.name) && isOfBattles(name)));
    const wanted = new Set([...common, home]);
    for (const room of wanted) void this.bring(room).catch(() => {});
    for (const room of wanted) {
      await this.bring(room);
      for (const kind of room.kinds) this.want(kind, wanted);
    }
    for (const room of wanted) for (const type of room.classes) this.classes.set(type.name, type);
    return this.find(name);
  }

  private want(kind: string, wanted: Set<Room>) {
    const home = this.homes.get(kind);
    if (!home || wanted.has(home)) return;
    wanted.add(home);
    void this.bring(home).catch(() => {});
  }

  private bring(room: Room): Promise<void> {
    room.loading ??= this.read(room).catch((error) => {
      room.loading = null;
      throw error;
    });
    return room.loading;
  }

  private async read(room: Room) {
    const files = [...room.files];
    this.reading++;
    const modules = await Promise.all(files.map(([, load]) => load())).finally(() => this.reading--);
    files.forEach(([name], i) => {
      const type = modules[i]![name];
      if (typeof type !== 'function' || !(type.prototype instanceof Visual)) return;
      registerKind(name, type as Shown);
      room.classes.push(type as Shown);
      for (const kind of kindsIn((type as Shown).skin)) room.kinds.add(kind);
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
export const viewCode = new ViewCode({}, async () => (await import('./viewFiles')).viewFiles);
