/*
 * Shows one hero's god equipment, the bonuses of its suits and the buttons for dressing,
 * strengthening and melting. The hero comes with the page or from the model's selection, and his
 * record is fetched again at each refresh. The child equipList holds the worn pieces and knows
 * whether one press would put on or take off; the suit lines, the button's label and the red
 * points are read from it. It therefore has to be refreshed before them.
 */
import { Tween } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import { BAR } from '../../state/gradeSkin';
import { GodEquipHelp, type SuitEntry } from './GodEquipHelp';
import { GodEquipModel } from './GodEquipModel';
import { GodEquipSkin } from './GodEquipSkin';
import { suitBonuses } from './suits';

/** Where the red point of a hero lies that one press puts on something better. */
const ONE_PRESS = [5, 2] as const;

/** The last page of the hero window: his god equipment, and what its suits bring. */
export class GodEquipView extends BaseTabPane<typeof GodEquipSkin> {
  static override skin: object = GodEquipSkin;
  private hero: HeroItemInfo | null = null;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const { btnStreng, onePOBtn, btnResolve, equipList, bottomGroup } = this.ui;
    const [heroes, model] = [HeroModel.ins(), GodEquipModel.ins()];
    // Without a hero among the arguments the page keeps the one it showed before.
    this.hero = hero ?? this.hero;
    this.addTouchEvent(onePOBtn, () => equipList.onOnePOBtnHandler());
    this.addTouchEvent(btnStreng, this.strengthen);
    this.addTouchEvent(btnResolve, () => Vopen('GodEquipResolveView'));
    this.observe(heroes.setSelectHeroId, this.showHero);
    this.refreshOn(
      this.refreshView, BagModel.ins().postUpdateGodEquipItem, ...BagModel.ins().on('BAG_ALL_INFO_BACK'),
      ...heroes.on('HERO_EQUIP_CHANGE', 'HERO_PROP_CHANGE'),
    );
    this.refreshOn(this.showRed, heroes.postHeroTab, model.postTabStrength);
    equipList.playListTween();
    // Stops a slide that may still be running, so that two don't move the group at once. It then
    // rises 60 to its place while it fades in.
    Tween.stop(bottomGroup);
    Object.assign(bottomGroup, { alpha: 0.3, bottom: BAR - 60 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: BAR }, 300, 'sineOut');
  }

  private showHero(id: number) {
    // An id without a record leaves the present hero on show.
    this.hero = HeroModel.ins().heroInfo[id] ?? this.hero;
    this.refreshView();
    // Comes after refreshView, because the red points depend on the state and the pieces of
    // equipList.
    this.showRed();
  }

  private refreshView() {
    if (!this.hero) return;
    const hero = (this.hero = HeroModel.ins().heroInfo[this.hero.Id] ?? this.hero);
    const { equipList, scoreTitle, list, onePOBtn, labHint } = this.ui;
    const { SuitId = 0 } = Conf.XinghunSuitRec[hero.HeroNo] ?? {};
    // Shared with the windows opened from here, so it has to follow the hero on show.
    HeroModel.ins().currentHeroId = hero.Id;
    equipList.refreshEquipView(hero);
    scoreTitle.initView(hero);
    list.rows.replaceAll(this.suitLines(hero));
    onePOBtn.label = equipList.isPoState ? Lang.HERO_PUT_ON : Lang.HERO_TAKE_OFF;
    // A hero without a recommended suit has SuitId 0 and gets no hint.
    labHint.text = SuitId ? `推荐${StringUtils.format(Lang.XINGZUO_SUIT, GodEquipHelp.getSuitName(SuitId))}` : '';
  }

  /** What his suits bring; who wears nothing sees the suit that is best for him. */
  private suitLines({ HeroNo }: HeroItemInfo): SuitEntry[] {
    const { pieces } = this.ui.equipList;
    if (pieces.length) return GodEquipHelp.suitEntries(suitBonuses(pieces));
    // The first recommendation counts as the best; a hero without any gets an empty list.
    const [best] = Conf.XinghunSuitRec[HeroNo]?.RecArray ?? [];
    return best ? GodEquipHelp.getSuitAttrs(best) : [];
  }

  private showRed() {
    const { onePOBtn, btnStreng, equipList } = this.ui;
    const { Id = 0 } = this.hero ?? {};
    // Red only while the button would put something on; when it takes off, there is nothing to
    // announce.
    onePOBtn.red = equipList.isPoState && HeroModel.ins().getRedPoint(1, Id, ...ONE_PRESS);
    btnStreng.red = equipList.pieces.some((piece) => GodEquipModel.ins().getRedPoint(3, piece.Id));
  }

  /** First what can rise now. */
  private strengthen() {
    const { pieces } = this.ui.equipList;
    // If nothing can rise, the first worn piece is opened all the same. Only a hero who wears
    // nothing gets the message instead.
    const piece = pieces.find(({ Id }) => GodEquipModel.ins().getRedPoint(3, Id)) ?? pieces[0];
    if (piece) Vopen('GodEquipStrengView', piece);
    else Toast.popTip('请先穿戴圣装');
  }
}
