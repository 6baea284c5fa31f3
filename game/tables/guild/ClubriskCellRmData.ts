import type { Art, ByName, Int } from '../kinds';

/** What a letter on the maps of the adventure stands for. Without a tile there is only sky. */
export interface ClubriskCellRmData {
  Tile?: Art<'guild_map_{}_png'>;
  /** What stands on it, and closes it. */
  Description?: Art<'icon/guildAdv/eleAndDesc/{}.png'>;
  /** 1: somebody who is placed by chance can stand there. */
  IsOpen?: Int;
}

export type Table = ByName<ClubriskCellRmData>;
