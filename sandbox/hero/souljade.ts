/*
 * Puts soul jades on heroes and takes them off, strengthens them, sets them back and smelts them;
 * jadeSuits works out what the worn ones add as a set. Handlers for a single jade find it through
 * jadeById, which passes KIND along, and leave the change itself to the functions of `gear`.
 */
import { jadeTiers } from '../../src/hero/souljade/jadeTiers';
import { spentOnLevels } from '../../src/bag/smelt/meltsTo';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ItemKind } from '../../src/records/itemKinds';
import { handOver } from '../bag/rewards';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { changePiece, layDown, type Piece, pieceById, putOn, smelt, strengthen, wornBy } from './gear';
import { heroById } from './heroes';
import { lifts } from './lifts';

const KIND = ItemKind.SOUL_JADE;
/** The place of a jade follows from its sub-kind. */
const BEFORE_FIRST = 700;

const rowOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!;
const jadeById = (player: Player, id: number) => pieceById(player, id, KIND);

/** What the jades of a hero bring together. */
export const jadeSuits = lifts((player, { Id, HeroNo }) => {
  // Pieces of other kinds must drop out here, or their ranks would count towards a suit.
  const rares = wornBy(player, Id).map(rowOf).filter(({ Kind }) => Kind === KIND).map(({ Rare }) => Rare);
  const { Career } = tables.HeroData[HeroNo]!;
  // A tier without an entry for his Career adds nothing.
  return { add: AttrUtil.combineAttrObjs(...jadeTiers(rares).map(({ rare, pieces }) => tables.HunYuSuit[rare]![pieces]![Career] ?? {})) };
});

export default handlers({
  3510: (player, { hero_id, id, pos }) => {
    const jade = jadeById(player, id);
    // Place 3 takes only a jade of sub-kind 703.
    if (rowOf(jade).SubKind !== BEFORE_FIRST + pos) refuse(3500);
    const { OpenGrade, Open1, Open2: [, level] } = tables.HunYuConf;
    // For the player the lower of two levels is enough: with Open1 at 60 and `level` at 40, he
    // needs 40. The hero must reach OpenGrade besides.
    if (heroById(player, hero_id).Grade < OpenGrade || numberOf(player, 'Grade') < Math.min(Open1, level)) refuse(3501);
    putOn(player, hero_id, [id]);
    return { hero_id, id, pos };
  },

  3511: (player, { hero_id, id }) => {
    if (jadeById(player, id).WearId !== `${hero_id}`) refuse(211);
    layDown(player, [id]);
    return { hero_id, id };
  },

  3512: (player, { id }) => {
    const jade = jadeById(player, id);
    strengthen(player, jade);
    return { id, streng: jade.Streng! };
  },

  /** Also one that a hero wears: it stays with him. */
  3513: (player, { id }) => {
    const jade = jadeById(player, id);
    if (!jade.Streng) refuse(3516);
    ready();
    // Has to be worked out before changePiece, since it depends on the levels that are about to
    // go.
    const back = spentOnLevels(jade);
    changePiece(player, jade, { Streng: 0 });
    return { id, rinfo: handOver(player, back) };
  },

  3514: (player, { ids = [] }) => ({ rinfo: smelt(player, ids, KIND) }),
});
