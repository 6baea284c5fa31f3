/*
 * Fills the top tab of the peak contest from one server answer. The view starts to observe
 * postTop, asks for the data, and refView then redraws everything from the message: the eight
 * places, the text of the day, the countdown and the player's own standing. Places that nobody
 * holds get null, so a shorter list clears what was there. The limits and bands come from the
 * LeagueChampionCnf config.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Span } from '../../../framework/util/timeStyles';
import { utilHooks } from '../../../framework/util/utilHooks';
import { Vopen } from '../../../framework/view/ViewMgr';
import { full, onInk, onPaper, onPicture } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakTabBase } from '../PeakTabBase';

const REWARDS = 1;
const way = { is: 'IconButton', width: 84, height: 108 } as const;
const figure = { is: 'PeakTopItem', top: 32 } as const;
const head = { is: 'PeakTopRole' } as const;

/**
 * The three figures stand in steps of 228 with the winner in the middle: second at 12, first at
 * 240, third at 468. Places 4 to 8 share the row of heads below.
 */
const skin = {
  self: { is: 'Self', ...full },
  head: {
    is: 'Ink', left: 16, right: 16, top: 14, height: 132, parts: {
      lblDay: { is: 'Label', ...onInk.title, size: 32, letterGap: 1, left: 24, top: 26 },
      lblTime: { is: 'Label', ...onInk.body, size: 22, left: 24, top: 76 },
      grpWays: {
        is: 'Group', right: 14, midY: 0, row: { gap: 4 }, parts: {
          btnRank: { ...way, icon: 'icon/funcicons/rank.png', label: '排行' },
          btnShop: { ...way, icon: 'icon/funcicons/shop.png', label: '商店' },
          btnRew: { ...way, icon: 'icon/funcicons/gift.png', label: '奖励' },
        },
      },
    },
  },
  grpBest: {
    is: 'Group', midX: 0, midY: 10, width: 700, height: 712, parts: {
      lblTitle: { is: 'Label', ...onPicture.title, size: 30, midX: 0, top: 0, text: '上届八强' },
      top2: { ...figure, x: 12 }, top3: { ...figure, x: 468 }, top1: { ...figure, x: 240 },
      grpHeads: {
        is: 'Ink', left: 0, right: 0, bottom: 0, height: 178, parts: {
          row: { is: 'Group', midX: 0, midY: 0, row: { gap: 6 }, parts: { top4: head, top5: head, top6: head, top7: head, top8: head } },
        },
      },
    },
  },
  grpOwn: {
    is: 'Card', left: 16, right: 16, bottom: 16, height: 118, parts: {
      lblBest: { is: 'Label', ...onPaper.heading, left: 26, top: 22 },
      lblArena: { is: 'Label', ...onPaper.strong, right: 26, top: 24 },
      lblLimit: { is: 'Label', ...onPaper.note, left: 26, bottom: 20 },
    },
  },
} satisfies Parts;

/**
 * Indexed by day. Entry 0 also serves while the contest is closed, so getDay has to stay within 0
 * to 7 while it is open.
 */
const DAYS = [
  'PLATFORM_PEAK_DAY0', 'PLATFORM_PEAK_DAY1', 'PLATFORM_PEAK_DAY2', 'PLATFORM_PEAK_DAY3', 'PLATFORM_PEAK_DAY4', 'PLATFORM_PEAK_DAY5',
  'PLATFORM_PEAK_DAY6', 'PLATFORM_PEAK_DAY7',
] as const;

/** The best of the last season, the day, and where the player stands. */
export class PeakTopView extends PeakTabBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { btnRank, btnShop, btnRew } = this.ui;
    // Observed before sendTop, so that the answer finds a listener.
    this.observe(this.model.postTop, (main) => this.refView(main));
    this.addTouchEvent(btnRank, () => Vopen('PeakRankView'));
    this.addTouchEvent(btnShop, () => Vopen('CloudTopShopView'));
    this.addTouchEvent(btnRew, () => Vopen('PeakRewardView', REWARDS));
    this.ctrl.sendTop();
  }

  private refView({ stime, etime, myTop = 0, myArena = 0, topest = [] }: cpfleaguechampion.S2c_main) {
    const { top1, top2, top3, top4, top5, top6, top7, top8, lblDay, lblTime, lblBest, lblArena, lblLimit } = this.ui;
    // toSorted makes a new array and leaves the message in its order. A missing rank counts as 0
    // and comes first.
    const best = topest.toSorted((a, b) => (a.rank ?? 0) - (b.rank ?? 0)), { rankLimit } = Conf.LeagueChampionCnf;
    // A slot takes its number from its own position and its player from the same position in the
    // sorted list. With five players, slots 6 to 8 get null.
    [top1, top2, top3, top4, top5, top6, top7, top8].forEach((slot, i) => {
      slot.setRank(i + 1);
      slot.data = best[i] ?? null;
    });
    // The start belongs to the contest and the end does not: at exactly etime it counts as closed.
    const now = utilHooks.serverTime(), isOpen = stime <= now && now < etime;
    lblDay.runs = TextFlow(Lang[DAYS[isOpen ? PeakHelper.getDay() : 0]!]);
    showTimeLeft(lblTime, isOpen ? etime : stime, { words: isOpen ? Lang.PLATFORM_PEAK6 : Lang.PLATFORM_PEAK5, style: Span.TWO_UNITS });
    lblBest.text = bestPlace(myTop);
    // Both bounds are needed, since 0 stands for no place. With a limit of 32, place 32 is shown
    // and 33 reads as not qualified.
    lblArena.text = myArena > 0 && myArena <= rankLimit ? StringUtils.format(Lang.PLATFORM_PEAK7, myArena) : Lang.PLATFORM_PEAK8;
    lblLimit.text = StringUtils.format(Lang.PLATFORM_PEAK9, rankLimit);
  }
}

/** "历史最佳：16强", and of the very best their place. */
function bestPlace(top: number): string {
  // Needs rankName in falling order, because findLast then gives the narrowest band that still
  // holds the place. With bands from 32 down to 4, place 17 gives 32 and place 4 gives 4. Place 3
  // lies below the last band and is told as a place, while 33 finds no band. Place 0 would fit a
  // band, so the next line rules it out.
  const { rankName } = Conf.LeagueChampionCnf, band = rankName.findLast((from) => top <= from);
  if (!top || band === undefined) return Lang.PLATFORM_PEAK2;
  const isNamed = top >= rankName.at(-1)!;
  const name = isNamed ? StringUtils.format(Lang.PLATFORM_PEAK3, band) : StringUtils.format(Lang.PLATFORM_PEAK4, top);
  return StringUtils.format(Lang.PLATFORM_PEAK1, name);
}
