import { ThemeNewYearAsker } from './ThemeNewYearAsker';

const COOKING = 141;

/** Asks for what players cook. */
export class ThemeFoodAsker extends ThemeNewYearAsker {
  protected override listens(): void {
    super.listens();
    this.hearTabs(4725);
    this.listen(4726, (taught) => void this.model.postCardfoodTaught(taught));
  }

  sendCardfoodMake(foods: string[]): void {
    this.send(1554, { ...this.tabOfData(this.model.cardFoodUi), foods }, (made) => void this.model.postCardfoodMake(made, foods));
  }

  /** Takes what so much skill brings. */
  sendCardfoodProReward(progress: number): void {
    this.send(1553, { ...this.tabOfData(this.model.cardFoodUi), progress }, (taken) => void this.model.postCardfoodProReward(taken));
  }

  /** Teaches somebody who has asked in the chat. */
  sendCardfoodHelp(uid: number, menu_no: number): void {
    const tab = this.cookingTab();
    if (tab) this.send(1559, { ...tab, uid, menu_no }, (helped) => void this.model.postCardfoodHelp(helped));
  }

  /** Asks for a recipe in a chat: 1 is the guild, 2 the world, 3 other servers, 5 a match. */
  sendCardfoodRequsetHelp(menu_no: number, share_type: number): void {
    const tab = this.cookingTab();
    if (tab) this.send(1561, { ...tab, menu_no, share_type }, (asked) => void this.model.postCardfoodRequsetHelp(asked));
  }

  sendCardfoodLogUi(): void {
    this.send(1560, this.tabOfData(this.model.cardFoodUi), (log) => void this.model.postCardfoodLogUi(log));
  }

  private cookingTab() {
    const tab_no = this.model.getThemetTabNo(COOKING);
    if (tab_no !== undefined) return { themeact_no: this.model.getThemetId(), tab_no };
    console.error('主题活动未开启');
    return undefined;
  }
}
