/*
 * Shows a rival in a row, with his score, his points and the numbers of the teams he hides, and
 * offers two ways on. btnArray asks for both line-ups; StarArenaRivalPane observes the answer and
 * opens the attack screen. btnFight checks the day and the challenges left, then has StarArenaCtrl
 * start the match. dataChanged uses the same two conditions to grey the button.
 */
import type { star_arena } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { StarArenaCtrl } from './StarArenaCtrl';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaModel } from './StarArenaModel';

const FROM_ARENA = 1;
const ACROSS_SERVERS = 8;
const NAME = { size: 24, width: 236, height: 34 };
/** A battle opens no sooner after the last one. */
const PAUSE = 1000;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 142 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  lblName: { is: 'Label', ...onPaper.strong, left: 122, top: 18 },
  lblScore: { is: 'Label', ...onPaper.note, left: 122, top: 54 },
  lblPoint: { is: 'Label', ...onPaper.note, left: 122, top: 86 },
  lblHide: { is: 'Label', ...onPaper.note, left: 250, top: 86 },
  btnArray: { is: 'PaperButton', ...small, right: 16, top: 10, width: 170, height: 56, label: '布 阵' },
  btnFight: { is: 'GoldButton', right: 16, bottom: 10, width: 170, height: 60, label: '挑 战' },
} satisfies Parts;

/** Somebody whom the player can challenge. He sees two of his teams before. */
export class StarArenaRivalItem extends BaseItemRender<star_arena.Rival, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnArray, btnFight } = this.ui;
    // The rival's number is read at the tap, so a row that has been given another rival asks for
    // the new one.
    this.addTouchEvent(btnArray, () => StarArenaCtrl.ins().sendDisplayMsg(this.data.role.uid));
    this.addTouchEvent(btnFight, () => this.fight());
  }

  protected override dataChanged(): void {
    const { comHead, lblName, lblScore, lblPoint, lblHide, btnFight } = this.ui, { role, score, point, hide = [] } = this.data;
    comHead.setPlayerInfo(role.photo, role.grade, role.headfram);
    comHead.setTouchHead(role.uid, FROM_ARENA, role.server_id, ACROSS_SERVERS);
    lblName.text = RoleHelper.serAndName(role.server_name, role.name);
    // The text has to be in place before it is fitted. The full size is passed each time, as a row
    // may show a short name after a long one.
    fitWords(lblName, NAME.size, NAME.width, NAME.height);
    lblScore.text = Lang.SCORE + CommonUtils.transNum(score);
    lblPoint.text = StringUtils.format(Lang.ARENA_POINTS, point);
    // Teams count from 1 here: [1, 3] is written as 1、3.
    lblHide.text = StringUtils.format(Lang.STAR_ARENA_HIDES, hide.join('、'));
    // Grey is only a look: a tap still reaches fight, which tells the player why nothing starts. A
    // missing mainUI counts as no challenge left.
    btnFight.greyed = !StarArenaHelper.isFightDay || !StarArenaModel.ins().mainUI?.left;
    ItemRendererEffect.pullDownAuto(this);
  }

  private fight() {
    // The day is checked first, so on a day of rest the player reads about the days and not about
    // the challenges left.
    if (!StarArenaHelper.isFightDay) return Toast.popTip(Lang.STAR_ARENA_CLOSED);
    if (!StarArenaModel.ins().mainUI?.left) return Toast.popTip(Lang.STAR_ARENA_NONE_LEFT);
    // The button rests before the request goes out; a quick second tap could otherwise send
    // another challenge.
    this.ui.btnFight.rest(PAUSE);
    StarArenaCtrl.ins().sendStartBattleMsg(this.data.role.uid);
  }
}
