/*
 * Lets the player choose one raised soul piece, shows what setting it back gives and costs, and
 * sends the request. The filter feeds `fill`, taps go to `choose`, and both end in `showChosen`,
 * which redraws the upper part from `chosen`. Only the id is kept; the piece is looked up in the
 * bag at each use, so its level is the present one. Once the reward is shown, `beginAnew` drops
 * the choice and fills the list again.
 */
import { BagModel } from '../../../bag/BagModel';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { iconOf } from '../../../hero/equip/iconOf';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import { UniverseCtrl } from '../UniverseCtrl';
import { UniverseModel } from '../UniverseModel';
import { choicesOf, type SoulChoice } from './choices';

/**
 * Both the level a piece returns to and the limit above which it is listed.
 */
const FIRST = 1;
/** Where the hint stands beside the empty place. */
const BESIDE = 86;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  inset: {
    is: 'Inset', left: 0, right: 0, top: 0, height: 170, parts: {
      selItem: { is: 'SoulJadeSmeltTopItem', left: 24, top: 48 },
      selected: { is: 'Picture', left: 146, top: 80, source: 'kit/becomes' },
      labBack: { is: 'Label', ...onPaper.note, left: 206, top: 12 },
      listTop: { is: 'List', rowClass: 'BasePropItem', left: 206, top: 50, reuse: false, row: { gap: 20 } },
    },
  },
  filter: { is: 'ShenPoTab', top: 186 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 256, bottom: 96, empty: '没有强化过的神魄', foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'SoulJadeResetItem', grid: { columns: 5, gap: 26, gapY: 14, pad: { left: 6, top: 8, bottom: 8 } } },
    },
  },
  btnReset: { is: 'GoldButton', midX: 0, bottom: 0 },
} satisfies Parts;

/** Sets a soul piece back to its first level, also one that a hero wears. */
export class ShenPoResetView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Id of the chosen piece; 0 stands for none.
   */
  private chosen = 0;
  /**
   * True until the first `fill` after `forget`, so the rows zoom in then and not at each later bag
   * change.
   */
  private isNew = true;

  override onAdded(): void {
    const { filter, list, selItem, btnReset } = this.ui;
    // Tapping the marked row passes 0 and so takes the choice back.
    this.addTouchList<SoulChoice>(list, ({ item: { BagItem, IsSelect } }) => this.choose(IsSelect ? 0 : BagItem.Id));
    this.addTouchEvent(selItem, () => this.choose(0));
    this.addTouchEvent(btnReset, this.reset);
    this.observe(UniverseModel.ins().showResetReward, this.beginAnew);
    // Must come before the next line, which runs `fill` at once and would otherwise use an old
    // choice. Worn pieces are not hidden here, as they can be set back too.
    this.forget();
    filter.setClickCallBackFun(this.fill);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.forget();
  }

  private forget() {
    this.chosen = 0;
    this.isNew = true;
  }

  private beginAnew() {
    this.forget();
    // Makes the filter report as if an element had been tapped, which fills the list and scrolls
    // to its top.
    this.ui.filter.onBarItemTap();
  }

  private get piece(): BagItemInfo | undefined {
    return BagModel.ins().getBagInfoById(this.chosen);
  }

  /** The piece as it will be, and what comes back for its levels. */
  private get preview(): PropItemInfo[] {
    const { piece } = this;
    // The piece comes first with its level shown as 1, followed by the returned items; without a
    // choice the list is empty.
    return piece ? [Object.assign(iconOf(piece), { Streng: FIRST }), ...UniverseModel.ins().getJadeResetProp(piece)] : [];
  }

  private readonly fill = (pieces: BagItemInfo[], isOther: boolean) => {
    const { list, scroll } = this.ui;
    // Drops a choice that has left the bag or is down to level 1. A raised piece of another
    // element stays chosen, though no row of this list shows it.
    if (!isRaised(this.piece)) this.chosen = 0;
    const choices = choicesOf(pieces.filter(isRaised), (id) => id === this.chosen);
    if (this.isNew) EuiUtils.setPlayRunZoomIn(list, choices);
    this.isNew = false;
    list.rows.replaceAll(choices);
    // After a mere bag change the scroll position is kept.
    if (isOther) EuiUtils.stopTo0(scroll);
    this.showChosen();
  };

  private reset() {
    // The preview goes along with the request, so it is taken while the piece still has its old
    // level.
    UniverseCtrl.ins().godsoulResetReq(this.chosen, this.preview);
  }

  /**
   * Just the rows of the former and the new choice are redrawn. Going from 3 to 7 unmarks 3 and
   * marks 7; going from 3 to 0 only unmarks 3, as no piece bears the id 0.
   */
  private choose(id: number) {
    const { rows } = this.ui.list, before = this.chosen;
    this.chosen = id;
    for (const choice of rows.items as SoulChoice[]) {
      if (![before, id].includes(choice.BagItem.Id)) continue;
      choice.IsSelect = choice.BagItem.Id === id;
      rows.touched(choice);
    }
    this.showChosen();
  }

  private showChosen() {
    const { selItem, selected, labBack, listTop, btnReset } = this.ui, { piece } = this;
    selItem.data = piece ? { BagItem: piece, IsSelect: false } : null;
    selected.visible = !!piece;
    Object.assign(labBack, piece ? { text: '重置后获得', top: 12 } : { text: '选择要重置的神魄', top: BESIDE });
    listTop.rows.replaceAll(this.preview);
    // The price depends on the rarity of the item, not on the level of the piece.
    const price = piece && Conf.GodSoulConf.ResetCost[Conf.ItemData[piece.ItemNo]!.Rare];
    btnReset.icon = piece ? PropItemInfo.getSmallIconUrl('realyuanbao') : '';
    // With a price of 50 the label reads "50 重 置"; without a piece the price is empty and `trim`
    // removes the leading space.
    btnReset.label = `${price ?? ''} ${Lang.HERO_LAY_OFF_3}`.trim();
    btnReset.enabled = !!piece;
  }
}

/**
 * A missing piece or level counts as 0 and is not raised; level 1 is not either, level 2 is.
 */
const isRaised = (piece?: BagItemInfo) => (piece?.Streng ?? 0) > FIRST;
