/*
 * Sends the questions about summons and their tasks. The answers to 814 and 815 go to
 * onThemeViewBack, those about tasks straight to the model.
 */
import { ThemeDrawsData } from './ThemeDrawsData';
import { ThemePagesAsker } from './ThemePagesAsker';

/** Asks for summons. */
export class ThemeDrawsAsker extends ThemePagesAsker {
  /** `hero_no` is a hero, or a spirit by its item. */
  requestDrawCardSelectHero(themeact_no: number, tab_no: number, hero_no: number): void {
    this.send(815, { themeact_no, tab_no, hero_no }, (body) => this.onThemeViewBack(body));
  }

  /** `type` says how it is paid. */
  requestLuckDrawCard(themeact_no: number, tab_no: number, type: number, cnt: number): void {
    // Set before the question goes out, because the rewards come through RewardModel and onRewards
    // takes them only for the model named here. A summon by another event takes the mark over.
    ThemeDrawsData.summoning = this.model;
    this.send(814, { themeact_no, tab_no, type, cnt }, (body) => this.onThemeViewBack(body));
  }

  sendGetDrawCardTaskReward(themeact_no: number, tab_no: number, gird_no: number): void {
    this.send(1235, { themeact_no, tab_no, gird_no }, (goals) => this.model.updateDrawCardTask(goals));
  }

  sendGetDrawCardTask(themeact_no: number, tab_no: number, gird_no: number): void {
    this.send(1236, { themeact_no, tab_no, gird_no }, (goals) => void this.model.getDrawCardTaskInfo(goals));
  }
}
