import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AssistFightHelp } from '../../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../../AssistFightModel';
import { HeroModel } from '../../HeroModel';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';

const skin = {
  item: { is: 'ArrayAssistItem' },
} satisfies Parts;

/** The place of the assist beside a field; it is there only for fight types that know one. */
export class ArrayAssistItemCon extends BaseItemRender<HeroItemInfo | null | undefined, typeof skin> {
  static override skin: object = skin;

  set isRight(on: boolean) {
    this.ui.item.isRight = on;
  }

  set isSecret(on: boolean) {
    const { item } = this.ui;
    item.isSecret = on;
    item.data = this.data;
  }

  setFightType(fightType: number): void {
    if (typeof fightType !== 'number') console.warn('助战 fightType>>', fightType);
    this.ui.item.fightType = fightType;
  }

  /** Does a place stay empty that somebody of the list could take? */
  checkUpArray(
    assistId: number | undefined, used: readonly { readonly bagHero: HeroItemInfo }[], heroes: readonly HeroItemInfo[],
  ): boolean {
    if (assistId || !this.visible || !AssistFightModel.ins().isUnlocked) return false;
    const nos = new Set(used.map(({ bagHero }) => bagHero.HeroNo));
    return heroes.some(({ HeroNo }) => !nos.has(HeroNo));
  }

  protected override addEvents(): void {
    // The enemy's place has nothing to do with it.
    this.observe(AssistFightModel.ins().postUnlock, () => this.ui.item.isRight || this.dataChanged());
    HeroModel.ins().onEv('HERO_GRADE_CHANGE', this.gradeChanged, this);
  }

  protected override dataChanged(): void {
    const { item } = this.ui, { fightType } = item;
    this.visible = typeof fightType === 'number' && !isNaN(fightType) && AssistFightHelp.canAssist(fightType);
    if (this.visible) item.data = this.data;
  }

  private gradeChanged(id: number) {
    if (id === this.data?.Id) this.ui.item.data = HeroModel.ins().getHeroInfoById(id) ?? this.data;
  }
}
