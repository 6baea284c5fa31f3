/*
 * Draws one row of a list of passes. Each change of data picks the skin's state first; a row that
 * has data then goes into the one `ComRecordInfo` held here, and the drawing methods read from
 * that. The button's handler asks it again at the tap, so it plays the fight of the row set last.
 */
import type { Fits, Label, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { call } from '../../framework/event/features';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import type { Badge } from '../../ui/kit/Badge';
import { ComRecordInfo, type RecordRow } from './ComRecordInfo';
import { ComRecordPassItemSkin } from './ComRecordPassItemSkin';

const FRIEND = 2;

/** A player who has passed a stage, with the fight to be seen again. */
export class ComRecordPassItem<S extends Fits<S> = any> extends BaseItemRender<RecordRow | null | undefined, S> {
  static override skin: object = ComRecordPassItemSkin;
  protected readonly info = new ComRecordInfo();

  protected override addEvents(): void {
    this.addTouchEvent(this.part<Visual>('btnRecord')!, this.onTouchRecordBtn);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.state = (data ? 'haveData' : 'notData') as typeof this.state;
    // A row without data stops here, and `info` still holds the row before it.
    if (!data) return;
    this.info.itemData = data;
    this.refreshInfo();
  }

  protected refreshInfo(): void {
    this.refreshUI();
    this.initRankLabel();
    this.initRelation();
  }

  protected refreshUI(): void {
    const { playerInfo, otherInfo, fightType, serverType } = this.info;
    const { photo, uid = 0, name = '', grade } = playerInfo;
    const comHead = this.part<BaseHeadView>('comHead')!;
    // A grade of 0 or none makes the last argument false.
    comHead.setPlayerInfo(photo, grade, otherInfo.headframe, !!grade);
    comHead.setTouchHead(uid, fightType, otherInfo.serverId, serverType);
    this.part<Label>('lblName')!.text = name;
    this.part<Label>('lblFightNum')!.text = CommonUtils.transNum(otherInfo.score);
    this.part<Visual>('btnRecord')!.visible = !!otherInfo.fid;
  }

  /** How this pass ranks among the others. */
  protected initRankLabel(): void {
    const { type } = this.info.otherInfo;
    // A row without a type counts as 0, finds no entry here and ends up blue with `PASS_NEAR`.
    const look = { 1: { colour: 'gold', text: Lang.PASS_FAST }, 2: { colour: 'purple', text: Lang.PASS_LOW } }[type ?? 0];
    const tag = this.part<Badge>('tag');
    if (tag) Object.assign(tag, look ?? { colour: 'blue', text: Lang.PASS_NEAR });
  }

  /** Is it a friend, or one of the team? */
  protected initRelation(): void {
    const { pType } = this.info;
    const tag = this.part<Badge>('tagFriend');
    // A `pType` of 2 reads as friend, 1 as team mate, and 0 hides the badge.
    if (tag) Object.assign(tag, { visible: !!pType, text: pType === FRIEND ? Lang.FRIEND : Lang.TEAM_MATE });
  }

  protected onTouchRecordBtn(): void {
    const { fid } = this.info.otherInfo;
    // Ids 1 and 2 arrive as `[1, 2]` and go out together; a single id, such as 7, is sent as the
    // text "7".
    if (Array.isArray(fid)) call('FightCtrl.sendQueueRecord', fid, 0);
    else if (fid) call('FightCtrl.requestFightRecord', `${fid}`);
  }
}
