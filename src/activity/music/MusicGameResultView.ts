/*
 * Shows the score of a finished round and, if a bomb ended it with points, a line about that.
 * Closing it also closes the game window underneath, which brings the player back to the page.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose } from '../../framework/view/ViewMgr';
import { MusicGameResultSkin } from './MusicGameSkin';

const GROWS = 3;

/** What a round has brought. */
export class MusicGameResultView extends BaseWin<typeof MusicGameResultSkin> {
  static override skin: object = MusicGameResultSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = GROWS;
  override titNameSource = 'com1_tittle_success8_png';

  override open(score: number, isBomb = false): void {
    super.open();
    const { labScore, labBomb, imgTipsClose } = this.ui;
    labScore.text = StringUtils.format(Lang.MUSIC_GAME_TIP3, score);
    labBomb.text = Lang.MUSIC_GAME_TIP5;
    // Taken out of the layout as well as hidden, or the column would keep a gap for it and push
    // the score off centre.
    labBomb.visible = labBomb.inLayout = isBomb;
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    imgTipsClose.visible = true;
    this.showRewardTitle();
  }

  /**
   * The game window stays open behind the result until here and has no other use once the round is
   * over.
   */
  override close(): void {
    super.close();
    Vclose('MusicGamePlayView');
  }
}
