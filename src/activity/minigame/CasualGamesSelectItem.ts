/*
 * Draws one row of the list of casual games and starts its game. The row gets a game as `data`;
 * dataChanged fills the labels from the word tables, from the number of levels that the mode has
 * and from the passed count kept on the device. A tap on the button hands the id on to
 * CasualGamesHelper.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { type CasualGame, CasualGamesHelper } from './CasualGamesHelper';
import { MixtureGameModel } from './MixtureGameModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 168 },
  imgBack: rowBack,
  imgIcon: { is: 'Picture', left: 22, midY: 0, width: 110, height: 110 },
  labName: { is: 'Label', ...onPaper.heading, left: 154, top: 18 },
  labNote: { is: 'Label', ...onPaper.note, left: 154, top: 56 },
  labPassed: { is: 'Label', ...onPaper.strong, size: 22, left: 154, bottom: 24 },
  btnPlay: { is: 'GoldButton', ...small, right: 18, bottom: 18, label: '开 始' },
} satisfies Parts;

/** A game to choose. */
export class CasualGamesSelectItem extends BaseItemRender<CasualGame, typeof skin> {
  static override skin: object = skin;

  static enterGame(game: unknown): void {
    void CasualGamesHelper.enterGame(game);
  }

  protected override addEvents(): void {
    // `data` is read at the tap, not now, so the button starts the game that the row holds then.
    this.addTouchEvent(this.ui.btnPlay, () => CasualGamesSelectItem.enterGame(this.data.id));
  }

  protected override dataChanged(): void {
    const { data: { id, mode }, ui: { imgIcon, labName, labNote, labPassed } } = this;
    const levels = Object.keys(CasualGamesHelper.levelsOf(mode)).length;
    // casual_game_{1,2}_png
    imgIcon.source = `casual_game_${mode}_png`;
    // `mode` counts from 1 and the word lists from 0: mode 2 reads entry 1. Without an entry the
    // label stays empty.
    labName.text = Lang.CASUAL_GAMES[mode - 1] ?? '';
    labNote.text = Lang.CASUAL_GAME_NOTE[mode - 1] ?? '';
    labPassed.text = StringUtils.format(Lang.CASUAL_GAME_LEVELS, MixtureGameModel.ins().passedOf(id), levels);
  }
}
