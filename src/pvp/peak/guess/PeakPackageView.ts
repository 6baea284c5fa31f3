/*
 * Shows the two prizes of a draw, a countdown to the next one and the names of those who won last.
 * initUI wires the touches, listens to postPackage and hands refreshOn the request that fetches
 * the data. Each answer ends in refView, which keeps the two reward ids for showPrize and fills
 * the label and both lists. When the countdown is over the same request goes out again.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { grid, type List, type Parts, row, type Touch } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { Span } from '../../../framework/util/timeStyles';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { across, full, onPaper } from '../../../ui/kit/look';
import { PeakWinBase } from '../PeakWinBase';

/** So many names of a prize are shown. */
const SHOWN = 6;
const BESIDE = 2;
const ROOM = 70;
const prize = { is: 'Picture', midX: 0, top: 14, width: 150, height: 150, touchable: true } as const;
const words = { is: 'Label', ...onPaper.strong, midX: 0, bottom: 14 } as const;
const board = { is: 'Inset', top: 84, width: 290, height: 214 } as const;
const names = { is: 'List', midX: 0 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 820, parts: {
      grpPrize1: { ...board, left: 30, parts: { img1: { ...prize, source: 'peak_fudai1_png' }, lblPrize1: { ...words, text: '福袋大奖' } } },
      grpPrize2: { ...board, right: 30, parts: { img2: { ...prize, source: 'peak_fudai2_png' }, lblPrize2: { ...words, text: '幸运奖' } } },
      lblTime: { is: 'Label', ...onPaper.strong, midX: 0, top: 314 },
      grpWinners: {
        is: 'Group', ...across, top: 356, bottom: 116, parts: {
          lblNoPlayer: { is: 'EmptyNote', ...full, text: '今天还没有开奖', visible: false },
          gpPlayer: {
            is: 'Group', ...full, visible: false, parts: {
              head1: { is: 'Heading', left: 0, right: 0, top: 0, text: '大奖得主' },
              list1: { ...names, rowClass: 'PeakPackageListItem', top: 44 },
              head2: { is: 'Heading', left: 0, right: 0, top: 150, text: '幸运奖得主' },
              list2: { ...names, rowClass: 'PeakPackageListItem2', top: 194 },
            },
          },
        },
      },
      lblTip: { is: 'PaperButton', midX: 0, bottom: 34, width: 260 },
    },
  },
} satisfies Parts;

/** The draw of lucky bags: what can be won, when, and who has won last. */
export class PeakPackageView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'peak_tit6_png';
  /**
   * By place: 0 is the big prize and 1 the lucky one. Both are 0 until the first answer has come,
   * and a tap on a prize then opens nothing.
   */
  private rewards: readonly number[] = [0, 0];

  override initUI(): void {
    super.initUI();
    const { lblTip, img1, img2 } = this.ui, { postPackage, pushPackage, postStateChage } = this.model;
    this.hideBtnClose();
    lblTip.label = Lang.PLATFORM_PEAK67;
    this.addTouchEvent(lblTip, () => Vopen('PeakPackageListView'));
    // The index of the image is also the index into rewards, so this array and the one that
    // refView builds must keep the same order.
    [img1, img2].forEach((image, i) => this.addTouchEvent(image, (touch) => this.showPrize(i, touch)));
    this.observe(postPackage, (bags) => this.refView(bags));
    this.refreshOn(() => this.ctrl.sendPackage(), pushPackage, postStateChage);
  }

  private showPrize(place: number, { stageX: x, stageY: y }: Touch) {
    const reward = this.rewards[place];
    // A reward of 0 means that there is nothing to tell, so no tips open. Otherwise they get the
    // point of the touch as their position.
    if (reward) Vopen('RewardItemTipsView', 0, { x, y }, PropType.getRewardList(reward), undefined, 2);
  }

  private refView({ nextTime, supList = [], norList = [], supReward = 0, norReward = 0 }: cpfleaguechampion.S2c_lucky_dog) {
    // One winner of either kind is enough: with no big winner and 3 lucky ones the names are
    // shown, and only two empty lists bring up the note.
    const { lblTime, lblNoPlayer, gpPlayer, list1, list2 } = this.ui, isDrawn = supList.length + norList.length > 0;
    this.rewards = [supReward, norReward];
    // The answer to the request in done comes back to this method with its own nextTime, which
    // starts the countdown anew.
    showTimeLeft(lblTime, nextTime, { words: Lang.PLATFORM_PEAK43, style: Span.SHORT_CLOCK, done: () => this.ctrl.sendPackage() });
    gpPlayer.visible = isDrawn;
    lblNoPlayer.visible = !isDrawn;
    this.showNames(list1, supList);
    this.showNames(list2, norList);
  }

  private showNames(list: List, all: readonly string[]) {
    // A single name gets a row of its own, since in a grid of two columns it would stand in the
    // left one. Two or more go in pairs.
    list.arrange = all.length > 1 ? grid({ columns: BESIDE, gap: ROOM, gapY: 0 }) : row({ gap: ROOM });
    // Names past the sixth are dropped without a sign: of 8 names the first 6 are shown, in three
    // lines of two.
    list.rows.replaceAll(all.slice(0, SHOWN));
  }
}
