import { HeroPage } from '../../../hero/frame/heroPages';
import { DUWornPane } from './DUWornPane';

/** The gear of the hero of the dream. */
export class DUHeroEquipPanel extends DUWornPane {
  protected override readonly page = HeroPage.state;
}
