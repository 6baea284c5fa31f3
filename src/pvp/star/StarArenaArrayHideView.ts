/*
 * Three check boxes that act as one choice of the team to hide. They start from the teams that the
 * model holds as hidden, and ticking one clears the others. Whoever holds this part has to ask
 * checkCnt first and call saveHide only after a yes, since saveHide sends whatever is ticked, even
 * nothing.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { StarArenaCtrl } from './StarArenaCtrl';
import { StarArenaModel } from './StarArenaModel';

const box = { is: 'InkCheck', width: 210 } as const;

const skin = {
  self: { is: 'Self', width: 244, height: 216 },
  imgBack: { is: 'Ink', ...full, alpha: 0.9 },
  grpBoxes: { is: 'Group', midX: 0, midY: 0, column: { gap: 4 }, parts: { box1: box, box2: box, box3: box } },
} satisfies Parts;

/** Which team of the defence others don't see: one of the three. */
export class StarArenaArrayHideView extends Widget<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    const { hide = [] } = StarArenaModel.ins().mainUI ?? {};
    this.boxes.forEach((one, i) => {
      Object.assign(one, { label: StringUtils.format(Lang.STAR_ARENA_HIDE, i + 1), selected: hide.includes(i + 1) });
      // Listening starts after the box has its first state, so setting that state can't run
      // choose.
      one.on('change', () => this.choose(i), this);
    });
  }

  private get boxes() {
    const { box1, box2, box3 } = this.ui;
    return [box1, box2, box3];
  }

  /** Another team takes the place of the one before. */
  private choose(chosen: number) {
    // Unticking changes no other box, so for a while no team may be ticked; checkCnt refuses that.
    // With box 1 ticked, ticking box 3 (chosen is 2) leaves false, false, true, which hidden turns
    // into [3].
    if (this.boxes[chosen]!.selected) this.boxes.forEach((one, i) => (one.selected = i === chosen));
  }

  private get hidden(): number[] {
    return this.boxes.flatMap(({ selected }, i) => (selected ? [i + 1] : []));
  }

  /** Is a team hidden? Otherwise it says what is missing. */
  checkCnt(): boolean {
    if (this.hidden.length) return true;
    Toast.popTip(Lang.STAR_ARENA_HIDE_NONE);
    return false;
  }

  saveHide(): void {
    StarArenaCtrl.ins().sendSetHideMsg(this.hidden);
  }
}
