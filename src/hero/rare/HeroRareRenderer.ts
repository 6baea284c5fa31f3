/*
 * Works out which state a tile of the star rank list shows, and why a locked one cannot be chosen.
 * New data and changes of the choice both end in `showState`, which takes the state from
 * `stateNow` and sets the effects by it. While nobody is chosen to rise, the state tells how ready
 * the hero is; afterwards it tells what part the entry plays for the chosen one. The choice itself
 * lives in the select model, and the open picker's place is static, so all tiles judge by the same
 * values.
 */
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { levelFont } from '../../ui/head/headSkins';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroRareModel, type RareReadiness, Readiness } from './HeroRareModel';
import type { HeroRareSelectModel } from './HeroRareSelectModel';
import type { TileState } from './tileSkin';
import { UpRareListSelectItem } from './UpRareListSelectItem';

/** From this rank on heroes are gods. */
const GOD = 19;
/** The level of a hero who sits in the jade throne. */
const throneFont = { ...levelFont, colour: ColorUtil.NEW_COMMON_24, edgeColour: ColorUtil.NEW_STROKE_COLOR };

/** A hero or a card in the list of star ranks. It follows what is chosen by itself. */
export class HeroRareRenderer extends UpRareListSelectItem {
  /** The place whose picker is open; null for none. */
  static curRareIndex: number | null = null;

  /**
   * A subclass that returns another model here must also look at `getNeedHeroWhetherUpRare`, which
   * asks HeroRareModel directly.
   */
  getSelectModel(): HeroRareSelectModel {
    return HeroRareModel.ins();
  }

  getNeedHeroWhetherUpRare(): RareReadiness {
    return HeroRareModel.ins().getNeedHeroWhetherUpRare(this.data!);
  }

  getRare(): number {
    return this.data?.Rare ?? 0;
  }

  /**
   * Only the first open place that takes the entry counts: a copy that would fit both 0 and 1
   * gives false for 1 while 0 has room.
   */
  override isCanPut2TargetIndex(place: number): boolean {
    return !!this.data && this.getSelectModel().getUpRareNeedHeroIndex(this.data) === place;
  }

  /** Why it cannot be chosen; nothing where it can. */
  getLockedTips(): string | undefined {
    const { data } = this;
    const model = this.getSelectModel();
    const target = model.rareFirstSelectInfo;
    // This relies on the state worked out last, so `showState` must have run since the choice
    // changed.
    if (!data || !target || this.state !== 'lockState') return undefined;
    if (this.isPickerFull) return Lang.HERO_UP_RARE_LOCKED_TIPS2;
    if (data.BingTheVoidSId) return Lang.XK_NOUSE;
    if (data.LinkCamp) return Lang.LIANDONG_NOUSE;
    const places = model.getNeedCnf(target)?.NeedHero ?? [];
    // The lock is ignored here and fullness is not looked at, so an entry of the right kind gets
    // the second tip, and one of a wrong rank, hero or camp gets the first.
    const wouldFit = places.some((_, place) => model.upRareWhetherNeedMeterial(data, place, target, true));
    return wouldFit ? Lang.HERO_UP_RARE_LOCKED_TIPS2 : Lang.HERO_UP_RARE_LOCKED_TIPS1;
  }

  protected override addEvents(): void {
    const model = this.getSelectModel();
    // `setPreviewSelectInfo` and `clearUpRareSelectDatasMap` are not listened to, so after them
    // alone a tile keeps its old state.
    this.refreshOn(this.showState, model.setRareFirstSelectInfo, model.setUpRareSelectDatas);
  }

  protected override dataChanged(): void {
    const { icon, imgLock } = this.ui;
    const { data } = this;
    this.hideCanSelectEffect();
    icon.data = data;
    if (data) icon.ui.heroLvLab.font = data.BackupGrade ? throneFont : levelFont;
    imgLock.visible = data?.LockType === HERO_LOCK_TYPE1;
    this.showState();
  }

  private get isPickerFull(): boolean {
    const place = HeroRareRenderer.curRareIndex;
    // The comparison has to be with null, since 0 is a valid place.
    return place !== null && this.getSelectModel().upRareCheckNeedHadFull(place);
  }

  private showState() {
    this.state = this.stateNow();
    const canBeChosen = this.state === 'canSelectState';
    this.flicker(canBeChosen);
    this.showRareEffect(canBeChosen);
  }

  /**
   * The order decides. The hero who rises is recognised before locks are looked at, so he may be
   * locked himself. Entries already chosen come before the test for room, or they would turn to
   * 'lockState' as soon as their place was full.
   */
  private stateNow(): TileState {
    const { data } = this;
    const model = this.getSelectModel();
    if (!data) return 'nullState';
    if (!model.rareFirstSelectInfo) return this.stateAlone();
    if (model.isUpRareFitstSelectInfo(data.Id)) return 'mainSelectState';
    if (data.LockType === HERO_LOCK_TYPE1 || data.BingTheVoidSId) return 'lockState';
    if (model.getIndexInUpRareSelectDatasMap(data) >= 0) return 'otherSelectState';
    // A full place with its picker open locks the remaining tiles, even those that another place
    // could still take.
    return !this.isPickerFull && model.getUpRareNeedHeroIndex(data) >= 0 ? 'canSelectState' : 'lockState';
  }

  /** While nobody is chosen to rise. */
  private stateAlone(): TileState {
    const { data } = this;
    // Cards never rise, so they skip the readiness check; `data` is set because `stateNow` has
    // already dealt with null.
    if (!HeroUpRareCostItem.isCostItem(data!, true)) {
      const { priority, canUpRare } = this.getNeedHeroWhetherUpRare();
      if (priority === Readiness.HIGHEST) return 'maxRareState';
      if (priority === Readiness.LIMITED) return 'levelLimit';
      if (canUpRare && HeroModel.ins().heroIdList.includes(data!.Id)) return 'noSCanUp';
    }
    // A hero of rank 19 who can go no higher has already left as 'maxRareState', so 'God' is for
    // the others from 19 on; 18 gives 'normalState'.
    return this.getRare() >= GOD ? 'God' : 'normalState';
  }
}
