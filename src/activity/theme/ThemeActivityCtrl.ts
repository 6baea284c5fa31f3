import { ThemeGamesAsker } from './links/ThemeGamesAsker';
import { ThemeActivityModel } from './ThemeActivityModel';

/** Asks for the events that all players have, and hears what is pushed for the tabs of any family. */
export class ThemeActivityCtrl extends ThemeGamesAsker {
  constructor(model: ThemeActivityModel = ThemeActivityModel.ins()) {
    super(model);
    this.listens();
  }

  protected override listens(): void {
    super.listens();
    this.listen(802, (push) => this.onMainInfoMsg(push));
  }
}
