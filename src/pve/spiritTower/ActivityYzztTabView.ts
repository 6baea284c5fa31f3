/*
 * Draws the page that leads into the spirit tower: its dates, the boss of the next floor, the
 * floor reached, the place in the ranking, the attempts and a reward. Requests go out through
 * TowerYLCtrl; events of TowerYLModel and LimitActivateModel then make the page redraw itself from
 * what the models hold. The place comes with a reply of its own, so showRank is kept apart from
 * show. The button asks for new numbers first and opens the tower's window from the callback.
 */
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { TowerYLConst } from './TowerYLConst';
import { TowerYLCtrl } from './TowerYLCtrl';
import { TowerYLModel } from './TowerYLModel';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { LimitActivateModel } from '../../welfare/limited/LimitActivateModel';

const { ACTIVITY, LAST_DAYS } = TowerYLConst;
/**
 * Opens a coloured run in the markup that TextFlow reads; a later bar ends it. With 2 attempts of
 * 3, labCount gets "|C=0x55e52d&T=2|/3", so the 2 is green and "/3" keeps the label's own colour.
 */
const GREEN = '|C=0x55e52d&T=';

const line = { is: 'Label', ...onInk.body } as const;
/**
 * The states cn and en differ in the size of labStory, 24 or 20; onAdded picks the state. labRank
 * has no text here and gets its first one from showRank.
 */
const skin = {
  self: { is: 'Self', ...full },
  labName: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 26, text: '精灵塔' },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 88 },
  grpFigure: { is: 'Group', midX: 0, bottom: 580, scale: 1.7, touchable: false, childrenTouchable: false },
  grpStory: {
    is: 'Ink', left: 24, right: 24, bottom: 400, height: 150, alpha: 0.92, parts: {
      labStory: { is: 'Label', ...onInk.body, left: 24, right: 24, midY: 0, lineGap: 10, in: { cn: { size: 24 }, en: { size: 20 } } },
    },
  },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 20, height: 366, parts: {
      labFloor: { ...line, left: 24, top: 22 }, labRank: { ...line, right: 24, top: 22 },
      labCount: { ...line, left: 24, top: 64 }, labBuy: { ...line, right: 24, top: 64 },
      labPrize: { is: 'Label', ...onInk.note, left: 24, top: 116, text: '通关奖励' },
      listPrize: { is: 'List', rowClass: 'BasePropItem', left: 22, top: 150, row: { gap: 14 } },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 20, label: '进入精灵塔', width: 260 },
    },
  },
} satisfies Parts<'cn' | 'en'>;

/** Leads into the spirit tower: when it can be climbed, and how far the player is. */
export class ActivityYzztTabView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  private boss: BaseUIEntity | null = null;

  override onAdded(): void {
    const ctrl = TowerYLCtrl.ins(), model = TowerYLModel.ins(), activities = LimitActivateModel.ins();
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
    this.addTouchEvent(this.ui.btnGo, () => this.enter());
    // News of the floors, of the player's numbers and of bought attempts all lead to the same full
    // redraw.
    const news = [...model.on('REFRESH_TOWER_LIST', 'TOWER_SWEEP_BACK'), model.postSetMainUIInfo, model.postSetBuyBattleBack];
    this.refreshOn(this.show, ...news, ...activities.on('LIMIT_ACTIVE_UPDATE'));
    this.refreshOn(this.showRank, model.postSetRankListBack);
    // A fight in the tower's window may have changed the place, so the ranking is asked for again
    // when that window closes. The name is compared because Vmgr tells of other windows too.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => data.name === 'TowerViewYL' && ctrl.requestTowerRank());
    // A page left open over the change of day would go on showing old numbers, and at a new week
    // an old floor and place.
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  /**
   * Returns nothing: the replies reach the labels through the events bound in onAdded.
   */
  private ask() {
    TowerYLCtrl.ins().requestTowerRank();
    TowerYLCtrl.ins().requestMainUIInfo();
  }

  override show(): void {
    super.show();
    const { labFloor, labCount, labBuy, labTime, labStory, listPrize } = this.ui;
    const { pass_no, battle_cnt, buy_cnt } = TowerYLModel.ins().mainUIInfo;
    // Without an entry for the activity both times are 0, and labTime stays empty further down.
    const { start_time = 0, end_time = 0 } = LimitActivateModel.ins().getLimitActiveInfo(ACTIVITY) ?? {};
    const { FreeBattleCnt, ShowRewardNo } = Conf.SpiritTowerBaseData;
    // The second date lies LAST_DAYS before the end, as climbing stops earlier than the activity
    // does. LAST_DAYS must be in the same unit as end_time.
    const dates = [start_time, end_time - LAST_DAYS].map((at) => DateUtils.getFormatByTimeStamp(at, Stamp.SHORT_DATE));
    labFloor.runs = TextFlow(StringUtils.format(Lang.TOWER_FIGHT_CUR_LAYER, GREEN + pass_no));
    labCount.runs = TextFlow(StringUtils.format(Lang.TOWER_FIGHT_CHANCE_DESC, `${GREEN}${battle_cnt}|/${FreeBattleCnt}`));
    labBuy.runs = TextFlow(StringUtils.format(Lang.TOWER_BUY_COUNT_DESC, buy_cnt));
    labTime.text = end_time ? StringUtils.format(Lang.TOWER_LIMIT_TIME_DESC, ...dates) : '';
    this.showBoss();
    labStory.text = Lang.ACTIYZ_STORY_TIPS[1]!;
    // This reward is a fixed one from the base table and doesn't change with the floor, unlike the
    // prize in TowerViewYL.
    listPrize.rows.replaceAll(PropType.getFirstRewardList(ShowRewardNo));
  }

  /** Who waits on the next floor. */
  private showBoss() {
    // Goes from the current floor to its monsters, to the first of them and to its model. Where a
    // step finds nothing, dbName is undefined and the next line leaves the figure as it is.
    const model = TowerYLModel.ins(), { Modle_Q: dbName } = Conf.MonsterData[model.getMonsters(model.currTowerNum)?.first ?? 0] ?? {};
    // Each redraw comes through here; without the comparison the same boss would be built anew and
    // his animation would start over.
    if (!dbName || dbName === this.boss?.dbName) return;
    // The old figure must go first, or two bosses would stand in grpFigure.
    this.boss?.removeSelf();
    this.boss = createDB({ dbName, aniName: STAND }, 0, 0, this.ui.grpFigure);
  }

  private showRank() {
    const { myRankInfo } = TowerYLModel.ins();
    // Until a ranking has come, the label is left alone.
    if (!myRankInfo) return;
    const { rank } = myRankInfo;
    // A rank of 0 or less means no place: 3 becomes a green 3, 0 becomes the text NORANK.
    this.ui.labRank.runs = TextFlow(StringUtils.format(Lang.TOWER_FIGHT_CUR_RANK, rank > 0 ? GREEN + rank : Lang.NORANK));
  }

  /**
   * Opens the window inside the callback, so that it starts with the numbers just fetched.
   */
  private enter() {
    TowerYLCtrl.ins().requestMainUIInfo(() => {
      Vopen('TowerViewYL');
      FightCtrl.ins().returnFightView(TowerYLConst.FIGHT_TYPE);
    });
  }
}
