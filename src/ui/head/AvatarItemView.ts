import type { BitmapLabel, Group, Label, Picture, Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroCamp } from '../../framework/util/constants';
import { PathUtil } from '../../framework/util/PathUtil';
import { AssistFightHelp } from './AssistFightHelp';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { SoundTabItemRender } from '../tab/SoundTabItemRender';
import { AvatarItemViewSkin } from './headSkins';
import type { HeroHead } from './HeroHead';

/** Cards that serve every camp. */
const UNIVERSAL = { SubKind: 101, Rare: 12 };

/** From these ranks on an animation plays around a head. */
const effects = [[21, 'shen'], [20, 'banshen'], [15, 'huancai'], [12, 'honghuang'], [9, 'shenhua']] as const;

export interface HeadParts {
  grpItem: Group;
  rarityBgImg: Picture;
  imageIcon: Picture;
  grpCamp: Group;
  campImg: Picture;
  rareStar: Picture;
  heroLvLab: BitmapLabel;
  nameLabel?: Label;
  gpEff: Group;
  imgRed: Visual;
}

/** What a head reads of a hero, a monster or a card. */
interface HeadRow {
  Name?: string;
  Camp?: HeroHead['Camp'];
  Icon?: number;
  Paint?: string;
  FashionNo?: number;
}

/** The head of a hero in the frame of its rank, with camp, stars and level. */
export class AvatarItemView extends SoundTabItemRender<HeroHead | null | undefined> {
  static override skin: object = AvatarItemViewSkin;

  /** The mark of an assist, once there was one. */
  assistICon: Group | null = null;
  protected _isBig = false;
  protected _isCircle = false;
  protected maskPrefix = 's_yxsj_hero_mask';
  /** "60级", or only the number. */
  protected joinLangLevel = true;
  private _effMc: BaseUIEntity | null = null;
  private clicked: (() => void) | null = null;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  override get ui(): HeadParts {
    return super.ui;
  }

  get heroModel() {
    return feature('HeroModel')!;
  }

  set redVisible(on: boolean) {
    this.ui.imgRed.visible = on;
  }

  set heroLvLabVisibel(on: boolean) {
    this.ui.heroLvLab.visible = on;
  }

  /** A tap calls this. */
  setClickEvent(call: (() => void) | null): void {
    if (this.clicked) this.off('tap', this.clicked);
    if (call) this.on('tap', call);
    this.clicked = call;
  }

  /** An empty place. */
  setNull(): void {
    this.data = null;
    this.setEmptyHeroIcon();
  }

  /** A place for any hero of that rank. */
  setUnlimitedCamp(rare?: number): void {
    this.setEmptyHeroIcon(rare);
    this.setRarityImg(rare, this._isBig);
    this.ui.grpCamp.visible = false;
  }

  /** The shape of a hero in place of a head. */
  setEmptyHeroIcon(rare?: number): void {
    const step = typeof rare === 'number' ? this.heroModel.getRarityBg(rare) : 'default';
    // ui2/herorare/{s_,}yxsj_hero_mask{default,1,2,3,4,5,6}.png
    this.ui.imageIcon.source = `ui2/herorare/${this.maskPrefix}${step}.png`;
  }

  setGrayHeroIcon(on: boolean): void {
    this.ui.imageIcon.greyed = on;
  }

  setGradeScale(scale: number): void {
    this.ui.heroLvLab.scale = scale;
  }

  setChampionNum(scale: number): void {
    this.setGradeScale(scale);
  }

  refreshUI(): void {
    const { data, ui } = this;
    const row = this.getConfVo();
    const card = data?.itemNo ? Conf.ItemData[data.itemNo] : undefined;
    const isUniversal = card?.SubKind === UNIVERSAL.SubKind && card.Rare === UNIVERSAL.Rare;
    const camp = data?.itemNo ? data.CampImg : row?.Camp;
    this.setGampIcon(isUniversal || typeof camp !== 'number' ? 0 : camp, data?.BingNormalSId);
    this.setRarityImg(data?.Rare, this._isBig);
    this.updateIcon(data?.itemNo, row?.Icon, row?.Paint, data?.FashionNo || row?.FashionNo);
    this.showStars(data && !data.itemNo ? data.Rare : 0);
    this.refreshLvText(data?.Grade);
    if (ui.nameLabel) ui.nameLabel.text = row?.Name ?? '';
    this.showEff(data?.Rare);
  }

  /** The row of what it shows. */
  getConfVo(): HeadRow | undefined {
    const { data } = this;
    if (!data) return undefined;
    if (HeroUpRareCostItem.isCostItem(data)) return data as HeadRow;
    return Conf.HeroData[data.HeroNo ?? 0] ?? Conf.MonsterData[data.HeroNo ?? 0];
  }

  /** The animation of a high rank. */
  showEff(rare = 0): void {
    const name = this.getRareMovieName(rare);
    if (!name) {
      if (this._effMc) this._effMc.visible = false;
      return;
    }
    const scale = this._isBig ? 1 : 0.8;
    this._effMc ??= createDB(name, 0, 0, this.ui.gpEff, scale, scale);
    this._effMc.refresh(name).visible = true;
  }

  getRareMovieName(rare: number): string {
    // dragon/ui/txbk_{shen,banshen,huancai,honghuang,shenhua}
    return this.movieOf('txbk', rare);
  }

  updateIcon(itemNo?: number, icon?: number, _paint?: string, fashion = 0): void {
    const path = this._isCircle ? PathUtil.getHeadImgPath : PathUtil.getAvatarSmallImgPath;
    this.ui.imageIcon.source = itemNo ? PathUtil.getIconPath(itemNo) : icon ? path(icon, fashion) : null;
  }

  /** Heroes without a camp of their own count for another one. */
  setGampIcon(camp?: number, boundId?: number): void {
    const { data } = this;
    this.ui.grpCamp.visible = !!camp;
    if (!camp) return this.showCamp(0);
    const own = typeof data?.Camp === 'number' ? data.Camp : 0;
    const bound = (boundId && this.heroModel.getCampById(boundId)) || HeroCamp.VOID;
    if (own) this.showCamp(own === HeroCamp.VOID && data!.isTrial ? bound : own);
    else if (camp === HeroCamp.VOID) this.showCamp(bound);
    else this.showCamp((camp === HeroCamp.LINKED && data?.LinkCamp) || camp);
  }

  showCamp(camp: number): void {
    this.ui.campImg.source = camp ? `avata_com_camp_${camp}_png` : null;
  }

  setRarityImg(rare?: number, isBig = false): void {
    this.ui.rarityBgImg.source = CommonUtils.getBgImgByRare(rare, isBig);
  }

  refreshLvText(level = 0): void {
    const { heroLvLab } = this.ui;
    heroLvLab.visible = level > 0;
    heroLvLab.text = CommonUtils.getLevelStr(level, this.joinLangLevel ? Lang.LEVEL : '');
  }

  getCampIcon(): void {}

  protected override dataChanged(): void {
    // Whoever shows a red dot does so for one hero.
    this.redVisible = false;
    this.refreshUI();
    AssistFightHelp.setAssitIcon(this, this.data?.assistType);
  }

  protected movieOf(prefix: string, rare: number): string {
    const step = effects.find(([from]) => rare >= from);
    return step ? `${prefix}_${step[1]}` : '';
  }

  private showStars(rare = 0) {
    const { rareStar } = this.ui;
    rareStar.visible = rare > 0;
    if (!rare) return;
    HeroConfigsHelper.setRareStarIcon(rareStar, rare);
    rareStar.scale = rare >= 20 ? 0.68 : 0.72;
  }
}
