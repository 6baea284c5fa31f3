import { listWindow } from '../../ui/kit/listWindow';
import type { ListRow } from '../theme/ThemeListRow';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

const skin = listWindow('画卷目标', 900, 'ThemeListRow');

/** What the fields of a picture want. It closes when one of them is uncovered. */
export class NyPictureTaskView extends ThemeActBaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(rows: () => readonly ListRow[]): void {
    super.open();
    this.refreshOn(() => this.ui.list.rows.replaceAll(rows()), this._model.postNyPictureUi);
  }
}
