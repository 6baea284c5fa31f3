import type { BaseEntity } from '../entity/BaseEntity';
import { AIComponent } from './AIComponent';

/** In the opening story commands cast the skills, and say whom he goes for: else he stays where he is. */
export class NoSkillAlComponent extends AIComponent {
  override canRunRageSkill(): boolean {
    return false;
  }

  override gotoRunSkill(): void {
    this._entity.stopMove();
  }

  protected override getAITarget(): BaseEntity | null {
    const { _specAITarget: chosen } = this.info;
    return chosen && !chosen.info._isDied ? chosen : null;
  }
}
