import { Conf } from '../../../framework/config/Conf';
import { AttrUtil } from '../../../records/AttrUtil';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ItemSubKind } from '../../../records/itemKinds';
import { HeroGuideItemsView } from './HeroGuideItemsView';

const GUARD = 1;
const SHOWN = 2;

/** The divine weapons that give a hero most of what he lives by: guards their hit points, others their attack. */
export class HeroGuideRecTempleView extends HeroGuideItemsView {
  protected override readonly type = 3;

  protected override items({ config }: HeroItemInfo): readonly number[] {
    const need = config?.Career === GUARD ? 'MaxHp' : 'Ack', worth = (no: number) => AttrUtil.getEquipAttrs(no, 0)[need] ?? 0;
    const weapons = Object.keys(Conf.ItemData).map(Number).filter((no) => Conf.ItemData[no]!.SubKind === ItemSubKind.HOLY);
    return weapons.sort((a, b) => worth(b) - worth(a)).slice(0, SHOWN);
  }
}
