import type { Parts } from '../../engine';
import type { News } from '../../framework/view/Ties';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { full } from '../../ui/kit/look';
import { eventPage } from './eventPage';
import { ThemeActBase } from './ThemeActBase';
import type { ListRow } from './ThemeListRow';

const skin = eventPage({
  scroll: { is: 'ListBox', ...full, left: 20, right: 20, top: 16, bottom: 16, empty: '暂时没有内容', parts: {
    list: { is: 'List', rowClass: 'ThemeListRow', column: { gap: 12 } },
  } },
} satisfies Parts);

/** An activity that is a list of things to reach, to take or to exchange. */
export abstract class ThemeListPanel extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  /** What its data brings anew: events of the model, or marked methods. */
  protected abstract news(): News[];

  /** The rows as they stand now; none before the data is there. */
  protected abstract rows(): readonly ListRow[];

  /** A line about it, under its name. */
  protected words(): string {
    return '';
  }

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    this.refreshOn(this.refresh, ...this.news());
    const scene = GameSceneModel.ins();
    this.refreshOn(this.sentViewUiMsg, ...scene.on('EVENT_RECONNECT_SUCESS'), ...RoleModel.ins().on('CHONGZHI'));
  }

  private refresh() {
    this.ui.actImg.text = this.words();
    this.updateTime();
    this.fillList(this.ui.list, this.rows());
  }
}
