/*
 * Puts the ShareSignBoard on an event page: the view sets the title and words and asks for the
 * data, while the board listens to the model by itself.
 */
import type { Parts } from '../../engine';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import { Lang } from '../../framework/config/Lang';

const skin = eventPage({ board: { is: 'ShareSignBoard', midX: 0, midY: 0 } } satisfies Parts);

/** Seven days that are signed, and shared with others. */
export class SignShareView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    this.ui.actImg.text = Lang.FESTIVAL_SHARE_WORDS;
    // Only the time needs a refresh here.
    this.refreshOn(this.updateTime, this._model.postSignMainBack);
    this.sentViewUiMsg();
  }
}
