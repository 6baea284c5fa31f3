/*
 * Shows one of two things in the same place: the picture `imgHead` or the animation `dbHead`.
 * `refreshHead` and `refreshNameTitle` choose between them and end in `setImg` or `refreshDB`, and
 * each of these two puts away what the other shows. `dbHead` is null while a picture is shown, and
 * `setTitleItemY` relies on that to know which one to move.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../kit/look';

const skin = { self: { is: 'Self', width: 96, height: 96 }, imgHead: { is: 'Picture', ...full } } satisfies Parts;

/** The head of a player, or his title: a picture, or an animation where its name says so. */
export class BaseHeadCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  dbHead: BaseUIEntity | null = null;

  /** A name that begins with "DB" is that of an animation. */
  refreshHead(head: number | string, fashion = 0): void {
    if (`${head}`.startsWith('DB')) this.refreshDB(`${head}`);
    else this.setImg(PathUtil.getHeadImgPath(head as number, fashion));
    this.settle();
  }

  setDefaultImg(source: string): void {
    this.setImg(source);
  }

  /**
   * `fallback` is used only without a title. A title whose row has no `DBName`, or that has no
   * row, gets its numbered picture.
   */
  refreshNameTitle(title?: number | string, fallback?: string): void {
    const name = title ? Conf.NameTitleListCnf[Number(title)]?.DBName : '';
    if (name) {
      this.refreshDB(name);
      // `refreshDB` creates the animation at 0, 0, so a title has to be moved to the middle
      // afterwards.
      Object.assign(this.dbHead!, { x: this.width / 2, y: this.height / 2 });
    } else this.setImg(title || !fallback ? PathUtil.getNameTitleIconPath(title ?? '') : fallback);
  }

  /** Moves a title down from its middle. */
  setTitleItemY(offset = 0): void {
    const { dbHead } = this;
    if (!dbHead) this.ui.imgHead.midY = offset;
    else dbHead.y = offset ? dbHead.y + offset : this.height / 2;
  }

  setImg(source: string): void {
    this.removeDb();
    const { imgHead } = this.ui;
    imgHead.visible = imgHead.inLayout = true;
    imgHead.source = source;
  }

  refreshDB(name: string): void {
    const { imgHead } = this.ui;
    imgHead.visible = imgHead.inLayout = false;
    // An animation that is already there is given the new name, not replaced.
    if (this.dbHead) this.dbHead.refresh(name);
    else this.dbHead = createDB(name, 0, 0, this);
  }

  removeDbHead(): void {
    this.removeDb();
  }

  removeDb(): void {
    this.dbHead?.release();
    this.dbHead = null;
  }
}
