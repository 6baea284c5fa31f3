import { type Parts, Widget } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { full, onInk } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 640, height: 250 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  grpArt: { is: 'Group', x: 132, y: 208, width: 0, height: 0, childrenTouchable: false, touchable: false },
  labName: { is: 'Label', ...onInk.title, left: 270, top: 72, touchable: false },
  labDesc: { is: 'Label', ...onInk.body, left: 270, top: 128, touchable: false },
  locked: { is: 'Locked', left: 270, bottom: 40, visible: false },
  imgRed: { is: 'RedDot', right: 8, top: 8, visible: false },
} satisfies Parts;

/** The way to a part of the relics. */
export class RelicEntryItem extends Widget<typeof skin> {
  static override skin: object = skin;

  set title(value: string) {
    this.ui.labName.text = value;
  }

  set desc(value: string) {
    this.ui.labDesc.text = value;
  }

  /** What stands beside the words: a skeleton. */
  set art(dbName: string) {
    const isTower = dbName.startsWith('sheng'), size = isTower ? 0.3 : 1;
    createDB({ dbName, ...(isTower && { aniName: 'loop' }) }, 0, isTower ? -70 : -6, this.ui.grpArt, size, size);
  }

  /** The function that opens it. */
  set gate(id: number) {
    this.ui.locked.show(id);
  }
}
