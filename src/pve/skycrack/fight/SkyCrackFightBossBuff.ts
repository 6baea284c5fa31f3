/*
 * Shows a strip of icons for the buffs on the boss, with their number and the time left, and hides
 * itself while there are none. The owner must call tick with the time passed and the entity to
 * read.
 */
import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { full } from '../../../ui/kit/look';
import type { BaseEntity } from '../../../battle/sim/entity/BaseEntity';
import { FightBuffIcon } from '../../../battle/view/hud/FightBuffIcon';

const MOST = 6;
const REFRESH_MS = 200;

const skin = {
  self: { is: 'Self', height: 58 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  gpBuffs: { is: 'Group', midX: 0, midY: 0, row: { gap: 4, pad: { left: 18, right: 18 } } },
} satisfies Parts;

/** What is on the boss of a sky crack. A tap explains it. */
export class SkyCrackFightBossBuff extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Icons are reused and never removed; there are at most MOST of them.
   */
  private readonly icons: FightBuffIcon[] = [];
  private wait = 0;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => void Vmgr.openNamed('SkyCrackBossBuffPopView'));
  }

  tick(ms: number, { buff }: BaseEntity): void {
    // It starts at 0, so the first tick with time passed draws at once; later ones wait for 200 ms
    // to run down.
    this.wait -= ms;
    if (this.wait > 0) return;
    this.wait = REFRESH_MS;
    // Repeated ids are dropped before the cut: 7, 7, 9 needs two icons.
    const { icons, ui: { gpBuffs } } = this, ids = [...new Set(buff.getAllBuffId())].slice(0, MOST);
    while (icons.length < ids.length) icons.push(gpBuffs.add(new FightBuffIcon()));
    icons.forEach((icon, i) => {
      icon.visible = icon.inLayout = i < ids.length;
      if (i < ids.length) icon.show(ids[i]!, buff.getBuffNumByID(ids[i]!), buff.getLeftTime(ids[i]!));
    });
    this.visible = ids.length > 0;
  }
}
