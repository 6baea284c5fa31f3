/*
 * Draws one tab of the rankings: the icon and name of its kind, the time of its activity and a red
 * point. The kind is the index into the looks, the activity types and the red points, so those
 * lists must keep the same order. New data redraws the whole tab, while an update from the
 * server's red points touches only the dot.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onInk } from '../../ui/kit/look';
import { OSLimitActTypes, OSRedNos } from '../rankKinds';
import { leftUntilTurn, rankLooks, shortWords, showRankTime } from './rankLooks';

/** A kind of ranking, and how its activity stands. */
export interface RankTab {
  rankType: number;
  status: number;
}

const skin = {
  self: { is: 'Self', width: 218, height: 150 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  icon: { is: 'Picture', midX: 0, top: 6, width: 66, height: 66 },
  labName: { is: 'Label', ...onInk.strong, colour: onInk.body.colour, midX: 0, top: 74, in: { selected: { colour: 0x5a2c0c } } },
  grpTime: {
    is: 'Ink', left: 10, right: 10, bottom: 8, height: 34, parts: { labTime: { is: 'Label', ...onInk.good, size: 20, midX: 0, midY: 0 } },
  },
  imgRed: { is: 'RedDot', right: 2, top: -4 },
} satisfies Parts<'selected'>;

/** Leads to a kind of ranking, and says how long it runs or when it begins. */
export class TowerRwRankTabItem extends BaseItemRender<RankTab, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { icon, labName, labTime } = this.ui, { rankType: kind } = this.data, type = OSLimitActTypes[kind]!;
    icon.source = `icon/funcicons/${rankLooks[kind]!.icon}.png`;
    labName.text = rankLooks[kind]!.name;
    // The colour depends on the time left until the activity's next turn, so it is a function that
    // showRankTime can call again later. The call below sets it for the first display.
    const colour = () => (labTime.colour = leftUntilTurn(type) > 0 ? onInk.good.colour : onInk.bad.colour);
    showRankTime(labTime, type, shortWords(), colour);
    colour();
    this.showRed();
  }

  private showRed() {
    // Kind 2 looks at red point 10917, for example.
    this.ui.imgRed.visible = RedPointModel.ins().getServerRP(OSRedNos[this.data.rankType]!);
  }
}
