/** Other pictures in the place of some; who may see them is settled at the login. */
export const alternateArt = {
  /** The paths that have an alternate; null before they are known. */
  sexyUrlAry: null as readonly string[] | null,
  /** The folder of the alternates. */
  sexyUrlDir: '',
};

/** Where the picture to be shown lies. */
export const alternateOf = (path: string): string =>
  alternateArt.sexyUrlAry?.includes(path) ? alternateArt.sexyUrlDir + path : path;
