import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { StarKingModel } from './StarKingModel';

/** What the star king knows of its teams, and whether it runs. */
export class SKH {
  static readonly fightTypes: readonly number[] = [89, 90, 91];

  static isStarKingOpen(): boolean {
    return ActivateUtils.checkIsOpen(Func.STAR_KING);
  }

  /** Does a contest run? Then a new line-up counts from the next battle on. */
  static get saveArrayTip(): boolean {
    return !!StarKingModel.ins().times?.index;
  }
}
