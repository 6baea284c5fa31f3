import { type DialogLine, DialogLookView } from '../../ui/dialog/DialogLookView';

/** A dialogue of the wolf colony, by its number. */
export class WolfColonyDialogView extends DialogLookView {
  get TalkData(): Readonly<Record<number, readonly DialogLine[]>> {
    return {};
  }

  override open(talk: number | readonly DialogLine[]): void {
    super.open(typeof talk === 'number' ? (this.TalkData[talk] ?? []) : talk);
  }
}
