/*
 * Lists the player's guesses. `open` asks for the records, and the answer is sorted and turned by
 * `rowOf` into the row format shared with other contests, with the match itself added for
 * `PeakMyGuessItem`.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { RoleHelper } from '../../../role/RoleHelper';
import { listWindow } from '../../../ui/kit/listWindow';
import { Contest } from '../../contest/championRecords';
import { PeakWinBase } from '../PeakWinBase';
import type { PeakGuessRow } from './PeakMyGuessItem';

type Record = cpfleaguechampion.PeakGuessRecord;

const skin = listWindow('', 900, 'PeakMyGuessItem');

/** The matches on which the player has guessed, the newest first. */
export class PeakMyGuessView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'peak_tit7_png';

  override initUI(): void {
    super.initUI();
    this.hideBtnClose();
  }

  override open(): void {
    super.open();
    // Observed before the request goes out, so that the answer finds the window listening. An
    // answer without records counts as an empty list.
    this.observe(this.model.postMyGuess, (records: readonly Record[] = []) => this.refView(records));
    this.ctrl.sendMyGues();
  }

  private refView(records: readonly Record[]) {
    // A match is dated by its first bout; without one it counts as 0 and sinks to the end.
    const { scroll, list } = this.ui, timeOf = ({ versus: { bList = [] } }: Record) => bList[0]?.time ?? 0;
    scroll.empty = `${Lang.NOT_DATA}\n在竞猜页支持一方，猜中有奖`;
    EuiUtils.setListPlayRun(list, records.toSorted((a, b) => timeOf(b) - timeOf(a)).map(rowOf));
  }
}

/**
 * An empty side of a match gets the text for a bye instead of a name.
 */
const nameOf = (player: cpfleaguechampion.MatchPlayer | undefined) =>
  player ? RoleHelper.serAndName(player.srvname, player.name) : Lang.ROUND_EMPTY;

/**
 * Runs after the sorting, so `Index` is the place in the list as shown. `State`, `Round` and the
 * battle ids get fixed values, since the replay is opened from `versus`.
 */
function rowOf({ versus, vote, wins }: Record, Index: number): PeakGuessRow {
  const { left, right, result } = versus;
  return {
    versus, Index, Type: Contest.PEAK, Winner: result, Guess: vote, Coin: wins, State: 0, Round: 0, Fid: undefined, Fids: [],
    Name1: nameOf(left), Photo1: left?.photo ?? '', Frame1: left?.frame,
    Name2: nameOf(right), Photo2: right?.photo ?? '', Frame2: right?.frame,
  };
}
