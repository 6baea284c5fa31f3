import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { InformationCtrl, type InformationParams } from '../../social/information/InformationCtrl';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { colours } from '../../ui/kit/look';
import type { VSPlayer, VSRecord } from './VSRecord';
import { vsRecordSkin } from './vsRecordSkin';

const NAME = { size: 20, width: 132 };

const fullName = ({ serverId, srvname, name }: VSPlayer) => RoleHelper.serAndName(srvname || serverId || undefined, name);

/**
 * A battle between two players: the player himself stands on the left. Modes say who has met (`sides`), when he has won
 * (`isWin`), and how his points have changed (`change`).
 */
export class VSRecordItemView<T = VSRecord> extends BaseItemRender<T, typeof vsRecordSkin> {
  static override skin: object = vsRecordSkin;
  /** For replays, for what is shared, and for the player's page. */
  protected readonly fightType: number = 3;
  protected readonly inforomState: InformationParams['currentState'] = 'normal';
  /** Do the heads lead to their players by themselves? */
  protected readonly setHeadClick: boolean = false;
  protected readonly isCountDown: boolean = false;
  /** On which servers the players are found, where they are not of the own one. */
  protected readonly headServer: number | undefined;
  protected readonly stateImages: readonly [won: string, lost: string] = ['img_jingjichang_sheng_png', 'img_jingjichang_bai_png'];

  // What modes change

  /** The battle, with its challenger and who was challenged. */
  protected sides(): VSRecord {
    return this.data as VSRecord;
  }

  protected isWin(_isLaunch: boolean): boolean {
    return true;
  }

  /** Nothing where no points are at stake. */
  protected change(): number | undefined {
    return undefined;
  }

  // What all of them do

  /** The left side and the right one; `isLaunch` says that the player has challenged. */
  getChanger(isLaunch: boolean): { changer: VSPlayer; changered: VSPlayer } {
    const { r_play_info, t_play_info } = this.sides();
    return isLaunch ? { changer: r_play_info, changered: t_play_info } : { changer: t_play_info, changered: r_play_info };
  }

  protected override addEvents(): void {
    const { comHead, comHead2, btnWatch, btnShare } = this.ui;
    this.addTouchEvent(btnWatch, () => this.requestFightRecord());
    this.addTouchEvent(btnShare, () => this.share());
    if (this.setHeadClick) return;
    this.addTouchEvent(comHead, () => this.openInfo('changer'));
    this.addTouchEvent(comHead2, () => this.openInfo('changered'));
  }

  protected override dataChanged(): void {
    const { comHead, lblName, comHead2, lblName2, imgState, lblState, lblTime } = this.ui;
    const { isLaunch } = this, isWin = this.isWin(isLaunch), { changer, changered } = this.getChanger(isLaunch);
    this.showSide(comHead, lblName, changer);
    this.showSide(comHead2, lblName2, changered);
    lblTime.text = DateUtils.getFormatByTimeStamp(this.sides().battle_time, Stamp.TWO_LINES);
    imgState.source = this.stateImages[isWin ? 0 : 1];
    lblState.colour = isWin ? colours.paper.good : colours.paper.bad;
    if (isLaunch) lblState.text = isWin ? Lang.CHALLENGE_SUCCESS : Lang.CHALLENGE_FAIL;
    else lblState.text = isWin ? Lang.DEFENCE_SUCCESS : Lang.DEFENCE_FAIL;
    this.updateItem();
    ItemRendererEffect.pullDownAuto(this);
  }

  /** Shows how the points have changed. */
  protected updateItem(): void {
    const { lblChange, lblShare } = this.ui, change = this.change();
    DisplayUtils.setVisibleAndLayout(lblChange, change !== undefined);
    lblChange.text = change ? `${change > 0 ? '+' : ''}${change}` : '—';
    lblChange.colour = !change ? colours.paper.weak : change > 0 ? colours.paper.good : colours.paper.bad;
    lblShare.runs = TextFlow(`|U=true&T=${Lang.SHARE}|`);
  }

  protected requestFightRecord(): void {
    const { fid, fids = [] } = this.sides();
    if (fid) FightCtrl.ins().requestFightRecord(fid, this.isCountDown);
    else FightCtrl.ins().sendQueueRecord(fids, 0, this.isCountDown);
  }

  private get isLaunch(): boolean {
    return RoleModel.checkSelfUid(this.sides().r_play_info.uid);
  }

  private showSide(head: BaseHeadView, label: typeof this.ui.lblName, player: VSPlayer) {
    const { uid, photo, grade, headframe, serverId } = player;
    head.setPlayerInfo(photo, grade, headframe, !!grade);
    if (this.setHeadClick) head.setTouchHead(uid, this.headType, serverId, this.headServer);
    label.text = this.nameOf(player);
    fitWords(label, NAME.size, NAME.width, this.ui.grpName.height);
  }

  protected nameOf({ name }: VSPlayer): string {
    return name;
  }

  /** From where the heads look at their players. */
  protected get headType(): number {
    return this.fightType;
  }

  /** Nothing happens for the player himself. */
  private openInfo(side: 'changer' | 'changered') {
    const { uid, serverId } = this.getChanger(this.isLaunch)[side];
    if (RoleModel.checkSelfUid(uid)) return;
    InformationCtrl.ins().checkIsHasPlay(uid, { currentState: this.inforomState, challenge: false }, this.fightType, serverId);
  }

  private share() {
    const { r_play_info: left, t_play_info: right, fid, fids } = this.sides(), { fightType } = this;
    ShareHelper.open({ shareType: Share.BATTLE, shareData: fid || fids, fightType, lName: fullName(left), rName: fullName(right) });
  }
}
