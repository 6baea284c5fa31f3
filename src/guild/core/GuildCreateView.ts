/*
 * Collects name and emblem for a new guild, shows the price and sends the request. The name is cut
 * while it is typed and replaced by NameUtil when the box loses focus; create then checks that it
 * is not blank and, depending on the platform, has its words checked before sending. The price is
 * coloured by what the player owns and follows each change of his attributes. The window stays
 * open after sending.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { NameUtil } from '../../framework/util/NameUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildCtrl } from './GuildCtrl';

/** Where names are measured by width, they may be so long. */
const WIDEST = 12;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 884, parts: {
      boxName: { is: 'InputBox', midX: 0, top: 84, width: 440, height: 68, prompt: '请输入帮派名称' },
      picker: { is: 'GuildEmblemPicker', midX: 0, top: 172 },
      groupPrice: {
        is: 'Group', midX: 0, bottom: 118, row: { gap: 8, alignY: 'middle' }, parts: {
          imgMoney: { is: 'Picture', width: 40, height: 40 }, labPrice: { is: 'Label', ...onPaper.heading },
        },
      },
      btnCreate: { is: 'GoldButton', midX: 0, bottom: 30, label: '创 建' },
    },
  },
} satisfies Parts;

/** Founds a guild: its name, its emblem, and what it costs. */
export class GuildCreateView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_bnagpai_bplb_cjbp_ysz_png';

  override initUI(): void {
    super.initUI();
    const { boxName, btnCreate, imgMoney } = this.ui, { input } = boxName.ui;
    input.alignX = 'middle';
    // The limit is a width of 12 in region 1 and the configured name length elsewhere.
    boxName.limit = isWidth() ? WIDEST : Conf.ClubConfData.ClubNameLenMax;
    imgMoney.source = RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    // Cutting by width happens only in region 1; elsewhere the limit of the box alone holds.
    this.addEUIEvent(input, 'change', () => isWidth() && (boxName.text = StringUtils.cutOutString(boxName.text, WIDEST)));
    this.addEUIEvent(input, 'blur', () => (boxName.text = NameUtil.replaceName(boxName.text)));
    this.addTouchEvent(btnCreate, () => this.create());
    this.refreshOn(this.showPrice, ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  override open(): void {
    super.open();
    this.ui.picker.show();
  }

  private showPrice() {
    const { labPrice } = this.ui, { CreateCast } = Conf.ClubConfData;
    // Owning exactly the price is enough: with a price of 500, 500 is shown in green and 499 in
    // red. The colour only informs; create does not look at it.
    const isRich = RoleModel.ins().getAttrValue(RoleAttr.RealYuanBao) >= CreateCast;
    labPrice.text = `${CreateCast}`;
    labPrice.colour = isRich ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
  }

  private create() {
    const name = this.ui.boxName.text;
    // A name of nothing but spaces counts as empty and ends here with a message.
    if (!name.trim()) return Toast.popTip(Lang.GUILD_NAME_NOT_NULL);
    // Name and emblem are fixed at the tap. If the word check calls send later, it sends the name
    // that was checked, whatever the box holds by then.
    const { headId, headBtmId } = this.ui.picker, send = () => GuildCtrl.ins().sendCreateGuild(name, headId, headBtmId);
    // On these two platforms send is handed over as a callback, so the guild is requested only
    // when the check calls it.
    if (AppVars.isMiniGame) ChatHelper.checkWordMsg(name, send);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(name, send);
    else send();
  }
}

/**
 * Number makes a region given as the text 1 count like the number 1. It is asked anew at each use.
 */
const isWidth = () => Number(AppVars.regionNo) === 1;
