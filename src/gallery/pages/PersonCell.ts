/*
 * Shows a painting and a caption, both made from the one string that is the row's data.
 */
import { type Parts, Row } from '../../engine';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 124, height: 200 },
  back: { is: 'Inset', width: 124, height: 174 },
  imgPerson: { is: 'Picture', width: 124, height: 174 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, bottom: 0 },
} satisfies Parts;

/** Somebody with his name below. */
export class PersonCell extends Row<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    this.ui.imgPerson.source = `icon/paint/${this.data}.png`;
    // Cuts at the first hyphen, so "a-b-c" reads "a", while the picture's path keeps the whole
    // string.
    this.ui.labName.text = this.data.replace(/-.*/, '');
  }
}
