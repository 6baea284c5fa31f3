import type { TabEntry } from '../../../ui/tab/TabEntry';

export interface CareerEntry extends TabEntry {
  darkImg: string;
  redNo: number;
}

/** In the order of the careers, from 1 on. */
export const tabArr: readonly CareerEntry[] = [
  { darkImg: 'tanke', redNo: 24804 }, { darkImg: 'zhanshi', redNo: 24805 }, { darkImg: 'fashi', redNo: 24806 }, { darkImg: 'fuzhu', redNo: 24807 },
];
