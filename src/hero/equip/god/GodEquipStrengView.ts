/*
 * Raises the level of a chosen piece, and leads to the break view when no level is left but a
 * rarity is. The state is the id of the shown piece and the pieces chosen to be melted for it.
 * Refresh sorts the bag's pieces, settles which one is shown and calls showPiece, which derives
 * costs, labels and buttons from both. The reply to a strengthening clears the chosen pieces and
 * opens the result view.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { meltsTo } from '../../../bag/smelt/meltsTo';
import { Conf } from '../../../framework/config/Conf';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import type { CostInfo } from '../../../ui/cost/Cost';
import { ItemKind } from '../../../records/itemKinds';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { iconOf } from '../iconOf';
import { GodEquipCtrl } from './GodEquipCtrl';
import { GodEquipHelp } from './GodEquipHelp';
import { GodEquipModel } from './GodEquipModel';
import { GodEquipPutInView } from './GodEquipPutInView';
import { GodEquipShuffleAtrrRender } from './GodEquipShuffleAtrrRender';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 940, title: '圣装强化', parts: {
      btnHelp: { is: 'HelpButton', left: 26, top: 22 },
      strip: {
        is: 'Scroller', ...across, top: 78, height: 116, scrollsY: false, parts: {
          list: { is: 'List', rowClass: 'GodEquipTile', row: { gap: 10, pad: { left: 4, top: 6 } } },
        },
      },
      card: {
        is: 'Card', ...across, top: 204, height: 148, parts: {
          item: { is: 'BasePropItemBig', left: 20, midY: 0 },
          labName: { is: 'Label', ...onPaper.heading, left: 166, top: 30 },
          labLevel: { is: 'Label', ...onPaper.body, left: 166, top: 76 },
        },
      },
      scroll: {
        is: 'ListBox', ...across, top: 364, bottom: 210, parts: {
          attrs: { is: 'AttrSteps', rowClass: 'GodEquipShuffleAtrrRender', left: 0, right: 0 },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 138 },
      labEnd: { is: 'Label', ...onPaper.good, midX: 0, bottom: 148 },
      btnPutIn: { is: 'BlueButton', midX: -140, bottom: 36, label: '放入圣装' },
      btnRise: { is: 'GoldButton', midX: 140, bottom: 36 },
    },
  },
} satisfies Parts;

const RULES = 142;
const TITLE = 'img_js_qianghuachenggong_ysz_png';

/**
 * Adds up what the pieces melt into, counting just the given item. Yields of 30 and 20 of it and 5
 * of another item make 50.
 */
const meltedDust = (pieces: readonly BagItemInfo[], dust: number | undefined) =>
  meltsTo(pieces).reduce((sum, { no, count }) => sum + (no === dust ? count : 0), 0);

/** Pieces of god equipment gain levels; from the highest one leads on to the next rarity. */
export class GodEquipStrengView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.GOD_EQUIP;
  override showStyle = 3;
  /**
   * Kept as an id and looked up in the bag on each use, so that changed levels show without being
   * copied here; 0 means none.
   */
  private pieceId = 0;
  /** Pieces that stand in for dust. */
  private eaten: BagItemInfo[] = [];

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { list, btnRise, btnPutIn } = this.ui;
    const [bag, model] = [BagModel.ins(), GodEquipModel.ins()];
    this.addTouchList(list, ({ item }) => this.choose(item.Id));
    this.addTouchEvent(btnRise, this.rise);
    this.addTouchEvent(btnPutIn, this.chooseEaten);
    model.onEv('STRENGTHEN_BACK', this.rose, this);
    this.refreshOn(this.refresh, bag.postUpdateGodEquipItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  /** With a piece that is shown first. */
  override open(piece?: BagItemInfo): void {
    super.open();
    this.pieceId = piece?.Id ?? 0;
    this.eaten = [];
    this.refresh();
  }

  private get piece(): BagItemInfo | undefined {
    return BagModel.ins().getBagInfoById(this.pieceId);
  }

  private choose(id: number) {
    this.pieceId = id;
    // The choice was measured by the needs of the former piece, and it may even contain the piece
    // that is now to be raised.
    this.eaten = [];
    this.refresh();
  }

  /** All pieces: those beside the shown one first, then those of other heroes. */
  private refresh() {
    const { list } = this.ui;
    const { WearId: wearer } = this.piece ?? {};
    // Pieces of the shown piece's wearer come first, then those of other heroes by falling id: if
    // hero 7 wears it, the order is 7, 9, 3. The test for an empty WearId keeps a shown piece
    // without a wearer from lifting all unworn ones to the top.
    const rank = ({ WearId }: BagItemInfo) => (WearId && WearId === wearer ? Number.MAX_SAFE_INTEGER : Number(WearId));
    const pieces = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.HOLY_DRESS]);
    pieces.sort((a, b) => rank(b) - rank(a) || (b.Appreisal ?? 0) - (a.Appreisal ?? 0) || a.Id - b.Id);
    const at = pieces.findIndex(({ Id }) => Id === this.pieceId);
    // If the shown piece has left the bag, or none was given, the first in order takes its place.
    // An empty bag gives id 0, and showPiece then hides the card.
    this.pieceId = pieces[Math.max(0, at)]?.Id ?? 0;
    list.rows.replaceAll(pieces);
    list.selectedIndex = Math.max(0, at);
    this.showPiece();
  }

  private showPiece() {
    const { card, item, labName, labLevel, attrs, costs, labEnd, btnRise, btnPutIn } = this.ui;
    const { piece } = this;
    for (const part of [card, attrs, btnRise]) part.visible = !!piece;
    btnPutIn.visible = costs.visible = false;
    labEnd.text = piece ? '' : '还没有圣装';
    if (!piece) return;
    const { ItemNo, Streng = 0, XHAttrs } = piece;
    const { ItemName = '', Rare = 1 } = Conf.ItemData[ItemNo] ?? {};
    // Undefined costs mean that the level can rise no further. This one value decides between
    // strengthening and breaking in everything below.
    const levelCosts = this.costsOf(piece);
    const canBreak = !!GodEquipHelp.breakCosts(piece);
    const next = levelCosts && AttrUtil.getEquipAttrs(ItemNo, Streng + 1);
    item.data = iconOf(piece);
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    labLevel.text = `强化等级 ${Streng}/${GodEquipHelp.maxLevel(ItemNo)}`;
    attrs.rows.replaceAll([
      ...AttrSteps.of(AttrUtil.getEquipAttrs(ItemNo, Streng), next),
      ...GodEquipShuffleAtrrRender.parseXHAttrs(XHAttrs, piece), ...GodEquipShuffleAtrrRender.comingTo(piece),
    ]);
    costs.visible = btnPutIn.visible = !!levelCosts;
    costs.show(levelCosts ?? []);
    btnPutIn.label = this.eaten.length ? `已放入${this.eaten.length}件` : '放入圣装';
    labEnd.text = levelCosts ? '' : canBreak ? '强化已满级，可突破至更高品质' : '强化与品质均已达到上限';
    // Without level costs the button for putting pieces in is hidden, so the remaining one moves
    // to the middle.
    btnRise.midX = levelCosts ? 140 : 0;
    btnRise.visible = !!levelCosts || canBreak;
    btnRise.label = levelCosts ? '强 化' : '突 破';
  }

  /** What is left to pay when the chosen pieces have become dust. */
  private costsOf(piece: BagItemInfo): CostInfo[] | undefined {
    return GodEquipHelp.levelCosts(piece)?.map((cost) => {
      // Stops at 0 when the pieces bring more than needed: of 100, a yield of 30 leaves 70 and a
      // yield of 120 leaves 0. Costs without an item number pass unchanged. The spread makes a
      // copy, so the helper's own cost object is not altered.
      return cost.itemNo ? { ...cost, needNum: Math.max(0, cost.needNum - meltedDust(this.eaten, cost.itemNo)) } : cost;
    });
  }

  private rise() {
    const { piece } = this;
    if (!piece) return;
    if (!GodEquipHelp.levelCosts(piece)) return Vopen('GodEquipBreakView', piece);
    // Checks the costs as they are displayed, already lowered by the chosen pieces. Any change to
    // eaten must therefore be followed by showPiece before this can run.
    if (!this.ui.costs.firstShort()) GodEquipCtrl.ins().sendStrengthen(piece, this.eaten.map(({ Id }) => Id));
  }

  private rose(old: BagItemInfo, piece: BagItemInfo) {
    // The chosen pieces have been used up; left here, they would go on lowering the costs of the
    // next level.
    this.eaten = [];
    this.showPiece();
    Vopen('GodEquipStrengBreakView', old, piece, TITLE);
  }

  /** So many as the next level can take; the least ones come first. */
  private chooseEaten() {
    const { piece } = this;
    const dust = piece && GodEquipHelp.levelCosts(piece)?.find(({ itemNo }) => itemNo);
    if (!dust) return;
    const free = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.HOLY_DRESS], undefined, true).filter(({ Id }) => Id !== piece.Id);
    const candidates = free.sort((a, b) => (a.Appreisal ?? 0) - (b.Appreisal ?? 0) || a.ItemNo - b.ItemNo);
    const least = meltedDust(candidates.slice(0, 1), dust.itemNo);
    // Zero means that there is no free piece or that the lowest one yields none of this dust.
    // Returning here also keeps the division below from dividing by zero.
    if (!least) return Toast.popTip('没有空闲的圣装');
    // The limit is reckoned from the lowest-scored piece and the full cost: 100 needed at 30 each
    // allows 4. Leaving without saving keeps the earlier choice.
    Vopen(GodEquipPutInView, candidates, this.eaten, Math.ceil(dust.needNum / least), (isSaved, chosen) => {
      if (isSaved) this.eaten = chosen;
      this.showPiece();
    });
  }
}
