import type { ByName } from '../kinds';
import type { Voices } from '../shared';

/** What heroes say in Chinese, by their number, with the dress as in `AttacksoundData`. */
export type Table = ByName<Voices>;

export type KeyArt =
  | 'sound/s_cn/hv/hv_{}.mp3'
  | 'sound/s_cn/fight/array/hv_array_{}.mp3'
  | 'sound/s_cn/fight/bigskill/hv_bigskill_{}.mp3'
  | 'sound/s_cn/fight/win/hv_win_{}.mp3'
  | 'sound/s_cn/fight/lose/hv_lose_{}.mp3';
