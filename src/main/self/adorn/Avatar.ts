/** A picture that the player can show himself with. */
export interface Avatar {
  IsGet: boolean;
  /** What the picture is named after. */
  Photo: number;
  /** He wears it. */
  IsChoose: boolean;
  /** A skin of the hero; 0 for none. */
  FashionNo: number;
  HeroNo: number;
  /** 1 shows no hero: the item in `SpecialNo` unlocks it. */
  HeadType: number;
  SpecialNo: number;
}

export const SPECIAL = 1;
