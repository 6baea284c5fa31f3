import { type Parts, type Run, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { onPicture } from '../kit/look';

const skin = { lblDesc: { is: 'Label', ...onPicture.note, alignX: 'middle' } } satisfies Parts;

/** Says that a tap beside the window closes it. */
export class ComClickBlankCloseView extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.childrenTouchable = false;
  }

  /** Says something else, as styled text. */
  setDesc(text: string | readonly Run[]): void {
    this.ui.lblDesc.runs = typeof text === 'string' ? TextFlow(text) : text;
  }

  protected override built(): void {
    this.setDesc(Lang.CLOSE_EMPTY_TIPS);
  }
}
