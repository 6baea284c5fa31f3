import type { item } from '../../build/types/messages';

/** What washing has brought to a place of destiny. */
export interface WashedAttr {
  no: number;
  name: string;
  value: number;
  /** 1: it stays when the others are washed. */
  lock?: number;
}

/** One stack of the bag, or one piece that is worn. Empty cells show a record without a value. */
export class BagItemInfo {
  Id!: number;
  /** The row in `Conf.ItemData`. */
  ItemNo!: number;
  Amount!: number;
  Streng?: number;
  /** What it adds to the fighting power. */
  Score?: number;
  /** The hero that wears it; empty when nobody does. */
  WearId?: string;
  /** Spirits: 1 in a line-up, 2 on the tree. */
  IsWarElf?: number;
  TotalExp?: number;
  StrengLucky?: number;
  HalidomAttr?: string;
  Runes?: item.RuneInfo;
  Appreisal?: number;
  AppreisalWithoutAwake?: number;
  StrengRate?: number;
  LinkQueenNo?: number;
  MakeupEatExp?: number;
  Pos?: number;
  Star?: number;
  AwakeLv?: number;
  Rare?: number;
  /** Of god equipment: what it has besides. */
  XHAttrs?: readonly item.ExtraAttr[];
  WearSourceNo?: number;
  lifeRuneNo?: number;
  nextAwake?: number;
  param?: any;
  ArmyStarsPos?: number;
  RefineGrade?: number;
  /** The steps of an item that is used several times. */
  Multiple?: item.MulItemInfo;
  /** Its stars, and what washing has brought to its places. */
  DestinyInfo?: { DestinyStar: number; shufAttr?: readonly WashedAttr[] };
  /** When it is gone, in seconds. */
  DeleteTime?: number;
  GameGirdInfo?: unknown;
  REGameGirdInfo?: unknown;
  RecastGameGirdVal?: unknown;
}
