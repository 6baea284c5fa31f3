import { ThemeActivityIconBtn } from './ThemeActivityIconBtn';

/** The second button of the theme that runs. */
export class ThemeSecondIconBtn extends ThemeActivityIconBtn {
  protected override readonly button = 1;
}
