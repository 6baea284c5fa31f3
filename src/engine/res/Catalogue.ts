import { kindOf, type Asset, type AssetKind, type Manifest } from './Asset';

/** A resource, or one picture of a sheet. */
export interface Found {
  readonly asset: Asset;
  readonly frame: string | null;
}

/** Which resources there are: their names, addresses and groups. */
export class Catalogue {
  /** The address of a name that no manifest has. */
  unlisted: ((name: string) => string | null) | null = null;
  private readonly named = new Map<string, Asset>();
  private readonly addressed = new Map<string, Asset>();
  private readonly sheetOf = new Map<string, string>();
  private readonly groups = new Map<string, readonly string[]>();

  /** Adds what a manifest lists; names and groups that it gives anew replace the old ones. */
  merge({ assets = {}, groups = {} }: Manifest): void {
    for (const [name, entry] of Object.entries(assets)) {
      const { url, frames, kind = frames ? 'sheet' : kindOf(url) } = typeof entry === 'string' ? { url: entry } : entry;
      this.register({ name, url, kind });
      for (const frame of frames ?? []) this.sheetOf.set(frame, name);
    }
    for (const [name, names] of Object.entries(groups)) this.setGroup(name, names);
  }

  register(asset: Asset): void {
    this.named.set(asset.name, asset);
    this.addressed.set(asset.url, asset);
  }

  /** Makes a group of resources by their names, in place of one of that name. */
  setGroup(name: string, names: readonly string[]): void {
    this.groups.set(name, [...names]);
  }

  /** The names in a group, null when there is no such group. */
  namesIn(group: string): readonly string[] | null {
    return this.groups.get(group) ?? null;
  }

  /** The resources of a group; none when there is no such group. */
  group(name: string): Asset[] {
    return (this.groups.get(name) ?? []).flatMap((item) => this.$find(item)?.asset ?? []);
  }

  /** Is the name listed? */
  has(name: string): boolean {
    return this.listed(name) !== null;
  }

  /** What stands behind a name or an address. */
  $find(name: string): Found | null {
    const listed = this.listed(name);
    if (listed) return listed;
    const url = name.includes('/') ? name : this.unlisted?.(name);
    return url ? { asset: this.addressed.get(url) ?? { name, url, kind: kindOf(url) }, frame: null } : null;
  }

  $at(url: string, kind: AssetKind): Asset {
    const asset = this.addressed.get(url);
    return asset?.kind === kind ? asset : { name: url, url, kind };
  }

  $reset(): void {
    for (const map of [this.named, this.addressed, this.sheetOf, this.groups]) map.clear();
    this.unlisted = null;
  }

  private listed(name: string): Found | null {
    const asset = this.named.get(name);
    if (asset) return { asset, frame: null };
    const sheet = this.named.get(this.sheetOf.get(name) ?? '');
    if (sheet) return { asset: sheet, frame: name };
    const dot = name.lastIndexOf('.');
    const owner = dot > 0 ? this.named.get(name.slice(0, dot)) : undefined;
    return owner?.kind === 'sheet' ? { asset: owner, frame: name.slice(dot + 1) } : null;
  }
}
