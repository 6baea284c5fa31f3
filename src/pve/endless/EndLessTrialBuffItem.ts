import { PathUtil } from '../../framework/util/PathUtil';
import { ComSkillItemBase } from '../../ui/item/ComSkillItemBase';

/** The icon of a buff of the endless modes. */
export class EndLessTrialBuffItem extends ComSkillItemBase<{ readonly buffIcon: string }> {
  protected getIcon(): string {
    return PathUtil.getEndleeBuff(this.data.buffIcon);
  }
}
