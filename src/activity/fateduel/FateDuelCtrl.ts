import type { Messages } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { FateDuelModel } from './FateDuelModel';

/** Asks for the duel of fate that the player looks at. */
export class FateDuelCtrl extends BaseController<FateDuelModel> {
  constructor() {
    super(FateDuelModel.ins());
  }

  sendfateDuelChapter(): void {
    this.ask(1466, this.model.postChapterInfoBack);
  }

  sendfateDuelFinalChapter(): void {
    this.ask(1468, this.model.postFinalChapInfoBack);
  }

  sendfateDuelRankReward(): void {
    this.ask(1469, this.model.postFateDuelRankRewardBack);
  }

  sendRankDetail(): void {
    this.ask(1470, this.model.postRankDetailBack);
  }

  sendReports(): void {
    this.ask(1467, this.model.postReportsBack);
  }

  sendFateDuelSweep(chapter_no: number): void {
    this.ask(1472, this.model.postFateDuelSweepBack, { chapter_no });
  }

  /** Fights in a chapter, or comes back to the battle that goes on. */
  fight(fightType: number, chapter: number): void {
    const { themeId, tabNo } = this.model;
    FightCtrl.ins().openFight(fightType, themeId, tabNo, chapter);
  }

  /** The answer counts only as long as the player looks at the same duel. */
  private ask<K extends 1466 | 1467 | 1468 | 1469 | 1470 | 1472>(id: K, take: (answer: Messages[K]['reply']) => unknown, more = {}) {
    const { themeId: themeact_no, tabNo: tab_no } = this.model;
    this.send(id, { themeact_no, tab_no, ...more } as Messages[K]['request'], (answer: Messages[K]['reply']) => {
      if (tab_no === this.model.tabNo) take(answer);
    });
  }
}
