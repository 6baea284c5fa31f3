import type { Parts } from '../../../../engine';
import { Lang } from '../../../../framework/config/Lang';
import { AppVars } from '../../../../framework/util/AppVars';
import { EuiUtils } from '../../../../framework/util/EuiUtils';
import { NameUtil } from '../../../../framework/util/NameUtil';
import { StringUtils } from '../../../../framework/util/StringUtils';
import { WordFilter } from '../../../../framework/util/WordFilter';
import { BaseWin } from '../../../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../../../records/HeroItemInfo';
import { RoleAttr } from '../../../../role/RoleAttr';
import { RoleModel } from '../../../../role/RoleModel';
import { ChatHelper } from '../../../../social/chat/ChatHelper';
import { across, onPaper } from '../../../../ui/kit/look';
import { Toast } from '../../../../ui/toast/Toast';
import { round } from '../../../state/gradeSkin';
import { HeroDiscussCtrl } from './HeroDiscussCtrl';
import { HeroDiscussHelper } from './HeroDiscussHelper';
import { HeroDiscussModel } from './HeroDiscussModel';

/** So near to the end the older comments are asked for. */
const NEAR = 200;
const SCENE = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, title: '英雄评论', parts: {
      head: { is: 'AvatarItemView', left: 34, top: 88 },
      labHero: { is: 'Label', ...onPaper.heading, left: 156, top: 98 },
      labTitle: { is: 'Label', ...onPaper.note, left: 156, top: 144 },
      grpFavorite: {
        is: 'Group', right: 36, top: 104, row: { gap: 8, alignY: 'middle' }, parts: {
          labFavorites: { is: 'Label', ...onPaper.strong }, btnFavorite: { is: 'Button', skin: round('hero_round_favor_png') },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 204, bottom: 124, empty: '还没有人评论，来说第一句吧', parts: {
        list: { is: 'List', rowClass: 'CommentRow', column: { gap: 10 } },
      } },
      input: { is: 'InputBox', left: 30, right: 198, bottom: 36, height: 64 },
      btnSend: { is: 'GoldButton', right: 30, bottom: 36, width: 154, height: 64, label: '评 论' },
    },
  },
} satisfies Parts;

/** What players think of a hero. */
export class HeroDiscussView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnSend, btnFavorite, input, scroll } = this.ui, model = HeroDiscussModel.ins();
    input.prompt = Lang.DISCUSS_TIPS;
    input.limit = HeroDiscussHelper.getDataCnfs().Length;
    this.addTouchEvent(btnSend, this.send);
    this.addTouchEvent(btnFavorite, () => HeroDiscussCtrl.ins().setFavorite(!model.isFavorite));
    this.addEUIEvent(input.ui.input, 'blur', () => (input.text = NameUtil.replaceName(input.text)));
    this.addEUIEvent(scroll, 'scroll', this.readOn);
    this.refreshOn(this.showComments, model.postComments);
    this.refreshOn(this.showFavorite, model.postFavorite, model.postComments);
  }

  override open(hero: HeroItemInfo): void {
    super.open();
    const { head, labHero, labTitle, input, list } = this.ui;
    head.data = hero;
    labHero.text = hero.config?.Name ?? '';
    labTitle.text = hero.config?.HeroTitle ?? hero.config?.GachaFunction ?? '';
    input.text = '';
    list.scrollY = 0;
    HeroDiscussCtrl.ins().askHero(hero.HeroNo);
  }

  private showComments() {
    this.ui.list.rows.replaceAll(HeroDiscussModel.ins().comments);
  }

  private showFavorite() {
    const { labFavorites, btnFavorite } = this.ui, { favorites, isFavorite } = HeroDiscussModel.ins();
    labFavorites.text = `${favorites}`;
    btnFavorite.greyed = !isFavorite;
  }

  private readOn() {
    const { scroll, list } = this.ui;
    if (HeroDiscussModel.ins().hasMore && list.scrollY > EuiUtils.getScrollBottomPosition(scroll) - NEAR) HeroDiscussCtrl.ins().readOn();
  }

  private send() {
    const text = this.ui.input.text.trim(), { Grade } = HeroDiscussHelper.getDataCnfs();
    const pass = () => this.write(text);
    if (RoleModel.ins().getAttrValue<number>(RoleAttr.Grade) < Grade) Toast.popTip(StringUtils.format(Lang.DISCUSS_GRADE_NOT, Grade));
    else if (!text) Toast.popTip(Lang.MSG_NOT_NULL);
    else if (AppVars.isMiniGame) ChatHelper.checkWordMsg(text, pass, SCENE);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(text, pass);
    else pass();
  }

  private write(text: string) {
    if (WordFilter.ins().filterWord(text).hasDirty) return Toast.popTip(Lang.CHECK_WORD_TIPS);
    HeroDiscussCtrl.ins().write(text, () => {
      this.ui.input.text = '';
      this.ui.list.scrollY = 0;
    });
  }
}
