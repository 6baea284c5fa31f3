import type { Art } from '../kinds';

/** The flags behind the emblems of legions. */
export interface ArmyClubPhotoData {
  ImgRes: Art<'{}_png' | '{}_s_png', string>;
}
