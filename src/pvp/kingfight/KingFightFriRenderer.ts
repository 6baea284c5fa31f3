import { EndLessTrialFriRenderer } from '../../pve/endless/EndLessTrialFriRenderer';
import { KingFightCtrl } from './KingFightCtrl';

/** A hero whom a friend lends for the king fight. */
export class KingFightFriRenderer extends EndLessTrialFriRenderer {
  protected override get ctrl() {
    return KingFightCtrl.ins();
  }
}
