/*
 * Swaps skin and palette, while the inherited method still fills the two labels.
 */
import { ComAtrrRenderSkin } from '../../../ui/attr/attrSkins';
import { GodStarAtrrRender } from './GodStarAtrrRender';

/** The same on paper. */
export class GodStarAtrrRender2 extends GodStarAtrrRender {
  static override skin: object = ComAtrrRenderSkin;
  protected override readonly isDark = false;
}
