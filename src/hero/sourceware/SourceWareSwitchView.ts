/*
 * Offers the wares that can give way to, or trade with, the one whose number open receives. open
 * works out the candidates and which buttons show; choose keeps the picked row and, for an awake
 * ware, asks for a preview. The answer reaches showPower through postPowerChange and enables the
 * exchange button. The fields ware and other carry the pair from step to step until a button
 * closes the window and sends the request.
 */
import type { source_ware } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { ErrorMessage } from '../../framework/config/ErrorMessage';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, colours, onPaper } from '../../ui/kit/look';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';
import { isAwake, isInUse, type Ware } from './SourceWares';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 860, title: '更换武魂', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 84 },
      scroll: {
        is: 'ListBox', ...across, top: 126, bottom: 190, parts: {
          list: { is: 'List', rowClass: 'SourceWareRow', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
      labPower: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 140 },
      btnGo: { is: 'BlueButton', midX: -140, bottom: 34, label: '替 换' },
      btnChange: { is: 'GoldButton', midX: 140, bottom: 34, label: '互 换' },
    },
  },
} satisfies Parts;

/** There is no room for a ware: the player chooses which one goes for it, or changes all that the two carry. */
export class SourceWareSwitchView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private ware: Ware | undefined;
  private other: Ware | undefined;

  override initUI(): void {
    super.initUI();
    const { list, btnGo, btnChange } = this.ui;
    this.addTouchList(list, ({ item }) => this.choose(item));
    this.addTouchEvent(btnGo, this.replace);
    this.addTouchEvent(btnChange, this.change);
    this.observe(SourceWareModel.ins().postPowerChange, this.showPower);
  }

  override open(s_source_no: number): void {
    super.open();
    const { list, labHint, btnGo, btnChange } = this.ui, model = SourceWareModel.ins();
    const ware = (this.ware = model.getOneSourceBySNo(s_source_no)!);
    // An awake ware can trade with what getSwitchList gives, while a sleeping one needs another to
    // fall asleep for it, so its candidates are the wares that are awake.
    const others = isAwake(ware) ? model.getSwitchList(s_source_no) : model.getSourceList(true).filter(isAwake);
    const name = model.getSourceName(s_source_no);
    btnGo.visible = !isInUse(ware);
    btnChange.visible = isAwake(ware);
    // Two buttons stand at -140 and 140 when the ware is awake but not in use. A sleeping ware has
    // only btnGo and one in use only btnChange, and the single button moves to 0.
    btnGo.midX = isAwake(ware) ? -140 : 0;
    btnChange.midX = isInUse(ware) ? 0 : 140;
    labHint.text = isAwake(ware) ? `互换：${name}与所选武魂交换芯片、英雄和使用状态` : `可激活的武魂已达上限，所选武魂将沉睡`;
    list.rows.replaceAll(others);
    list.selectedIndex = 0;
    // Choosing the first row here as well keeps the field other and the preview in step with the
    // highlighted row. With no candidates other becomes undefined and no preview is asked for.
    this.choose(others[0]);
  }

  private choose(other: Ware | undefined) {
    const { ware } = this, { labPower, btnChange } = this.ui;
    this.other = other;
    labPower.text = '';
    // The exchange stays shut until a preview for this very pair has come, so each new choice
    // shuts it again.
    btnChange.enabled = false;
    if (!ware || !other || !isAwake(ware)) return;
    SourceWareCtrl.ins().sendPreview(ware.s_source_no, other.s_source_no, (code) => {
      // The player may have picked another row before the answer comes, and a message about the
      // earlier one must not appear under the new one.
      if (this.other === other) labPower.text = ErrorMessage[code] ?? '';
    });
  }

  /** Only what the two would be that are shown now. */
  private showPower({ s_source_no, old, before, after }: source_ware.S2c_preview) {
    if (s_source_no !== this.ware?.s_source_no || old !== this.other?.s_source_no) return;
    const { labPower, btnChange } = this.ui;
    // Equal power counts as good: 500 → 500 is drawn in the good colour, 500 → 400 in the bad one.
    const { good, bad } = colours.paper, words = `互换后英雄战力 ${CommonUtils.transNum(before)} → `;
    // Without heroes they have no power to compare.
    if (before || after) labPower.runs = TextFlow(`${words}|C=${after < before ? bad : good}&T=${CommonUtils.transNum(after)}|`);
    btnChange.enabled = true;
  }

  private replace() {
    // The pair is read before closeSelf, so the request does not depend on what closing does to
    // the window.
    const { ware, other } = this, ctrl = SourceWareCtrl.ins();
    this.closeSelf();
    if (!ware || !other) return;
    if (isAwake(ware)) ctrl.sendUse(ware.s_source_no, other.s_source_no);
    else ctrl.sendActivate(ware.s_source_no, other.s_source_no);
  }

  private change() {
    const { ware, other } = this;
    this.closeSelf();
    if (ware && other) SourceWareCtrl.ins().sendChange(ware.s_source_no, other.s_source_no);
  }
}
