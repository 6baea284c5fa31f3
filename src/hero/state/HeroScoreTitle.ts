/*
 * Shows a hero's power as a rolling number. initView compares the hero with the one shown last:
 * the same hero rolls to the new figure, another gets his at once.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 380, height: 78 },
  imgBack: { is: 'Picture', ...full, source: 'kit/head' },
  line: {
    is: 'Group', midX: 0, midY: -2, row: { gap: 12, alignY: 'middle' }, parts: {
      labScore: { is: 'Label', ...onInk.strong, colour: onInk.title.colour, text: '战力' },
      rollScore: { is: 'RollNumber' },
    },
  },
} satisfies Parts;

/** The power of a hero. It runs up when he gains some. */
export class HeroScoreTitle extends BaseView<typeof skin> {
  static override skin: object = skin;
  private heroId = 0;

  initView({ Id, Score }: Pick<HeroItemInfo, 'Id' | 'Score'>): void {
    const { rollScore } = this.ui;
    // From 1000 to 1200 under the same Id it rolls; a missing Score counts as 0.
    if (Id === this.heroId) rollScore.rollTo(Score || 0);
    else rollScore.value = Score || 0;
    this.heroId = Id;
  }
}
