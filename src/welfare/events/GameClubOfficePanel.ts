import { GameClubVideoPanel } from './GameClubVideoPanel';

/** Those of the makers. */
export class GameClubOfficePanel extends GameClubVideoPanel {
  override readonly gameType: number = 14;
}
