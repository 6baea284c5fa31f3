/*
 * Shows the matches that can be guessed on and how many guesses are left. News of the main info or
 * a reconnect leads to a new request, and its answer fills the list. The head also offers the way
 * to the player's past guesses. Without matches a note takes the place of the list.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onPicture } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import { stageNow } from './riseShown';

const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  labLeft: { is: 'Label', ...onPicture.strong, midX: 0, top: 158 },
  scroll: { is: 'ListBox', left: 16, right: 16, top: 196, bottom: 50, parts: { list: { is: 'List', rowClass: 'RiseGuessRow', column: { gap: 14 } } } },
  labHint: { is: 'Label', ...onPicture.note, midX: 0, bottom: 12 },
  none: { is: 'Paper', left: 16, right: 16, top: 160, height: 440, visible: false, parts: { empty: { is: 'EmptyNote' } } },
} satisfies Parts;

/** The matches of a stage on which players guess. */
export class RiseGuessPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = GuildRelicModel.ins();
    this.ui.labHint.text = Lang.RISE_GUESS_HINT;
    this.ui.empty.text = Lang.RISE_NO_BRACKET;
    this.refreshOn(this.refresh, ...model.on('GET_GUESS_MAIN_INFO_BACK'));
    this.refreshOn(this.ask, ...model.on('GET_MAIN_INFO_BACK'), ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  private ask() {
    // Hidden until the answer is in, so an old note does not claim meanwhile that there are no
    // matches.
    this.ui.none.visible = false;
    this.ui.head.show({ ...stageNow(), ways: [{ label: '记录', icon: 'book', go: () => Vopen('GuildRelicGuessView') }] });
    GuildRelicCtrl.ins().requestGuess();
  }

  private refresh() {
    // The defaults cover a model that holds no count or matches: it then reads as 0 guesses and an
    // empty list.
    const { guessMainInfo: { left_guness_cnt = 0, guness_info = [] }, getIsInPeakGuess: canGuess } = GuildRelicModel.ins();
    const { none, labLeft, list } = this.ui;
    none.visible = !guness_info.length;
    // The line above the list goes with the matches and would lie close to the note without them.
    labLeft.visible = !none.visible;
    // The number left matters just while guessing is open. Afterwards the words say that it is
    // over, whatever is left.
    labLeft.text = canGuess ? StringUtils.format(Lang.RISE_GUESSES, left_guness_cnt) : Lang.RISE_GUESS_OVER;
    this.fillList(list, guness_info);
  }
}
