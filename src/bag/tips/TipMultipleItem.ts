/*
 * Draws one row of the step list: its place, what it waits for, and a mark on the right if it is
 * taken or ready.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk, rowInk } from '../../ui/kit/look';

export interface Step {
  place: number;
  /** What it waits for, as styled text. */
  text: string;
  /** 1 taken, 3 it can be taken now. */
  state: number;
}

const skin = {
  self: { is: 'Self', width: 560, height: 52 },
  imgBack: rowInk,
  labPlace: { is: 'Label', ...onInk.strong, size: 22, left: 16, midY: 0 },
  labText: { is: 'Label', ...onInk.body, size: 22, left: 58, midY: 0 },
  labTaken: { is: 'Label', ...onInk.note, right: 16, midY: 0, text: '已使用' },
  labReady: { is: 'Label', ...onInk.good, size: 22, right: 16, midY: 0, text: '可使用' },
} satisfies Parts;

/** A step, and whether it was taken. */
export class TipMultipleItem extends BaseItemRender<Step, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labPlace, labText, labTaken, labReady } = this.ui;
    const { place, text, state } = this.data;
    labPlace.text = `${place}`;
    labText.runs = TextFlow(text);
    // Both marks share one spot, and the state lets at most one show; states such as 0 or 2 show
    // neither. Each value is set either way, so a row given another step keeps nothing of the last
    // one.
    labTaken.visible = state === 1;
    labReady.visible = state === 3;
    labText.alpha = state === 1 ? 0.6 : 1;
  }
}
