import type { fatetemple } from '../../../build/types/messages';
import type { HeroSkillDes } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';

/** The fate temples. */
export class FateTempleModel extends BaseModel {
  /** What players read of these skills; those without words are left out. */
  getSkillCfgs(skills: readonly number[]): HeroSkillDes[] {
    return skills.flatMap((skill) => Conf.HeroSkillDes[skill] ?? []);
  }

  /** Tells whoever shows the boxes what was in them. */
  boxesOpened(opened: fatetemple.S2c_open_boxes): void {
    this.dispatch('FATETEMPLE_BOXS_OPEN_SUC', opened);
  }
}
