/*
 * Puts a coloured plate first, then the parts of the temple's tabbed page.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { tabPage } from '../../ui/kit/tabPage';

export const HolyTempleSkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  ...tabPage('神兵殿', 'ui2/bg/holytemple.jpg', [0, 2], 0.3),
} satisfies Parts;
