/*
 * Draws one holy ware as an animation with a row of stars below it. New data either creates the
 * animation or refreshes the one at hand, and leaving the stage releases it.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { HoTemCnf } from '../../../hero/holy/HoTemCnf';

/** A holy ware that a hero wears. */
export interface WornWare {
  readonly ItemNo: number;
  readonly Rare?: number;
  readonly Streng?: number;
}

const SIZE = 156;

const skin = {
  self: { is: 'Self', width: SIZE, height: SIZE + 36 },
  imgBack: { is: 'Picture', width: SIZE, height: SIZE, source: 'kit/slot' },
  grpDB: { is: 'Group', x: SIZE / 2, y: SIZE / 2 + 4, scale: 0.8 },
  listStar: { is: 'List', rowClass: 'PeakArraySQStar', midX: 0, bottom: 0, height: 32, row: { gap: -4 }, touchable: false },
} satisfies Parts;

/** How a holy ware moves, and its stars. */
export class PeakArraySQItem extends BaseItemRender<WornWare, typeof skin> {
  static override skin: object = skin;
  private db: BaseUIEntity | null = null;

  protected override dataChanged(): void {
    const { grpDB, listStar } = this.ui, { ItemNo, Rare = 0, Streng = 0 } = this.data;
    // `Rare` picks the entry that names the animation. Without one the name comes from the last
    // two digits: 32001 % 100 is 1, which gives '1cheng'.
    const name = HoTemCnf.remoulCnf(ItemNo)[Rare]?.ItemDB ?? `${ItemNo % 100}cheng`;
    // There is one star fewer than the table has entries. Six entries make five stars, and
    // `Streng` 2 lights the first two; a missing table gives -1, which is raised to 0 below.
    const steps = Object.keys(Conf.PyxStrengData[ItemNo] ?? {}).length - 1;
    if (this.db) this.db.refresh(name);
    else this.db = createDB(name, 0, 0, grpDB, 0.5, 0.5);
    listStar.rows.replaceAll(Array.from({ length: Math.max(0, steps) }, (_, i) => (Streng > i ? 'bright' : 'dark')));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.db?.release();
    // Must be cleared, or the next data would refresh an animation that has been released instead
    // of creating one.
    this.db = null;
  }
}
