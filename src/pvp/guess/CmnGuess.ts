import { type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { buttonSkin } from '../../ui/kit/buttonSkin';
import { full, onInk, onPicture } from '../../ui/kit/look';

const LEFT = 1;
const RIGHT = 2;
const MONEY_TIP = 1;
const GUESSED = 0xfdc44a;
/** The dice on the buttons: before a guess, and on the side that was guessed on. */
const LEFT_DICE = ['icon_benfuzhengbasai_saizi_png', 'icon_benfuzhengbasai_saizi2_png'] as const;
const RIGHT_DICE = ['icon_benfuzhengbasai_saizi3_png', 'icon_benfuzhengbasai_saizi4_png'] as const;

/** What the panel shows; all of it can be missing. */
export interface GuessInfo {
  /** Called with the side that the player guesses on: 1 left, 2 right. */
  fun?: (side: number) => void;
  lName?: string;
  rName?: string;
  lVote?: number;
  rVote?: number;
  /** What each side pays for a coin, where the server says it. */
  rates?: readonly [number, number];
  /** Stands on both sides in place of what is worked out. */
  fixRate?: string;
  rateTxt?: string;
  /** Shows how many are for a side, not what it pays. */
  isSupport?: boolean;
  /** The money that is guessed with. */
  iconType?: string;
  iconNum?: number;
  iconPos?: { x: number; y: number };
  /** The side that the player has guessed on. */
  isVote?: number;
  /** Nobody can guess now. */
  isGray?: boolean;
}

const skin = {
  self: { is: 'Self', width: 660, height: 206 },
  ground: { is: 'Picture', ...full, source: 'kit/ink' },
  lName: { is: 'Label', ...onInk.heading, size: 26, left: 26, top: 16, colour: 0x8fd0ff },
  rName: { is: 'Label', ...onInk.heading, size: 26, right: 26, top: 16, colour: 0xff9d92 },
  barBtm: { is: 'Picture', x: 26, y: 62, width: 608, height: 22, source: 'kit/fill-red' },
  barTop: { is: 'Picture', x: 26, y: 62, width: 304, height: 22, source: 'kit/fill-blue' },
  lRate: { is: 'Label', ...onInk.body, size: 22, left: 26, top: 92 },
  rRate: { is: 'Label', ...onInk.body, size: 22, right: 26, top: 92 },
  lBtn: { is: 'GuessButton', left: 26, bottom: 14, width: 190, height: 64 },
  rBtn: { is: 'GuessButton', skin: buttonSkin('red'), right: 26, bottom: 14, width: 190, height: 64 },
  gpNum: {
    is: 'Group', x: 262, y: 136, touchable: true, row: { gap: 8, alignY: 'middle' }, parts: {
      imgIcon: { is: 'Picture', width: 42, height: 42 },
      lblNum: { is: 'Label', ...onPicture.strong },
    },
  },
} satisfies Parts;

/** Two contestants, how the guesses are spread, and a button to guess on each. */
export class CmnGuess extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** The rates as they were worked out last. */
  lRateNum = 0;
  rRateNum = 0;
  private info: GuessInfo = {};

  get rateMin(): number {
    return Conf.ChampionGuessData.GuessRateMin;
  }

  get rateMax(): number {
    return Conf.ChampionGuessData.GuessRateMax;
  }

  setData(info: GuessInfo): void {
    const { lName, rName, lRate, rRate, barTop, barBtm } = this.ui;
    this.info = info;
    lName.visible = rName.visible = !!info.lName && !!info.rName;
    lName.text = info.lName ?? '';
    rName.text = info.rName ?? '';
    barBtm.width = this.width - 2 * barBtm.x;
    barTop.width = barBtm.width / 2;
    if (info.fixRate) lRate.runs = rRate.runs = this.rateOf(info.fixRate);
    else if (info.rates) this.showRates(info.rates);
    else this.refRateTxt(info.lVote, info.rVote);
    this.showCoins();
    this.refVote(info.isVote, info.isGray);
  }

  /** The votes, or what was set, on each side. */
  refRateTxt(left = 0, right = 0): void {
    const { barTop, barBtm, lRate, rRate } = this.ui;
    const total = left + right;
    if (total) barTop.width = Math.floor((barBtm.width * left) / total);
    const rate = (votes: number, side: number) =>
      this.rateOf(this.info.isSupport ? `${this.calcSupport(votes, total, side)}%` : this.calcOdds(votes, total, side));
    lRate.runs = rate(left, LEFT);
    rRate.runs = rate(right, RIGHT);
  }

  /** The less a side pays, the more are for it. */
  showRates([left, right]: readonly [number, number]): void {
    const { barTop, barBtm, lRate, rRate } = this.ui;
    barTop.width = Math.floor((barBtm.width * right) / (left + right));
    lRate.runs = this.rateOf(this.keep(left, LEFT));
    rRate.runs = this.rateOf(this.keep(right, RIGHT));
  }

  refCoinNum(count: number): void {
    this.info.iconNum = count;
    this.ui.lblNum.text = `${count}`;
  }

  /** Shows where the player has guessed. */
  refVote(vote = 0, isGray = false): void {
    const { lBtn, rBtn } = this.ui;
    const look = (button: typeof lBtn, side: number, dice: readonly [string, string]) => {
      const isMine = !isGray && vote === side;
      const isOther = !isGray && vote > 0 && !isMine;
      button.setGray(isGray || isOther);
      button.setImgDice(dice[isMine ? 1 : 0]);
      button.setTxt(isMine ? Lang.HAS_GUESS : Lang.GUESS);
      button.setLblVis(!isOther);
      button.setTextColor(isGray ? undefined : isMine ? GUESSED : ColorUtil.NEW_COMMON_WHITE);
      button.touchable = !isGray && !vote;
    };
    look(lBtn, LEFT, LEFT_DICE);
    look(rBtn, RIGHT, RIGHT_DICE);
  }

  /** What a guess on that side pays for each coin: the more, the fewer are for it. */
  calcOdds(votes: number, total: number, side: number): string {
    const { rateMin, rateMax } = this;
    const share = total > 0 ? (total - votes) / total : 0.5;
    return this.keep((share * (rateMax - rateMin) + rateMin) / 10000, side);
  }

  /** How many in a hundred are for that side. */
  calcSupport(votes: number, total: number, side: number): string {
    return this.keep(total ? (votes / total) * 100 : 0, side);
  }

  protected override addEvents(): void {
    const { lBtn, rBtn } = this.ui;
    lBtn.init(LEFT);
    rBtn.init(RIGHT);
    this.addTouchEvent(lBtn, () => this.onTouchDice(LEFT));
    this.addTouchEvent(rBtn, () => this.onTouchDice(RIGHT));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.ui.lBtn.rmvEff();
    this.ui.rBtn.rmvEff();
  }

  /** What lies in a button that is closed still hears a finger. */
  private onTouchDice(side: number) {
    const { lBtn, rBtn } = this.ui;
    if ((side === LEFT ? lBtn : rBtn).touchable) this.info.fun?.(side);
  }

  private showCoins() {
    const { gpNum, imgIcon } = this.ui;
    const { iconType, iconNum = 0, iconPos } = this.info;
    gpNum.visible = !!iconType;
    if (!iconType) return;
    imgIcon.source = PathUtil.getVirtualPath(iconType);
    CommonUtils.addTips(gpNum, MONEY_TIP, iconType);
    this.refCoinNum(iconNum);
    if (iconPos) Object.assign(gpNum, iconPos);
  }

  private rateOf(rate: string) {
    const { isSupport, rateTxt = Lang.CHAMPION_ODDS } = this.info;
    return TextFlow(`${isSupport ? Lang.SUPPORT_RATE : rateTxt}|C=${ColorUtil.DARK_COMMON_GREEN}&T=${rate}|`);
  }

  private keep(rate: number, side: number) {
    if (side === LEFT) this.lRateNum = rate;
    else this.rRateNum = rate;
    return rate.toFixed(2);
  }
}
