import { type Asset, assets, type AtlasData, type Page, type Skeleton, skeletons, type Texture } from '../../engine';
import { loadGroup } from '../res/loadGroup';
import { Priority } from '../res/Priority';
import { rejectPromise } from '../res/rejectPromise';
import { ResCleaner } from '../res/ResCleaner';
import { RES_DIR_DB_UI } from '../util/resDirs';

/** Brings the files of skeletons, makes skeletons of them, and lets go of what no skeleton needs. */
export class DBFactory {
  /** How many pages of pictures a skeleton has, where that is more than one. */
  static multiConf: Readonly<Record<string, number>> = {};
  /** The living skeletons by name. */
  static readonly displayList = new Map<string, Skeleton[]>();

  static getGroupName(name: string): string {
    return `dbGroup_${name}`;
  }

  /** The files of a skeleton, nothing when it was never asked for. */
  static getGroupByName(name: string): Asset[] | undefined {
    const files = assets.group(this.getGroupName(name));
    return files.length ? files : undefined;
  }

  /** Makes the files known, once: the bones, then the picture and the atlas of each page. */
  static createResourceGroup(groupName: string, name: string, folder: string): Asset[] {
    const known = assets.group(groupName);
    if (known.length) return known;
    const count = this.multiConf[name] ?? 1;
    const pages = Array.from({ length: count }, (_, i) => (count === 1 ? `${name}_tex` : `${name}_tex_${i}`));
    const file = (file: string, kind: Asset['kind']): Asset => ({ name: file, url: folder + file, kind });
    const files = [
      file(`${name}_ske.dbbin`, 'bytes'),
      ...pages.flatMap((page) => [file(`${page}.png`, 'image'), file(`${page}.json`, 'json')]),
    ];
    for (const asset of files) assets.register(asset);
    assets.setGroup(groupName, files.map((asset) => asset.name));
    return files;
  }

  static isLoaded(name: string): boolean {
    return assets.groupLoaded(this.getGroupName(name));
  }

  /** Brings the files of a skeleton; rejects where they are missing. */
  static async bring(folder: string, name: string): Promise<void> {
    const group = this.getGroupName(name);
    this.createResourceGroup(group, name, folder);
    await loadGroup(group, Priority.FIGURE);
  }

  /** A skeleton whose files are loaded if need be; null when they are missing, or when it is not wanted any more. */
  static async build(folder: string, name: string, isAborted = () => false): Promise<Skeleton | null> {
    try {
      // What is there is used at once: until a later moment it may be cleaned away.
      if (!this.isLoaded(name)) await this.bring(folder, name);
      return isAborted() ? null : this.buildArmatureDisplay(name);
    } catch (error) {
      rejectPromise(error);
      return null;
    }
  }

  /** A skeleton of files that are loaded. It holds their memory until `destroyArmatureDisplay`. */
  static buildArmatureDisplay(name: string): Skeleton | null {
    if (!skeletons.has(name)) this.read(name);
    const display = skeletons.make(name);
    if (!display) {
      rejectPromise(`No armature data: ${name}`);
      return null;
    }
    for (const picture of picturesOf(name)) {
      picture.shown++;
      ResCleaner.ins().removeTimeForRes(picture);
      ResCleaner.ins().removeDBDestroyInfo(picture);
    }
    const living = this.displayList.get(name);
    if (living) living.push(display);
    else this.displayList.set(name, [display]);
    return display;
  }

  /** Ends a skeleton that was built here. Those of the interface take their data with them, others are kept a while. */
  static destroyArmatureDisplay(display: Skeleton): void {
    const name = display.bodyName;
    const living = this.displayList.get(name);
    if (!living?.includes(display)) return;
    display.dispose();
    const [bones, ...pages] = this.getGroupByName(name)!;
    const isOfUI = bones!.url.includes(RES_DIR_DB_UI);
    picturesOf(name).forEach((picture, i) => {
      picture.shown--;
      if (!isOfUI) ResCleaner.ins().setTimeForRes(picture);
      const atlas = pages[i * 2 + 1]!.name;
      ResCleaner.ins().setDBDestroyInfo(picture, name, ...(i ? [atlas] : [atlas, bones!.name]));
    });
    living.splice(living.indexOf(display), 1);
    if (living.length) return;
    this.displayList.delete(name);
    if (isOfUI) skeletons.drop(name);
  }

  /** What all living skeletons cost. */
  static getDBInfo() {
    const info = { numDBs: 0, numAnis: 0, numBones: 0, numSlots: 0, numTriangles: 0 };
    for (const display of [...this.displayList.values()].flat()) {
      const { bones, slots, triangles } = display.load;
      info.numDBs++;
      info.numAnis += display.actions.length;
      info.numBones += bones;
      info.numSlots += slots;
      info.numTriangles += triangles;
    }
    return info;
  }

  private static read(name: string) {
    const [bones, ...files] = this.getGroupByName(name) ?? [];
    const data = bones && assets.peek<Uint8Array>(bones.name);
    if (!data) return;
    const pages: Page[] = [];
    for (let i = 0; i < files.length; i += 2) {
      pages.push({ image: assets.peek<Texture>(files[i]!.name)!, atlas: assets.peek<AtlasData>(files[i + 1]!.name)! });
    }
    skeletons.add(name, data, pages);
  }
}

const picturesOf = (name: string): Texture[] => skeletons.pages(name).map((page) => page.image);
