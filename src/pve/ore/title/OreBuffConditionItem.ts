/*
 * Renders one level of the guild bonus: two attributes, the gain in yield, and the members present
 * against those needed. The row's data is only the number of the level; everything else is looked
 * up by the player's tier in OreModel and the tables. How club_index compares with the level
 * decides the colours and the badge.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { onPaper } from '../../../ui/kit/look';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';
import { attrsOf, percent } from './titleOf';

const LARGE = 28;
const gain = { is: 'Label', ...onPaper.note, alignX: 'middle', lineGap: 6 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 184 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  grpGains: { is: 'Group', left: 24, top: 22, row: { gap: 44 }, parts: { labGain1: gain, labGain2: gain, labRate: gain } },
  flag: { is: 'Badge', right: 12, top: 12, width: 92 },
  line: { is: 'Divider', left: 16, right: 16, top: 112 },
  labNeed: { is: 'Label', ...onPaper.note, size: 20, left: 24, top: 132, maxWidth: 440, lineGap: 4 },
  labCount: { is: 'Label', ...onPaper.strong, right: 24, top: 134 },
} satisfies Parts;

/** A level of the guild's bonus: what it gives, and how far the guild is from it. */
export class OreBuffConditionItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labGain1, labGain2, labRate, flag, labNeed, labCount } = this.ui, { data: level } = this;
    const { tier_cnt = 1, club_index = 0, tierrolecnt = [] } = OreModel.ins().tierInfo ?? {}, isReached = club_index >= level;
    // Relies on the level being a key of the bonus table for the player's tier; OreBuffTipsView
    // builds its rows from those very keys.
    const { AddRate, AttrNo, StartCnt } = Conf.OreBattleBonuses[OreHelper.getOreTierCnf()[tier_cnt]!.BonusesNo]![level]!;
    const { NEW_COMMON_25: faint, NEW_COMMON_GREEN: green, NEW_COMMON_GRAY1: gray, NEW_COMMON_RED: red } = ColorUtil;
    // With a club_index of 2, level 1 is gray, level 2 green and level 3 faint.
    const colour = !isReached ? faint : club_index === level ? green : gray;
    const words = (name: string, value: string) => TextFlow(`${name}\n|S=${LARGE}&C=${colour}&T=+${value}|`);
    const attrs = AttrUtil.getAttrArr(attrsOf({ AttrNo }));
    // A level with fewer than two attributes empties the label left over, so a reused row keeps no
    // old text.
    [labGain1, labGain2].forEach((label, i) => (label.runs = attrs[i] ? words(attrs[i].attrName, attrs[i].attrValue) : []));
    labRate.runs = words(Lang.EFFICIENCY, percent(AddRate));
    labNeed.text = StringUtils.format(Lang.ORE_GUILD_CONDITION, StartCnt);
    // A tier that has no entry in the list counts as 0 members.
    const { role_cnt = 0 } = tierrolecnt.find((one) => one.tier_cnt === tier_cnt) ?? {};
    labCount.runs = TextFlow(`|C=${isReached ? green : red}&T=${role_cnt}|/${StartCnt}`);
    // With a club_index of 2, level 1 has no badge, level 2 the green one and level 3 the blue
    // one.
    flag.visible = !isReached || club_index === level;
    Object.assign(flag, isReached ? { text: '当前', colour: 'green' } : { text: '未激活', colour: 'blue' });
  }
}
