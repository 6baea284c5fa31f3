/*
 * Shows one holder of a pillar: head, name with server, power, guild and the area he is in.
 * Everything is set anew in dataChanged, colours and visibility included, so nothing of an earlier
 * player remains when the row gets another one. The player himself and the members of his guild
 * are told apart by colour.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText, TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rankOnPaper, rowBack } from '../../../ui/kit/look';
import { OreHelper } from '../OreHelper';
import { showHead } from '../showHead';

/** Somebody with a pillar in the tier that is looked at. */
export interface TierRole extends ore_battle.Holder {
  /**
   * Added by OreTierRoleView to each player it lists, because the row needs it to name the place.
   */
  tier: number;
}

/**
 * The widest a name may be before it has to be fitted.
 */
const NAME = 280;
const OWN = rankOnPaper[2];

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  grpWho: { is: 'Group', left: 120, midY: 0, column: { gap: 6 }, parts: {
    labName: { is: 'Label', ...onPaper.strong },
    labPower: { is: 'Label', ...onPaper.note, size: 20 },
    labGuild: { is: 'Label', ...onPaper.note, size: 20 },
  } },
  labArea: { is: 'Label', ...onPaper.strong, size: 22, right: 20, midY: 0 },
} satisfies Parts;

/** Who holds a pillar of a tier, and in which area. */
export class OreTierRoleItem extends BaseItemRender<TierRole, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { comHead, labName, labPower, labGuild, labArea } = this.ui, { data } = this;
    const { NEW_COMMON_DARK: dark, NEW_COMMON_GREEN: green, NEW_COMMON_GRAY1: gray } = ColorUtil;
    showHead(comHead, data);
    labName.text = RoleHelper.serAndName(data.server_name, data.name);
    labName.colour = RoleModel.checkSelfUid(data.uid) ? OWN : dark;
    // Comes after the text, since the fit depends on the words. It is given the style's own size,
    // not the label's present one, which a longer name may have reduced.
    fitWords(labName, onPaper.strong.size, NAME);
    labPower.text = Lang.SCORE + CommonUtils.transNum(data.score);
    // The guild's name goes into a styled piece bounded by '|', so it passes through asText first.
    // The piece has its own dark colour, and the label's colour set below applies to the caption
    // before it.
    labGuild.runs = TextFlow(`${Lang.NEW_SETTING_TIP10}：|C=${dark}&T=${asText(data.club_name ?? '')}|`);
    labGuild.colour = RoleModel.checkSelfGuild(data.club_id) ? green : gray;
    // Players without a guild have no such line, and the column closes up around the other two.
    DisplayUtils.setVisibleAndLayout(labGuild, !!data.club_name);
    labArea.text = StringUtils.format(Lang.ORE_AREA_NAME2, OreHelper.getTierName(data.tier), data.area_no);
  }
}
