import { HeroDetailSkillItem } from './HeroDetailSkillItem';

/** A skill that rises with the next levels. */
export class HeroDetailSkillItem4 extends HeroDetailSkillItem {}
