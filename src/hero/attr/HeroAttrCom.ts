/*
 * Shows a hero's level and three main attributes, and lets gains rise from their fields. setData
 * compares the hero with what was shown last, so a gain is seen when the same hero is set again
 * with higher values, not when another hero takes his place. Gains that follow each other closely
 * add up in one label per field. The button and the fields open the full list and the tips.
 */
import { type Group, Label, type Parts, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroAttrWin } from './HeroAttrWin';

/** The kind of tip that explains an attribute. */
const ATTRIBUTE = 4;
const GAP = 8;

/**
 * The children take no touches, so a tap on the icon or number counts for the field.
 */
const field = { is: 'Group', y: 62, width: 202, height: 54, touchable: true, childrenTouchable: false } as const;
const ground = { is: 'Picture', ...full, source: 'kit/slot' } as const;
const icon = { is: 'Picture', left: 12, midY: 0, width: 36, height: 36 } as const;
const number = { is: 'Label', ...onPaper.strong, right: 16, midY: 0 } as const;

const skin = {
  self: { is: 'Self', width: 642, height: 116 },
  grpLevel: {
    is: 'Group', x: 4, y: 4, row: { gap: 6, alignY: 'end' }, parts: {
      labWord: { is: 'Label', ...onPaper.body, in: { cn: { text: '等级' }, en: { text: 'Lv.' } } },
      labGrade: { is: 'Label', ...onPaper.title, size: 38, letterGap: 0, },
      labMaxGrade: { is: 'Label', ...onPaper.body, colour: onPaper.note.colour },
    },
  },
  attrBtn: { is: 'PaperButton', right: 0, top: -10, width: 126, height: 64, label: '属性' },
  grpHp: { ...field, x: 0, parts: { bgHp: ground, imgHp: { ...icon, source: 'icon_yingxiong_shengming_png' }, labHp: number } },
  grpAck: { ...field, x: 220, parts: { bgAck: ground, imgAck: { ...icon, source: 'icon_yingxiong_gonji_png' }, labAck: number } },
  grpDef: { ...field, x: 440, parts: { bgDef: ground, imgDef: { ...icon, source: 'icon_yingxiong_fangyu_png' }, labDef: number } },
} satisfies Parts<'cn' | 'en'>;

/** The level of a hero, the highest that he can reach now, and his three main attributes. */
export class HeroAttrCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private _data: HeroItemInfo | null = null;
  /** What it showed last. */
  private seen: Record<string, number> = {};
  /** What each field has won while that is to be seen. */
  private readonly won = new Map<Group, { label: Label; sum: number }>();

  /** `hideCap` leaves the highest level out. */
  setData(hero: HeroItemInfo | undefined, hideCap = false): void {
    if (!hero) return;
    // Kept even for a hero without a config, so that the attribute button still works for him.
    this._data = hero;
    if (!hero.config) return;
    const { labHp, labAck, labDef, labGrade } = this.ui;
    this.show(labHp, hero, 'MaxHp');
    this.show(labAck, hero, 'Ack');
    this.show(labDef, hero, 'Def');
    if (this.seen.Id === hero.Id && this.seen.Grade! < hero.Grade) pop(labGrade);
    this.setGrade(hero, hideCap);
    // Comes last, because the comparisons above need the old values.
    this.seen = { Id: hero.Id, Grade: hero.Grade, ...hero.attr };
  }

  setGrade(hero: HeroItemInfo, hideCap = false): void {
    const { labGrade, labMaxGrade } = this.ui;
    const { Grade, Rare, BackupGrade, config } = hero;
    const camp = config?.Camp ?? 0;
    // With a BackupGrade the cap comes from the hero's configured rank, otherwise from his present
    // one. An unknown rank gives /0.
    const row = BackupGrade ? HeroConfigsHelper.getUpRareCnf(config?.Rare ?? 0, camp) : Conf.HeroUpRare[Rare]?.[camp];
    labGrade.text = `${Grade}`;
    labMaxGrade.text = `/${row?.GradeMax ?? 0}`;
    // hideCap has no effect on a hero with a BackupGrade: his highest level is shown in any case.
    DisplayUtils.setVisibleAndLayout(labMaxGrade, !!BackupGrade || !hideCap);
  }

  private show(label: Label, { Id, attr }: HeroItemInfo, key: string) {
    const value = attr[key] ?? 0;
    // For the same hero 1000 and then 1250 gives 250. The first hero shown, or a different one,
    // gives 0 and nothing floats.
    const gain = this.seen.Id === Id ? value - (this.seen[key] ?? 0) : 0;
    label.text = CommonUtils.transNum(Math.floor(value));
    // A loss just changes the number, and off the stage no gain is shown.
    if (gain > 0 && this.stage) this.floatGain(label.parent!, gain);
  }

  /** What the hero has won rises from its field, and counts up while more comes. */
  private floatGain(field: Group, gain: number) {
    const { grpLevel, attrBtn } = this.ui;
    // Each field keeps its label for good, so later gains use it again.
    const won = this.won.get(field) ?? { label: this.add(Object.assign(new Label(), onPicture.good, { touchable: false })), sum: 0 };
    const { label } = won;
    this.won.set(field, won);
    // The label starts low only for a new sum. While an older gain is still seen, it goes on from
    // where it is: +50 and then +30 reads +80.
    if (!won.sum) label.y = field.y - 24;
    won.sum += gain;
    label.text = `+${CommonUtils.transNum(won.sum)}`;
    // Between the level and the button nothing else is written.
    label.x = Math.max(grpLevel.x + grpLevel.width + GAP, Math.min(field.x + field.width, attrBtn.x) - GAP - label.width);
    // The running tween must stop first, or its end would set the sum to 0 in the middle of the
    // new gain.
    Tween.stop(label);
    // The label may be half faded from the last time, so it becomes fully visible first. The sum
    // is cleared after the fade, and the next gain begins anew.
    Tween.of(label).set({ alpha: 1 }).to({ y: field.y - 36 }, 620, 'quartOut').to({ alpha: 0 }, 240).call(() => (won.sum = 0));
  }

  protected override addEvents(): void {
    const { attrBtn, grpHp, grpAck, grpDef } = this.ui;
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
    // The hero is read at the tap, so the latest one counts; before the first setData nothing
    // opens.
    this.addTouchEvent(attrBtn, () => this._data && HeroAttrWin.showView(this._data.attr, Lang.HERO_ATTR));
    for (const [group, key] of [[grpHp, 'MaxHp'], [grpAck, 'Ack'], [grpDef, 'Def']] as const) {
      this.addTouchEvent(group, ({ stageX: x, stageY: y }) => Vopen('PropItemTipsView', ATTRIBUTE, { x, y }, key, undefined, 2));
    }
  }
}

function pop(label: Label) {
  // A level that rises again during the jump starts it afresh from 12 above its place.
  Tween.stop(label);
  label.offsetY = -12;
  Tween.of(label).to({ offsetY: 0 }, 260, 'backOut');
}
