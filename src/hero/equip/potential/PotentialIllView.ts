/*
 * Groups the potential items of the configuration by SubKind and shows one group at a time under a
 * tab. Opening the window works the groups out once; after that a tap on a tab only swaps which
 * group fills the list. The hero that is passed in decides nothing but the isBest marks.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { AttrUtil } from '../../../records/AttrUtil';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { across } from '../../../ui/kit/look';
import type { IllPiece } from './PotentialIllRow';
import type { TabEntry } from '../../../ui/tab/TabEntry';
import { PotentialTabBar } from './PotentialTabBar';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 880, title: '神通图鉴', parts: {
      bar: { is: 'ComPopTabBar', ...across, top: 84 },
      list: { is: 'List', ...across, top: 164, rowClass: 'PotentialIllRow', reuse: false, column: { gap: 10 } },
    },
  },
} satisfies Parts;

const rowOf = (no: number) => Conf.ItemData[no]!;

/** All potential there is, by type and rarity. */
export class PotentialIllView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /** Marks what suits the hero best. */
  override open(hero?: HeroItemInfo | null): void {
    super.open();
    // A hero number without a row in PotentialRec gives undefined here, which makes an empty Set,
    // so no piece is marked.
    const best = new Set(Conf.PotentialRec[hero?.HeroNo ?? 0]?.RecArray);
    const nos = Object.keys(Conf.ItemData).map(Number).filter((no) => rowOf(no).Kind === ItemKind.POTENTIAL);
    const types = [...new Set(nos.map((no) => rowOf(no).SubKind))].sort((a, b) => a - b);
    // The groups keep the order of types, so the index of a tab is also the index of its group.
    // filter returns a new array, so the sort in place leaves nos as it is.
    const pieces = types.map((type) => nos.filter((no) => rowOf(no).SubKind === type).sort((a, b) => rowOf(b).Rare - rowOf(a).Rare));
    const show = (index: number) => this.ui.list.rows.replaceAll(pieces[index]!.map((no): IllPiece => ({ no, isBest: best.has(no) })));
    // The first and therefore rarest piece stands for its type: its first attribute key gives the
    // tab both title and icon.
    const val = pieces.map(([no = 0]): TabEntry => {
      const [main = ''] = Object.keys(AttrUtil.getEquipAttrs(no));
      return { title: AttrUtil.getAttrName(main), icon: AttrUtil.getAttImgByKey(main) };
    });
    this.ui.bar.setData({ val, rendererCls: PotentialTabBar, callBack: ({ index }) => show(index) });
    show(0);
  }
}
