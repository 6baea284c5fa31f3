/*
 * Ties the numbers of four events to their views and a second name.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  108: ['StarLotteryView', 'destiny'],
  125: ['LuckyWheelView', 'wheel'],
  130: ['CapsuleToysView', 'capsule'],
  206: ['BlessStarView', 'stars'],
} satisfies Panels;
