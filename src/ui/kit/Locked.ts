import { type Parts, Widget } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { full, onInk } from './look';

const skin = {
  self: { is: 'Self', height: 32, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/money' },
  grpWords: {
    is: 'Group', left: 9, right: 11, midY: 0, row: { gap: 5, alignY: 'middle' }, parts: {
      imgLock: { is: 'Picture', width: 17, height: 20, source: 'kit/lock' },
      label: { is: 'Label', ...onInk.body, size: 20, bold: true },
    },
  },
} satisfies Parts;

/** Says that something is still closed, and until when: "12级", "第一章". */
export class Locked extends Widget<typeof skin> {
  static override skin: object = skin;

  get text() {
    return this.ui.label.text;
  }
  set text(value: string) {
    const { label } = this.ui;
    label.text = value;
    label.inLayout = !!value;
  }

  /** Stands there while that function is closed; 0 is always open. */
  show(func = 0): void {
    this.visible = !!func && !ActivateUtils.checkIsOpen(func);
    if (this.visible) this.text = ActivateUtils.getCondition(func);
  }
}
