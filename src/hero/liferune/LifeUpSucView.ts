/*
 * Celebrates the rise of a rune with its old and new icon, the steps of its attributes and its
 * skill. LifeRuneUpGradeView supplies the values, and RiseView draws them.
 */
import { PathUtil } from '../../framework/util/PathUtil';
import type { AttrStep } from '../../ui/attr/AttrStepRow';
import { RiseView } from '../../ui/reward/RiseView';
import type { RuneShow } from './LifeRuneHelper';

/** A life rune has come to its last level. */
export class LifeUpSucView extends RiseView {
  override open(before: RuneShow, after: RuneShow, words: string, steps: readonly AttrStep[]): void {
    super.open();
    // Two runes go in, so two paths come out; the type of an array cannot say so, hence the marks
    // below.
    const [from, to] = [before, after].map(({ ItemNo }) => PathUtil.getIconPath(ItemNo));
    this.show({
      title: 'img_js_qianghuachenggong_ysz_png', before: from!, after: to!, steps,
      skill: { name: `${after.name}　${after.Streng}级`, words, icon: to! },
    });
  }
}
