import { Vclose, Vmgr } from '../framework/view/ViewMgr';
import { feature } from '../framework/event/features';

/** The windows that come unasked, the least important first. */
const RANKS = [
  'VipUpgradePanel', 'ActLGPopUpView2', 'ActLGPopUpSpiritView', 'ActLGPopUpGameGirdView', 'ActFirstPayMainView',
  'ActivateLevelUpPopView',
];
const FIRST_PAY = 'ActFirstPayMainView';
const LEVEL_UP = 'ActivateLevelUpPopView';
/** They sell something: nobody is taken out of a lesson for that. */
const SALES = ['ActLGPopUpView2', 'ActLGPopUpSpiritView', 'ActLGPopUpGameGirdView', FIRST_PAY];
/** The lesson in which a new level must not come between. */
const LESSON = { group: 1101, step: 20035 };

/** Keeps windows that come unasked from covering each other: the less important ones wait. */
export class PopUpQueue {
  /** In the order in which they were sent away. */
  private waiting: string[] = [];
  private readonly args = new Map<string, readonly unknown[]>();
  /** One that is sent away has not made room for others. */
  private isSending = false;

  /** May this window be on the screen now? Less important ones make room; if it may not, it is closed and waits. */
  mayOpen(window: string, args: readonly unknown[]): boolean {
    this.args.set(window, args);
    const rank = RANKS.indexOf(window);
    if (rank < 0) return true;
    const open = RANKS.filter((other) => other !== window && isOpen(other));
    const isFree = open.every((other) => RANKS.indexOf(other) < rank);
    for (const other of open) if (RANKS.indexOf(other) < rank) this.sendAway(other);
    if (isFree && !(window === FIRST_PAY && isGuided()) && !(window === LEVEL_UP && isBusy())) return true;
    this.sendAway(window);
    return false;
  }

  /** One of them has closed: the most important of those that wait comes back, unless a greater one is there. */
  closed(window: string): void {
    const next = this.isSending ? undefined : RANKS.findLast((name) => this.waiting.includes(name));
    if (!next || (window === FIRST_PAY && isGuided()) || (SALES.includes(next) && isLearning())) return;
    if (RANKS.slice(RANKS.indexOf(next) + 1).some((name) => name !== window && isOpen(name))) return;
    this.waiting = this.waiting.filter((name) => name !== next);
    void Vmgr.openNamed(next, this.args.get(next));
  }

  clear(): void {
    this.waiting = [];
  }

  private sendAway(window: string) {
    if (!this.waiting.includes(window)) this.waiting.push(window);
    this.isSending = true;
    if (isOpen(window)) Vclose(window as never);
    this.isSending = false;
  }
}

const isOpen = (window: string) => !!Vmgr.getView(window as never);

/** Does the guide hold the player's hand? */
export const isGuided = (): boolean => !!Vmgr.getView('GuideView')?.visible;

/** The guide itself is hidden while the window that closes lies over its lesson. */
const isLearning = () => !!feature('GuideModel')?.currentId;

/** A new level does not cover the bar that runs up to it, nor a certain lesson. */
function isBusy(): boolean {
  const guide = feature('GuideModel');
  return !!Vmgr.getView('HookRewardView') || (guide?.currentId === LESSON.group && guide.stepConf?.id === LESSON.step);
}
