import { type Parts, Row } from '../../engine';
import { onPaper, rowBack } from './look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 84 },
  imgBack: rowBack,
  label: { is: 'Label', ...onPaper.body, left: 30, midY: 0 },
} satisfies Parts;

/** A row that shows a line of text, its data. */
export class TextRow extends Row<string, typeof skin> {
  static override skin: object = skin;
}
