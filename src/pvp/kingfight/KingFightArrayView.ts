import type { sent } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { InkCheck } from '../../ui/kit/InkCheck';
import { Toast } from '../../ui/toast/Toast';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { curtain } from '../../battle/flow/curtain';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, DEFENCE, FightType } from '../../battle/sim/fightTypes';
import type { BoxedWare } from '../../hero/formation/ArrayDisplay';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { KingFightArrayRulesCom } from './KingFightArrayRulesCom';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';

const STORAGE_KEY = 'KING_FIGHT_JUMP';
/** How long the curtain stays before battles that are skipped, in seconds. */
const LEAST = 2;
const MOST = 8;

/** The teams that fight for the throne or a seat before it, and those that defend them. */
export class KingFightArrayView extends ArrayQueueView {
  /** Is it about the throne itself? */
  static isKing = false;
  /** Do several teams defend? */
  static isMulti = false;
  /** Has the player skipped the battles that he began last? */
  static isJumpFight = false;
  private rulesCom!: KingFightArrayRulesCom;
  private jumpFightCb: InkCheck | null = null;
  /** How the defence was when it opened. */
  private openFlags = '';

  /** Opens the saved defence; its line-ups must be there. */
  static showDefArrayView(): void {
    const displays = KingFightModel.ins().defenceTypes.map((type) => ArraySystemHelper.getArrayDisplayData(type, DEFENCE));
    Vopen(KingFightArrayView, displays, true, undefined, DEFENCE);
  }

  /** What the battle was opened with: for the throne, the room, the seat. */
  private get params() {
    return FightCtrl.ins().getParams(FightType.KING_FIGHT) ?? [];
  }

  override initUI(): void {
    super.initUI();
    const { up, down, fight } = this.ui, [, room, , isWithoutBox] = this.params;
    this.rulesCom = up.add(Object.assign(new KingFightArrayRulesCom(), { right: 12, top: 100, visible: false }));
    if (this.adType !== ATTACK) return;
    if (isWithoutBox || room === KingFightHelp.RoomIdBox) return;
    Object.assign(fight, { width: 250, midX: -20 });
    const box = down.add(Object.assign(new InkCheck(), { label: Lang.SKIP_FIGHT, right: 84, bottom: 36 }));
    box.selected = !!Number(CommonUtils.getLocalStorage(STORAGE_KEY));
    this.addEUIEvent(box, 'change', () => this.onJumpFightCBClick());
    this.jumpFightCb = box;
  }

  onJumpFightCBClick(): void {
    CommonUtils.saveLocalStorage(STORAGE_KEY, this.jumpFightCb?.selected ? 1 : 0);
  }

  override initByData(): void {
    super.initByData();
    this.ui.grpTeams.visible = this._queueDisplay.length > 1;
    const model = KingFightModel.ins(), hasRules = this.adType === DEFENCE && KingFightArrayView.isMulti;
    this.rulesCom.visible = hasRules;
    if (hasRules) {
      if (!model.getHiddenBattleTypes().length) {
        for (const type of model.defenceTypes.slice(0, model.hiddenNeeded)) model.setHiddenArray(type, true);
      }
      this.rulesCom.setRule();
    }
    this.openFlags = this.getFormationDataFlag();
  }

  // The opponent may hide a team

  override get isSecret(): boolean {
    return this.adType === ATTACK && !this._displayData.ewarlist?.length;
  }

  protected override get wares(): readonly BoxedWare[] | undefined {
    const { omagiclist } = this._displayData;
    return omagiclist?.length ? omagiclist : FightModel.ins().getArrayData(this.fightType).omagiclist;
  }

  // The battle, or the defence

  override dealFight(): void {
    const forms = this.parseFormations(), bare = this._queueTeamA.findIndex((team) => team.length === 1 && team[0]!.bagHero.isMercenary);
    if (bare >= 0) return Toast.popTip(StringUtils.format(Lang.KF_ARR_TIP_MER, bare + 1));
    if (this.adType === DEFENCE) this.saveDefence(forms);
    else this.attack(forms);
  }

  /** The controller closes the screen when the line-ups are kept, and else says why not. */
  private saveDefence(forms: sent.role.Formation[]) {
    const ctrl = KingFightCtrl.ins(), saved = () => this.closeSelf();
    if (KingFightArrayView.isKing) ctrl.sendSaveKingDefFormation(forms, saved);
    else ctrl.sendSaveRoomDefFormation(forms, saved);
  }

  private attack(forms: sent.role.Formation[]) {
    const [isKing, room, seat] = this.params, isJumpFight = !!this.jumpFightCb?.selected;
    if (!this.checkNoBg()) curtain.cover(this.mapFolder);
    Object.assign(KingFightArrayView, { isKing: !!isKing, isJumpFight });
    if (isJumpFight) InBattleWin2.show(LEAST, MOST);
    if (isKing) KingFightCtrl.ins().sendBattleKing(forms);
    else KingFightCtrl.ins().sendBattleRoomSeat(forms, room, seat);
  }

  /** All that the player may have changed. */
  getFormationDataFlag(): string {
    const teams = this._queueTeamA.map((team) => team.map(({ pos, id }) => [pos, id]));
    const hidden = this.rulesCom.visible ? KingFightModel.ins().getHiddenBattleTypes() : [];
    return JSON.stringify([hidden, teams, this._queueAssistA.map((assist) => assist?.id)]);
  }

  override onBtnBack(): void {
    if (this.adType === ATTACK || this.getFormationDataFlag() === this.openFlags) return this.closeSelf();
    ConfirmWin.show({
      content: Lang.KF_ARR_TIP_CHANG, btnLabels: Lang.KF_ARR_TIP_BTNS,
      cbFun: (button) => (button ? this.dealFight() : this.closeSelf()),
    });
  }
}
