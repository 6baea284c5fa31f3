/*
 * Wraps the line-up editor in a window and decides when it may be used. Opening it locks the
 * editor and asks for the line-ups; the data event then fills and unlocks it, once for each
 * opening.
 */
import { ATTACK, FightType } from '../../../battle/sim/fightTypes';
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { full } from '../../../ui/kit/look';
import { FightModel } from '../../../battle/flow/FightModel';
import { ArraySystemFormationRender } from './ArraySystemFormationRender';

const skin = {
  grpEditor: { is: 'Group', ...full },
  goBackBtn: { is: 'BackButton', left: 14, bottom: 8 },
} satisfies Parts;

/** The window around the line-up editor. */
export class ArraySystemView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  private readonly editor = new ArraySystemFormationRender();
  private types: readonly number[] = [];
  private side = ATTACK;
  private isFilled = false;

  override initUI(): void {
    super.initUI();
    this.ui.grpEditor.add(this.editor);
    this.editor.initUI();
    this.addTouchEvent(this.ui.goBackBtn, () => this.closeSelf());
    FightModel.ins().onEv('ARRAYDATAEVENT', this.dataCame, this);
  }

  override open(types: number | readonly number[] = FightType.CAMPAIGN, side = ATTACK): void {
    super.open();
    // One type or a list of them both become a list. The state is reset before the request, so
    // that an answer meets the new types and an unfilled editor.
    Object.assign(this, { types: [types].flat(), side, isFilled: false });
    // What is not known yet can be neither changed nor saved.
    this.editor.childrenTouchable = false;
    this.editor.showFormation(this.types, side);
  }

  override close(): void {
    super.close();
    this.editor.close();
  }

  /** The line-ups of these types are known. */
  private dataCame(types: readonly number[]) {
    const { editor, side } = this;
    // Waits until the event covers every type asked for. Later events are ignored until the next
    // opening, or they would overwrite changes not yet saved.
    if (this.isFilled || !this.types.every((type) => types.includes(type))) return;
    this.isFilled = editor.childrenTouchable = true;
    // The teams must be loaded before onChangeTeam can put up their figures.
    editor.initQueueTeam();
    editor.onChangeTeam();
    editor.showSpiritForms(this.types, side);
    editor.showMagicForms(this.types, side);
  }
}
