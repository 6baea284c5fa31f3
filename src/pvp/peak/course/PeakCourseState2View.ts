/*
 * Shows the whole course under tabs: the first lists all auditions, the other two each show the
 * map of a bracket. At most one map exists at a time; turn swaps it when another bracket is chosen
 * and keeps it while the auditions are on show. A change of state reloads only what the chosen tab
 * shows. Scrolling waits a few frames, because it needs the sizes of the finished layout.
 */
import { clamp, type Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { full } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakPart } from '../PeakPart';
import { Played } from '../slots';
import { auditionHead } from './courseSkins';
import { PeakCourseMap1View } from './PeakCourseMap1View';
import { PeakCourseMap2View } from './PeakCourseMap2View';
import type { PeakCourseMapView } from './PeakCourseMapView';

const AUDITION_DAYS = [1, 2, 3];
/**
 * In the order of the tabs after the auditions: tab 1 takes index 0, tab 2 index 1, and tab 0
 * finds nothing, which is how turn knows the auditions.
 */
const MAPS = [PeakCourseMap1View, PeakCourseMap2View];
const LAYOUT = 3;

const skin = {
  self: { is: 'Self', ...full },
  parts: { is: 'InkTabs', left: 16, right: 110, top: 14 },
  ground: {
    is: 'Ink', left: 16, right: 16, top: 92, bottom: 10, parts: {
      gpList: {
        is: 'Group', ...full, parts: {
          gpTitle: auditionHead,
          scrList: {
            is: 'ListBox', left: 10, right: 10, top: 38, bottom: 8, parts: {
              list: { is: 'List', rowClass: 'PeakCourseState1Item', column: { gap: 7 } },
            },
          },
        },
      },
      scrMap: { is: 'Scroller', left: 6, right: 6, top: 6, bottom: 6, parts: { gpMap: { is: 'Group' } } },
    },
  },
} satisfies Parts;

/** The whole course: the auditions, and the maps of both brackets. */
export class PeakCourseState2View extends PeakPart<typeof skin> {
  static override skin: object = skin;
  private map: PeakCourseMapView | null = null;

  protected override addEvents(): void {
    const { parts } = this.ui;
    parts.items = Lang.PLATFORM_PEAK_TAB3.join('|');
    // From the fourth day on the upper bracket is opened first.
    parts.selectedIndex = PeakHelper.getDay() > AUDITION_DAYS.length ? 1 : 0;
    this.addTouchList(parts, () => this.turn());
    this.observe(this.model.postStateChage, () => this.load());
    this.turn();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.removeMap();
  }

  private turn() {
    const { parts, gpList, scrMap, gpMap } = this.ui, { selectedIndex: tab } = parts, Map = MAPS[tab - 1];
    gpList.visible = !Map;
    scrMap.visible = !!Map;
    // This also renews a map that is already there, so turn can stop below when its tab is tapped
    // again.
    this.load();
    if (!Map) return this.later(() => this.showRound());
    if (this.map instanceof Map) return;
    this.removeMap();
    // The old map's scrolling is halted before the place is reset, so that it does not carry over
    // to the new map.
    scrMap.halt();
    scrMap.scrollX = scrMap.scrollY = 0;
    this.map = gpMap.add(new Map());
    this.map.percentHeight = 100;
    this.map.refresh();
    this.later(() => {
      // The table gives a place for each day and bracket; a day without one starts at the left.
      // The place is held within the map: 700 in a map 1000 wide, seen through 600, becomes 400.
      const place = Conf.LeagueChampionArrange[PeakHelper.getDay()]?.ScrollVal[tab - 1] ?? 0;
      scrMap.scrollX = clamp(place, 0, Math.max(0, gpMap.contentWidth - scrMap.width));
    });
  }

  private load() {
    if (this.ui.parts.selectedIndex) this.map?.refresh();
    else this.ui.list.rows.replaceAll(PeakHelper.getAuditionData(AUDITION_DAYS, true));
  }

  /** Scrolls to the round that runs, or to the next one. */
  private showRound() {
    // When all rounds are over findIndex gives -1, which the next step turns into the first row.
    const { scrList, list } = this.ui, next = list.rows.items.findIndex(({ state }) => state !== Played.OVER);
    scrList.halt();
    scrList.scrollY = clamp(list.placeOf(Math.max(0, next)), 0, Math.max(0, list.contentHeight - scrList.height));
  }

  private later(then: () => void) {
    TimerMgr.ins().setDelayFrame(LAYOUT, then, this, []);
  }

  private removeMap() {
    this.map?.removeSelf();
    this.map = null;
  }
}
