import { frames, trouble } from '../../engine';
import { Vmgr } from './ViewMgr';
import type { ViewClass } from './View';
import type { WindowRef } from './windows';

/** A window that the server or a rule wants to show, not the player. */
export interface PushedWin {
  view: WindowRef;
  /** What it opens with. */
  param?: readonly unknown[];
  /** It shows only over one of these; over any window when none is given. */
  doViews?: readonly WindowRef[];
  /** The same. */
  waitViews?: readonly WindowRef[];
  /** It does not show while one of these is open. */
  noViews?: readonly WindowRef[];
  /** Asked when its turn has come: one that is not due any more never shows. */
  isDue?(): boolean;
  /** It only tells of something that the player can find himself, and waits where he has just heard of other things. */
  isNews?: boolean;
}

/** The open level of the game's places. */
const HOST = 1;

/** Pop-ups that wait until their window is in front. They show one after another, news after all else. */
export class WinPushMgr {
  private static queue: PushedWin[] = [];
  private static entered = false;
  /** The one that shows, or is about to. */
  private static current: PushedWin | null = null;
  /** One piece of news comes at each return to the game's places; for the next one the player must have been in another window. */
  private static isTold = false;

  static addWin(win: PushedWin): void {
    this.queue.push(win);
    this.ask();
  }

  /** From now on they may show. */
  static enterGame(): void {
    this.entered = true;
    this.ask();
  }

  /** They wait again: the city is about to come back, and closes what lies over it. */
  static hold(): void {
    this.entered = false;
  }

  /** Called when the windows have changed: shows the next one that may. Where the player has asked for another window, that comes first. */
  static next(): void {
    if (!this.entered || this.current || Vmgr.isComing) return;
    if (Vmgr.getTop()?.openLevel !== HOST) this.isTold = false;
    const due = this.queue.filter(fits), next = due.find(({ isNews }) => !isNews) ?? (this.isTold ? undefined : due[0]);
    if (!next) return;
    this.queue = this.queue.filter((win) => win !== next);
    if (next.isDue?.() === false) return this.next();
    if (next.isNews) this.isTold = true;
    this.current = next;
    void Vmgr.openNamed(next.view, next.param)
      .catch((error) => trouble.report(error))
      .then((view) => {
        if (!view) this.ended(next);
      });
  }

  static closeView(type: ViewClass): void {
    if (this.current && Vmgr.nameOf(this.current.view) === type.name) this.ended(this.current);
  }

  /** Forgets all that wait. */
  static cleanup(): void {
    this.queue = [];
    this.current = null;
    this.isTold = false;
    this.entered = false;
  }

  private static ask() {
    frames.beforeDraw(this.next, this);
  }

  private static ended(win: PushedWin) {
    if (this.current !== win) return;
    this.current = null;
    this.ask();
  }
}

function fits({ doViews = [], waitViews = [], noViews = [] }: PushedWin): boolean {
  const over = [...doViews, ...waitViews];
  return (!over.length || over.some((view) => Vmgr.isTop(view))) && !noViews.some((view) => Vmgr.getView(view));
}
