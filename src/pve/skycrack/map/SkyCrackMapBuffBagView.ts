/*
 * Shows the five places for treasures and, when the server offers some, lets the player put one
 * into a place or give the offer up. Opening asks for the suggestions and the box info; their
 * events run showBoxes, which switches between the plain bag and the choice. A choice goes out
 * through send, which locks the window until the model reports the result to chosen. The window
 * then closes if no offer is left, and otherwise stays for the next one.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { lockUntil } from '../../../framework/util/lockUntil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, onPaper, small } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';
import type { BoxPlace } from './SkyCrackBoxSlot';

const PLACES = [1, 2, 3, 4, 5];
const TAKE = 1;
const LEAVE = 0;

/**
 * In the state 'bag' the frame shrinks from 830 to 330, the offer is absent and the hint appears;
 * the empty state is the one with an offer.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 830, title: '森林宝物', in: { bag: { height: 330 } }, parts: {
      labOn: { is: 'Label', ...onPaper.strong, midX: 0, top: 84, text: '生效中的宝物' },
      listOn: { is: 'List', midX: 0, top: 126, rowClass: 'SkyCrackBoxSlot', row: { gap: 8 } },
      grpOffer: {
        is: 'Group', ...across, top: 284, bottom: 34, in: { bag: { absent: true } }, parts: {
          line: { is: 'Heading', top: 0, text: '选择一件宝物' },
          listOffer: { is: 'List', midX: 0, top: 46, rowClass: 'SkyCrackMapBuffRenderer', row: { gap: 8 } },
          buttons: { is: 'Group', midX: 0, bottom: 0, row: { gap: 16, alignY: 'middle' }, parts: {
            btnLeave: { is: 'GreyButton', ...small, label: '放 弃' },
            btnTake: { is: 'GoldButton', label: '放 入' },
            btnChange: { is: 'BlueButton', ...small },
          } },
        },
      },
      labHint: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 26, text: '点击宝物查看效果', visible: false, in: { bag: { visible: true } } },
    },
  },
} satisfies Parts<'bag'>;

/** The treasures that help in all battles of the period, and those that wait to be chosen from. */
export class SkyCrackMapBuffBagView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Holds the release of the lock while a choice is under way, and null otherwise.
   */
  private unlock: (() => void) | null = null;
  /**
   * Guards the button events of the offer, which are added once, with the first offer. Added on
   * each refresh, one tap would send several requests.
   */
  private hadOffer = false;

  override initUI(): void {
    super.initUI();
    const model = SkyCrackModel.ins(), ctrl = SkyCrackCtrl.ins();
    this.state = 'bag';
    // The listeners stand before the two requests at the end, so no answer can come too early for
    // them.
    this.refreshOn(this.showBoxes, model.postBoxInfo, model.skyCrackCatSuggestBox);
    this.observe(model.postSetBoxBuff, this.chosen);
    this.addTouchEvent(this.ui.listOn, () => this.placeTapped());
    ctrl.skyCrackCatSuggestBoxReq();
    ctrl.sendReqBoxInfo();
  }

  private get offer() {
    return SkyCrackModel.ins().boxBuffsInfo?.offer ?? [];
  }

  private showBoxes() {
    const { on = [], left_fre = 0 } = SkyCrackModel.ins().boxBuffsInfo ?? {}, { listOn } = this.ui, hasOffer = this.offer.length > 0;
    // Makes a row for each place, with box 0 for an empty one. If only place 2 holds box 7, the
    // boxes are 0, 7, 0, 0, 0.
    listOn.rows.replaceAll(PLACES.map((pos): BoxPlace => ({ pos, box_no: on.find((one) => one.pos === pos)?.box_no ?? 0 })));
    // The state is switched before the offer's parts are used, as they are absent in the bag.
    this.state = hasOffer ? '' : 'bag';
    if (!hasOffer) return;
    const { listOffer, btnChange, btnTake, btnLeave } = this.ui;
    if (!this.hadOffer) {
      this.hadOffer = true;
      this.addTouchEvent(btnTake, this.choose);
      this.addTouchEvent(btnLeave, () => this.send(LEAVE));
      this.addTouchEvent(btnChange, () => SkyCrackCtrl.ins().sendRefreshBoxBuffs());
    }
    listOffer.rows.replaceAll(this.offer);
    // A new offer starts with nothing chosen, so an earlier selection can't be sent for a
    // different treasure.
    listOffer.selectedIndex = -1;
    // Selects the first free place: with places 1 and 2 taken this is index 2, which is place 3.
    // If all are taken it is -1, and the player has to pick a place himself.
    listOn.selectedIndex = PLACES.findIndex((pos) => !on.some((one) => one.pos === pos));
    btnChange.label = StringUtils.format(Lang.CRACK_CHANGE_BOX, left_fre);
    // With no free change left the button still shows the 0 but can't be pressed.
    btnChange.enabled = left_fre > 0;
  }

  /** While there is nothing to choose, a place tells what is in it. */
  private placeTapped() {
    const { selectedItem } = this.ui.listOn, { on = [] } = SkyCrackModel.ins().boxBuffsInfo ?? {};
    // During an offer a tap only selects the place, so the tips stay closed; an empty place has
    // box 0 and opens nothing.
    if (!this.offer.length && selectedItem?.box_no) Vopen('SkyCrackBoxDescTips', on);
  }

  private choose() {
    const { listOffer, listOn } = this.ui;
    // The treasure is asked for before the place, so only one message shows when both are missing.
    if (!listOffer.selectedItem) Toast.popTip(Lang.CRACK_CHOOSE_BOX);
    else if (!listOn.selectedItem) Toast.popTip(Lang.CRACK_CHOOSE_PLACE);
    else this.send(TAKE);
  }

  private send(putInBuff: number) {
    const { listOffer, listOn } = this.ui, { box_no = 0 } = listOffer.selectedItem ?? {}, { pos = 0 } = listOn.selectedItem ?? {};
    this.unlock = lockUntil(this);
    // Giving up sends no box and no place, even if some are selected, because LEAVE is 0 and
    // counts as false.
    SkyCrackCtrl.ins().sendSetBoxBuff(putInBuff, putInBuff ? { box_no, pos } : undefined);
  }

  /** The choice is made; another one may follow. */
  private chosen() {
    // The result may also arrive without a lock from this window, hence the optional call.
    this.unlock?.();
    this.unlock = null;
    if (!this.offer.length) this.closeSelf();
  }
}
