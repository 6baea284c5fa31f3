/*
 * The final chapter's window with a volcano scene and fight type 81.
 */
import { FateDuelFinalChaView, finalSkin } from './FateDuelFinalChaView';

export class FateDuelFinalChaView2 extends FateDuelFinalChaView {
  static override skin: object = finalSkin('ui2/bg/volcano_duel.jpg');
  protected override readonly fightType = 81;
}
