/*
 * Lets the player use one dungeon item on a hero or a guard, or buy one more. `open` keeps the
 * item, `listen` ties buttons and model events to their handlers, and `refreshView` reads amount,
 * texts and candidates anew each time. `targets` decides by the item's type who suits, and `use`
 * sends the chosen one to DungeonFloorCtrl. The trader's window extends this class with another
 * skin, which is why `ui` has no skin type here and is read through `parts`.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts, Ui } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across, onPaper } from '../../ui/kit/look';
import { ShopHelp } from '../../shop/ShopHelp';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorConfHelp, DungeonItem } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 586, parts: {
      slot: { is: 'ItemSlot', left: 34, top: 84 },
      labDesc: { is: 'Label', ...onPaper.body, left: 156, right: 34, top: 88, lineGap: 6 },
      labOwned: { is: 'Label', ...onPaper.note, left: 156, top: 158 },
      labWhom: { is: 'Heading', midX: 0, top: 214 },
      boxWhom: {
        is: 'Inset', ...across, top: 262, height: 180, parts: {
          listWhom: { is: 'List', rowClass: 'DungeonFloorTarget', midX: 0, midY: 0, row: { gap: 16 } },
          labNobody: { is: 'Label', ...onPaper.note, midX: 0, midY: 0 },
        },
      },
      btnBuy: { is: 'BlueButton', left: 60, bottom: 34 },
      btnUse: { is: 'GoldButton', right: 60, bottom: 34, label: '使 用' },
    },
  },
} satisfies Parts;

/** What is used: an item of the player, or something on the board. */
export type UsedItem = Pick<dungeon.Drop, 'itemNo'> & Partial<dungeon.Item & dungeon.Drop>;

/** Somebody whom an item can be used on. */
export interface Target {
  /**
   * Either `heroId` or `monster` is set, which tells a hero from a guard when the item is sent.
   */
  heroId?: number;
  monster?: number;
  head: object;
}

/** By type of the item: what is asked, and what is said where nobody suits. */
const words: Readonly<Record<number, readonly [asked: () => string, nobody: () => string]>> = {
  [DungeonItem.HEAL]: [() => Lang.DUNGEON_FLOOR_USE_ITEM_DESC1, () => Lang.DUNGEON_FLOOR_USE_ITEM_DESC4],
  [DungeonItem.WAKE]: [() => Lang.DUNGEON_FLOOR_USE_ITEM_DESC2, () => Lang.DUNGEON_FLOOR_USE_ITEM_DESC5],
  [DungeonItem.STRIKE]: [() => Lang.DUNGEON_FLOOR_USE_ITEM_DESC3, () => Lang.DUNGEON_FLOOR_USE_ITEM_DESC6],
};

const DIAMONDS = 'realyuanbao';

/** Uses an item of the dungeon on a hero or a guard. */
export class DungeonFloorUseItemPopView extends BaseWin {
  static override skin: object = skin;
  static override readonly keepUnderVisible: boolean = true;
  /**
   * Set in `open` before `listen`, since a subclass may refresh, and so read it, right there.
   */
  protected useItem!: UsedItem;

  static showUseItemView(item: UsedItem): void {
    Vopen('DungeonFloorUseItemPopView', item);
  }

  override open(item: UsedItem): void {
    super.open();
    this.useItem = item;
    this.setTitle(Conf.DungeonItemCnf[item.itemNo]?.ItemName ?? '');
    this.listen();
  }

  /** The place for what changes it. */
  protected listen(): void {
    // `parts` fits the skin of this class alone. A subclass with another skin has to replace both
    // `listen` and `refreshView`.
    const model = DungeonFloorModel.ins(), { btnBuy, btnUse } = this.parts;
    this.addTouchEvent(btnBuy, this.buy);
    this.addTouchEvent(btnUse, this.use);
    this.refreshOn(this.refreshView, model.postUseItemUpd, model.postBuyItem, model.postPickUpItem, model.postUpdateBattleResult);
  }

  private get parts() {
    return this.ui as Ui<typeof skin>;
  }

  protected refreshView(): void {
    const { slot, labDesc, labOwned, labWhom, listWhom, labNobody, btnBuy, btnUse } = this.parts, { itemNo } = this.useItem;
    // An item that the table does not know gets price 0, which hides the buy button below.
    const { ItemDesc = '', Price = 0, ItemType = 0 } = Conf.DungeonItemCnf[itemNo] ?? {};
    const { amount } = DungeonFloorModel.ins().prase2ItemInfo(itemNo);
    // The selected index is read before the rows are replaced, so that the choice can be put back
    // afterwards.
    const [asked, nobody] = words[ItemType] ?? [() => '', () => ''], targets = this.targets(ItemType), last = listWhom.selectedIndex;
    slot.icon = DungeonFloorConfHelp.getIcon(itemNo);
    labDesc.text = ItemDesc;
    labOwned.text = StringUtils.format(Lang.DUNGEON_FLOOR_ITEM_OWNED, amount);
    labWhom.text = asked();
    labNobody.text = targets.length ? '' : nobody();
    listWhom.rows.replaceAll(targets);
    // A single candidate is chosen at once. Otherwise the old index is kept within the new length:
    // 4 becomes 3 when four are left, and -1, no choice, stays -1. An empty list gives -1 as well.
    listWhom.selectedIndex = targets.length === 1 ? 0 : Math.min(last, targets.length - 1);
    btnBuy.visible = Price > 0;
    Object.assign(btnBuy, { icon: ShopHelp.currencyImgStr(DIAMONDS), label: `${Price} ${Lang.BUY}` });
    // Does not wait for a choice; `use` checks that and shows a hint.
    btnUse.enabled = amount > 0 && targets.length > 0;
  }

  private targets(type: number): Target[] {
    const model = DungeonFloorModel.ins(), { heros = [] } = model.baseInfo ?? {}, { HEAL, WAKE, STRIKE } = DungeonItem;
    // Healing suits the living who are hurt: 4000 of 5000 does, 0 or 5000 does not. Waking suits
    // those at 0. For a type that is neither, no hero suits.
    const suits = ({ hp, maxHp }: dungeon.Hero) => (type === HEAL && hp > 0 && hp < maxHp) || (type === WAKE && hp <= 0);
    if (type !== STRIKE) return heros.filter(suits).map((hero) => ({ heroId: hero.heroId, head: model.parse2HeroRageItemData(hero) }));
    // A group of guards is shown by its first monster but addressed by its `seq`. If it has no
    // monster, the head gets zeros.
    return model.getMstProtectors().map(({ seq, monsters: [first] }) => {
      const { monsterNo = 0, grade, hp = 0, maxHp = 0 } = first ?? {};
      const Rare = Conf.MonsterData[monsterNo]?.Rare;
      return { monster: seq, head: { HeroNo: monsterNo, Rare, Grade: grade, heroMaxHp: maxHp, heroHp: hp, heroRage: 0 } };
    });
  }

  private use() {
    const { itemNo } = this.useItem, target = this.parts.listWhom.selectedItem as Target | undefined;
    if (!target) return Toast.popTip(Lang.DUNGEON_FLOOR_ITEM_NEED_TIPS);
    const { heroId, monster } = target;
    // An id that is undefined or 0 adds no field, so the message names just the one target.
    DungeonFloorCtrl.ins().C2sUseItem(this.useItem, { itemNo, ...(heroId && { heroId }), ...(monster && { monster }) });
    // Closes without waiting for the answer, unlike `buy`, after which the window stays and the
    // events refresh the amount.
    this.closeSelf();
  }

  private buy() {
    DungeonFloorCtrl.ins().C2sBuyItem(this.useItem.itemNo, 1);
  }
}
