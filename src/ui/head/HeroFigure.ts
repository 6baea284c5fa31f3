import { Group } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { RoleHelper } from '../../role/RoleHelper';

const OF_BATTLES = 1;

const monster = (no: number) => ({ Modle: Conf.MonsterData[no]?.Modle, Qmod: Conf.MonsterData[no]?.Modle_Q });

/** The figure by which a player is known, on its feet. It only changes when he has another one. */
export class HeroFigure extends Group {
  private figure: BaseUIEntity | null = null;

  /** `image` is his adventure image, such as "1001_s2", or the number of a monster; `isLarge` wants the figure of battles. */
  show(image: string, isLarge = false): void {
    const [no, fashion] = RoleHelper.getAdVentureImage(image), { Modle = '', Qmod = '' } = Conf.HeroData[no] ?? monster(no);
    const model = isLarge ? Modle : Qmod, dbName = model && fashion ? `${model}_s${fashion}` : model;
    if (dbName === (this.figure?.dbName ?? '')) return;
    this.figure?.release();
    this.figure = dbName ? createDB({ dbName, aniName: STAND, ...(isLarge && { dbType: OF_BATTLES }) }, 0, 0, this) : null;
  }
}
