/*
 * Shows one fighter's head and name beside up to eight buff icons. Head and name are set once when
 * the row is built; refresh may be called again and again and reuses the icons that it has made.
 */
import { type Group, type Parts, Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { full, onInk } from '../../../ui/kit/look';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { FightBuffIcon } from './FightBuffIcon';

/** So many icons find room. */
const MOST = 8;

/**
 * Eight icons fill two lines of four: 4 × 50 + 3 × 6 = 218 wide and 2 × 46 + 6 = 98 high, which
 * fits beside the head.
 */
const skin = {
  self: { is: 'Self', width: 316, height: 118, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  imgHead: { is: 'Picture', left: 10, top: 10, width: 64, height: 64 },
  labName: { is: 'Label', ...onInk.note, size: 18, left: 2, width: 82, alignX: 'middle', bottom: 12 },
  gpBuffs: { is: 'Group', left: 86, top: 10, grid: { columns: 4, gap: 6 } },
  labNone: { is: 'Label', ...onInk.note, left: 92, midY: 0, text: '无状态' },
} satisfies Parts;

/** A fighter with all that is on him. */
export class FightBuffRow extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly icons: FightBuffIcon[] = [];

  constructor(private readonly entity: BaseEntity) {
    super();
  }

  protected override built(): void {
    const { _heroId, _fashionNo } = this.entity.info, { imgHead, labName } = this.ui;
    const row = Conf.HeroData[_heroId] ?? Conf.MonsterData[_heroId];
    imgHead.source = PathUtil.getAvatarSmallImgPath(row?.Icon ?? _heroId, _fashionNo);
    labName.text = row?.Name.slice(0, 4) ?? '';
  }

  /** Shows what is on him now. */
  refresh(): void {
    const { entity: { info, buff }, icons, ui: { gpBuffs, labNone } } = this;
    // The same buff id can come several times; it gets one icon, and the count goes on that. A
    // fallen fighter shows none.
    const ids = info._isDied ? [] : [...new Set(buff.getAllBuffId())].slice(0, MOST);
    while (icons.length < ids.length) icons.push((gpBuffs as Group).add(new FightBuffIcon()));
    icons.forEach((icon, i) => {
      // Spare icons are kept but hidden and take no place in the grid. After five buffs have
      // become three, icons 3 and 4 wait here for later use.
      icon.visible = icon.inLayout = i < ids.length;
      if (i < ids.length) icon.show(ids[i]!, buff.getBuffNumByID(ids[i]!), buff.getLeftTime(ids[i]!));
    });
    labNone.visible = !ids.length;
    this.greyed = info._isDied;
  }
}
