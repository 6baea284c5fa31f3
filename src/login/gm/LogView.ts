import { Log } from '../../framework/util/Log';
import { BaseWin } from '../../framework/view/BaseWin';
import { LogViewSkin } from './LogViewSkin';

/** What was logged of the login and of the battles. */
export class LogView extends BaseWin<typeof LogViewSkin> {
  static override skin: object = LogViewSkin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const battles = Object.entries(Log.fightLog).map(([type, text]) => `#${type}\n${text}`);
    this.ui.lblLog.text = [Log.loginText, ...battles].join('\n\n');
  }
}
