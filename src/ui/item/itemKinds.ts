/** `Kind` of the items whose icons say more than a picture and a count. */
export const ItemKind = {
  EQUIP: 3, LEVELLED: 7, STONE: 8, HOLY_DRESS: 9, FASHION: 10, SPIRIT: 11, CHIP: 13, SEAL: 15, DESTINY: 17, MAGIC: 18, GRID: 19,
} as const;

/** `SubKind` of those that differ within their kind. */
export const ItemSubKind = { STAR_STONE: 106, EXCLUSIVE: 113, HOLY: 306, ELF_FIRST: 307, ELF_LAST: 312 } as const;
