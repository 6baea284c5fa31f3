import type { Id, Int } from '../kinds';

/** The relic tower. */
export interface JetThroneBase {
  /** Cards that can be used before the board begins anew. */
  InitCardCnt: Int;
  /** Hours until the idle box is full. */
  MaxBoxTime: Int;
  /** Blessings that the hero can gather, and what each of them gives to all who fight. */
  MaxBuffCnt: Int;
  BuffAttrNo: Id<'JetAttrData'>;
  HelpIdTower: Id<'RuleData'>;
  /** So many guards must be beaten before the hero can go on by himself. */
  AutoGuards: Int;
  /** From this level on battles can be skipped. */
  SkipGrade: Int;
  /** Magic wares that help most there, the best one first. */
  MagicWares: Id<'MagicData'>[];
  BossPreviewDesc: string;
}

export type Table = JetThroneBase;
