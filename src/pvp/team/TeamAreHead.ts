import type { teammatch } from '../../../build/types/messages';
import { BaseHeadView } from '../../ui/head/BaseHeadView';

/** The head of somebody who was in a match. */
export class TeamAreHead extends BaseHeadView {
  protected override dataChanged(): void {
    const { photo, grade, frame } = this.data as teammatch.Lineup;
    this.setPlayerInfo(photo, grade, frame, false);
  }
}
