/*
 * Maps each activity type to its view's name and a second key.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  133: ['CustomMadeView', 'portrait'],
  143: ['SkinSaleView', 'skins'],
  153: ['NewYearInverstView', 'monthCard'],
  1033: ['CustomMadeView1', 'portrait'],
} satisfies Panels;
