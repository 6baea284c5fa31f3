import { LinkThemeActivityModel } from './LinkThemeActivityModel';
import { ThemeActivityCtrl } from './ThemeActivityCtrl';

/** Asks for the events with guests of another world. */
export class LinkThemeActivityCtrl extends ThemeActivityCtrl {
  override readonly themeActType = 3;

  constructor() {
    super(LinkThemeActivityModel.ins());
  }

  /** The first family hears the rest. */
  protected override listens(): void {
    this.listen(4601, (push) => this.onMainInfoMsg(push));
  }

  /** The type of the activity stands last; most say nothing else. */
  override sentThemeViewUiMsg(...args: number[]): void {
    const actType = args.at(-1)!, tab = this.model.getThemetTabNo(actType);
    if (tab !== undefined) super.sentThemeViewUiMsg(this.model.getThemetId(), tab, actType);
  }
}
