// The part of a sound's name before the first "_" says how it is played.
/** Music that goes on for ever. */
export const SoundPlayType_Bg = 'bg';
/** Music that plays once. */
export const SoundPlayType_Bg1 = 'bg1';
export const SoundPlayType_Effect = 'effect';
export const SoundPlayType_Rage = 'rage';
export const SoundPlayType_Guide = 'guide';
/** An opening remark of the login. */
export const SoundPlayType_Start = 'start';
/** The voice of a hero. */
export const SoundPlayType_Hero = 'hv';
