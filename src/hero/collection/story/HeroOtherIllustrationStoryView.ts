import { HeroIllustrationStoryView } from './HeroIllustrationStoryView';

/** The same where he can't show himself as a god. */
export class HeroOtherIllustrationStoryView extends HeroIllustrationStoryView {
  protected override readonly hasGodForm = false;
}
