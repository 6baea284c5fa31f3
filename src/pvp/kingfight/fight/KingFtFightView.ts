import { QueueFightView } from '../../../battle/view/QueueFightView';

/** The teams that fight for the throne. */
export class KingFtFightView extends QueueFightView {
  static override readonly fightType = 83;
}
