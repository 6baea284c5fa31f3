/*
 * Introduces one hero in a window: painting, name, description, skills and a button for a demo
 * battle. initUI binds the touches, and open fills the parts and keeps the two numbers that the
 * battle button reads later. A hero without a config row closes the window at once.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Pose } from '../../records/Pose';
import { skillsOf } from '../../hero/state/skillRules';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { across, glimpse, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Given to the skill tip as its level, whatever level the hero has.
 */
const ALL_LEVELS = 999;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1010, title: '英雄介绍', parts: {
      grpPicture: { is: 'Group', ...across, top: 70, height: 470, clip: 'box', parts: {
        view: glimpse('ui2/bg/harbour_evening.jpg', 600, 470),
        grpStand: { is: 'Group', midX: 0, top: 436, scale: 0.98, touchable: false, parts: { grpPaint: { is: 'HeroPainting' } } },
        namePlate: { is: 'NamePlate', midX: 0, bottom: 14 },
      } },
      labInfo: { is: 'Label', ...onPaper.body, ...across, top: 560, lineGap: 8 },
      heading: { is: 'Heading', ...across, top: 642, text: '英雄技能' },
      listSkill: { is: 'List', midX: 0, top: 702, rowClass: 'PlotSkillItem', row: { gap: 18 } },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 836, text: '剧情战斗中，这位英雄会与你并肩作战' },
      btnTry: { is: 'GoldButton', midX: 0, bottom: 34, label: '试 用' },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 40, visible: false },
} satisfies Parts;

/** The hero whom a story is about: who he is, what he can do, and a battle in which he shows it. */
export class PlotIntroduceView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private heroNo = 0;
  private fashionNo = 0;

  override initUI(): void {
    super.initUI();
    const { btnTry, listSkill } = this.ui;
    // Reads the fields at the tap, so opening again with another hero changes the battle too.
    this.addTouchEvent(btnTry, () => FightCtrl.ins().openFight(FightType.DEMO, this.heroNo, this.fashionNo));
    // The tip gets the number from the first level entry of the skill, or 0 where there is none.
    this.addTouchList(listSkill, ({ item }) => {
      Vopen('CmnSkillTip', { type: 1, lv: ALL_LEVELS, skillNo: item.skillConfig.SkillLv[0]?.SkillNo ?? 0 });
    });
  }

  override open({ HeroNo, FashionNo }: { HeroNo: number; FashionNo: number }): void {
    super.open();
    const { grpPaint, namePlate, labInfo, listSkill } = this.ui, hero = new HeroItemInfo(HeroNo), row = hero.config;
    // Leaves before the fields and parts are touched, so the numbers of an unknown hero are not
    // kept for the battle.
    if (!row) return this.closeSelf();
    this.heroNo = HeroNo;
    this.fashionNo = FashionNo;
    namePlate.text = row.Name;
    labInfo.text = row.Info;
    // Replaced as a whole, so the skills of an earlier hero don't stay.
    listSkill.rows.replaceAll(skillsOf(hero));
    grpPaint.show(HeroNo, FashionNo, Pose.CARD);
  }
}
