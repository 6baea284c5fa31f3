/*
 * Shows a task of the wish tree as one line, its words on the left and its progress on the right.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 320, height: 76 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labTask: { is: 'Label', ...onInk.body, size: 22, left: 18, midY: 0, maxWidth: 220 },
  labCount: { is: 'Label', ...onInk.strong, size: 22, right: 18, midY: 0 },
} satisfies Parts;

/** What brings one more wish today. */
export class WishTaskRow extends BaseItemRender<themeactivity.VowTask, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Passing the maximum counts as done too: 3 of 3 gives the tick, 2 of 3 the text 2/3.
    const { labTask, labCount } = this.ui, { Desc, CurProgress, MaxProgress } = this.data, isDone = CurProgress >= MaxProgress;
    labTask.text = Desc;
    labCount.text = isDone ? '✓' : `${CurProgress}/${MaxProgress}`;
    // Set in both cases, so that a row given another task doesn't keep the colour of a finished
    // one.
    labCount.colour = (isDone ? onInk.good : onInk.strong).colour;
  }
}
