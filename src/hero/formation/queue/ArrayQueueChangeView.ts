/*
 * Lets the player rearrange several teams in a window and reports the result in one event when the
 * button is tapped. `open` copies the teams into arrays by place, so the caller's arrays stay as
 * they were and closing in another way drops the changes. A first tap fills `picked`, a second one
 * of the same kind swaps, and `refresh` then rebuilds the rows from `teams` and empties `picked`.
 * Cells count places from 1, with 0 for the whole team, while the arrays count from 0.
 */
import type { Parts, RowTap } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { AssistFightHelp } from '../../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../../AssistFightModel';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { FightModel } from '../../../battle/flow/FightModel';
import { FightConst } from '../../../battle/sim/FightConst';
import { lineupScore } from '../../../records/lineupScore';
import type { OfferedHero } from '../OfferedHero';
import type { TeamPlace } from './QueueCell';
import type { TeamOrder, TeamsToOrder } from './TeamOrder';

/**
 * The assist's place follows those of the field, so `team[FIELD]` is the assist and `slice(0,
 * ASSIST)` takes the fighters and him.
 */
const { FIELD_MAX_NUM: FIELD, FIELD_POS_ASSIT: ASSIST } = FightConst;
/** What the frame takes besides its rows, and a row. */
const AROUND = 264;
const ROW = 94;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, title: '调整队伍', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 84 },
      list: { is: 'List', ...across, top: 130, rowClass: 'QueueCell', grid: { columns: 7, gap: 6, gapY: 10 } },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 34, label: '确 定' },
    },
  },
} satisfies Parts;

type Team = (OfferedHero | null)[];

/**
 * Leaves out the assist, so a team with nobody but an assist counts as empty.
 */
const fightersOf = (team: Team) => team.slice(0, FIELD).filter((hero) => hero !== null);

/** All teams one below the other: two heroes change places, or two whole teams. The line-up screen hears of it at the end. */
export class ArrayQueueChangeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** By place, the assist last. */
  private teams: Team[] = [];
  /**
   * Stays in place when teams are swapped: a line-up is then scored with the spirits and the rate
   * of its new position.
   */
  private displays: TeamsToOrder['display'] = [];
  private hasAssists = false;
  private canReplace = false;
  /** What was tapped first. */
  private picked: TeamPlace | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchList(this.ui.list, ({ item }: RowTap<TeamPlace>) => this.tapped(item));
    this.addTouchEvent(this.ui.btnSure, () => this.sure());
  }

  override open({ team, assists, display, replace = false }: TeamsToOrder): void {
    super.open();
    const hasPlace = display.some(({ battle_type }) => AssistFightHelp.canAssist(battle_type));
    // Assists are shown only if the caller passes them, at least one of the battles allows them,
    // and they are unlocked.
    Object.assign(this, { displays: display, canReplace: replace, hasAssists: !!assists && hasPlace && AssistFightModel.ins().isUnlocked });
    this.teams = team.map((entries, i) => {
      const heroAt = (pos: number) => entries.find((entry) => entry.pos === pos)?.bagHero ?? null;
      // Has a slot for every place, null where nobody stands. The assist's slot exists even when
      // it is not shown, so he moves along when whole teams change.
      return [...Array.from({ length: FIELD }, (_, place) => heroAt(place + 1)), assists?.[i]?.bagHero ?? null];
    });
    const { groupBg, list, labHint } = this.ui;
    // Two teams make 264 + 94 × 2 = 452.
    groupBg.height = AROUND + ROW * team.length;
    // One column more than the places shown, for the cell of the whole team; otherwise the rows of
    // the teams would shift against each other.
    list.arrange!.columns = this.hasAssists ? ASSIST + 1 : ASSIST;
    labHint.text = replace ? '点选两位英雄互换位置，点选两支队伍整队互换' : '点选两支队伍互换顺序';
    this.refresh();
  }

  private refresh() {
    const { list } = this.ui, places = this.hasAssists ? ASSIST : FIELD;
    this.picked = null;
    list.selectedIndex = -1;
    list.rows.replaceAll(this.teams.flatMap((heroes, team): TeamPlace[] => {
      const { oelflist, extra_scorerate } = this.displays[team] ?? {};
      const whole = { team, pos: 0, power: lineupScore(heroes, oelflist, extra_scorerate) };
      return [whole, ...heroes.slice(0, places).map((hero, i) => ({ team, pos: i + 1, hero }))];
    }));
  }

  private tapped(place: TeamPlace) {
    // Without `canReplace` a tap on a hero counts as a tap on his team.
    const { picked, ui: { list } } = this, isWhole = !place.pos || !this.canReplace;
    // A tap of the other kind starts anew: a hero after a whole team becomes the first pick. The
    // same cell tapped twice goes on to a swap with itself, which changes nothing and drops the
    // pick.
    if (!picked || !picked.pos !== isWhole) {
      this.picked = isWhole ? { team: place.team, pos: 0 } : place;
      list.selectedIndex = list.rows.items.findIndex(({ team, pos }) => team === place.team && pos === this.picked!.pos);
      return;
    }
    if (isWhole) this.swapTeams(picked.team, place.team);
    else this.swapHeroes(picked, place);
    this.refresh();
  }

  private swapTeams(a: number, b: number) {
    const { teams } = this;
    [teams[a], teams[b]] = [teams[b]!, teams[a]!];
  }

  /** Either of them may be nobody, but no team loses its last fighter. */
  private swapHeroes(a: TeamPlace, b: TeamPlace) {
    // Tried on copies, so that a refused swap leaves `this.teams` untouched.
    const teams = this.teams.map((team) => [...team]);
    teams[a.team]![a.pos - 1] = b.hero ?? null;
    teams[b.team]![b.pos - 1] = a.hero ?? null;
    // Compared with the state before, so a team that was empty already does not block a swap.
    if (teams.some((team, i) => !fightersOf(team).length && fightersOf(this.teams[i]!).length)) return Toast.popTip(Lang.ARRAY_QUEUE_TIP1);
    this.teams = teams;
  }

  private sure() {
    const { teams } = this;
    // New entries without figures; whoever hears the event has to make those. `teamNo` follows the
    // new order.
    const entryOf = (bagHero: OfferedHero, team: number) => ({ id: bagHero.Id, bagHero, no: bagHero.HeroNo, teamNo: team + 1 });
    // Empty places are left out but still count: [null, hero] gives one entry with `pos` 2.
    const order: TeamOrder = {
      teams: teams.map((heroes, team) => heroes.flatMap((hero, i) => (hero && i < FIELD ? { ...entryOf(hero, team), pos: i + 1 } : []))),
      assits: teams.map((heroes, team) => (heroes[FIELD] ? entryOf(heroes[FIELD], team) : null)),
    };
    FightModel.ins().dispatch('EVENT_QUEUE_CHANGE', order);
    this.closeSelf();
  }
}
