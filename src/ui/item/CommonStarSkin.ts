import type { Parts } from '../../engine';

const side = { width: 32, height: 32 } as const;

export const CommonStarSkin = {
  self: { is: 'Self', ...side },
  imgStar: { is: 'Picture', ...side, source: 'kit/star-off', in: { bright: { source: 'kit/star-on' } } },
} satisfies Parts<'bright' | 'dark'>;
