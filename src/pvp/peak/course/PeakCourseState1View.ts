import type { cpfleaguechampion } from '../../../../build/types/messages';
import { clamp, type Parts, type RowKind } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { DateUtils } from '../../../framework/util/DateUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { DAY } from '../../../framework/util/seconds';
import { Stamp } from '../../../framework/util/timeStyles';
import { full } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakPart } from '../PeakPart';
import { LAST_DAY } from '../stageOf';
import { grouped } from '../versus';
import { auditionHead, courseTab } from './courseSkins';
import type { Round } from './PeakCourseItem';

type Day = cpfleaguechampion.S2c_rep_arrange;
type Versus = cpfleaguechampion.PeakVersus;

/** So many days begin with auditions. */
const AUDITIONS = 3;
const TAB = 98;
const LAYOUT = 3;
/** From that day on there is more to see in the lower bracket. */
const LOWER_FIRST = 6;

const skin = {
  self: { is: 'Self', ...full },
  scrDays: {
    is: 'Scroller', left: 16, right: 110, top: 6, height: 76, scrollsY: false, parts: {
      days: { is: 'TabBar', rowClass: 'ComTabTitleItem', rowSkin: courseTab, row: { gap: 8 } },
    },
  },
  ground: {
    is: 'Ink', left: 16, right: 16, top: 92, bottom: 10, hugs: true, parts: {
      gpTitle: auditionHead,
      scroll: { is: 'ListBox', left: 10, right: 10, bottom: 8, parts: { list: { is: 'List', reuse: false } } },
    },
  },
} satisfies Parts;

/** The rounds of one bracket on a day, the first one first. */
const roundsOf = (day: number, list: readonly Versus[] = [], isWin: boolean): Round[] => grouped(list, 'sheet').map((round) => (
  { day, isWin, arr: round.sort((a, b) => a.no! - b.no!).map((versus) => ({ ...versus, isWin })) }
));

const tabOfToday = () => Math.max(0, PeakHelper.getDay() - 1);

/** The course day by day: the timetable of the auditions, then the matches of the brackets. */
export class PeakCourseState1View extends PeakPart<typeof skin> {
  static override skin: object = skin;
  /** The season whose days are shown. */
  private start = 0;
  /** The tab of the day that runs, or ran last. */
  private today = 0;
  /** The list shows another day than before. */
  private isNew = true;

  protected override addEvents(): void {
    const { postCourse, postStateChage, postTop } = this.model;
    this.addEUIEvent(this.ui.days, 'selected', () => this.turn());
    this.observe(postCourse, (day: Day) => this.showRounds(day));
    this.observe(postStateChage, () => this.goOn());
    this.observe(postTop, () => this.start !== PeakHelper.sTime && this.showDays());
    this.showDays();
  }

  private showDays() {
    const { days } = this.ui, start = (this.start = PeakHelper.sTime);
    days.rows.replaceAll(Array.from({ length: LAST_DAY }, (_, i) => {
      const date = DateUtils.getFormatByTimeStamp(start + i * DAY, Stamp.MONTH_AND_DAY);
      return { title: StringUtils.format(i < AUDITIONS ? Lang.PLATFORM_PEAK_TAB1 : Lang.PLATFORM_PEAK_TAB2, date) };
    }));
    this.goTo(tabOfToday());
  }

  private goTo(tab: number) {
    const { scrDays, days } = this.ui;
    days.selectedIndex = this.today = tab;
    this.turn();
    TimerMgr.ins().setDelayFrame(LAYOUT, () => {
      scrDays.scrollX = clamp(TAB * days.selectedIndex, 0, Math.max(0, days.contentWidth - scrDays.width));
    }, this, []);
  }

  /** Who looks at the day that runs goes on to the next one with it. */
  private goOn() {
    const { today } = this, now = tabOfToday();
    if (now !== today && this.ui.days.selectedIndex === today) return this.goTo(now);
    this.today = now;
    this.load();
  }

  private get isAudition() {
    return this.ui.days.selectedIndex < AUDITIONS;
  }

  private turn() {
    const { gpTitle, scroll, list } = this.ui, { isAudition } = this;
    gpTitle.visible = isAudition;
    scroll.top = isAudition ? 38 : 6;
    list.arrange!.gap = isAudition ? 7 : 0;
    list.rows.replaceAll([]);
    this.isNew = true;
    this.load();
  }

  private load() {
    const day = this.ui.days.selectedIndex + 1;
    if (this.isAudition) this.fill(PeakHelper.getAuditionData([day]), 'PeakCourseState1Item');
    else this.ctrl.sendCourse(day);
  }

  private showRounds({ day, upper, lower }: Day) {
    if (day !== this.ui.days.selectedIndex + 1) return;
    const [up, low] = [roundsOf(day, upper, true), roundsOf(day, lower, false)];
    this.fill(day < LOWER_FIRST ? [...up, ...low] : [...low, ...up], 'PeakCourseItem');
  }

  /** What changes while the player looks stays where it is. */
  private fill(rows: readonly unknown[], rowClass: RowKind) {
    const { scroll, list } = this.ui;
    if (this.isNew) EuiUtils.stopTo0(scroll);
    EuiUtils.setList(list, rows, rowClass, !this.isNew);
    this.isNew = false;
  }
}
