import { AIComponent } from './AIComponent';

/** In the idle battle nobody casts rage skills. */
export class IdleAlComponent extends AIComponent {
  override canRunRageSkill(): boolean {
    return false;
  }
}
