import type { GuideStepData } from '../../../build/types/tables';
import { clamp, List, Scroller, stage, Visual } from '../../engine';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';

/** The window of a step, if it is open. One that names none means the one in front. */
export const findWindow = ({ sence, openView }: GuideStepData) =>
  Vmgr.getView((sence || openView || (Vmgr.getTop()?.name ?? '')) as WindowName);

/** What a step points at; nothing while that is not there. */
export function findPart(step: GuideStepData): Visual | null {
  const view = findWindow(step), { button = '' } = step;
  const [, name = '', row] = /^(\w+)(?:\[(\d+)\])?$/.exec(button) ?? [];
  if (!view || !name) return null;
  const part = view.getUIChild(name) ?? (view as unknown as Record<string, unknown>)[name] ?? view.getUIChildByName(name);
  if (row !== undefined) return part instanceof List ? part.rowAt(Number(row)) : null;
  return part instanceof Visual ? part : null;
}

/** It may still fade in. */
const CLEAR = 0.6;

/** Can the player see it, and touch it if the guide lets him? */
export function isWithinReach(part: Visual): boolean {
  if (!part.stage || !part.width || !part.height) return false;
  for (let one: Visual | null = part; one; one = one.parent) if (!one.visible || one.alpha < CLEAR) return false;
  const { x, y } = part.toStage(part.width / 2, part.height / 2), { UI_GUIDE } = layers;
  UI_GUIDE.childrenTouchable = false;
  const hit = stage.pick(x, y);
  UI_GUIDE.childrenTouchable = true;
  return !!hit && (part.holds(hit) || hit.holds(part));
}

/** What cannot be seen whole is scrolled to the middle, where nothing lies over it. */
export function bringIntoSight(part: Visual): void {
  for (let holder = part.parent; holder; holder = holder.parent) {
    if (!(holder instanceof Scroller) || !holder.view) continue;
    const { width, height, view } = holder;
    const from = part.toStage(0, 0), to = part.toStage(part.width, part.height);
    holder.fromStage(from.x, from.y, from);
    holder.fromStage(to.x, to.y, to);
    holder.scrollX = clamp(holder.scrollX + beyond(from.x, to.x, width), 0, Math.max(0, view.contentWidth - width));
    holder.scrollY = clamp(holder.scrollY + beyond(from.y, to.y, height), 0, Math.max(0, view.contentHeight - height));
  }
}

const beyond = (from: number, to: number, room: number) => (from < 0 || to > room ? (from + to - room) / 2 : 0);
