/*
 * Builds the main window of the relic force and redraws it from RelicModel. initUI ties three
 * redraws to the news they depend on: showSpirit for level, skill and cost, showFires for the two
 * suits and their slots, showBless for the learned skills. The level jetPowerLv decides what the
 * lower panel holds: at 0 the progress of waking, above 0 the blessings. A press on the grow
 * button sends a request through RelicCtrl and leaves the display alone; the redraw follows from
 * the model's news. open then starts the effects of the slots one after another.
 */
import { BagModel } from '../../../bag/BagModel';
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RoleModel } from '../../../role/RoleModel';
import { price } from '../../../ui/cost/price';
import { pressAndHold } from '../../../ui/kit/pressAndHold';
import { onInk, onPicture } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { gradeCost, suitStar, SUITS } from './fires';
import { eRelicForceRedType } from './forceRed';
import type { ForceSlot, RelicForceEquipItemView } from './RelicForceEquipItemView';

const suitLabel = { is: 'Label', ...onPicture.strong, top: 112, width: 160, alignX: 'middle' } as const;
const slots = { is: 'List', rowClass: 'RelicForceEquipItemView', top: 156, reuse: false, column: { gap: 12 } } as const;

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/relic_force.jpg' },
  imgGlow: { is: 'Picture', midX: 0, top: 180, width: 440, height: 440, source: 'kit/glow' },
  grpSpirit: { is: 'Group', midX: 0, top: 600, width: 0, height: 0, touchable: false, childrenTouchable: false },
  labSuit1: { ...suitLabel, left: 12 },
  listSlots1: { ...slots, left: 32 },
  labSuit2: { ...suitLabel, right: 12 },
  listSlots2: { ...slots, right: 32 },
  plate: { is: 'NamePlate', midX: 0, top: 622 },
  downGp: {
    is: 'Ink', left: 14, right: 14, bottom: 112, height: 440, touchable: true, parts: {
      imgSkill: { is: 'Picture', left: 22, top: 22, width: 76, height: 76 },
      labSkill: { is: 'Label', ...onInk.heading, left: 116, top: 20 },
      labDesc: { is: 'Label', ...onInk.body, size: 22, left: 116, top: 60, width: 400, lineGap: 4 },
      btnAttr: { is: 'InkButton', right: 20, top: 26, width: 130, height: 60, label: '属 性' },
      imgLine: { is: 'Picture', left: 20, right: 20, top: 130, height: 4, source: 'kit/line-ink' },
      grpBless: {
        is: 'Group', left: 20, right: 20, top: 150, height: 116, parts: {
          labBless: { is: 'Label', ...onInk.strong, left: 0, top: 0, text: '异火赐福' },
          btnBless: { is: 'InkButton', right: 0, top: 38, width: 84, height: 72, label: '全部' },
          listBless: { is: 'List', rowClass: 'RelicAddYHOpenSkillItem', left: 0, top: 38, reuse: false, row: { gap: 10 } },
        },
      },
      labWake: { is: 'Label', ...onInk.body, midX: 0, top: 164, text: '投入遗迹币，唤醒沉睡的器灵' },
      barWake: { is: 'Bar', midX: 0, top: 214, width: 460, colour: 'gold' },
      costs: { is: 'CostRows', midX: 0, bottom: 108 },
      labEnd: { is: 'Label', ...onInk.good, midX: 0, bottom: 56 },
      btnGrow: { is: 'GoldButton', midX: 0, bottom: 20 },
    },
  },
  comTopView: { is: 'TopStrip', title: '法宝器灵', moneys: [30, 0] },
  backBtn: { is: 'BackButton', left: 18, bottom: 14 },
} satisfies Parts;

const { Grow, Bless } = eRelicForceRedType;
const SPIRIT = 'qiling_huo';
const ONE_AFTER_OTHER = 90;
/** The skills that come with its level. */
const FIRST_SKILL = 99100021;
const SKILLS = 6;
const LEARNED_PLACES = 7;

/** The skill that a level has reached; the first one before that. */
function skillAt(grade: number): number {
  // Takes the last of the six numbers 99100021 to 99100026 whose unlock level is at or below the
  // grade, so the unlock levels must rise with the numbers. With unlocks at 1, 10 and 20 for the
  // first three and higher ones after them, grade 12 gives 99100022. A skill with no unlock level
  // in the table counts as 0 and thus as reached.
  const all = Array.from({ length: SKILLS }, (_, i) => FIRST_SKILL + i);
  return all.findLast((no) => (Conf.HeroSkillDes[no]?.SkillLv[0]?.SkillunLock ?? 0) <= grade) ?? FIRST_SKILL;
}

/** The relic force: the spirit of the magic wares with its level, the strange fires that it wears, and what it teaches. */
export class RelicForceMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.RELIC_BLESSING;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins(), { grpSpirit, btnAttr, btnBless, btnGrow, costs } = this.ui;
    costs.isDark = true;
    createDB(SPIRIT, 0, 0, grpSpirit);
    this.addTouchEvent(btnAttr, () => Vopen('Queen3AttrView', RelicHelp.getAttrList(true), Lang.RELIC_FORCE_ATTRS));
    this.addTouchEvent(btnBless, () => Vopen('RelicForceYHSkillView'));
    pressAndHold(btnGrow, () => this.grow());
    this.refreshOn(this.showSpirit, model.postMagicElfUI, model.postUnLock, model.postUpGrade, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // This list serves twice: showFires redraws on its events, and the loop further down asks for
    // the magic info again on the same ones.
    const fires = [model.postMagicElfUI, model.postWearSuc, model.postStrengSuc], bag = BagModel.ins();
    const others = [...bag.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), ...GameSceneModel.ins().on('SERVER_OPEN_DAY_SUC')];
    this.refreshOn(this.showFires, ...fires, ...others);
    this.refreshOn(this.showBless, model.pushMagicInfo);
    // Levels and suits give points.
    for (const news of [...fires, model.postUpGrade]) this.observe(news, () => RelicCtrl.ins().sendMagicInfo());
    // The skill of the new level is compared with that of the level before, so the window opens
    // just where another skill begins. If the second one unlocks at 10, news of grade 10 opens it
    // and grade 11 does not. This counts on levels coming one at a time.
    this.observe(model.postUpGrade, ({ grade }: { grade: number }) => {
      const skill = skillAt(grade);
      if (skill !== skillAt(grade - 1)) Vopen('RelicForceSkillUpView', skill, 0);
    });
    this.observeRedPoint(model.postForceGrow, btnGrow, Grow);
    this.observeRedPoint(model.postBless, btnBless, Bless);
    RelicCtrl.ins().sendMagicInfo();
  }

  override open(): void {
    super.open();
    const { listSlots1, listSlots2 } = this.ui;
    [listSlots1, listSlots2].forEach((list, side) => {
      list.settle();
      // The two columns take turns: the first row on the left gets 0, the first on the right 90,
      // then 180 and 270 for the second rows. A row that rowAt cannot give is skipped and leaves
      // the values of the others as they are.
      list.rows.items.forEach((_, i) => (list.rowAt(i) as RelicForceEquipItemView | null)?.showEff((2 * i + side) * ONE_AFTER_OTHER));
    });
  }

  private showSpirit() {
    const { plate, imgSkill, labSkill, labDesc, btnGrow, grpBless, labWake, barWake, costs, labEnd, grpSpirit, imgGlow } = this.ui;
    const { jetPowerLv: grade, unlockProgress } = RelicModel.ins(), { UnlockProgress, UnlockCost } = Conf.MagicElfBaseData;
    // Level 0 needs its own price, because gradeCost counts from level 1 and would take one
    // GradeCostMore off at 0. An undefined cost means the highest level is reached.
    const isAwake = grade > 0, cost = isAwake ? gradeCost(grade) : UnlockCost, skill = skillAt(grade), row = Conf.HeroSkillDes[skill]!;
    plate.text = isAwake ? StringUtils.format(Lang.RELIC_FORCE_LEVEL, grade) : Lang.RELIC_FORCE_ASLEEP;
    grpSpirit.greyed = !isAwake;
    // The blessings and the waking text with its bar lie on the same part of the panel, so their
    // visibility must stay opposite.
    imgGlow.visible = grpBless.visible = isAwake;
    labWake.visible = barWake.visible = !isAwake;
    barWake.max = UnlockProgress;
    barWake.value = unlockProgress;
    imgSkill.source = PathUtil.getSkillImgPath(row.SkillIcon);
    imgSkill.greyed = !isAwake;
    labSkill.text = row.SkillName;
    labDesc.text = row.SkillLv[0]?.SkillDepict ?? '';
    costs.show(cost === undefined ? [] : [price('jetpower', cost)]);
    // The test is for undefined and not for a falsy value: a cost of 0 would still leave the
    // button in place. At the highest level the costs are emptied, the button goes and labEnd
    // takes over.
    btnGrow.visible = cost !== undefined;
    btnGrow.label = isAwake ? Lang.RELIC_FORCE_RISE : Lang.RELIC_FORCE_WAKE;
    labEnd.text = cost === undefined ? Lang.RELIC_FORCE_MOST : '';
  }

  private showFires() {
    const { labSuit1, labSuit2, listSlots1, listSlots2 } = this.ui, { fires } = RelicModel.ins();
    // SUITS is [1, 2], so first goes with the left list and second with the right. Another order
    // there would put the stars beside the wrong suit name.
    const { SuitEffectName1, SuitEffectName2 } = Conf.MagicElfBaseData, [first, second] = SUITS.map((belong) => suitStar(fires, belong));
    listSlots1.rows.replaceAll(slotsOf(1));
    listSlots2.rows.replaceAll(slotsOf(2));
    labSuit1.text = suitText(SuitEffectName1, first);
    labSuit2.text = suitText(SuitEffectName2, second);
  }

  private showBless() {
    // Keeps the last seven learned skills and fills up with null for empty places, so the list has
    // seven rows at any time. Two learned skills give two entries and five nulls; nine give the
    // last seven and no null.
    const { magicList } = RelicModel.ins(), learned = magicList.slice(-LEARNED_PLACES).map((id) => ({ id }));
    this.ui.listBless.rows.replaceAll([...learned, ...Array<null>(LEARNED_PLACES - learned.length).fill(null)]);
  }

  private grow(): boolean {
    // Looks at the costs that showSpirit put in last, so those must match the current level. False
    // tells pressAndHold that nothing was sent; otherwise level 0 asks to unlock and a higher
    // level asks to upgrade.
    if (this.ui.costs.firstShort()) return false;
    if (RelicModel.ins().jetPowerLv) RelicCtrl.ins().sendUpGrade();
    else RelicCtrl.ins().sendUnLock();
    return true;
  }
}

/**
 * A suit of full size with no stars yields 0, which is still shown as a number. Only undefined,
 * for a suit that lacks a fire, leaves the bare name.
 */
const suitText = (name: string, star: number | undefined) => (star === undefined ? name : `${name}·${star}${Lang.YH_STAR}`);

/** The places of a suit, and what burns there. */
function slotsOf(suit: number): ForceSlot[] {
  const model = RelicModel.ins(), places = Object.entries(Conf.MagicElfBaseData.Slots).filter(([, { Belong }]) => Belong === suit);
  return places.map(([key, { SubKind }]) => {
    // The keys of Slots are strings while a worn entry has a numeric slot, hence the conversion
    // before the strict comparison. With nothing worn there the list is empty and EquipId stays
    // undefined, but the slot keeps its row.
    const Slot = Number(key), worn = model.magicEquip.filter(({ slot }) => slot === Slot);
    return { Slot, EquipType: SubKind, EquipId: worn[0]?.equip_id, EquipInfo: model.getTipEquip(worn)[0] };
  });
}
