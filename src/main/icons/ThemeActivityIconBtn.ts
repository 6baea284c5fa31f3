import { feature } from '../../framework/event/features';
import { CommonIconBtn } from './CommonIconBtn';

/** Leads to the theme that runs. */
export class ThemeActivityIconBtn extends CommonIconBtn {
  /** The family of themes. */
  readonly actType: number = 1;

  get sceneType(): number | undefined {
    return feature('ThemeActivityModel')?.scene_type;
  }
}
