import { QueueFightView } from '../../../battle/view/QueueFightView';

/** The teams of the foreign land. */
export class ForeignFightView extends QueueFightView {
  static override readonly fightType = 57;
}
