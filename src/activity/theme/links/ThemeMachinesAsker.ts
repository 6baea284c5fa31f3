/*
 * Sends the questions about machines, cards and wheels and hands answers to the model, which
 * stores them or passes them on. Many questions derive their tab through tabOfData from the body
 * that the model was last told; some get event and tab from the caller instead. What the server
 * pushes unasked is registered in listens.
 */
import { ThemeDrawsAsker } from './ThemeDrawsAsker';
import { CardNews } from './ThemeMachinesData';

/** Asks for capsule machine, wishes, wheels and boards. */
export class ThemeMachinesAsker extends ThemeDrawsAsker {
  protected override listens(): void {
    // Keeps what the parent classes listen to; without this call their registrations would be
    // missing.
    super.listens();
    this.hearTabs(1424);
    this.listen(906, (push) => this.model.upStarLotteryCoin(push));
    this.listen(2140, (push) => void this.model.postElfFightNotices(push));
  }

  // The capsule machine

  sendDoCapsule(is_ten: boolean): void {
    this.send(1423, { ...this.tabOfData(this.model.capsToyUiInfo), is_ten }, (drawn) => this.model.postDoCapsuleBack(drawn));
  }

  sendCapsuleTaskReward(no: number): void {
    // The model finds the rewards for the answer by its `no` in capsToyUiInfo, so the rows told
    // last decide what is shown.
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

  /** `pos` is the wish, from 1 on. */
  sendBlessStarChgRew(pos: number): void {
    // The answer goes the way of a view body, through onThemeViewBack, and not to a method for
    // this one question.
    this.send(2702, { ...this.tabOfData(this.model.blessStarUiInfo), pos }, (body) => this.onThemeViewBack(body));
  }

  sendBlessStarLottery(count: number): void {
    this.send(2703, { ...this.tabOfData(this.model.blessStarUiInfo), count }, (drawn) => void this.model.postBlessStarLottery(drawn));
  }

  sendBlessStarLogInfo(): void {
    this.send(2704, this.tabOfData(this.model.blessStarUiInfo), (log) => void this.model.postBlessStarLog(log));
  }

  // Nine cards

  requestStarLotteryOpenCard(themeact_no: number, tab_no: number, grid: number): void {
    // `grid` is handed on with the answer because the body lists cards without saying which was
    // just opened; the model lets only that place turn over.
    this.send(901, { themeact_no, tab_no, grid }, (body) => this.model.updateStarLotteryView(body, CardNews.ONE, grid));
  }

  requestLotteryOneOpenCard(themeact_no: number, tab_no: number): void {
    // No place is given here: with ALL the model itself finds which cards showed no hero before.
    this.send(902, { themeact_no, tab_no }, (body) => this.model.updateStarLotteryView(body, CardNews.ALL));
  }

  requestLotteryResetCard(themeact_no: number, tab_no: number): void {
    // RESET lets no card turn over and is told to the views by an event of its own.
    this.send(903, { themeact_no, tab_no }, (body) => this.model.updateStarLotteryView(body, CardNews.RESET));
  }

  requestStarLotteryReward(themeact_no: number, tab_no: number): void {
    this.send(916, { themeact_no, tab_no }, (reward) => this.model.getStarLotteryReward(reward));
  }

  // The wheel in the wheel

  sendLuckDishLog(): void {
    this.send(1219, this.tabOfData(this.model.luckDishData), (log) => this.model.updateLuckDishLog(log));
  }

  sendLotteryLuckDish(): void {
    this.send(1221, this.tabOfData(this.model.luckDishData), (drawn) => this.model.onLotteryLuckDish(drawn));
  }

  // The spirit at heart

  sendElfFightDrawMsg(themeact_no: number, tab_no: number, drawCount: number): void {
    this.send(2138, { themeact_no, tab_no, drawCount }, (drawn) => void this.model.postElfFightDraw(drawn));
  }

  sendElfFightChangeElf(elf_no: number): void {
    // Sends the spirit alone, without event or tab, unlike the questions around it.
    this.send(2137, { elf_no }, (changed) => void this.model.postElfFightChangeElf(changed));
  }

  /** Takes what so many draws bring. */
  sendElfFightGoal(themeact_no: number, tab_no: number, drawCount: number): void {
    this.send(2141, { themeact_no, tab_no, drawCount }, (goals) => void this.model.postElfFightGoal(goals));
  }
}
