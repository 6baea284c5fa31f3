/** `Kind` of items. Each has its page in the bag. */
export const ItemKind = {
  GOODS: 1, FRAGMENT: 2, EQUIP: 3, RUNE: 5, POTENTIAL: 6, SOUL_JADE: 7, STONE: 8, HOLY_DRESS: 9, FASHION: 10, SPIRIT: 11,
  CHIP: 13, LEGION: 14, SEAL: 15, SOUL: 16, DESTINY: 17, MAGIC: 18, GRID: 19,
} as const;

/** `SubKind` of those that differ within their kind. */
export const ItemSubKind = { STAR_STONE: 106, EXCLUSIVE: 113, SOUL_PLATE: 160, HOLY: 306, ELF_FIRST: 307, ELF_LAST: 312 } as const;

/** The item with which heroes break through and rise. */
export const BREAK_STONE = 100005;
