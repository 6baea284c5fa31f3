import { FightUIView } from '../../../battle/view/hud/FightUIView';

/** On the map of adventures every battle can be skipped. */
export class MapAdvUIView extends FightUIView {
  protected override isCanSkipStyleBtn(): boolean {
    return true;
  }

  protected override checkCanSkipFight(): boolean {
    return true;
  }
}
