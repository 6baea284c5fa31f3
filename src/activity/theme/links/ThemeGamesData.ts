/*
 * Keeps the last body of message 4745, registered under 168. ThemeGamesAsker derives the tab for
 * its questions from it, so each new body replaces the old.
 */
import type { musicgame } from '../../../../build/types/messages';
import { post } from '../../../framework/event/marks';
import { ThemeFestivalsData } from './ThemeFestivalsData';

/** What an event knows of the small games. */
export class ThemeGamesData extends ThemeFestivalsData {
  musicMainData: musicgame.S2c_ui | undefined;

  constructor() {
    super();
    this.takes(this.postMusicGame, { 168: 4745 });
  }

  @post
  postMusicGame(body: musicgame.S2c_ui): void {
    this.musicMainData = body;
  }
}
