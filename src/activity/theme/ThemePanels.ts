import { viewCode } from '../../framework/view/ViewCode';
import type { TabRow } from './ThemeActivityBaseModel';
import { kindOf } from './tabQuestions';

/** The class of a tab's panel, and the picture over its name. */
type Panel = readonly [panel: string, icon: string];

const order: Panel = ['HeroOrderView', 'medal'];
const shop: Panel = ['GulfShopView', 'shop'];
const story: Panel = ['PlotMainView', 'book'];
const duel: Panel = ['FatefulDuelEnterView', 'battle'];

/** By what an activity is. */
const panels: Readonly<Record<number, Panel>> = {
  // Goals, packs and shops
  101: ['ThemeGiftView', 'giftPack'], 102: ['RechargeGoalsView', 'diamond'], 103: ['ConsumeGoalsView', 'ticket'],
  104: ['EventSignView', 'signIn'], 106: ['LimitTimeShopView', 'shop'], 109: ['LimitExchangeView', 'exchange'],
  111: ['UpgradeGiftView', 'giftSteps'], 112: ['LimitTimeShopView', 'heroes'], 113: ['CollectWordsView', 'title'],
  114: shop, 131: shop, 139: shop, 121: ['ExchangeShopView', 'exchange'], 124: ['RechargeRebateView', 'welfare'],
  128: ['ChiefNotesView', 'tasks'], 140: ['ActPackageView', 'bag'], 145: ['SevenInvestView', 'monthCard'],
  153: ['NewYearInverstView', 'monthCard'], 157: ['FullDiscountView', 'ticket'],
  // Lucky bags, and what belongs to a hero
  110: ['ThemeLuckyBagView', 'treasure'], 118: ['LuckBagTaskView', 'tasks'], 133: ['CustomMadeView', 'portrait'], 138: order, 152: order,
  143: ['SkinSaleView', 'skins'],
  // Modes
  120: ['GuildAdvTabView', 'explore'], 122: ['AbyssView', 'ruins'], 136: story, 151: story, 161: story, 162: story, 137: duel, 150: duel,
  156: ['ExpeditionView', 'ship'], 159: ['DawnUnrealView', 'time'], 179: ['ThemeFeastView', 'hotpot'],
  // Draws
  105: ['LimitedTimeDrawView', 'summon'], 108: ['StarLotteryView', 'stars'], 125: ['LuckyWheelView', 'wheel'],
  130: ['CapsuleToysView', 'capsule'], 158: ['GodAdvGiftView', 'giftSteps'], 165: ['ElfFightDrawView', 'pets'], 206: ['BlessStarView', 'stars'],
  // Festivals and games
  117: ['MonopolyView', 'dice'], 134: ['WishTreeView', 'tree'], 135: ['SevenLoginView', 'signIn'], 141: ['CardFoodView', 'cooking'],
  144: ['SevenGiftView', 'giftPack'], 146: ['ChrisTreeView', 'stars'], 147: ['NewYearTaskView', 'tasks'], 148: ['WriteWishView', 'lantern'],
  149: ['NewYearPictureView', 'portrait'], 154: ['RedPackView', 'giftSteps'], 155: ['SpringSignView', 'signIn'],
  160: ['LabourTreeView', 'garden'], 168: ['MusicGameTabView', 'play'], 180: ['SignShareView', 'share'], 205: ['SpringPuzzleView', 'puzzle'],
};

/** Some have another one for a type of their own, or for a sub-type of it. */
const others: Readonly<Record<string, string>> = { 1033: 'CustomMadeView1' };
const drawn: Readonly<Record<number, string>> = { 2: 'StormPlotMainView' };

/** The class of a tab's panel; nothing while it is still to come. */
export function panelOf({ act_type, actsub_type }: TabRow): string | undefined {
  const panel = panels[kindOf(act_type)], name = others[act_type] ?? (panel === story ? drawn[actsub_type] : undefined) ?? panel?.[0];
  return name && viewCode.knows(name) ? name : undefined;
}

export const iconOf = ({ act_type }: TabRow): string => `icon/funcicons/${panels[kindOf(act_type)]?.[1] ?? 'events'}.png`;
