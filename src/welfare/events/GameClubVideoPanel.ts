import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', ...full },
  note: { is: 'EmptyNote', midX: 0, midY: 0 },
} satisfies Parts;

/** Films of the game's club, by the type that the club knows them by. */
export class GameClubVideoPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  readonly gameType: number = 0;

  override onAdded(): void {
    this.ui.note.text = '还没有影片';
  }
}
