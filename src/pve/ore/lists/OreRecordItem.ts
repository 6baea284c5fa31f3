/*
 * Shows one report of the contest as a row: its words at the left and, at the right, either the
 * two answers or a note that the matter is settled. dataChanged turns log_state into a state of
 * the skin, and the skin decides what that state makes visible. The buttons read this.data when
 * tapped, so they act on the report that the row holds at that moment.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { full, onPaper } from '../../../ui/kit/look';
import { BattleState, ORE_FIGHT } from '../OreConst';
import { recordLabel, stampOf } from './recordWords';

/** What the player can do about it, or what was done. */
const STATES = ['', 'aid', 'aidSuc', 'revengeSuc'] as const;
/**
 * A log_state of 5 lies beyond STATES, so nothing stands at the right and the words may run to 594
 * instead of 394.
 */
const LONG = 5;
const WIDE = 594;
const NARROW = 394;
const AROUND = 36;
const LEAST = 100;

const button = { width: 86, height: 68 } as const;
const mark = { is: 'Label', ...onPaper.good, right: 40, midY: 0, visible: false } as const;
const shown = { visible: true } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labLog: { ...recordLabel, left: 14, midY: 0, maxWidth: NARROW },
  grpAnswer: { is: 'Group', right: 6, midY: 0, row: { gap: 6 }, visible: false, in: { aid: shown }, parts: {
    btnAid: { is: 'BlueButton', ...button }, btnRevenge: { is: 'RedButton', ...button },
  } },
  labHelped: { ...mark, text: '援助成功', in: { aidSuc: shown } },
  labAvenged: { ...mark, text: '复仇成功', in: { revengeSuc: shown } },
} satisfies Parts<(typeof STATES)[number]>;

/** Something that has happened to the player. Who has plundered him can be answered. */
export class OreRecordItem extends BaseItemRender<ore_battle.Report, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    this.ui.btnAid.label = Lang.MENU_AID;
    this.ui.btnRevenge.label = Lang.MENU_REVENGE;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnAid, () => Vopen('OreAidTipsView', this.data));
    this.addTouchEvent(this.ui.btnRevenge, () => this.takeRevenge());
  }

  protected override dataChanged(): void {
    const { labLog } = this.ui, { log_state, log_time, log_msg } = this.data;
    // The number is an index: 1 gives 'aid' with both buttons, 3 gives 'revengeSuc'. Numbers
    // outside the table fall back to the plain state.
    this.state = STATES[log_state] ?? '';
    labLog.maxWidth = log_state === LONG ? WIDE : NARROW;
    labLog.runs = TextFlow(stampOf(log_time) + log_msg);
    // Has to come after maxWidth and runs, since the label's height follows from how the words
    // wrap. Words 50 high give max(100, 86) = 100, words 90 high give 126.
    this.height = Math.max(LEAST, labLog.height + AROUND);
  }

  private takeRevenge() {
    // Revenge is fought as an aid battle in which the plundered one is the player himself, hence
    // his own Uid beside the log_index.
    const PlunderUid = RoleModel.ins().getAttrValue(RoleAttr.Uid);
    FightCtrl.ins().openFight(ORE_FIGHT, { BattleState: BattleState.AID, AidIndex: this.data.log_index, PlunderUid });
  }
}
