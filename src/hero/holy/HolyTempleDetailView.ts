/*
 * Lists the steps of one kind of work on a weapon, with what each brings and whether it is
 * reached. `open` picks the title, the weapon's field and the table from `pages`, then turns each
 * key of the weapon's table into a row.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { across } from '../../ui/kit/look';
import type { HolyStep } from './HolyDetailRow';
import { HoTemCnf, HolyWork } from './HoTemCnf';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 860, parts: {
      scroll: {
        is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
          list: { is: 'List', rowClass: 'HolyDetailRow', reuse: false, column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
    },
  },
} satisfies Parts;

/**
 * `key` is the field of the weapon that is compared with the keys of `table`, so both must count
 * in the same steps.
 */
const pages = {
  [HolyWork.STAR]: { title: '星级详情', key: 'Streng', table: 'PyxStrengData' },
  [HolyWork.REMOULD]: { title: '改造详情', key: 'Rare', table: 'PyxRemouldData' },
  [HolyWork.REFINE]: { title: '精炼详情', key: 'RefineGrade', table: 'PyxRefineData' },
} as const;

/** What a step adds by itself. */
function attrsAt(work: HolyWork, itemNo: number, step: number) {
  // Stars are worked out by `AttrUtil`; the other two read `Attrs` from their row, and a missing
  // row adds nothing.
  if (work === HolyWork.STAR) return AttrUtil.getEquipAttrs(itemNo, step);
  return (work === HolyWork.REMOULD ? Conf.PyxRemouldData : Conf.PyxRefineData)[itemNo]?.[step]?.Attrs ?? {};
}

/** All steps of one way to make a holy weapon better, and what each brings. */
export class HolyTempleDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(work: HolyWork, arm: BagItemInfo): void {
    super.open();
    const { title, key, table } = pages[work];
    // Keys are strings, so they become numbers before sorting. A weapon without a table gives an
    // empty list.
    const steps = Object.keys(Conf[table][arm.ItemNo] ?? {}).map(Number).sort((a, b) => a - b);
    this.setTitle(title);
    // With `Streng` 2, steps 1 and 2 are reached and 3 is not. A weapon with Id 0 is not owned, so
    // none of its steps count, whatever its rarity.
    this.ui.list.rows.replaceAll(steps.map((step): HolyStep => ({
      name: HoTemCnf.stepName(work, step),
      attrs: AttrUtil.getAttrArr(attrsAt(work, arm.ItemNo, step)),
      isReached: !!arm.Id && (arm[key] ?? 0) >= step,
      ...(work === HolyWork.REMOULD && { skill: HoTemCnf.skillOf({ ...arm, Rare: step }) }),
    })));
  }
}
