import { CommonSelectBarRenderer } from './CommonSelectBarRenderer';

/** A row of the bag's filter, in the colour of its skin. */
export class CommonBagSelectBarRenderer extends CommonSelectBarRenderer {
  protected override setTextColor(): void {}
}
