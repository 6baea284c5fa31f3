/*
 * Draws one battle as a row: a fighter on each side with head, name and power, and between them
 * either the button to watch it or VS. Whether the battle has been fought is judged by fid alone,
 * which switches the button, VS and both badges together. dataChanged redraws everything from the
 * entry and hands each side to showSide.
 */
import type { cclubleague } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper } from '../../ui/kit/look';
import type { RoundEntry } from '../relic/records';

/**
 * Gives the label its size in the skin and is passed on to fitWords, so that both start from the
 * same number.
 */
const NAME = 22;
const ROOM = 136;
/** From there on wins in a row are worth a word. */
const IN_ROW = 2;
const name = { is: 'Label', ...onPaper.strong, size: NAME, top: 18 } as const;
const power = { is: 'Label', ...onPaper.note, size: 20, top: 52 } as const;
const flag = { is: 'Badge', bottom: 8, width: 84, height: 28, visible: false } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 118 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  comHead: { is: 'BaseHeadView', left: 12, midY: 0, scale: 0.88 },
  comHead2: { is: 'BaseHeadView', right: 12, midY: 0, scale: 0.88 },
  labName: { ...name, left: 106 },
  labName2: { ...name, right: 106 },
  labPower: { ...power, left: 106 },
  labPower2: { ...power, right: 106 },
  flag: { ...flag, left: 106 },
  flag2: { ...flag, right: 106 },
  btnWatch: { is: 'PaperButton', midX: 0, midY: 0, width: 92, height: 64, label: '观战' },
  labVs: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0, text: 'VS' },
} satisfies Parts;

type Fighter = cclubleague.Fighter | undefined;

/** Two who fight for their guilds: who wins stays for the next one. */
export class RiseRoundRow extends BaseItemRender<RoundEntry, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The entry is read at the tap, not when the listener is added, so a row that has been given
    // another battle since asks for the right one. Without a fid nothing is requested.
    this.addTouchEvent(this.ui.btnWatch, () => this.data.fid && FightCtrl.ins().requestFightRecord2(this.data.fid));
  }

  protected override dataChanged(): void {
    const { comHead, comHead2, labName, labName2, labPower, labPower2, flag: won, flag2: won2, btnWatch, labVs } = this.ui;
    const { left_info, right_info, fid, LeftWinNum = 0 } = this.data, isOver = !!fid;
    this.showSide(comHead, labName, labPower, left_info);
    this.showSide(comHead2, labName2, labPower2, right_info);
    btnWatch.visible = isOver;
    labVs.visible = !isOver;
    // Wins in a row are counted for the left side only: a LeftWinNum of 3 puts 3 into RISE_ROW,
    // while 1 or a missing number leaves the plain word for a win.
    const inRow = LeftWinNum >= IN_ROW ? StringUtils.format(Lang.RISE_ROW, LeftWinNum) : Lang.CONTEST_WON;
    [left_info, right_info].forEach((fighter, side) => {
      const badge = side ? won2 : won, text = side ? Lang.CONTEST_WON : inRow;
      badge.visible = isOver;
      // Both outcomes set text and colour, so nothing of the former entry stays on the badge. A
      // side without a fighter gets the words of a loss.
      Object.assign(badge, fighter?.is_suc ? { text, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    });
    ItemRendererEffect.pullDownAuto(this);
  }

  private showSide(head: BaseHeadView, labName: typeof this.ui.labName, labPower: typeof this.ui.labPower, fighter: Fighter) {
    const isKnown = !!fighter?.uid;
    // There are three cases: a fighter with a uid shows his name, one without a uid counts as
    // hidden, and no fighter at all means a vacant place.
    labName.text = isKnown ? fighter.name : fighter ? Lang.RISE_HIDDEN : Lang.RANK_VACANT;
    labPower.text = isKnown ? CommonUtils.transNum(fighter.score) : '';
    fitWords(labName, NAME, ROOM, 30);
    if (isKnown) head.setPlayerInfo(fighter.photo, fighter.grade, fighter.headframe);
    else head.setDefaultAll();
  }
}
