/*
 * Lets the player look for helpers in three ways: he asks somebody from the list, calls in the
 * world chat, or hires one for a price. The list is requested when the tab opens and again when
 * the chat window closes, and each answer runs through the model into showHelpers, which also
 * renews the label and the price for hiring. Calling only opens the chat; hiring asks for a
 * confirmation before anything is sent.
 */
import type { godadventure } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ChatType } from '../../social/chat/ChatConst';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { full, onPaper } from '../../ui/kit/look';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionModel } from './ExpeditionModel';
import { HelpRow } from './ExpeditionPosApplyItem';
import { helpRow } from './ExpeditionPosApplyPanel';

/**
 * Travels with the chat window as the sign of a call for help, which sets such messages apart from
 * ordinary talk.
 */
const CALL = 1;

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 140, parts: {
      list: { is: 'List', rowClass: 'ExpeditionPosApplyItem', column: { gap: 10 } },
    },
  },
  costs: { is: 'CostRows', midX: 150, bottom: 88, height: 36 },
  labNote: { is: 'Label', ...onPaper.note, midX: -150, bottom: 92, text: '听到的人会前来助阵' },
  btnCall: { is: 'BlueButton', midX: -150, bottom: 0, width: 250, label: '世界求助' },
  btnHire: { is: 'GoldButton', midX: 150, bottom: 0, width: 250 },
} satisfies Parts;

/** Whom the player can ask for help; somebody who is hired comes at once. */
export class ExpeditionPosHelpPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnCall, btnHire } = this.ui, ctrl = ExpeditionCtrl.ins();
    this.addTouchEvent(btnCall, () => this.call());
    this.addTouchEvent(btnHire, () => this.hire());
    // Observes the model's method itself: showHelpers runs with the answer that was handed to it.
    this.observe(ExpeditionModel.ins().updateReqHelpData, this.showHelpers);
    // Windows with other names are ignored; void keeps the handler from returning the result of
    // the test.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => void (data.name === 'ChatView' && ctrl.sendHelpUI()));
    ctrl.sendHelpUI();
  }

  /**
   * The rows come from the answer, an absent rinfo giving none, but count and price come from the
   * model, which must have taken them in before this runs.
   */
  private showHelpers({ rinfo = [] }: Partial<godadventure.S2c_god_adventure_help_ui>) {
    const { list, btnHire, costs } = this.ui, { npcHelpCnt, npcCost } = ExpeditionModel.ins();
    this.fillList(list, rinfo.map((row) => helpRow(HelpRow.CAN_BE_ASKED, row)));
    btnHire.label = StringUtils.format(Lang.EXPEDITION_HIRE, npcHelpCnt);
    // At 0 the button still shows its count but cannot be pressed.
    btnHire.enabled = npcHelpCnt > 0;
    costs.show([price('realyuanbao', npcCost)]);
  }

  /** Each message that he sends from here brings a link for those who want to help. */
  private call() {
    Vopen('ChatView', ChatType.WORLD, { sign: CALL, textParams: { textInfo: Lang.EXPEDITION_CALL, edit: true } });
  }

  private hire() {
    // A cost that falls short ends the hire here, before the question and before any request.
    if (this.ui.costs.firstShort()) return;
    const { npcCost } = ExpeditionModel.ins();
    // The 0 stands where the uid of a player would be, and means somebody hired.
    ConfirmWin.showTips(StringUtils.format(Lang.EXPEDITION_HIRE_TIPS, npcCost), () => ExpeditionCtrl.ins().sendHelp(0));
  }
}
