/** Bosses, their maps and what is done there. */
export const bosses = {
  /** Chance and gain. */
  worldboss_guwu:
    '<color=#FFFFFF>每次鼓舞花费<color=#00FF00>50000元宝</color>，<color=#00FF00>%s</color>概率增加<color=#00FF00>%s</color>攻击，\n是否立即鼓舞?</color>',
};
