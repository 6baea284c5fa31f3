import type { BaseEuiView } from './BaseEuiView';

/** Any window. */
export type View = BaseEuiView;

/** The class of a window. What it says there holds before there is a window. */
export type ViewClass<T extends View = View> = (new (...args: any[]) => T) &
  Pick<typeof BaseEuiView, 'openLevel' | 'navMask' | 'keepUnderVisible' | 'funcId' | 'openCheck'>;

const live = new Map<Function, View>();

/** The window of exactly that class which is open now. */
export const liveView = <T extends View>(type: ViewClass<T>): T | undefined => live.get(type) as T | undefined;

export function setLiveView(type: ViewClass, view: View | null): void {
  if (view) live.set(type, view);
  else live.delete(type);
}

export function liveViewNamed(name: string): View | undefined {
  for (const [type, view] of live) if (type.name === name) return view;
  return undefined;
}
