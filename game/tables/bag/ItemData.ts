import type { Art, ByName, Id, Int } from '../kinds';

/** Everything that lies in the bag. */
export interface ItemData {
  ItemName: string;
  Name?: string;
  /**
   * 1 goods, 2 fragments, 3 equipment, 5 runes, 6 potential, 7 soul jades, 8 bones, 9 god equipment, 10 skins,
   * 11 spirits, 13 chips, 14 legion, 15 seals, 16 soul disks, 17 destiny, 18 magic wares, 19 grid pieces.
   */
  Kind: Int;
  /** The place where it is worn, the creature that a spirit is, or what else sets things of a kind apart. */
  SubKind: Int;
  Rare: Int;
  /** Of god equipment it names the suit. */
  Star?: Int;
  IconNo: Art<'icon/item/{}.png'>;
  IsCircle?: Int;
  /** The page of the bag. */
  PageType: Int;
  /** The most that one stack holds. */
  OverLap: Int;
  /** 0 not, 1 in the bag, above 1 by going to a feature. */
  CanUse?: Int;
  Info: string;
  /** What it is good for, in a few words. */
  TipsDsc?: string;
  /** What kind of equipment it is. */
  EquipDsc?: string;
  /** What it adds to the hero who has it, by its level. */
  NoFormulaAttrNo?: Id<'EquipNoFormulaAttrData'>;
  /** Where it comes from, and where it is used. */
  ItemWay?: Id<'ItemWayData'>[];
  UseWay?: Id<'ItemWayData'>[];
  /** No way is shown before one of these is open. */
  JudgeItemWay?: Id<'ItemWayData'>[];
  /** 1: only open ways are shown. */
  ItemWayIsHide?: Int;
  /** Animations on the icon; several are parted by "|". */
  ItemEffect?: Art<'dragon/ui/{}', string>;
  CircleItemEff?: Art<'dragon/ui/{}', string>;
  Jade?: string;
  Logo?: [string, string];
  RewPreId?: Int;
  RelaKey?: ItemExtra;
}

/** What only some items have. */
export interface ItemExtra {
  LimitTime?: Int;
  Rewardtime?: Int;
  RewardDes?: string;
  /** 1: used at once, without asking how many. */
  IsDirectUse?: Int;
  /** What is inside. */
  RewardNo?: Id<'RewardData'>;
  /** 1: its tip shows that, with names where `IsShowName` says so. */
  Show?: Int;
  IsShowName?: Int;
  /** The heroes of whom it gives one. */
  MemRandHero?: { Heros: { HeroNo: Id<'HeroData'> }[] }[];
  /** The player chooses what it gives: 1 one thing several times, 2 several things, 3 one thing once. */
  ChoseAward?: Int;
  /** So many are used up for one thing; one where nothing is said. */
  ChoseCost?: Int;
  /** 1: he is asked once more. */
  NeedConfirm?: Int;
  /** 1: chance does. */
  RandomAward?: Int;
  MergeHeroNo?: Id<'HeroData'>;
  MergeHeroCount?: Int;
  MergeItemNo?: Id<'ItemData'>;
  MergeItemCount?: Int;
  MergeCount?: Int;
  /** What a purchase costs in these coupons, in percent of its price. */
  CouponRate?: Int;
  /** What idle earnings an item stands for. */
  HookCash?: Int;
  HookHeroExp?: Int;
  HookDustItem?: Int;
  /** Which hero a card stands for when star ranks rise: his star rank, the camps that take it, and how he looks. */
  Rare?: Int;
  Camp?: Int[];
  CampImg?: Int;
  Rarity?: Int;
  Career?: Int;
  /** Of a universal card: 1 for each camp that takes it, and the star rank of the hero that it stands for. */
  AllItemHero?: { UseCamp: ByName<Int>; HeroRare: Int };
  /** The skin that it is, and the one that a card lends for a while. */
  FHeroNo?: Id<'HeroData'>;
  FashionNo?: Int;
  UseSkinCar?: { HeroNo: Id<'HeroData'>; FashionNo: Int };
  /** The bubble around the player's words, or the group of faces, that it unlocks. */
  BubbleUnlock?: Id<'BubbleData'>;
  EmoticonUnlock?: Id<'ChatEmojiData'>;
  /** What a circle of bones has from one of it, and the positions that a bone fits. */
  Exp?: Int;
  Limit?: Int[];
  /** The badge of which it is a piece. */
  BadgeNo?: Int;
}
