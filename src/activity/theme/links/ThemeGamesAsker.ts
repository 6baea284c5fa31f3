import { Vopen } from '../../../framework/view/ViewMgr';
import { ThemeFestivalsAsker } from './ThemeFestivalsAsker';

/** Asks for the small games. */
export class ThemeGamesAsker extends ThemeFestivalsAsker {
  // The music game

  /** A round has ended, perhaps by a bomb. The result opens with the answer. */
  sendMusicGameScoreUp(score: number, is_bomb: boolean): void {
    this.send(4746, { ...this.tabOfData(this.model.musicMainData), score, is_bomb }, (body) => {
      this.onThemeViewBack(body);
      Vopen('MusicGameResultView', score, is_bomb);
    });
  }

  /** Takes what so many points bring. */
  sendMusicGameTake(at: number): void {
    this.send(4747, { ...this.tabOfData(this.model.musicMainData), at }, (body) => this.onThemeViewBack(body));
  }
}
