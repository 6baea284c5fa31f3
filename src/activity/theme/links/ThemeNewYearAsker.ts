/*
 * Sends the requests of the new-year pages and routes their answers, and the pushes it hears, to
 * `this.model`. Requests for gifts and wishes take activity and tab from data the model already
 * holds, by `tabOfData`; tasks, pictures and red packets get both numbers from the caller. Some
 * answers go through the inherited `onThemeViewBack`, others to a model method of their own or
 * straight out as an event. Signing a gift and the wishes also report a refusal, under the same
 * event as a success.
 */
import type { themeactivity } from '../../../../build/types/messages';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { Toast } from '../../../ui/toast/Toast';
import { ThemeExpeditionAsker } from './ThemeExpeditionAsker';

/** Asks for the new year: its gifts, tasks, wishes, pictures and red packets. */
export class ThemeNewYearAsker extends ThemeExpeditionAsker {
  protected override listens(): void {
    // Keeps the listeners of the parent classes; without this call their pushes would go unheard.
    super.listens();
    this.hearTabs(1606);
    this.listen(1650, (push) => void this.model.postNyPictureInfo(push));
    // The answers to 1644 and 1645 end in the same model method, so a pushed grid and a requested
    // one replace the stored grid alike.
    this.listen(1646, (push) => void this.model.postNyPictureUi(push));
    // The content of the push is ignored: the model only raises `hasRedPack` and leaves its packet
    // list as it is.
    this.listen(1677, () => this.model.postRedPackPush());
    this.listen(2661, (push) => void this.model.showFireworks(push));
  }

  // Seven gifts

  sendSignSevenGift(day_no: number): void {
    // One path for both outcomes: code 0 comes with the reply, any refusal with `{}`. Listeners
    // must look at the code before they read the reply.
    const told = (reply: Partial<themeactivity.S2c_sevengift_sign>, code: number) => this.model.postSignSevenGiftResult(reply, code);
    this.send(1578, { ...this.tabOfData(this.model.sevenGiftuiData), day_no }, (reply) => told(reply, 0), (code) => {
      Toast.popError(code);
      told({}, code);
    });
  }

  /** The great one. */
  sendGetSenvenReward(): void {
    this.send(1791, this.tabOfData(this.model.sevenGiftuiData), (body) => this.onThemeViewBack(body));
  }

  // Tasks

  sendNydTaskGet(themeact_no: number, tab_no: number, taskId: number): void {
    this.send(1599, { themeact_no, tab_no, taskId }, (body) => this.onThemeViewBack(body));
  }

  sendNydProAct(themeact_no: number, tab_no: number, act_value: number): void {
    this.send(1598, { themeact_no, tab_no, act_value }, (body) => this.onThemeViewBack(body));
  }

  // Wishes

  sendGetWriteWishBarrages(pageNo: number): void {
    // The page is not stored. It reaches only those who listen when it arrives.
    this.send(1603, { ...this.tabOfData(this.model.newYearWishData), pageNo }, (page) => this.model.dispatch('GET_NYWISH_BARRAGES', page));
  }

  sendWriteWishResult(wish_str: string): void {
    this.send(1601, { ...this.tabOfData(this.model.newYearWishData), wish_str }, this.wishTold, this.wishRefused);
  }

  sendNYWishGift(): void {
    this.send(1602, this.tabOfData(this.model.newYearWishData), this.wishTold, this.wishRefused);
  }

  /**
   * An arrow field, because it is handed to `send` bare and must keep its `this`.
   */
  private readonly wishTold = (body: themeactivity.S2c_WriteWish_ui) => this.model.dispatch('SEND_NYWISH', body, 0);

  private readonly wishRefused = (code: number) => {
    Toast.popError(code);
    this.model.dispatch('SEND_NYWISH', {}, code);
  };

  // Pictures

  sendNyPictureGridUi(themeact_no: number, tab_no: number, picture_no: number): void {
    this.send(1644, { themeact_no, tab_no, picture_no }, (body) => void this.model.postNyPictureUi(body));
  }

  sendNyPictureRewardGet(themeact_no: number, tab_no: number, picture_no: number, taskId: number): void {
    this.send(1643, { themeact_no, tab_no, picture_no, taskId }, (reward) => this.model.postNyPictureGetReward(reward));
  }

  sendNyPictureProgressGetReward(themeact_no: number, tab_no: number, pro_value: number, picture_no: number): void {
    this.send(1645, { themeact_no, tab_no, pro_value, picture_no }, (body) => void this.model.postNyPictureUi(body));
  }

  // Red packets

  reqRedPackRobUi(themeact_no: number, tab_no: number): void {
    this.send(1661, { themeact_no, tab_no }, (body) => this.onThemeViewBack(body));
  }

  reqRedPackSendUi(themeact_no: number, tab_no: number): void {
    this.send(1662, { themeact_no, tab_no }, (body) => void this.model.postNyRedPackSendUI(body));
  }

  /** `isShowTips` comes back with the answer. */
  sendRedPackRob(themeact_no: number, tab_no: number, rid: number, isShowTips = false): void {
    // `isShowTips` is not sent. The closure adds it to the reply, so each request keeps its own
    // value even when several are under way.
    this.send(1663, { themeact_no, tab_no, rid }, (packet) => void this.model.postNyRedPackRob({ ...packet, isShowTips }));
  }

  sendRedPackSeeInfo(themeact_no: number, tab_no: number, rid: number): void {
    this.send(1664, { themeact_no, tab_no, rid }, (details) => {
      this.model.postNyRedPackSeeInfo(details);
      Vopen('NyRedPackDetailsView', details);
    });
  }

  sendRedPackSend(themeact_no: number, tab_no: number, taskId: number): void {
    this.send(1665, { themeact_no, tab_no, taskId }, (sent) => {
      // Closed only if the manager has it, before the model marks the packet as sent.
      if (Vmgr.getView('NyRedPackYanHuaView')) Vclose('NyRedPackYanHuaView');
      this.model.postNyRedPackSend(sent);
    });
  }
}
