import { ThemePuzzleAsker } from './ThemePuzzleAsker';

const SIGN_SHARE = 180;

/** Asks for trees, and for days that are signed and shared. */
export class ThemeFestivalsAsker extends ThemePuzzleAsker {
  protected override listens(): void {
    super.listens();
    this.hearTabs(1605, 1850, 2558);
  }

  // The wish tree

  sendVowMake(index: number): void {
    this.send(1430, { ...this.tabOfData(this.model.vowMainInfo), index }, (made) => void this.model.postUpdateVow(made));
  }

  /** Takes today's wishes back. */
  sendVowRefresh(): void {
    this.send(1429, this.tabOfData(this.model.vowMainInfo), (refreshed) => this.model.postUpdateVowRefresh(refreshed));
  }

  /** Takes what was wished on other days. */
  sendVowTake(): void {
    this.send(4730, this.tabOfData(this.model.vowMainInfo), (granted) => this.model.postVowGranted(granted));
  }

  // Seven days

  sendGetNewHReward(day_no: number, themeact_no: number, tab_no: number, actsub_type: number): void {
    this.send(1458, { themeact_no, tab_no, day_no }, (taken) => this.model.postUpdateNewHero(taken, actsub_type));
  }

  // The fir

  sendLightTree(): void {
    this.send(1590, this.tabOfData(this.model.chrisTreeUI), (body) => this.onThemeViewBack(body));
  }

  sendGetChristreeProgree(progress: number): void {
    this.send(1591, { ...this.tabOfData(this.model.chrisTreeUI), progress }, (body) => this.onThemeViewBack(body));
  }

  // The land

  sendLobor(): void {
    this.send(1851, this.tabOfData(this.model.laborTreeUiData), (done) => void this.model.postDoLaborTreeBack(done));
  }

  sendGetLaborProgreeReward(progress: number): void {
    this.send(1852, { ...this.tabOfData(this.model.laborTreeUiData), progress }, (body) => this.onThemeViewBack(body));
  }

  // The days of spring

  sendSpringGetAwardGift(day_no: number): void {
    const question = { ...this.tabOfData(this.model.springSignUIData), day_no };
    this.send(1673, question, (taken) => this.model.postGetSpringSignAwardResult(taken));
  }

  /** Makes up for a missed day. */
  sendSpringFillCheck(day_no: number): void {
    const question = { ...this.tabOfData(this.model.springSignUIData), day_no };
    this.send(1672, question, (made) => this.model.postGetSpringFillCheckResult(made));
  }

  // Days that are shared

  /** Makes up for a missed day. */
  sendSignShareTakeSign(day_no: number): void {
    this.send(2557, { ...this.signTab, day_no }, (made) => this.model.postTakeSign(made));
  }

  sendShareTakeReward(day_no: number): void {
    this.send(2560, { ...this.signTab, day_no }, (taken) => this.model.postTakeReward(taken));
  }

  /** The player has told others of it. */
  sendShareSetShare(): void {
    this.send(2559, this.signTab, (shared) => this.model.postShareSetShare(shared));
  }

  sendShareShareReward(): void {
    this.send(2562, this.signTab, (taken) => this.model.postGetShareReward(taken));
  }

  private get signTab() {
    return { themeact_no: this.model.getThemetId(), tab_no: this.model.getThemetTabNo(SIGN_SHARE) ?? 0 };
  }
}
