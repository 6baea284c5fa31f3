/*
 * Shows seven daily gifts on two shelves and a great one above them. A refresh works out each
 * box's state from the model and hands it a function that asks for its gift. The answer for a day
 * comes as an event to signed, which plays a burst over the box, shows the reward and then asks
 * for the state again. The great gift goes through a second drawing, which is ended by the
 * refresh.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onPicture } from '../../ui/kit/look';
import { RewardModel } from '../../ui/reward/RewardModel';
import { GoalState } from '../theme/GoalState';
import { ThemeActBase } from '../theme/ThemeActBase';
import { backdrop } from './backdrop';
import type { GiftBox } from './SevenGiftBox';

/**
 * Both shelves share this, and differ in nothing but their top.
 */
const row = { is: 'List', midX: 0, height: 196, rowClass: 'SevenGiftBox', row: { gap: 12 } } as const;
/**
 * Cuts the days into shelves in refresh and finds the box again in signed, so both must use it.
 */
const IN_FRONT = 4;
/**
 * From the top of a shelf to the centre of the burst.
 */
const MIDDLE = 86;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: backdrop('ui2/bg/newyear_shelf.jpg'),
  grpTime: drawTime,
  grpShelf: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: 1040, parts: {
      grpGreat: {
        is: 'Group', midX: 0, top: 104, width: 420, height: 286, parts: {
          labGreat: { is: 'Label', ...onPicture.title, size: 30, midX: 0, top: 16, text: '七日全勤大礼' },
          listGreat: { is: 'List', midX: 0, top: 68, rowClass: 'BasePropItem', row: { gap: 18 } },
          labLeft: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 38 },
          btnGreat: { is: 'GoldButton', midX: 0, bottom: 22, width: 210, height: 66, label: '领取大礼', red: true },
          imgGreat: { is: 'Badge', midX: 0, bottom: 36, text: '已领取', colour: 'green' },
        },
      },
      list: { ...row, top: 412 },
      listMore: { ...row, top: 632 },
      labRule: { is: 'Label', ...onPicture.strong, midX: 0, top: 898, text: '每登录一天，便可打开一份贺礼' },
      grpBurst: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
    },
  },
} satisfies Parts;

/** A shelf with a gift for each of seven days on which the player comes, and a great one for all of them. */
export class SevenGiftView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * For the boxes; great has its own, so that waiting for one does not end the other.
   */
  private draw!: Drawing;
  private great!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { ui: { btnGreat }, _model, _ctrl } = this;
    this.draw = new Drawing(this, { question: 1578, buttons: [] });
    this.great = new Drawing(this, { question: 1791, buttons: [btnGreat] });
    this.addTouchEvent(btnGreat, () => this.great.ask(() => _ctrl.sendGetSenvenReward()));
    _model.onEv('SEVEN_GIFT_SIGN', this.signed, this);
    this.refreshOn(this.refresh, ..._model.on('UPDATE_SEVEN_GIFT'));
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  private refresh() {
    const { sevenGiftuiData: info } = this._model, { list, listMore, listGreat, labLeft, btnGreat, imgGreat } = this.ui;
    if (!info) return;
    const { login_day, sign_list = [], dinfo = [], big_state, big_rinfo } = info;
    const boxes = dinfo.map(({ day_no: day, rinfo }): GiftBox => {
      // The signed days must be asked first, as they are also within login_day. With login_day 3
      // and days 1 and 2 signed, these are taken, 3 is ready and 4 is still to come.
      const state = sign_list.includes(day) ? GoalState.TAKEN : day <= login_day ? GoalState.READY : GoalState.OPEN;
      const open = () => void this.draw.ask(() => this._ctrl.sendSignSevenGift(day));
      return { day, state, gifts: RewardHelp.allRewardInfo(rinfo), open };
    });
    // No handler in this class takes the answer for the great gift, so fresh data is what ends its
    // drawing.
    this.great.end();
    this.updateTime();
    list.rows.replaceAll(boxes.slice(0, IN_FRONT));
    // Seven days leave three boxes for the lower shelf.
    listMore.rows.replaceAll(boxes.slice(IN_FRONT));
    listGreat.rows.replaceAll(RewardHelp.allRewardInfo(big_rinfo));
    // Days still to be opened: 7 entries with 2 signed leave 5.
    labLeft.text = StringUtils.format(Lang.SEVEN_GIFT_LEFT, dinfo.length - sign_list.length);
    // Label, button and badge share the place below the great gift, and big_state shows one of
    // them.
    labLeft.visible = big_state === GoalState.OPEN;
    btnGreat.visible = big_state === GoalState.READY;
    imgGreat.visible = big_state === GoalState.TAKEN;
  }

  /** The lid flies off, and then the gift is seen. */
  private signed({ day_no = 0, rinfo }: Partial<themeactivity.S2c_sevengift_sign>, code: number) {
    // A refusal ends the drawing without burst or reward, so the boxes can be used again.
    if (code) return this.draw.end();
    const { grpBurst, list, listMore } = this.ui, isInFront = day_no <= IN_FRONT, shelf = isInFront ? list : listMore;
    // Takes the share of the shelf's width that belongs to the box. Day 6 is second of three
    // below: 1.5 / 3 puts the burst at half the width. This relies on the entries coming in order
    // of days, beginning with 1.
    const x = shelf.x + (((isInFront ? day_no : day_no - IN_FRONT) - 0.5) * shelf.width) / shelf.rows.length, y = shelf.y + MIDDLE;
    this.draw.show((end) => playOnce(grpBurst, { dbName: 'newyear_opening', x, y, done: end }), () => {
      RewardModel.ins().showRewardInfo(rinfo);
      // Asked for after the burst, since the answer may redraw the box under it as taken.
      this.sentViewUiMsg();
    });
  }
}
