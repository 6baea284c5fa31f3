/*
 * Fills the two-column page of the shared hero pane with what artsOf returns for the hero, one
 * DUPoItem row each. The base decides which hero that is and refills the list.
 */
import { artsOf } from '../../../hero/collection/others/placesOf';
import type { PotentialPlace } from '../../../hero/equip/potential/PotentialEqItem';
import type { OtherHero } from '../../../social/information/OtherHero';
import { DUHeroPane, sidesSkin } from './DUHeroPane';

/** What the hero of the dream has learnt. */
export class DUHeroPotentialPanel extends DUHeroPane<PotentialPlace> {
  static override skin: object = sidesSkin('DUPoItem');

  protected override places(hero: OtherHero): readonly PotentialPlace[] {
    return artsOf(hero);
  }
}
