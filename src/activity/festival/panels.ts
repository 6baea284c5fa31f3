/*
 * Names for each festival kind the view that shows its page, with a second key beside it.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  134: ['WishTreeView', 'tree'],
  135: ['SevenLoginView', 'signIn'],
  146: ['ChrisTreeView', 'stars'],
  155: ['SpringSignView', 'signIn'],
  160: ['LabourTreeView', 'garden'],
  180: ['SignShareView', 'share'],
} satisfies Panels;
