/*
 * Draws a recorded battle: who fought it, with what power and which treasures, and either the kind
 * of record or the hits. Whether there is a `playInfo` decides the state, and the skin leaves out
 * the parts that do not belong to it. Only with a battle does `showBattle` fill the parts. Taps
 * read the data of the row at that moment, to ask for the recording or to open the treasures.
 */
import type { skycracktower } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleHelper } from '../../role/RoleHelper';
import { full, onPaper, onPicture, small } from '../../ui/kit/look';

/** A battle for a floor; nothing where nobody has fought it. */
export interface FloorRecord {
  /** 1 the fastest, 2 the one with the least power, 3 one of the latest. */
  type: keyof typeof kinds;
  playInfo?: skycracktower.PlayInfo | undefined;
}

const HEAD = [1, 12] as const;
/** The picture and the words of each kind of record. */
const kinds = {
  1: ['img_wzdj_zktg_png', 'PASS_FAST'], 2: ['img_wzdj_zdzl_png', 'PASS_LOW'], 3: ['img_wzdj_zjtg_png', 'PASS_NEAR'],
} as const;
/**
 * Shared by the parts that make sense only with a battle; `labNone` does the opposite and is
 * absent in 'haveData'.
 */
const there = { notData: { absent: true } } as const;

/**
 * `grpTag` and `grpHits` lie in the same corner, so only one of them may be visible; `showBattle`
 * sees to that.
 */
const StellarTowerRecordItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 168 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  head: { is: 'BaseHeadView', x: 18, y: 14, in: there },
  labName: { is: 'Label', ...onPaper.strong, x: 122, y: 20, in: there },
  labPower: { is: 'Label', ...onPaper.note, bold: true, x: 122, y: 58, in: there },
  grpBoxes: {
    is: 'Group', x: 122, bottom: 12, width: 300, height: 56, touchable: true, in: there, parts: {
      listBox: { is: 'List', midY: 0, rowClass: 'SkyCrackBoxCardItem', row: { gap: 6 }, childrenTouchable: false },
      labUseTips: { is: 'Label', ...onPaper.note, size: 20, midY: 0, text: '没有使用宝物' },
    },
  },
  grpTag: {
    is: 'Group', right: 20, top: 16, width: 150, height: 40, in: there, parts: {
      imgType: { is: 'Picture', ...full },
      labType: { is: 'Label', ...onPicture.strong, size: 22, edge: 2, midX: 0, midY: 0 },
    },
  },
  grpHits: {
    is: 'Group', right: 20, top: 16, width: 220, height: 40, in: there, parts: {
      labHits: { is: 'Label', ...onPaper.strong, size: 22, right: 0, midY: 0 },
    },
  },
  btnRecord: { is: 'PaperButton', ...small, width: 120, right: 20, bottom: 18, label: '录像', in: there },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '还没有人通过', in: { haveData: { absent: true } } },
} satisfies Parts<'haveData' | 'notData'>;

/** How somebody has fought for a floor, and with which treasures. */
export class StellarTowerRecordItem extends BaseItemRender<FloorRecord, typeof StellarTowerRecordItemSkin> {
  static override skin: object = StellarTowerRecordItemSkin;

  protected override addEvents(): void {
    const { btnRecord, grpBoxes } = this.ui;
    this.addTouchEvent(btnRecord, () => {
      const { fid } = this.data.playInfo ?? {};
      // Without a `fid` there is no recording to ask for, and the tap does nothing.
      if (fid) FightCtrl.ins().requestFightRecord(fid, true);
    });
    // The whole group takes the tap, even where only the note about unused treasures stands. Then
    // the length is 0 and nothing opens.
    this.addTouchEvent(grpBoxes, () => this.boxes.length && Vopen('SkyCrackBoxDescTips', this.boxes));
  }

  protected override dataChanged(): void {
    const { type, playInfo } = this.data;
    this.state = playInfo ? 'haveData' : 'notData';
    // Without a battle the parts keep their old contents, but the state has made them absent, so
    // they need no clearing.
    if (playInfo) this.showBattle(type, playInfo);
  }

  private get boxes(): skycracktower.Treasure[] {
    // Copied first, because `sort` works in place and would reorder the list inside the server's
    // message. Places 3, 1, 2 come out as 1, 2, 3; without a battle the result is empty.
    return [...(this.data.playInfo?.boxes ?? [])].sort((a, b) => a.pos - b.pos);
  }

  private showBattle(type: FloorRecord['type'], player: skycracktower.PlayInfo) {
    const { photo, grade, frame, uid, serverId, srvname, name, score = 0, hits = 0 } = player;
    // `boxes` is read once and kept, since the getter copies and sorts again at each read.
    const { head, labName, labPower, listBox, labUseTips, imgType, labType, grpTag, grpHits, labHits } = this.ui, { boxes } = this;
    const [image, text] = kinds[type];
    head.setPlayerInfo(photo, grade, frame);
    head.setTouchHead(uid, HEAD[0], serverId, HEAD[1]);
    labName.text = RoleHelper.serAndName(srvname, name);
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(score);
    listBox.rows.replaceAll(boxes);
    // The list and the note share one place, so exactly one of them shows.
    listBox.visible = boxes.length > 0;
    labUseTips.visible = !boxes.length;
    imgType.source = image;
    labType.text = Lang[text];
    // Hits take the place of the kind of record: with 350 the number shows, with 0 or none the tag
    // does.
    grpHits.visible = hits > 0;
    grpTag.visible = !grpHits.visible;
    labHits.text = `${Lang.STELLAR_HITS}${hits}`;
  }
}
