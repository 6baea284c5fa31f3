/*
 * Works out which maps and stars are locked, next or done, and which heroes could light their next
 * star. States are derived on each call from the current hero's progress and his full rune pages,
 * and none is stored. The check for red points goes through all heroes instead, so it takes the
 * hero as an argument and does not use the map state.
 */
import type { god_star } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { frames, random } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { feature } from '../../../framework/event/features';
import { post } from '../../../framework/event/marks';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { Attrs, HeroItemInfo } from '../../../records/HeroItemInfo';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import { HeroRareModel } from '../../rare/HeroRareModel';
import { GodStarHelp, MaxGodStarItemCnt, MaxGodStarMapCnt } from '../GodStarHelp';
import { HALF_IMMORTAL } from '../ranks';
import { GodStarSelectModel, needsOf } from './GodStarSelectModel';

/** Of a map, and of a star. */
export const StarState = { LOCKED: 0, CURRENT: 1, DONE: 2 } as const;
export type StarState = (typeof StarState)[keyof typeof StarState];

/** The star maps of heroes: what is unlocked, and who can unlock his next star. */
export class GodStarModel extends GodStarSelectModel {
  /** By hero. */
  rpMap4Unlock: Readonly<Record<number, true>> = {};
  /** What his stars gave to the hero before the last one. */
  beforeUnlockAttsObj: Readonly<Attrs> = {};

  override onInitAssociatedRP(): void {
    const runes = ['postImmortalDataBack', 'postRuneResetBack', 'postLightRuneBack'].map((name) => `ImmortalModel.${name}`);
    // Items, star ranks, heroes and runes all bear on whether a star can be unlocked, so a change
    // in any of them leads to a new check, which is left to the frame scheduler and not run on the
    // spot.
    this.associated(
      () => frames.beforeDraw(this.postUnlockRP, this), BagModel.ins().postUpdateGodStarUnlockItem,
      HeroRareModel.ins().postUpRareEvChange, ...HeroModel.ins().on('HERO_PROP_CHANGE'), ...runes,
    );
  }

  @post
  postUnLock(reply: Partial<god_star.S2c_UnLock>) {
    return reply;
  }

  @post
  postReset(data: Partial<god_star.S2c_ResetMap>, reset_type: number) {
    return { data, reset_type };
  }

  // Maps and stars of the current hero

  canUnlock(map: number, tell = false): boolean {
    // Goes back map by map through getMapState: map 3 asks for 2, which asks for 1. So a lack of
    // runes for an early map locks all later ones too. Only the need of the map asked for is ever
    // told to the player.
    if (map > 1 && this.getMapState(map - 1) !== StarState.DONE) return false;
    return this.checkNeedGrain(this.currentHeroInfo, map, tell);
  }

  /** Has the hero enough full rune pages for a map? */
  checkNeedGrain(hero: HeroItemInfo | undefined, map: number, tell = false): boolean {
    if (!hero) return false;
    // A map without a row, or with a need of 0, is open to the hero whatever his runes.
    const { NeedGodGrain = 0 } = GodStarHelp.getMapInfoCnf(hero.HeroNo, map) ?? {};
    const isOpen = !NeedGodGrain || (feature('ImmortalModel')?.getActRuneCnt(hero.Id) ?? 0) >= NeedGodGrain;
    if (!isOpen && tell) Toast.popTip(StringUtils.format(Lang.GODSTAR_RUNE_UNLOCK, NeedGodGrain));
    return isOpen;
  }

  /** One that was done is locked again where its hero has lost the runes for it. */
  getMapState(map: number): StarState {
    const hero = this.currentHeroInfo;
    if (!hero || !this.canUnlock(map)) return StarState.LOCKED;
    const { maxMapNo } = GodStarHelp.parseGodMaxInfo(hero);
    // With maxMapNo 2, map 1 is done, map 2 is current and map 3 is locked.
    return maxMapNo > map ? StarState.DONE : maxMapNo === map ? StarState.CURRENT : StarState.LOCKED;
  }

  getStarState(map: number, star: number): StarState {
    const state = this.getMapState(map);
    // In a locked or finished map all stars share the state of the map; only the current one is
    // looked at star by star.
    if (state !== StarState.CURRENT) return state;
    const { maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(this.currentHeroInfo!);
    if (star <= maxAsteriskNo) return StarState.DONE;
    // With maxAsteriskNo 4, stars 1 to 4 are done, 5 is next and 6 is locked.
    return star === maxAsteriskNo + 1 ? StarState.CURRENT : StarState.LOCKED;
  }

  /** One of the lit stars flares up. */
  @post
  postRandomStarLight() {
    const stars = Array.from({ length: MaxGodStarItemCnt }, (_, i) => i + 1);
    return { randNo: random.pick(stars.filter((star) => this.getStarState(this.mapNo, star) === StarState.DONE)) };
  }

  // Red points

  @post
  postUnlockRP() {
    const gazers = HeroModel.ins().heroes.filter(({ Rare, config }) => Rare >= HALF_IMMORTAL && config?.GodStarNo);
    const ready = gazers.filter((hero) => this.canUnlockNext(hero));
    // Holds only heroes who are ready; the others have no key, not false. The record is replaced
    // as a whole, so nobody stays in it from an earlier check.
    return (this.rpMap4Unlock = Object.fromEntries(ready.map(({ Id }) => [Id, true as const])));
  }

  private canUnlockNext(hero: HeroItemInfo): boolean {
    const { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(hero);
    // The last star of the last map is lit, so there is no next one.
    if (maxMapNo >= MaxGodStarMapCnt && maxAsteriskNo >= MaxGodStarItemCnt) return false;
    const star = GodStarHelp.getAsteriskCnf(hero.HeroNo, maxMapNo, maxAsteriskNo + 1), { NeedHero } = needsOf(hero, star) ?? {};
    // A star without a row, or without a need for heroes, never counts as ready. The heroes to be
    // spent are looked for last, once runes and items suffice.
    if (!star || !NeedHero || !this.checkNeedGrain(hero, maxMapNo) || !this.checkNeedItems(star.NeedItems)) return false;
    return HeroRareModel.ins().checkNeedHeros(hero, NeedHero, false).canUpRare;
  }

  checkNeedItems(needs: readonly { ItemNo: number; ItemCnt: number }[]): boolean {
    // An empty list of needs is met.
    return needs.every(({ ItemNo, ItemCnt }) => BagModel.ins().getItemNum(ItemNo) >= ItemCnt);
  }
}
