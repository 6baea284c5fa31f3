import type { Art, Id, Int } from '../kinds';

/** The circles of bones. Each serves the heroes of the career of its number. */
export interface Ncircle_Info {
  Name: string;
  /** The picture behind it. */
  Img: Art<'img_sxcc_{}_png', string>;
  /** It opens at this level of the player. */
  Grade: Int;
  /** Its bones, and what it is fed with. */
  SubKind: Int;
  SubItem: Id<'ItemData'>;
  /** The only bones that fit its places 5, 6 and 7. */
  Fixed: [Id<'ItemData'>, Id<'ItemData'>, Id<'ItemData'>];
  /** 1: what feeds it can be chosen in one press. */
  QuickSelect: Int;
}
