import type { hero } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { BaseController } from '../framework/event/BaseController';
import { Vopen } from '../framework/view/ViewMgr';
import type { BagItemInfo } from '../records/BagItemInfo';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { Toast } from '../ui/toast/Toast';
import { OthersHeroHelper } from './collection/others/OthersHeroHelper';
import { canHideRed } from './hiddenRed';
import { HeroModel } from './HeroModel';

const LOCK = 1;
/** What a reset at one press is asked for. */
const RESET = { rewards: 1, now: 2, choices: 3 };
/** What the player can do with the awakening of a piece that came off: carry it over, or exchange the two. */
export const eAwaExType = { jicheng: 1, zhuanhuan: 2 } as const;

/** Asks the server about the player's heroes, and hears of them. */
export class HeroCtrl extends BaseController<HeroModel> {
  constructor() {
    super(HeroModel.ins());
    const { model } = this;
    this.listen(56, ({ hinfo = [] }) => (model.data = hinfo));
    this.listen(53, ({ hinfo }) => model.addData(hinfo));
    this.listen(57, (push) => model.delData(push));
    this.listen(51, (push) => model.propChange(push));
    this.listen(54, (push) => model.propChangeString(push));
    this.listen(1195, (push) => model.propChangeList(push));
    this.listen(319, (push) => model.heroPassiveKillAdd(push));
    this.listen(318, (push) => model.heroPassiveKillDel(push));
    this.listen(1909, ({ add_extra_skills }) => model.repeatUpdateHeroPK(true, add_extra_skills));
    this.listen(1908, ({ del_extra_skills }) => model.repeatUpdateHeroPK(false, del_extra_skills));
    this.listen(509, (push) => model.addSkillTips(push));
    this.listen(510, (push) => model.remSkillTips(push));
    this.listen(602, (push) => model.addNewHeroData(push));
  }

  // Requests

  /** Raises a hero by some levels. `quiet` shows no window where he breaks through. */
  sendHeroUpStageMsg(id: number, upgrade = 1, quiet = false): void {
    const refused = (code: number) => {
      this.model.heroGradeFail();
      Toast.popError(code);
    };
    this.send(48, { id, upgrade }, (reply) => this.model.heroGradeChange(reply, quiet), refused);
  }

  /** 1 locks, 2 unlocks: a locked hero is no material. */
  sendLockMsg(id: number, type: number): void {
    this.send(55, { id, type }, (reply) => {
      this.model.lockData(reply);
      Toast.popTip(reply.type === LOCK ? Lang.HERO_LCOK : Lang.HERO_OPEN_LOCK);
    });
  }

  /** What the next places for heroes cost. */
  requestBagNum(): void {
    this.send(572, undefined, (reply) => this.model.heroBagNumInfo(reply));
  }

  sendChaBagNum(): void {
    this.send(573, undefined, (reply) => this.model.changeBagNum(reply));
  }

  /** The player has read of that skill. */
  sendClickNewSkill(Id: number, skill_no: number): void {
    this.send(508, { Id, skill_no });
  }

  sendClearSkillRed(Id: number): void {
    this.send(717, { Id });
  }

  sendHeroRankMsg(hero_id: number): void {
    this.send(810, { hero_id }, (reply) => this.model.onHeroRankSuc(reply));
  }

  /** Asks what the hero would be then. */
  heroGetNextGradeScore(hero_id: number, next_grade: number, next_rare = 0): void {
    this.send(2257, { hero_id, next_grade, next_rare }, (reply) => this.model.postHeroNextGradeScore(reply));
  }

  /** Tells that the player has seen what became of a hero: 1 the god itself, else the effect of a place. */
  sendClickGod(hero_id: number, operate = 1, pos?: number): void {
    this.send(2432, { hero_id, operate, pos }, (reply) => {
      if (operate === 1) this.model.postClickGod(reply);
      else this.model.postHasPlayEff(reply, pos);
    });
  }

  /** 0 hides the red points of the hero's things, 1 shows them. */
  sendSetItemRed(hero_id: number, is_show: number): void {
    this.send(1805, { hero_id, is_show }, (reply) => this.model.postSetItemRedBack(reply));
  }

  /** Shows a hero, a badge or a battle to a channel; `chat_type` says which of them. */
  sendShare(id: number | string, chat_type: number, share_type: number, battle_type?: number): void {
    this.send(724, { hero_id: `${id}`, chat_type, share_type, battle_type });
  }

  getHeroFormations(hero_id: number): void {
    this.send(647, { hero_id }, (reply) => this.model.onGetHeroFormations(reply));
  }

  // Equipment

  /** Puts a piece on. `old` came off for it: where that was awakened, the player may carry this over. */
  sendEquipMsg(id: number, equip_id: number, old?: BagItemInfo, piece?: BagItemInfo): void {
    this.send(50, { id, equip_id }, (reply) => {
      this.model.equipData(reply.equip_id);
      const kind = old && piece && awakeningKind(old, piece);
      if (kind) Vopen('EquipAwaExchangeView', old, piece, kind, reply);
    });
  }

  sendTakeOfEquipMsg(equip_id: number): void {
    this.send(49, { equip_id }, (reply) => this.model.equipData(reply.equip_id));
  }

  sendInheritEquip(hero_id: number, takeoff_equip_id: number, wear_equip_id: number): void {
    this.send(1815, { hero_id, takeoff_equip_id, wear_equip_id }, (reply) => this.model.equipData(reply.wear_equip_id));
  }

  // Heroes that are given back, or set back

  sendLayOffMsg(hero_ids: readonly number[]): void {
    this.send(119, { hero_ids: [...hero_ids] }, (reply) => this.model.layoffSuc(reply));
  }

  sendGoBackRewMsg(hero_id: number): void {
    this.send(1123, { hero_id }, (reply) => this.model.getGoBackCfgReward(reply));
  }

  sendGoBackMsg(hero_id: number): void {
    this.send(118, { hero_id }, (reply) => this.model.postHeroBack(reply));
  }

  sendResetMsg(hero_id: number): void {
    this.send(117, { hero_id }, (reply) => this.model.resetSuc(reply));
  }

  /** What can be reset at one press. */
  sendOneRestFirstPre(hero_id: number, ids: readonly number[] = []): void {
    this.sendReset(hero_id, ids, RESET.choices, (reply) => this.model.postOneRestFirstPre(reply));
  }

  /** What that would bring. */
  sendgetOneResetRewardPre(hero_id: number, ids: readonly number[]): void {
    this.sendReset(hero_id, ids, RESET.rewards, (reply) => this.model.postOneResetRewardPre(reply));
  }

  sendOneKeyReset(hero_id: number, ids: readonly number[]): void {
    this.sendReset(hero_id, ids, RESET.now, (reply) => this.model.postoneKeyResetBack(reply));
  }

  private sendReset(
    hero_id: number,
    ids: readonly number[],
    place_holder: number,
    done: (reply: Partial<hero.S2c_heroOneKeyReset>) => void,
  ) {
    this.send(1720, { hero_id, ids: [...ids], place_holder }, done);
  }

  sendHeroAutoDisband(settings: Partial<hero.C2s_hero_autodisband>): void {
    this.send(527, settings, () => {});
  }

  sendResetInfo(): void {
    this.send(740, {}, (reply) => this.model.onGetHeroResetSuc(reply));
  }

  sendBuyResetTime(): void {
    this.send(741, {}, (reply) => this.model.onGetHeroResetSuc(reply, true));
  }

  /** May these heroes go? Where one stands in a line-up, the player learns of it. */
  sendHeroCanDel(ids: readonly number[], tell = true, yes?: () => void, no?: (reply: Partial<hero.S2c_HeroCanDel>) => void): void {
    const hero_id = ids.filter((id) => this.model.heroInfo[id]);
    if (!hero_id.length) {
      yes?.();
      return;
    }
    this.send(1293, { hero_id }, (reply) => {
      const types = new Set(reply.del_formation?.map(({ battle_type }) => battle_type));
      if (!types.size) {
        this.model.postHeroCanDel(reply);
        yes?.();
        return;
      }
      if (tell) Vopen('HeroCanDelView', [...types]);
      no?.(reply);
    });
  }

  // Levels and star ranks that move to another hero

  sendHeroShiftGrade(sHeroId: number, dHeroId: number): void {
    this.send(2076, { sHeroId, dHeroId });
  }

  sendGetShiftInfo(): void {
    this.send(2317, {}, (reply) => this.model.postGetShiftInfo(reply));
  }

  sendSetShiftCheck(isPush: number): void {
    this.send(2316, { isPush }, (reply) => this.model.postSetShiftCheck(reply));
  }

  sendHeroShiftImmortalPreview(sHeroId: number, dHeroId: number): void {
    this.send(2308, { sHeroId, dHeroId }, (reply) => this.model.postHeroShiftImmortalPreview(reply));
  }

  sendHeroShiftImmortal(sHeroId: number, dHeroId: number, costList: readonly number[]): void {
    this.send(2307, { sHeroId, dHeroId, costList: [...costList] }, () => void (this.model.sellectHeroArr = null));
  }

  // Void heroes and linked ones

  heroTheVoidUnBindReq(normalId: number, theVoidId: number): void {
    this.send(2047, { normalId, theVoidId });
  }

  heroTheVoidBindReq(normalId: number, theVoidId: number): void {
    this.send(2048, { normalId, theVoidId });
  }

  heroLinkHeroChangeCampReq(hero_id: number, camp: number, before: number): void {
    this.send(2235, { hero_id, camp }, (reply) => this.model.heroLinkHeroChangeCamp(reply, before));
  }

  // Windows and red points

  /** Opens the window of a hero that stands in a list. */
  showFrameViewMaybeTrial(index: number, hero: HeroItemInfo, list: HeroItemInfo[]): void {
    const { model } = this;
    model.currentHeroId = hero.Id;
    if (hero.isTrial) OthersHeroHelper.showTrialHeroView(list, index);
    else if (model.currentHeroInfo) Vopen('HeroFrameView', 0, list, index, model.currentHeroInfo);
  }

  /** May the player hide the red points of that hero's things? */
  static cheHideRedIsopen(id: number): boolean {
    return canHideRed(HeroModel.ins().heroInfo[id]);
  }

  /** Does a hero show the red points of his life runes and potential? */
  static cheRuneIsHide(hero?: { Id?: number; ShowItemRed?: number } | null): boolean {
    if (hero?.ShowItemRed === 0) return !HeroCtrl.cheHideRedIsopen(hero.Id ?? 0);
    return hero?.ShowItemRed === 1;
  }
}

/** Only a better piece takes an awakening over; 0 where there is nothing to win. */
function awakeningKind(old: BagItemInfo, piece: BagItemInfo): number {
  const starOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Star ?? 0;
  const [before, after] = [old.AwakeLv ?? 0, piece.AwakeLv ?? 0];
  const isBetter = (piece.Rare ?? 0) > (old.Rare ?? 0) || (piece.Rare === old.Rare && starOf(piece) > starOf(old));
  if (!isBetter || after >= before) return 0;
  return after ? eAwaExType.zhuanhuan : eAwaExType.jicheng;
}
