/*
 * Shows one attribute of the tree on a dark ground and plays a flash over itself when SpiritModel
 * raises PLAY_TREE_ATTR_EFF.
 */
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { onInk } from '../../ui/kit/look';
import { ComAtrrRender } from '../../ui/attr/ComAtrrRender';
import { SpiritModel } from '../spirit/SpiritModel';

const skin = {
  self: { is: 'Self', width: 340, height: 44 },
  imgAttr: { is: 'Picture', left: 10, midY: 0, width: 32, height: 32 },
  labName: { is: 'Label', ...onInk.body, left: 52, midY: 0 },
  labValue: { is: 'Label', ...onInk.strong, left: 122, midY: 0 },
} satisfies Parts;

/** An attribute that the tree gives; it flashes when it has grown. */
export class SpiritTreeAtrrRender extends ComAtrrRender {
  static override skin: object = skin;
  protected override readonly isDark = true;

  protected override addEvents(): void {
    super.addEvents();
    // The event names no attribute, so one signal makes all the rows that listen flash together,
    // whichever value has grown.
    SpiritModel.ins().onEv('PLAY_TREE_ATTR_EFF', this.flash, this);
  }

  private flash() {
    playOnce(this, { dbName: 'fabaozhanlizhishuaxin', x: 110, y: 4 });
  }
}
