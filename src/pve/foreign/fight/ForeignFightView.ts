import { QueueFightView } from '../../../battle/view/QueueFightView';
import { QueueFightUIView } from './QueueFightUIView';

/** The teams of the foreign land. */
export class ForeignFightView extends QueueFightView {
  static override readonly fightType = 57;
  static override readonly hud = QueueFightUIView;
}
