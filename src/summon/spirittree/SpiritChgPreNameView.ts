/*
 * Asks for a new name for one saved plan and sends it. The plan is given to open by its seq and
 * kept until the player saves. Saving trims the name, refuses an empty one and, on some platforms,
 * passes it through a word check before the request goes out and the window closes.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { NameUtil } from '../../framework/util/NameUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { colours, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';

/**
 * The limit of the input box, so longer names can't be typed.
 */
const LONGEST = 6;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: -60, width: 600, height: 340, parts: {
      labName: { is: 'Label', ...onPaper.body, left: 48, top: 124 },
      boxName: { is: 'InputBox', right: 48, top: 104, width: 380, height: 72, limit: LONGEST },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 34 },
      btnSave: { is: 'GoldButton', right: 50, bottom: 34 },
    },
  },
} satisfies Parts;

/** Gives a plan of spirits a name. */
export class SpiritChgPreNameView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  private seq = 0;

  override initUI(): void {
    super.initUI();
    const { labName, boxName, btnCancel, btnSave } = this.ui, { input } = boxName.ui;
    labName.text = Lang.SPIRIT_CHANGE_PRE_NAME;
    boxName.prompt = Lang.SPIRIT_CHANGE_PRE_NAME_TIPS;
    Object.assign(input, { alignX: 'middle', colour: colours.paper.strong });
    btnCancel.label = Lang.CANCEL;
    btnSave.label = Lang.SAVE;
    // The name is filtered as soon as the box loses focus, so the player sees the changed text in
    // the box.
    this.addEUIEvent(input, 'blur', () => (boxName.text = NameUtil.replaceName(boxName.text)));
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnSave, this.save);
  }

  override open(seq: number): void {
    super.open();
    this.seq = seq;
    // The old name isn't offered for editing; the box starts empty each time.
    this.ui.boxName.text = '';
  }

  private save() {
    // Name and seq are taken now, because the word check may call send later, when the box or the
    // field could hold something else.
    const name = this.ui.boxName.text.trim(), { seq } = this;
    const send = () => {
      SpiritTreeCtrl.ins().sendPresetName(seq, name);
      this.ui.boxName.text = '';
      this.closeSelf();
    };
    // Blanks alone are an empty name after trimming. The window stays open then, so the player can
    // try again.
    if (!name) Toast.popTip(Lang.SPIRIT_TREE_INPUT_ERROR);
    else if (AppVars.isMiniGame) ChatHelper.checkWordMsg(name, send);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(name, send);
    else send();
  }
}
