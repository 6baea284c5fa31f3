import { type Touch, Tween, type Ui, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { FashionHelper } from './FashionHelper';
import type { skinSale } from './skinSale';

const CALL = 0;
const FADE = 500;
const ENTER = 400;

/** Shows a skin that is for sale in the parts of `skinSale`. */
export class SkinDisplay {
  private hero = 0;
  private skin = 0;
  /** The skin is looked at alone. */
  private isAlone = false;
  private fading = false;
  private title: BaseUIEntity | null = null;
  private limit: BaseUIEntity | null = null;

  constructor(private readonly ui: Ui<ReturnType<typeof skinSale>>) {
    ui.comCloseTips.setDesc(Lang.CLOSE_EMPTY_TIPS2);
  }

  /** One that is shown already does not come in anew. */
  show(hero: number, skin: number): void {
    const { ui } = this, row = Conf.FashionData[hero]?.[skin];
    if (!row) return;
    ui.txtPoinit.text = StringUtils.format(Lang.FASHION_BOOK_ADD_POINT, row.CollectPoint ?? 0);
    ui.imgLimitBg.source = row.LimitBg ? `${row.LimitBg}_png` : `img_fashion_actlimitbg_${hero}_${skin}_png`;
    ui.txtName.runs = TextFlow(FashionHelper.getName(hero, skin));
    if (row.NameTextColor) ui.txtName.colour = row.NameTextColor;
    ui.imgNameBg.source = row.NameBg ? `${row.NameBg}_png` : `img_fashion_actpushtitlebg_${hero}_${skin}_png`;
    ui.imgLimit.visible = row.IsLimit === 1;
    ui.listAttr.rows.replaceAll(FashionHelper.getAttrs(hero, skin));
    if (hero !== this.hero || skin !== this.skin) this.enter(hero, skin);
  }

  /** Another skin comes in, with everything around it. */
  private enter(hero: number, skin: number) {
    const { grpTw, grpModel } = this.ui;
    Object.assign(this, { hero, skin });
    grpModel.show(hero, skin);
    this.showEffects(hero, skin);
    Tween.stop(grpTw);
    Tween.of(grpTw).set({ alpha: 0 }).to({ alpha: 1 }, ENTER, 'sineOut');
    SoundMgr.ins().stopHeroEffect();
    SoundMgr.ins().playCViewSound(CALL, hero, skin, grpTw);
  }

  private showEffects(hero: number, skin: number) {
    const { imgTit, grpTitleEff, grpLimit } = this.ui, { TitileRes, LimitEff } = Conf.FashionData[hero]![skin]!;
    imgTit.source = TitileRes ? `${TitileRes}_png` : null;
    grpTitleEff.visible = !TitileRes;
    if (!TitileRes) {
      const title = { dbName: `fashion_acttitle_${hero}_${skin}`, aniName: 'in', loopTime: 1, onLoop: () => this.title?.play('loop') };
      if (this.title) this.title.refresh(title);
      else this.title = createDB(title, 360, 720, grpTitleEff);
    }
    const limit = LimitEff ?? `fashion_actlimit_${hero}_${skin}`;
    if (this.limit) this.limit.refresh(limit);
    else this.limit = createDB(limit, 190, 70, grpLimit);
  }

  /** What else is to be known of it. */
  openStory(): void {
    Vopen('FashionStoryView', this.hero, this.skin);
  }

  tryOn(): void {
    Vopen('FashionTryPreView', this.hero, this.skin);
  }

  /** The skin alone, or all again, and these parts with it. Does nothing while that still changes; else answers whether it is alone. */
  toggle(...others: readonly Visual[]): boolean | undefined {
    if (this.fading) return undefined;
    const { grpContent, grpTitleEff, comCloseTips } = this.ui, isAlone = (this.isAlone = !this.isAlone);
    this.fading = true;
    grpContent.childrenTouchable = !isAlone;
    for (const part of [grpContent, grpTitleEff, ...others]) Tween.of(part).to({ alpha: isAlone ? 0 : 1 }, FADE, 'sineIn');
    Tween.of(comCloseTips).to({ alpha: isAlone ? 1 : 0 }, FADE, 'sineIn').call(() => (this.fading = false));
    return isAlone;
  }

  /** Does a tap there end it? */
  endsAloneAt({ hit }: Touch): boolean {
    return this.isAlone && hit === this.ui.grpContent;
  }

  /** Nothing plays any more, and all is there again for the next time. */
  close(): void {
    const { grpTw, grpContent, grpTitleEff, comCloseTips } = this.ui;
    SoundMgr.ins().stopHeroEffect();
    for (const part of [grpTw, grpContent, grpTitleEff, comCloseTips]) Tween.stop(part);
    for (const part of [grpTw, grpContent, grpTitleEff]) part.alpha = 1;
    comCloseTips.alpha = 0;
    grpContent.childrenTouchable = true;
    for (const effect of [this.title, this.limit]) effect?.removeSelf();
    this.ui.grpModel.hide();
    Object.assign(this, { title: null, limit: null, hero: 0, skin: 0, isAlone: false, fading: false });
  }
}
