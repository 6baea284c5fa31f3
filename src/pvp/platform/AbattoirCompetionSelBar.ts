/*
 * Gives the shared select bar its ink skin and leaves everything else inherited.
 */
import { CommonSelectBar } from '../../ui/select/CommonSelectBar';
import { CommonSelectBarInkSkin } from '../../ui/select/selectSkins';

/** Chooses a battlefield. */
export class AbattoirCompetionSelBar extends CommonSelectBar {
  constructor() {
    super(CommonSelectBarInkSkin);
  }
}
