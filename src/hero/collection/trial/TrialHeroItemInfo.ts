import { OtherHero } from '../../../social/information/OtherHero';

/** A hero whom the player tries for a while. */
export class TrialHeroItemInfo extends OtherHero {}
