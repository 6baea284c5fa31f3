/*
 * Draws one ship as a row with its flag, its name and three parts, and starts the fight against
 * the part that is tapped. The data of the row fills the parts by their `equipId`; a tap goes the
 * other way, from the number of the part to `aim`. There the tap is checked against the ship and
 * the model, and only then is the target stored and the fight opened.
 */
import type { legionwar } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { LegionLightWarArrayView } from './LegionLightWarArrayView';
import { LegionLightWarHelper } from './LegionLightWarHelper';
import { LegionLightWarModel } from './LegionLightWarModel';
import type { LegionShipPart } from './LegionShipPart';

const PARTS = [1, 2, 3] as const;
const NAME = { size: 24, width: 190 };
/**
 * Places the parts from the right edge: part 3 at 16, part 2 at 154, part 1 at 292. A part is 128
 * wide, so a step of 138 leaves a gap of 10.
 */
const part = (no: number) => ({ is: 'LegionShipPart', right: 16 + 138 * (3 - no), midY: 0 }) as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 212 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgShip: { is: 'Picture', left: 16, top: 26, width: 196, height: 132, source: 'login/ship.png' },
  flag: { is: 'LegionFlagItem', left: 12, top: 12, scale: 0.46 },
  labName: { is: 'Label', ...onPaper.strong, left: 16, width: 196, alignX: 'middle', bottom: 18 },
  part1: part(1), part2: part(2), part3: part(3),
} satisfies Parts;

/** A ship of another legion. A tap on one of its parts leads to the line-up against it. */
export class LegionShipItem extends BaseItemRender<legionwar.Ship, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The handler keeps just the number of the part. The ship is read from `this.data` at the tap,
    // so it is the one the row shows then.
    for (const no of PARTS) this.addTouchEvent(this.part<LegionShipPart>(`part${no}`)!, () => this.aim(no));
  }

  protected override dataChanged(): void {
    const { flag, labName } = this.ui, { name, icon, flag: cloth, equips = [] } = this.data;
    flag.setFlagHead(icon, cloth);
    labName.text = name;
    fitWords(labName, NAME.size, NAME.width);
    // The names `part1` to `part3` in the skin must match the ids; an id without such a part is
    // passed over.
    for (const equip of equips) this.part<LegionShipPart>(`part${equip.equipId}`)?.show(equip);
  }

  private aim(devId: number) {
    const { shipId, equips = [] } = this.data, model = LegionLightWarModel.ins(), { is_open, left_cnt = 0 } = model.info ?? {};
    // Without an answer in the model `is_open` is undefined, and the battlefield counts as closed.
    if (!is_open) return Toast.popTip(Lang.LEGION_LIGHT_WAR_TIP48);
    // A part that the ship doesn't have is treated like one with no `hp` left.
    if (!equips.find(({ equipId }) => equipId === devId)?.hp) return Toast.popTip(Lang.LEGION_SHIP_GONE);
    if (!left_cnt) return Toast.popTip(Lang.LEGION_SHIP_NO_CNT);
    // Written after all the checks, so a refused tap leaves the former target in the model.
    Object.assign(model, { shipId, devId });
    LegionLightWarArrayView.setArray = false;
    FightCtrl.ins().openFight(LegionLightWarHelper.fightTypes[0]!, {}, shipId, devId);
  }
}
