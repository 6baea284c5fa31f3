/*
 * Runs the tab of predictions: either the closed panel, or the topics in pages with a line that
 * counts down to the next change. enter() looks at the clock and asks for data; the reply goes
 * through fill(), which builds the topics, redraws the page and restarts the countdown. A choice
 * or a taken reward does not touch the rows but makes the view ask again.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { DAY } from '../../../framework/util/seconds';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { Span } from '../../../framework/util/timeStyles';
import { utilHooks } from '../../../framework/util/utilHooks';
import { full, onInk } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakChat, PeakTabBase } from '../PeakTabBase';
import { type Topic, topicsOf } from './topics';

/**
 * With three on a page this reaches six topics; a seventh would not be shown.
 */
const PAGES = 2;
const ON_PAGE = 3;

const arrow = { is: 'InkButton', midY: -8, width: 56, height: 96 } as const;

const skin = {
  self: { is: 'Self', ...full },
  gpOpening: {
    is: 'Group', ...full, parts: {
      head: {
        is: 'Ink', left: 16, right: 16, top: 12, height: 66, parts: {
          labState: { is: 'Label', ...onInk.strong, left: 22, midY: 0 }, labTime: { is: 'Label', ...onInk.body, right: 22, midY: 0 },
        },
      },
      paper: {
        is: 'Paper', left: 16, right: 16, top: 88, height: 640, parts: {
          list: { is: 'List', left: 40, right: 40, top: 16, rowClass: 'PeakPredictionItem', reuse: false, column: { gap: 10 } },
          imgPrev: { ...arrow, left: -12, icon: 'kit/arrow-left' },
          imgNext: { ...arrow, right: -12, icon: 'kit/arrow-right' },
        },
      },
      chat: { is: 'CmnGuessChat', left: 16, right: 16, top: 740, bottom: 10 },
    },
  },
  closing: { is: 'PeakClosing', visible: false },
} satisfies Parts;

/** What the player expects of the season: which heroes will fight, and who will win. */
export class PeakPredictionView extends PeakTabBase<typeof skin> {
  static override skin: object = skin;
  protected override readonly chatType = PeakChat.PREDICTION;
  /**
   * Counts from 1, so turn() and the slice subtract one.
   */
  private page = 1;
  private topics: readonly Topic[] = [];

  override onAdded(): void {
    super.onAdded();
    const { imgPrev, imgNext } = this.ui, { postTop, postPrediction, postChooseSuc, postGetRatingRew } = this.model;
    this.page = 1;
    this.addTouchEvent(imgPrev, () => this.turn(-1));
    this.addTouchEvent(imgNext, () => this.turn(1));
    this.observe(postPrediction, (told: Partial<cpfleaguechampion.S2c_predict>) => this.fill(told));
    this.observe(postChooseSuc, () => this.getData());
    this.observe(postGetRatingRew, () => this.getData());
    // They may open while the player looks, and after each part of the day more of their answers are known.
    this.observe(postTop, () => this.enter());
    // Follows the observers, so that the reply to its request finds them in place.
    this.enter();
  }

  protected override getData(): void {
    this.ctrl.sendPrediction();
  }

  /** From noon of the first day of the brackets to the end of the season. */
  private get isOpen() {
    return PeakHelper.isInTime && utilHooks.serverTime() >= PeakHelper.sTime + PeakHelper.predictionSec;
  }

  private enter() {
    this.showOpen();
    // While closed nothing is requested. postTop leads back here, and the first call after the
    // opening asks for the data.
    if (this.isOpen) this.getData();
    else this.ui.closing.awaits(PeakHelper.predictionSec, Lang.PEAK_PREDICTION_CLOSED);
  }

  private showOpen() {
    const { gpOpening, closing } = this.ui;
    gpOpening.visible = this.isOpen;
    closing.visible = !this.isOpen;
  }

  private fill(told: Partial<cpfleaguechampion.S2c_predict>) {
    this.topics = topicsOf(told);
    // Judged by the clock once more, as time has passed since the request.
    this.showOpen();
    // A turn by 0 refills the list and keeps the page, so a reply after a choice does not throw
    // the player back to the first.
    this.turn(0);
    this.refTime();
  }

  private turn(by: number) {
    // Wraps at both ends. PAGES is added because % keeps a minus sign: from page 1 back gives (0 -
    // 1 + 2) % 2 + 1 = 2, and from page 2 on gives (1 + 1 + 2) % 2 + 1 = 1.
    this.page = ((this.page - 1 + by + PAGES) % PAGES) + 1;
    this.ui.list.rows.replaceAll(this.topics.slice((this.page - 1) * ON_PAGE, this.page * ON_PAGE));
  }

  /** Until when they can be made today, or from when on again. */
  private refTime() {
    const { labState, labTime } = this.ui, { PredStartTime, PredEndTime } = Conf.LeagueChampionCnf, second = DateUtils.getDayLeftSec();
    const runs = second >= PredStartTime && second < PredEndTime;
    // With a start at 43200 and an end at 64800: at 39600 it is 43200, an hour away; at 43200 it
    // is the end, six hours away; at 64800 it is 43200 + 86400, the start of tomorrow, 18 hours
    // away.
    const until = runs ? PredEndTime : PredStartTime + (second < PredStartTime ? 0 : DAY);
    labState.text = runs ? Lang.PLATFORM_PEAK85 : Lang.PLATFORM_PEAK86;
    const words = runs ? Lang.PLATFORM_PEAK83 : Lang.PLATFORM_PEAK84;
    // Server time less `second` is the start of the day, which makes `until` a moment in server
    // time. `done` calls this method again, so the line goes on to the next span by itself.
    showTimeLeft(labTime, utilHooks.serverTime() - second + until, { words, style: Span.DAYS_OR_CLOCK, done: () => this.refTime() });
  }
}
