/** What the native shell knows of the resources. It is filled in place, and stays empty elsewhere. */
export interface VersionInfo {
  /** Resources have no versions then. */
  debug?: number | boolean;
  versions?: Record<string, number>;
  /** Came with the app. */
  locales?: string[];
  /** Were downloaded and unpacked by the shell. */
  preloaded?: string[];
  /** Where the variant of a resource in another language lies. */
  pathMap?: Record<string, string>;
}

export const versionInfo: VersionInfo = {};

/** Is that resource on the device, so that it need not be downloaded? */
export const isResCached = (path: string): boolean =>
  !!(versionInfo.preloaded?.includes(path) || versionInfo.locales?.includes(path));
