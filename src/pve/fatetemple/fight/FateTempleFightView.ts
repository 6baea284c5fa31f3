import { call } from '../../../framework/event/features';
import { elapsed } from '../../../battle/sim/breakLimit';
import { FightView } from '../../../battle/view/FightView';
import { FateTempleFightUIView } from './FateTempleFightUIView';
import { FateTempleUICom } from './FateTempleUICom';

/** What the temple has said when it asked for the battle. */
export interface Param {
  readonly temple: number;
  readonly level: number;
  readonly canSkip?: boolean;
}

/** A battle of the fate temple: the faster it is won, the more it brings. */
export class FateTempleFightView extends FightView {
  static override readonly fightType = 40;
  static override readonly result = 'FateTempleFightResulView';
  static override readonly floatPanel = 'FateTempleReslutFloatPanel';
  private rating!: FateTempleUICom;

  get param(): Param {
    return (this._fightDisplay as { param?: Param }).param ?? { temple: 0, level: 0 };
  }

  protected override setFightUI() {
    const { temple, level, canSkip = true } = this.param, hud = new FateTempleFightUIView(this);
    hud.canSkip = canSkip;
    this.rating = hud.add(Object.assign(new FateTempleUICom(temple, level), { midX: 0, y: 250, visible: false }), 0);
    return hud;
  }

  protected override draw(ms: number): void {
    super.draw(ms);
    this.rating.onTime(elapsed(this.battle));
    this.rating.visible = true;
  }

  /** The letter that the battle has earned so far. */
  getCurRating(): string {
    return this.rating.grade;
  }

  protected override outcome() {
    const { temple, level } = this.param;
    return { ...super.outcome(), extData: { temple, elapse: elapsed(this.battle), level } };
  }

  override close(...args: unknown[]): void {
    call('FateTempleCtrl.getTempleInfo', this.param.temple);
    super.close(...args);
  }
}
