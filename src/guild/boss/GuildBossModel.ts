import type { club_hunt } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** The trial of the guild: three bosses a week who cannot fall. */
export class GuildBossModel extends BaseModel {
  /** Missing until it was asked for. The bosses stand in the order in which they come. */
  info: Partial<club_hunt.S2c_boss_ui> | undefined;

  @post
  setInfo(info: Partial<club_hunt.S2c_boss_ui>): void {
    this.info = { ...info, bosses: (info.bosses ?? []).toSorted((a, b) => a.opens - b.opens) };
  }
}
