import type { Group } from '../../engine';
import type { Battle } from '../../battle/sim/Battle';
import { asking } from '../../battle/sim/data/dataHooks';
import type { DisplayRecord, OwnHero, StartRecord } from '../../battle/sim/data/StartRecord';
import { FightConst } from '../../battle/sim/FightConst';
import { FightView } from '../../battle/view/FightView';

export type FightState = 'running' | 'won' | 'lost';

/** Which skills are cast. */
export type Tried = 'all' | 'common' | 'skill' | 'rage';

/** A battle of heroes that nobody owns, in any group. */
export class SeedFightView extends FightView {
  /** The second at which the picture stands still; 0 for none. */
  stillAt = 0;
  /** Is it skipped as soon as the fighters are there? */
  isSkipped = false;
  /** Told that it runs, and how it has ended. */
  came: (state: FightState) => void = () => {};
  private isStill = false;

  constructor(
    parent: Group | null, start: StartRecord, display?: DisplayRecord,
    private readonly heroes: readonly OwnHero[] = [], place = parent, private readonly tried: Tried = 'all',
  ) {
    super(place, start, display);
  }

  override open(start: StartRecord, display?: DisplayRecord, _heroes?: readonly OwnHero[], _place?: Group, _tried?: Tried): void {
    super.open(start, display);
  }

  protected override loadAllHeroComplete(): void {
    super.loadAllHeroComplete();
    if (this.isSkipped) this.skipFight();
    for (let i = 0; i < 60 * this.stillAt; i++) this.pass(FightConst.FRAME_INTERVAL);
    this.isStill = this.stillAt > 0;
  }

  protected override pass(ms: number): void {
    if (!this.isStill) super.pass(ms);
  }

  protected override makeBattle() {
    const heroInfo = (id: number | string) => this.heroes.find(({ Id }) => `${Id}` === `${id}`);
    const battle = asking({ heroInfo, roleName: () => '' }, () => super.makeBattle());
    if (this.tried !== 'all') only(battle, this.tried);
    return battle;
  }

  override onFightEnd(result: number): void {
    super.onFightEnd(result);
    this.came(result === 1 ? 'won' : 'lost');
  }

  protected override runFight(): void {
    super.runFight();
    this.came('running');
  }
}

/** Fighters cast nothing else. */
function only(battle: Battle, tried: Tried) {
  for (const { ai, info } of battle.entityMgr.getAllEntitysIncludeAssist()) {
    ai?.setTestCommonSkill(tried === 'common', info._ackMode);
    ai?.setTestSpecialSkill(tried === 'skill', info._ackMode);
    ai?.setTestRageSkill(tried === 'rage');
  }
}
