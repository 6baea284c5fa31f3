import { ThemeActivityIconBtn } from './ThemeActivityIconBtn';

/** The theme with guests of another world. */
export class ThemeLinkIconBtn extends ThemeActivityIconBtn {
  override readonly actType = 3;
}
