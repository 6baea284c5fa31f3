/*
 * Types a table of `Voices` looked up by name, and five sound path patterns under `s_jp`, each
 * with one `{}` gap.
 */
import type { ByName } from '../kinds';
import type { Voices } from '../shared';

/** What heroes say in Japanese. */
export type Table = ByName<Voices>;

export type KeyArt =
  | 'sound/s_jp/hv/hv_{}.mp3'
  | 'sound/s_jp/fight/array/hv_array_{}.mp3'
  | 'sound/s_jp/fight/bigskill/hv_bigskill_{}.mp3'
  | 'sound/s_jp/fight/win/hv_win_{}.mp3'
  | 'sound/s_jp/fight/lose/hv_lose_{}.mp3';
