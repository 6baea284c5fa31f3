import type { jadethrone } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { JadeThroneHelp } from './JadeThroneHelp';

export type UpSlot = jadethrone.UpSlot;
export type DownSlot = jadethrone.DownSlot;

/** The hall of inheritance, as the server tells of it. */
export class JadeThroneInfo {
  /** The slots that are open; behind the break those of the strongest heroes count too. */
  slotCount = 0;
  /** Has it broken through? Then it has a level of its own. */
  isUnlockedGrade = false;
  throneGrade = 0;
  throneGradeMax = 0;
  /** The strongest heroes, until it breaks through. */
  upSlots: UpSlot[] = [];
  enhanceGrade = 0;
  /** The highest sum of star ranks that the strongest ever had. */
  enhanceRare = 0;
  /** What that adds to the increase, in percent. */
  enhanceRate = 0;
  furnaceExp = 0;
  crystalls = 0;
  /** When the next crystal is ready; 0 while nothing is refined. */
  furnaceTime = 0;
  private readonly downSlots = new Map<number, DownSlot>();

  parse({ downSlots, upSlots = [], ...values }: Partial<jadethrone.S2c_get_info>): void {
    Object.assign(this, values, { upSlots });
    this.setDownSlots(downSlots);
  }

  setDownSlots(slots: readonly DownSlot[] = []): void {
    this.downSlots.clear();
    for (const slot of slots) this.downSlots.set(slot.seq, slot);
  }

  getDownSlot(seq: number): DownSlot | undefined {
    return this.downSlots.get(seq);
  }

  /** Answers who sits there now. */
  putInSlot(slot: DownSlot): { seq: number; heroId: number } {
    this.downSlots.set(slot.seq, slot);
    return { seq: slot.seq, heroId: slot.heroId ?? 0 };
  }

  takeOutSlot(slot: DownSlot): void {
    this.downSlots.set(slot.seq, slot);
  }

  clearSlotCD(slot: DownSlot): void {
    this.downSlots.set(slot.seq, slot);
  }

  /** The level of the weakest of the strongest: that of the hall. Who has too few heroes begins at 1. */
  getMinGradeInUpSlotHeros(): number {
    const { upSlots } = this;
    if (!upSlots.length) return 0;
    return upSlots.length < JadeThroneHelp.baseCnf.BreakHeroCount ? 1 : Math.min(...upSlots.map(({ heroGrade }) => heroGrade));
  }

  /** Who stands in the hall: behind the break those in its first slots. */
  get standing(): UpSlot[] {
    if (!this.isUnlockedGrade) return this.upSlots;
    return Array.from({ length: JadeThroneHelp.baseCnf.BreakHeroCount }, (_, i) => i + 1).flatMap((seq) => {
      const { heroId = 0 } = this.downSlots.get(seq) ?? {}, hero = HeroModel.ins().heroInfo[heroId];
      return hero ? [{ seq, heroId, heroGrade: hero.Grade }] : [];
    });
  }

  get grade(): number {
    return this.isUnlockedGrade ? this.throneGrade : this.getMinGradeInUpSlotHeros();
  }

  getUsedSlotCnt(): number {
    return [...this.downSlots.values()].filter(({ heroId }) => heroId).length;
  }

  /** Who may sit in a slot: those below the hall's level who are not there yet. */
  getCandidates(): HeroItemInfo[] {
    const { grade, upSlots } = this, strongest = new Set(upSlots.map(({ heroId }) => heroId));
    return HeroModel.ins().heroes.filter(({ Id, Grade, BackupGrade }) => !BackupGrade && Grade < grade && !strongest.has(Id));
  }

  /** It opens with heroes of high rank; once it has been used it stays open. */
  checkIsOpenEnhance(showTip = false): boolean {
    const { EnhanceHeroCount: count, EnhanceHeroRare: rare } = JadeThroneHelp.baseCnf;
    const isOpen = this.enhanceGrade > 0 || HeroModel.ins().heroes.filter(({ Rare }) => Rare >= rare).length >= count;
    const why = StringUtils.format(Lang.JADE_THRONE_INCREASE_NOT_OPEN, count, HeroConfigsHelper.getRareName(rare));
    if (!isOpen && showTip) Toast.popTip(why);
    return isOpen;
  }
}
