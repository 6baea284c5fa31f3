/*
 * Shows one invitation with the other player, the kind of fight, and either two buttons to answer
 * it or a note on how it stands. The answer goes through AppointFightCtrl, directly or after a
 * line-up has been confirmed. A tap changes nothing in the row itself; that waits for new data.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Invited, Side } from './AppointFightModel';

/**
 * Serves both the skin and fitWords, so that the fitting starts from the size the label was
 * designed with.
 */
const NAME = 24;
const button = { ...small, width: 116, height: 56 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 150 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 18, top: 18 },
  labName: { is: 'Label', ...onPaper.strong, size: NAME, left: 120, top: 18 },
  labPower: { is: 'Label', ...onPaper.note, size: 20, left: 120, top: 54 },
  labWords: { is: 'Label', ...onPaper.note, size: 20, left: 120, right: 20, top: 112 },
  labKind: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, left: 120, top: 80, size: 20 },
  labNote: { is: 'Label', ...onPaper.strong, size: 20, right: 20, top: 38, lineGap: 6, alignX: 'end' },
  btnAgree: { is: 'GreenButton', ...button, right: 146, top: 36, label: '应战' },
  btnRefuse: { is: 'PaperButton', ...button, right: 20, top: 36, label: '婉拒' },
} satisfies Parts;

/** An invitation, with whom the player fights. */
export class AppointFightInviteItem extends BaseItemRender<launch_battle.Invitation, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnAgree, btnRefuse } = this.ui, ctrl = AppointFightCtrl.ins();
    this.addTouchEvent(btnRefuse, () => ctrl.dealWithInvite(this.data.index_id, 0));
    this.addTouchEvent(btnAgree, () => {
      const { index_id } = this.data;
      // With the skip state on, the invitation is accepted at once. Otherwise the guard line-up
      // opens and { index_id } waits in the model: saving leads to goOn, which accepts it, and
      // leaving without saving drops it.
      if (AppointFightModel.ins().getArraySkipState(Side.GUARD)) ctrl.dealWithInvite(index_id, 1);
      else ctrl.resetArray(Side.GUARD, { index_id });
    });
  }

  protected override dataChanged(): void {
    const { labName, labWords, labKind, labNote, btnAgree, btnRefuse } = this.ui;
    const { role_info, launch_type, set_state, is_launch } = this.data;
    showPlayer(this.ui, role_info);
    // Fitted for each new invitation, since the label may still have the size that an earlier name
    // needed.
    fitWords(labName, NAME, 240);
    // The `||` treats an empty platform_msg like a missing one, and both get the default words.
    labWords.text = StringUtils.format(Lang.APPOINT_FIGHT_TIPS23, role_info.platform_msg || Lang.PLATFORM_PEAK51);
    // A launch_type that the table does not know leaves the label empty.
    labKind.text = Conf.LaunchBattleType[launch_type]?.LaunchName ?? '';
    // Only a received invitation that still waits can be answered; the player has no say over one
    // he sent himself.
    btnAgree.visible = btnRefuse.visible = set_state === Invited.WAITS && !is_launch;
    labNote.text = this.note;
  }

  /** How it stands. */
  protected get note(): string {
    const { set_state, is_launch } = this.data;
    // Agreement is tested first and so holds for both directions. Of the rest, only sent
    // invitations get words; a received one that waits has an empty note, which leaves the place
    // on the right to the buttons.
    if (set_state === Invited.AGREED) return Lang.APPOINT_FIGHT_TIPS1;
    return is_launch ? Lang.APPOINT_FIGHT_TIPS2 : '';
  }
}
