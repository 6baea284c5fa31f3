/*
 * Draws the reward of one grade: a heart with the grade, how many lines were heard, the items, and
 * either a button or a word on why there is none. The row keeps no state of its own; it shows the
 * FavorTask it is given, and a touch on the button runs that task's take function.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper, rowBack, small } from '../../../ui/kit/look';

/** The reward of a grade. */
export interface FavorTask {
  grade: number;
  rewards: PropItemInfo[];
  isReached: boolean;
  isTaken: boolean;
  /** "2/3": how much the player has heard of what the hero says then. */
  heard: string;
  /**
   * Brought along by whoever builds the task, so the row need not know the hero or the request.
   */
  take: () => void;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 148 },
  imgBack: rowBack,
  imgHeart: { is: 'Picture', left: 16, midY: -14, width: 84, height: 76, source: 'img_haogan_heart_png' },
  labGrade: { is: 'Label', ...onPaper.heading, colour: 0xffffff, edge: 3, edgeColour: 0x8a1a2c, left: 16, width: 84, midY: -18, alignX: 'middle' },
  labHeard: { is: 'Label', ...onPaper.note, size: 20, left: 8, width: 100, bottom: 12, alignX: 'middle' },
  list: { is: 'List', rowClass: 'BasePropItem', left: 122, midY: 0, reuse: false, row: { gap: 10 } },
  btnTake: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '领 取' },
  labDone: { is: 'Label', ...onPaper.note, right: 40, midY: 0 },
} satisfies Parts;

export class FavorTaskItem extends BaseItemRender<FavorTask, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Looks up data at the moment of the touch, so a row that was filled again takes the reward it
    // shows now.
    this.addTouchEvent(this.ui.btnTake, () => this.data.take());
  }

  protected override dataChanged(): void {
    const { imgHeart, labGrade, labHeard, list, btnTake, labDone } = this.ui, { grade, rewards, isReached, isTaken, heard } = this.data;
    labGrade.text = `${grade}`;
    labHeard.text = StringUtils.format(Lang.FAVOR_HEARD, heard);
    labHeard.visible = isReached;
    imgHeart.greyed = !isReached;
    list.rows.replaceAll(rewards);
    // Button and red point go together and need a grade that is reached and not taken. In the
    // other two cases the label stands there: "taken" once it was fetched, "not yet" while the
    // grade is still ahead.
    btnTake.visible = btnTake.red = isReached && !isTaken;
    labDone.visible = !btnTake.visible;
    labDone.text = isTaken ? Lang.FAVOR_TAKEN : Lang.FAVOR_NOT_YET;
  }
}
