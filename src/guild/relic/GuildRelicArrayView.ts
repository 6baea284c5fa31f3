/*
 * Lets the player set a line-up and fights with it once it is saved. dealFight hands the save to
 * ChallengeStart; the later ARRAYDATAEVENT for this fight type leads to startFight, which has the
 * battle asked for with param.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import { ArrayView } from '../../hero/formation/ArrayView';
import { Lang } from '../../framework/config/Lang';
import { type Challenge, ChallengeStart } from './ChallengeStart';

/** The line-up against a stronghold, of who fights with one team. */
export class GuildRelicArrayView extends ArrayView {
  param: Challenge = { uid: 0 };
  private readonly challenge = new ChallengeStart(this);

  override initUI(): void {
    super.initUI();
    this.ui.fight.label = Lang.FIGHT;
  }

  protected override addEvents(): void {
    super.addEvents();
    // The event can name several fight types and other saves too; saved ignores it unless a save
    // begun by dealFight is still awaited.
    FightModel.ins().onEv('ARRAYDATAEVENT', (types: readonly number[]) => types.includes(FightType.RELIC_WAR) && this.startFight(), this);
  }

  override open(display: ArrayDisplay): void {
    super.open(display);
    this.param = display.$arg as Challenge;
  }

  override close(): void {
    // Ends the wait, so that an answer arriving after the window has closed starts no battle.
    this.challenge.stop();
    super.close();
  }

  override dealFight(): void {
    const lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos })), assist = this.getAssistId(), { challenge } = this;
    const refused = () => challenge.stop();
    // The save runs inside begin, which drops a second press while the first is still awaited.
    challenge.begin(() => {
      FightCtrl.ins().arraySetFormation(FightType.RELIC_WAR, lineup, ATTACK, assist, undefined, undefined, undefined, false, refused);
    });
  }

  startFight(): void {
    this.challenge.saved(this.param);
  }
}
