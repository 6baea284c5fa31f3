import { ThemeDrawsAsker } from './ThemeDrawsAsker';

/** Asks for capsule machine, wishes, wheels and boards. */
export class ThemeMachinesAsker extends ThemeDrawsAsker {
  protected override listens(): void {
    super.listens();
    this.hearTabs(1424);
  }

  // The capsule machine

  sendDoCapsule(is_ten: boolean): void {
    this.send(1423, { ...this.tabOfData(this.model.capsToyUiInfo), is_ten }, (drawn) => this.model.postDoCapsuleBack(drawn));
  }

  sendCapsuleTaskReward(no: number): void {
    this.send(1425, { ...this.tabOfData(this.model.capsToyUiInfo), no }, (taken) => void this.model.getCapsuleTaskback(taken));
  }

  sendCapsuleLogInfo(): void {
    this.send(1450, this.tabOfData(this.model.capsToyUiInfo), (log) => void this.model.postCapsuleLogback(log));
  }

  capsuleGetRankInfoReq(): void {
    this.send(2665, this.tabOfData(this.model.capsToyUiInfo), (ranks) => void this.model.capsuleGetRankInfo(ranks));
  }

  /** What its places bring. */
  capsuleGetRankXlsReq(): void {
    this.send(2666, this.tabOfData(this.model.capsToyUiInfo), (places) => void this.model.capsuleGetRankXls(places));
  }

  // The blessing star

  sendBlessStarUIMsg(themeact_no: number, tab_no: number): void {
    this.send(2701, { themeact_no, tab_no }, (body) => this.onThemeViewBack(body));
  }

  /** `pos` is the wish, from 1 on. */
  sendBlessStarChgRew(pos: number): void {
    this.send(2702, { ...this.tabOfData(this.model.blessStarUiInfo), pos }, (body) => this.onThemeViewBack(body));
  }

  sendBlessStarLottery(count: number): void {
    this.send(2703, { ...this.tabOfData(this.model.blessStarUiInfo), count }, (drawn) => void this.model.postBlessStarLottery(drawn));
  }

  sendBlessStarLogInfo(): void {
    this.send(2704, this.tabOfData(this.model.blessStarUiInfo), (log) => void this.model.postBlessStarLog(log));
  }
}
