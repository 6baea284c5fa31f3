import type { RowKind } from '../../engine';

/** One of the things to choose from. Its owner may add fields of his own. */
export interface SelectRow {
  /** Styled text. */
  lab: string;
  icon?: string | null;
  /** Is its text dark, or quieter? */
  useState?: boolean;
}

export interface SelectChoice<T = any> {
  itemInfo: T;
  selectIndex: number;
}

export interface SelectOptions<T = any> {
  /** Hears of each choice, of the same one again too. */
  callBack?: (choice: SelectChoice<T>) => void;
  renderer?: RowKind<T>;
  /** The room on the right of the chosen text. */
  rightWidth?: number;
  /** Makes the chosen text of a row's. */
  func?: (lab: string) => string;
  /** Hears that the list opens, and that it has closed. */
  func1?: (isOpen: boolean) => void;
  /** 1: the list lies above the bar, 2: below. */
  dic?: 1 | 2;
  /** Does the ground of the bar grow with the list? */
  useImgBg?: boolean;
}
