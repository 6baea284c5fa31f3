import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { full, onPicture } from '../kit/look';
import { levelFont } from './headSkins';

const USUAL_FRAME = 1;

const skin = {
  self: { is: 'Self', width: 88, height: 88 },
  comHead: { is: 'BaseHeadCom', left: 9, right: 9, top: 9, bottom: 9 },
  comFrame: { is: 'Picture', ...full },
  groupGrade: { is: 'Group', right: 8, bottom: 4, parts: { lblGrade: { is: 'BitmapLabel', font: levelFont } } },
  lab_name: { is: 'Label', ...onPicture.note, midX: 0, top: 92 },
} satisfies Parts;

/** The head of a player in its frame. A tap can lead to what is known of him. */
export class BaseHeadView extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;
  private uid: number | string = 0;
  private from: unknown[] = [];

  /** Without a photo the place is empty. */
  setPlayerInfo(photo?: number | string, grade: number | string = 0, frame?: number | string, showGrade = true, name = ''): void {
    const { comHead, groupGrade, lblGrade, lab_name } = this.ui;
    comHead.visible = !!photo;
    if (photo) comHead.refreshHead(photo);
    groupGrade.visible = !!photo && showGrade;
    lblGrade.text = grade;
    lab_name.text = name;
    this.setHeadSkin(frame);
    this.greyed = !photo;
  }

  /** Only the picture, and a frame where one is named. */
  setHeadPhoto(photo: number | string, frame: number | string = 0, fashion = 0): void {
    const { comHead, comFrame, groupGrade } = this.ui;
    comHead.visible = !!photo;
    if (photo) comHead.refreshHead(photo, fashion);
    groupGrade.visible = false;
    comFrame.visible = !!frame;
    if (frame) this.setHeadSkin(frame);
  }

  setHeadSkin(frame?: number | string): void {
    this.ui.comFrame.source = PathUtil.getHeadSkinById(Number(frame) || USUAL_FRAME);
  }

  /** A tap shows that player; `fightType` and the others say from where. */
  setTouchHead(uid: number | string, fightType?: number, serverId?: number | string, serverType?: number): void {
    this.uid = uid;
    this.from = [fightType, serverId, serverType];
    this.tapSound = SoundId.TAP;
    this.on('tap', this.onTouchHead, this);
  }

  rmvTouch(): void {
    this.off('tap', this.onTouchHead, this);
  }

  /** Nothing happens for the player's own head. */
  onTouchHead(): void {
    const { uid, from } = this;
    const [fightType, serverId, serverType] = from;
    if (!uid || RoleModel.checkSelfUid(uid)) return;
    if (serverId) call('InformationCtrl.openGuildInformationView', uid, serverId, serverType, fightType);
    else if (fightType) call('InformationCtrl.openInformationView', uid, false, null, fightType);
    else call('InformationCtrl.openInformationView', uid);
  }
}
