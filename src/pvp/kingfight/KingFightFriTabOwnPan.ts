import { Lang } from '../../framework/config/Lang';
import { ROOM } from '../../pve/endless/EndLessTrialFriTabFriPan';
import { EndLessTrialFriTabOwnPan } from '../../pve/endless/EndLessTrialFriTabOwnPan';
import { KingFightCtrl } from './KingFightCtrl';

/** The player's heroes, one of whom he lends for the king fights of his friends. */
export class KingFightFriTabOwnPan extends EndLessTrialFriTabOwnPan {
  protected override readonly ctrl = KingFightCtrl.ins();

  override onAdded(): void {
    super.onAdded();
    const { scroll, labHint } = this.ui;
    labHint.text = `${Lang.KF_MY_SUPPORT_DESC1}\n${Lang.KF_MY_SUPPORT_DESC2}`;
    scroll.bottom = labHint.textHeight + ROOM;
  }
}
