import type { Messages, sent } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { Toast } from '../../ui/toast/Toast';
import { PeakModel, type Ranks } from './PeakModel';

/** Its battles are seen again as those of the first team. */
export const PEAK_FIGHT = 156;
const RECORD = 115;
/** A battle whose view has not come by then is passed over. */
const PATIENCE = 15_000;
/** What the player can set. */
export const Setting = { WORDS: 1, VOICE: 2, OWN_GIFTS: 3, NO_COMMENTS: 4, NO_VOICE: 5, NO_FACES: 6 } as const;
const RANKS = { 1: 2718, 2: 2711, 3: 2824 } as const;

type Reply<K extends keyof Messages> = (body: Messages[K]['reply']) => void;

/** The peak championship: a week from the auditions to the grand final, with guesses, gifts and predictions. */
export class PeakCtrl extends BaseController<PeakModel> {
  private readonly asked = new Set<string>();

  constructor() {
    super(PeakModel.ins());
    const { model } = this;
    this.listen(2712, model.pushCoin);
    this.listen(2713, model.pushFight);
    this.listen(2717, (news) => model.pushWindow(news));
    this.listen(2721, model.pushPackage);
    this.listen(2726, model.pushLoginMsg);
    this.listen(2736, model.pushGuess);
    this.listen(2737, model.pushGuessEnd);
    this.listen(2739, () => model.pushLoginGuess());
    this.listen(2768, model.postGiftTop);
    this.listen(2769, model.pushDelVoice);
    this.listen(2778, model.postHot);
    this.listen(2785, model.postPlayerHot);
    this.listen(2797, model.pushNewBullet);
    this.listen(2798, model.pushGiftMsg);
    this.listen(2805, model.postGift);
    onSetback(this.setBack, this);
  }

  // The season

  sendTop(): void {
    this.ask(2728, {}, this.model.postTop);
  }

  sendLike(rank: number): void {
    this.send(2740, { rank }, this.model.postLike);
  }

  /** The main window was closed: the server tells less. */
  sendExit(): void {
    this.send(2744, {});
  }

  /** Where guesses are shown. */
  sendChatJoin(): void {
    this.send(2722, {});
  }

  // Matches

  sendMatch(): void {
    this.ask(2741, {}, this.model.postMatch);
  }

  sendSwitchAudition(sheet: number): void {
    this.ask(2716, { sheet }, this.model.postSwitchAudition);
  }

  sendPreview(sheet: number): void {
    this.ask(2719, { sheet }, this.model.postPreview);
  }

  sendSheetPlayer(sheet: number): void {
    this.ask(2725, { sheet }, this.model.postSheetPlayer);
  }

  sendCourse(day: number): void {
    this.ask(2714, { day }, this.model.postCourse);
  }

  /** 1 the upper bracket, 2 the lower one. */
  sendMap(group: number): void {
    this.ask(2734, { group }, this.model.postMap);
  }

  sendRecord(): void {
    this.ask(2735, {}, this.model.postRecord);
  }

  sendRank(kind: Ranks['kind']): void {
    this.ask(RANKS[kind], {}, (ranks) => this.model.postRank({ ...ranks, kind }));
  }

  sendPlayerInfo(uid: number): void {
    this.ask(2732, { uid }, this.model.postPlayerInfo);
  }

  sendPlayerHeroInfo(id: number, uid: number, heroNo: number): void {
    this.ask(2727, { id, uid, heroNo }, (heroes) => this.model.postPlayerHeroInfo({ ...heroes, $arg: heroNo }));
  }

  /** Which holy wares the player's heroes wear. */
  sendSQ(): void {
    this.ask(4900, {}, this.model.postSQ);
  }

  // Guesses

  sendGuess(): void {
    this.ask(2715, {}, this.model.postGuess);
  }

  sendMyGues(): void {
    this.ask(2733, {}, this.model.postMyGuess);
  }

  sendGuessBet(vote: number, bet: number): void {
    this.send(2742, { vote, bet }, this.model.postGuessBet);
  }

  // Lucky bags

  sendPackage(): void {
    this.ask(2724, {}, this.model.postPackage);
  }

  sendPackageList(): void {
    this.ask(2743, {}, this.model.postPackageList);
  }

  // Gifts

  sendGift(): void {
    this.ask(2802, {}, this.model.postGift);
  }

  sendBuyGift(id: number): void {
    this.send(2801, { id }, this.model.postBuyGift);
  }

  sendGiveGift(t_uid: number, item_no: number, item_cnt: number, guess_id: number): void {
    this.send(2781, { t_uid, item_no, item_cnt, guess_id }, this.model.postGiveGift);
  }

  sendHot(): void {
    this.ask(2777, {}, this.model.postHot);
  }

  sendGetHot(set_type: number, task_no: number): void {
    this.send(2825, { set_type, task_no }, () => this.sendHot());
  }

  sendPlayerHot(uid_list: readonly number[]): void {
    this.ask(2816, { uid_list: [...uid_list] }, this.model.postPlayerHot);
  }

  // Predictions

  sendPrediction(): void {
    this.ask(2729, {}, this.model.postPrediction);
  }

  sendMyPrediction(): void {
    this.ask(2731, {}, this.model.postMyPrediction);
  }

  sendRating(topic: number): void {
    this.ask(2738, { topic }, this.model.postRating);
  }

  sendRatingChooseHero(topic: number, heroNo: number): void {
    this.send(2720, { topic, heroNo }, this.model.postChooseSuc);
  }

  sendRatingChoosePlayer(topic: number, uid: string): void {
    this.send(2720, { topic, uid }, this.model.postChooseSuc);
  }

  sendGetRatingRew(topic: number): void {
    this.send(2723, { topic }, this.model.postGetRatingRew);
  }

  // Settings

  /** Each kind of setting has its own value. */
  sendSet(set_type: number, set_state = 0, set_msg = '', voice_no = 0): void {
    const values: Record<number, Partial<sent.platform_war.C2s_SetSetting>> = {
      [Setting.WORDS]: { set_msg }, [Setting.VOICE]: { voice_no }, [Setting.OWN_GIFTS]: { set_state },
      [Setting.NO_COMMENTS]: { set_state }, [Setting.NO_FACES]: { set_state },
    };
    this.send(2793, { set_type, ...values[set_type] }, (answer) => this.onSet(answer));
  }

  sendGetVoice(): void {
    this.ask(2799, {}, this.model.onVoiceInfo);
  }

  private onSet({ set_type }: Messages[2793]['reply']) {
    Toast.popTip(set_type === Setting.WORDS ? Lang.PLATFORM_PEAK52 : Lang.PLATFORM_PEAK53);
  }

  // Battles that are seen again

  /** Is their view open, or about to be? */
  get isReplaying(): boolean {
    return this.model.isOpening || !!FightCtrl.ins().getFightViewByType(PEAK_FIGHT);
  }

  /** Shows the battles that wait in the model, one after the other. A view that is open goes on with them by itself. */
  playRecords(withBullets = true): void {
    const { model } = this;
    if (!model.fids.length || this.isReplaying) return;
    model.fightBullet = withBullets;
    this.openNext();
  }

  private openNext() {
    const { model } = this, fid = model.shiftFids();
    if (!fid) return model.endReplay();
    model.isOpening = true;
    TimerMgr.ins().delayTimer(PATIENCE, this.passOver, this);
    FightCtrl.ins().requestPveRecord(fid, PEAK_FIGHT);
  }

  /** The first one that can be had opens the view. */
  private passOver() {
    const { model } = this;
    TimerMgr.ins().remove(this.passOver, this);
    if (!model.isOpening) return;
    model.isOpening = false;
    if (!FightCtrl.ins().getFightViewByType(PEAK_FIGHT)) this.openNext();
  }

  private setBack(refused?: number) {
    this.asked.clear();
    // After a lost line a record is asked for again.
    if (refused === RECORD) this.passOver();
  }

  /** Tabs ask whenever they are shown: what waits for its answer already is not asked again. */
  private ask<K extends keyof Messages>(id: K, body: Messages[K]['request'], reply: Reply<K>) {
    const key = `${id} ${JSON.stringify(body)}`;
    if (this.asked.has(key)) return;
    this.asked.add(key);
    this.send(id, body, (answer) => {
      this.asked.delete(key);
      reply(answer);
    });
  }
}
