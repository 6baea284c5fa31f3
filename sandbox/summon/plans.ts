/*
 * Answers the requests for spirit formations and for the plans saved from them. Checking and
 * placing is left to `./standing`; here a plan is found by its `seq`, filled from the request or
 * from the present formation, and put in place through `change`. A plan can name spirits that are
 * gone by now, so its forms go through `stillThere` whenever they are shown or used.
 */
import type { elfformation } from '../../build/types/messages';
import { teamsOf } from '../battle/modes';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { checkForms, formsOf, place, stillThere } from './standing';

const MOST = 5;
const LONGEST = 6;

interface Side {
  readonly battleType: number;
  readonly adType: number;
}

/** Where several teams fight, each has its own fight type. */
const formationsOf = (player: Player, { battleType, adType }: Side): elfformation.Formation[] =>
  teamsOf(player, battleType).map((type) => ({ battleType: type, forms: formsOf(player, type, adType) }));

/**
 * A number without a plan is refused with 2, so callers can write to the result directly.
 */
const planOf = ({ state }: Player, seq: number) => state.standing.plans.find((plan) => plan.seq === seq) ?? refuse(2);

const presetOf = (player: Player, side: Side) => ({
  battleType: side.battleType,
  formations: formationsOf(player, side),
  presets: player.state.standing.plans.map((plan) => ({ ...plan, forms: stillThere(player, plan.forms) })),
});

function change(player: Player, side: Side, forms: readonly elfformation.Form[]) {
  place(player, side.battleType, side.adType, forms);
  return { battleType: side.battleType, formations: formationsOf(player, side) };
}

export default handlers({
  1505: (player, { forms = [], ...side }) => change(player, side, forms),
  1507: presetOf,

  1506: (player, { seq, forms = [], ...side }) => {
    // The check comes before the plan is written to.
    checkForms(player, forms);
    planOf(player, seq).forms = forms.map(({ pos, id }) => ({ pos, id }));
    return presetOf(player, side);
  },

  1508: (player, { seq, name }) => {
    // Spreading counts whole code points, where `length` on the string would count some characters
    // twice. Spaces at the ends count too, as `trim` comes later.
    if ([...name].length > LONGEST) refuse(1298);
    planOf(player, seq).name = name.trim();
    return {};
  },

  1509: (player, { seq, ...side }) => change(player, side, stillThere(player, planOf(player, seq).forms)),

  1510: ({ state: { standing } }) => {
    if (standing.plans.length >= MOST) refuse(1297);
    // Plans are not removed here, so numbering by length gives 1 to 5 without gaps or repeats.
    standing.plans.push({ seq: standing.plans.length + 1, name: '', forms: [] });
    return {};
  },

  1511: (player, { seq, ...side }) => {
    // Copies what stands now for this fight type; nothing is moved.
    planOf(player, seq).forms = formsOf(player, side.battleType, side.adType);
    return presetOf(player, side);
  },
});
