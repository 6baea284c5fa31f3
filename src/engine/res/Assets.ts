import { guard, trouble } from '../core/Clock';
import { http, HttpError } from '../device/http';
import { ImageTexture } from '../display/ImageTexture';
import { pictures, type Texture } from '../display/Picture';
import { bitmapFonts } from '../text/BitmapFont';
import { kindOf, type Asset, type AssetKind, type AssetValues, type Manifest } from './Asset';
import { AssetError } from './AssetError';
import { Catalogue, type Found } from './Catalogue';
import { Loader } from './Loader';
import { PictureFont } from './PictureFont';
import { readers } from './readers';
import { Sheet } from './Sheet';

interface Kept {
  readonly asset: Asset;
  readonly value: unknown;
  /** The sheet or font that an image belongs to. */
  owner: string | null;
}

const keyOf = ({ kind, url }: Asset) => `${kind} ${url}`;

const isDead = (value: unknown) => (value as { alive?: boolean } | null)?.alive === false;

/** Will another try find the same? */
const lasts = (error: unknown) => !(error instanceof HttpError) || (error.status >= 400 && error.status < 500);

/** Everything that is loaded, by name or by address. */
export class Assets extends Catalogue {
  /** Where an address of the manifest really lies. */
  addressOf = (url: string): string => url;
  /** Called before each load, which waits for its promise. */
  beforeLoad: ((asset: Asset) => Promise<unknown> | void) | null = null;
  /** Reads the bytes of an address; a test gives its own. */
  read = (address: string): Promise<Uint8Array> => http.bytes(address);
  /** Told of each resource that is to be kept; `false` refuses it. */
  onKeep: ((asset: Asset, value: unknown) => boolean | void) | null = null;
  /** Told of each resource that is released, before its memory is given back. */
  onDrop: ((asset: Asset, value: unknown) => void) | null = null;
  private readonly kept = new Map<string, Kept>();
  private readonly loading = new Map<string, Promise<unknown>>();
  /** What could not be had, each reported once; true where asking again is no use. */
  private readonly missed = new Map<string, boolean>();
  private readonly loader = new Loader(lasts);
  private resets = 0;

  /** How many loads run side by side. */
  get parallel() {
    return this.loader.parallel;
  }
  set parallel(value: number) {
    this.loader.parallel = value;
  }

  /** Loads a manifest file and merges it. */
  async readManifest(url: string): Promise<void> {
    const bytes = await this.loader.add(url, Infinity, () => this.read(this.addressOf(url)));
    this.merge(JSON.parse(new TextDecoder().decode(bytes)) as Manifest);
  }

  /** Loads a group; `progress` hears how many of all are in. Rejects with the names that failed, once the rest is in. */
  loadGroup(name: string, priority = 0, progress?: (done: number, all: number) => void): Promise<void> {
    return quiet(this.bringGroup(name, priority, progress));
  }

  groupLoaded(name: string): boolean {
    return this.namesIn(name)?.every((item) => this.peek(item) !== null) ?? false;
  }

  /** What is in already under that name or address, else null. */
  peek<T = any>(name: string): T | null {
    const found = this.$find(name);
    const kept = found && this.alive(keyOf(found.asset));
    return kept ? (partOf(kept.value, found.frame) as T | null) : null;
  }

  /** What lies under a name or an address, loaded if need be. */
  get<T = any>(name: string, priority = 0): Promise<T> {
    return quiet(this.bring(name, priority) as Promise<T>);
  }

  /** What lies at an address; its ending tells the kind where none is given. */
  fetch<K extends AssetKind>(url: string, kind: K, priority?: number): Promise<AssetValues[K]>;
  fetch(url: string, kind?: AssetKind, priority?: number): Promise<any>;
  fetch(url: string, kind = kindOf(url), priority = 0): Promise<unknown> {
    return quiet(this.load(this.$at(url, kind), priority));
  }

  /** Gives the memory of a name or an address back. The image of a sheet takes the whole sheet with it. */
  release(name: string): boolean {
    const found = this.$find(name);
    const kept = found && this.kept.get(keyOf(found.asset));
    if (!kept) return false;
    this.drop(kept.owner ?? keyOf(kept.asset));
    return true;
  }

  /** The sheet or font that an image came with; null for one that stands alone. */
  ownerOf(name: string): string | null {
    const found = this.$find(name);
    const owner = found && this.kept.get(keyOf(found.asset))?.owner;
    return (owner && this.kept.get(owner)?.asset.name) || null;
  }

  /** Does any object on the stage show it, or a part of it? */
  shown(texture: Texture): boolean {
    const whole = texture instanceof ImageTexture ? texture.$whole : texture;
    if (texture.shown > 0 || whole.shown > 0) return true;
    for (const { value } of this.kept.values()) {
      if (value instanceof Sheet && value.texture === whole) return value.shown > 0;
    }
    return false;
  }

  /** The images in memory. */
  images(): [Asset, ImageTexture][] {
    return [...this.kept.values()].flatMap(({ asset, value }) =>
      value instanceof ImageTexture && value.alive ? [[asset, value]] : [],
    );
  }

  /** The memory that images take on the graphics card, in bytes. */
  get textureBytes(): number {
    return this.images().reduce((sum, [, { $area: area }]) => sum + area.width * area.height * 4, 0);
  }

  /** What a picture or label asks for: at once, or null and a later call. What is missing for good is not asked again. */
  $now<T>(name: string, type: new (...args: any[]) => T, ready: (value: T | null) => void): T | null {
    const only = (value: unknown) => (value instanceof type ? value : null);
    const value = only(this.peek(name));
    if (value) return value;
    const gone = this.missed.get(this.$find(name)?.asset.url ?? name);
    const later = gone ? Promise.resolve(null) : this.bring(name, 0).catch(() => null);
    void later.then((found) => ready(only(found)));
    return null;
  }

  /** Releases and forgets everything, the manifest and the hooks too. */
  override $reset(): void {
    super.$reset();
    this.onKeep = this.onDrop = this.beforeLoad = null;
    for (const key of this.kept.keys()) this.drop(key);
    this.loading.clear();
    this.missed.clear();
    this.loader.clear();
    this.resets++;
    this.addressOf = (url) => url;
    this.read = (address) => http.bytes(address);
    this.parallel = 4;
  }

  private async bringGroup(group: string, priority: number, progress?: (done: number, all: number) => void) {
    const names = this.namesIn(group);
    if (!names) throw this.miss(group, 'no such group');
    const failed: string[] = [];
    let done = 0;
    await Promise.all(
      names.map(async (name) => {
        try {
          await this.bring(name, priority);
        } catch {
          failed.push(name);
          return;
        }
        done++;
        if (progress) guard(progress, undefined, done, names.length);
      }),
    );
    if (failed.length) throw new AssetError(failed, `missing in group ${group}`);
  }

  private async bring(name: string, priority: number): Promise<unknown> {
    const found: Found | null = this.$find(name);
    if (!found) throw this.miss(name, 'no such resource');
    const value = partOf(await this.load(found.asset, priority), found.frame);
    if (value === null && found.frame) throw this.miss(name, `not in ${found.asset.name}`);
    return value;
  }

  /** All who want a resource share one load. */
  private load(asset: Asset, priority: number): Promise<unknown> {
    const key = keyOf(asset);
    const kept = this.alive(key);
    if (kept) return Promise.resolve(kept.value);
    const running = this.loading.get(key);
    if (running) {
      this.loader.wantedAgain(key, priority);
      return running;
    }
    const load = this.make(asset, priority);
    const end = () => {
      if (this.loading.get(key) === load) this.loading.delete(key);
    };
    this.loading.set(key, load);
    load.then(end, end);
    return load;
  }

  private async make(asset: Asset, priority: number): Promise<unknown> {
    const { resets } = this;
    const { name, url, kind } = asset;
    try {
      const bytes = await this.loader.add(keyOf(asset), priority, async () => {
        await this.beforeLoad?.(asset);
        return this.read(this.addressOf(url));
      });
      const value = await readers[kind](bytes, (file) => this.load(this.$at(beside(url, file), 'image'), priority));
      if (resets === this.resets) this.keep(asset, value);
      return value;
    } catch (error) {
      if (resets !== this.resets) throw error;
      // What lay beside it was missing, and is reported.
      if (error instanceof AssetError) throw error;
      throw this.miss(name, error instanceof Error ? error.message : String(error), url, lasts(error));
    }
  }

  private keep(asset: Asset, value: unknown) {
    if (this.onKeep?.(asset, value) === false || isDead(value)) throw new Error('was released while it loaded');
    this.kept.set(keyOf(asset), { asset, value, owner: null });
    this.missed.delete(asset.url);
    if (!(value instanceof Sheet || value instanceof PictureFont)) return;
    for (const kept of this.kept.values()) if (kept.value === value.texture) kept.owner = keyOf(asset);
  }

  /** What is kept, unless somebody gave its memory back. */
  private alive(key: string): Kept | null {
    const kept = this.kept.get(key);
    if (!kept || !isDead(kept.value)) return kept ?? null;
    this.drop(key);
    return null;
  }

  private drop(key: string) {
    const kept = this.kept.get(key);
    if (!kept) return;
    this.kept.delete(key);
    this.onDrop?.(kept.asset, kept.value);
    for (const [image, { owner }] of this.kept) if (owner === key) this.drop(image);
    (kept.value as { dispose?: () => void } | null)?.dispose?.();
  }

  private miss(name: string, why: string, url = name, forGood = true): AssetError {
    const error = new AssetError([name], why);
    if (!this.missed.has(url)) trouble.report(error);
    this.missed.set(url, forGood);
    return error;
  }
}

/** The address of an image that lies beside a file; without a name of its own it has the file's. */
function beside(url: string, file = url.replace(/^.*\/|\.\w+$/g, '') + '.png') {
  return url.slice(0, url.lastIndexOf('/') + 1) + file;
}

const partOf = (value: unknown, frame: string | null) => (frame && value instanceof Sheet ? value.frame(frame) : value);

/** Failures are reported already: who does not wait for the promise need not catch them again. */
function quiet<T>(promise: Promise<T>): Promise<T> {
  promise.catch(() => {});
  return promise;
}

/** The one store of resources. */
export const assets = new Assets();
pictures.find = (source, ready) => assets.$now(source, ImageTexture, ready);
bitmapFonts.find = (name, ready) => assets.$now(name, PictureFont, ready);
