/** Advancement, and what is bought back. */
export const workshop = {
  jinjie_coscumetxt1: '<color=%s>%s( %s/%s )</color>',
  hongbao_desc1: '当前要回收的装备高于穿戴装备\n是否确定要回收？',
  hongbao_desc2: '当前要回收的装备中有高于穿戴装备的\n是否确定要回收？',
  lingfuduihuan_desc: '<color=#dfcaa4>本周已兑换次数：</color><color=%s>%d/%d</color>',
};
