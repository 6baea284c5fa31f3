import { ThemeActivity2Model } from './ThemeActivity2Model';
import { ThemeActivityCtrl } from './ThemeActivityCtrl';

/** Asks for the events of a server's first weeks. */
export class ThemeActivity2Ctrl extends ThemeActivityCtrl {
  override readonly themeActType = 2;

  constructor() {
    super(ThemeActivity2Model.ins());
  }

  /** The first family hears the rest. */
  protected override listens(): void {
    this.listen(4600, (push) => this.onMainInfoMsg(push));
  }
}
