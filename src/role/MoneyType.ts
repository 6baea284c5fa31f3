/** The kinds of money, by the names of the attributes that hold them. */
export const MoneyType = {
  Cash: 0, HeroExp: 1, RealYuanBao: 2, HeroCoin: 3, ClubCash: 4, MazeCash: 5, DragonCash: 6, Air_Islands_Vitality: 8,
  BloodMine: 9, QueenDust: 10, LimitExchangeMoney: 11, WishingPoint: 12, CChampionCoin: 13, ExploreCash: 14,
  TaskIntegral: 15, FriendShip: 16, HolyIntegral: 17, StarPoint: 18, CAdvarenaCoin: 19, ChampionCoin: 20, Exp: 21,
  ElitePoint: 22, Renown: 23, LeagueCash: 24, RiskPebble: 25, TheForce: 26, monopolycoin: 27, chasm_coin: 28,
  timestone: 29, JetPower: 30, JetThings: 31, OreCoin: 32, picturecard: 33, TXCoin: 34, CapsuleCash: 35,
  XinghunFrag: 36, AidheroCoin: 37, NewHeroExp: 38, NewHeroGrade: 39, YuDragonExp: 40, YuDragonGrade: 41,
  skycash: 42, newyearcoupon: 43, KingCoin: 44, GalKingCoin: 45, LegionCoin: 46, GarrisonStamp: 47, UnionCoin: 48,
  SoulPower: 49, LinkHeroCoin: 50, LinkMonopolyCoin: 51, Boom: 52, NHcoin: 53, LinkYuDragonExp: 54,
  LinkYuDragonGrade: 55, godmirror: 56, MagicSpirit: 57, EptBossCoin: 58, FirePower: 59, FEAST_COIN: 60,
  FIREWORKS_COIN: 61, GarrisonExp: 62, PlatformLeagueCoin: 63,
} as const;
