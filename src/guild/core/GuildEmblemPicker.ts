/*
 * Lets one picture and one frame be chosen from two lists and previews them together. The choice
 * is stored nowhere but in the isSelect flags of the rows: show sets them, choose moves them
 * within one list, and the getters read them back. Call show before reading the ids, since lists
 * without a chosen row give 0.
 */
import type { List, Parts, RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import { onPaper } from '../../ui/kit/look';
import type { EmblemPart } from './GuildHeadItem';

const skin = {
  self: { is: 'Self', width: 560, height: 512 },
  photo: { is: 'GuildPhotoItem', midX: 0, top: 0, scale: 1.5, touchable: false },
  labPictures: { is: 'Label', ...onPaper.note, midX: 0, top: 162, text: '图案' },
  listHead: { is: 'List', rowClass: 'GuildHeadItem', midX: 0, top: 196, grid: { columns: 4, gap: 10 } },
  labFrames: { is: 'Label', ...onPaper.note, midX: 0, top: 392, text: '底纹' },
  listBtm: { is: 'List', rowClass: 'GuildHeadItem', midX: 0, top: 426, row: { gap: 10 } },
} satisfies Parts;

/** Lets the player put an emblem together: a picture, and the frame behind it. */
export class GuildEmblemPicker extends BaseView<typeof skin> {
  static override skin: object = skin;

  get headId(): number {
    return chosen(this.ui.listHead);
  }

  get headBtmId(): number {
    return chosen(this.ui.listBtm);
  }

  /** The first of each, where nothing else is said. */
  show(headId = Conf.ClubConfData.Photo_First[0], headBtmId = Conf.ClubConfData.Photo_Last[0]): void {
    const { listHead, listBtm } = this.ui, { Photo_First, Photo_Last } = Conf.ClubConfData;
    // An id that is not among the offered ones marks no row, and its getter then returns 0.
    const partsOf = (ids: readonly number[], id: number | undefined, isHeadBtm: boolean) =>
      ids.map((one): EmblemPart => ({ isHeadBtm, headId: one, isSelect: one === id }));
    listHead.rows.replaceAll(partsOf(Photo_First, headId, false));
    listBtm.rows.replaceAll(partsOf(Photo_Last, headBtmId, true));
    this.showEmblem();
  }

  protected override addEvents(): void {
    const { listHead, listBtm } = this.ui;
    for (const list of [listHead, listBtm]) this.addTouchList(list, (tap: RowTap<EmblemPart>) => this.choose(list, tap.item));
  }

  private choose({ rows }: List<EmblemPart>, part: EmblemPart) {
    // A tap on the chosen part does not take it back, so a choice once made can be replaced but
    // not emptied.
    if (part.isSelect) return;
    // Both the old part and the new one need a redraw. With 3 chosen and 5 tapped the loop visits
    // 3, which becomes false, then 5, which becomes true. With none chosen it visits 5 alone.
    for (const other of rows.items.filter(({ isSelect }) => isSelect).concat(part)) {
      other.isSelect = other === part;
      rows.touched(other);
    }
    this.showEmblem();
  }

  private showEmblem() {
    // The picker passes itself, as its two getters carry the ids that the preview needs.
    this.ui.photo.setGuildHead(this);
  }
}

const chosen = ({ rows }: List<EmblemPart>) => rows.items.find(({ isSelect }) => isSelect)?.headId ?? 0;
