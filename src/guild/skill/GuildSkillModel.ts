import type { clubskill } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

/** How far the wheel of a career has come. */
export interface GuildSkillInfo {
  Career: number;
  /** Beyond the last one the wheel is complete. */
  Level: number;
  /** The node that is lit next; those before it are lit. */
  AttrLightPos: number;
  ResetNum: number;
  /** What has been spent on it. */
  AlrClubCash: number;
  AlrCash: number;
}

export class GuildSkillModel extends BaseModel {
  private readonly infos = new Map<number, GuildSkillInfo>();

  getAllSkill({ wheels = [] }: Partial<clubskill.S2c_all_career>): void {
    for (const wheel of wheels) this.keep(wheel);
    this.dispatch('REFRESH_ALL_SKILL_INFO');
  }

  updateSkill({ wheel }: clubskill.S2c_wheel): void {
    this.dispatch('UPDATE_SKILL_INFO', this.keep(wheel));
  }

  getCareerSkillInfo(career: number): GuildSkillInfo | undefined {
    return this.infos.get(career);
  }

  /** The lowest level of all careers; 0 while none is known. */
  getMinSkillLevel(): number {
    return this.infos.size ? Math.min(...[...this.infos.values()].map(({ Level }) => Level)) : 0;
  }

  private keep({ career, level, active, reset, clubCash, cash }: clubskill.Wheel) {
    const info: GuildSkillInfo = {
      Career: career, Level: level, AttrLightPos: active, ResetNum: reset, AlrClubCash: clubCash, AlrCash: cash,
    };
    this.infos.set(career, info);
    return info;
  }
}
