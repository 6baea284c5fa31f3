import { trouble } from '../core/Clock';
import { assets } from '../res/Assets';
import { distrust } from './plan';

const compiled = new Map<string, object>();
const missed = new Set<string>();
let theme = new Map<string, object>();

/** The skins that are found by name. */
export const skins = {
  /** Makes a skin known by name. One of the theme with that name goes before it. */
  add(name: string, skin: object): void {
    compiled.set(name, skin);
  },

  has(name: string): boolean {
    return theme.has(name) || compiled.has(name);
  },

  /** The skin of that name; one that is missing is reported once. */
  get(name: string): object | null {
    const skin = theme.get(name) ?? compiled.get(name) ?? null;
    if (!skin && !missed.has(name)) {
      missed.add(name);
      trouble.report(new Error(`There is no skin "${name}"`));
    }
    return skin;
  },

  /**
   * Puts on a theme in place of the last one: skins by name, and by the names of classes for what these have compiled
   * in. Widgets that stand already keep what they wear.
   */
  wear(skinsByName: Record<string, object>): void {
    theme = new Map(Object.entries(skinsByName));
    for (const skin of theme.values()) distrust(skin);
  },

  /** Brings a theme from an address and puts it on. */
  async load(address: string): Promise<void> {
    this.wear((await assets.fetch(address, 'json')) as Record<string, object>);
  },

  /** What the theme brings for a class, unless the class or one below it has its own. */
  $ofClass(kind: Function): object | null {
    if (theme.size === 0) return null;
    for (let c = kind; c?.name; c = Object.getPrototypeOf(c)) {
      const skin = theme.get(c.name);
      if (skin) return skin;
      if (Object.hasOwn(c, 'skin')) return null;
    }
    return null;
  },
};
