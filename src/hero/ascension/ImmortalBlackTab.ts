import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100, touchable: false },
  gpTouch: { is: 'Group', ...full, touchable: false },
} satisfies Parts;

/** Nothing: what lies below can be seen and touched. */
export class ImmortalBlackTab extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
}
