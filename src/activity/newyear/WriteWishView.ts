/*
 * Lets lanterns with players' wishes rise over a lake, and lets the player write one wish and
 * collect a gift for it. The panel is drawn by refresh from the model, which also asks for the
 * first page of wishes. Pages are gathered in one list, and a fixed set of lanterns takes wishes
 * from it in turn, each starting again from below when it has left the sky. A written wish passes
 * through checks to the controller; when it is accepted, it rises on an extra lantern outside that
 * set.
 */
import type { themeactivity } from '../../../build/types/messages';
import { type Parts, random, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ChatConst } from '../../social/chat/ChatConst';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GoalState } from '../theme/GoalState';
import type { DayWish } from '../theme/links/ThemeNewYearData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { backdrop } from './backdrop';
import { type Wish, WishLantern } from './WishLantern';

/** So many lanterns are in the sky, in so many lanes. */
const LANTERNS = 6;
/**
 * Lanterns of one lane rise at the same speed, so they do not catch up with each other.
 */
const LANES = 3;
/**
 * Milliseconds to climb the whole height of the sky.
 */
const RISE = 19_000;
/**
 * Must match the size in the skin of WishLantern: lanes and the way out of the sky are reckoned
 * with it.
 */
const LANTERN = { width: 228, height: 196 } as const;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: backdrop('ui2/bg/newyear_lake.jpg'),
  grpSky: { is: 'Group', ...full, bottom: 234 },
  grpTime: drawTime,
  grpRead: {
    is: 'Paper', midX: 0, top: 300, width: 520, height: 250, visible: false, parts: {
      labRead: { is: 'Label', ...onPaper.heading, left: 36, right: 36, top: 34, height: 144, alignX: 'middle', alignY: 'middle', lineGap: 8 },
      labBy: { is: 'Label', ...onPaper.note, right: 36, bottom: 26 },
    },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 210, parts: {
      labTitle: { is: 'Label', ...onInk.heading, left: 26, top: 22 },
      labWish: { is: 'Label', ...onInk.strong, left: 26, top: 76, width: 450, height: 108, lineGap: 6 },
      input: { is: 'InputBox', left: 22, bottom: 28, width: 446 },
      gift: { is: 'BasePropItem', right: 56, top: 14, scale: 0.86 },
      btnSend: { is: 'GoldButton', right: 22, bottom: 26, width: 176, height: 66, label: '放天灯' },
      btnGift: { is: 'GreenButton', right: 22, bottom: 26, width: 176, height: 66, label: '领取祝福' },
      imgTaken: { is: 'Badge', right: 48, bottom: 44, text: '已领取', colour: 'green' },
    },
  },
} satisfies Parts;

/** Wishes of all players rise on lanterns from a lake. Each day one can be written, and brings a blessing. */
export class WriteWishView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * Grows page by page while the view is shown; nothing is taken out.
   */
  private wishes: Wish[] = [];
  /**
   * Index in wishes of the one that the next lantern gets.
   */
  private next = 0;
  /**
   * The page asked for last; 0 means that none was asked for yet.
   */
  private page = 0;
  /**
   * Set when a page comes back empty, which stops further requests.
   */
  private isAll = false;
  /**
   * The lanterns that are used over and over. The player's own is not among them.
   */
  private flying: WishLantern[] = [];
  private gift!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { input, btnSend, btnGift, grpRead } = this.ui, { _model, _ctrl } = this;
    input.prompt = Lang.NYWISH_PROMPT;
    // The view may be added again after its sky was cleared. Old entries in flying would keep new
    // lanterns from being launched, and an old page would keep refresh from asking for the first
    // one.
    Object.assign(this, { wishes: [], next: 0, page: 0, isAll: false, flying: [] });
    this.addEUIEvent(input.ui.input, 'change', this.typed);
    this.addTouchEvent(btnSend, this.send);
    this.gift = new Drawing(this, { question: 1602, buttons: [btnGift] });
    this.addTouchEvent(btnGift, () => this.gift.ask(() => _ctrl.sendNYWishGift()));
    this.addTouchEvent(grpRead, () => (grpRead.visible = false));
    _model.onEv('GET_NYWISH_BARRAGES', this.showWishes, this);
    _model.onEv('SEND_NYWISH', this.sent, this);
    this.refreshOn(this.refresh, ..._model.on('UPDATE_NEWTEARWISH'));
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override onRemoved(): void {
    super.onRemoved();
    // Lanterns that leave the stage stop their own tweens, so none comes back for another wish.
    this.ui.grpSky.clear();
    this.ui.grpRead.visible = false;
  }

  private refresh() {
    const { newYearWishData: info } = this._model, { labTitle, labWish, input, gift, btnSend, btnGift, imgTaken } = this.ui;
    if (!info) return;
    const { wish_str = '', get_type, rinfo } = info;
    this.updateTime();
    labTitle.text = wish_str ? Lang.NYWISH_TODAY : Lang.NYWISH_WRITE;
    labWish.text = wish_str;
    // No wish yet today means that there is something to write, hence box, button and red dot
    // together. The assignments hand one value through.
    input.visible = btnSend.visible = btnSend.red = !wish_str;
    gift.data = RewardHelp.allRewardInfo(rinfo)[0];
    btnGift.visible = btnGift.red = get_type === GoalState.READY;
    imgTaken.visible = get_type === GoalState.TAKEN;
    // Later refreshes find the page set, so the first one is asked for once per showing.
    if (!this.page) this._ctrl.sendGetWriteWishBarrages((this.page = 1));
  }

  // Writing

  /** As long as a message in a chat, whatever its letters are. */
  private typed() {
    const { input } = this.ui, { text } = input, { MAX_MESSAGE_LENGTH: most } = ChatConst;
    // The box counts letters, but the rule measures by getStringLength, which may count some
    // letters as more. If the text is too long by that measure, the limit becomes the number of
    // letters that fit; otherwise it goes back to the maximum. Spreading counts a letter made of
    // two code units as one.
    input.limit = StringUtils.getStringLength(text) > most ? [...StringUtils.cutOutString(text, most)].length : most;
  }

  private send() {
    // A wish of nothing but blanks counts as empty. When the platform's check returns true, say is
    // not called here, as it was handed over as callback.
    const text = this.ui.input.text.trim();
    if (!text) Toast.popTip(Lang.MSG_NOT_NULL);
    else if (!ChatHelper.checkPlatformWordMsg(text, this.say, this)) this.say(text);
  }

  /** It is sent as it was typed: a wish has no styles that could be read out of it. */
  private say(text: string) {
    // The whole text is checked before it is cut to the allowed length.
    if (ChatHelper.checkChatText(text)) this._ctrl.sendWriteWishResult(StringUtils.cutOutString(text, ChatConst.MAX_MESSAGE_LENGTH));
    else Toast.popTip(Lang.CHAT_FILTER_WORD_TIPS);
  }

  /** A refused wish stays in its box. */
  private sent({ wish_str, get_type }: Partial<DayWish>, code: number) {
    // Before any look at the code, so a failed answer frees the gift button as well.
    this.gift.end();
    // Any other state, such as a gift already taken, lets no lantern rise.
    if (!code && get_type === GoalState.READY && wish_str) {
      this.ui.input.text = '';
      this.release({ name: '', wish_str, isOwn: true });
    }
    // Asked for after a refusal too, so the panel shows what really holds.
    this.sentViewUiMsg();
  }

  // The sky

  private showWishes({ wishes = [] }: Partial<themeactivity.S2c_WriteWish_GetBarrages>) {
    this.wishes.push(...wishes);
    this.isAll = !wishes.length;
    // A first page with 4 wishes launches 4 lanterns, and a later one adds the missing 2. With no
    // wishes at all none is launched, so upcoming never meets an empty list.
    while (this.flying.length < Math.min(LANTERNS, this.wishes.length)) this.launch(this.flying.length);
  }

  /** At first they are spread over the sky already. */
  private launch(place: number) {
    const lantern = new WishLantern(), { height } = this.ui.grpSky;
    this.flying.push(lantern);
    // Reads the data at the tap, because the lantern carries another wish on each round.
    this.addTouchEvent(lantern, () => this.read(lantern.data));
    this.ui.grpSky.add(lantern);
    // In a sky 1000 high, place 0 starts at 900 and place 5 at about 67. Places 0 to 5 take the
    // lanes 0, 1, 2, 0, 1, 2.
    this.fly(lantern, this.upcoming(), place % LANES, height - ((place + 0.6) / LANTERNS) * height);
  }

  /** One after the other; at the end of them more are asked for, and after the last they begin anew. */
  private upcoming(): Wish {
    // Also reached while a further page is still on its way: the known wishes go round until it
    // arrives.
    if (this.next >= this.wishes.length) this.next = 0;
    const wish = this.wishes[this.next++]!;
    // Asked for as the last known wish is handed out, so new ones can follow it directly if they
    // come in time.
    if (this.next === this.wishes.length && !this.isAll) this._ctrl.sendGetWriteWishBarrages(++this.page);
    return wish;
  }

  private fly(lantern: WishLantern, wish: Wish, lane: number, from: number) {
    // What a lane leaves beside the lantern, for a random shift: a width of 720 leaves 12. Below
    // 684 the lanterns would overlap their lanes.
    const { width, height } = this.ui.grpSky, room = width / LANES - LANTERN.width;
    lantern.data = wish;
    Object.assign(lantern, { x: (lane * width) / LANES + room * random.next(), y: from });
    // The time grows with the distance, so the speed is the same from any start. In a sky 950 high
    // a lantern takes 20 ms per pixel: 5920 ms from 100, and 22920 ms from the bottom.
    const time = (RISE * (from + LANTERN.height)) / height, again = () => this.fly(lantern, this.upcoming(), lane, this.ui.grpSky.height);
    // It ends just above the upper edge, and the same lantern starts anew below in its lane with
    // the next wish.
    Tween.of(lantern).to({ y: -LANTERN.height }, time).call(again);
  }

  /** The player's own rises from the middle, in front of the others. */
  private release(wish: Wish) {
    const { grpSky } = this.ui, lantern = new WishLantern();
    lantern.data = wish;
    Object.assign(lantern, { x: (grpSky.width - LANTERN.width) / 2, y: grpSky.height - LANTERN.height });
    // Added last, which puts it above the others.
    grpSky.add(lantern);
    this.addTouchEvent(lantern, () => this.read(wish));
    // Flies once and then removes itself, unlike those in flying.
    Tween.of(lantern).wait(600).to({ y: -LANTERN.height }, RISE).call(() => lantern.removeSelf());
  }

  private read({ name, wish_str, isOwn }: Wish) {
    const { grpRead, labRead, labBy } = this.ui;
    labRead.text = wish_str;
    // An own wish is released with an empty name, so it is marked as the player's instead.
    labBy.text = isOwn ? Lang.NYWISH_MINE : `—— ${name}`;
    grpRead.visible = true;
  }
}
