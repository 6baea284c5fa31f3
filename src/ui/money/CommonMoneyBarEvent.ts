import type { Signal } from '../../engine';

declare module '../../engine' {
  interface Signals {
    /** The player wants more of the money of that type. */
    CLICK_ADD_MONEY: Signal<number>;
  }
}

/** What a bar of moneys raises for the window that holds it. */
export const CommonMoneyBarEvent = { CLICK_ADD_MONEY: 'CLICK_ADD_MONEY' } as const;
