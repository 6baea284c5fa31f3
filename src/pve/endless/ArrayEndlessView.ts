import type { battle } from '../../../build/types/messages';
import type { Group } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for battles that follow one another: in most modes a buff is chosen before they begin. */
export abstract class ArrayEndlessView extends ArrayView {
  protected readonly buffView: 'EndLessTrialBuffView' | 'EndLessCampBuffView' | undefined;

  /** The buff to take where the player wants no question. */
  protected judge(_buffs: readonly number[]): number | undefined {
    return undefined;
  }

  protected abstract request(buff: number, queenId: number | undefined, assistId: number | undefined): void;

  /** The line-up as the server wants it, by place. */
  get owarlist(): battle.unit[] {
    return this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos })).sort((a, b) => a.pos - b.pos);
  }

  /** Where the figures stand, for what flies to them. */
  get gpEntitys(): Group {
    return this.ui.field.ui.gpEntitys;
  }

  override initUI(): void {
    super.initUI();
    if (this.buffView) this.ui.fight.label = Lang.CONTINUE;
  }

  /** The window for buffs lies over this one until the battle begins. */
  override dealFight(): void {
    const { buffs = [], own_queens } = this._displayData, assistId = this.getAssistId();
    // Without a choice the battle begins at once, and this window stays until it is there.
    if (!this.buffView) return this.request(0, own_queens?.id, assistId);
    if (!buffs.length) return;
    const buff = this.judge(buffs);
    if (buff === undefined) return void Vopen(this.buffView, this._displayData, this._curArray, assistId);
    this.request(buff, own_queens?.id, assistId);
    this.closeSelf();
  }
}
