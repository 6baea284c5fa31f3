/*
 * Ties festival kinds to view names and a second name, checked against Panels without widening.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  144: ['SevenGiftView', 'giftPack'],
  147: ['NewYearTaskView', 'tasks'],
  148: ['WriteWishView', 'lantern'],
  149: ['NewYearPictureView', 'portrait'],
  154: ['RedPackView', 'giftSteps'],
} satisfies Panels;
