/*
 * Draws one tab as an icon on an ink background. The icon comes from the tab's data, while the
 * background changes its picture through the skin's selected state, so selecting needs no code
 * here.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full } from '../../../ui/kit/look';
import type { StoryTab } from './eHeroIllustrationStoryTabType';

const skin = {
  self: { is: 'Self', width: 196, height: 60 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  imgIcon: { is: 'Picture', midX: 0, midY: -1, width: 120, height: 44 },
} satisfies Parts<'selected'>;

export class StoryTabItem extends BaseItemRender<StoryTab, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.imgIcon.source = this.data.iconRes;
  }
}
