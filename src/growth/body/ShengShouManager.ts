import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import type { RowOf } from '../../data/config/rows';
import { ItemIndex } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { ItemManager } from '../../items/ItemManager';
import type { ItemMsg } from '../../net/proto/messages';
import type { Gives } from '../../ui/AttributeStep';

type Star = RowOf<'ShengShouLvData'> | null;
/** Its places, the first one first. */
export type Beast = readonly RowOf<'ShengShouPlaceOpenData'>[];

interface BeastSkill {
  readonly text: string;
  readonly isOn: boolean;
}

/** Holy beasts: one ladder of stars for all of them, and equipment for each. */
export const ShengShouManager = {
  get star(): number {
    return GlobalData.playerData.beastStars;
  },
  /** What stars cost. */
  get taming(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.attr_shengshou_exp);
  },
  row: (star: number): Star => ConfigManager.getShengShouLvUpByStar(star)[0] ?? null,
  gives: (star: Star): Gives => [star?.magic, star?.magicPars],
  beasts: (): readonly Beast[] => ConfigManager.getShengShouPlace(),

  /** The highest equipment that it may wear. */
  stageOf: ([place]: Beast): number =>
    ShengShouManager.row(ShengShouManager.star)?.equipLevel?.[Number(place?.type) - 1] ?? 0,
  isTamed: ([place]: Beast): boolean => !!place && ShengShouManager.star >= place.star,

  wornBy(beast: Beast): (ItemMsg | null)[] {
    const worn = ItemManager.getItemsInfo(ItemIndex.shengshouEquipIndex);
    return beast.map(({ place }) => worn?.[place] ?? null);
  },

  /** All four pieces together teach it one, as high as the lowest of them; then the next one. */
  skillsOf(beast: Beast): BeastSkill[] {
    const stages = ShengShouManager.wornBy(beast).map((item) =>
      item ? Number(ItemManager.getEquipConfigById(item.id)?.itemLv ?? 0) : 0,
    );
    const lowest = Math.min(...stages);
    return [lowest, lowest + 1].map((level) => {
      if (level === 0) return { text: '穿戴4件装备激活技能', isOn: false };
      const [suit] = ConfigManager.getShengShouSuitData(`${beast[0]!.type}${level}`);
      if (!suit) return { text: '已满级', isOn: true };
      return { text: `${suit.suitname}:${suit.skilldesc}`, isOn: lowest >= suit.lv };
    });
  },
};
