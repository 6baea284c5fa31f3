import type { ItemData } from '../../../build/types/tables';
import { type Picture, Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { BaseView } from '../../framework/view/BaseView';
import { AvatarItemBigView } from '../head/AvatarItemBigView';
import { AvatarItemView } from '../head/AvatarItemView';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { uiHooks } from '../uiHooks';
import { IconMarks } from './IconMarks';
import { effectsOf, flashesOf, shownRank } from './itemEffects';
import { ItemKind } from '../../records/itemKinds';
import { marksOf } from './itemMarks';
import { itemSkin } from './itemSkin';

const LONG_TOUCH = 1000;
const fingerEnds = ['up', 'upOutside', 'lost'] as const;
const ranks = ['green', 'blue', 'purple', 'orange', 'red', 'pink', 'gold', 'rainbow'];

/** The icon of an item, a reward, a cost, an amount of money or a hero. */
export class BasePropItem extends BaseItemRender<PropItemInfo | null | undefined, ReturnType<typeof itemSkin>> {
  static override skin: object = itemSkin(96);
  /** How wide and high it is. */
  static DEFAULT_SIZE = 96;

  /** Does a tap show the tip? Each record says so anew. */
  isCanClick = false;
  /** A tap calls this in place of the tip. */
  onClickEvent: (() => void) | null = null;
  /** The same for a long touch. */
  onLongEvent: (() => void) | null = null;
  /** A long touch shows the tip also where the record does not ask for it. */
  showLongTouchTips = false;
  protected _isBig = false;
  protected _isCircle = false;
  protected readonly marks = new IconMarks(this);
  private row: Partial<ItemData> | undefined;
  private effects: BaseUIEntity[] = [];
  /** The icon itself, where it moves. */
  private iconAni: BaseUIEntity | null = null;
  private head: AvatarItemView | null = null;
  private wasLong = false;

  constructor() {
    super();
    this.on('tap', this.onClick, this);
  }

  get propInfo(): PropItemInfo | null | undefined {
    return this.data;
  }

  /** The table row of what it shows. */
  get propCnf(): Partial<ItemData> | undefined {
    return this.row;
  }

  setClickEvent(call: (() => void) | null): void {
    this.onClickEvent = call;
    this.chooseSound();
  }

  /** Shows a record; nothing of the last one stays. */
  refreshUI(info: PropItemInfo | null | undefined): void {
    const { propCnf, iconUrl } = info ? PropItemInfo.getPropData(info, this._isCircle) : { iconUrl: '' };
    const isHero = info?.PropType === 'hero';
    this.row = propCnf as Partial<ItemData> | undefined;
    this.isCanClick = info?.isCanClick ?? false;
    this.chooseSound();
    this.marks.clear();
    this.showHero(isHero && propCnf ? info : null);
    this.showAni(isHero ? undefined : this.row?.Jade);
    if (!info || !propCnf || isHero) this.ui.backImg.source = this.ui.imageIcon.source = null;
    if (!info || !propCnf) return this.play([]);
    info.Rare ||= propCnf.Rare;
    if (!isHero) this.showThing(info, propCnf as Partial<ItemData>, iconUrl);
    this.play([...(isHero ? [] : this.effectsOf(info)), ...flashesOf(info)]);
    this.marks.picture('cornerLeft', info.CornerSource, { x: -15, y: -7 });
    this.marks.picture('cornerRight', info.rightCorner, { right: 0, top: 0 });
  }

  /** The frame of a rarity. */
  setQuality(rare = 1): void {
    const step = rare > 1 && rare <= 14 ? rare >> 1 : 0;
    this.ui.backImg.source = `kit/rank-${ranks[step]}`;
  }

  /** The count of the record, or another one. Where some are needed, it is held against that. */
  setPropNum(count?: number | string): void {
    const { propInfo: info, row } = this;
    if (!info) return;
    if (info.needNum && count === undefined) return this.setItemNumNeed();
    if (row?.Kind === ItemKind.SOUL_JADE && info.Streng) return this.marks.count(StringUtils.format(Lang.LV3, info.Streng));
    const shown = count ?? info.Num ?? 0;
    this.marks.count(typeof shown === 'string' ? shown : shown > 1 ? CommonUtils.transNum(shown, 2) : '');
  }

  /** A count in full; from 0 or from 1 on where that is wanted. */
  setItemNum(count = 0, from0 = false, from1 = false): void {
    this.marks.count((count >= 1 && from1) || (count >= 0 && from0) ? `${count}` : '');
  }

  setItemNumNeed(): void {
    const { Num = 0, needNum = 0 } = this.propInfo ?? {};
    this.marks.need(CommonUtils.transNum(Num, 2), CommonUtils.transNum(needNum, 2), Num >= needNum);
  }

  setRedImg(count: number): void {
    this.marks.picture('imgRed', count > 0 ? 'kit/red-dot' : undefined, { right: -7, top: -7 });
  }

  setGray(on: boolean): void {
    this.greyed = on;
  }

  /** A small sign at its corner that an activity gives more of this. */
  showTip(on: boolean): void {
    this.marks.picture('imgTip', on ? 'sign_actUp_png' : undefined, { right: -8, top: -8 });
  }

  /** Only the picture stays: no frame, and no effects around it. */
  hideBackImg(): void {
    this.ui.backImg.visible = false;
    this.play([]);
  }

  /** Shows the level of a hero, or not. */
  setHeroGrade(on: boolean): void {
    if (this.head) this.head.heroLvLabVisibel = on;
  }

  hideEff(): void {
    for (const effect of this.effects) effect.visible = false;
  }

  /** Draws a moving icon larger or smaller. */
  setIconAniScale(scale: number): void {
    if (this.iconAni) this.iconAni.scale = scale;
  }

  /** The sign of a spirit whose skill wakes up. */
  setSpAw(on: boolean): void {
    this.marks.spirit(on);
  }

  /** Shows a bone, by its number and rarity, in place of the icon. */
  setMYZLIcon({ ItemNo }: Pick<PropItemInfo, 'ItemNo' | 'Rare'>): void {
    this.ui.imageIcon.source = PathUtil.getIconPath(ItemNo);
  }

  getCenterImg(): Picture | null {
    return this.find('imgCenter') as Picture | null;
  }

  /** A picture of its own in the middle, below the signs. */
  setCenterImg(source: string | undefined): void {
    this.marks.picture('imgCenter', source, { midX: 0, midY: 0 });
    if (source) this.add(this.getCenterImg()!, 2);
  }

  /** Shows the tip after a long touch from now on; 0 ends that. */
  addLT(wait?: number): void {
    if (wait && wait > 0) this.on('down', this.touched, this);
    else this.rmvLTEve();
  }

  rmvLTEve(): void {
    this.off('down', this.touched, this);
    this.touchEnded();
  }

  onClick(): void {
    const { propInfo: info, wasLong } = this;
    this.wasLong = false;
    if (wasLong) return;
    if (this.onClickEvent) this.onClickEvent();
    else if (this.isCanClick && info) uiHooks.showTips(info);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.refreshUI(data);
    this.fitCount();
    if (data?.longTouch) this.addLT(data.longTouch);
  }

  /** What plays on an icon; features have their own. */
  protected effectsOf(info: PropItemInfo): readonly string[] {
    return this.ui.backImg.visible ? effectsOf(info, this.row ?? {}, this._isCircle) : [];
  }

  /** Where a tap does nothing, none is heard. */
  private chooseSound() {
    this.tapSound = this.isCanClick || this.onClickEvent ? SoundId.TAP : 0;
  }

  private showHero(info: PropItemInfo | null) {
    if (!info) return void this.head?.removeSelf();
    const { ItemNo, Rare, Grade = 1, FashionNo = 0 } = info;
    this.head ??= this._isBig ? new AvatarItemBigView(this._isCircle) : new AvatarItemView();
    this.add(this.head, 2);
    this.head.data = Object.assign(new HeroItemInfo(ItemNo), { Rare, Grade, FashionNo });
  }

  private showAni(name: string | undefined) {
    if (name) {
      const scale = this._isBig ? 1 : 0.8;
      this.iconAni ??= createDB(name, this.width / 2, this.height / 2, this, scale, scale, 2);
      this.iconAni.refresh(name);
      return;
    }
    this.iconAni?.release();
    this.iconAni = null;
  }

  private showThing(info: PropItemInfo, row: Partial<ItemData>, iconUrl: string) {
    this.ui.imageIcon.source = row.Jade ? null : iconUrl;
    this.setQuality(shownRank(info, row));
    if (this._isCircle && row.Kind === ItemKind.HOLY_DRESS) this.ui.backImg.source = null;
    this.setPropNum();
    if (info.PropType === 'item') this.marks.show(marksOf(info, row as ItemData));
    this.marks.picture('img_left_logo', row.Logo?.[0], { left: 0, top: 0 });
    this.marks.picture('img_logo', row.Logo?.[1], { right: 0, top: 0 });
  }

  /** The same ones play on. */
  private play(names: readonly string[]) {
    const { effects, width, height } = this;
    const scale = this._isBig ? 1 : 0.8;
    names.forEach((name, i) => {
      if (effects[i]) effects[i].refresh(name).visible = true;
      else effects.push(createDB(name, width / 2, height / 2, this, scale, scale, 2));
    });
    for (const effect of effects.splice(names.length)) effect.release();
  }

  /** The count can be read also where the icon is drawn small, not only for the moment in which it grows in. */
  private fitCount() {
    const { ItemNumScale: wanted = 1 } = this.propInfo ?? {};
    let at: Visual | null = this;
    while (at && (at.scale >= 1 || Tween.moves(at)) && !(at instanceof BaseView)) at = at.parent ?? (at === this ? this.list : null);
    this.marks.scaleCount(at && at.scale > 0 && at.scale < 1 ? wanted / at.scale : wanted);
  }

  private touched() {
    this.wasLong = false;
    const { showLongTouchTips, propInfo, row } = this;
    if (!showLongTouchTips && !propInfo?.longTouch && row?.Kind !== ItemKind.SPIRIT) return;
    TimerMgr.ins().delayTimer(LONG_TOUCH, this.touchedLong, this);
    for (const end of fingerEnds) this.on(end, this.touchEnded, this);
  }

  private touchEnded() {
    TimerMgr.ins().remove(this.touchedLong, this);
    for (const end of fingerEnds) this.off(end, this.touchEnded, this);
  }

  private touchedLong() {
    this.wasLong = true;
    if (this.onLongEvent) this.onLongEvent();
    else if (this.propInfo) uiHooks.showTips(this.propInfo);
  }
}
