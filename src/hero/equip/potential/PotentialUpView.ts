/*
 * Raises a potential piece to its next stage and, where a material is short but can itself be
 * made, turns to that one first. pieceId is the piece on show, and wantedId the one to come back
 * to, or 0. A tap goes through rise, and the answer arrives through onPotUp in risen. Ids are kept
 * instead of objects, so each lookup asks the bag anew.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { iconOf } from '../iconOf';
import type { MeterialRow } from './PotentialCoMeterialItem';
import { PotentialCtrl } from './PotentialCtrl';
import { isShort, type Material, PotentialHelp } from './PotentialHelp';
import { PotentialModel } from './PotentialModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 780, title: '神通升阶', parts: {
      itemOld: { is: 'BasePropItemBigWithName', midX: -150, top: 96 },
      imgBecomes: { is: 'Picture', midX: 0, top: 140, source: 'kit/becomes', scale: 1.3 },
      itemNew: { is: 'BasePropItemBigWithName', midX: 150, top: 96 },
      inset: { is: 'Inset', ...across, top: 278, height: 136, parts: { attrs: { is: 'AttrSteps', left: 10, right: 10, top: 8 } } },
      labCost: { is: 'Heading', midX: 0, top: 432, text: '升阶材料' },
      listMeterial: { is: 'List', rowClass: 'PotentialCoMeterialItem', midX: 0, top: 486, reuse: false, row: { gap: 28 } },
      labFor: { is: 'Label', ...onPaper.note, midX: 0, bottom: 120 },
      btnUp: { is: 'GoldButton', midX: 0, bottom: 32, label: '升 阶' },
    },
  },
} satisfies Parts;

/** A piece becomes one of the next rarity. Where its material can be made, that comes first. */
export class PotentialUpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private pieceId = 0;
  /** The piece for which this one is made. */
  private wantedId = 0;

  override initUI(): void {
    super.initUI();
    const bag = BagModel.ins();
    this.addTouchEvent(this.ui.btnUp, this.rise);
    // Only this answer moves the window on to another piece or closes it; the bag events below
    // merely repaint.
    this.observe(PotentialModel.ins().onPotUp, this.risen);
    this.refreshOn(this.showPiece, bag.postUpdatePotentialItem, bag.postUpdateItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  /** With the piece; else the first one that can rise. */
  override open(piece?: BagItemInfo): void {
    super.open();
    const pieces = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.POTENTIAL]);
    this.wantedId = 0;
    // The order of choice is the piece handed in, the first one that can rise, the first one at
    // all, and 0 for an empty bag.
    this.pieceId = (piece ?? pieces.find(PotentialHelp.canUp) ?? pieces[0])?.Id ?? 0;
    this.showPiece();
  }

  private get piece(): BagItemInfo | undefined {
    return BagModel.ins().getBagInfoById(this.pieceId);
  }

  private get materials(): Material[] {
    // Materials of which nothing is needed are neither shown nor counted as short. When the list
    // is empty, rise finds nothing missing and sends the request.
    return (this.piece && PotentialHelp.materials(this.piece)?.filter(({ need }) => need > 0)) ?? [];
  }

  private showPiece() {
    const { itemOld, itemNew, attrs, listMeterial, labFor } = this.ui;
    const { piece, wantedId } = this;
    const next = Conf.PotentialUpGrade[piece?.ItemNo ?? 0]?.SecItemNo;
    // Returns before anything is painted, so the window keeps its former contents when the piece
    // is gone or has no next stage.
    if (!piece || !next) return;
    const wanted = BagModel.ins().getBagInfoById(wantedId);
    itemOld.data = iconOf(piece);
    // The next stage is shown through a copy with another ItemNo; the piece in the bag stays
    // unchanged.
    itemNew.data = iconOf({ ...piece, ItemNo: next, Rare: 0 });
    attrs.show(AttrUtil.getEquipAttrs(piece.ItemNo), AttrUtil.getEquipAttrs(next));
    listMeterial.rows.replaceAll(this.materials.map(({ no, had, need }): MeterialRow => (
      { data: PropItemInfo.createCfgItem(no, 0), hadNum: had, needNum: need }
    )));
    labFor.text = wanted ? `用于升阶${nameOf(wanted.ItemNo)}` : '';
  }

  private rise() {
    // Only the first short material is dealt with; another one comes up at a later tap.
    const short = this.materials.find(isShort);
    if (!short) return PotentialCtrl.ins().potUp(this.pieceId, 1);
    // maker is the first piece in the bag from which the short material can be made. If it cannot
    // be made, or no such piece is there, the player is shown the ways to get it instead.
    const maker = PotentialHelp.canUpNeed(short.no) && BagModel.ins().getGoodsDataByNo(PotentialHelp.madeFrom(short.no)!)[0];
    if (!maker) Vopen('ItemGetWayView', short.no);
    else {
      // wantedId has to take the old pieceId before that is overwritten, or the way back would be
      // lost.
      this.wantedId = this.pieceId;
      this.pieceId = maker.Id;
      this.showPiece();
    }
    Toast.popTip(StringUtils.format(Lang.PROP_NOT_ENOUGH, nameOf(short.no)));
  }

  private risen() {
    Toast.popTip('升阶成功');
    // With pieceId 2 made for wantedId 1, this leaves pieceId 1 and wantedId 0, so the window
    // shows the wanted piece again.
    if (this.wantedId) [this.pieceId, this.wantedId] = [this.wantedId, 0];
    // Asked after the switch back, so the piece now on show decides. One without a further stage
    // closes the window.
    if (!Conf.PotentialUpGrade[this.piece?.ItemNo ?? 0]) this.closeSelf();
    else this.showPiece();
  }
}

/**
 * It may stand below the class because the methods read it only when they are called, after the
 * module has been evaluated.
 */
const nameOf = (no: number) => Conf.ItemData[no]?.ItemName ?? '';
