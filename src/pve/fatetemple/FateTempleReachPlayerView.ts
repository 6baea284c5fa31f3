/*
 * Lists the players who have passed one level of a temple. `open` empties the list and asks for
 * them; the answer comes back through the model's `postPlayers` to `showPlayers`, which marks each
 * row by comparing it with all the others.
 */
import type { fatetemple } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { RecordRow } from '../../battle/passed/ComRecordInfo';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleModel } from './FateTempleModel';

const Mark = { FASTEST: 1, WEAKEST: 2, OTHER: 3 } as const;

const skin = listWindow('达成玩家', 860, 'ComRecordPassItem');

/** Who has passed a level. */
export class FateTempleReachPlayerView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(FateTempleModel.ins().postPlayers, this.showPlayers);
  }

  override open(temple: number, level: number): void {
    super.open();
    // Without this the players of the level looked at before would stand here until the answer
    // comes.
    this.ui.list.rows.replaceAll([]);
    FateTempleCtrl.ins().sendPlayers(temple, level);
  }

  private showPlayers(players: readonly fatetemple.Record[]) {
    // Equal values share a mark, and whoever is both fastest and weakest is marked as fastest.
    // With times 9 and 21, the 9 gets `FASTEST`.
    const fastest = Math.min(...players.map(({ elapse }) => elapse)), least = Math.min(...players.map(({ score }) => score));
    const mark = ({ elapse, score }: fatetemple.Record) =>
      elapse === fastest ? Mark.FASTEST : score === least ? Mark.WEAKEST : Mark.OTHER;
    this.ui.list.rows.replaceAll(players.map((one): RecordRow => ({ ...one, headframe: one.frame, type: mark(one) })));
  }
}
