/*
 * Fills the stands of the hall with one entry per weapon and fills them again on news from the bag
 * or the heroes. Stand and weapon are matched by position in `HoTemCnf.all`, and stands beyond its
 * end get null. `wearers` lives from one showing to the next, so that an entry can tell a fresh
 * change of carrier from an old one.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { HeroModel } from '../HeroModel';
import { HoTemCnf } from './HoTemCnf';
import type { TempleEntry, TempleRenderer } from './TempleRenderer';

const stand = { is: 'TempleRenderer' } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpStands: {
    is: 'Group', midX: 0, midY: 6, width: 720, height: 1020, parts: {
      stand0: stand, stand1: stand, stand2: stand, stand3: stand, stand4: { ...stand, x: 70, y: 710 }, stand5: { ...stand, x: 410, y: 680 },
    },
  },
} satisfies Parts;

/** The hall of the temple: a stand for each holy weapon, and some that are still closed. */
export class HolyHallPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** By weapon: who carried it when it was shown last. */
  private readonly wearers = new Map<number, string>();

  override onAdded(): void {
    const bag = BagModel.ins();
    this.refreshOn(
      this.showStands, bag.postUpdateEquipItem, ...bag.on('BAG_ALL_INFO_BACK', 'BAG_EQUIP_INFO_CAHNGE'),
      ...HeroModel.ins().on('HERO_PROP_CHANGE'),
    );
  }

  private showStands() {
    const { grpStands } = this.ui;
    const { all } = HoTemCnf;
    for (let i = 0; i < grpStands.count; i++) {
      const no = all[i];
      (grpStands.at(i) as TempleRenderer).data = no ? this.entryOf(no) : null;
    }
  }

  private entryOf(key: number): TempleEntry {
    const { ItemName = '', Rare = 1 } = Conf.ItemData[key] ?? {};
    const hoTeLook = Conf.PyxUnlockData[key]!;
    const arm = HoTemCnf.armOf(key);
    const { WearId = '' } = arm;
    // Must be read before the new carrier is stored, or no change would be seen. On the first
    // showing it is undefined, so `isWear` stays false. Later '' to '2' gives true, while '2' to
    // '2' and '2' to '' give false.
    const before = this.wearers.get(key);
    this.wearers.set(key, WearId);
    return {
      key, name: ItemName, icon: hoTeLook.Icon, Rare, hoTeLook, baIn: arm.Id ? arm : undefined,
      heIn: HeroModel.ins().heroInfo[Number(WearId)], isWear: before !== undefined && !!WearId && WearId !== before,
    };
  }
}
