/*
 * Shows one scene picture per row; the row's data is a bare name, from which the jpg path is
 * built.
 */
import { type Parts, Row } from '../../engine';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 204, height: 442 },
  imgScene: { is: 'Picture', ...full },
} satisfies Parts;

/** A whole scene, made small. */
export class SceneCell extends Row<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    this.ui.imgScene.source = `ui2/bg/${this.data}.jpg`;
  }
}
