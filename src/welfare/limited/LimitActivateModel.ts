import type { limitact } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

export type Activity = limitact.Activity;

export const ActivityStatus = { OVER: 0, ANNOUNCED: 1, RUNNING: 2 } as const;

/** What "LIMIT_ACTIVE_UPDATE" tells of a single activity; nothing where all may have changed. */
export interface ActivityChange {
  type: number;
  status: number;
}

/** Knows which limited activities run, are announced or over. */
export class LimitActivateModel extends BaseModel {
  /** Where a type comes in several themes, the one that runs. */
  private byType: Record<number, Activity> = {};
  private readonly all = new Map<string, Activity>();
  private shown: readonly Activity[] = [];

  /** The whole list: what it lacks is over. */
  setAll(acts: readonly Activity[]): void {
    this.all.clear();
    this.keep(acts);
    this.dispatch('LIMIT_ACTIVE_UPDATE');
  }

  change(acts: readonly Activity[]): void {
    this.keep(acts);
    // What begins is told before what ends: where one follows the other, a window finds its next page.
    const changes = acts.map(({ type, status }): ActivityChange => ({ type, status })).sort((a, b) => b.status - a.status);
    for (const change of changes) this.dispatch('LIMIT_ACTIVE_UPDATE', change);
  }

  /** All of them, by type. */
  getLimitActive(): Readonly<Record<number, Activity>> {
    return this.byType;
  }

  getLimitActiveInfo(type: number): Activity | undefined {
    return this.byType[type];
  }

  /** Does it run? Without a theme any is meant. */
  getLimitActiveIsOpen(type: number, theme?: string): boolean {
    const one = this.byType[type];
    if (!theme || one?.theme_id === theme) return one?.status === ActivityStatus.RUNNING;
    return this.shown.some((act) => act.type === type && act.theme_id === theme);
  }

  getLimitActiveByIdIsOpen(id: number, theme: string): boolean {
    return this.all.get(`${id} ${theme}`)?.status === ActivityStatus.RUNNING;
  }

  /** When the activity of that type ends, by the server's clock; 0 unless it runs. */
  getActTimeByActType(type: number): number {
    const one = this.byType[type];
    return one?.status === ActivityStatus.RUNNING ? one.end_time : 0;
  }

  /** Those that run. */
  getShowViewLimitActive(): readonly Activity[] {
    return this.shown;
  }

  private keep(acts: readonly Activity[]) {
    for (const act of acts) this.all.set(`${act.id} ${act.theme_id}`, act);
    const now = [...this.all.values()];
    this.shown = now.filter(({ status }) => status === ActivityStatus.RUNNING);
    this.byType = Object.fromEntries([...now, ...this.shown].map((act) => [act.type, act]));
  }
}
