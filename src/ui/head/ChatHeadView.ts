import type { Touch } from '../../engine';
import { call } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { PathUtil } from '../../framework/util/PathUtil';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { RoleModel } from '../../role/RoleModel';
import { BaseHeadView } from './BaseHeadView';

const TAGGING = 1297;
/** The `ChatType` of a line of the system. */
const SYSTEM = 2;
/** So many seconds a finger rests on a head to tag its player. */
const HOLD = 1;
/** No finger lies quite still. */
const TREMBLES = 8;

/** What a head shows of a line in a chat. */
interface Speaker {
  ChatType: number;
  Uid?: number | undefined;
  Name?: string | undefined;
  Photo?: number | string | undefined;
  Grade?: number | undefined;
  Frame?: number | undefined;
}

/** The head beside a line of a chat. A finger that rests on it tags the player: "@Name" in what is written. */
export class ChatHeadView extends BaseHeadView {
  /** This touch has tagged already: letting go is no tap. */
  _isShowSignPlayer = false;
  private _chatItemInfo: Speaker | null = null;
  private _isCanClick = false;
  private _touchTime = 0;
  /** Where the finger was set down. */
  private from = { x: 0, y: 0 };

  @delayFrame(1)
  setData(info: Speaker | null): void {
    this._chatItemInfo = info;
    this._isCanClick = !!info && info.ChatType !== SYSTEM && !RoleModel.checkSelfUid(info.Uid);
    if (!info) return this.setDefaultHead();
    const { ChatType, Photo, Grade, Frame } = info;
    if (ChatType !== SYSTEM) return this.setPlayerInfo(Photo, Grade, Frame, false);
    this.setDefaultHead();
    this.setHeadSkin();
    this.greyed = false;
    this.setHeadIconImg(PathUtil.getSysHeadIconPath(Photo || 1));
  }

  protected override initUI(): void {}

  protected override addEvents(): void {
    this.addEUIEvent(this, 'down', this.onTouchBegin);
    this.addEUIEvent(this, 'move', ({ stageX, stageY }: Touch) => {
      if (Math.hypot(stageX - this.from.x, stageY - this.from.y) > TREMBLES) this.stop();
    });
    for (const end of ['up', 'lost'] as const) this.addEUIEvent(this, end, this.stop);
    this.addEUIEvent(this, 'upOutside', () => {
      this.stop();
      this._isShowSignPlayer = false;
    });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.stop();
  }

  private onTouchBegin({ stageX: x, stageY: y }: Touch) {
    this.stop();
    this.from = { x, y };
    this._isShowSignPlayer = false;
    if (this._isCanClick && ActivateUtils.checkIsOpen(TAGGING)) TimerMgr.ins().doTimer(1000, 0, this.hold, this);
  }

  private hold(elapsed: number) {
    this._touchTime += Math.round(elapsed / 1000);
    if (this._touchTime < HOLD) return;
    this.stop();
    this._isShowSignPlayer = true;
    call('ChatModel.dispatch', 'SIGN_PLAYER_NAME', this._chatItemInfo?.Name);
  }

  private stop() {
    this._touchTime = 0;
    TimerMgr.ins().remove(this.hold, this);
  }
}
