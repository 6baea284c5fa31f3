import { Group, stage } from '../../../engine';
import { RES_DIR_FIGHT_MAP } from '../../../framework/util/resDirs';
import { StageUtils } from '../../../framework/view/StageUtils';
import { FightConst } from '../../sim/FightConst';
import { EndlessPicture } from './EndlessPicture';

/** The far scene goes so much slower than the field. */
const FAR = 1 / 3;
/** The far scene reaches up, and the ground down, as far as the longest screens do. */
const FAR_TOP = -120;
const NEAR_TOP = 420;

/** Where the field begins: it is laid out for one height, and stands in the middle of any screen, whatever the device covers of it. */
export const fieldTop = () => (stage.height - FightConst.STAGE_HEIGHT) / 2 - StageUtils.uiRoot.y;

/** The battlefield: a far scene, and the ground before it. */
export class FightBgView extends Group {
  private readonly far = this.add(new EndlessPicture());
  private readonly near = this.add(new EndlessPicture());

  constructor() {
    super();
    this.far.y = FAR_TOP;
    this.near.y = NEAR_TOP;
  }

  init(mapId: string): void {
    const folder = `${RES_DIR_FIGHT_MAP}map_${mapId}/`;
    this.far.show(`${folder}behind1.png`);
    this.near.show(`${folder}1.png`);
  }

  /** Follows the camera. */
  draw(cameraX: number): void {
    this.far.lookAt(cameraX * FAR);
    this.near.lookAt(cameraX);
  }
}
