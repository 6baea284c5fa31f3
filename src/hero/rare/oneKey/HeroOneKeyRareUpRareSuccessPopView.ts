import { HeroRareUpRareSuccessPopView } from '../HeroRareUpRareSuccessPopView';
import { FIRST_RANK } from './OneKeyChoice';

/** The same for a hero who was lifted over many ranks. */
export class HeroOneKeyRareUpRareSuccessPopView extends HeroRareUpRareSuccessPopView {
  protected override rareBefore(): number {
    return FIRST_RANK;
  }
}
