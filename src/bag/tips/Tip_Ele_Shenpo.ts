/*
 * Shows two rows for a piece of a soul disk: pictures of its kinds and its level with a plus sign.
 * All four pictures are built from the skin, and the constructor then shows or hides each one, so
 * the widget is filled once and has no later update.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { onInk } from '../../ui/kit/look';

const line = { gap: 10, alignY: 'middle' } as const;
// ys_ty_{0..4}_png
const type = (place: number) => ({ is: 'Picture', width: 40, height: 40, source: `ys_ty_${place}_png` }) as const;

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 8 } },
  grpTypes: {
    is: 'Group', row: line, parts: {
      labTypes: { is: 'Label', ...onInk.body },
      groupType: { is: 'Group', row: line, parts: { type1: type(1), type2: type(2), type3: type(3), type4: type(4) } },
    },
  },
  grpLv: { is: 'Group', row: line, parts: { labLv: { is: 'Label', ...onInk.body }, labLvNum: { is: 'Label', ...onInk.strong } } },
} satisfies Parts;

/** The kinds and the level of a piece of a soul disk. */
export class Tip_Ele_Shenpo extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ types, lv }: { types: readonly (number | string)[]; lv: number }) {
    super();
    const { labTypes, labLv, labLvNum, groupType } = this.ui;
    labTypes.text = Lang.SHENPO_TIPS1;
    labLv.text = Lang.SHENPO_TIPS2;
    labLvNum.text = `+${lv}`;
    const places = types.map((one) => call('UniverseModel.getEnumByType', one));
    // Places count from 1 while children count from 0. With places 1 and 3, the children at 0 and
    // 2 show, and the other two are hidden and take no room.
    for (let i = 0; i < groupType.count; i++) DisplayUtils.setVisibleAndLayout(groupType.at(i)!, places.includes(i + 1));
  }
}
