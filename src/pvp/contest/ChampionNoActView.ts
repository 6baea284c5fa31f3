import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 688, height: 120 },
  imgBack: { is: 'Ink', ...full },
  lblTime: { is: 'Label', ...onInk.heading, midX: 0, midY: 0 },
} satisfies Parts;

/** Stands in place of a contest that is not there yet. */
export class ChampionNoActView extends BaseView<typeof skin> {
  static override skin: object = skin;

  updateTime(text: string): void {
    this.ui.lblTime.text = text;
  }
}
