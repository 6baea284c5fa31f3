import type { ClientKinds, Parts } from '../../../engine';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { landInTurn } from '../../../ui/kit/arriveNow';
import type { OtherHero } from '../../../social/information/OtherHero';
import { DawnUnrealModel } from '../DawnUnrealModel';

/** The skin of a page: places to both sides of the hero. */
export const sidesSkin = (rowClass: keyof ClientKinds) => ({
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  list: { is: 'List', rowClass, reuse: false, midX: 0, bottom: 800, width: 688, height: 276, grid: { columns: 2, gap: 520, gapY: 12 } },
}) as const satisfies Parts;

/** A page of the hero of the dream: it follows what he wears. */
export abstract class DUHeroPane<T> extends BaseTabPane<ReturnType<typeof sidesSkin>> {
  protected hero!: OtherHero;

  protected abstract places(hero: OtherHero): readonly T[];

  override onAdded(hero: OtherHero): void {
    const { list } = this.ui, model = DawnUnrealModel.ins();
    this.hero = hero;
    this.refreshOn(() => list.rows.replaceAll([...this.places(model.heroDataMap[hero.Id] ?? hero)]), model.updateHeroData);
    landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []));
  }
}
