import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { Match } from '../../ui/rank/Bracket';
import type { ContestMatch, ContestStage } from '../match/ContestMatch';
import { ChampionModel } from './ChampionModel';
import { Bout, type ChampionBattle, type ChampionGuess, type ChampionMatchMapData } from './championRecords';
import { contestOf } from './contestOf';

/** A match that can be seen: its first battle, and all where it has several. */
interface Fought {
  readonly fid: string;
  readonly fids: readonly string[];
}

type Standing = Pick<ChampionBattle, 'Open' | 'State' | 'Round' | 'Bout' | 'End'>;

/** Puts what the server says of a contest into the records of its panes; whichever contest it is. */
export class ChampionHelper {
  static getBoutName(bout: number): string {
    return [Lang.CHAMPION_STATE_0, Lang.CHAMPION_BOUT_STATE_1, Lang.CHAMPION_BOUT_STATE_2, Lang.CHAMPION_BOUT_STATE_3][bout] ?? '';
  }

  /** The stage, and how long what runs in it lasts. */
  static getStage(type: number, { Open, State, Round, Bout: bout, End: end }: Standing): ContestStage {
    if (!Open) return { title: Lang.CHAMPION_REST, words: `${Lang.CHAMPION_DISTANCE}：{0}`, end };
    return { title: ChampionModel.ins().getOpenState(type, State, Round), words: `${ChampionHelper.getBoutName(bout)}：{0}`, end };
  }

  /** The two who meet, and who has won. */
  static getMatch({ Vs1, Vs2, WinUid }: Pick<ChampionBattle, 'Vs1' | 'Vs2' | 'WinUid'>): Pick<ContestMatch, 'teams' | 'winner'> {
    return { teams: Vs1 || Vs2 ? [[Vs1, Vs2]] : [], ...(WinUid && { winner: Vs1?.Uid === WinUid ? 0 : 1 }) };
  }

  /** Shows a match, with all its battles one after the other. */
  static watch(type: number, { fid, fids }: Fought): void {
    const ctrl = FightCtrl.ins();
    if (fids.length > 1) ctrl.startPveRecord(fid, contestOf(type).fight, [{ fid, fids, hidePause: false, isCountDown: false }]);
    else ctrl.requestFightRecord2(fid);
  }

  /** Can the player stake on that match now? */
  static canGuess({ Open, Bout: bout, Vs1, Vs2, IsGuess }: ChampionGuess): boolean {
    return Open && bout === Bout.GUESS && !!Vs1 && !!Vs2 && !IsGuess;
  }

  /** The rounds of a part of the bracket. A match that is over can be watched: the next column knows its battle. */
  static getRounds({ Ginfo }: ChampionMatchMapData): (Match & Fought)[][] {
    return Ginfo.slice(0, -1).map(({ Rinfo }, column) => {
      return Array.from({ length: Math.ceil(Rinfo.length / 2) }, (_, i) => {
        const [one, other] = [Rinfo[2 * i], Rinfo[2 * i + 1]], { Fid: fid = '', Fids: fids = [] } = Ginfo[column + 1]!.Rinfo[i] ?? {};
        const winner = one?.IsWin === 1 ? 0 : other?.IsWin === 1 ? 1 : undefined;
        const names = [one?.Name ?? '', other?.Name ?? ''] as const;
        return { names, ...(winner !== undefined && { winner }), canWatch: !!fid, fid, fids };
      });
    });
  }

  static get mostStake(): number {
    return Conf.ChampionGuessData.MostStake;
  }
}
