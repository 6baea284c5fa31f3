/*
 * Finds a picture for a name or address. `sketchOf` limits the sizes asked for, shortens the path
 * to a bare name and walks through `rules`, an ordered list of patterns, each with a function that
 * draws; a function may answer null, and then the search goes on. Rules from files under
 * `art/pictures` stand first, special names and folders next, and broad guesses from parts of
 * words last, with a tag for what is left. Those first rules are awaited while the module loads,
 * so importers wait for them.
 */
import { speechBubble } from './bubbles';
import { MAP } from '../../src/pve/campaign/chapterMaps';
import { rankOnPaper } from '../../src/ui/kit/look';
import { dim, GOLD, lit } from './colours';
import { previewBanner } from './banner';
import { campBanner } from './campBanner';
import { drawFace } from './faces';
import { button, piece, place, rankFrame, small, speltFrame, tipHead } from './frames';
import { found } from '../found';
import { drawFunction, functionIn } from './functions';
import { favourHeart, storyTab } from './favour';
import { change, emptyGear, gearFrame, heroTab, roundSign, scrollGround, suitSign } from './heroWindow';
import { formIn, formOf } from './items/forms';
import { drawItem } from './items/item';
import { kit } from './kit';
import { drawLegionFlag, drawLegionSign } from './legions';
import { drawBadge, drawCamp, drawCareer, drawChipPlace, drawEmblem, drawHeadFrame, drawReel, drawSex, drawStars, rankColour } from './marks';
import { odds } from './odds';
import { oval } from './Pen';
import { drawFigure, drawHead, personOf, petOf } from './people';
import { card, figure, head, item, nobody, portrayed } from './portraits';
import { rowsOf } from './rows';
import { drawBanner, drawChapterMap } from './scenes/chapterMap';
import { battlefield } from './scenes/battlefield';
import { buildingIn } from './scenes/buildings';
import { drawGuildIsles, drawGuildSky, GUILD_HALL } from './scenes/guildHall';
import { drawCampground, drawHome } from './scenes/homes';
import { drawPin, drawSwords, levelMark } from './scenes/levelMarks';
import { crackGate, crackRoad } from './scenes/crackRoad';
import { dungeonArch, dungeonGrid, dungeonPiece, dungeonThing, guessHand } from './scenes/dungeonPieces';
import { stellarGrove } from './scenes/stellarGrove';
import { drawSeaChart } from './scenes/seaChart';
import { storyPicture } from './scenes/story';
import { titlePiece } from './scenes/title';
import { mazePiece } from './scenes/mazePieces';
import { relicPiece } from './scenes/relicPieces';
import { towerGate, towerPiece } from './scenes/towerPieces';
import { treePiece } from './scenes/treeHouse';
import { doubleSign, feature, functionText, pickTitle, plaque, shopSign, skill, tag, words } from './signs';
import { type ArtHints, icon, number, type Rule, type Sketch, sketch, square } from './sketch';
import { drawSkill } from './skills/skill';
import { starChart } from './starChart';
import { summonPicture } from './summonPictures';
import { saidBy, titleOf } from './titles';
import { building, campaignDisc, citySky, cityStrip, entryIcon, modeCard, nameBoard, poster, scene } from './views';

/** What the name of a picture means; the first rule that fits and answers draws it. */
const rules: readonly Rule[] = [
  ...(await found(/^art\/pictures\//)).flatMap((file) => file.default as readonly Rule[]),
  [/(?:^|\/)kit\/([\w-]+)$/, (w) => (Object.hasOwn(kit, w.caught[0] ?? '') ? piece(w, w.caught[0] ?? '') : null)],
  [/^story\/(\w+)\.jpg$/, storyPicture],
  [/^tree_(nest|great)$/, treePiece],
  [/^star_chart$/, starChart],
  [/login_(top_btm)/, titlePiece],
  [/(?:login\/|_denglu_)([\w-]+?)(?:\.jpg)?$|bg_denglu2_jpg$/, titlePiece],
  // Addresses: the folder tells the kind.
  [/icon\/(?:item|itemCircle)\/([^/]+)$/, (w) => item(w, 96)],
  [/icon\/itemBig\/(\w+)$/, (w) => item(w, 200)],
  [
    /icon\/sourceWare\/(\w+)$/, (w) => {
      // An id without a row gives an empty name and rarity 4. The defaults also fill a single
      // missing field, but not one that is null.
      const { Name = '', Rare = 4 } = rowsOf('SourceWareInfo')[w.caught[0] ?? ''] ?? {};
      // Row values are turned into a string and a number here, because the drawing gets them in
      // exactly these two kinds.
      return icon(w, 240, (pen) => drawItem(pen, { name: String(Name), rare: Number(Rare) }));
    },
  ],
  [/icon\/currency\/(?:propItem\/)?\w*?_?(\d+)$/, (w) => item(w, 48)],
  [/(?:^|\/)currency_(\d+)$/, (w) => item(w, 48)],
  [
    /avatar\/guild\/guildBtm_(\w+)$/, (w) =>
      square(w, 96, (pen) => pen.solid(oval(50, 50, 47), rankColour(number(w.caught[0])), { line: 2.6, edge: 4 })),
  ],
  [/avatar\/guild\/(\w+)$/, (w) => icon(w, 96, (pen) => drawEmblem(pen, number(w.caught[0])))],
  [
    /avatar\/small\/guildBossHead_(\w+)$|icon\/boss\/(\w+)$/, (w) =>
      portrayed(w, petOf(`boss ${w.caught.join('')}`), drawHead, 96, 96),
  ],
  [/avatar\/small\/(\w+)$/, head(96, 96, 11)],
  [/(?:avatar\/(?:head|pvpHead)|icon\/appointmentRole)\/(\w+)$/, head(96, 96, 48)],
  [/(s_)?yxsj_hero_mask(\w+)$/, nobody],
  [/icon\/fightCard\/(\w+)$/, head(116, 130, 12)],
  [/icon\/tavern\/(\w+)$/, card(152, 236)],
  [/icon\/takeCard\/(\w+)$/, card(300, 420, true)],
  [/icon\/(?:paint|npcPhoto|npcAbattoir)\/([^/]+)$/, card(160, 224)],
  [/icon\/(?:npcAll|godNpc)\/(\w+)$/, figure(1000, 1210, 1)],
  [/icon\/(?:npc|skinPaint)\/(\w+)$/, figure(420, 520, 1.5)],
  [
    /icon\/(?:npcName|holyName)\/(?:hero_name_|holyName_)?(\w+?)(?:_\d)?$/, (w) =>
      words(w, String(rowsOf('HeroData')[w.caught[0] ?? '']?.Name ?? w.caught[0]), 40),
  ],
  [/icon\/elfHead\/(?:elfHead_)?(\w+)$/, (w) => portrayed(w, petOf(w.caught[0] ?? ''), drawHead, 96, 96)],
  [/icon\/(?:relicbuff|endlessBuff)\/(\w+)$/, skill(80)],
  [/icon\/buff\/(\w+)$/, skill(40)],
  [/icon\/skill\/\w+\/(\w+)$/, skill(96)],
  [/icon\/badge\/(\w+)$/, (w) => icon(w, 96, (pen) => drawBadge(pen, number(w.caught[0]) || 1))],
  [/icon\/(?:badgeBig|guildDan)\/(\w+)$/, (w) => icon(w, 220, (pen) => drawBadge(pen, number(w.caught[0]) || 1))],
  [
    /icon\/nameTitle\/(\w+)$/, (w) =>
      plaque(
        w,
        String(
          rowsOf('NameTitleListCnf')[w.caught[0] ?? '']?.Name ?? rowsOf('NameTitleListCnf')[w.caught[0] ?? '']?.TitleName ?? pickTitle(w.name),
        ),
      ),
  ],
  [/icon\/headSkin\/(\w+)$/, (w) => sketch(w, 128, 128, (pen) => pen.at(9, 9, drawHeadFrame(pen), 0, 1.1))],
  [/icon\/chat\/emoji\/(\w+)$/, (w) => square(w, 80, (pen) => drawFace(pen, number(w.caught[0])))],
  [/icon\/chat\/(\w+)$/, (w) => icon(w, 84, (pen) => drawFunction(pen, `notice ${w.caught[0]}`))],
  [/icon\/legion\/(\w+)$/, (w) => icon(w, 120, drawEmblem)],
  [/legion_flag_(\d+)/, (w) => sketch(w, 120, 140, (pen) => drawLegionFlag(pen, number(w.caught[0])))],
  [/legion_icon_(\d+)/, (w) => icon(w, 80, (pen) => drawLegionSign(pen, number(w.caught[0])))],
  [/btn_\w+bang_rk/, (w) => feature(w, 84, 'ranking')],
  [/uiPanel\/nav_campaign$/, campaignDisc],
  [/uiPanel\/(\w+)$/, entryIcon],
  [/wx_sub_icon(\d)/, (w) => entryIcon({ ...w, caught: [w.caught[0] === '1' ? 'subscribe' : 'mail'] })],
  [/icon\/funcicons\/(\w+)$/, (w) => feature(w, 84, functionText(w.caught[0] ?? ''))],
  [/preview_banner_(\d+)/, previewBanner],
  [/welfare\/(?:platform_order|star_order_3)\.jpg$/, (w) => poster(w, 656, 166)],
  [
    /icon\/(?:heroBanner|skinBanner)\/|preview_banner|\/banner\/|welfare\/|mergeActivity\/|themeBg\/|zhanling_tanchuang/,
    (w) => poster(w, 656, 260),
  ],
  [/themeTab\/(\w+)$/, (w) => feature(w, 84, w.caught[0] ?? '')],
  [/gridIcon\/(\w+)$/, (w) => icon(w, 84, (pen) => drawItem(pen, {}))],
  [/bubble\/(\w+)$/, (w) => speechBubble(w, w.caught[0] ?? '')],
  // The city and its buildings.
  [/^shop_tab_(\d+)_[12]$/, (w) => feature(w, 76, shopSign(w.caught[0]!))],
  [/zhucheng_beijing4/, citySky],
  [/zhucheng_beijing([1-3])/, (w) => cityStrip(w, Number(w.caught[0]))],
  [/zhucheng_mz_|img_zhanmeng_\w+_ysz$/, nameBoard],
  [/^guild_hall_(sky|isles)(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, GUILD_HALL.width, GUILD_HALL.height, w.caught[0] === 'sky' ? drawGuildSky : drawGuildIsles, 1)],
  [/^(\w+)_hall$/, (w) => building(w, w.caught[0]!)],
  [/hero_details_tab(\d+)_(un)?select/i, heroTab],
  [/img_haogan_heart(_di)?/, favourHeart],
  [/img_yxws_(\w+?)(?:_png)?$/, storyTab],
  [/hero_equip_empty(\d)/, emptyGear],
  [/shouxu_(shang|xia)/, change],
  [/hero_round_(\w+)/, roundSign],
  [/yingxiong_zhanli/, (w) => feature(w, 44, 'power')],
  [/img_yingxiong_(goldframe|daojukuang2)|com_item_rarebg_god/, gearFrame],
  [/img_yingxiong_(zi|cheng|fen|huang)di/, scrollGround],
  [/godep_book_xz(\d+)/, suitSign],
  [/off_rebate_harbour/, (w) => scene(w, 620, 640)],
  [/hero_campground/, (w) => sketch({ ...w, hints: {} }, 720, 1560, (pen) => drawCampground(pen, 720, 1560), 1)],
  [/hero_details_back_(\d)/, (w) => sketch({ ...w, hints: {} }, 720, 1560, (pen) => drawHome(pen, 720, 1560, Number(w.caught[0])), 1)],
  [/fight\/(?:idle_)?map\/map_(\w+)\/(behind)?\d+$/, battlefield],
  [/battle_chapter_bg_(\w+?)(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, MAP.width, MAP.height, (pen) => drawChapterMap(pen, MAP.width, MAP.height, w.caught[0]!), 1)],
  [/^adventure_chart_(\w+?)(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, MAP.width, MAP.height, (pen) => drawSeaChart(pen, MAP.width, MAP.height, w.caught[0]!), 1)],
  [/campaign_level_(\w+)$/, levelMark],
  [/tower_gate_(\d)$/, towerGate],
  [/tower_(floor|door)$/, towerPiece],
  [/^relic_tower_(\w*grid|stair[LR]|yingzi|card|auto|hard\d)$/, relicPiece],
  [/(?:ymgj|yjmg|symg)_(weikaiqi_men|beijing_men|taijie_|anbg|jiantou|baowudi)(\d*)/, mazePiece],
  [/^liefeng_gate$/, crackGate],
  [/^liefeng_road_(\w+?)$/, crackRoad],
  [/^stellar_grove_(\d)$/, stellarGrove],
  [/wzdj_(?:(zktg)|(zdzl)|zjtg)$/, (w) => piece(w, `badge-${w.caught[0] ? 'gold' : w.caught[1] ? 'purple' : 'blue'}`, 150, 40)],
  [/^dungeon_([a-z]+)(?:_([a-z]+))?$/, dungeonPiece],
  [/ydmj_grid(\d+)$/, dungeonGrid],
  [/ydmj_beijing(\d+)_shang$/, dungeonArch],
  [/icon_ydmj_(\d+)$/, dungeonThing],
  [/df_hand_([a-z]+)(2)?$/, guessHand],
  [/campaign_pin$/, (w) => sketch(w, 88, 112, drawPin)],
  [/campaign_swords$/, (w) => sketch(w, 72, 72, drawSwords)],
  [/campaign_banner_(\d+)$/, (w) => sketch(w, 266, 58, (pen) => drawBanner(pen, w.caught[0]!))],
  [/(?:proving|contest)_(\w+?)(?:\.jpg|_jpg)?$/, modeCard],
  [/^img_zhaohuan_(\w+?)(?:\.jpg)?$/, summonPicture],
  // Whole scenes.
  [/\.jpg$|icon\/skinBg\/|fight\/(?:idle_)?map\/|commonBg\/|ui2\/(?:bg|plot\w*)\//, (w) => scene(w)],
  [/(?:^|[/_])(?:build|building|jianzhu|airship_)(?:ing)?[/_]?(\w+)/, (w) => building(w, w.caught[0] ?? '')],
  [/^(?:guild)?([A-Z_]{3,})$/, (w) => (buildingIn(w.name) ? building(w, w.name) : null)],
  // Resources by name.
  [/liandong_camp_0(\d)$/, campBanner],
  ...odds,
  [
    /(?:com|camp)_(?:camp_)?(?:b_)?(bai_)?(\d+)$/,
    (w) => (/camp/.test(w.name) ? square(w, 44, (pen) => drawCamp(pen, Number(w.caught[1]), !!w.caught[0])) : null),
  ],
  // Halos: the camp that has to be there, or a star for several.
  [/_zhenron(\d)$/, (w) => square(w, 84, (pen) => drawCamp(pen, [7, 9].includes(Number(w.caught[0])) ? 0 : Number(w.caught[0]), false))],
  [/load_reel$/, (w) => square(w, 95, drawReel)],
  [/career_(?:bai_)?(\d)$/, (w) => square(w, 44, (pen) => drawCareer(pen, Number(w.caught[0])))],
  [/huhuan_\d*(\d)$/, (w) => square(w, 34, (pen) => drawChipPlace(pen, Number(w.caught[0])))],
  [/rarit(?:y|ys|yk)_?(\d+)/, (w) => {
    // `rarity_3` gives 3; leading zeros do not matter, as `rarity_03` gives 3 too.
    const step = Number(w.caught[0]);
    // Rarities count from 1 but take their colour two steps further up the ranks: rarity 3 has the
    // colour of rank 5.
    const colour = rankColour(step + 2);
    // The list starts at 0, hence `step - 1`: 3 is written as 传说. A step outside 1 to 4 gets the
    // first word but keeps the colour of its own number. The three colours run from light to dark
    // and are all made from that one, so a rarity needs no palette of its own.
    return words(w, ['稀有', '史诗', '传说', '神话'][step - 1] ?? '稀有', 30, [lit(colour, 0.75), colour, dim(colour, 0.75)]);
  }],
  [/tips_pinzhidi_(\w+)$/, tipHead],
  [/pinzhi(?:kuang)?_(yuan_)?(lv|lan|zi|cheng|hong|feng?|jin|huancai)(?:_|$)/, speltFrame],
  [/actUp/, small('gain')],
  [/yuansudingzhi_daojudi(2?)$/, (w) => piece(w, w.caught[0] ? 'row-own' : 'row', 548, 178)],
  [/sign_double/, doubleSign],
  [/com_star_(\d+)/, (w) => sketch(w, 150, 34, (pen) => drawStars(pen, Number(w.caught[0])))],
  [/com_rank_(\d+)_bg/, (w) => piece(w, Number(w.caught[0]) < 4 ? 'row-own' : 'row', 640, 96)],
  [/(?:com_rank|paiming)_(\d+)/, (w) => place(w, Number(w.caught[0]))],
  [
    /(?:hero|item|avatar|pinzhi|rarebg|rare)\w*?_(bg1?|rare|card|box|circle|rarebg|kuang\w*|avatar)_?(\d*)/, (w) =>
      rankFrame(w, w.name, Number(w.caught[1])),
  ],
  [/duanwei|xunzhang|badge|jiaobiao|tier_(\d+)/, (w) => icon(w, 96, (pen) => drawBadge(pen, number(w.name) || 1))],
  // Ranks as they are written on paper.
  [/sxcc_rare_(\d+)$/, (w) => sketch(w, 88, 44, (pen) =>
    pen.words(titleOf(w.name)!, 44, 33, 30, { colour: `#${rankOnPaper[(number(w.caught[0]) + 3) / 2]!.toString(16)}`, line: 0 }))],
  [/_y?sz$|^peak(?:28|63)$|biaoti|title|tittle|_tit\d*$|_success|_win$|_lose$|_fail$|alr_get|shengli|shibai/, (w) => {
    // A text in the hints goes before the one found by name. Since `??` passes over only null and
    // undefined, an empty hint is kept and leads to null below.
    const text = w.hints.text ?? titleOf(w.name);
    // Names that speak of defeat or of something missing turn the lettering grey and blue. The
    // test reads the name and not the text, so a text from the hints is coloured by the same rule.
    const bad = /shibai|_bai|lose|fail|weishoucang/.test(w.name);
    // The pattern of this rule is wide, and `title` alone fits many names that are not writing.
    // Null for a name without a text lets later rules have it: `title_bg` can still reach the one
    // for backgrounds. Passing undefined as the colours leaves the choice to `words`.
    return text ? words(w, text, 44, bad ? ['#e8ecf8', '#98a4c4', '#2e3350'] : undefined) : null;
  }],
  [
    /saizi|dice/, (w) =>
      icon(w, 84, (pen) => formOf('dice')(pen, { tone: '#d8483c', accent: GOLD, metal: GOLD, rank: 1 })),
  ],
  [/./, (w) => (saidBy(w.name) ? words(w, saidBy(w.name)!, 40) : null)],
  [/attrimg|lingchong_attr|gongji|gonji|fangyu|shengming/i, (w) => {
    // The tests run in order, so a name that speaks of both defence and attack becomes a shield.
    // `gong?ji` takes both spellings, `gongji` and `gonji`. What fits none of the three, such as
    // `attrimg_5`, gets the bolt. `as const` keeps each pair a fixed pair, so that form and tone
    // have their own types when taken apart.
    const [form, tone] = /def|fangyu/i.test(w.name)
      ? (['shield', '#4a86c8'] as const)
      : /hp|shengming/i.test(w.name)
      ? (['heart', '#e25a6a'] as const)
      : /gong?ji|ack/i.test(w.name)
      ? (['sword', '#d8583c'] as const)
      : (['bolt', '#f0b23a'] as const);
    // Accent, metal and rank are the same for all of them, so only the form and its tone tell one
    // attribute from another.
    return icon(w, 44, (pen) => formOf(form)(pen, { tone, accent: GOLD, metal: GOLD, rank: 1 }));
  }],
  [/hongdian|red_?(?:dot|point)|imgred/i, small('red-dot')],
  [/suo(?:_|\d|$)|lock/, small('lock')],
  [/jiantou|arrow/, (w) => piece(w, /zuo|left|dengshen|_1$|01$/.test(w.name) ? 'arrow-left' : 'arrow-right')],
  [/gouxuan|check|xuanze/, (w) => piece(w, /_[13]$|off|un/.test(w.name) ? 'check-off' : 'check-on')],
  [/guanbi|close/, small('close')],
  [/fanhui|(?:^|_)back(?:_|$)/, small('back')],
  [/jiahao|(?:^|_)plus|(?:^|_)add(?:_|$)/, small('plus')],
  [/jianhao|minus/, small('minus')],
  [/wenhao|bangzhu|help/, small('help')],
  [
    /yeqian|(?:^|_)tab(?:_|$)/,
    (w) => (
      functionIn(w.name)
        ? feature(w, 64, w.name)
        : piece(w, /2$|_on|down|sel/.test(w.name) ? 'tab-on' : 'tab-off', 160, 62)
    ),
  ],
  [
    /^btn|_btn|button|anniu/,
    (w) => (
      !w.hints.text && /liaotian|shuaxin|refresh|friend|search/.test(w.name) ? feature(w, 72, w.name) : button(w)
    ),
  ],
  [
    /jindutiao|xuetiao|progress|(?:^|_)bar\d*(?:_|$)/, (w) =>
      piece(w, ['track', 'fill-green', 'fill-gold', 'fill-red', 'fill-blue'][number(w.name) % 5] ?? 'track', 240, 20),
  ],
  [/wjxx_beijing/, (w) => poster({ ...w, name: 'music_1002' }, 616, 110)],
  [/icon_zhanmeng_([12])/, (w) => square(w, 44, (pen) => drawSex(pen, w.caught[0] === '2'))],
  [/xinbie(2)?/, (w) => square(w, 44, (pen) => drawSex(pen, !w.caught[0]))],
  [/public_xingxing_4$/, (w) => piece(w, 'star-on')],
  [/xingxing|(?:^|_)star/, (w) => piece(w, /hui|gray|_4$|off/.test(w.name) ? 'star-off' : 'star-on')],
  [/kaiguan_di/, small('track', 96, 44)],
  [/qipao|bubble|chat_?bg/, small('chat-left', 160, 72)],
  [/mengban|zhezhao|mask/, small('notice', 200, 100)],
  [
    /liebiao\w*|line|paimingdi/, (w) =>
      piece(w, /line/.test(w.name) ? 'line' : 'row', 640, /line/.test(w.name) ? 12 : 96),
  ],
  [/kuang|frame|(?:^|_)grid/, small('slot', 104, 104)],
  [/beijing|tanchuang|panel|(?:^|_)bg\d*$|_bg_/, small('paper', 640, 420)],
  [/tips|(?:^|_)pop/, small('tip', 420, 200)],
  [/\w*(?:diban|baidi|di\d*|btm)$|_di_/, small('row', 420, 72)],
  [
    /juese|lihui|npc|(?:^|_)role|hero_?\d+|monster_?\d+/, (w) =>
      portrayed(w, personOf(/\d{3,}/.exec(w.name)?.[0] ?? w.name), drawFigure, 320, 420, 1.5),
  ],
  [/skill|jineng|buff|tianfu/, (w) => square(w, 84, (pen) => drawSkill(pen, w.name))],
  [
    /./,
    (w) => (
      functionIn(w.name)
        ? feature(w, 84, w.name)
        : formIn(w.name)
        ? icon(w, 84, (pen) => drawItem(pen, { name: w.name, rare: 4 }))
        : null
    ),
  ],
];

/**
 * Sides are whole numbers from 8 to 2048: 3.4 becomes 8, 300.6 becomes 301 and 5000 becomes 2048.
 * `|| 8` is there for NaN, which would pass through both `Math.max` and `Math.min` unchanged. The
 * upper bound keeps a request from asking for a picture of any size.
 */
const within = (length: number) => Math.min(2048, Math.max(8, Math.round(length) || 8));

/** Draws what a name or address asks for; there is no name without a picture. */
export function sketchOf(path: string, asked: ArtHints = {}): Sketch {
  // Copies the hints, so the caller's object stays as it was, and replaces only the sides that
  // were given. A missing side stays missing, because spreading undefined adds nothing, and is not
  // raised to 8. Other hints, such as the text, pass through unchanged.
  const hints = {
    ...asked, ...(asked.width && { width: within(asked.width) }),
    ...(asked.height && { height: within(asked.height) }),
  };
  // Cuts first, so the patterns never run over more than 200 characters. Then everything up to the
  // last `art/` folder goes, as do picture endings, even several in a row, and a written-out
  // `_jpg` becomes a real ending: `assets/art/icon/item/5.png` becomes `icon/item/5`, and
  // `story_jpg.png` becomes `story.jpg`. The order matters, since `_jpg` is only looked for at the
  // end, once `.png` is gone. Rules have to be written for this short form.
  const name = path
    .slice(0, 200)
    .replace(/^\/+|^(?:.*\/)?art\//, '')
    .replace(/(?:\.png|\.webp|_png)+$/, '')
    .replace(/_jpg$/, '.jpg');
  // Order decides where several patterns fit. `battle_chapter_bg_3.jpg` fits the rule for chapter
  // maps and also the later one for any `.jpg`, and has to meet the map first. A new rule
  // therefore belongs above every wider one that would answer for its names, and below those that
  // should keep theirs.
  for (const [test, draw] of rules) {
    // The patterns live as long as the module and serve every call. They must not carry the flags
    // `g` or `y`, with which `exec` remembers its last place and would start the next name from
    // there.
    const match = test.exec(name);
    if (!match) continue;
    // `caught` leaves out the whole match, so `caught[0]` is the first group, and a group that
    // took no part becomes an empty string. For the camp signs `camp_3` gives an empty string and
    // `3`, while `camp_bai_3` gives `bai_` and `3`. Another capturing group in a pattern shifts
    // the numbers its function reads; use `(?:` where nothing is to be caught. Inside this loop
    // `found` hides the imported function of the same name.
    const found = draw({ name, hints, caught: match.slice(1).map((part) => part ?? '') });
    // Null means that the pattern fitted but the rule has nothing to draw, so the next one is
    // tried. An error is not caught here; it ends the search.
    if (found) return found;
  }
  // Reached when no rule answered, also for an empty name, which even the pattern `/./` does not
  // fit. This keeps the promise that every name has a picture. Nothing was matched, so `caught` is
  // empty.
  return tag({ name, hints, caught: [] });
}
