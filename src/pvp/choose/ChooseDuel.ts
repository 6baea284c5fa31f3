/*
 * Sets two player cards side by side and shows how far their match has come: nobody there,
 * waiting, ready to watch, or decided. One call with a Duel sets every changing part anew, so
 * nothing of the previous pair stays in sight. The cards show only when both players are known;
 * with one alone, the picture for an empty place stands there instead.
 */
import type { txranking } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';

const WON = 'img_benfuzhengbasai_shengli_png';
const LOST = 'img_benfuzhengbasai_shibai_png';

/**
 * Two cards of 336 in a width of 688 leave a gap of 16 between them. Top and bottom are both tied,
 * so each card takes the duel's height of 360.
 */
const card = { is: 'ChooseCard', top: 0, bottom: 0, width: 336 } as const;
const flag = { is: 'Picture', top: -4, touchable: false } as const;

const skin = {
  self: { is: 'Self', width: 688, height: 360 },
  left: { ...card, left: 0 },
  right: { ...card, right: 0 },
  imgLeftFlag: { ...flag, left: 240 },
  imgRightFlag: { ...flag, right: 12 },
  labVs: { is: 'Label', ...onPicture.title, size: 72, letterGap: 0, midX: 0, midY: -40, text: 'VS', touchable: false },
  btnWatch: { is: 'IconButton', midX: 0, midY: -30, icon: 'icon/funcicons/play.png', label: '观看' },
  imgEmpty: { is: 'Picture', midX: 0, midY: 0 },
} satisfies Parts;

export interface Duel {
  readonly left?: txranking.Player | undefined;
  readonly right?: txranking.Player | undefined;
  /** Where it is decided. */
  readonly isLeftWin?: boolean | undefined;
  /** Shows the battle, where there is one to see. */
  readonly watch?: (() => void) | undefined;
  /** The picture that stands there while one of them is missing. */
  readonly empty?: string;
  /** How their names are written. */
  readonly words?: string;
}

/** Two who meet, and who of them has won. */
export class ChooseDuel extends BaseView<typeof skin> {
  static override skin: object = skin;
  private watch: Duel['watch'];

  protected override addEvents(): void {
    // The listener reads the field at each tap, so a later show changes what the button does
    // without a new listener.
    this.addTouchEvent(this.ui.btnWatch, () => this.watch?.());
  }

  show({ left, right, isLeftWin, watch, empty = '', words }: Duel): void {
    // isLeftWin has three states: true, false, and undefined for a match not yet decided. Testing
    // it for truth alone would show a match without a result as lost by the left side.
    const { ui } = this, areThere = !!left && !!right, isOver = areThere && isLeftWin !== undefined;
    this.watch = watch;
    for (const part of [ui.left, ui.right]) part.visible = areThere;
    if (areThere) {
      ui.left.show(left, words);
      ui.right.show(right, words);
    }
    ui.imgEmpty.visible = !areThere;
    ui.imgEmpty.source = areThere ? null : empty || null;
    // The button and the VS share the middle, so exactly one of them shows while both players are
    // there.
    ui.btnWatch.visible = areThere && !!watch;
    ui.labVs.visible = areThere && !watch;
    ui.imgLeftFlag.visible = ui.imgRightFlag.visible = isOver;
    // While the match is undecided this picks LOST for the left, which is not seen because both
    // flags are hidden then.
    ui.imgLeftFlag.source = isLeftWin ? WON : LOST;
    ui.imgRightFlag.source = isLeftWin ? LOST : WON;
  }
}
