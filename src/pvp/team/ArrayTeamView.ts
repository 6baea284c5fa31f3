import type { battle } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel, type SavedLineup } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { ArrayArgs, SpiritPlan } from '../../hero/formation/ArrayPlans';
import { ArrayView } from '../../hero/formation/ArrayView';

const TEAM_ARENA = FightType.TEAM_ARENA;

/** The line-up with which the player joins a team of the arena. It is kept, and no battle follows. */
export class ArrayTeamView extends ArrayView {
  /** What the server has, where it is known. */
  private saved: SavedLineup | undefined;

  override open(display: ArrayDisplay, ...mode: ArrayArgs): void {
    this.saved = FightModel.ins().findArrayData(TEAM_ARENA);
    super.open(display, ...mode);
  }

  private get lineup(): battle.unit[] {
    return this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos }));
  }

  override dealFight(): void {
    const { oelflist, otrees_grade } = this._displayData, { saved, lineup } = this, assistId = this.getAssistId();
    const refused = () => FightModel.ins().putArrayDataBack(TEAM_ARENA, saved);
    FightCtrl.ins().arraySetFormation(TEAM_ARENA, lineup, ATTACK, assistId, oelflist, otrees_grade, undefined, true, refused);
    this.keep();
    this.closeSelf();
  }

  override refreshSpirit1(plan?: SpiritPlan): void {
    super.refreshSpirit1(plan);
    this.keep();
  }

  /** The windows of the arena find it at once. */
  private keep() {
    const { oelflist, otrees_grade } = this._displayData;
    FightModel.ins().setArrayFormationData(TEAM_ARENA, this.lineup, this.getAssistId(), oelflist, otrees_grade);
  }
}
