import { Func } from '../../gate/Func';
import { ThemeActivityView } from './ThemeActivityView';

/** Types of its activities begin here. */
const FIRST_TYPE = 2000;

/** The event with guests of another world. */
export class NuviThemeActMainView extends ThemeActivityView {
  static override readonly funcId = Func.LINK_THEME;
  override readonly actType = 3;

  /** On an activity. Ways that lead here name the scene before it. */
  override open(...[first = 0, ...others]: any[]): void {
    const [actType, subType] = first > 0 && first < FIRST_TYPE ? others : [first, ...others];
    super.open(actType, subType);
  }
}
