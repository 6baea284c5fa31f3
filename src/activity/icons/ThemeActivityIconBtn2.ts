import { ThemeActivityIconBtn } from './ThemeActivityIconBtn';

/** The same for the second family, which runs beside the first. */
export class ThemeActivityIconBtn2 extends ThemeActivityIconBtn {
  override readonly actType = 2;
}
