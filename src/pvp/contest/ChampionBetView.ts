/*
 * Lets the player choose a number of coins by slider or by typing and sends them as a stake.
 * `open` receives the contest and the `Stake` and sets the limits. Slider and input box both end
 * in `setCoins`, which alone changes the amount and keeps the text and the possible gain in step
 * with it. `confirm` checks the amount and picks the request that belongs to the contest.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { PathUtil } from '../../framework/util/PathUtil';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleHelper } from '../../role/RoleHelper';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChampionCtrl } from './ChampionCtrl';
import { Contest } from './championRecords';
import { contestOf } from './contestOf';

/** On whom the player stakes, and what he can. */
export interface Stake {
  /**
   * Sent with the stake in four of the contests; the peak contest sends `side` instead.
   */
  readonly roleUid: string;
  /** 1 or 2, where the server asks for his side. */
  readonly side?: number;
  readonly roleName: string;
  readonly serName: string;
  /** What he has, and the most for one match. */
  readonly coinNum: number;
  readonly maxNum: number;
  /**
   * The possible gain is the stake times this rate, rounded up to whole coins.
   */
  readonly rate: number;
  /** When the guesses on that match end, in the server's seconds: the next one has other players. */
  readonly until?: number;
}

/** The tip of a money. */
const MONEY_TIP = 1;
/**
 * Held coins, stake and gain use the same row and differ only in their distance from the top.
 */
const row = { is: 'Group', ...across, height: 64 } as const;
const icon = { is: 'Picture', width: 42, height: 42, right: 130, midY: 0, touchable: true } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 600, parts: {
      lblName: { is: 'Label', ...onPaper.heading, midX: 0, top: 92 },
      grpHeld: {
        ...row, top: 148, parts: {
          labHeld: { is: 'Label', ...onPaper.body, left: 10, midY: 0, text: '持有竞猜币' }, imgCoin1: icon,
          lblCoin: { is: 'Label', ...onPaper.strong, right: 10, midY: 0, width: 110, alignX: 'end' },
        },
      },
      grpStake: {
        ...row, top: 216, parts: {
          labStake: { is: 'Label', ...onPaper.body, left: 10, midY: 0, text: '竞猜数量' },
          input: { is: 'InputBox', right: 10, midY: 0, width: 220, height: 60 },
        },
      },
      slider: { is: 'ItemSliderBar', midX: 0, top: 300 },
      grpGain: {
        ...row, top: 386, parts: {
          labGain: { is: 'Label', ...onPaper.body, left: 10, midY: 0, text: '猜中可得' }, imgCoin2: icon,
          lblGain: { is: 'Label', ...onPaper.good, right: 10, midY: 0, width: 110, alignX: 'end' },
        },
      },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 34, width: 250, label: '取 消' },
      btnConfirm: { is: 'GoldButton', right: 50, bottom: 34, width: 250, label: '确 定' },
    },
  },
} satisfies Parts;

/** Stakes coins on one of the two who meet. */
export class ChampionBetView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private type = 0;
  /**
   * Set by `open`, so nothing that runs earlier, such as `initUI`, may read it directly.
   */
  private stake!: Stake;
  /**
   * A whole number, never negative when typed. Typing can bring it above `most`, but not above
   * what the player has.
   */
  private coins = 0;
  private most = 0;

  override initUI(): void {
    super.initUI();
    const { input, btnCancel, btnConfirm } = this.ui;
    this.addEUIEvent(input.ui.input, 'change', () => this.typed());
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnConfirm, () => this.confirm());
  }

  override open(type: number, stake: Stake): void {
    super.open();
    const { imgCoin1, imgCoin2, lblName, lblCoin, slider } = this.ui, { coin } = contestOf(type);
    const { serName, roleName, coinNum, maxNum, until } = stake;
    this.type = type;
    this.stake = stake;
    // The smaller limit rules the slider: with 500 coins and 300 allowed for a match it ends at
    // 300.
    this.most = Math.min(coinNum, maxNum);
    this.setImgTitle('img_biaoti_jingcai2_ysz_png');
    for (const image of [imgCoin1, imgCoin2]) {
      image.source = PathUtil.getVirtualPath(coin);
      CommonUtils.addTips(image, MONEY_TIP, coin);
    }
    lblName.text = RoleHelper.serAndName(serName, roleName);
    lblCoin.text = `${coinNum}`;
    // Clears the amount of an earlier opening before the slider gets its new range.
    this.setCoins(0);
    // `setCoins` is handed over unbound, so `this` has to go with it.
    slider.updateSlider(0, this.most, this.setCoins, this);
    // The timer takes milliseconds, the times are in seconds: with an end at 1000 and the time 940
    // the window closes after 60000. Without `until` it stays open until the player acts.
    if (until) TimerMgr.ins().delayTimer((until - utilHooks.serverTime()) * SECOND, this.closeSelf, this);
  }

  /** What he has bounds what he types, not the most for a match: that is refused with words. */
  private typed() {
    // "12.7" becomes 12. Letters give NaN, which is not greater than 0, and so end as 0 like a
    // negative number; with 500 coins held, 900 becomes 500.
    const typed = Math.floor(Number(this.ui.input.text));
    this.setCoins(typed > 0 ? Math.min(typed, this.stake.coinNum) : 0);
  }

  /**
   * Writes the amount back into the box, so what was typed is replaced by what counts. For the
   * gain, 100 times 1.1 is 110.00000000000001 to the computer, and rounding that up would promise
   * 111; cutting it to four decimals first gives 110.
   */
  private setCoins(coins: number) {
    const { input, lblGain } = this.ui;
    this.coins = coins;
    input.text = `${coins}`;
    // What a computer adds to a product is no coin.
    lblGain.text = `${Math.ceil(Number((coins * this.stake.rate).toFixed(4)))}`;
  }

  private confirm() {
    const { type, coins, most, stake: { roleUid, side = 0 } } = this;
    // Both refusals leave the window open, so the amount can be corrected. With 500 coins held and
    // 300 allowed, a typed 400 passes the first check and is refused by the second.
    if (coins <= 0) return Toast.popTip(Lang.BET_COIN_NUM_WRONG);
    if (coins > most) return Toast.popTip(Lang.BET_COIN_NOT_ENOUGH);
    if (type === Contest.LOCAL) ChampionCtrl.ins().sendBet1Msg(roleUid, coins);
    else if (type === Contest.CROSS) ChampionCtrl.ins().sendBet2Msg(roleUid, coins);
    else if (type === Contest.STAR_KING) call('StarKingCtrl.sendBetMsg', roleUid, coins);
    else if (type === Contest.TOP_TEAM) call('TopTeamCtrl.sendBetMsg', roleUid, coins);
    else if (type === Contest.PEAK) call('PeakCtrl.sendGuessBet', side, coins);
    // Closes at once, without waiting for the server's answer to the stake.
    this.closeSelf();
  }
}
