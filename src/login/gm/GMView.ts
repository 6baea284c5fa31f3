import { clamp, storage, type Touch } from '../../engine';
import { asText } from '../../framework/util/TextFlowMaker';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Toast } from '../../ui/toast/Toast';
import { GameCmd } from './GameCmd';
import { GMCtrl } from './GMCtrl';
import { GMViewSkin } from './GMViewSkin';

const STORED = 'gmCommands';
const KEPT = 20;

/** Takes the commands of developers: those with "@" are for the client, others for the server. */
export class GMView extends BaseEuiView<typeof GMViewSkin> {
  static override skin: object = GMViewSkin;

  constructor() {
    super(layers.UI_GUIDE);
    this.touchable = false;
  }

  override open(): void {
    this.addToParent();
    super.open();
    this.ui.list.rows.replaceAll(this.history);
  }

  protected override addEvents(): void {
    const { btnOpen, panel, btnSend, list } = this.ui;
    this.addTouchEvent(btnOpen, () => (panel.visible = !panel.visible));
    this.addEUIEvent(btnOpen, 'move', this.push);
    this.addTouchEvent(btnSend, () => this.run(this.ui.box.text.trim()));
    this.addTouchEvent(panel.ui.btnClose, () => this.hide());
    this.addTouchList<string>(list, ({ item }) => (this.ui.box.text = item));
  }

  hide(): void {
    this.ui.panel.visible = false;
  }

  /** How well its button can be seen. */
  showButton(alpha: number): void {
    this.ui.btnOpen.alpha = alpha;
  }

  /** The button lies over everything: a finger that leaves it pushes it out of the way. */
  private push(touch: Touch) {
    const { btnOpen } = this.ui;
    const [x, y] = [btnOpen.width / 2, btnOpen.height / 2];
    const middle = btnOpen.toStage(x, y);
    const beyond = (far: number, half: number) => far - clamp(far, -half, half);
    const [right, down] = [beyond(touch.stageX - middle.x, x), beyond(touch.stageY - middle.y, y)];
    if ((right || down) && touch.claim(btnOpen)) {
      Object.assign(btnOpen, { left: NaN, bottom: NaN, x: btnOpen.x + right, y: btnOpen.y + down });
    }
  }

  private run(text: string) {
    if (!text) return;
    this.keep(text);
    if (!GameCmd.catchCmd(text)) GMCtrl.ins().command(text, (answer) => Toast.popTip(asText(answer)));
  }

  private keep(text: string) {
    const commands = [text, ...this.history.filter((other) => other !== text)].slice(0, KEPT);
    storage.write(STORED, JSON.stringify(commands));
    this.ui.list.rows.replaceAll(commands);
  }

  private get history(): string[] {
    try {
      return JSON.parse(storage.read(STORED) ?? '[]') as string[];
    } catch {
      return [];
    }
  }
}
