import { RelicYHSkillItem } from './RelicYHSkillItem';

/** The same where a skill can be added. */
export class RelicAddYHSkillItem extends RelicYHSkillItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.common.addImg.visible = !this.data;
  }
}
