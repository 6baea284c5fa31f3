import type { Parts } from '../../../engine';
import { onPicture } from '../../../ui/kit/look';

export const FightHudSkin = {
  lblTimer: { is: 'Label', ...onPicture.heading, midX: 0, top: 20 },
} satisfies Parts;
