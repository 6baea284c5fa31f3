/*
 * Changes nothing but the skin; lock, greying and red points are inherited.
 */
import { paperTab } from '../../ui/kit/tabSkin';
import { HeroViewMainTab } from './HeroViewMainTab';

/** The same on paper. */
export class HeroViewMainTabItem extends HeroViewMainTab {
  static override skin: object = paperTab;
}
