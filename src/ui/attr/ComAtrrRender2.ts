import { ComAtrrRender } from './ComAtrrRender';

/** The same for a dark ground. */
export class ComAtrrRender2 extends ComAtrrRender {
  protected override readonly isDark = true;
}
