/*
 * Shows the three best of a finished contest as cards side by side, with the time of the next one
 * below. The skin is built from one template per rank, and showEnd finds the parts again by the
 * same numbered names. A subclass opens the window first and then calls showEnd with its data.
 */
import type { Parts, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onInk, onPicture } from '../../ui/kit/look';
import type { ChampionEndRank } from './championRecords';

const NAME = 22;
const FROM_ARENA = 3;

/**
 * Builds the card and the info group of one rank. The info begins 336 below the card's top, and
 * the card is 380 high, so the head overlaps its lower 44. The rank ends each part's name, and
 * showEnd relies on those names.
 */
const place = (rank: number, x: number, top: number) => ({
  [`grpCard${rank}`]: {
    is: 'Ink', x, top, width: 218, height: 380, parts: {
      [`grpMask${rank}`]: {
        is: 'Group', left: 8, right: 8, top: 8, bottom: 8, clip: 'box',
        parts: { [`imgCard${rank}`]: { is: 'Picture', midX: 0, bottom: -190, scale: 0.5 } },
      },
      [`imgRank${rank}`]: { is: 'Picture', midX: 0, top: -34, width: 92, height: 92, source: `icon_public_paiming_${rank}_png` },
    },
  },
  [`grpInfo${rank}`]: {
    is: 'Group', x, top: top + 336, width: 218, height: 140, parts: {
      [`comHead${rank}`]: { is: 'BaseHeadView', midX: 0, top: 0 },
      [`lblName${rank}`]: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, top: 98 },
    },
  },
});

/**
 * First place stands in the middle and 40 higher than the others. The columns are 237 apart, which
 * leaves 19 between cards of 218. The cast is needed because the computed part names are not known
 * to the type checker.
 */
const skin = {
  backRect: { is: 'Veil' },
  grpBody: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 760, parts: {
      ground: { is: 'Picture', ...full, source: 'kit/band', touchable: false },
      imgTitle: { is: 'Picture', midX: 0, top: 34 },
      ...place(2, 14, 200), ...place(1, 251, 160), ...place(3, 488, 200),
      lblTime: { is: 'Label', ...onInk.body, midX: 0, bottom: 28 },
    },
  },
} as unknown as Parts;

/** The first three of a contest that is over, and when the next one begins. */
export class EndRankWin extends BaseEuiView {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    // There is no close button; a touch on the veil closes the window.
    this.addTouchEvent(this.ui.backRect, () => this.closeSelf());
  }

  protected showEnd(title: string, Time: number, List: ChampionEndRank['List']): void {
    const { ui } = this;
    ui.imgTitle.source = title;
    ui.lblTime.text = StringUtils.format(Lang.CHAMPION_NEXT_OPEN, DateUtils.getFormatByTimeStamp(Time, Stamp.DATE_AND_TIME));
    for (const rank of [1, 2, 3]) {
      // Players are found by their Rank and not by their position, so the list may come in any
      // order or with a rank missing.
      const one = List.find(({ Rank }) => Rank === rank), head = ui[`comHead${rank}`], name = ui[`lblName${rank}`];
      // With fewer than three players the spare card and its info are hidden, and the rest of the
      // loop is skipped for them.
      for (const group of [ui[`grpCard${rank}`], ui[`grpInfo${rank}`]] as Visual[]) group.visible = !!one;
      if (!one) continue;
      ui[`imgCard${rank}`].source = PathUtil.getHeroCardImgPath(one.HeroNo ?? 0, one.FashionNo);
      head.setPlayerInfo(one.Photo, 0, one.Frame, false);
      head.setTouchHead(one.Uid, FROM_ARENA);
      name.text = RoleHelper.serAndName(one.SerName, one.Name);
      // The 210 keeps the name a little narrower than its column of 218.
      fitWords(name, NAME, 210, 30);
    }
  }
}
