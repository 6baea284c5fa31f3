import type { hero_weeks } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** Knows whose weeks they are, and how far the player has come in them. */
export class HeroWeeksModel extends BaseModel {
  info: hero_weeks.S2c_hero_weeks_ui | undefined;

  @post
  postInfo(info: hero_weeks.S2c_hero_weeks_ui): void {
    this.info = info;
  }
}
