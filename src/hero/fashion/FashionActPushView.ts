/*
 * Announces a skin on sale with a picture window built from the FashionSellData row of the push.
 * open stores the push and paints everything; without a row the window reports the number and
 * closes. Pictures that the row does not name fall back to names made from hero and fashion
 * number. jump leads on to where the skin is had, and close stores the player's tick.
 */
import type { FashionSellData } from '../../../build/types/tables';
import { type Group, type Parts, Tween } from '../../engine';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { full, onPicture } from '../../ui/kit/look';
import { FashionModel, type SalePush } from './FashionModel';

/**
 * Neither the group nor its children take touches, so paintings and effects laid over the window
 * do not catch taps.
 */
const place = { is: 'Group', touchable: false, childrenTouchable: false } as const;

const skin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1080, touchable: false, parts: {
      imgBg: { is: 'Picture', left: 40, top: 40, width: 640, height: 900 },
      imgMask: { is: 'Picture', left: 40, top: 40, width: 640, height: 900, touchable: false },
      gpBgEff: place,
      gpDB: { ...place, is: 'HeroPainting' },
      grpEff: place,
      imgTit: { is: 'Picture', midX: 0, top: 80 },
      imgFlag: { is: 'Badge', left: 56, top: 60, colour: 'red', text: '限定' },
      grpLimitTime: {
        is: 'Group', width: 480, height: 60, touchable: false, parts: {
          imgTimeBg: { is: 'Picture', ...full }, txtLimitTime: { is: 'Label', ...onPicture.note, midY: 0 },
        },
      },
      grpName: {
        is: 'Group', width: 480, height: 60, touchable: false, parts: {
          imgNameBg: { is: 'Picture', ...full }, txtName: { is: 'Label', ...onPicture.title, midX: 0, midY: 0 },
        },
      },
      btnJump: { is: 'GoldButton', midX: 0, bottom: 46, label: '前往获得' },
      btnClose: { is: 'CloseButton', right: 20, top: 20 },
      checkB: { is: 'InkCheck', midX: 0, bottom: -22, label: '不再提示' },
    },
  },
} satisfies Parts;

/** Where a custom text of the period begins. */
const INDENT = 40;

/** Announces a sale of a skin. */
export class FashionActPushView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * open sets it before painting; refreshView, jump and close all read it.
   */
  private push!: SalePush;

  override initUI(): void {
    super.initUI();
    const { gpDB, imgMask, btnJump } = this.ui;
    // The painting is cut to the shape of the mask, whose picture refreshView sets for each skin.
    gpDB.clip = imgMask;
    this.addTouchEvent(btnJump, this.jump);
  }

  override open(push: SalePush): void {
    super.open();
    this.push = push;
    this.refreshView();
  }

  override close(): void {
    super.close();
    const { grpEff, gpBgEff, checkB } = this.ui;
    // Only a set tick is stored, under a key made from the frame_id; an empty box writes nothing.
    if (checkB.selected) CommonUtils.saveCheckBState(FashionModel.ins().getKey(this.push.frame_id), true);
    for (const group of [grpEff, gpBgEff]) group.clear();
  }

  private refreshView() {
    const { ui, push: { frame_id } } = this, row = Conf.FashionSellData[frame_id];
    if (!row) {
      PHPReportAPI.ins().error(`不存在的时装弹框编号:${frame_id}`);
      // Everything below reads from the row, so the method has to end here.
      return this.closeSelf();
    }
    const { HeroNo: hero, FashionNo: fashion } = row.model, skinRow = Conf.FashionData[hero]?.[fashion];
    // For hero 1001 and fashion 2, art('bg') gives img_fashion_actpushbg_1001_2_png.
    const art = (part: string) => `img_fashion_actpush${part}_${hero}_${fashion}_png`;
    const named = (name: string | undefined, part: string) => (name ? `${name}_png` : art(part));
    // A skin without a row in FashionData counts as not limited, and the badge is hidden.
    ui.imgFlag.visible = !!skinRow?.IsLimit;
    // The row's own picture takes the place of the words, so the label is emptied.
    if (row.JumpBtnRes) Object.assign(ui.btnJump, { icon: `${row.JumpBtnRes}_png`, label: '' });
    ui.imgBg.source = art('bg');
    ui.imgMask.source = art('mask');
    ui.imgTimeBg.source = named(row.LimitTimeBg, 'timebg');
    ui.imgNameBg.source = named(row.NameBg, 'titlebg');
    [ui.grpLimitTime.x, ui.grpLimitTime.y] = row.LimitTimePos;
    [ui.grpName.x, ui.grpName.y] = row.TitleGrpPos;
    ui.txtName.runs = TextFlow(row.Title);
    if (skinRow?.NameTextColor) ui.txtName.colour = skinRow.NameTextColor;
    const [x, y] = row.ModelPos;
    ui.gpDB.scale = row.ModelScale;
    Object.assign(ui.gpDB, { x, y });
    ui.gpDB.show(hero, fashion);
    this.showPeriod(row);
    this.showEffects(row);
  }

  private showPeriod({ CstLimitTimeTxt, LimitTimeTxtColor }: FashionSellData) {
    const { txtLimitTime } = this.ui, { startTime, endTime } = this.push;
    // Parts of one digit get a leading zero: 3 becomes 03, while 12 stays. Only the start is
    // treated so; the end keeps the form its format gives it.
    const from = DateUtils.getFormatByTimeStamp(startTime, Stamp.DATE).split('.').map((part) => part.padStart(2, '0')).join('.');
    const period = `${from}-${DateUtils.getFormatByTimeStamp(endTime, Stamp.SHORT_DATE)}`;
    // One of left and midX is NaN in either case, so only the other places the label: a custom
    // text starts 40 from the left, the usual one is centred and italic.
    Object.assign(txtLimitTime, CstLimitTimeTxt ? { midX: NaN, left: INDENT, italic: false } : { left: NaN, midX: 0, italic: true });
    // A custom text goes through the same format call, so it can take in the period as well.
    txtLimitTime.runs = TextFlow(StringUtils.format(CstLimitTimeTxt ?? Lang.FASHION_PUSH_LIMIT_TIME_DESC, period));
    // The row's colour applies to the usual text only; a custom one is left as TextFlow makes it.
    if (!CstLimitTimeTxt && LimitTimeTxtColor) txtLimitTime.colour = LimitTimeTxtColor;
  }

  private showEffects({ model: { HeroNo, FashionNo }, TitleEff, TitileRes, BgEff = [], EffTitlePos }: FashionSellData) {
    const { grpEff, gpBgEff, imgTit } = this.ui;
    const own = ['light', 'title'].map((part) => `fashion_actpush${part}_${HeroNo}_${FashionNo}`);
    const play = (names: readonly string[], group: Group) => {
      // Emptied first, so that painting again does not pile effects on top of each other.
      group.clear();
      for (const name of names) createDB(name, ...EffTitlePos, group);
    };
    // A title effect wins over the title picture, so the picture is shown only if TitleEff is
    // missing.
    imgTit.source = !TitleEff && TitileRes ? `${TitileRes}_png` : null;
    // Three cases: the named effects; none if there is a title picture; else the skin's own two,
    // such as fashion_actpushlight_1001_2 and fashion_actpushtitle_1001_2.
    play(TitleEff ?? (TitileRes ? [] : own), grpEff);
    play(BgEff, gpBgEff);
    // Only the title group fades in; the background effects are there at once.
    Tween.of(grpEff).set({ alpha: 0 }).to({ alpha: 1 }, 300);
  }

  private jump() {
    const { WayId, ActiveId } = Conf.FashionSellData[this.push.frame_id]!;
    const way = WayId ? ItemGetWayHelper.getCnf(WayId) : undefined;
    // The window closes before the jump, so the target is not opened beneath it.
    this.closeSelf();
    // A way that is found goes before ActiveId; with neither, the button just closes the window.
    if (way) ItemGetWayJump.jumpFun(way);
    else if (ActiveId) Vmgr.jump2ViewById(ActiveId);
  }
}
