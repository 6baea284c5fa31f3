/*
 * Puts the ShareSignBoard into a framed window over a veil; it adds no logic of its own, so all
 * that happens with the days is up to the board.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: { is: 'WinFrame', midX: 0, midY: 0, width: 688, height: 870, title: '同乐签到', parts: { board: { is: 'ShareSignBoard', midX: 0, top: 90 } } },
} satisfies Parts;

/** The same days, for who has just come in. */
export class YearSignShareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
}
