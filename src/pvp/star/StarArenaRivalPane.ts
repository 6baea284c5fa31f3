/*
 * Shows the player's rank, points, season and challenges left above the list of rivals. Taps only
 * send requests; the windows open when the model posts the answers. showState draws everything
 * from mainUI, and whatever may have changed that state asks for it anew: a finished match, a
 * saved line-up, a new day or a countdown that has run out. No handler here edits mainUI itself,
 * so the server's answer remains the one source of what is shown.
 */
import { DEFENCE } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { nextAt } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onInk, onPaper } from '../../ui/kit/look';
import { StarArenaArrayView } from './StarArenaArrayView';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaTabBase } from './StarArenaTabBase';

const way = { is: 'IconButton', width: 84, height: 112 } as const;

const skin = {
  self: { is: 'Self', ...full },
  grpOwn: {
    is: 'Ink', left: 16, right: 16, top: 14, height: 150, parts: {
      labRankWord: { is: 'Label', ...onInk.note, left: 24, top: 24, text: '当前排名' },
      labRank: { is: 'Label', ...onInk.title, size: 38, letterGap: 0, left: 124, top: 12 },
      labPoint: { is: 'Label', ...onInk.body, left: 24, top: 66 },
      labTime: { is: 'Label', ...onInk.note, left: 24, top: 104 },
      grpWays: {
        is: 'Group', right: 16, top: 20, row: { gap: 8 }, parts: {
          btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '记录' },
          btnDefence: { ...way, icon: 'icon/funcicons/lineup.png', label: '防守' },
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 178, bottom: 12, hugs: true, parts: {
      labLeft: { is: 'Label', ...onPaper.strong, left: 30, top: 22 },
      labDays: { is: 'Label', ...onPaper.note, size: 20, right: 30, top: 25 },
      scroll: {
        is: 'ListBox', left: 24, right: 24, top: 70, bottom: 20, empty: '正在寻找对手', parts: {
          list: { is: 'List', rowClass: 'StarArenaRivalItem', column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/** How the player stands, and whom he can challenge. */
export class StarArenaRivalPane extends StarArenaTabBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnRecord, btnDefence } = this.ui, { model, ctrl } = this, { fightTypes } = StarArenaHelper;
    this.addTouchEvent(btnRecord, () => ctrl.sendRecordsMsg());
    this.addTouchEvent(btnDefence, () => this.fightCtrl.arrayGetMoreFormation(fightTypes, DEFENCE, fightTypes[0]));
    // Opening on the post and not on the tap means that the window starts with its records at
    // hand.
    this.observe(model.postRecords, (records) => Vopen('StarArenaRecordView', records));
    this.observe(model.postDisplay, (display) => StarArenaArrayView.openAttack(display));
    // A result leaves mainUI as it was, so points and challenges left are right only after this
    // request.
    this.observe(model.postResult, () => ctrl.sendMainUIMsg());
    this.refreshOn(this.showState, model.postMainUI);
    // A saved line-up matters here because mainUI also tells which sides have one, and
    // checkSetArray decides by that whether the other side can take it over.
    this.refreshOn(() => ctrl.sendMainUIMsg(), ...this.sceneModel.newDay, ...this.fightModel.on('ARRAY_SUCCESS_EVENT'));
  }

  private showState() {
    const { mainUI } = this.model, { labRank, labPoint, labTime, labLeft, labDays, list } = this.ui;
    // Before the first answer there is nothing to show, and the labels stay as they are.
    if (!mainUI) return;
    const { rank, point, left, end_time, rivals = [] } = mainUI;
    // Rank 0 means that the player is not in the ranking, so the words take the place of the
    // number.
    labRank.text = rank ? `${rank}` : Lang.NOT_LISTED;
    labPoint.text = StringUtils.format(Lang.ARENA_POINTS, point);
    // At the end of the season the state is asked for again, and its answer brings a new end_time
    // that starts the next countdown.
    showTimeLeft(labTime, end_time, {
      words: `${Lang.ARENA_SEASON_COUNTDOWN}{0}`, style: Span.TWO_UNITS, done: () => this.ctrl.sendMainUIMsg(),
    });
    // With 3 challenges left of 5 this puts 3/5 into the words. On a day of rest the line below
    // shows other words instead, though left may be above 0.
    const challenges = StringUtils.format(Lang.STAR_ARENA_CHALLENGE_LEFT, `${left}/${Conf.StarArenaCfg.FightCount}`);
    labLeft.text = StarArenaHelper.isFightDay ? challenges : Lang.STAR_ARENA_REST;
    // The words name the days and no time. The countdown is here for its end, which asks for the
    // state again so that the lines above fit the next day.
    showTimeLeft(labDays, nextAt(utilHooks.serverTime()), { words: Lang.STAR_ARENA_CLOSED, done: () => this.ctrl.sendMainUIMsg() });
    this.fillList(list, rivals);
  }
}
