/*
 * Draws one tab of the list of draw kinds: icon, name and red dot. The row's data carries a
 * takeType, which picks the look from takeLooks and the red point number from reds. New data
 * repaints everything, while the two events repaint the dot alone.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onPicture } from '../../ui/kit/look';
import { type Take, takeLooks } from './takes';
import { TakeType } from './TavernConst';
import { TavernModel } from './TavernModel';

/** What the player has enough for, beside the free draws. */
const reds: Readonly<Record<number, number>> = { [TakeType.FRIENDSHIP]: 10502, [TakeType.ADVANCED]: 10504 };

const skin = {
  self: { is: 'Self', width: 212, height: 96, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  imgIcon: { is: 'Picture', left: 12, midY: -1, width: 62, height: 62, in: { selected: { scale: 1.12 } } },
  labName: { is: 'Label', ...onPicture.strong, left: 84, midY: -1, in: { selected: { colour: 0xfff2b8 } } },
  imgRed: { is: 'RedDot' },
} satisfies Parts<'selected'>;

/** Chooses a kind of draw. */
export class TavernBottomItem extends BaseItemRender<Take, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate, ...TavernModel.ins().on('REFRESH_TAVERN_MAIN'));
  }

  protected override dataChanged(): void {
    // A type without an entry in takeLooks gets an empty name and no picture instead of an error.
    const { imgIcon, labName } = this.ui, { name = '', icon = null } = takeLooks[this.data.takeType] ?? {};
    imgIcon.source = icon;
    labName.text = name;
    this.showRed();
  }

  private showRed() {
    const { takeType } = this.data;
    // Either reason lights the dot. Types missing from reds, such as BASIC, ask for red point 0,
    // so a new type that needs its own must be added there.
    this.ui.imgRed.visible = TavernModel.ins().hasFreeDraw(takeType) || RedPointModel.ins().getServerRP(reds[takeType] ?? 0);
  }
}
