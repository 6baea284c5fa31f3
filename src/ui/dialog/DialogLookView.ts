import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { onInk, onPicture } from '../kit/look';

/** What somebody says. */
export interface DialogLine {
  name: string;
  /** Of a hero or a head. */
  photo: number;
  /** Styled. */
  text: string;
}

export const DialogLookSkin = {
  backRect: { is: 'Veil' },
  grpTalk: {
    is: 'Ink', left: 20, right: 20, bottom: 120, height: 250, touchable: false, parts: {
      imgFace: { is: 'Picture', left: 24, top: -50, width: 120, height: 120 },
      labName: { is: 'Label', ...onInk.heading, left: 164, top: 22 },
      labText: { is: 'Label', ...onInk.body, left: 30, right: 30, top: 90, lineGap: 10 },
      imgNext: { is: 'Picture', right: 20, bottom: 18, source: 'kit/arrow-right', scale: 0.7 },
    },
  },
  labGoOn: { is: 'Label', ...onPicture.note, midX: 0, bottom: 70, text: '点击继续', touchable: false },
} satisfies Parts;

/** A dialogue to be read again, line by line: a tap brings the next one, and the last one closes it. */
export class DialogLookView extends BaseWin<typeof DialogLookSkin> {
  static override skin: object = DialogLookSkin;
  private lines: readonly DialogLine[] = [];
  private current = 0;

  override open(lines: readonly DialogLine[]): void {
    super.open();
    this.lines = lines;
    this.current = -1;
    this.goOn();
  }

  override onTouchTap(): void {
    this.goOn();
  }

  private goOn() {
    const line = this.lines[++this.current], { imgFace, labName, labText } = this.ui;
    if (!line) return this.closeSelf();
    imgFace.source = PathUtil.getHeadImgPath(line.photo);
    labName.text = line.name;
    labText.runs = TextFlow(line.text);
  }
}
