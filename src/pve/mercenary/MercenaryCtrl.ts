import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { MercenaryModel } from './MercenaryModel';

/** Hires heroes of other players, and lends those of the player. */
export class MercenaryCtrl extends BaseController<MercenaryModel> {
  /** The hero whose owners were asked for last: the answer before may still be on its way. */
  private wanted = 0;

  constructor() {
    super(MercenaryModel.ins());
    this.listen(684, (fights) => this.model.updateMercenaryHeroData(fights));
    this.listen(696, (hired) => this.model.updateMercenarFightHeroData(hired));
  }

  // Hiring

  requestMainMercenaryInfo(): void {
    this.send(682, {}, (lobby) => this.model.refreshMainMercenaryInfo(lobby));
  }

  requestHiredHeroList(): void {
    this.requestMainMercenaryInfo();
  }

  requestMercenaryTopHero(): void {
    this.send(694, {}, (hired) => this.model.updateMercenaryTopHeroData(hired));
  }

  requestMercenaryBrokers(heroNo: number): void {
    this.wanted = heroNo;
    this.send(688, { heroNo }, (offers) => {
      if (offers.brokers?.every((one) => one.heroNo === this.wanted)) this.model.refreshMercenaryBrokersInfo(offers);
    });
  }

  requestMercenaryApply(heroNo: number, ouid: number): void {
    this.send(681, { heroNo, ouid }, (deal) => this.model.refreshMercenaryApplyInfo(deal));
  }

  requestMercenaryApplyCancel(heroNo: number, ouid: number): void {
    this.send(689, { heroNo, ouid }, (deal) => this.model.refreshMercenaryApplyCancelInfo(deal));
  }

  requestMercenaryHeroReturn(heroNo: number, ouid: number): void {
    this.send(683, { heroNo, ouid }, (deal) => {
      this.model.refreshMercenaryHeroReturnInfo(deal);
      Vclose('OthersHeroFV');
    });
  }

  /** Opens the hero whom the model knows as the one to be looked at. From there he can be sent home. */
  requestLookMercenaryHero(heroNo: number, ouid: number): void {
    const viewed = this.model.curPlayHeroData;
    if (!viewed) return;
    this.send(687, { heroNo, ouid }, (told) => {
      const act = { label: Lang.MERCENARY_RETURN, go: () => this.askReturn(viewed) };
      Vopen('OthersHeroFV', { ...this.model.lookMercenaryHeroData(told, viewed), act }, 0, true);
    });
  }

  private askReturn({ HeroNo, ouid }: MercenaryHeroData) {
    ConfirmWin.showTips(Lang.MERCENARY_RETURN_ASK, () => this.requestMercenaryHeroReturn(HeroNo, ouid));
  }

  // Lending

  requestMercenaryApplyList(cursor: number, count: number): void {
    this.send(680, { cursor, count }, (page) => this.model.refreshMercenaryApplyListInfo(page));
  }

  /** One application, or all of them: see `Handle`. */
  requestMercenaryHandleApply(oper: number, heroNo?: number, huid?: number): void {
    const one = heroNo && huid ? { heroNo, huid } : {};
    this.send(692, { oper, ...one }, (handled) => this.model.refreshMercenaryHandleApplyInfo(handled));
  }

  requestMercenaryLeasesList(cursor: number, count: number): void {
    this.send(685, { cursor, count }, (page) => this.model.refreshMercenaryLeasesLisInfo(page));
  }
}
