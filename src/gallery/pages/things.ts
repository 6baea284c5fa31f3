/** Names as later tables will bring them: what the painter makes of a name alone. */
export const things = [
  // Gear of six kinds
  '青龙剑', '龙鳞甲', '紫金冠', '踏云靴', '凤翎披风', '星月项链', '白虎刀', '朱雀扇', '玄武盾', '麒麟戒指',
  // Runes, badges, jades
  '攻击符文', '生命符文', '防御符文', '暴击符文', '王者徽章', '战神徽章', '团结徽章', '攻击魂玉', '生命魂玉', '破甲玉玦',
  // Stones
  '突破石', '强化石', '升星石', '洗练石', '觉醒石', '命运石', '附魔石', '传送石', '重铸石', '进阶石', '精炼石', '封印石', '攻击宝石', '红宝石',
  // What modes pay with
  '竞技币', '远征币', '迷宫币', '龙魂币', '英雄币', '冠军币', '探险币', '兑换币', '帮派贡献', '悬赏积分', '契约积分', '专武积分', '灵宠积分', '圣装积分', '新春福币', '狗狗币',
  // Eggs, dice, maps, tickets, cards, keys, chests
  '灵宠蛋', '神兽蛋', '彩蛋', '普通骰子', '幸运骰子', '遥控骰子', '藏宝图', '高级藏宝图', '秘境地图', '航海图', '竞技门票', '深渊挑战券', '抽奖券', '双倍券', '周卡', '月卡',
  '铜钥匙', '银钥匙', '秘境钥匙', '铜宝箱', '白银宝箱', '秘境宝箱',
  // Feasts and pastimes
  '红包', '烟花', '鞭炮', '对联', '月饼', '糖葫芦', '风筝', '圣诞袜', '雪人', '气球', '扭蛋', '拼图', '锦鲤', '鱼竿', '矿镐', '浇水壶', '炸弹', '望远镜', '船锚', '拍卖槌',
  // What no form is known for
  '称号', '神器', '玄冰', '藤蔓', '仙缘', '头像框', '聊天气泡', '源甲芯片', '源甲核心', '法身残片',
  // What is used up
  '经验药水', '体力药剂', '九转金丹', '归元神通卷', '武学秘籍', '疾风符', '改名帖', '新手礼包', '强化礼包', '周年庆礼包', '蟠桃', '桂花糕', '玫瑰花', '人参',
];

/** Scenes by what their names say. */
export const scenes = [
  'harbour', 'deck', 'snow', 'volcano', 'bamboo', 'ruins', 'seabed', 'market', 'library', 'vault', 'forge', 'garden', 'tavern', 'arena', 'maze',
    'world', 'sky', 'battle',
];
