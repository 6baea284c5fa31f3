import { AIComponent } from './AIComponent';

/** Only walks and looks whether he is dead: in the opening story commands cast the skills. */
export class NoSkillAlComponent extends AIComponent {
  override canRunRageSkill(): boolean {
    return false;
  }

  override gotoRunSkill(): void {
    this._entity.stopMove();
  }
}
