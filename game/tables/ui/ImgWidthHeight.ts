import type { ByName, Int } from '../kinds';

/** How large a picture stands between texts, by its name. */
export interface ImgWidthHeight {
  /** Its width and height. */
  ImgWH: [Int, Int];
}

export type Table = ByName<ImgWidthHeight>;
