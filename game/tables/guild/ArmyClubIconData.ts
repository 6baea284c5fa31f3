import type { Art } from '../kinds';

/** The emblems of legions. */
export interface ArmyClubIconData {
  ImgRes: Art<'{}_png' | '{}_s_png', string>;
}
