import { call } from '../../../framework/event/features';
import { FightUIView } from '../../../battle/view/hud/FightUIView';

/** Around the boss that a guild has put a price on: all its members share his life. */
export class GuildBountyFightUIView extends FightUIView {
  override init(): void {
    super.init();
    const { hurtLabGroup, labLayers } = this.ui;
    hurtLabGroup.visible = true;
    this.showBossHurt(0);
    if (this.shared !== undefined) labLayers.removeSelf();
  }

  /** Who leaves would lose the attempt. */
  override onRunFight(): void {
    super.onRunFight();
    this.ui.btnPause.visible = false;
  }

  protected override lifeOfEnemy(): number {
    return this.shared ?? super.lifeOfEnemy();
  }

  /** From 0 to 1. */
  private get shared(): number | undefined {
    const percent: number | undefined = call('GuildBountyModel.getCurHpPercent');
    return percent === undefined ? undefined : percent / 100;
  }
}
