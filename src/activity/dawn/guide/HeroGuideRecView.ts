import type { ClientKinds, List, Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseView } from '../../../framework/view/BaseView';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { onPaper, rowBack } from '../../../ui/kit/look';

export const HEIGHT = 232;

/** The skin of a recommendation: what it is about, why, and the things in a row. */
export const recSkin = (rowClass: keyof ClientKinds, gap = 34) => ({
  self: { is: 'Self', left: 0, right: 0, height: HEIGHT },
  imgBack: rowBack,
  labTitle: { is: 'Label', ...onPaper.heading, size: 26, left: 22, top: 14 },
  labNote: { is: 'Label', ...onPaper.note, size: 20, left: 22, top: 50 },
  list: { is: 'List', rowClass, midX: 0, top: 88, reuse: false, row: { gap } },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, top: 130, text: '暂无推荐' },
}) as const satisfies Parts<'selected'>;

/** Something that is recommended for a hero. */
export abstract class HeroGuideRecView<T> extends BaseView<any> {
  /** Its place among the recommendations, from 1 on. */
  protected abstract readonly type: number;
  protected hero!: HeroItemInfo;

  protected abstract things(hero: HeroItemInfo): readonly T[];

  set data({ hero }: { readonly hero: HeroItemInfo }) {
    const { labTitle, labNote, list, labNone } = this.ui, things = this.things((this.hero = hero));
    labTitle.text = Lang.DAWN_GUIDE[this.type - 1] ?? '';
    labNote.text = Lang.DAWN_GUIDE_NOTE[this.type - 1] ?? '';
    (list as List<T>).rows.replaceAll([...things]);
    labNone.visible = !things.length;
  }
}
