import { type Parts, Widget } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { fitWords } from './fitWords';
import { full, onInk } from './look';

const skin = {
  self: { is: 'Self', height: 84 },
  imgBack: { is: 'Picture', ...full, source: 'kit/wood-title' },
  labTitle: { is: 'Label', ...onInk.title, midX: 0, midY: -3 },
  imgTitle: { is: 'Picture', midX: 0, midY: -3 },
  btnHelp: { is: 'HelpButton', left: 20, midY: -3, visible: false },
} satisfies Parts;

/** The wooden strip above a window that fills the screen: its part `comTopView`. */
export class TopStrip extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.left = 0;
    this.right = 0;
    this.top = 0;
  }

  get title() {
    return this.ui.labTitle.text;
  }
  set title(value: string) {
    this.ui.labTitle.text = value;
    fitWords(this.ui.labTitle, onInk.title.size, 300, 60);
  }

  /** The picture of a title in place of its words. */
  setTitScoure(source: string): void {
    this.ui.imgTitle.source = source;
  }

  /** The rules that its help button opens; 0 for none. */
  setHelpId(rule: number): void {
    for (let at = this.parent; at; at = at.parent) if (at instanceof BaseWin) return at.setBtnHelp(rule);
  }
}
