import type { Art, ById, Id, Int } from './kinds';

/** How a hero or monster looks. */
export interface Figure {
  Name: string;
  /** 1 water, 2 fire, 3 wind, 4 earth (monsters alone), 5 light, 6 dark, 8 void, 9 linked. */
  Camp: Int;
  /** 1 guard, 2 warrior, 3 mage, 4 helper. */
  Career: Int;
  Icon: Art<'icon/avatar/small/{}.png' | 'icon/avatar/head/{}.png' | 'icon/avatar/pvpHead/{}.png'>;
  /** The portrait, and the face on the card of a battle. */
  Paint: Art<'icon/paint/{}.png' | 'icon/fightCard/{}.png', string>;
  FashionNo?: Int;
}

/** 1 for each voice that a hero has, and the words of those that can be read. */
export interface Voices {
  hv?: Int;
  array?: Int;
  bigskill?: Int;
  win?: Int;
  lose?: Int;
  hv_tans?: string;
  array_tans?: string;
  bigskill_tans?: string;
  win_tans?: string;
  lose_tans?: string;
}

/** One way to summon heroes in the tavern. */
export interface Lottery {
  /** 1 basic, 2 for friendship, 3 advanced, 4 for points. */
  Type: Int;
  oneComsume: LotteryCost;
  tenComsume: LotteryCost;
  /** 1: now and then a single draw is free. */
  freeNum?: Int;
  vipLimit?: Int;
  /** What diamonds buy; the draws come with it. */
  YuanbaoReward?: { one: Id<'RewardData'>; ten: Id<'RewardData'> };
  /** The heroes whom it is known for. */
  specialRules?: ById<{ heroList: Id<'HeroData'>[]; cardPoolId: Id<'CardPoolData'> }>;
  /** Gifts on the way to a draw for points. */
  IntegralReward?: { Integral: Int; RewardNo: Id<'RewardData'> }[];
  RarityNum: Id<'CardPoolRaritynumData'>;
}

export interface LotteryCost {
  ItemList?: { itemNo: Id<'ItemData'>; amount: Int }[];
  /** Diamonds, for those who lack the item. */
  RealYuanbao?: Int;
  FriendHert?: Int;
  Integral?: Int;
}

export interface LotteryRules {
  /** Drawn heroes of this rarity present themselves, and those of another rarity and star rank. */
  ShowHeroDescRarity: Int;
  ShowHeroDescCon: { Rarity: Int; Rare: Int };
  /** After so many advanced draws the player is reminded to choose a camp, one of these. */
  AdvLotteryUpCardPool: Int;
  UpCamps: Int[];
  /** So many advanced draws bring a gift. */
  AdvExchangeCnt: Int;
  AdvExchangeReward: Id<'RewardData'>;
}

export interface PoolHero {
  HeroNo: Id<'HeroData'>;
  HeroRare: Int;
  /** 0: he cannot be had at the time. */
  GroupWeight: Int;
}

export interface RatedHero {
  HeroNo: Id<'HeroData'>;
  HeroRare: Int;
  /** In percent. */
  Rate: string;
}

/** For what a battle earns a star: all that a rule says must hold. */
export interface BattleRule {
  Desc: string;
  /** At least so many heroes live. */
  Living?: Int;
  /** At most so many have fallen. */
  Fallen?: Int;
  /** Nobody has less than so many percent of his life. */
  LeastHp?: Int;
  /** No more than so many seconds have passed. */
  Seconds?: Int;
  /** Only heroes of these careers or camps fight. */
  Careers?: Int[];
  Camps?: Int[];
}

/** A boss of the stellar tower. */
export interface StellarBoss {
  Boss: Id<'MonsterData'>;
  Grade: Int;
  BossSkillc: Id<'HeroSkillDes'>[];
  RewardNo: Id<'RewardData'>;
  /** 1: a great floor. */
  BigFloor?: Int;
}

/** What it costs to raise something of a soul disk. */
export interface SoulCost {
  NeedItem?: { ItemNo: Id<'ItemData'>; ItemCnt: Int }[];
  /** The key of the money, and how much. */
  Virtual?: { Tag: 'cash'; Cnt: Int }[];
}

/** A box that the challenges of a week open. */
export interface BattleBox {
  BattleCnt: Int;
  RewardNo: Id<'RewardData'>;
}

/** What an investment in levels costs, and how it is praised. Its rewards are tasks. */
export interface LevelInvest {
  ChongZhiId: Id<'PayData'>;
  /** The picture of all the diamonds that it brings. */
  RealYuanBaoName: Art<'{}_png', string>;
  /** Styled. */
  UILabel: string;
}

/** What some places of a ranking get. */
export interface Places {
  From: Int;
  /** None for all behind the first. */
  To?: Int;
  RewardNo: Id<'RewardData'>;
}

/** The rules of a guilds' feast. */
export interface Feast {
  /** The red points for its tasks, those of the day, rewards of the pot and for what one has brought, and the free pack. */
  TaskRedNo: Int;
  DailyTaskRedNo: Int;
  LevelRedNo: Int;
  GiftRedNo: Int;
  ShopRedNo: Int;
  /** What a member can bring on a day, in experience. */
  DailyLimitExp: Int;
  /** So many milliseconds after its end it can still be seen. */
  FullTime: Int;
  /** What the places of guilds and of their members bring. */
  ClubRanks: Places[];
  RoleRanks: Places[];
}

/** Something to put into the pot, and the experience that it brings. */
export interface FeastFoodRow {
  ItemNo: Id<'ItemData'>;
  Exp: Int;
}

/** A step on the way of a feast: the experience that it takes in all, and its reward. */
export interface FeastStep {
  Exp: Int;
  /** The first level has none. */
  RewardNo?: Id<'RewardData'>;
}
