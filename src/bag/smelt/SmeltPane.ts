/*
 * Lets the player gather pieces by single taps or whole rarities, and shows what they melt down
 * to. The state is one set of Ids: a tap goes to `choose`, which changes the set, and `showChosen`
 * then draws the rarities, the result, the button and the row marks from it. `offer` has to come
 * first, since it brings the pieces and callbacks, and it empties the set.
 */
import type { Parts, RowClass } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import type { MaterialRow } from '../../hero/pick/MaterialRow';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper } from '../../ui/kit/look';
import { meltsTo } from './meltsTo';
import type { Rarity } from './RarityCheck';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  rarities: { is: 'List', rowClass: 'RarityCheck', midX: 0, top: 0, reuse: false, row: { gap: 8 } },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 58, bottom: 262, empty: '没有可以熔炼的物品', foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'MaterialRow', grid: { columns: 5, gap: 20, gapY: 14, pad: { left: 16, top: 8, bottom: 8 } } },
    },
  },
  inset: {
    is: 'Inset', left: 0, right: 0, bottom: 96, height: 150, parts: {
      labBack: { is: 'Label', ...onPaper.note, left: 16, top: 10 },
      back: { is: 'List', rowClass: 'BasePropItem', left: 20, top: 42, reuse: false, row: { gap: 24 } },
    },
  },
  btnSmelt: { is: 'GoldButton', midX: 0, bottom: 0, label: '熔 炼' },
} satisfies Parts;

export interface Smelting {
  pieces: readonly BagItemInfo[];
  /** How its rarities are called; as those of heroes where nothing is said. */
  nameOf?: (rare: number) => string;
  /**
   * Gets the Ids in the order in which they were chosen. The pane keeps its choice afterwards,
   * until the next `offer`.
   */
  send: (ids: number[]) => void;
  /** Says what the chosen ones are worth, where nothing comes back for them. */
  worth?: (chosen: BagItemInfo[]) => string;
  /** Shows a piece, and with `setSelected` whether it is chosen. */
  row?: RowClass;
}

/** The field for what comes back, and the line that only says what they are worth. */
const FIELD = 150;
const LINE = 52;
const BUTTON = 96;

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** The player chooses pieces, singly or by rarity, and sees what they melt down to: `smelt.offer({ pieces, send })`. */
export class SmeltPane extends BaseView<typeof skin> {
  static override skin: object = skin;
  private smelting: Smelting | null = null;
  private readonly chosen = new Set<number>();

  /** Begins anew: nothing is chosen. */
  offer(smelting: Smelting): void {
    const { list, inset, scroll } = this.ui;
    this.smelting = smelting;
    inset.height = smelting.worth ? LINE : FIELD;
    // Keeps the list 16 above the field: 96 + 150 + 16 = 262, as in the skin, or 96 + 52 + 16 =
    // 164 with `worth`.
    scroll.bottom = BUTTON + inset.height + 16;
    this.chosen.clear();
    list.rowClass = smelting.row ?? 'MaterialRow';
    // Set before the rows are replaced, so that the first fill is marked too. A row filled anew
    // for another piece gets the right mark here.
    list.onRowFilled = (_, row) => this.mark(row as MaterialRow);
    // Sorts a copy, as the array belongs to the caller; the least rare come first.
    list.rows.replaceAll([...smelting.pieces].sort((a, b) => rareOf(a) - rareOf(b) || a.ItemNo - b.ItemNo));
    this.showChosen();
  }

  protected override addEvents(): void {
    const { list, rarities, btnSmelt } = this.ui;
    this.addTouchList(list, ({ item }) => this.choose([item as BagItemInfo], !this.chosen.has((item as BagItemInfo).Id)));
    // A rarity chosen in part counts as not chosen: with 3 of 5 pieces chosen, a tap adds the
    // other 2, and the next tap drops all 5.
    this.addTouchList(rarities, ({ item: { rare, isChosen } }) => this.choose(this.ofRarity(rare), !isChosen));
    this.addTouchEvent(btnSmelt, () => this.smelting?.send([...this.chosen]));
  }

  private ofRarity(rare: number): BagItemInfo[] {
    return this.smelting?.pieces.filter((piece) => rareOf(piece) === rare) ?? [];
  }

  private choose(pieces: readonly BagItemInfo[], on: boolean) {
    for (const { Id } of pieces) {
      if (on) this.chosen.add(Id);
      else this.chosen.delete(Id);
    }
    this.showChosen();
  }

  private showChosen() {
    const { smelting, chosen } = this;
    if (!smelting) return;
    const { rarities, labBack, back, btnSmelt, list } = this.ui;
    const { pieces, nameOf = (rare) => HeroConfigsHelper.getRareName(rare), worth } = smelting;
    const all = [...new Set(pieces.map(rareOf))].sort((a, b) => a - b);
    rarities.rows.replaceAll(all.map((rare): Rarity => {
      // `every` is true for an empty list, but each rarity here comes from the pieces and so has
      // at least one.
      return { rare, name: nameOf(rare), isChosen: this.ofRarity(rare).every(({ Id }) => chosen.has(Id)) };
    }));
    const going = pieces.filter(({ Id }) => chosen.has(Id));
    // With `worth` the list stays empty, and the label alone tells what the choice brings.
    back.rows.replaceAll(worth ? [] : meltsTo(going).flatMap((one) => RewardHelp.disposeRewardInfo(one)));
    labBack.text = worth?.(going) ?? (chosen.size ? `已选择${chosen.size}件，熔炼后获得` : '选择要熔炼的物品');
    btnSmelt.enabled = chosen.size > 0;
    // Marks the rows in place, without replacing them; `mark` passes over a null row or one
    // without data.
    list.rows.items.forEach((_, i) => this.mark(list.rowAt(i) as MaterialRow | null));
  }

  private mark(row: MaterialRow | null) {
    if (row?.data) row.setSelected(this.chosen.has(row.data.Id));
  }
}
