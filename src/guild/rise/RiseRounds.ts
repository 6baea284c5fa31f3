/*
 * Puts the score of a match above the list of its battles, both taken from the same rounds that
 * show receives.
 */
import type { cclubleague } from '../../../build/types/messages';
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { full } from '../../ui/kit/look';
import { type Club, winsOf } from './riseShown';

const skin = {
  self: { is: 'Self', ...full },
  versus: { is: 'RiseVersus', left: 0, right: 0, top: 0 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 156, bottom: 0, parts: { list: { is: 'List', rowClass: 'RiseRoundRow', column: { gap: 10 } } } },
} satisfies Parts;

/** A match of two guilds with its battles. Before it begins they are those who will fight. */
export class RiseRounds extends Widget<typeof skin> {
  static override skin: object = skin;

  show(clubs: readonly (Club | undefined)[], rounds: readonly cclubleague.Round[], isOver: boolean): void {
    const { versus, scroll, list } = this.ui, wins = winsOf(rounds);
    // Who wins a battle stays on, so the winner of the last one has won the match. There are wins
    // only if some round has a fid, which is why at(-1) can't be empty here.
    versus.show(clubs[0], clubs[1], wins, isOver && wins ? (rounds.at(-1)!.left_info?.is_suc ? 0 : 1) : undefined);
    scroll.empty = Lang.RISE_SOON;
    list.rows.replaceAll(rounds);
  }
}
