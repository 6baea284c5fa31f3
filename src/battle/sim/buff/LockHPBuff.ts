import { clamp } from '../../../engine/core/clamp';
import { Attr } from '../attributes';
import { HeldBuff } from './HeldBuff';
import { holdIn } from './holdIn';

const CEILING = 1;
const PERCENT = 1;

/** Keeps the hit points below a ceiling or above a floor: [which, value, 1 for percent]. */
export class LockHPBuff extends HeldBuff {
  private limit = 0;

  override init(): boolean {
    const { row: { fx: [, , value = 0, mode] }, _owner: { info } } = this, { _com: com } = info;
    this.limit = mode === PERCENT ? Math.floor(info.getAttribute(Attr.MaxHp) * value * 0.01) : value;
    super.init();
    const hp = clamp(com._curHp, com._hpFloor, com._hpUpper);
    if (hp !== com._curHp) info.setHP(hp, com._lShieldHp);
    return true;
  }

  protected override change(by: 1 | -1): void {
    const { info } = this._owner, { _com: com } = info, maxHp = info.getAttribute_f(Attr.MaxHp);
    holdIn(this.row.fx[1] === CEILING ? com._hpUppers : com._hpFloors, this.limit, by);
    const ceiling = Math.min(maxHp, ...com._hpUppers);
    com._hpFloor = Math.max(0, ...com._hpFloors);
    // A ceiling that does not leave room above the floor does not count.
    com._hpUpper = ceiling > com._hpFloor ? ceiling : maxHp;
  }
}
