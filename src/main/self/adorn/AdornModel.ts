/*
 * Joins the configuration tables with what the server says the player owns, into lists of pictures
 * and titles that views can show. Each setter rebuilds its lists whole and then dispatches an
 * event for the views. The titles also drive a timer: setTitles arms it, and when a title has
 * ended endTitles tells the window and asks the server again, whose answer comes back through
 * setTitles. The red points are worked out apart, from the same tables and the owned numbers.
 */
import type { adorn } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { call } from '../../../framework/event/features';
import { postRedPoint } from '../../../framework/event/marks';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { utilHooks } from '../../../framework/util/utilHooks';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { type Avatar, SPECIAL } from './Avatar';
import { mayActivate } from './mayActivate';
import type { NameTitle } from './NameTitle';

/** A timer cannot wait longer, in milliseconds. */
const LONGEST = 86_400_000;

/** What the player can dress up with: pictures of himself and titles, and the red points of all that he could unlock. */
export class AdornModel extends BaseModel {
  /** Pictures of heroes and special ones; those of skins. */
  heroList: Avatar[] = [];
  fashionList: Avatar[] = [];
  /**
   * Rebuilt with new objects at each answer, so a title held from before is no longer found in it
   * by identity.
   */
  nameTitleList: NameTitle[] = [];
  /** The titles as the open window shows them: "PAST_NAME_TITLE" says where in it one has ended. */
  shownTitles: readonly NameTitle[] | null = null;
  /** The player may wear two titles, and has not seen it yet. */
  privilegeRp = false;

  /**
   * Names the events after which each red point is worked out again. The bag counts for all three,
   * because an item may make something unlockable.
   */
  override onInitAssociatedRP(): void {
    const role = RoleModel.ins();
    const goods = BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE');
    this.associated(this.postheadSkinRed, ...goods, ...role.on('EVENT_HEAD_SKIN_CHANGE'));
    this.associated(this.postBubbleRed, ...goods, role.postBubble);
    this.associated(this.postNameRed, ...goods, ...this.on('REFRESH_NAME_TITLE_VIEW'));
  }

  // Pictures

  getOtherHeroList(): readonly [heroes: Avatar[], skins: Avatar[]] {
    return [this.heroList, this.fashionList];
  }

  /** Those that he has come first. */
  setAvatars(owned: readonly adorn.Avatar[]): void {
    // The picture worn now, split into its number and its skin; without a skin the second part
    // counts as 0 below.
    const [photo, skin] = RoleHelper.getAdVentureImage(RoleModel.ins().getAttrValue(RoleAttr.Photo));
    const avatar = (HeroNo: number, FashionNo = 0, SpecialNo = 0): Avatar => {
      const Photo = SpecialNo || HeroNo;
      const IsGet = owned.some(({ hero_no = 0, fashion_no = 0, special_no = 0 }) =>
        special_no === SpecialNo && hero_no === HeroNo && fashion_no === FashionNo);
      // Both parts must match, so a hero and his skins are not marked together. With photo 1001
      // and skin 1, avatar(1001) compares 0 with 1 and stays unmarked, while avatar(1001, 1) is
      // marked.
      const IsChoose = Photo === photo && FashionNo === (skin || 0);
      return { IsGet, Photo, IsChoose, FashionNo, HeroNo, HeadType: SpecialNo ? SPECIAL : 0, SpecialNo };
    };
    // The sort is stable, so the order of the tables survives among the owned and among the rest.
    const inOrder = (list: Avatar[]) => list.sort((a, b) => Number(b.IsGet) - Number(a.IsGet));
    const numbers = (table: object) => Object.keys(table).map(Number);
    const special = numbers(Conf.ItemHeroIcon).map((no) => avatar(0, 0, no));
    const heroes = numbers(Conf.HeroData).filter((no) => !Conf.HeroData[no]!.IsHide);
    // A special picture with IsOwn stays out of the list until the player has it; the others show
    // as something to get.
    this.heroList = inOrder([
      ...special.filter(({ IsGet, SpecialNo }) => IsGet || !Conf.ItemHeroIcon[SpecialNo]!.IsOwn), ...heroes.map((no) => avatar(no)),
    ]);
    // Built from the filtered heroes, so the skins of a hidden hero are left out as well.
    this.fashionList = inOrder(heroes.flatMap((no) => numbers(Conf.FashionData[no] ?? {}).map((skin) => avatar(no, skin))));
    this.dispatch('REFRESH_VISUALIZE_VIEW');
  }

  // Titles

  setTitles(owned: readonly adorn.Title[]): void {
    const role = RoleModel.ins();
    // Turned into numbers because includes compares strictly with TitleNo.
    const worn = [RoleAttr.Title, RoleAttr.Title2].map((attr) => Number(role.getAttrValue(attr)));
    this.nameTitleList = Object.entries(Conf.NameTitleListCnf).map(([key, row]) => {
      const TitleNo = Number(key);
      // Not found means not owned: the title is still listed, but with IsActivate and IsAdorn
      // false and Time 0, even if it is among the worn ones.
      const title = owned.find(({ title_no }) => title_no === TitleNo);
      const { Sort: id, GainDesc, ImgScale = 100, AttrNo = 0, JumpTo = 0, GetWayId = 0, IsAcShow, IsHideCtrl } = row;
      return {
        TitleNo, id, GainDesc, ImgScale, AttrNo, JumpTo, GetWayId, IsAcShow: !!IsAcShow, IsHideCtrl: !!IsHideCtrl, IsChoose: false,
        IsActivate: !!title, IsAdorn: !!title && worn.includes(TitleNo), Time: title?.time ?? 0,
      };
    });
    this.dispatch('REFRESH_NAME_TITLE_VIEW');
    this.awaitEnd();
  }

  /** The next title that ends does so before the eyes of the player. */
  private awaitEnd() {
    const ends = this.nameTitleList.flatMap(({ IsActivate, Time }) => (IsActivate && Time ? Time : []));
    // Comes before the early return, so that an old timer is gone too when no title has an end any
    // more.
    TimerMgr.ins().remove(this.endTitles, this);
    if (!ends.length) return;
    // The times are in seconds, the timer wants milliseconds. An end two days off gives
    // 172,800,000 and is cut to LONGEST; endTitles then finds nothing ended and waits again. An
    // end already past still waits 1000, which keeps asking and answering from going round without
    // a pause.
    const left = (Math.min(...ends) - utilHooks.serverTime()) * 1000;
    TimerMgr.ins().delayTimer(Math.min(LONGEST, Math.max(1000, left)), this.endTitles, this);
  }

  private endTitles() {
    const now = utilHooks.serverTime();
    const ended = this.nameTitleList.filter(({ IsActivate, Time }) => IsActivate && Time && Time <= now);
    if (!ended.length) return this.awaitEnd();
    for (const title of ended) {
      // Compares by identity, so shownTitles must hold the very objects of nameTitleList.
      // Otherwise, or with no window open, the event carries null.
      const index = this.shownTitles?.indexOf(title) ?? -1;
      this.dispatch('PAST_NAME_TITLE', index < 0 ? null : index);
    }
    call('AdornCtrl.requestGetNameTitle');
  }

  // Red points: what could be unlocked, by its number

  @postRedPoint(1)
  postheadSkinRed() {
    const owned = RoleModel.ins().headFrameArr;
    return unlockable(Conf.HeadFrameData, owned);
  }

  @postRedPoint(2)
  postBubbleRed() {
    return unlockable(Conf.BubbleData, RoleModel.ins().bubbleList.map(({ id }) => id));
  }

  @postRedPoint(3)
  postNameRed() {
    const owned = this.nameTitleList.filter(({ IsActivate }) => IsActivate).map(({ TitleNo }) => TitleNo);
    // The extra key stands beside the title numbers, so the privilege can raise this point with no
    // title to unlock.
    return { ...unlockable(Conf.NameTitleListCnf, owned), privilege: this.privilegeRp };
  }

  postPrivilegeRp(on: boolean): void {
    this.privilegeRp = on;
    // Changing the field raises none of the events that this red point is associated with, so it
    // has to be posted by hand.
    this.postNameRed();
  }
}

/**
 * Maps each number of the table to whether it is not owned yet and may be activated.
 * Object.entries gives the keys as text, hence Number before the comparison.
 */
const unlockable = (table: Record<number, Parameters<typeof mayActivate>[0]>, owned: readonly number[]): Record<string, boolean> =>
  Object.fromEntries(Object.entries(table).map(([id, row]) => [id, !owned.includes(Number(id)) && mayActivate(row)]));
