/*
 * Decides how a tab of the hero screen looks: whether it is locked and greyed, and whether it
 * carries a red point. A tab's index leads to the function it needs, and both the lock and the red
 * point ask whether that function is open. Model events bring the red point up to date, whereas
 * the lock is set when the tab gets its data.
 */
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import type { Visual } from '../../engine';
import { RedPointModel } from '../../role/RedPointModel';
import { ServerRed } from '../../role/ServerRed';
import { feature } from '../../framework/event/features';
import type { Locked } from '../../ui/kit/Locked';
import { Com1Tab1Skin } from '../../ui/tab/tabSkins';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { TextTabItem } from '../../ui/tab/TextTabItem';
import { HeroModel } from '../HeroModel';
import { Func } from '../../gate/Func';

/** What the tabs of the hero screen lead to, in their full order. */
export const HeroTab = { list: 0, book: 1, layOff: 2, goBack: 3 } as const;

/** What must be open for them. */
const funcs: readonly number[] = [0, Func.HANDBOOK, Func.LAY_OFF, Func.GO_BACK];

/**
 * The index is the place in the full order of HeroTab and also picks the entry of funcs, so it
 * must not be renumbered when tabs are filtered.
 */
export interface HeroMainTab extends TabEntry {
  index: number;
}

/** A tab of the hero screen. It is grey while its function is closed. */
export class HeroViewMainTab extends TextTabItem<HeroMainTab> {
  static override skin: object = Com1Tab1Skin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showLock(!this.isOpen);
  }

  protected showLock(closed: boolean): void {
    this.part<Locked>('imgLock')?.show(funcs[this.data.index]);
    this.part<Visual>('label')!.alpha = closed ? 0.55 : 1;
  }

  protected override isRed(): boolean {
    const { index } = this.data;
    if (index === HeroTab.list) return HeroModel.ins().getRedPoint();
    if (index !== HeroTab.book) return false;
    // The fashion book's red point counts even while the handbook is closed; the handbook's own
    // needs it open.
    return (this.isOpen && !!feature('HeroIllustrationModel')?.getRedPoint()) || RedPointModel.ins().getServerRP(ServerRed.FASHION_BOOK);
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, HeroModel.ins().postTotal, 'HeroIllustrationModel.postTotal', RedPointModel.ins().postServerRPUpdate);
  }

  private get isOpen(): boolean {
    const func = funcs[this.data.index];
    // The hero list has 0 in funcs, which means it needs no function and is open from the start.
    return !func || ActivateUtils.checkIsOpen(func);
  }
}
