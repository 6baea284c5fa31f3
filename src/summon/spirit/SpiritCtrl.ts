import { BaseController } from '../../framework/event/BaseController';
import { lockUntil } from '../../framework/util/lockUntil';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GuideModel } from '../../main/guide/GuideModel';
import { Toast } from '../../ui/toast/Toast';
import { SpiritModel } from './SpiritModel';

/** The lesson about the first egg, and its step in which the egg is laid. */
export const EGG_LESSON = 3706;
const EGG_STEP = 30161;
const LONGEST = 10000;

/** Asks for eggs, blessings, the lottery and the atlas of the spirits. */
export class SpiritCtrl extends BaseController<SpiritModel> {
  private unlock = (): void => {};

  constructor() {
    super(SpiritModel.ins());
    this.listen(1604, () => this.sendHatchMsg());
  }

  // Eggs

  sendHatchMsg(): void {
    this.send(1504, {}, (reply) => this.model.postHatch(reply));
  }

  sendHatchStartMsg(pos: number, item_no: number): void {
    this.send(1503, { pos, item_no }, (reply) => {
      this.model.postHatchStart(reply);
      this.lockForLesson();
    });
  }

  /** One of a series: `oneCnt` says how many were sent. */
  sendHatchOneMsg(pos: number, item_no: number): void {
    const settle = () => {
      if (--this.model.oneCnt <= 0) this.sendHatchMsg();
    };
    this.send(1503, { pos, item_no }, settle, (code) => {
      Toast.popError(code);
      settle();
    });
  }

  sendHatchEndMsg(pos: number): void {
    this.send(1513, { pos }, (reply) => this.model.postHatchEnd(reply));
  }

  /** All that are done. */
  sendHatchEndMsg2(): void {
    this.send(1608, {}, (reply) => this.model.postHatchEnd2(reply));
  }

  sendMergeMsg(item_no: number, amount: number): void {
    this.send(1514, { item_no, amount }, (reply) => this.model.postMerge(reply));
  }

  /** The rarities of eggs that are hatched at one press. */
  sendSaveSetMsg(onekey_item: number[]): void {
    this.send(2510, { onekey_item }, (reply) => this.model.postSaveSet(reply));
  }

  sendOneKeyHatch(): void {
    this.send(2511, {}, () => this.sendHatchMsg());
  }

  /** In the lesson nothing may be touched until the spirit has been seen. */
  private lockForLesson() {
    const window = Vmgr.getView('SpiritMainView'), { currentId, stepConfId } = GuideModel.ins();
    if (window && currentId === EGG_LESSON && stepConfId === EGG_STEP) this.unlock = lockUntil(window, LONGEST);
  }

  unlockTouches(): void {
    this.unlock();
  }

  // Blessings

  sendBaptizeMsg(career: number): void {
    if (career) this.send(1516, { career }, (reply) => this.isShown(career) && this.model.postBaptize(reply));
  }

  /** `locks` are the places of the locked rows, from 1 on. */
  sendBaptizeWashMsg(career: number, locks: number[]): void {
    if (career) this.send(1515, { career, locks }, (reply) => this.isShown(career) && this.model.postBaptizeWash(reply));
  }

  sendBaptizeUnlock(career: number): void {
    if (career) this.send(1517, { career }, (reply) => this.isShown(career) && this.model.postBaptizeUnlock(reply));
  }

  sendSetSenior(career: number, item_no: number): void {
    this.send(1607, { career, item_no }, (reply) => this.isShown(career) && this.model.postSetSenior(reply));
  }

  /** What comes for a career that the player has left meanwhile is passed over. */
  private isShown(career: number): boolean {
    return career === (this.model.career || career);
  }

  /** The server keeps it and says nothing. */
  sendBaptizeLock(career: number, slot: number, lock: number): void {
    this.send(1844, { career, slot, lock });
  }

  // The lottery

  sendLotteryMsg(): void {
    this.send(1527, {}, (reply) => this.model.postLottery(reply));
  }

  sendRewMsg(progress: number): void {
    this.send(1524, { progress }, (reply) => {
      this.sendLotteryMsg();
      this.model.postRew(reply);
    });
  }

  /** `type`: 0 free, 2 for the item. */
  sendDoMsg(cnt: number, type: number): void {
    this.send(1526, { cnt, type }, (reply) => {
      this.sendLotteryMsg();
      this.model.postDo(reply);
    });
  }

  sendWishMsg(elf_no: number): void {
    this.send(1525, { elf_no }, (reply) => this.model.postWish(reply));
  }

  sendAutodisband(autodisband: number): void {
    this.send(2527, { autodisband }, (reply) => this.model.postCallGetAutodisband(reply));
  }

  // The atlas

  sendAtlasMsg(): void {
    this.send(1593, {}, (reply) => this.model.postAtlasUI(reply));
  }

  sendAtlasActiveMsg(subKind: number): void {
    this.send(1596, { subKind }, (reply) => this.model.postAtlasActive(reply));
  }

  sendFetterMsg(): void {
    this.send(1594, {}, (reply) => this.model.postFetter(reply));
  }

  sendFetterActiveMsg(id: number): void {
    this.send(1595, { id }, (reply) => this.model.postFetterActive(reply));
  }
}
