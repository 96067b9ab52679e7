/** Recharging, and what is bought with real money. */
export const commerce = {
  show_prompt_recharge:
    '<color=#FFF4D4>当前充值可消耗<color=#00FF00>%s</color>代替，是否使用道具进行充值</color>',
  hunhuanbuy_txt:
    '<color=#FFFFFF>是否确认使用钻石购买魂环<br/>购买霸服计划礼包<color=#00FF00>赠送魂环直升</color></color>',
};
