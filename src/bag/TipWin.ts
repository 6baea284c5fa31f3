/*
 * Decides which tip window opens for a thing the player taps, and hands that window the arguments
 * it takes. The public methods narrow down what they get: a number or a money key becomes a
 * PropItemInfo, showTips splits by PropType, and showItemTips finds the table row and walks the
 * `tips` list until a line fits. Heroes go another way, through showHero, which waits for a view
 * of their own. One static flag, shared by all callers, mutes the next opening, and an 'open'
 * event sets it back.
 */
import type { ItemData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { Vclose, Vmgr, Vopen, Vready } from '../framework/view/ViewMgr';
import { RoleHelper } from '../role/RoleHelper';
import { feature } from '../framework/event/features';
import { ItemKind, ItemSubKind } from '../records/itemKinds';
import type { BagItemInfo } from '../records/BagItemInfo';
import { PropItemInfo } from '../records/PropItemInfo';
import { Toast } from '../ui/toast/Toast';
import { MAGIC_ELF_EQUIP_TYPE } from './bagConstants';
import { makeTipMenu, type TipMenu } from './tips/tipMenu';

/** What a caller hands to the tip: buttons of its own, or what that kind of tip knows. */
type Params = unknown;

/**
 * What a line of `tips` works with. `row` is the table row of `info.ItemNo`; `params` and `extra`
 * come from the caller as they are, and each line passes on just what its window takes, in the
 * order that window expects.
 */
interface Asked {
  info: BagItemInfo;
  row: ItemData;
  params: Params;
  extra: unknown;
}

/**
 * Its line in `tips` fits only while BagView is not on top; with the bag on top such a piece falls
 * through to the lines below.
 */
const HEAD_DRESS = 120;
/**
 * Three lines of `tips` build on this. The two narrower ones, for the magic elf sub-kinds and for
 * ItemSubKind.HOLY, must stand above the plain one, or TipEquip would take their pieces as well.
 */
const isDress = ({ Kind }: ItemData) => Kind === ItemKind.EQUIP || Kind === ItemKind.SOUL_JADE;
const options = (info: BagItemInfo) => ({ item: info, showButton: true });

/** Which tip shows a thing: the first line that fits. */
const tips: readonly (readonly [fits: (row: ItemData) => unknown, open: (asked: Asked) => void])[] = [
  [({ Kind }) => Kind === ItemKind.RUNE, ({ info }) => Vopen('RuneAttributeTipItem1', undefined, { data: info }, [])],
  [({ Kind }) => Kind === ItemKind.FASHION, ({ info }) => Vopen('FashionPreView', info.ItemNo)],
  [({ SubKind }) => SubKind === HEAD_DRESS && !Vmgr.isTop('BagView'), ({ info }) => Vopen('FashionPreView1', info.ItemNo)],
  [({ SubKind }) => SubKind === 105, ({ info }) => Vopen('TipHeroCrystal', info)],
  [({ Kind }) => Kind === ItemKind.POTENTIAL, ({ info, params }) => Vopen('TipPotential', info, params)],
  [({ Kind }) => Kind === ItemKind.STONE, ({ info }) => Vopen('TipCircleEquip', info)],
  [({ Kind }) => Kind === ItemKind.HOLY_DRESS, ({ info, params }) => Vopen('TipGodEquip', info, params)],
  [({ Kind }) => Kind === ItemKind.SPIRIT, ({ info }) => Vopen('TipSpiril', info, false, true)],
  [({ Kind }) => Kind === ItemKind.CHIP, ({ info, params }) => Vopen('TipSourceChip', info, params)],
  [({ Kind }) => Kind === ItemKind.LEGION, ({ info, params }) => Vopen('TipLegionEquip', info, params)],
  [({ Kind }) => Kind === ItemKind.SEAL, ({ info, params }) => Vopen('TipHolySeal', info, params)],
  [(row) => isDress(row) && MAGIC_ELF_EQUIP_TYPE.includes(row.SubKind), (asked) => Vopen('TipMagicElfEquip', elfDress(asked))],
  [(row) => isDress(row) && row.SubKind === ItemSubKind.HOLY, ({ info, params, extra }) => Vopen('TipHeroHoly', info, extra, false, params)],
  [isDress, ({ info, params, extra }) => Vopen('TipEquip', 1, info, params, extra)],
  [({ Kind }) => Kind === ItemKind.DESTINY, ({ info }) => Vopen('TipDestiny', info)],
  [({ Kind }) => Kind === ItemKind.SOUL, ({ info, params }) => Vopen('ShenPoTip', info, params)],
  [({ SubKind }) => SubKind === 122, ({ info, params }) => Vopen('TipMagic', info, params, true)],
  [({ Kind }) => Kind === ItemKind.MAGIC, ({ info }) => Vopen('TipMagic3', feature('MagicModel')?.wareInBag(info) ?? info)],
  [({ Kind }) => Kind === ItemKind.GRID, ({ info, params, extra }) => Vopen('TipGameGird', info, params, extra)],
  [({ CanUse, RelaKey }) => CanUse === 1 && RelaKey?.ChoseAward, ({ info }) => Vopen('TipGiftBag', info, options(info))],
  [({ RelaKey }) => RelaKey?.Show, ({ info, params }) => Vopen('TipRewardItem', info, options(info), params)],
  [() => true, ({ info, params }) => Vopen('TipItem', info, options(info), params)],
];

/** The store's own record stays as it is. */
function elfDress({ info, row, params }: Asked) {
  // A list from the caller wins: its first entry goes to the window unchanged and nothing is built
  // here. An empty list counts as none.
  if (Array.isArray(params) && params.length) return params[0];
  // A piece whose Streng is missing or 0 takes it from its stars: Star 3 gives 2, while no Star
  // counts as 1 and gives 0.
  const Streng = info.Streng || (row.Star ?? 1) - 1;
  // The copy gets the same prototype, so that methods and getters of the record still work on it,
  // which a plain spread would lose. It is shallow: nested objects are shared with the record.
  const equip = Object.assign(Object.create(Object.getPrototypeOf(info)), info, { Streng });
  return { type: 2, equip, slot: feature('RelicHelp')?.getSlotByItemNo?.(info.ItemNo), realSuit: false };
}

/** Shows what a thing is that the player taps. */
export class TipWin {
  private static _canPlaySound = true;
  private static menu: TipMenu | null = null;

  /** The buttons that tips choose from. */
  static get TipMenuList(): TipMenu {
    return (TipWin.menu ??= makeTipMenu());
  }

  /** Does the next tip sound when it opens? */
  static get canPlayedSound(): boolean {
    return TipWin._canPlaySound;
  }

  /** The next tip opens without a sound. */
  static cancelTipOpenSound(): void {
    // This has to run before the tip opens. The flag stays down until the next 'open' event, whose
    // listener raises it again and is then gone.
    TipWin._canPlaySound = false;
    Vmgr.on('open', TipWin.allowSound, TipWin, { once: true });
  }

  /** Of an item, a hero or an amount of money. */
  static showTips(info: PropItemInfo, params?: Params): void {
    if (info.PropType === 'hero') void TipWin.showHero(info.ItemNo);
    else if (info.PropType === 'item') TipWin.showItemTips(info, params);
    else Vopen('TipItem', info, options(info), params);
  }

  /** Of an item, a stack of the bag among them; each kind has a tip of its own. */
  static showItemTips(info: BagItemInfo, params?: Params, isSilent = false, extra?: unknown): void {
    const row = Conf.ItemData[info.ItemNo];
    // A number that the table lacks shows nothing. This must come before the sound is cancelled,
    // or the mute would wait for some other window.
    if (!row) return;
    if (isSilent) TipWin.cancelTipOpenSound();
    // The last line of `tips` fits everything, so `find` cannot come back empty.
    tips.find(([fits]) => fits(row))![1]({ info, row, params, extra });
  }

  static showItemTipsByNo(no: number): void {
    const info = PropItemInfo.createCfgItem(no, 0);
    if (info) TipWin.showTips(info);
  }

  /** Of a currency, by its money type or its key. */
  static showVirtualTips(money: number | string): void {
    // A money type becomes its key in lower case; a string is taken as the key itself. Without a
    // key nothing opens.
    const key = typeof money === 'number' ? RoleHelper.getMoneyAttrKey(money)?.toLowerCase() : money;
    if (key) TipWin.showTips(PropItemInfo.createVirtualdItem(key, 0));
  }

  private static async showHero(no: number) {
    // While FightModel has a view open, the player gets a toast in place of the hero.
    if (feature('FightModel')?.openView) return Toast.popTip(Lang.OPEN_VIEW_SHOW_TIPS);
    // The three windows below close only after the hero view is ready; if it does not come up,
    // they stay open.
    if (!(await Vready('HeroIllustrationHeroMainView', no, true, false))) return;
    for (const window of ['TipGiftBag', 'BaseItemDetailsSelectView', 'RewardView'] as const) Vclose(window);
  }

  private static allowSound() {
    TipWin._canPlaySound = true;
  }
}
