/** Berserk power: what it adds, and its rules. */
export const berserk = {
  /** Rows at ",", name and value at "$". */
  kuangbaozhili_attr:
    '攻       击$1000,生       命$20%,暴  击  率$10%,暴伤加成$10%,对怪增伤$10%,极品爆率$50%',
  kuangbaozhili_desc: [
    '1.狂暴之力只能使用非绑定钻石激活',
    '2.被其他玩家击杀后，狂暴之力消失',
    '3.狂暴之力消失后可再次激活，不能重复激活',
    '4.击杀拥有狂暴之力的玩家，可通过邮件获得500绑定钻石',
    '5.被怪物击杀不会失去狂暴之力；在青岳争霸、夺旗战等活动地图中被玩家击杀也不会失去',
  ].join('\n'),
};
