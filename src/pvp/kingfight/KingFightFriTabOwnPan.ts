import { Lang } from '../../framework/config/Lang';
import { EndLessTrialFriTabOwnPan } from '../../pve/endless/EndLessTrialFriTabOwnPan';
import { KingFightCtrl } from './KingFightCtrl';

/** The player's heroes, one of whom he lends for the king fights of his friends. */
export class KingFightFriTabOwnPan extends EndLessTrialFriTabOwnPan {
  protected override readonly ctrl = KingFightCtrl.ins();

  protected override notes(): string {
    return `${Lang.KF_MY_SUPPORT_DESC1}\n${Lang.KF_MY_SUPPORT_DESC2}`;
  }
}
