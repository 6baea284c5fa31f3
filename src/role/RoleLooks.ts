import type { role, sf_decoration } from '../../build/types/messages';
import { feature } from '../framework/event/features';
import { post } from '../framework/event/marks';
import { SNo } from '../framework/util/PathUtil';
import { utilHooks } from '../framework/util/utilHooks';
import { RoleAttr } from './RoleAttr';
import { RoleAttributes, type Value } from './RoleAttributes';

type Settings = role.S2c_SystemSet_Info;

/** The images that the player can choose. */
export const DrawType = { INFO: 1, HERO: 2 } as const;

/** What the player has chosen: his settings, how he looks to others, and the decoration of his city. */
export abstract class RoleLooks extends RoleAttributes {
  /**
   * Null until the settings have come; `setGoddess` and `setFormation` write into this same
   * object, so whoever holds it sees their changes.
   */
  allSettingData: Settings | null = null;
  /** The chosen image of each `DrawType`. */
  readonly heroImageInfo: Record<number, number> = {};
  headFrameList: role.HeadFrame[] = [];
  heroNos: number[] = [];
  adventureImageList: role.AdventureImage[] = [];
  bubbleList: role.Bubble[] = [];
  effSetting: role.S2c_Close_Effect_MainUI | null = null;
  /**
   * `leftTime` counts from `cameAt`, the server's time when it was told, so the two belong
   * together. With `state` 0 the activity counts as finished.
   */
  private decoration = { choose: 0, state: 0, leftTime: 0, cameAt: 0 };

  // Settings

  setAllSettingData(settings: Settings): void {
    this.allSettingData = settings;
    this.setImages(settings.heroImageInfo);
    playGoddess(settings.goddess);
    this.dispatch('SETTING_INFO_CHANFE');
  }

  getAllSettingData(): Settings | null {
    return this.allSettingData;
  }

  /**
   * Before the settings have come the goddess is not stored, but the fight is still told and the
   * event still raised.
   */
  setGoddess(goddess: number): void {
    if (this.allSettingData) this.allSettingData.goddess = goddess;
    playGoddess(goddess);
    this.dispatch('SETTING_INFO_CHANFE', true);
  }

  /**
   * A part that is left out is not kept as it was: `owarlist` becomes empty and `assist_id`
   * undefined.
   */
  setFormation({ owarlist = [], assist_id }: Partial<role.S2c_get_formation>): void {
    if (this.allSettingData) Object.assign(this.allSettingData, { owarlist, assist_id });
    this.dispatch('BATTLE_CHANGE_UPDATE');
  }

  /**
   * Listeners get `true` and not the images, so they must read `heroImageInfo`.
   */
  @post
  roleImageSettings(images: role.HeroImage[] = []) {
    this.setImages(images);
    return true;
  }

  /**
   * Merges by type: a type that is not named keeps its image, and of two entries for one type the
   * last wins.
   */
  private setImages(images: role.HeroImage[] = []) {
    for (const { type, image } of images) this.heroImageInfo[type] = image;
  }

  @post
  postFightEffect(setting: role.S2c_Close_Effect_MainUI) {
    this.effSetting = setting;
    return setting;
  }

  /**
   * Nothing is stored here; the reply is just passed on to the listeners.
   */
  @post
  postShieldVip(reply: role.S2c_SetVipState) {
    return reply;
  }

  // Looks

  setHeadFrameList(frames: role.HeadFrame[] = []): void {
    this.headFrameList = frames;
    this.dispatch('EVENT_HEAD_SKIN_CHANGE');
  }

  /** The ids of the frames that the player has. */
  get headFrameArr(): number[] {
    return this.headFrameList.map(({ id }) => id);
  }

  /**
   * Both lists are replaced, so a message with `heroNos` alone empties `adventureImageList`.
   */
  setAdventureList({ heroNos = [], adventureImageList = [] }: Partial<role.S2c_Adventure_Info>): void {
    this.heroNos = heroNos;
    this.adventureImageList = adventureImageList;
    this.dispatch('EVENT_ADVENTURE_UPDATA');
  }

  /** Does the player show himself as that hero in that skin? */
  isChooseAdvImg(heroNo: number, skin?: number): boolean {
    const figure = `${this.getAttrValue<Value>(RoleAttr.AdventureImage)}`;
    // Hero 1001 may be written with or without an "x" before the skin's ending.
    return figure === `${heroNo}${SNo(skin)}` || figure === `${heroNo}x${SNo(skin)}`;
  }

  /** May he? */
  getAdventureByHeroNo(heroNo: number, fashion?: number): boolean {
    // Without a fashion, or with 0, having the hero is enough. Otherwise the hero's own row must
    // list the fashion, and a hero without a row gives false.
    if (!fashion) return this.heroNos.includes(heroNo);
    return !!this.adventureImageList.find((row) => row.heroNo === heroNo)?.fashions.includes(fashion);
  }

  @post
  postUpdateTitleSet(reply: role.S2c_Title_Info) {
    return reply;
  }

  @post
  postBubble(bubbles: role.Bubble[] = []) {
    this.bubbleList = bubbles;
    return bubbles;
  }

  @post
  postSetBubble(reply: role.S2c_Set_Bubble) {
    // Marks the rows in place; an id that is not in the list leaves every bubble unused.
    for (const bubble of this.bubbleList) bubble.use = bubble.id === reply.bubbleId;
    return reply;
  }

  // The city's decoration

  /** The one that shows; 1 is the plain city. */
  get choose(): number {
    return this.judgeActivityFinish() ? 1 : this.decoration.choose || 1;
  }

  judgeActivityFinish(): boolean {
    const { state, leftTime, cameAt } = this.decoration;
    // The very moment of the end counts as finished: 100 left at 1000 still runs at 1099 and is
    // over at 1100.
    return !state || leftTime + cameAt - utilHooks.serverTime() <= 0;
  }

  @post
  sfDecorationSelfPush({ choose }: sf_decoration.S2c_decoration_choose) {
    this.decoration.choose = choose;
    return choose;
  }

  /**
   * The arrival time must be taken together with `leftTime`, or the end would shift. The chosen
   * decoration stays as it is.
   */
  @post
  sfDecorationActTimeInfo({ state, leftTime }: sf_decoration.Act_time_info) {
    Object.assign(this.decoration, { state, leftTime, cameAt: utilHooks.serverTime() });
    return state;
  }

  @post
  sfDecorationChoose(choose: number) {
    this.decoration.choose = choose;
    return choose;
  }
}

/**
 * Without a `FightModel` the value is dropped here, not kept for later. Any goddess but 1 turns it
 * off.
 */
function playGoddess(goddess: number) {
  const fight = feature('FightModel');
  if (fight) fight.playGoddess = goddess === 1;
}
