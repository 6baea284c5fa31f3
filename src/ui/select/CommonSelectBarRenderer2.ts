/*
 * Keeps the text dark whatever `useState` says, by replacing only the colour step.
 */
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonSelectBarRenderer } from './CommonSelectBarRenderer';

/** Always dark. */
export class CommonSelectBarRenderer2 extends CommonSelectBarRenderer {
  protected override setTextColor(): void {
    this.colour = ColorUtil.NEW_COMMON_DARK;
  }
}
