/*
 * Keeps the state of the hall and the training dummy's best damage, and lets views know when they
 * change. The methods marked with post take a server reply or a value, store what has to be kept,
 * and are themselves what views name when they listen. Most of the hall's data sits in one
 * JadeThroneInfo that stays the same object throughout, so it is changed in place.
 */
import type { jadethrone, train_dummy } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import type { Attrs } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { type DownSlot, JadeThroneInfo } from './JadeThroneInfo';

/** The hall of inheritance, and the best that the player has done to the training dummy. */
export class JadeThroneModel extends BaseModel {
  /** Who was put into a slot last, and what he was before. */
  heroId4FightNum = 0;
  oldScore = 0;
  oldAttr: Attrs = {};
  /** Is the increase what the player looks at? */
  isSelectedEnhance = false;
  maxhurt = 0;
  private readonly _mainInfo = new JadeThroneInfo();

  get mainInfo(): JadeThroneInfo {
    return this._mainInfo;
  }

  checkIsOpenEnhance(showTip: boolean): boolean {
    return this._mainInfo.checkIsOpenEnhance(showTip);
  }

  /**
   * Has to run before the hero's new values arrive, because the success window later compares
   * against what is noted here. The attributes are copied into an object of their own, so changes
   * to the hero's do not reach them. An unknown hero gives a score of 0 and no attributes.
   */
  setFightNumInfo(heroId: number): void {
    const { Score = 0, attr = {} } = HeroModel.ins().heroInfo[heroId] ?? {};
    Object.assign(this, { heroId4FightNum: heroId, oldScore: Score, oldAttr: { ...attr } });
  }

  @post
  postServerInfo(reply: jadethrone.S2c_get_info): void {
    this._mainInfo.parse(reply);
  }

  /** It has broken through, or risen. */
  @post
  postThroneInfo({ throneGrade, throneGradeMax, downSlots, slotCount }: jadethrone.S2c_throne_info): void {
    // Clearing upSlots goes with the unlocked level: from here on JadeThroneInfo takes the level
    // from throneGrade and those standing in the hall from the down slots. Fields of the increase
    // and the furnace are left as they were.
    Object.assign(this._mainInfo, { throneGrade, throneGradeMax, upSlots: [], slotCount, isUnlockedGrade: true });
    this._mainInfo.setDownSlots(downSlots);
  }

  @post
  postPutInSlot(slot: DownSlot) {
    return this._mainInfo.putInSlot(slot);
  }

  @post
  postTakeOutSlot(slot: DownSlot) {
    this._mainInfo.takeOutSlot(slot);
    // The seq is enough for a slot's renderer to tell whether the change concerns it.
    return { seq: slot.seq };
  }

  @post
  postClearSlotCD(slot: DownSlot) {
    this._mainInfo.clearSlotCD(slot);
    return { seq: slot.seq };
  }

  @post
  postAddSlot({ slotCount }: jadethrone.S2c_add_slot): void {
    this._mainInfo.slotCount = slotCount;
  }

  @post
  posteUpEnhance({ enhanceGrade }: jadethrone.S2c_up_enhance): void {
    this._mainInfo.enhanceGrade = enhanceGrade;
  }

  @post
  postePutInExp({ furnaceExp, crystalls, furnaceTime }: jadethrone.S2c_putin_exp): void {
    // The reply carries totals, which replace the old values and are not added to them.
    Object.assign(this._mainInfo, { furnaceExp, crystalls, furnaceTime });
  }

  @post
  posteSelectEnhance(isSelected: boolean): void {
    this.isSelectedEnhance = isSelected;
  }

  @post
  setHurt(hurt: number) {
    this.maxhurt = hurt;
    return hurt;
  }

  @post
  setRanks(reply: Partial<train_dummy.S2c_show_Rank>) {
    // Nothing is stored: the ranks are just passed on to whoever listens.
    return reply;
  }

  @post
  setRecord({ records = [] }: Partial<train_dummy.S2c_train_record>) {
    // A reply without records counts as an empty list.
    return records;
  }
}
