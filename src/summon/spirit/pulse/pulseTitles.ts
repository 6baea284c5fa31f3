/** The words that maps have in the names of their title pictures. */
const MAPS = ['yq', 'lg', 'fz'] as const;
// img_biaoti_lnjd{yq,lg,fz}_ysz_png img_biaoti_lt{yq,lg,fz}sx_ysz_png
const wordOf = (map: number) => MAPS[map - 1] ?? MAPS[0];

/** The title of what is about a point of that map. */
export const pointTitle = (map: number): string => `img_biaoti_lnjd${wordOf(map)}_ysz_png`;
/** The title of what is about the whole map. */
export const mapTitle = (map: number): string => `img_biaoti_lt${wordOf(map)}sx_ysz_png`;
