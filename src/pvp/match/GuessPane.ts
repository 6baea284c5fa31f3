/*
 * Puts together the two sides of a match, the panel for guessing and the chat from one record.
 * Everything but the chat is set anew with each showing; the chat is started only when its number
 * changes.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPicture } from '../../ui/kit/look';
import type { ContestGuess } from './ContestMatch';

const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  one: { is: 'GuessSide', left: 16, top: 158 },
  other: { is: 'GuessSide', right: 16, top: 158, isRight: true },
  labVs: { is: 'Label', ...onPicture.title, size: 40, midX: 0, top: 206, text: 'VS', touchable: false },
  btnWatch: { is: 'IconButton', midX: 0, top: 196, width: 72, height: 88, icon: 'icon/funcicons/play.png', label: '观看' },
  panel: { is: 'CmnGuess', midX: 0, top: 384, width: 688 },
  chat: { is: 'CmnGuessChat', midX: 0, width: 688, top: 602, bottom: 12 },
} satisfies Parts;

/** The match on which players guess, and what they say of it. */
export class GuessPane extends BaseView<typeof skin> {
  static override skin: object = skin;
  private watch: ContestGuess['watch'];
  /**
   * No chat has begun yet.
   */
  private chatType = -1;

  show(record: ContestGuess): void {
    const { head, one, other, labVs, btnWatch, panel, chat } = this.ui, { teams, winner, watch, guess, chat: type, chatWays = [] } = record;
    // Only the first pair counts here; without one, both sides show as vacant.
    const [left, right] = teams[0] ?? [];
    this.watch = watch;
    head.show(record);
    // An open match must stay undefined: a bare comparison would mark both sides as losers. A
    // winner of 1 gives false here and true for the other.
    one.show(left, winner === undefined ? undefined : winner === 0);
    other.show(right, winner === undefined ? undefined : winner === 1);
    btnWatch.visible = !!watch;
    labVs.visible = !watch;
    // The names go in only when both sides are known.
    panel.setData({ ...guess, ...(left && right && { lName: left.Name, rName: right.Name }) });
    // A repeated record leaves the running chat and its buttons alone, so this has to stay behind
    // all the other steps.
    if (type === this.chatType) return;
    this.chatType = type;
    chat.initChat(type);
    chat.setBtn(chatWays);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnWatch, () => this.watch?.());
  }

  /** The chat begins anew with its next showing. */
  protected override leftStage(): void {
    super.leftStage();
    this.chatType = -1;
  }
}
