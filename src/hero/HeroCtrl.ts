import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { BaseController } from '../framework/event/BaseController';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Vopen } from '../framework/view/ViewMgr';
import type { HeroItemInfo } from '../ui/records/HeroItemInfo';
import { Toast } from '../ui/toast/Toast';
import { HeroModel } from './HeroModel';

const LOCK = 1;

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

  /** 0 hides the red points of the hero's things, 1 shows them. */
  sendSetItemRed(hero_id: number, is_show: number): void {
    this.send(1805, { hero_id, is_show }, (reply) => this.model.postSetItemRedBack(reply));
  }

  // Windows and red points

  /** Opens the window of a hero that stands in a list. */
  showFrameViewMaybeTrial(index: number, hero: HeroItemInfo, list: HeroItemInfo[]): void {
    const { model } = this;
    model.currentHeroId = hero.Id;
    if (hero.isTrial) Vopen('TrialOthersHeroFV', list, index);
    else if (model.currentHeroInfo) Vopen('HeroFrameView', 0, list, index, model.currentHeroInfo);
  }

  /** May the player hide the red points of that hero's things? */
  static cheHideRedIsopen(id: number): boolean {
    const hero = HeroModel.ins().heroInfo[id];
    if (!hero) return true;
    const { FuncOpenNo, HeroRare, HeroGrade } = Conf.HeroRedCnf;
    return ActivateUtils.checkIdAndTip(FuncOpenNo, false) && hero.Rare >= HeroRare && hero.Grade >= HeroGrade;
  }

  /** Does a hero show the red points of his life runes and potential? */
  static cheRuneIsHide(hero?: { Id?: number; ShowItemRed?: number } | null): boolean {
    if (hero?.ShowItemRed === 0) return !HeroCtrl.cheHideRedIsopen(hero.Id ?? 0);
    return hero?.ShowItemRed === 1;
  }
}
