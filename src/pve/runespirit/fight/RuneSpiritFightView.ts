import { TimerMgr } from '../../../framework/event/TimerMgr';
import { Vclose } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Replay } from '../../../battle/flow/Mode';
import { tell } from '../../../battle/flow/pieces';
import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

const RUNES = 149;
/** Nothing is answered: the next pass comes by then, or not at all. */
const LONGEST = 10_000;

/** The teams against the spirits of the runes. The next pass goes on in its place. */
export class RuneSpiritFightView extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly result = 'RuneSpiritFightResult';

  override initData(): void {
    super.initData();
    this._fightModel.onEv('EVENT_NEXT_FIGHT_QUEUE149', () => this.hear(this.arrived()[0]), this);
  }

  /** The same teams fight for the next pass. */
  goOn(): void {
    const fight = FightCtrl.ins(), [options, diff, chapter, pass, rule] = fight.getParams(RUNES) ?? [];
    fight.setParams(RUNES, [options, diff, chapter, pass + 1, rule]);
    fight.nextRuneSpiritFight(diff, chapter, pass + 1);
    TimerMgr.ins().delayTimer(LONGEST, this.giveUp, this);
  }

  private giveUp() {
    tell('RuneSpiritModel', { isNextFight: false });
    Vclose(this);
  }

  protected override hear(record: Replay | undefined): void {
    TimerMgr.ins().remove(this.giveUp, this);
    super.hear(record);
  }
}
