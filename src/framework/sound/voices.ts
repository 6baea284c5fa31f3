import { Lang } from '../config/Lang';

/** What heroes speak for: their call, a line-up, their greatest skill, a victory, a defeat. */
export const CViewSounds = ['hv', 'array', 'bigskill', 'win', 'lose'] as const;
export type CViewSound = (typeof CViewSounds)[number];

interface Voice {
  /** What the address of such a voice begins with. */
  readonly path: string;
  readonly title: () => string;
  /** The heroes whose voice of that kind can be left out. */
  readonly skipped: 'MusicHeroSkipCnfs' | `SoundSkip${'Array' | 'Rage' | 'Win' | 'Lose'}Data`;
}

export const voices: Readonly<Record<CViewSound, Voice>> = {
  hv: { path: 'hv/hv_', title: () => Lang.SOUND_NAME_HV, skipped: 'MusicHeroSkipCnfs' },
  array: { path: 'fight/array/hv_array_', title: () => Lang.SOUND_NAME_ARRAY, skipped: 'SoundSkipArrayData' },
  bigskill: { path: 'fight/bigskill/hv_bigskill_', title: () => Lang.SOUND_NAME_BIGSKILL, skipped: 'SoundSkipRageData' },
  win: { path: 'fight/win/hv_win_', title: () => Lang.SOUND_NAME_WIN, skipped: 'SoundSkipWinData' },
  lose: { path: 'fight/lose/hv_lose_', title: () => Lang.SOUND_NAME_LOSE, skipped: 'SoundSkipLoseData' },
};
