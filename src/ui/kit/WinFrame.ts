import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { arriveNow } from './arriveNow';
import { fitWords } from './fitWords';
import { full, onInk, onPicture } from './look';

const skin = {
  self: { is: 'Self', width: 660, height: 900 },
  imgShadow: { is: 'Picture', left: -14, right: -14, top: -8, bottom: -20, source: 'kit/shadow', alpha: 0.6, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/dialog' },
  imgHead: { is: 'Picture', midX: 0, top: -22, width: 420, height: 84, source: 'kit/head' },
  labTitle: { is: 'Label', ...onInk.title, midX: 0, top: -4 },
  imgTitle: { is: 'Picture', midX: 0, top: -10, height: 60 },
  btnClose: { is: 'CloseButton', right: -12, top: -16 },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: -52, visible: false },
} satisfies Parts;

/** The frame of a window over others: its part `groupBg`. It holds what the window shows and brings it in. */
export class WinFrame extends Widget<typeof skin> {
  static override skin: object = skin;

  get title() {
    return this.ui.labTitle.text;
  }
  set title(value: string) {
    this.ui.labTitle.text = value;
    fitWords(this.ui.labTitle, onInk.title.size, 320, 50);
  }

  setTitle(text: string): void {
    this.title = text;
  }

  protected override partsReady() {
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
  }

  protected override enteredStage() {
    super.enteredStage();
    arriveNow(this);
  }
}
