/*
 * Sends both teams of a player against a stronghold. Starting the fight first saves the two
 * line-ups in one request; when the success event arrives, the challenge goes on with the target
 * that was given on opening. A failed save or the closing of the window stops it.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import type { Group } from '../../engine';
import { type Challenge, ChallengeStart } from './ChallengeStart';

/** The line-up against a stronghold, of who fights with two teams. */
export class GuildRelicQueueArrayView extends ArrayQueueView {
  /** The fight types of the two teams. */
  readonly clubMatchTypeArr: readonly number[] = [144, 145];
  param: Challenge = { uid: 0 };
  private readonly challenge = new ChallengeStart(this);

  constructor(
    layer: Group | null, displays: readonly ArrayDisplay[], _isArena?: boolean, arenaType: number = FightType.ARENA, adType?: number,
  ) {
    // The arena flag passed in is ignored; the base class gets false in any case.
    super(layer, displays, false, arenaType, adType);
  }

  protected override addEvents(): void {
    super.addEvents();
    const model = FightModel.ins();
    model.onEv('ARRAY_SUCCESS_EVENT', this.startFight, this);
    this.observe(model.postArraySetMoreFormationError, () => this.challenge.stop());
  }

  override open(displays: readonly ArrayDisplay[]): void {
    super.open(displays);
    // The target travels as an extra property on the array of displays, so whoever opens the
    // window must attach it.
    this.param = (displays as { $arg?: Challenge }).$arg!;
  }

  override close(): void {
    this.challenge.stop();
    super.close();
  }

  override dealFight(): void {
    // The position in the list is also the team's number: team 0 gets type 144 and team 1 gets
    // 145.
    const teams = this.clubMatchTypeArr.map((battle_type, team) => ({ ad_type: ATTACK, battle_type, ...this.chosen(team) }));
    this.challenge.begin(() => FightCtrl.ins().arraySetMoreFormation(teams, false));
  }

  startFight(): void {
    this.challenge.saved(this.param);
  }
}
