import type { PropItemInfo } from '../../../records/PropItemInfo';
import type { AttrStep } from '../../../ui/attr/AttrStepRow';
import { RiseView } from '../../../ui/reward/RiseView';

/** An exclusive item has been activated, or has come a great step further. */
export class ExclusiveEquUpGradeSucView extends RiseView {
  /** The icon of the item, behind that of before where there was one. */
  override open(heads: readonly PropItemInfo[], words: string | undefined, steps: readonly AttrStep[]): void {
    super.open();
    const isNew = heads.length < 2;
    this.show({
      title: isNew ? 'img_jihuochenggong_ysz_png' : 'img_js_qianghuachenggong_ysz_png',
      after: heads.at(-1)!, steps,
      ...(!isNew && { before: heads[0]! }),
      ...(words && { skill: { name: '专属技能', words } }),
    });
  }
}
