/** An amount that is needed, for a slot to show it against what the player has. */
export interface MoneyCompare {
  num: number;
  /** 1 the needed amount; 2 both; 3 what the player has, in full; 4 the needed amount, in full; else what he has. */
  showCompareType?: number;
  /** 2 for words on a dark ground. */
  colorType?: number;
  /** The needed amount is written in full. */
  isCostDetailsNum?: boolean;
  /** Of the needed amount in form 4. */
  needNumColor?: number;
}

/** What a slot shows: a money by its type, or an item by its number. */
export interface MoneyRecord {
  moneyType?: number;
  id?: number;
  bShowAddBtn?: boolean;
  NoshowBack?: boolean;
  /** A tap says where to get the item, in place of what it is. */
  showGetWay?: boolean;
  textColor?: number;
  compareParams?: MoneyCompare;
}
