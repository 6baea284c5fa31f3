/*
 * Shows a player's photo, frame, level, sex and name, and turns a tap into a call for the view
 * that tells of him. `setPlayerInfo` fills in everything but the sex, while the other setters
 * change single parts; the photo itself is drawn by `comHead`. A tap does nothing until
 * `setTouchHead` has stored the player and begun to listen, since `onTouchHead` reads only those
 * stored fields. `isSet` joins `setPlayerInfo` to `initUI`, so that a head filled before it comes
 * onto the stage keeps its level.
 */
import type { Parts } from '../../engine';
import { call } from '../../framework/event/features';
import { SoundId } from '../../framework/sound/SoundId';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleModel } from '../../role/RoleModel';
import { full, onPicture } from '../kit/look';
import { levelFont } from './headSkins';

const USUAL_FRAME = 1;

export const CommonHeadSkin = {
  self: { is: 'Self', width: 88, height: 88 },
  comHead: { is: 'BaseHeadCom', left: 9, right: 9, top: 9, bottom: 9 },
  comFrame: { is: 'Picture', ...full },
  groupGrade: { is: 'Group', right: 8, bottom: 4, parts: { lblGrade: { is: 'BitmapLabel', font: levelFont } } },
  imgSex: { is: 'Picture', left: 4, bottom: 4, width: 26, height: 26 },
  lab_name: { is: 'Label', ...onPicture.note, midX: 0, top: 92 },
} satisfies Parts;

/** The head of a player in its frame. A tap can lead to what is known of him. */
export class BaseHeadView extends BaseItemRender<unknown, typeof CommonHeadSkin> {
  static override skin: object = CommonHeadSkin;
  /** Has it been told of a player? */
  isSet = false;
  /**
   * 0 stands for no player: `onTouchHead` then returns at once.
   */
  protected uid: number | string = 0;
  protected fightType: number | undefined;
  protected serverId: number | string | undefined;
  protected serverType: number | undefined;

  constructor(skin: object | string | null = null) {
    super();
    // Without an argument `skin` is left alone, so the skin of the class holds.
    if (skin) this.skin = skin;
  }

  /** Without a photo the place is empty. */
  setPlayerInfo(
    photo?: number | string, grade: number | string = 0, frame?: number | string, showGrade = true, name = '', fashion = 0,
  ): void {
    const { comHead, groupGrade, lblGrade } = this.ui;
    this.isSet = true;
    // Set on each call, so a head that was grey without a photo gets its colours back with the
    // next one.
    this.greyed = !photo;
    if (photo) {
      comHead.visible = true;
      comHead.refreshHead(photo, fashion);
      groupGrade.visible = showGrade;
    } else this.setDefaultHead();
    // Level, name and frame are written even without a photo; the level then stays unseen, because
    // `setDefaultHead` has hidden its group.
    lblGrade.text = grade;
    this.setPlayerName(name);
    this.setHeadSkin(frame);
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

  setPlayerGrade(grade: number | string): void {
    const { groupGrade, lblGrade } = this.ui;
    groupGrade.visible = true;
    lblGrade.text = grade;
  }

  setSex(sex: number): void {
    const { imgSex } = this.ui;
    imgSex.visible = true;
    imgSex.source = PathUtil.getSexSource(sex);
  }

  setHeadSkin(frame?: number | string): void {
    // Undefined, 0, an empty string and text that is no number all give frame 1; "5" gives 5.
    this.ui.comFrame.source = PathUtil.getHeadSkinById(Number(frame) || USUAL_FRAME);
  }

  /** A picture that is nobody's photo. */
  setHeadIconImg(source: string): void {
    const { comHead } = this.ui;
    comHead.visible = true;
    comHead.setDefaultImg(source);
  }

  setPlayerName(name: string): void {
    this.ui.lab_name.text = name;
  }

  setDefaultHead(): void {
    const { comHead, groupGrade, imgSex } = this.ui;
    // The frame and the name stay; `setDefaultHeadFrame` sees to those.
    comHead.visible = groupGrade.visible = imgSex.visible = false;
  }

  setDefaultHeadFrame(): void {
    this.setHeadSkin();
    this.setPlayerName('');
  }

  /** Nobody is here. */
  setDefaultAll(): void {
    this.setDefaultHead();
    this.setDefaultHeadFrame();
    this.rmvTouch();
  }

  /** A tap shows that player; `fightType` and the others say from where. */
  setTouchHead(uid: number | string, fightType?: number, serverId?: number | string, serverType?: number): void {
    // All four are overwritten, so a value left out here becomes undefined and nothing of an
    // earlier player's origin remains.
    Object.assign(this, { uid, fightType, serverId, serverType });
    this.tapSound = SoundId.TAP;
    this.on('tap', this.onTouchHead, this);
  }

  rmvTouch(): void {
    this.uid = this.tapSound = 0;
    // Has to name the same function and the same `this` as `setTouchHead` gave to `on`.
    this.off('tap', this.onTouchHead, this);
  }

  /** Nothing happens for the player's own head. */
  onTouchHead(): void {
    const { uid, fightType, serverId, serverType } = this;
    if (!uid || RoleModel.checkSelfUid(Number(uid))) return;
    // The server is asked first: with both a `serverId` and a `fightType` the guild view opens and
    // gets the fight type as its last argument.
    if (serverId) call('InformationCtrl.openGuildInformationView', uid, serverId, serverType, fightType);
    else if (fightType) call('InformationCtrl.openInformationView', uid, false, null, fightType);
    else call('InformationCtrl.openInformationView', uid);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.initUI();
  }

  /** Runs each time it comes onto the stage. */
  protected initUI(): void {
    const { groupGrade, imgSex } = this.ui;
    // `isSet` is never taken back here, so a filled head that leaves the stage and returns keeps
    // its level and sex.
    if (!this.isSet) groupGrade.visible = imgSex.visible = false;
  }
}
