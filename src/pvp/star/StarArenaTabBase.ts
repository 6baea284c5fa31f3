/*
 * Gives the pages of the star arena's window their controllers and models. Each field holds what
 * ins() hands out, so the pages work on shared state: an answer that one page has asked for also
 * reaches another page that observes the same model.
 */
import { BagModel } from '../../bag/BagModel';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { Fits } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { StarArenaCtrl } from './StarArenaCtrl';
import { StarArenaModel } from './StarArenaModel';

/** A page of the star arena's window. */
export class StarArenaTabBase<S extends Fits<S> = any> extends BaseTabPane<S> {
  protected readonly ctrl = StarArenaCtrl.ins();
  protected readonly model = StarArenaModel.ins();
  protected readonly fightCtrl = FightCtrl.ins();
  protected readonly fightModel = FightModel.ins();
  protected readonly sceneModel = GameSceneModel.ins();
  protected readonly bagModel = BagModel.ins();
}
