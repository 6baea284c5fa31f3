import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Toast } from '../../../ui/toast/Toast';
import { FightUIView } from './FightUIView';

/** In the foreign land the way that the player has come says what can be skipped. */
const FOREIGN = [57, 58];

/** Around several battles that follow one another. */
export class QueueFightUIView extends FightUIView {
  private get isForeign(): boolean {
    return FOREIGN.includes(this._fightView.getFightType());
  }

  protected override checkBtnShipStatues(): void {
    super.checkBtnShipStatues();
    if (this.isForeign) Object.assign(this.ui.btnSkip, { visible: true, greyed: false });
  }

  protected override checkCanSkipFight(): boolean {
    if (!this.isForeign) return super.checkCanSkipFight();
    const [chapter, pass] = (call('FH.getSkipPass') as readonly [number, number] | undefined) ?? [0, 0];
    const { selChap = chapter, selPass = pass } = feature('ForeignModel') ?? {};
    if (chapter < selChap || (chapter === selChap && pass <= selPass)) return true;
    Toast.popTip(StringUtils.format(Lang.FOREIGN_SKIP_TIP, chapter, pass));
    return false;
  }
}
