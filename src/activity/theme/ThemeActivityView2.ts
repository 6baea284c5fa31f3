import { Func } from '../../gate/Func';
import { ThemeActivityView } from './ThemeActivityView';

/** The event of the server's first weeks. */
export class ThemeActivityView2 extends ThemeActivityView {
  static override readonly funcId = Func.THEME_SECOND;
  override readonly actType = 2;
}
