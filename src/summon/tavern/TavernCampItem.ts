/*
 * Draws one camp of the choosing list from a bare camp number, which serves both as part of the
 * picture's name and as the key of the camp's label.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 168, height: 190, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { selected: { source: 'kit/row-own' } } },
  imgCamp: { is: 'Picture', midX: 0, top: 24, width: 92, height: 92, in: { selected: { scale: 1.1 } } },
  labName: { is: 'Label', ...onPaper.heading, midX: 0, bottom: 18 },
} satisfies Parts<'selected'>;

/** One of the camps to choose from. */
export class TavernCampItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Data 3 gives com_camp_3_png, so each camp offered needs a picture named this way.
    this.ui.imgCamp.source = `com_camp_${this.data}_png`;
    this.ui.labName.text = HeroConfigsHelper.getCampName(this.data);
  }
}
