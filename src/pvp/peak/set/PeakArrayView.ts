/*
 * Adds a second list, of worn holy wares, to a view that arranges three teams, and a pair of tabs
 * to switch between it and the heroes. The base class keeps the teams and the selection; this
 * class reads them whenever the hero list is refreshed and derives the wares from them. Before the
 * base class makes its own checks, a line-up with an empty team is turned down.
 */
import { row, TabBar } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Toast } from '../../../ui/toast/Toast';
import { TrioArrayView } from '../../star/TrioArrayView';
import { PeakModel } from '../PeakModel';
import { PeakArraySQList } from './PeakArraySQList';
import { PeakArrayTypeTab } from './PeakArrayTypeTab';

const HEROES = 1;
const WARES = 2;

/** The three teams of the championship: all of them fight in each match. */
export class PeakArrayView extends TrioArrayView {
  private readonly wareList = new PeakArraySQList();
  private readonly types = new TabBar<number>();

  override initUI(): void {
    super.initUI();
    const { down, grpTeams } = this.ui, { wareList, types } = this;
    Object.assign(grpTeams, { midX: NaN, right: 16 });
    down.add(Object.assign(wareList, { left: 0, right: 0, top: 6, bottom: 120, visible: false }));
    down.add(Object.assign(types, { rowClass: PeakArrayTypeTab, arrange: row({ gap: 4 }), left: 16, top: -44 }));
    types.rows.replaceAll([HEROES, WARES]);
    // Set before the listener is added. The first state therefore comes from the layout itself:
    // heroes visible, wares hidden.
    types.selectedIndex = 0;
    this.addEUIEvent(types, 'selected', () => this.showType());
  }

  private showType() {
    const { scroller, btnOneDown, campTab } = this.ui, areHeroes = this.types.selectedIndex === 0;
    for (const part of [scroller, btnOneDown, campTab]) part.visible = areHeroes;
    this.wareList.visible = !areHeroes;
  }

  override refresHeroList(): void {
    super.refresHeroList();
    // The assisting hero of the selected team counts too. Without one the id is 0.
    const { SQMap } = PeakModel.ins(), heroes = [...this._curArray.map(({ id }) => id), this._queueAssistA[this._selTeamIdx]?.id ?? 0];
    // A hero without a ware yields an empty array, which `flatMap` drops, so the list has no gaps.
    const worn = heroes.flatMap((id) => BagModel.ins().getBagInfoById(SQMap[id] ?? 0) ?? []);
    this.wareList.ui.list.rows.replaceAll(worn.map(({ ItemNo, Rare, Streng }) => ({ ItemNo, Rare, Streng, isChoose: true })));
  }

  override checkArray(): boolean {
    // Finds only the first empty team. Index 2 is reported as team 3, and the checks of the base
    // class are reached when there is no empty team.
    const empty = this._queueTeamA.findIndex((team) => !team.length);
    if (empty < 0) return super.checkArray();
    Toast.popTip(StringUtils.format(Lang.QUEUE_ARRAY_NO_EMPTY, empty + 1));
    return false;
  }
}
