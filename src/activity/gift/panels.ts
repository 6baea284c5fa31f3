import type { Panels } from '../theme/ThemePanels';

export default { 158: ['GodAdvGiftView', 'giftSteps'] } satisfies Panels;
