/*
 * Shows one pillar: its holder or its guard, what it yields, its two teams, and the buttons to
 * plunder or occupy it. Opening stores tier, area and index and sends a request; the answer comes
 * back through OreModel, and the window is filled from it in the state "robot" or "role". The same
 * three numbers go into every later request and fight. An update of the area asks again, while a
 * refusal or the closing of the fight window closes this one too.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import type { ViewClass } from '../../../framework/view/View';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { BattleState, ORE_FIGHT, type OreBattleInfo } from '../OreConst';
import { OreCtrl } from '../OreCtrl';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

const PLAYER = 1;
const OF_SERVERS = 5;
const SPOT = 1254;

const line = { is: 'Group', row: { gap: 10, alignY: 'middle' } } as const;

/**
 * Both states share this layout. "robot" takes out the head and name, the loot and the plunder
 * button, and shifts the occupy button from 66 to 215 off the right edge; "role" hides the guard's
 * name and the line of gain.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1020, parts: {
      grpSpot: {
        is: 'Card', ...across, top: 76, height: 232, parts: {
          imgBase: { is: 'Picture', left: 8, top: 2, width: 190, height: 218 },
          grpWho: { is: 'Group', left: 206, top: 16, row: { gap: 14, alignY: 'middle' }, in: { robot: { absent: true } }, parts: {
            comHead: { is: 'BaseHeadView', scale: 0.86 },
            grpName: { is: 'Group', column: { gap: 2 }, parts: {
              labName: { is: 'Label', ...onPaper.heading, size: 26 },
              labLevel: { is: 'Label', ...onPaper.note },
            } },
          } },
          labGuard: { is: 'Label', ...onPaper.heading, left: 206, top: 34, text: '守柱灵', in: { role: { visible: false } } },
          grpLines: { is: 'Group', left: 206, top: 108, column: { gap: 8 }, parts: {
            grpRate: { ...line, parts: { labRateTip: { is: 'Label', ...onPaper.note, text: '圣柱收益' }, labRate: { is: 'Label', ...onPaper.good } } },
            grpTime: { ...line, parts: { labTimeTip: { is: 'Label', ...onPaper.note, text: '占领时间' }, labTime: { is: 'Label', ...onPaper.strong } } },
            grpGot: { ...line, parts: { labGotTip: { is: 'Label', ...onPaper.note, text: '已经吸收' }, labGot: { is: 'Label', ...onPaper.strong } } },
          } },
        },
      },
      team1: { is: 'OreTeamCom', midX: 0, top: 320 },
      team2: { is: 'OreTeamCom', midX: 0, top: 546 },
      grpGain: { is: 'Group', midX: 0, top: 778, row: { gap: 10, alignY: 'middle' }, in: { role: { visible: false } }, parts: {
        labGain: { is: 'Label', ...onPaper.body }, labGainRate: { is: 'Label', ...onPaper.good },
      } },
      grpLoot: { is: 'Group', midX: 0, top: 770, row: { gap: 16, alignY: 'middle' }, in: { robot: { visible: false } }, parts: {
        labLoot: { is: 'Label', ...onPaper.body, text: '掠夺可得' },
        listLoot: { is: 'List', rowClass: 'BasePropItem', height: 84, row: { gap: 10 } },
      } },
      labTip: { is: 'Label', ...onPaper.bad, size: 20, midX: 0, top: 868 },
      btnPlunder: { is: 'BlueButton', left: 66, bottom: 36, in: { robot: { visible: false } } },
      btnOccupy: { is: 'GoldButton', right: 66, bottom: 36, in: { robot: { right: 215 } } },
    },
  },
} satisfies Parts<'robot' | 'role'>;

/** A pillar: who holds it with which teams, and what the player can do about it. */
export class OreView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private tier = 1;
  private area = 1;
  private index = 1;
  /** Until when its holder is spared by the player. */
  private sparedUntil = 0;

  override initUI(): void {
    super.initUI();
    const { btnPlunder, btnOccupy } = this.ui;
    btnPlunder.label = Lang.MENU_PLUNDER;
    btnOccupy.label = Lang.MENU_OCCUPY;
    this.addTouchEvent(btnPlunder, () => this.plunder());
    this.addTouchEvent(btnOccupy, () => this.occupy());
    this.observe(OreModel.ins().postUpdateOreInfo, () => this.show());
    // Somebody else may have come first.
    this.observe(OreModel.ins().postUpdateAreaInfo, () => this.ask());
    // Nothing is to be seen without an answer.
    onSetback((refused) => refused === SPOT && this.closeSelf(), this);
    // The event carries the class of the view that was closed. It is matched by name, so this text
    // has to change along with the name of the fight window.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => (data as ViewClass).name === 'OreFightView' && this.closeSelf());
  }

  override open(tier: number, area: number, index: number): void {
    super.open();
    // Has to come before ask(), which reads these three. Resetting sparedUntil keeps the wait of a
    // pillar shown earlier from holding for this one.
    Object.assign(this, { tier, area, index, sparedUntil: 0 });
    // The frame stays hidden until show() has an answer, so the former pillar is not seen under
    // the new title.
    this.ui.groupBg.visible = false;
    this.setTitle(StringUtils.format(Lang.ORE_AREA_NAME2, OreHelper.getTierName(tier), area));
    this.ask();
  }

  private ask() {
    OreCtrl.ins().sendGetOreInfo(this.tier, this.area, this.index);
  }

  private show() {
    const { oreInfo: spot, tierInfo } = OreModel.ins(), { tier, ui } = this, own = tierInfo?.tier_cnt ?? 1;
    if (!spot) return;
    const { is_robot, formation_info, magicBoxUnlockInfo: boxes, treesGrade = 0, sum_rate, ore_time, get_cnt, left_time = 0 } = spot;
    // The teams are told apart by battle_type, not by their order in the list. Should none have
    // ORE_FIGHT, first is undefined and the first entry of the list becomes the second team.
    const first = formation_info.find(({ battle_type }) => battle_type === ORE_FIGHT);
    const second = formation_info.find((team) => team !== first);
    ui.groupBg.visible = true;
    this.state = is_robot ? 'robot' : 'role';
    // icon_sjzd_dizuo_{1..4}_4_png
    ui.imgBase.source = `icon_sjzd_dizuo_${OreHelper.getTierType(tier)}_4_png`;
    ui.team1.data = { no: 0, team: first, boxes, treesGrade };
    ui.team2.data = { no: 1, team: second, boxes, treesGrade };
    ui.labRate.text = StringUtils.format(Lang.EVER_HOUR, sum_rate);
    ui.labTime.text = DateUtils.getFormatBySecond(ore_time, Span.CLOCK);
    ui.labGot.text = `${get_cnt}`;
    // Cleared on each answer, because only showGuard() writes a tip, and only for tiers that are
    // not above the player's own.
    ui.labTip.text = '';
    if (is_robot) this.showGuard(own);
    else this.showHolder(own);
    // left_time is a span, so it is turned into a fixed moment on the server's clock. With 300
    // left at 10000 it becomes 10300, and a tap on plunder at 10120 still finds 180 to wait.
    this.sparedUntil = GameSceneModel.ins().serverTime + left_time;
  }

  private showGuard(own: number) {
    const { labGain, labGainRate, labTip, btnOccupy } = this.ui, { tier } = this;
    labGain.text = Lang.ORE_OCCUPY_EARN_TIPS;
    labGainRate.text = StringUtils.format(Lang.EVER_HOUR, OreHelper.getTierPutEarn(tier));
    // A guarded pillar can be taken only in a tier above the player's own. If his is 3, tier 4
    // enables the button, tier 3 disables it with the first tip, and tier 2 disables it with the
    // second.
    btnOccupy.enabled = tier > own;
    if (tier <= own) labTip.text = tier === own ? Lang.ORE_OCCUPY_TIPS1 : Lang.ORE_OCCUPY_TIPS2;
  }

  private showHolder(own: number) {
    const { comHead, labName, labLevel, listLoot, btnPlunder, btnOccupy } = this.ui, { tier } = this;
    // The "!" relies on show(), which returns early without oreInfo and is the only caller.
    const { uid = 0, server_id, server_name, name, grade = 0, photo = '' } = OreModel.ins().oreInfo!, isOwn = RoleModel.checkSelfUid(uid);
    const { BarryReward = 0, AddBarry = 0 } = OreHelper.getOreTierCnf()[tier] ?? {};
    comHead.setHeadPhoto(photo);
    comHead.setTouchHead(uid, PLAYER, server_id, OF_SERVERS);
    labName.text = RoleHelper.serAndName(server_name, name);
    labLevel.text = StringUtils.format(Lang.LV3, grade);
    // The loot is what BarryReward stands for, followed by one item made up here for the AddBarry
    // amount of orecoin. Replacing all rows keeps repeated answers from piling them up.
    listLoot.rows.replaceAll([...PropType.getRewardList(BarryReward), PropItemInfo.createVirtualdItem('orecoin', AddBarry)]);
    // The player's own pillar allows neither action. Plundering a stranger's is not bound to a
    // tier here, while occupying also needs a tier above his own.
    btnPlunder.enabled = !isOwn;
    btnOccupy.enabled = !isOwn && tier > own;
  }

  /**
   * Names the pillar for a fight; plunder() and occupy() each add the BattleState that tells the
   * two apart.
   */
  private get request(): Omit<OreBattleInfo, 'BattleState'> {
    return { TierNum: this.tier, AreaNo: this.area, OreIndex: this.index };
  }

  private plunder() {
    // Rounded up, so a remainder of 0.4 still counts as 1 and holds the player back. A sparedUntil
    // of 0 gives a negative number and lets him pass. The general tip goes before the wait, so
    // only one of the two is popped.
    const tip = OreHelper.getPlunderTip(), left = Math.ceil(this.sparedUntil - GameSceneModel.ins().serverTime);
    if (tip) return Toast.popTip(tip);
    if (left > 0) return Toast.popTip(StringUtils.format(Lang.ORE_PLUNDER_CD, DateUtils.getFormatBySecond(left, Span.LARGEST_UNIT)));
    FightCtrl.ins().openFight(ORE_FIGHT, { ...this.request, BattleState: BattleState.PLUNDER });
  }

  /** Without an occupation left the area offers to buy one; the server has the last word. */
  private occupy() {
    const { tierInfo } = OreModel.ins();
    // Only a count of exactly 0 brings the offer. Without tierInfo the value is undefined, which
    // does not match.
    if (tierInfo?.occ_cnt === 0 && OreHelper.getBuyLeft() > 0) OreModel.ins().dispatch('BUY_OCCUPY_CNT');
    FightCtrl.ins().openFight(ORE_FIGHT, { ...this.request, BattleState: BattleState.OCCUPY });
  }
}
