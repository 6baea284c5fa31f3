/*
 * Shows one small avatar in a frame whose rank goes from 2 to 4 while the row is selected; new
 * data changes nothing but the picture's path.
 */
import { type Parts, Row } from '../../engine';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 92, height: 92 },
  imgFace: { is: 'Picture', ...full },
  rim: { is: 'RankFrame', ...full, rank: 2, in: { selected: { rank: 4 } } },
} satisfies Parts<'selected'>;

/** The face of a hero, by its picture's number. */
export class FaceCell extends Row<{ icon: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    this.ui.imgFace.source = `icon/avatar/small/${this.data.icon}.png`;
  }
}
