import type { skypeak } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { PeakVideo } from './SkyPeakVideoItem';

const skin = listWindow('对战录像', 640, 'SkyPeakVideoItem', '比赛尚未开始');

/** The single fights of a match. */
export class SkyPeakVideoView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** `kind` says whose match it is: 1 the player's own, 2 one of others. */
  override open(match: skypeak.Match, _kind = 1): void {
    super.open();
    this.ui.list.rows.replaceAll((match.fids ?? []).map((_, index): PeakVideo => ({ match, index })));
  }
}
