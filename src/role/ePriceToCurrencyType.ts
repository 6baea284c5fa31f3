import { MoneyType } from './MoneyType';

/** The money types that the price types of shops stand for. */
export const ePriceToCurrencyType: Readonly<Record<number, number>> = {
  1: MoneyType.Cash, 2: MoneyType.RealYuanBao, 3: MoneyType.ClubCash, 4: MoneyType.MazeCash, 5: MoneyType.HeroCoin,
  6: MoneyType.DragonCash, 7: MoneyType.CChampionCoin, 8: MoneyType.ExploreCash, 9: MoneyType.CAdvarenaCoin,
  10: MoneyType.ChampionCoin, 13: MoneyType.WishingPoint, 16: MoneyType.LeagueCash, 17: MoneyType.Renown,
  18: MoneyType.RiskPebble, 19: MoneyType.chasm_coin, 20: MoneyType.JetPower, 21: MoneyType.JetThings,
  22: MoneyType.OreCoin, 23: MoneyType.TXCoin, 24: MoneyType.CapsuleCash, 25: MoneyType.AidheroCoin,
  26: MoneyType.skycash, 29: MoneyType.timestone, 43: MoneyType.newyearcoupon,
  44: MoneyType.KingCoin, 45: MoneyType.GalKingCoin, 46: MoneyType.LegionCoin, 47: MoneyType.GarrisonStamp,
  48: MoneyType.UnionCoin, 50: MoneyType.LinkHeroCoin, 51: MoneyType.LinkMonopolyCoin, 52: MoneyType.EptBossCoin,
  53: MoneyType.NHcoin, 54: MoneyType.FEAST_COIN, 55: MoneyType.FIREWORKS_COIN, 63: MoneyType.PlatformLeagueCoin,
};
