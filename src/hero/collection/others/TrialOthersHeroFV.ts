import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { HeroTrialModel } from '../../HeroTrialModel';
import { OthersHeroFV } from './OthersHeroFV';
import { type HeroOwner, OthersHeroHelper } from './OthersHeroHelper';

/** A hero on trial. He may stand in one list with the player's own heroes, who have another window. */
export class TrialOthersHeroFV extends OthersHeroFV {
  override initUI(): void {
    super.initUI();
    this.observe(HeroTrialModel.ins().postUpdateInfo, this.followTrial);
  }

  /** Line-ups know little of those on trial. */
  protected override openView(owner: HeroOwner, index: number): void {
    const tried = HeroTrialModel.ins().getHeros();
    super.openView({ ...owner, Heros: owner.Heros.map((one) => tried.find(({ Id }) => Id === one.Id) ?? one) }, index);
  }

  protected override changeTrialHero(index: number): boolean {
    const list = this._playerInfo.Heros as readonly HeroItemInfo[], next = list[index]!, model = HeroModel.ins();
    this.closeSelf();
    if (next.isTrial) OthersHeroHelper.showTrialHeroView(list, index);
    else {
      model.currentHeroId = next.Id;
      Vopen('HeroFrameView', 0, list, index, model.currentHeroInfo);
    }
    return true;
  }

  protected override goBack(): void {
    super.goBack();
    Vclose('HeroFrameView');
  }

  /** He has become another one meanwhile. */
  private followTrial() {
    const fresh = HeroTrialModel.ins().getHeros().find(({ Id }) => Id === this._heroData.Id);
    if (!fresh) return;
    this._allHero[this._index] = fresh;
    this.refreshView();
  }
}
