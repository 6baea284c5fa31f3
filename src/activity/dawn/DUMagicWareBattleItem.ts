import { MagicWareItemWithName } from '../../magic/ware/MagicWareItemWithName';
import { DawnUnrealModel } from './DawnUnrealModel';

/** A magic ware that can be chosen for the team of the dream that is looked at. */
export class DUMagicWareBattleItem extends MagicWareItemWithName {
  protected override get place(): number {
    const model = DawnUnrealModel.ins();
    return model.slotsOf(model.curTeam).find(({ magic }) => magic?.Id === this.data.Id)?.pos ?? 0;
  }
}
