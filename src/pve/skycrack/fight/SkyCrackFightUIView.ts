import { call } from '../../../framework/event/features';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Attr } from '../../../battle/sim/attributes';
import type { BaseEntity } from '../../../battle/sim/entity/BaseEntity';
import { FightUIView } from '../../../battle/view/hud/FightUIView';
import { SkyCrackFightBossBuff } from './SkyCrackFightBossBuff';

const BOSS = 2;
const STRIP_Y = 128;
const HURT_Y = 196;

/** Around a battle in a crack of the sky. Of a boss it tells what is on him, and what he has lost. */
export class SkyCrackFightUIView extends FightUIView {
  private strip: SkyCrackFightBossBuff | null = null;
  private target: BaseEntity | undefined;
  private hurt = 0;

  override init(): void {
    super.init();
    this.hurt = 0;
    this.target = this._fightView.battle.entityMgr.getBoss() ?? undefined;
    if (!this.isBoss || this.strip) return;
    this.strip = this.add(Object.assign(new SkyCrackFightBossBuff(), { midX: 0, y: STRIP_Y, visible: false }), 0);
    this.ui.hurtLabGroup.top = HURT_Y;
  }

  /** The map says whom the player meets; without it the battle shows it. */
  private get isBoss(): boolean {
    const [kind] = FightCtrl.ins().getParams(this._fightView.getFightType()) ?? [];
    return kind === undefined ? !!this.target : kind === BOSS;
  }

  override tick(ms: number): void {
    super.tick(ms);
    const { strip, target } = this;
    if (!strip || !target) return;
    strip.tick(ms, target);
    const { info } = target, hurt = info.getAttribute_f(Attr.MaxHp) - Math.max(0, info._com._curHp);
    if (hurt !== this.hurt) this.onDamageChange((this.hurt = hurt));
  }

  protected override checkCanSkipFight(): boolean {
    return (call('SkyCrackModel.canSkip', true) ?? true) && super.checkCanSkipFight();
  }
}
