/*
 * Draws one row of the battle records, with the player on the left and the stage on the right.
 * `dataChanged` fills names, result pictures and both line-ups from the record, while the
 * listeners are added apart from it and read the record only when tapped. Sharing and statistics
 * both need the battle's `fid`.
 */
import { WON } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { onPaper, rowBack } from '../../ui/kit/look';
import { PlotHelp } from './PlotHelp';
import type { PlotRecord } from './PlotRecordView';

const WIN = 'img_zuduizhengbasai_sheng_ysz_png';
const LOSS = 'img_zuduizhengbasai_bai_ysz_png';
/**
 * Shared by both buttons. The right one takes up 16 + 130 = 146 from the edge, so a `right` of 160
 * leaves a gap of 14.
 */
const button = { width: 130, height: 60, bottom: 12 } as const;

const PlotBattleRecordItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 236 },
  imgBack: rowBack,
  imgLeft: { is: 'Picture', left: 14, top: 8, height: 44, width: 60 },
  labLeft: { is: 'Label', ...onPaper.strong, left: 84, top: 18, maxWidth: 190 },
  imgVs: { is: 'Label', ...onPaper.heading, midX: 0, top: 84, text: 'VS' },
  labRight: { is: 'Label', ...onPaper.strong, right: 84, top: 18, maxWidth: 190 },
  imgRight: { is: 'Picture', right: 14, top: 8, height: 44, width: 60 },
  teamLeft: { is: 'PlotBattleTeamItem', left: 14, top: 66 },
  teamRight: { is: 'PlotBattleTeamItem', right: 14, top: 66 },
  btnShare: { is: 'BlueButton', ...button, right: 160, label: '分享' },
  btnData: { is: 'BlueButton', ...button, right: 16, label: '数据' },
} satisfies Parts;

/** A battle of a story: who fought, who won, and the way to its statistics. */
export class PlotBattleRecordItem extends BaseItemRender<PlotRecord, typeof PlotBattleRecordItemSkin> {
  static override skin: object = PlotBattleRecordItemSkin;

  protected override addEvents(): void {
    const { btnShare, btnData } = this.ui;
    this.addTouchEvent(btnShare, () => {
      // Read at the tap and not when the listener is added, so it belongs to the record the row
      // shows by then.
      const { fid, actType } = this.data;
      if (fid) ShareHelper.open({ shareType: Share.BATTLE, shareData: fid, fightType: PlotHelp.getPlotFightType(actType) });
    });
    this.addTouchEvent(btnData, () => this.data.fid && FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    // The status is the player's result: if won, the left side gets the winner's picture and the
    // right side the loser's, otherwise the other way round.
    const { data, ui } = this, isWon = data.status === WON;
    ui.labLeft.text = RoleModel.ins().getAttrValue<string>(RoleAttr.Name) || '';
    // Chapter 2 and pass 3 read as the chapter's name followed by 2-3.
    ui.labRight.text = `${data.chapter_name}${data.chapter_no}-${data.pass_id}`;
    ui.imgLeft.source = isWon ? WIN : LOSS;
    ui.imgRight.source = isWon ? LOSS : WIN;
    // A record without a line-up passes an empty list, which clears the cells of the record shown
    // before.
    ui.teamLeft.show(data.sys_mercenary ?? []);
    ui.teamRight.show(data.emy_warrior ?? []);
    ui.btnShare.enabled = ui.btnData.enabled = !!data.fid;
  }
}
