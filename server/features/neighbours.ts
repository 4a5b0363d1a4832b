/** The camp's neighbours: bots that write in the chat and fill the leaderboards. Their avatars are those of heroes. */
export const neighbours = [
  {
    name: '炊事班长',
    avatar: 3,
    lines: ['今晚炖蘑菇，谁带点松果来？', '打完龙记得洗手再吃饭！', '汤好了，最后一碗给赢了的人'],
  },
  { name: '巡林人', avatar: 11, lines: ['子弹贴着墙打，弹得更久', '先打后排的法师，信我', '风系的箭会拐弯，真的'] },
  {
    name: '铁匠老周',
    avatar: 4,
    lines: ['新打的靴子，踩石头都不疼', '灰装备别扔，拆了有蓝晶矿', '锤子借谁了？快还我'],
  },
  { name: '阿汪的铲屎官', avatar: 1, lines: ['阿汪今天叼回来三根骨头', '阿汪说它也想上阵', '有人看见阿汪吗？'] },
  {
    name: '云游道士',
    avatar: 13,
    lines: ['贫道掐指一算，今天宜招募', '清场挑战别急，看准了再射', '第十层的宝箱，谁开谁知道'],
  },
] as const;
