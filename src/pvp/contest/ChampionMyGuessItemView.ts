/*
 * Draws one row of the player's past guesses: the two players of a match, who won, and the coins
 * it brought. dataChanged rewrites the whole item from the row it is given, while the report
 * button reads that row only when touched. A set Winner splits the item into two states: either
 * the result, the flags and the button show, or just the waiting line does.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../ui/kit/look';
import { ChampionModel } from './ChampionModel';
import type { ChampionPastGuess } from './championRecords';
import { coinIcon } from './contestOf';

export interface GuessRow extends ChampionPastGuess {
  /** The contest. */
  Type: number;
}

const NAME = 20;
const name = { is: 'Label', ...onPaper.note, size: NAME, midX: 0, midY: 0 } as const;
const flag = { is: 'Badge', top: 8, width: 64, height: 30 } as const;
const guessed = { is: 'Badge', width: 64, height: 30, top: 78, colour: 'gold', text: '已猜' } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 150 },
  imgBack: rowBack,
  comHead1: { is: 'BaseHeadView', left: 32, top: 14 },
  comHead2: { is: 'BaseHeadView', right: 32, top: 14 },
  grpName1: { is: 'Group', left: 8, top: 108, width: 136, height: 30, parts: { lblName1: name } },
  grpName2: { is: 'Group', right: 8, top: 108, width: 136, height: 30, parts: { lblName2: name } },
  imgFlag1: { ...flag, left: 6 },
  imgFlag2: { ...flag, right: 6 },
  imgGuess1: { ...guessed, left: 44 },
  imgGuess2: { ...guessed, right: 44 },
  lblState: { is: 'Label', ...onPaper.strong, midX: 0, top: 14 },
  grpResult: {
    is: 'Group', midX: 0, top: 46, height: 34, row: { gap: 6, alignY: 'middle' }, parts: {
      lblResult: { is: 'Label', ...onPaper.note },
      imgCoin: { is: 'Picture', width: 32, height: 32 },
      lblCoin: { is: 'Label', ...onPaper.strong },
    },
  },
  lblWait: { is: 'Label', ...onPaper.note, midX: 0, top: 66, text: '比赛尚未结束' },
  btnReport: { is: 'PaperButton', midX: 0, bottom: 8, width: 116, height: 54, label: '战报' },
} satisfies Parts;

/** A match on which the player has guessed, and what that has brought. */
export class ChampionMyGuessItemView<T extends GuessRow = GuessRow> extends BaseItemRender<T, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnReport, () => this.report());
  }

  protected report(): void {
    const { Fid, Fids } = this.data;
    // Two or more ids in Fids are sent as a queue. A list of one or none falls through to the
    // single Fid, and if that is zero or empty too, nothing is sent.
    if (Fids.length > 1) FightCtrl.ins().sendQueueRecord(Fids, 0);
    else if (Fid) FightCtrl.ins().requestFightRecord(Fid);
  }

  /** What the match is called. */
  protected get title(): string {
    const { Type, State, Round } = this.data;
    return ChampionModel.ins().getOpenState(Type, State, Round);
  }

  protected override dataChanged(): void {
    const { ui, data } = this, { Type, Winner, Coin, Guess } = data;
    ui.comHead1.setPlayerInfo(data.Photo1, 0, data.Frame1, false);
    ui.comHead2.setPlayerInfo(data.Photo2, 0, data.Frame2, false);
    ui.lblName1.text = data.Name1;
    ui.lblName2.text = data.Name2;
    // The 136 is the width of the two name groups in the skin and 28 stays just under their height
    // of 30, so a change there has to be made here as well.
    for (const label of [ui.lblName1, ui.lblName2]) fitWords(label, NAME, 136, 28);
    ui.lblState.text = this.title;
    ui.imgCoin.source = coinIcon(Type);
    // A Winner of zero or none stands for a match still undecided, so these parts and lblWait are
    // never visible together.
    for (const part of [ui.grpResult, ui.imgFlag1, ui.imgFlag2, ui.btnReport]) part.visible = !!Winner;
    ui.lblWait.visible = !Winner;
    ui.imgGuess1.visible = !!Winner && Guess === 1;
    // Every Guess other than 1 marks the second player, so the badge always lands on one of the
    // two once a winner is known.
    ui.imgGuess2.visible = !!Winner && Guess !== 1;
    [ui.imgFlag1, ui.imgFlag2].forEach((flag, i) => {
      // Winner counts from 1 and the index from 0: with Winner 2, index 1 gets the gold badge and
      // index 0 the blue one. While undecided both are set as lost, but they are hidden then.
      const hasWon = Winner === i + 1;
      Object.assign(flag, hasWon ? { text: Lang.CONTEST_WON, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    });
    // Zero coins count as a loss: a Coin of 0 shows the losing word and a red 0, and a negative
    // one keeps its minus sign.
    ui.lblResult.text = Coin > 0 ? Lang.GOT : Lang.LOSE;
    ui.lblCoin.text = `${Coin}`;
    ui.lblCoin.colour = Coin > 0 ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    ItemRendererEffect.pullDownAuto(this);
  }
}
