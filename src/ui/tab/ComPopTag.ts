import { type Label, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ComPopTagSKin } from './tabSkins';

/** A small heading on a flag. */
export class ComPopTag extends Widget {
  static override skin: object = ComPopTagSKin;

  /** Takes styled text. */
  setName(text: string): void {
    this.part<Label>('label')!.runs = TextFlow(text);
  }
}
