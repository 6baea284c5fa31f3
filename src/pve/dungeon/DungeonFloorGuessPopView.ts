/*
 * Plays a round of rock, paper, scissors for a stake, on behalf of a dropped item. Opening lists
 * the stakes and swings both hands; a hand button sends the stake and the hand, and the outcome in
 * the answer starts a shuffle that ends in the result state, after which the window closes. Stake,
 * hand and outcome stay in fields, because the result and the reward shown on closing are worked
 * out from them. A stake must be chosen before a hand can be played.
 */
import type { dungeon } from '../../../build/types/messages';
import { frames, type Parts, type Picture, random, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { line } from '../../framework/net/line';
import { lockUntil } from '../../framework/util/lockUntil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import type { DungeonFloorGuessItem } from './DungeonFloorGuessItem';
import { DungeonFloorModel } from './DungeonFloorModel';

/**
 * The order matters to showResult: a hand beats the one numbered before it, and the circle closes
 * at the ends. Scissors 2 beat paper 1, rock 3 beats scissors 2, and paper 1 beats rock 3.
 */
const Hand = { PAPER: 1, SCISSORS: 2, ROCK: 3 } as const;
/**
 * Outcomes count from 1, so 0 in guessResultState can stand for no answer yet, and the outcome
 * less 1 is an index into flags and the reward texts.
 */
const Outcome = { WON: 1, LOST: 2, DRAW: 3 } as const;
const flags = ['df_flag_win_png', 'df_flag_lose_png', 'df_flag_equal_png'];

const SWING = { angle: 20, ms: 500 };
const DRAW_MS = 1500;
const SHOWN_MS = 1800;

const button = { is: 'PaperButton', width: 170, height: 76 } as const;
const money = { is: 'Picture', top: 368, width: 30, height: 30 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '猜 拳', parts: {
      grpTable: {
        is: 'Inset', ...across, top: 84, height: 270, parts: {
          imgLight: { is: 'Picture', midX: 0, midY: 0, width: 420, height: 260, source: 'kit/rays', alpha: 0.5, in: { rps: { visible: false } } },
          imgRPS1: { is: 'Picture', x: 150, midY: 0, width: 170, height: 170, anchorX: 85, anchorY: 85 },
          imgRPS2: { is: 'Picture', x: 450, midY: 0, width: 170, height: 170, anchorX: 85, anchorY: 85 },
          imgResult: { is: 'Picture', midX: 0, midY: 0, in: { rps: { visible: false } } },
        },
      },
      txtDesc: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 372, maxWidth: 520, alignX: 'middle' },
      imgTips2: { is: 'Label', ...onPaper.strong, midX: 0, top: 412 },
      imgMoney1: { ...money, left: 30 },
      imgMoney2: { ...money, right: 30 },
      listCash: { is: 'List', rowClass: 'DungeonFloorGuessItem', midX: 0, top: 482, reuse: false, row: { gap: 18 } },
      grpRpsBtn: {
        is: 'Group', midX: 0, bottom: 42, row: { gap: 18 }, in: { result: { visible: false } }, parts: {
          btnRock: { ...button, label: '石头' },
          btnScissors: { ...button, label: '剪刀' },
          btnPaper: { ...button, label: '布' },
        },
      },
    },
  },
} satisfies Parts<'rps' | 'result'>;

/** Rock, paper, scissors against the board. */
export class DungeonFloorGuessPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private dropItem!: dungeon.Drop;
  /**
   * The list is filled with these very objects, and sendGuessToServer looks a stake up in them by
   * identity, so rows must not be given copies.
   */
  private readonly guessItems = DungeonFloorConfHelp.getRPSGuessItems();
  private choosedGuessItem: DungeonFloorGuessItem | null = null;
  private rps: number = Hand.ROCK;
  private guessResultState = 0;
  private startTimeStamp = 0;

  override initUI(): void {
    super.initUI();
    const { txtDesc, imgTips2, imgMoney1, imgMoney2, btnRock, btnScissors, btnPaper } = this.ui;
    txtDesc.runs = TextFlow(Lang.DUNGEON_FLOOR_GUESS_DESC);
    imgTips2.text = Lang.DUNGEON_FLOOR_GUESS_STAKE;
    imgTips2.visible = false;
    for (const image of [imgMoney1, imgMoney2]) image.source = RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    this.addTouchEvent(btnRock, () => this.onBtnRPS(Hand.ROCK));
    this.addTouchEvent(btnScissors, () => this.onBtnRPS(Hand.SCISSORS));
    this.addTouchEvent(btnPaper, () => this.onBtnRPS(Hand.PAPER));
    this.observe(DungeonFloorModel.ins().postUseItem, this.onResultRspn);
  }

  override open(drop: dungeon.Drop): void {
    super.open();
    this.dropItem = drop;
    const { cashs, diamonds } = this.guessItems, { listCash, imgRPS1, imgRPS2 } = this.ui;
    listCash.rows.replaceAll([...cashs, ...diamonds]);
    imgRPS1.source = DungeonFloorConfHelp.getRPSSource(Hand.ROCK);
    imgRPS2.source = DungeonFloorConfHelp.getRPSSource2(Hand.ROCK);
    // readyStakes works on the renderers of the rows and not on their data, so it is put off by
    // three frames after the list is filled.
    TimerMgr.ins().setDelayFrame(3, this.readyStakes, this, []);
    this.state = 'rps';
    this.swing();
  }

  override close(): void {
    super.close();
    frames.drop(this.tick, this);
    // This also cancels the delayed closing from showResult and a readyStakes that is still due,
    // which would otherwise run on a closed window.
    TimerMgr.ins().removeAll(this);
    // Who does not wait for the hands hears of it too.
    if (this.choosedGuessItem && this.guessResultState) this.showRewardView(this.choosedGuessItem.data);
    // Cleared once the reward has been handled, so closing again shows nothing and the next
    // opening starts without an outcome.
    this.guessResultState = 0;
  }

  // Stakes

  private get stakes(): DungeonFloorGuessItem[] {
    const { listCash } = this.ui;
    // A row without a renderer gives an empty array, which flatMap drops, so the result can be
    // shorter than the list.
    return listCash.rows.items.flatMap((_, i) => (listCash.rowAt(i) as DungeonFloorGuessItem | null) ?? []);
  }

  private readyStakes() {
    const { stakes } = this, [only] = stakes;
    // Several stakes wait for a tap. A single one is taken at once, and with none the choice stays
    // null, so the hand buttons only answer with a tip.
    if (stakes.length > 1) return stakes.forEach((stake) => stake.setClickEvent(() => this.chooseStake(stake)));
    this.clearArrows();
    this.choosedGuessItem = only ?? null;
    only?.setSelectImg(true, true);
  }

  private chooseStake(stake: DungeonFloorGuessItem) {
    // The old frame goes off before the new one comes on, so tapping the stake that is already
    // chosen leaves it marked.
    this.choosedGuessItem?.setSelectImg(false);
    this.choosedGuessItem = stake;
    stake.setSelectImg(true);
    this.clearArrows();
  }

  private clearArrows() {
    for (const stake of this.stakes) stake.arrowTween();
    this.ui.imgTips2.visible = true;
  }

  // The game

  private swing() {
    const { imgRPS1, imgRPS2 } = this.ui, { angle, ms } = SWING;
    // A hand starts at one end, swings to the other and returns, 20 to -20 to 20 in two halves of
    // 500 ms, so the loop repeats without a jump. The second hand starts at -20 and mirrors the
    // first.
    const go = (hand: Picture, from: number) => {
      Tween.stop(hand);
      hand.rotation = from;
      Tween.of(hand, { loop: true }).to({ rotation: -from }, ms, 'sineInOut').to({ rotation: from }, ms, 'sineInOut');
    };
    go(imgRPS1, angle);
    go(imgRPS2, -angle);
  }

  private onBtnRPS(hand: number) {
    if (!this.choosedGuessItem) return Toast.popTip(Lang.DUNGEON_FLOOR_GUESS_CHOOSE_TIPS);
    // One hand is played already; another one would be another question.
    if (line.to?.isAsking) return;
    this.rps = hand;
    this.sendGuessToServer(this.choosedGuessItem);
  }

  private sendGuessToServer({ data: stake }: DungeonFloorGuessItem) {
    const { cashs, diamonds } = this.guessItems, { itemNo, pos } = this.dropItem;
    // The place counts from 1 among stakes of the same kind, not over the whole list: the third
    // cash stake goes out as cash 3, the first diamond stake as diamond 1.
    const place = stake.PropType === 'cash' ? { cash: cashs.indexOf(stake) + 1 } : { diamond: diamonds.indexOf(stake) + 1 };
    DungeonFloorCtrl.ins().C2sUseItem(this.dropItem, { itemNo, pos, guess: this.rps, ...place });
  }

  /**
   * Being called without an answer closes the window. An answer whose betRet is absent or 0
   * changes nothing.
   */
  private onResultRspn(used?: { useRspn: Partial<dungeon.S2c_use_item> }) {
    if (!used) this.closeSelf();
    else if (used.useRspn.betRet) this.playResultAnimation(used.useRspn.betRet);
  }

  /** No touch is heard until the player has seen how it ends; each finger takes it a step further. */
  private playResultAnimation(outcome: number) {
    const { imgLight, imgRPS1, imgRPS2 } = this.ui;
    lockUntil(this, undefined, () => (this.state === 'result' ? this.closeSelf() : this.showResult()));
    imgLight.visible = true;
    // Set before the shuffle begins, since close takes it as the sign that there is a reward to
    // show.
    this.guessResultState = outcome;
    for (const hand of [imgRPS1, imgRPS2]) {
      Tween.stop(hand);
      hand.rotation = 0;
    }
    this.startTimeStamp = 0;
    frames.every(this.tick, this);
  }

  /** The hands change until the time is over. */
  private tick() {
    // Zero counts as unset, so the first tick after playResultAnimation sets the start. The hands
    // then change on each tick until more than 1500 ms have passed.
    this.startTimeStamp ||= frames.now;
    if (frames.now - this.startTimeStamp > DRAW_MS) return this.showResult();
    this.showHands(random.whole(Hand.PAPER, Hand.ROCK), random.whole(Hand.PAPER, Hand.ROCK));
  }

  private showHands(own: number, other: number) {
    this.ui.imgRPS1.source = DungeonFloorConfHelp.getRPSSource(own);
    this.ui.imgRPS2.source = DungeonFloorConfHelp.getRPSSource2(other);
  }

  private showResult() {
    const { rps, guessResultState: outcome } = this, step = outcome === Outcome.WON ? -1 : outcome === Outcome.LOST ? 1 : 0;
    // A touch can lead here in the middle of the shuffle, so the tick has to go before it replaces
    // the final hands with random ones.
    frames.drop(this.tick, this);
    this.state = 'result';
    // The other hand follows from the own one and the outcome. Rock 3 that won gives (3 - 1 + 2) %
    // 3 + 1 = 2, scissors; paper 1 that lost gives (1 + 1 + 2) % 3 + 1 = 2, scissors again; a draw
    // gives the same hand back. The added 2 keeps the sum from going below zero and undoes the
    // counting from 1.
    this.showHands(rps, ((rps + step + 2) % 3) + 1);
    this.ui.imgResult.source = flags[outcome - 1] ?? null;
    this.swing();
    TimerMgr.ins().delayTimer(SHOWN_MS, () => this.closeSelf(), this);
  }

  private showRewardView(stake: DungeonFloorGuessItem['data']) {
    const { guessResultState: outcome } = this;
    if (outcome === Outcome.LOST) return;
    // A win reads text 0 and a draw text 2; a loss has already returned, so text 1 is not read
    // here.
    const text = Lang.DUNGEON_FLOOR_GUESS_REWARD_TIPS[outcome - 1] ?? '';
    Toast.popGoods([{ goodsId: `${stake.ItemNo}`, goodsType: stake.PropType, amount: DungeonFloorConfHelp.gainOf(stake, outcome), text }]);
  }
}
