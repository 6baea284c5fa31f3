/*
 * Draws one building of the guild hall with its name board, lock and red mark, and opens it when
 * tapped. initView ties the view to an entry of GUILD_MC and hooks up its events; from then on
 * levelUpRefreshFunc works out the whole look anew, and updateRP just the red mark. What is locked
 * or hidden is not stored but asked from the models each time, so a tap and a refresh follow the
 * same rules. The bounty building also carries a badge with a timer that calls the refresh back.
 */
import { BagModel } from '../../bag/BagModel';
import { BackFightCom } from '../../battle/cutout/BackFightCom';
import { type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { GuildBountyHelp } from '../boss/GuildBountyHelp';
import { GuildBountyTimeItem } from '../boss/GuildBountyTimeItem';
import { GuildModel } from '../core/GuildModel';
import { GUILD_MC, type GuildBuilding } from './buildings';
import { onEntranceClick } from './onEntranceClick';

const SIDE = 216;
const RELIC_CHARM = 197001;
const CHARMS = 10;

const skin = {
  self: { is: 'Self', width: SIDE, height: SIDE },
  grpItem: {
    is: 'Group', width: SIDE, height: SIDE, touchable: false, childrenTouchable: false, parts: {
      imgBuild: { is: 'Picture', midX: 0, bottom: 20, width: 272, height: 216 },
    },
  },
  grpName: {
    is: 'Group', width: 166, height: 46, touchable: false, childrenTouchable: false, parts: {
      imgTitle: { is: 'Picture', midX: 0, midY: 0 },
      imgRed: { is: 'RedDot', right: 0, top: -8, visible: false },
    },
  },
  grpTouch: { is: 'Group', width: SIDE, height: SIDE, touchable: true },
  locker: { is: 'LockBadge', visible: false },
} satisfies Parts;

/** A building of the guild's hall. */
export class GuildCommonBtnView extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Stands in until initView sets the real one, so that the getters have a building to read from
   * the start.
   */
  private building: GuildBuilding = GUILD_MC.INFOMATION;
  /**
   * Made by the first showBounty and kept for later refreshes; it stays null for the other
   * buildings.
   */
  private badge: GuildBountyTimeItem | null = null;

  initView(building: GuildBuilding): void {
    const { imgBuild, imgTitle, grpName, grpTouch, locker } = this.ui, { backFightComData: back } = building, [x, y] = building.posName;
    // Set before the callbacks below are handed out, because they all read this.building.
    this.building = building;
    // {relic,skill,club,boss,bounty_boss,donate,shop,army}_hall_png
    imgBuild.source = `${building.img}_hall_png`;
    imgTitle.source = building.imgTitleName;
    Object.assign(grpName, { x, y });
    if (back) grpName.add(Object.assign(new BackFightCom(), { x: back.x, y: back.y, fightTypeAry: back.types }));
    // A negative funcId is passed on as 0.
    locker.setFuncId(Math.max(0, building.funcId));
    locker.setRefreshFunc(this.levelUpRefreshFunc.bind(this));
    this.addTouchEvent(grpTouch, this.openView);
    this.addEUIEvent(grpTouch, 'down', () => this.lift(true));
    // A touch can end on the building, outside it, or by being lost; missing one of these would
    // leave the board raised and faded.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(grpTouch, end, () => this.lift(false));
    const red = RedPointModel.ins();
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate, RoleModel.ins().postGrade, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  /** Whatever has changed: is it locked, hidden, under way? */
  levelUpRefreshFunc(): void {
    const { ui, building } = this, { isHidden, isLocked } = this;
    // Grey means locked but shown. A hidden building keeps its picture in full colour and loses
    // its board and its touch area.
    ui.imgBuild.greyed = isLocked && !isHidden;
    ui.grpName.visible = ui.grpTouch.touchable = !isHidden;
    if (building.key === GUILD_MC.BOUNTY_BOSS.key && !isHidden) this.showBounty(isLocked);
    this.updateRP();
  }

  updateRP(): void {
    const { funcId, redNo, sysRedNo, key } = this.building, { checkRole, isUnlocked } = ActivateUtils.isRoleGradeUnloced(funcId);
    // Ten charms in the bag light the relic building by themselves; nine do not.
    const hasCharms = key === GUILD_MC.RELIC.key && BagModel.ins().getGoodsNumByNo(RELIC_CHARM) >= CHARMS;
    // Where the grade is checked and not yet reached, the mark stays dark even with ten charms or
    // a lit red point.
    this.ui.imgRed.visible = (!checkRole || isUnlocked) && (hasCharms || RedPointHelper.checkRedTipsNoParams({ redNo, sysRedNo }));
  }

  judgeRelicIsLock(): boolean {
    const { ClubGrade, OpenServerDay } = Conf.CClubLeagueBaseData;
    // One unmet condition is enough to lock it. Without guild info the grade counts as 0.
    return (GuildModel.ins().myGuildInfo?.Grade ?? 0) < ClubGrade || utilHooks.serverOpenDay() < OpenServerDay;
  }

  judgeBountyIsLock(): boolean {
    return GuildBountyHelp.isLocked();
  }

  /** A tap: goes in, or says why not. */
  openView(): void {
    const { key, funcId } = this.building;
    // Asked at the moment of the tap, so a building that has just opened lets the player in even
    // before its look is refreshed.
    if (!this.isLocked) return onEntranceClick(this.building);
    if (key === GUILD_MC.RELIC.key) {
      const { OpenServerDay, ClubGrade } = Conf.CClubLeagueBaseData;
      Toast.popTip(StringUtils.format(Lang.GUILD_OPEN_TIPS, OpenServerDay, ClubGrade));
    } else if (key === GUILD_MC.BOUNTY_BOSS.key) {
      const { ServerDay, StartTime } = GuildBountyHelp.baseCnf;
      Toast.popTip(StringUtils.format(Lang.CLUBBOUNTY_OPEN_TIPS, ServerDay, StartTime));
    } else ActivateUtils.checkIdAndTip(funcId);
  }

  protected override addEvents(): void {
    const { enterCrossGuild, clubCrossAdvanceInfo } = GuildModel.ins(), scene = GameSceneModel.ins();
    // Which day of the server has begun is told a little after it.
    const days = [...scene.newDay, ...scene.on('SERVER_OPEN_DAY_SUC')];
    this.refreshOn(this.levelUpRefreshFunc, enterCrossGuild, clubCrossAdvanceInfo, ...days);
  }

  private get isHidden(): boolean {
    const { key, isIosAuHide } = this.building;
    return (key === GUILD_MC.ARMY.key && !GuildModel.ins().checkArmyShow) || (!!isIosAuHide && CommonUtils.IsIosSmallAu);
  }

  private get isLocked(): boolean {
    // The relic and bounty buildings have lock rules of their own; for the rest the lock badge
    // decides by funcId.
    if (this.building.key === GUILD_MC.RELIC.key) return this.judgeRelicIsLock();
    if (this.building.key === GUILD_MC.BOUNTY_BOSS.key) return this.judgeBountyIsLock();
    return this.ui.locker.isLocked;
  }

  private showBounty(isLocked: boolean) {
    // On means unlocked and under way: then the animation runs. In every other case the badge
    // shows instead.
    const { grpName, grpItem } = this.ui, isOn = !isLocked && GuildBountyHelp.getIsUnderway().isOpen;
    const badge = (this.badge ??= grpName.add(Object.assign(new GuildBountyTimeItem(), { midX: 0, y: 50 })));
    badge.visible = !isOn;
    // The callback runs the full refresh, which leads back here and swaps badge and animation when
    // their time has come.
    badge.startTime(isLocked, () => this.levelUpRefreshFunc());
    // Looked up by the name given below, so that repeated refreshes do not stack a second
    // animation on the first.
    const mark = grpItem.find('jinxingzhong');
    if (isOn && !mark) Object.assign(createDB('jinxingzhong', 108, 40, grpItem), { name: 'jinxingzhong' });
    else if (!isOn) mark?.removeSelf();
  }

  /** Its board rises a little under the finger. */
  private lift(isUp: boolean) {
    // Starts from the building's fixed y, not from where the board is now. With y at 40 it moves
    // between 38 and 40, and quick taps cannot make it drift.
    const { grpName } = this.ui, [, y] = this.building.posName;
    // Ends a movement still under way, which would otherwise pull against the new one.
    Tween.stop(grpName);
    Tween.of(grpName).to(isUp ? { alpha: 0.8, y: y - 2 } : { alpha: 1, y }, 80);
  }
}
