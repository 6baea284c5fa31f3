import { Func } from '../../main/gate/Func';
import { ThemeActivityView } from './ThemeActivityView';

/** The event with guests of another world. */
export class NuviThemeActMainView extends ThemeActivityView {
  static override readonly funcId = Func.LINK_THEME;
  override readonly actType = 3;
}
