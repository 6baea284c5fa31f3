import { BagModel } from '../../../bag/BagModel';
import { FightModel } from '../../../battle/flow/FightModel';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { ActivateModel } from '../../../gate/ActivateModel';
import { Func } from '../../../gate/Func';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { RoleModel } from '../../../role/RoleModel';
import type { CostInfo } from '../../../ui/cost/Cost';
import { firstShort } from '../../../ui/cost/firstShort';
import { ItemKind } from '../../../records/itemKinds';
import { GearRed } from '../../GearRed';
import { HeroModel } from '../../HeroModel';
import { GodEquipHelp } from './GodEquipHelp';

type Pieces = readonly BagItemInfo[];

const canPay = (costs: readonly CostInfo[] | undefined) => !!costs && !firstShort(costs, false);

/** Knows what waits for the god equipment of heroes. */
export class GodEquipModel extends BaseModel {
  /** The suit by which the player has sorted his pieces, for one hero. */
  replceBarIndex: { heroId: number; suit: number } | null = null;
  /** The piece that is being raised as it was, and the one that was raised last. */
  strengthItem: BagItemInfo | null = null;
  oldStrengthItem: BagItemInfo | null = null;

  override onInitAssociatedRP(): void {
    const [bag, role, heroes] = [BagModel.ins(), RoleModel.ins(), HeroModel.ins()];
    const news = [
      bag.postUpdateGodEquipItem, bag.postUpdateGodEquipCostItem, role.postCash, ActivateModel.ins().postNewOpenFunc,
      ...bag.on('BAG_ALL_INFO_BACK'), ...heroes.on('HERO_FRAME_BAKC', 'HERO_EQUIP_CHANGE'), ...FightModel.ins().on('EVENT_GET_ON_HERO'),
    ];
    this.associated(this.postTabCompose, ...news);
    this.associated(this.postTabStrength, ...news);
  }

  setReplceBarIndex(heroId: number, suit: number): void {
    this.replceBarIndex = { heroId, suit };
  }

  clearReplceBarIndex(): void {
    this.replceBarIndex = null;
  }

  /** Is there a better piece than the worn one? */
  equipRed(free: Pieces, worn: Pieces, _all?: boolean): boolean {
    return GearRed.equipRed(worn, free) && ActivateUtils.checkIsOpen(Func.GOD_EQUIP);
  }

  /** Does one press put something better on? */
  equipOnePutRed(free: Pieces, worn: Pieces): boolean {
    return GearRed.equipOnePutRed(worn, free) && ActivateUtils.checkIsOpen(Func.GOD_EQUIP);
  }

  /** By piece that the line-up wears: its next rarity can be paid. */
  @postRedPoint(2)
  postTabCompose() {
    return this.ripe((piece) => canPay(GodEquipHelp.breakCosts(piece)));
  }

  /** The same for its next level, or its next rarity. The forge of the city calls for it. */
  @postRedPoint(3)
  postTabStrength() {
    return this.ripe((piece) => canPay(GodEquipHelp.levelCosts(piece) ?? GodEquipHelp.breakCosts(piece)));
  }

  /** A piece has risen: heroes look anew at what they could wear. */
  @post
  postUpdateStrengthRP(id: number) {
    return id;
  }

  /** Pieces have been melted down. */
  @post postSmelt() {}

  private ripe(isRipe: (piece: BagItemInfo) => boolean): Record<number, boolean> {
    if (!ActivateUtils.checkIsOpen(Func.GOD_EQUIP)) return {};
    const fighting = new Set(HeroModel.ins().heroIdList.map(String));
    const worn = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.HOLY_DRESS]).filter(({ WearId = '' }) => fighting.has(WearId));
    return Object.fromEntries(worn.map((piece) => [piece.Id, isRipe(piece)]));
  }
}
