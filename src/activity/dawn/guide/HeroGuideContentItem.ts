/*
 * Turns a row's data into the view for its kind of recommendation. When the data change, the old
 * view is thrown out, viewOf names the class for the type, and a new one is made and filled. A
 * subclass adds kinds by overriding viewOf and passing the rest on.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { HEIGHT, type HeroGuideRecView } from './HeroGuideRecView';
import { HeroGuideRecEmpowerView } from './HeroGuideRecEmpowerView';
import { HeroGuideRecGodEquipView } from './HeroGuideRecGodEquipView';
import { HeroGuideRecPotentialView } from './HeroGuideRecPotentialView';
import { HeroGuideRecTempleView } from './HeroGuideRecTempleView';

export interface GuideContent {
  readonly type: number;
  readonly hero: HeroItemInfo;
}

/**
 * Needs a constructor without arguments, as the row makes the view itself; `any` because the views
 * differ in what they list.
 */
type RecClass = new () => HeroGuideRecView<any>;

const skin = { self: { is: 'Self', percentWidth: 100, height: HEIGHT } } satisfies Parts;

/** A kind of recommendation for a hero. */
export class HeroGuideContentItem extends BaseItemRender<GuideContent, typeof skin> {
  static override skin: object = skin;

  protected viewOf(type: number): RecClass | undefined {
    // Types count from 2 here: 2 gives index 0, the potentials, and 5 gives index 3, the holy
    // pieces. Type 1 gives index -1 and so undefined, which leaves the row empty unless a subclass
    // answers for it.
    return [HeroGuideRecPotentialView, HeroGuideRecTempleView, HeroGuideRecEmpowerView, HeroGuideRecGodEquipView][type - 2];
  }

  protected override dataChanged(): void {
    const View = this.viewOf(this.data.type);
    // Comes before the check, so that a row reused for a type without a view doesn't keep the old
    // one.
    this.clear();
    if (!View) return;
    // The assignment runs the view's `data` setter, so its texts and list are filled before it is
    // added.
    this.add(Object.assign(new View(), { data: this.data }));
    ItemRendererEffect.pullDownAuto(this);
  }
}
