/*
 * Sends a feast's requests to the server and passes the replies on. The model given to the
 * constructor decides which feast is meant, since the request numbers and pushes come from its
 * feast description. Replies that change the feast's state go to the model's post methods, while
 * rankings and notices go straight to the asker's callback and are not stored.
 */
import type { gluttonfeast } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import type { ShowRanks } from '../../ui/rank/RankWin';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishModel } from './GuildDishModel';

type ShowClubs = (reply: Partial<gluttonfeast.S2c_CatClubRank>) => void;

/** What a guild's feast asks the server. */
export class GuildDishCtrl extends BaseController<GuildDishModel> {
  constructor(model: GuildDishModel = GuildDishModel.ins()) {
    super(model);
    const { news, limit, shop } = model.feast.pushes;
    this.listen(news, (push) => model.postNews(push));
    this.listen(limit, (push) => model.postLimit(push));
    // The shop push is optional in the feast's description, unlike the two above, so it is
    // listened to just where there is one.
    if (shop) this.listen(shop, (push) => model.postShop(push));
  }

  private get asks() {
    return this.model.feast.asks;
  }

  /** What each question says besides. */
  protected get place(): object {
    // Copied into the requests about the pot, its steps, rankings and notices, so a subclass can
    // add fields here once. The shop requests leave it out.
    return {};
  }

  /** From now on the player sees what others put into the pot. */
  sendMain(): void {
    this.send(this.asks.main, { ...this.place }, (reply) => this.model.postMain(reply));
  }

  sendLeave(): void {
    this.send(this.asks.leave, { ...this.place });
  }

  sendFoods(foods: gluttonfeast.Food[], done: () => void): void {
    this.send(this.asks.submit, { ...this.place, foods }, (reply) => {
      // The model is updated before the callback runs, so `done` already sees the new pot and the
      // new daily total.
      this.model.postMain(reply);
      done();
    });
  }

  /** 0 takes all that are reached. */
  sendLevel(no: number): void {
    this.send(this.asks.levels, { ...this.place, no }, (reply) => this.model.postTaken('levels', reply));
  }

  sendGift(no: number): void {
    this.send(this.asks.gifts, { ...this.place, no }, (reply) => this.model.postTaken('gifts', reply));
  }

  askClubs(show: ShowClubs): void {
    this.send(this.asks.clubs, { ...this.place }, show);
  }

  /** The guilds of a theme event. */
  askThemeClubs(themeact_no: number, tab_no: number, show: ShowClubs): void {
    this.send(2607, { themeact_no, tab_no }, show);
  }

  askMembers(show: ShowRanks): void {
    this.send(this.asks.members, { ...this.place }, ({ list, own }) => show(list, own));
  }

  askNotices(show: (notices: readonly gluttonfeast.Notice[]) => void): void {
    // A reply without notices reaches the caller as an empty list.
    this.send(this.asks.notices, { ...this.place }, ({ notices = [] }) => show(notices));
  }

  sendShop(): void {
    this.send(this.asks.shop, {}, (reply) => this.model.postShop(reply));
  }

  sendShopBuy({ id }: { id: number }): void {
    this.send(this.asks.buy, { id }, (reply) => this.model.postShop(reply));
  }

  /** Invites who has just come in to a feast that he has not heard of yet. */
  fundReachDialog(): void {
    for (const model of [GuildDishModel.ins(), GuildDishKFModel.ins()]) {
      WinPushMgr.addWin({
        view: model.feast.windows.invite, doViews: ['AirShipView'], isNews: true,
        // The mark behind `isInvited` is kept under a key with the end time, so a feast with
        // another end time counts as unheard of again.
        isDue: () => model.isRunning && !model.isInvited,
      });
    }
  }
}
