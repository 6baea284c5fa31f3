/*
 * Draws the ships of the battlefield as a list, with the state of the event, the points and the
 * count that is left, and leads to the two line-ups. The window holds no data of its own: it reads
 * `info` of LegionLightWarModel and draws again on LIGHT_WAR_CHANGE. Requests go out through
 * LegionLightWarCtrl, and their answer comes back by way of the model.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK, DEFENCE } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { onPaper } from '../../ui/kit/look';
import { LegionLightWarArrayView } from './LegionLightWarArrayView';
import { LegionLightWarCtrl } from './LegionLightWarCtrl';
import { LegionLightWarHelper } from './LegionLightWarHelper';
import { LegionLightWarModel } from './LegionLightWarModel';

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/legion_deck.jpg' },
  comTopView: { is: 'TopStrip', title: '跨服战场', moneys: [46, 2] },
  grpHead: { is: 'Group', left: 0, right: 0, top: 84, height: 146, parts: { head: { is: 'ContestHead' } } },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 244, bottom: 118, hugs: true, parts: {
      labPoints: { is: 'Label', ...onPaper.strong, left: 34, top: 24 },
      labCount: { is: 'Label', ...onPaper.strong, right: 34, top: 24 },
      scroll: { is: 'ListBox', left: 20, right: 20, top: 64, bottom: 124, parts: { list: { is: 'List', rowClass: 'LegionShipItem', column: { gap: 12 } } } },
      btnAttack: { is: 'BlueButton', left: 70, bottom: 28, label: '进攻布阵' },
      btnDefence: { is: 'BlueButton', right: 70, bottom: 28, label: '防守布阵' },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** The battlefield of the servers: ships of other legions, and the own line-ups. */
export class LegionLightWarMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.LIGHT_WAR;

  override initUI(): void {
    super.initUI();
    const { btnAttack, btnDefence } = this.ui;
    this.setBtnHelp(Func.LIGHT_WAR);
    this.addTouchEvent(btnAttack, () => setTeams(ATTACK));
    this.addTouchEvent(btnDefence, () => setTeams(DEFENCE));
    this.refreshOn(this.showShips, ...LegionLightWarModel.ins().on('LIGHT_WAR_CHANGE'));
    // A new day only sends the question; the window is drawn again once the model has the answer
    // and raises its event.
    this.refreshOn(() => LegionLightWarCtrl.ins().sendShips(), ...GameSceneModel.ins().newDay);
  }

  private showShips() {
    const { info } = LegionLightWarModel.ins(), { head, labPoints, labCount, list, scroll } = this.ui;
    // Until the first answer is in the model there is nothing to draw, so the window stays as the
    // skin made it.
    if (!info) return;
    // The state is the index into both lists of words: 0 is closed, 1 is open. Title and countdown
    // words must therefore keep the same order in Lang.
    const { is_open, end_time: end, left_cnt, max_cnt, contribute, all_contribute, ships = [] } = info, state = is_open ? 1 : 0;
    // When the countdown has run out the state is stale, so the ships are asked for again.
    head.show({
      title: Lang.LEGION_SHIP_STATES[state]!, words: Lang.LEGION_SHIP_ENDS[state]!, end, done: () => LegionLightWarCtrl.ins().sendShips(),
    });
    labPoints.text = StringUtils.format(Lang.LEGION_SHIP_POINTS, contribute, all_contribute);
    labCount.text = StringUtils.format(Lang.LEGION_SHIP_COUNT, left_cnt, max_cnt);
    scroll.empty = Lang.LEGION_SHIP_NONE;
    // An answer without ships counts as an empty list, which also clears the rows of the answer
    // before.
    list.rows.replaceAll(ships);
  }
}

/** Asks for the teams of a side, which open to be saved. */
function setTeams(side: number) {
  const { fightTypes } = LegionLightWarHelper;
  // This flag is static and shared with LegionShipItem, which sets it to false before an attack.
  // Each way in has to set it before it calls FightCtrl, or the choice of the last one would still
  // hold.
  LegionLightWarArrayView.setArray = true;
  FightCtrl.ins().arrayGetMoreFormation(fightTypes, side, fightTypes[0]!);
}
