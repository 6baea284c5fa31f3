import type { Group } from '../../engine';
import { asking } from '../../battle/sim/data/above';
import type { DisplayRecord, OwnHero, StartRecord } from '../../battle/sim/data/StartRecord';
import { FightConst } from '../../battle/sim/FightConst';
import { FightView } from '../../battle/view/FightView';

/** A battle of heroes that nobody owns, in any group. */
export class SeedFightView extends FightView {
  /** The second at which the picture stands still; 0 for none. */
  stillAt = 0;
  private isStill = false;

  constructor(
    parent: Group | null, start: StartRecord, display?: DisplayRecord,
    private readonly heroes: readonly OwnHero[] = [], place = parent,
  ) {
    super(place, start, display);
  }

  override open(start: StartRecord, display?: DisplayRecord, _heroes?: readonly OwnHero[], _place?: Group): void {
    super.open(start, display);
  }

  protected override loadAllHeroComplete(): void {
    super.loadAllHeroComplete();
    for (let i = 0; i < 60 * this.stillAt; i++) this.pass(FightConst.FRAME_INTERVAL);
    this.isStill = this.stillAt > 0;
  }

  protected override pass(ms: number): void {
    if (!this.isStill) super.pass(ms);
  }

  protected override makeBattle() {
    const heroInfo = (id: number | string) => this.heroes.find(({ Id }) => `${Id}` === `${id}`);
    return asking({ heroInfo, roleName: () => '' }, () => super.makeBattle());
  }
}
