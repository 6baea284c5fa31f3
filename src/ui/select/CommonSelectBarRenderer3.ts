/*
 * Colours a row by whether it is selected, and leaves `useState` aside.
 */
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonSelectBarRenderer } from './CommonSelectBarRenderer';
import { CommonSelectBarRendererSkin3 } from './selectSkins';

const CHOSEN = 0xffcb5b;

/** On ink; the chosen one is golden. */
export class CommonSelectBarRenderer3 extends CommonSelectBarRenderer {
  static override skin: object = CommonSelectBarRendererSkin3;

  protected override setTextColor(): void {
    this.colour = this.selected ? CHOSEN : ColorUtil.NEW_COMMON_WHITE;
  }

  /**
   * A selection can change without new data, so the colour is set here too; otherwise the row
   * chosen before would stay golden.
   */
  protected override invalidateState(): void {
    this.setTextColor();
  }
}
