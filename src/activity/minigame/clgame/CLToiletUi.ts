import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { full } from '../../../ui/kit/look';
import { hudSkin } from './hudSkin';

const skin = {
  ...hudSkin,
  timeBar: {
    is: 'Bar', left: 24, right: 24, top: 118, height: 30, colour: 'gold', showText: false, parts: {
      red: { is: 'Plate', ...full, colour: 0xff2a1a, alpha: 0.6, corner: 12, visible: false },
    },
  },
} satisfies Parts;

/** Around a level where the player is in a hurry: a bar shows how the time runs out. */
export class CLToiletUi extends BaseView<typeof skin> {
  static override skin: object = skin;
}
