/*
 * Shows the matches of the last days and narrows them by three bars and a word. ask resets the
 * bars and requests the matches; load takes them from the model when they arrive and offers the
 * days found in them. A change of a bar runs filter, which works from all and stores its outcome
 * in current, and a search by word then looks through current. The numbers of the order bar must
 * match the keys of orders.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full, small } from '../../ui/kit/look';
import type { CommonSelectBar } from '../../ui/select/CommonSelectBar';
import type { SelectRow } from '../../ui/select/SelectRow';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Hall, type Match } from './AppointFightModel';

/** A choice: 0 for all, or for no order of its own. */
interface Choice extends SelectRow {
  readonly value: number;
}

const BELOW = 2;
const bar = { is: 'CommonSelectBar', top: 18, width: 212 } as const;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 12, bottom: 10, parts: {
      input: { is: 'InputBox', left: 18, right: 182, top: 74, prompt: '输入玩家名字' },
      btnSearch: { is: 'BlueButton', ...small, right: 18, top: 74, label: '搜索' },
      scroll: {
        is: 'ListBox', left: 6, right: 6, top: 152, bottom: 16, parts: { list: { is: 'List', rowClass: 'AppointFightVideoItem', column: { gap: 10 } } },
      },
      barKind: { ...bar, left: 18 }, barDay: { ...bar, midX: 0 }, barOrder: { ...bar, right: 18 },
    },
  },
} satisfies Parts;

/**
 * The day as text serves as the key for grouping and comparing, so two times on one date count as
 * the same day whatever the hour.
 */
const dayOf = ({ OtherHall: { get_time } }: Match) => DateUtils.getFormatByTimeStamp(get_time, Stamp.DATE);

/** By the number of their choice. */
const orders: Readonly<Record<number, (a: Match['OtherHall'], b: Match['OtherHall']) => number>> = {
  // Newest first, the order of choice 0. Choices 1 and 3 put the larger count first, 2 and 4 the
  // smaller.
  0: (a, b) => b.get_time - a.get_time,
  1: (a, b) => b.collect_cnt - a.collect_cnt,
  2: (a, b) => a.collect_cnt - b.collect_cnt,
  3: (a, b) => b.review_cnt - a.review_cnt,
  4: (a, b) => a.review_cnt - b.review_cnt,
};

/** The matches of the last days, by kind, day and order; and whose name has a word in it. */
export class AppointFightVideoView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * The matches as they came from the model; filter starts from here each time, so loosening a bar
   * brings matches back.
   */
  private all: readonly Match[] = [];
  /**
   * What the bars have left of all. A search reads it but doesn't store its own outcome, so a
   * second word is looked for in the same matches as the first.
   */
  private current: readonly Match[] = [];

  override onAdded(): void {
    const { barKind, barDay, barOrder, btnSearch } = this.ui;
    for (const one of [barKind, barDay, barOrder]) one.setClickCallBackFun({ dic: BELOW, callBack: () => this.filter() });
    this.addTouchEvent(btnSearch, () => this.search());
    // News of Hall.HALL starts over with a new request for the videos; any other type is taken as
    // the sign that they can be loaded.
    this.observe(AppointFightModel.ins().hallInfoFinish, (type?: number) => (type === Hall.HALL ? this.ask() : this.load()));
    this.ask();
  }

  /** Begins with all of them. */
  private ask() {
    const { barKind, barDay, barOrder } = this.ui, { APPOINT_FIGHT_SORT3: usual, APPOINT_FIGHT_SORT4: four } = Lang;
    const kinds = Object.entries(Conf.LaunchBattleType).map(([type, { LaunchName: lab }]) => ({ lab, value: Number(type) }));
    const ways = [usual, four, Lang.APPOINT_FIGHT_SORT5, Lang.APPOINT_FIGHT_SORT6, Lang.APPOINT_FIGHT_SORT7];
    this.offer(barKind, [{ lab: Lang.APPOINT_FIGHT_SORT1, value: 0 }, ...kinds]);
    this.offer(barDay, [{ lab: Lang.APPOINT_FIGHT_SORT2, value: 0 }]);
    // The position in ways becomes the value that filter looks up in orders, so a new label needs
    // a sort rule under the same number.
    this.offer(barOrder, ways.map((lab, value) => ({ lab, value })));
    AppointFightCtrl.ins().getHallInfo(Hall.VIDEOS);
  }

  private offer(one: CommonSelectBar, choices: readonly Choice[]) {
    one.setData(choices);
    one.selectIndex(0);
  }

  private load() {
    this.all = AppointFightModel.ins().getHallInfoByType(Hall.VIDEOS);
    this.current = this.all;
    const days = new Map<string, number>();
    // Keeps one time for each day, that of its first match. Two matches on one date at 10:00 and
    // 18:00 make a single choice, whose value is the time of whichever comes first in the list.
    // The Map keeps the order of insertion, so the days are offered in the order of the matches.
    for (const match of this.all) if (!days.has(dayOf(match))) days.set(dayOf(match), match.OtherHall.get_time);
    this.offer(this.ui.barDay, [{ lab: Lang.APPOINT_FIGHT_SORT2, value: 0 }, ...[...days].map(([lab, value]) => ({ lab, value }))]);
    this.ui.scroll.empty = Lang.APPOINT_FIGHT_TIPS24;
    this.list(this.all);
  }

  private filter() {
    const { barKind, barDay, barOrder, input } = this.ui;
    // A bar with nothing selected counts as 0, which lets every kind and day through and sorts by
    // newest.
    const [kind, day, order] = [barKind, barDay, barOrder].map((one) => (one.getSelectItem() as Choice | undefined)?.value ?? 0);
    const isWanted = (match: Match) =>
      (!kind || match.OtherHall.launch_type === kind) && (!day || dayOf(match) === DateUtils.getFormatByTimeStamp(day, Stamp.DATE));
    // filter returns a new array, so sorting it in place leaves the order of this.all alone.
    this.current = this.all.filter(isWanted).sort((a, b) => orders[order!]!(a.OtherHall, b.OtherHall));
    // The list no longer follows the typed word once a bar has changed, so the word is cleared.
    input.text = '';
    this.list(this.current);
  }

  private search() {
    const { text } = this.ui.input, hasName = ({ r_role, t_role }: Match) => r_role.name.includes(text) || t_role.name.includes(text);
    this.list(text ? this.current.filter(hasName) : this.all);
  }

  private list(matches: readonly Match[]) {
    this.fillList(this.ui.list, matches);
  }
}
