import { type Parts, Widget } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { full, onInk } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 664, height: 474 },
  grpHall: {
    is: 'Group', ...full, clip: 'box', childrenTouchable: false, parts: {
      imgHall: { is: 'Picture', midX: 0, top: 0 },
      grpArt: { is: 'Group', midX: 0, bottom: 142, width: 0, height: 0 },
    },
  },
  // Its lower part is shaded: the words stand before it.
  imgFrame: { is: 'Picture', ...full, source: 'kit/card-frame' },
  grpWords: {
    is: 'Group', left: 5, right: 5, bottom: 5, height: 108, childrenTouchable: false, parts: {
      imgWords: { is: 'Picture', ...full, source: 'kit/ink' },
      labName: { is: 'Label', ...onInk.title, size: 30, midX: 0, top: 16 },
      labDesc: { is: 'Label', ...onInk.note, midX: 0, top: 64 },
      locked: { is: 'Locked', midX: 0, top: 62, visible: false },
    },
  },
  imgRed: { is: 'RedDot', right: -4, top: -4, visible: false },
} satisfies Parts;

/** It floats; the others stand. */
const TOWER = 'shengxuzhidian_kaichang2';
const TOWER_FOOT = 190;
/** How high the picture of a hall is, and the words before it. */
const HALL = 270;
const WORDS = 96;

/** The way to a part of the relics. */
export class RelicEntryItem extends Widget<typeof skin> {
  static override skin: object = skin;

  set title(value: string) {
    this.ui.labName.text = value;
  }

  set desc(value: string) {
    this.ui.labDesc.text = value;
  }

  /** The picture of the hall. */
  set hall(source: string) {
    this.ui.imgHall.source = source;
  }

  /** How large is what stands there? It is said before `art`. */
  size = 1;

  /** What stands there: a skeleton. */
  set art(dbName: string) {
    const { size, ui } = this, isTower = dbName === TOWER;
    createDB({ dbName, ...(isTower && { aniName: 'loop' }) }, 0, isTower ? -TOWER_FOOT * size : 0, ui.grpArt, size, size);
  }

  /** The function that opens it. */
  set gate(id: number) {
    const { locked, labDesc } = this.ui;
    locked.show(id);
    labDesc.visible = !locked.visible;
  }

  protected override resized(): void {
    super.resized();
    this.ui.imgHall.scale = (this.height - WORDS) / HALL;
  }
}
