/*
 * Shows the voice, story, camp and career of a hero in one row. The host calls `initView` with the
 * hero, a function that decides which camp to show and another that opens the story. The camp and
 * the story function are kept, because the touch handlers need them later.
 */
import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { round } from '../../state/gradeSkin';

const sign = { is: 'Picture', width: 60, height: 60, touchable: true } as const;

const skin = {
  self: { is: 'Self', height: 64, row: { gap: 10, alignY: 'middle' } },
  voiceTag: { is: 'HeroVoiceTag' },
  btnStory: { is: 'Button', skin: round('hero_round_story_png') },
  imgCamp: sign,
  imgCareer: sign,
} satisfies Parts;

/** Below the name of a hero: his voice, his story, his camp and his career. */
export class HeroIllustrationHead extends BaseView<typeof skin> {
  static override skin: object = skin;
  private camp = 0;
  private showStory: (() => void) | null = null;

  initView(hero: HeroItemInfo, campOf: (hero: HeroItemInfo) => number, showStory: () => void): void {
    const { voiceTag, imgCamp, imgCareer } = this.ui;
    // Kept so that the picture and the view opened by a tap on it agree on the camp.
    this.camp = campOf(hero);
    this.showStory = showStory;
    voiceTag.showHero(hero);
    imgCamp.source = `com_camp_${this.camp}_png`;
    // img_public_career_{1..4}_png
    imgCareer.source = `img_public_career_${hero.config?.Career}_png`;
  }

  protected override addEvents(): void {
    const { btnStory, imgCamp, imgCareer } = this.ui;
    // Looks up the function at the tap, so a later `initView` for another hero counts; before the
    // first one a tap does nothing.
    this.addTouchEvent(btnStory, () => this.showStory?.());
    this.addTouchEvent(imgCamp, ({ stageX: x, stageY: y }) => Vopen('HeroCampView', this.camp, { x, y }));
    this.addTouchEvent(imgCareer, ({ stageX: x, stageY: y }) => Vopen('HeroCareerView', { x, y }));
  }
}
