/*
 * Lets the player edit his declaration, three display settings and the voice he uses. Nothing is
 * changed locally first: each action sends a request, and the role's attributes, once updated, are
 * drawn by `showSettings`. The voices come separately from the server and are kept in `voices`, so
 * that the rows can be built again when one is deleted or another is chosen. `initUI` sets up the
 * listeners before it asks for the voices.
 */
import type { platform_war } from '../../../../build/types/messages';
import type { CheckBox, Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { utilHooks } from '../../../framework/util/utilHooks';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { ChatHelper } from '../../../social/chat/ChatHelper';
import { across, onPaper, small } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { Setting } from '../PeakCtrl';
import { PeakWinBase } from '../PeakWinBase';
import type { PeakVoice } from './PeakSetVoiceRender';

const RULES = 375;
const LEFT = 40;
const RIGHT = 350;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1100, title: '巅峰设置', parts: {
      btnHelp: { is: 'HelpButton', left: 26, top: 22 },
      titWords: { is: 'Heading', top: 84, text: '参赛宣言' },
      grpWords: {
        is: 'Inset', ...across, top: 132, height: 112, parts: {
          editInput: {
            is: 'TextInput', ...onPaper.body, left: 20, right: 182, top: 14, bottom: 14, lines: true, lineGap: 6, promptColour: 0x8d7558,
          },
          btnSave: { is: 'GoldButton', ...small, right: 16, midY: 0, label: '保存' },
        },
      },
      titShown: { is: 'Heading', top: 262, text: '显示设置' },
      cb1: { is: 'Check', left: LEFT, top: 302, width: 290, label: '只看自己的礼物' },
      cb2: { is: 'Check', left: RIGHT, top: 302, width: 270, label: '屏蔽弹幕' },
      cb3: { is: 'Check', left: LEFT, top: 362, width: 290, label: '屏蔽竞猜表情' },
      titVoice: { is: 'Heading', top: 440, text: '选手语音' },
      scroll: { is: 'ListBox', ...across, top: 488, bottom: 30, parts: {
        listVoice: { is: 'List', rowClass: 'PeakSetVoiceRender', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

const valueOf = (attr: number) => RoleModel.ins().getAttrValue(attr);

/** What the player says to others, with which voice he thanks, and what he does not want to see. */
export class PeakSetView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * The declaration as last taken from the attributes, not what stands in the input. It is
   * undefined at first, so even an empty declaration is written once.
   */
  private words: string | undefined;
  private voice = 0;
  private voices: readonly platform_war.VoiceInfo[] = [];

  override initUI(): void {
    super.initUI();
    const { editInput, btnSave, cb1, cb2, cb3 } = this.ui;
    this.setBtnHelp(RULES);
    editInput.prompt = Conf.LeagueChampionCnf.DefaultManifesto;
    this.addEUIEvent(editInput, 'change', () => this.limitWords());
    this.addTouchEvent(btnSave, () => this.save());
    this.bind(cb1, Setting.OWN_GIFTS);
    this.bind(cb2, Setting.NO_COMMENTS);
    this.bind(cb3, Setting.NO_FACES);
    this.observe(this.model.onVoiceInfo, ({ voice_info = [] }: Partial<platform_war.S2c_GetVoiceInfo>) => this.showVoices(voice_info));
    this.observe(this.model.pushDelVoice, ({ voice_no }: platform_war.C2s_DelVoiceInfo) => {
      // Works on the kept list, so a deleted voice turns inactive without asking the server for
      // all of them again.
      this.showVoices(this.voices.filter((voice) => voice.voice_no !== voice_no));
    });
    this.refreshOn(this.showSettings, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
    this.ctrl.sendGetVoice();
  }

  /** The box moves when the server has agreed. */
  private bind(box: CheckBox, setting: number) {
    this.addEUIEvent(box, 'change', () => {
      // The tap has already flipped the box, so this is the state the player wants. A tap on an
      // empty box gives true: the box is set back to false and 1 is sent, and the attribute update
      // ticks it later.
      const isOn = box.selected;
      box.selected = !isOn;
      this.ctrl.sendSet(setting, isOn ? 1 : 0);
    });
  }

  /** What the player types stays until his words have changed. */
  private showSettings() {
    const { cb1, cb2, cb3, editInput } = this.ui, words = `${valueOf(RoleAttr.PlatformActMsg) || ''}`;
    cb1.selected = !!valueOf(RoleAttr.PlatformGiftShield);
    cb2.selected = !!valueOf(RoleAttr.PlatformBulletShield);
    cb3.selected = !!valueOf(RoleAttr.ShieldWarEmo);
    // Compares with the last words from the server. If those are unchanged, say because only a box
    // was ticked, the input is left alone; otherwise it is overwritten.
    if (words !== this.words) this.words = editInput.text = words;
    // The rows are rebuilt only if the chosen voice differs from the one they were drawn with,
    // since other attributes come through here as well.
    if (this.voice !== valueOf(RoleAttr.PlatformVoiceNo)) this.showVoices(this.voices);
  }

  // His words

  private limitWords() {
    const { editInput } = this.ui, { text } = editInput, { ManifestoLength: most } = Conf.LeagueChampionCnf;
    const isLong = StringUtils.getStringLength(text) > most;
    // The measure of `getStringLength` need not be one per character, while `limit` is set in
    // characters. Once the text is too long, the limit becomes the number of characters that fit:
    // if 12 remain after the cut, it is 12. The spread counts a surrogate pair as one. A shorter
    // text gets the full limit back.
    editInput.limit = isLong ? [...StringUtils.cutOutString(text, most)].length : most;
  }

  private save() {
    const { text } = this.ui.editInput;
    // Blanks alone are refused before the filter is asked. `trim` serves this test only; the
    // filter gets the text as typed.
    if (!text.trim()) return Toast.popTip(Lang.PEAK_SET_TIP4);
    const checked = ChatHelper.checkChatText(text);
    if (!checked) Toast.popTip(Lang.CHAT_FILTER_WORD_TIPS);
    else if (checked.sendText) this.ctrl.sendSet(Setting.WORDS, 0, checked.sendText);
  }

  // His voice

  /** Those that he has come first. */
  private showVoices(voices: readonly platform_war.VoiceInfo[]) {
    const now = utilHooks.serverTime();
    this.voices = voices;
    this.voice = Number(valueOf(RoleAttr.PlatformVoiceNo)) || 0;
    const rows = Object.keys(Conf.PlatformWarVoice).map(Number).map((cfgNo): PeakVoice => {
      // An entry without an end time counts as 0, his for good. A voice missing from the list gets
      // -1, which is neither 0 nor later than now and so inactive, just like an end time that has
      // passed.
      const { end_time: endTime = 0 } = voices.find(({ voice_no }) => voice_no === cfgNo) ?? { end_time: -1 };
      return { cfgNo, endTime, active: !endTime || endTime > now, selected: cfgNo === this.voice };
    });
    // Active ones first, then by number: with 101 and 103 active, the order is 101, 103, 102, 104,
    // 105.
    this.ui.listVoice.rows.replaceAll(rows.sort((a, b) => Number(b.active) - Number(a.active) || a.cfgNo - b.cfgNo));
  }
}
