import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { rowBack } from '../../ui/kit/look';

const REACHED = 2;

const skin = {
  self: { is: 'Self', width: 280, height: 100 },
  imgBack: rowBack,
  mark: { is: 'TrackMark', midX: 0 },
} satisfies Parts;

/** A step of a track; the player has come to the second. */
export class SampleStep extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { mark } = this.ui;
    mark.text = this.data;
    mark.reached = this.data <= REACHED;
  }
}
