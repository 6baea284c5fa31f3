/*
 * Shows one record: head, name, score, a tag for its kind, a tag for the relation, and a button
 * that asks for the fight. The raw row goes into `info`, and the refresh steps and the button read
 * from there, so `info.itemData` must be set before `refreshInfo` runs.
 */
import type { Fits, Label, Picture, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { call } from '../../login/start/features';
import type { BaseHeadView } from '../head/BaseHeadView';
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
    // An empty row only changes the state; `info` and the parts keep what the last record gave
    // them.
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
    comHead.setPlayerInfo(photo, grade, otherInfo.headframe, !!grade);
    comHead.setTouchHead(uid, fightType, otherInfo.serverId, serverType);
    this.part<Label>('lblName')!.text = name;
    this.part<Label>('lblFightNum')!.text = CommonUtils.transNum(otherInfo.score);
    // Without a `fid` there is no fight to ask for, so the button is hidden.
    this.part<Visual>('btnRecord')!.visible = !!otherInfo.fid;
  }

  /** How this pass ranks among the others. */
  protected initRankLabel(): void {
    const { type } = this.info.otherInfo;
    const tags: Record<number, [string, string]> = { 1: ['img_public_fast_png', Lang.PASS_FAST], 2: ['img_public_force_png', Lang.PASS_LOW] };
    // A missing type is looked up as 0, which has no entry, so it gets the same tag as any type
    // other than 1 and 2.
    const [source, text] = tags[type ?? 0] ?? ['img_public_time2_png', Lang.PASS_NEAR];
    const [imgTag, labTag] = [this.part<Picture>('imgTag'), this.part<Label>('labTag')];
    if (imgTag) imgTag.source = source;
    if (labTag) labTag.text = text;
  }

  /** Is it a friend, or one of the team? */
  protected initRelation(): void {
    const { pType } = this.info;
    const tag = this.part<Picture>('imgTagFriend');
    if (!tag) return;
    tag.visible = !!pType;
    // 0 hides the tag, 2 shows the friend picture, and any other number the team one.
    tag.source = pType === FRIEND ? 'img_wsjy_friend_png' : 'img_wsjy_team_png';
  }

  protected onTouchRecordBtn(): void {
    const { fid } = this.info.otherInfo;
    // Several ids go to the queue call as one array, a single id to the plain request.
    if (Array.isArray(fid)) call('FightCtrl.sendQueueRecord', fid, 0);
    else call('FightCtrl.requestFightRecord', fid, false);
  }
}
