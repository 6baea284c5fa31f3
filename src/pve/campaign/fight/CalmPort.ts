import type { BaseEntity, HPChange } from '../../../battle/sim/entity/BaseEntity';
import { FightPort } from '../../../battle/view/FightPort';

const [STRUCK, FALLING] = [9, 30];

/** Of a battle in the background one sees the blows; no numbers rise from it, and nothing is heard. */
export class CalmPort extends FightPort {
  override floatHPMsg(entity: BaseEntity, value: number, { isInterval }: HPChange): void {
    if (value < 0 && !isInterval) this.strike(entity, STRUCK);
  }

  override onEntityDie(entity: BaseEntity): void {
    this.strike(entity, FALLING);
    this.view.onEntityDie(entity);
  }

  private strike(entity: BaseEntity, far: number) {
    this.view.bodies.of(entity)?.jolt.strike(far, 0.5);
  }

  override floatFontMsg(): void {}
  override setShakeType(): void {}
  override playVoice(): void {}
  override playSoundById(): void {}
}
