import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { TopTeamModel } from './TopTeamModel';

export const TopTeamState = { REST: 1, SELECTION: 2, BRACKET: 3, OVER: 4 } as const;

/** What the contest of teams knows of its stages. */
export class TopTeamHelper {
  static get state(): number {
    return TopTeamModel.ins().times?.state ?? TopTeamState.REST;
  }

  /** The badge of a grade. */
  static getLevelIcon(grade: number): string {
    // icon_duanwei_{1..6}_png
    return `icon_duanwei_${grade}_png`;
  }

  static funIsOpen(): boolean {
    return ActivateUtils.checkIsOpen(Func.TOP_TEAM);
  }
}
