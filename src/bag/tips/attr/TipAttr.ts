import type { AttrRow } from '../../../records/AttrUtil';

/** An attribute as the rows of tips take it. */
export interface TipAttr {
  /** An attribute, or the key of a magic box. */
  key: string;
  value: number;
  /** As it is written, where the owner knows better. */
  attrData?: Pick<AttrRow, 'attrName' | 'attrValue'>;
  /** Which of the two icons; the one for ink where nothing is said. */
  isDark?: boolean;
  valueColor?: number;
  attrNameColor?: number;
  /** Does the key belong to a magic box? */
  isfb?: boolean;
  extra?: any;
}
