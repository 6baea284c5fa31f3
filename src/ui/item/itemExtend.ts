/** What the `extend` of a reward can say of its icon, written as JSON. */
export interface ItemExtend {
  /** A skin: the others do not hold then. */
  fashionNo?: number;
  effects?: boolean;
  luckyRew?: boolean;
  /** It comes only by chance. */
  showRate?: boolean;
}

/** Nothing where it is a plain word. */
export function extendOf(extend: string | undefined): ItemExtend | null {
  if (!extend?.startsWith('{')) return null;
  try {
    const said: ItemExtend = JSON.parse(extend);
    return said.fashionNo ? null : said;
  } catch {
    return null;
  }
}
