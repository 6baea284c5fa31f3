/*
 * Shows the stage of one contest, its last three winners and the player's own rank. `open` notes
 * the contest and asks the server; the answer reaches the window by two ways. `postUpdateMain`
 * hands the raw body to `showStage`, while `showTop` reads what the model has stored in `main`.
 * When the countdown of a stage ends, the head calls `ask` again, which brings the next stage.
 */
import type { champion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionHelper } from './ChampionHelper';
import { ChampionModel } from './ChampionModel';
import { Contest } from './championRecords';
import { contestOf } from './contestOf';
import type { TopRow } from './ChampionTop3View';

const ON_TOP = 3;
/**
 * Passed to `ChampionMatchView` behind the contest, to tell which of the two buttons opened it.
 */
const MINE = 0;
const BRACKET = 1;
const REDS = [22401, 22402];
const FROM_ARENA = 3;

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/duel_sky.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.35 },
  grpPanel: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: 136, parts: {
      head: { is: 'ContestHead' },
      labTop: { is: 'Label', ...onPicture.title, midX: 0, top: 166 },
      listTop: { is: 'List', rowClass: 'ChampionTop3View', midX: 0, top: 246, height: 500, row: { gap: 12 } },
      noAct: { is: 'ChampionNoActView', midX: 0, top: 420 },
      paper: {
        is: 'Paper', left: 16, right: 16, bottom: 16, height: 260, parts: {
          labRank: { is: 'Label', ...onPaper.strong, ...across, top: 30 },
          labLeft: { is: 'Label', ...onPaper.note, right: 30, top: 32 },
          labRules: { is: 'Label', ...onPaper.note, ...across, top: 74, lineGap: 6 },
          btnMine: { is: 'BlueButton', left: 40, bottom: 26, width: 280, label: '我的比赛' },
          btnMatch: { is: 'GoldButton', right: 40, bottom: 26, width: 280, label: '观看对阵' },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip' },
  foot: { is: 'BottomStrip', parts: { backBtn: { is: 'BackButton', left: 20, midY: 0 } } },
} satisfies Parts;

/** A contest: how far it is, and the first three of the last one. */
export class ChampionMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  private type = 0;

  override initUI(): void {
    super.initUI();
    const { btnMine, btnMatch } = this.ui, model = ChampionModel.ins();
    // The contest is read at the tap, not when the handler is added, because `open` sets it later
    // and may change it.
    this.addTouchEvent(btnMine, () => Vopen('ChampionMatchView', this.type, MINE));
    this.addTouchEvent(btnMatch, () => Vopen('ChampionMatchView', this.type, BRACKET));
    this.observe(model.postUpdateMain, (body: champion.S2c_main_ui) => this.showStage(body));
    this.refreshOn(this.showTop, ...model.on('TOP3_BACK'));
  }

  override open(type: number): void {
    super.open();
    // `uiType` has to be set before `ask`, for `ChampionCtrl` compares the answer with it and
    // keeps other contests out of `main`.
    this.type = ChampionModel.ins().uiType = type;
    this.ui.comTopView.title = contestOf(type).name();
    this.ask();
  }

  /**
   * An arrow function, so that it keeps its `this` when it is handed to the head as `done`.
   */
  private readonly ask = () => ChampionCtrl.ins().sendChampionMain(this.type, FROM_ARENA);

  private showStage(body: champion.S2c_main_ui) {
    const { type } = this, { c_type, is_open, open_state: State, open_round: Round, bout_state: Bout, bout_time } = body;
    // Answers for all contests arrive here, also those that another window has asked for.
    if (c_type !== type) return;
    // `bout_time` is a span, while the stage wants a point in time: at server time 1000 with 60
    // seconds left, the end is 1060.
    this.ui.head.show({
      ...ChampionHelper.getStage(type, { Open: is_open === 1, State, Round, Bout, End: utilHooks.serverTime() + bout_time }),
      done: this.ask,
      ways: [
        { label: '排行', icon: 'ranking', go: () => Vopen('ChampionRankView', type) },
        { label: '奖励', icon: 'welfare', go: () => Vopen('ChampionRewardView', type), reds: REDS },
        { label: '记录', icon: 'book', go: () => Vopen('ChampionMyGuessListView', type, 0) },
      ],
    });
  }

  private showTop() {
    const { main } = ChampionModel.ins(), { labTop, listTop, noAct, labRank, labLeft, labRules } = this.ui, { type: Type } = this;
    // The signal may come while the model holds no main record yet.
    if (!main) return;
    const { Top3, Rank, LeftCnt } = main;
    // Always makes three rows. With two winners the third is undefined, which keeps its place in
    // the list. The contest is added to each row because the winners' records are passed on
    // without it.
    const rows = Array.from({ length: ON_TOP }, (_, i): TopRow | undefined => Top3[i] && { ...Top3[i], Type });
    labTop.text = Lang.CHAMPION_TOP3;
    listTop.visible = labTop.visible = Top3.length > 0;
    // The opposite of the line above: either the list or the empty notice is seen, never both.
    noAct.visible = !Top3.length;
    noAct.updateTime(Lang.CHAMPION_NO_TOP);
    listTop.rows.replaceAll(rows);
    // Rank 0 means that the player is not listed, and words take the place of the number.
    labRank.text = StringUtils.format(Lang.CHAMPION_TOP_RANK, Rank || Lang.NOT_LISTED);
    labLeft.text = StringUtils.format(Lang.CHAMPION_WORSHIP_LEFT, LeftCnt);
    // Only the local contest has rules of its own; the others share one text.
    labRules.text = Type === Contest.LOCAL ? Lang.CHAMPION_RULES : Lang.CCHAMPION_RULES;
  }
}
