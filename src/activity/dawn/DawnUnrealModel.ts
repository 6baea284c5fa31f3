import type { shuguangfight } from '../../../build/types/messages';
import { BagHelp } from '../../bag/BagHelp';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { EquipUitls } from '../../hero/equip/EquipUitls';
import type { WareSlot } from '../../magic/MagicModel';
import { MagicWareInfo } from '../../magic/MagicWareInfo';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { OtherHero } from '../../social/information/OtherHero';

export type DawnInfo = shuguangfight.S2c_shuguangfight_Ui;

const PLACES = [1, 2, 3];
const RAISED = { Star: 3, SmallStarLv: 0 };

/** The heroes that the dream of dawn lends, and what they wear. They are none of the player's own. */
export class DawnUnrealModel extends BaseModel {
  info: DawnInfo | undefined;
  /** By their ids. */
  heroDataMap: Readonly<Record<number, OtherHero>> = {};
  /** The one who is looked at, and whether his things can be changed. */
  curHeroData: OtherHero | null = null;
  isCanEquip = false;
  /** The team whose magic wares are chosen. */
  curTeam = 0;
  private allWares: MagicWareInfo[] | undefined;

  updateUIInfo(info: DawnInfo): void {
    this.info = info;
    const heroes = (info.teams ?? []).flatMap((team) => team.heroes ?? []);
    this.heroDataMap = Object.fromEntries(heroes.map((hero) => [hero.Id, new OtherHero().fill(hero)]));
    this.updateHeroData();
  }

  @post
  updateHeroData(): void {}

  /** All magic wares, as far as the dream has raised them. */
  get wares(): MagicWareInfo[] {
    return (this.allWares ??= Object.keys(Conf.MagicData).map(Number).map((MagicNo) => {
      const ware = new MagicWareInfo(MagicNo);
      ware.setInfo({ MagicNo, ...RAISED });
      return ware;
    }));
  }

  /** The places for magic wares of a team. */
  slotsOf(team: number): WareSlot[] {
    const magics = this.info?.teams?.[team]?.magics ?? [];
    return PLACES.map((pos) => {
      const no = magics.find(({ posId }) => posId === pos)?.magicNo;
      return { pos, isAct: true, magic: this.wares.find(({ Id }) => Id === no) };
    });
  }

  heroesOf(team: number): OtherHero[] {
    return (this.info?.teams?.[team]?.heroes ?? []).flatMap(({ Id }) => this.heroDataMap[Id] ?? []);
  }

  /** What the hero could still learn; with an item, in place of that. Nobody learns the same twice. */
  getRuneList(_itemNo?: number): BagItemInfo[] {
    const hero = this.heroDataMap[this.curHeroData?.Id ?? 0], known = hero?.wornOf(ItemKind.POTENTIAL).map(({ ItemNo }) => ItemNo) ?? [];
    return (this.info?.runes ?? []).filter((no) => !known.includes(no))
      .map((ItemNo) => Object.assign(BagHelp.bagInfo({ ItemNo, Amount: 1 }), { Appreisal: EquipUitls.equipApNum(ItemNo) }));
  }
}
