import type { elf_bless_suit, elf_call, elf_hatch, elfatlas } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post, postRedPoint } from '../../framework/event/marks';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { PrivilegeShopModel } from '../../shop/privilege/PrivilegeShopModel';
import { SpiritCtrl } from './SpiritCtrl';
import { type AtlasEntry, SpiritHelper } from './SpiritHelper';

export const eSpiritRedType = { Slot: 1 } as const;

export const PitState = { LOCKED: 1, OPEN: 2, HATCHING: 3 } as const;

/** A pit in which an egg can hatch. */
export interface HatchPit {
  No: number;
  State: number;
  /** When the egg is done, by the server's clock. */
  Time?: number | undefined;
  ItemNo?: number | undefined;
  IsFirst?: boolean;
  /** Another pit before it is done at the same time. */
  sameLefeTime: boolean;
}

const PITS = [1, 2, 3, 4, 5, 6];
/** The privilege that opens pits. */
export const HATCHER = 7;
/** What can be activated comes before all else. */
const FIRST = 10000;

/** What the player knows of his spirits: eggs, blessings, the lottery and the atlas. */
export class SpiritModel extends BaseModel {
  treeLv = 0;
  /** The open pits, as the server tells them. */
  slot: readonly elf_hatch.Pit[] | undefined;
  /** Until when the privilege lasts; 0 without it. */
  privilege = 0;
  /** So many eggs until a legendary spirit is sure. */
  time = 0;
  /** The rarities of eggs that are hatched at one press. */
  oneKey: readonly number[] = [];
  hatchAll: readonly elf_hatch.S2s_elf_hatch_burst[] = [];
  /** Of a series of single eggs: how many answers are still to come. */
  oneCnt = 0;

  /** The career whose blessings are shown. */
  career = 0;
  baptizeInfo: elf_bless_suit.Blessing[] | undefined;
  maxSuit = 0;
  seniorNo = 0;

  wishNo = 0;
  autodisband = 0;
  /** The spirits that the player had before the draw that is shown, and those that he has now. */
  have: number[] = [];
  newHave: number[] = [];
  private knowsHave = false;

  listInfo: AtlasEntry[] = [];
  actAttr: Readonly<Attrs> = {};

  /** Somebody else may have logged in. */
  override init(): void {
    this.knowsHave = false;
  }

  override onInitAssociatedRP(): void {
    this.associated(this.postSlot, this.postHatch, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  // Eggs

  @post
  postHatch({ treeLv = 0, pit_info = [], strike = 0, onekey_item = [] }: Partial<elf_hatch.S2c_elf_hatch_ui>): HatchPit[] {
    const privilege = PrivilegeShopModel.ins().getInfoById(HATCHER)[1]?.end_time ?? 0;
    Object.assign(this, { treeLv, slot: pit_info, privilege, time: strike, oneKey: onekey_item });
    const times = new Set<number | undefined>();
    return PITS.map((No) => {
      const pit = this.pitOf(No), sameLefeTime = times.has(pit.Time);
      times.add(pit.Time);
      return { ...pit, sameLefeTime };
    });
  }

  private pitOf(No: number): Omit<HatchPit, 'sameLefeTime'> {
    const pit = this.slot?.find(({ pos }) => pos === No);
    if (!pit) return { No, State: SpiritHelper.privilegeUnlock(No) ? PitState.OPEN : PitState.LOCKED };
    const { item_no: ItemNo, lefttime: Time, is_first } = pit;
    return { No, State: ItemNo ? PitState.HATCHING : PitState.OPEN, Time, ItemNo, IsFirst: !!is_first };
  }

  @post
  postHatchStart(reply: Partial<elf_hatch.S2c_elf_hatch_make>) {
    SpiritCtrl.ins().sendHatchMsg();
    return reply;
  }

  @post
  postHatchEnd(reply: Partial<elf_hatch.S2s_elf_hatch_burst>) {
    return reply;
  }

  @post
  postHatchEnd2({ ainfo = [] }: Partial<elf_hatch.S2c_elf_hatch_burst_all>) {
    return (this.hatchAll = ainfo.toSorted((a, b) => a.pos - b.pos));
  }

  @post
  postMerge(reply: Partial<elf_hatch.S2c_elf_hatch_egg_compose>) {
    return reply;
  }

  postSaveSet({ onekey_item = [] }: Partial<elf_hatch.S2c_elf_onekey_info>): void {
    this.oneKey = onekey_item;
  }

  /** By pit: is there an egg that could lie in it? */
  @postRedPoint(eSpiritRedType.Slot)
  postSlot() {
    const bag = BagModel.ins(), hasEgg = Object.keys(Conf.HatchEggData).some((no) => bag.getGoodsNumByNo(Number(no)) > 0);
    return Object.fromEntries((this.slot ?? []).map(({ pos }) => [pos, hasEgg]));
  }

  // What the tabs tell their window and each other

  @post postUpdHatchView() {}
  @post postEggSplitEnd() {}
  @post postEggSplitEnd2() {}
  @post postTouchMask() {}

  /** 1 lets touches through, 2 stops them. */
  @post
  postMask(value: number) {
    return value === 0 ? 1 : 2;
  }

  @post
  postSwitch(value: number) {
    return value;
  }

  @post
  postEggCount0(value: unknown) {
    return value;
  }

  @post
  postBagResolveCbUpd(value: unknown) {
    return value;
  }

  @post
  postPlayEggEff(value: unknown) {
    return value;
  }

  // Blessings

  @post
  postBaptize(reply: Partial<elf_bless_suit.S2c_elf_bless_ui>) {
    const { binfo = [], max_suit = 0, item_no = 0 } = reply;
    Object.assign(this, { baptizeInfo: binfo, maxSuit: max_suit, seniorNo: item_no });
    return reply;
  }

  @post
  postBaptizeWash(reply: Partial<elf_bless_suit.S2c_elf_bless_ui>) {
    const { binfo = [], max_suit = 0 } = reply;
    Object.assign(this, { baptizeInfo: binfo, maxSuit: max_suit });
    return reply;
  }

  @post
  postBaptizeUnlock(reply: Partial<elf_bless_suit.S2c_elf_bless_ui>) {
    const { binfo = [], max_suit = 0 } = reply;
    Object.assign(this, { baptizeInfo: binfo, maxSuit: max_suit });
    return reply;
  }

  @post
  postSetSenior({ item_no = 0 }: Partial<elf_bless_suit.S2c_elf_bless_ui>) {
    this.seniorNo = item_no;
  }

  // The lottery

  /** What the first view after a login tells was there before any draw. */
  @post
  postLottery(reply: Partial<elf_call.S2c_elf_call_mainui>) {
    const { wishNo = 0, autodisband = 0, obtain_elf = [] } = reply;
    Object.assign(this, { wishNo, autodisband, newHave: [...obtain_elf] });
    if (!this.knowsHave) this.have = this.newHave;
    this.knowsHave = true;
    return reply;
  }

  /** The rewards of a draw have been seen. */
  settleHave(): void {
    // Without a view since the draw, `have` knows more.
    if (this.newHave.length) this.have = this.newHave;
    this.newHave = [];
  }

  @post
  postRew(reply: Partial<elf_call.S2c_elf_call_getprogress>) {
    return reply;
  }

  @post
  postDo(reply: Partial<elf_call.S2c_elf_call_lottery>) {
    return reply;
  }

  @post
  postWish({ elf_no = 0 }: Partial<elf_call.S2c_elf_call_wish>) {
    return (this.wishNo = elf_no);
  }

  @post
  postCallGetAutodisband({ autodisband = 0 }: Partial<elf_call.S2c_elf_call_autodisband>) {
    this.autodisband = autodisband;
  }

  // The atlas

  @post
  postAtlasUI({ cards = [], fidList = [] }: Partial<elfatlas.S2c_cards>): AtlasEntry[] {
    this.listInfo = SpiritHelper.getAtlasList();
    if (!cards.length) return this.listInfo;
    this.actAttr = {};
    for (const { subKind, actStar, topStar } of cards) {
      const entry = this.listInfo.find(({ SubKind }) => SubKind === subKind);
      if (!entry) continue;
      const attrs = Conf.ElfAtlasAttr[entry.AttrCfg[actStar - 1]?.AttrNo ?? 0] ?? {}, IsRed = topStar > actStar;
      this.addAttrs(attrs);
      Object.assign(entry, { Star: actStar, TopStar: topStar, Attr: AttrUtil.getAttrArr(attrs), IsRed });
      if (IsRed) entry.Sort += FIRST;
    }
    for (const id of fidList) this.addFetter(id);
    return this.listInfo;
  }

  @post
  postAtlasActive(reply: Partial<elfatlas.S2c_active_card>) {
    SpiritCtrl.ins().sendAtlasMsg();
    return reply;
  }

  @post
  postFetter(reply: Partial<elfatlas.S2c_fetters>) {
    return reply;
  }

  @post
  postFetterActive(reply: Partial<elfatlas.S2c_active_fetter>) {
    SpiritCtrl.ins().sendFetterMsg();
    if (reply.fetter) this.addFetter(reply.fetter.id);
    return reply;
  }

  private addFetter(id: number) {
    this.addAttrs(Conf.ElfAtlasAttr[Conf.ElfFetter[id]?.AttrNo ?? 0] ?? {});
  }

  private addAttrs(attrs: Attrs) {
    this.actAttr = AttrUtil.combineAttrObjs(this.actAttr, attrs);
  }
}
