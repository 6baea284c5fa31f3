import { ComCampCarRarTab1 } from './ComCampCarRarTab1';
import { ComCampCarRarTab2Skin } from './filterSkins';

/** The same sunken into paper. */
export class ComCampCarRarTab2 extends ComCampCarRarTab1 {
  static override skin: object = ComCampCarRarTab2Skin;
}
