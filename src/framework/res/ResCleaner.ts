import { type Asset, assets, frames, skeletons, type Texture } from '../../engine';
import { Singleton } from '../event/Singleton';
import { noteClean } from './watchPictures';

const MIB = 1048576;

/** What goes with the picture of a skeleton that nobody needs. */
interface SkeletonFiles {
  readonly name: string;
  readonly files: readonly string[];
}

/** Gives the memory of pictures back that nobody shows. */
export class ResCleaner extends Singleton {
  /** More bytes of pictures than this are cleaned up at the next check. */
  warnSize = 350 * MIB;
  /** Milliseconds from one look at the memory to the next. */
  interval = 5000;
  nextTime = 0;
  /** So often it cleans up however little memory is taken; pictures that were needed just now stay as long. */
  forceInterval = 30000;
  nextForceTime = 0;
  /** The next check cleans up, and spares no picture for having been needed just now. */
  force = false;
  /** Pictures with one of these in their address stay. */
  readonly filterPaths: string[] = [];
  /** Told the bytes of all pictures after and before a clean-up. */
  onTriggerGC: ((after: number, before: number) => void) | null = null;
  private readonly keptUntil = new WeakMap<Texture, number>();
  private readonly skeletonOf = new WeakMap<Texture, SkeletonFiles>();

  /** From now on `keepClean` cleans up when it is time. */
  setCleaner(interval = 5000, warnSize = this.warnSize, forceInterval = this.forceInterval): void {
    Object.assign(this, { interval, warnSize, forceInterval });
    this.nextTime = frames.now + interval;
    this.nextForceTime = frames.now + forceInterval;
  }

  /** Cleans up where that is due. */
  keepClean(clock: number): void {
    let due = this.force;
    if (this.nextTime && clock >= this.nextTime) {
      this.nextTime = clock + this.interval;
      if (clock >= this.nextForceTime) {
        this.nextForceTime = clock + this.forceInterval;
        due = true;
      }
      due ||= this.getGPUMemory() > this.warnSize;
    }
    if (due) this.clean(clock);
  }

  /** Has the next check clean up where pictures take more than so many MiB. Answers how many bytes they take. */
  gc(size = this.warnSize / MIB): number {
    const bytes = this.getGPUMemory();
    if (bytes > size * MIB) this.force = true;
    return bytes;
  }

  getGPUMemory(): number {
    return assets.textureBytes;
  }

  /** The picture was needed just now, and may be again. */
  setTimeForRes(picture: Texture): void {
    this.keptUntil.set(picture, frames.now + this.forceInterval);
  }

  removeTimeForRes(picture: Texture): void {
    this.keptUntil.delete(picture);
  }

  /** When the picture goes, so do the data of its skeleton and these files. */
  setDBDestroyInfo(picture: Texture, name: string, ...files: string[]): void {
    this.skeletonOf.set(picture, { name, files });
  }

  removeDBDestroyInfo(picture: Texture): void {
    this.skeletonOf.delete(picture);
  }

  private clean(clock: number) {
    const before = this.getGPUMemory();
    const { force } = this;
    this.force = false;
    for (const [asset, picture] of assets.images()) {
      const isRecent = !force && clock < (this.keptUntil.get(picture) ?? 0);
      if (!isRecent && !this.isKept(asset.url) && !assets.shown(picture)) this.release(asset, picture);
    }
    const after = this.getGPUMemory();
    this.onTriggerGC?.(after, before);
    if (after !== before) console.debug(`gc ${((after - before) / 1024).toFixed(3)} K`);
  }

  private isKept(url: string) {
    return url.includes('font/') || this.filterPaths.some((path) => url.includes(path));
  }

  private release({ name, url }: Asset, picture: Texture) {
    noteClean(url, name, assets.ownerOf(name));
    const skeleton = this.skeletonOf.get(picture);
    if (skeleton) {
      skeletons.drop(skeleton.name);
      for (const file of skeleton.files) assets.release(file);
    }
    assets.release(name);
  }
}
