/** What is kept of a player. Each feature adds its own part, and declares it with `slice`. */
export interface State {}

/** What all players share; declared with `shared`. */
export interface Shared {}

/** Accounts that begin like another, where nothing else is said of them. */
const LIKE: Readonly<Record<string, string>> = { gods: 'rich', guild: 'rich', merged: 'star', ore: 'guild' };

/** A part of what is kept, and how it begins. */
export class Slice {
  constructor(
    readonly of: 'player' | 'world',
    readonly name: string,
    /** "new" for everybody, others for the accounts called so. */
    readonly starts: { new: () => unknown } & Record<string, () => unknown>,
  ) {}

  /** An account called "rich" or "rich2" begins with what "rich" says here; who is called otherwise can be like it. */
  start(account = ''): unknown {
    let preset: string | undefined = account.replace(/\d+$/, '');
    while (preset !== undefined && !Object.hasOwn(this.starts, preset)) preset = LIKE[preset];
    return structuredClone(this.starts[preset ?? 'new']!());
  }
}

type Starts<T> = Record<string, () => T>;

/** Declares a player's part: how it begins, and how it does for the accounts of a certain name. */
export const slice = <K extends keyof State>(name: K, start: () => State[K], presets: Starts<State[K]> = {}) =>
  new Slice('player', name, { ...presets, new: start });

export const shared = <K extends keyof Shared>(name: K, start: () => Shared[K]) => new Slice('world', name, { new: start });
