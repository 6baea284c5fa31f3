/*
 * Draws a skill row for the hero selected in InformationModel, which has to be set before the row
 * is filled, and keeps the red mark off.
 */
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { InformationModel } from '../../../social/information/InformationModel';
import { HeroDetailSkillItem } from '../../state/HeroDetailSkillItem';

/** A skill of the hero who is looked at. */
export class OthersHeroDetailSkillItem extends HeroDetailSkillItem {
  protected override get hero(): HeroItemInfo | undefined {
    return InformationModel.ins().currentHeroInfo;
  }

  protected override get isRed(): boolean {
    return false;
  }
}
