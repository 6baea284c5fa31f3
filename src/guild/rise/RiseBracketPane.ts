/*
 * Turns the flat list of places of a group into the columns of a bracket and shows them. The pane
 * requests a group, and the answer in the model brings the group_no, which is remembered for the
 * next request. Choosing a tab requests another group, and watching a match requests its battles
 * by the place its winner takes.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full } from '../../ui/kit/look';
import type { Match } from '../../ui/rank/Bracket';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import { stageNow } from './riseShown';

/** The first places of the columns that are fought in, and where their winners go. */
const COLUMNS = [0, 8, 12] as const;
/**
 * The index of the final's winner, after columns of 8, 4 and 2 places. Once a guild is set, the
 * list must reach this index, with empty places filled in as entries.
 */
const END = 14;
/**
 * Sent until an answer has brought a group. Real groups count from 1.
 */
const BEST = 0;

const skin = { self: { is: 'Self', ...full }, bracket: { is: 'BracketPane' } } satisfies Parts;

interface RiseMatch extends Match {
  /** The number of the place that its winner takes. */
  readonly to: number;
}

/** The matches of the group that shows. */
function roundsOf(): RiseMatch[][] {
  const places = GuildRelicModel.ins().riseInfoAry;
  if (!places.some(({ GuildId }) => GuildId)) return [];
  return COLUMNS.map((first, column) => {
    const next = COLUMNS[column + 1] ?? END;
    return Array.from({ length: (next - first) / 2 }, (_, i): RiseMatch => {
      // Neighbours meet, and their winner goes to the next column. In the first column match 1
      // pairs places 2 and 3, its winner stands at index 8 + 1 = 9, and "to" is 10 because it
      // counts from 1. While that place is empty the winner is left out.
      const [one, other] = [places[first + 2 * i]!, places[first + 2 * i + 1]!], winner = places[next + i]!.GuildId;
      return {
        names: [one.GuildName ?? '', other.GuildName ?? ''], to: next + i + 1, canWatch: !!one.GuildId && !!other.GuildId,
        ...(winner && { winner: winner === one.GuildId ? 0 : 1 }),
      };
    });
  });
}

/** Who meets whom, a group at a time. */
export class RiseBracketPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private group = BEST;

  override onAdded(): void {
    const model = GuildRelicModel.ins(), scene = GameSceneModel.ins();
    this.refreshOn(this.refresh, ...model.on('GET_RISE_INFO_BACK'));
    this.refreshOn(this.ask, ...model.on('GET_MAIN_INFO_BACK'), ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  private ask() {
    GuildRelicCtrl.ins().requestRise(this.group);
  }

  private refresh() {
    const { group_no } = GuildRelicModel.ins().riseMainInfo, ctrl = GuildRelicCtrl.ins();
    this.ui.bracket.visible = !!group_no;
    if (!group_no) return;
    this.group = group_no;
    this.ui.bracket.show({
      ...stageNow(), tabs: Lang.RISE_GROUPS, tab: group_no - 1, rounds: roundsOf(), empty: Lang.RISE_NO_BRACKET,
      // Tabs count from 0 and groups from 1. The cast holds because the matches come from
      // roundsOf.
      choose: (tab) => ctrl.requestRise(tab + 1), watch: (match) => ctrl.requestBattleList(group_no, (match as RiseMatch).to),
    });
  }
}
