import type { Fits, Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../kit/look';

const skin = {
  self: { is: 'Self', width: 100, height: 100 },
  imgIcon: { is: 'Picture', ...full },
} satisfies Parts;

/** The icon of a skill; what it shows is said by `getIcon`. */
export abstract class ComSkillItemBase<T = any, S extends Fits<S> = typeof skin> extends BaseItemRender<T, S> {
  static override skin: object = skin;

  protected abstract getIcon(): string;

  protected override dataChanged(): void {
    (this as unknown as ComSkillItemBase<T>).ui.imgIcon.source = this.getIcon();
  }
}
