import type { Numbers, Texts } from './cells';

export interface SkillRows {
  /** The key is the base id and the level in three digits. */
  SkillData: {
    /** The base id. */
    id: string;
    lv: number;
    maxLv: number;
    name: string;
    skillImg: string;
    /** The job that may learn it; 3 for all. */
    vocation: number;
    /** 0 active, 1 passive, 2 combination, 3 great. */
    type: number;
    /** Its place in the skill window; without one it is not shown there. */
    pos: number | null;
    /** Another skill that grows with it. */
    otherSkill: number | null;
    /** Job and number, by which books name it. */
    proIndex: Texts;
    /** Milliseconds, also the public one, which the other skills show. */
    cd: number;
    pCD: number;
    /** 1: it waits for the public cool-down. */
    waitPCD: number;
    /** 0 on the caster, 1 and 2 at the target, 3 towards the pointer, 4 at the target or else towards the pointer. */
    targetRule: number;
    needTarget: number | null;
    /** Cells. */
    distance: number;
    /** 1: whom it hits is attacked from then on. */
    isEnterAutoAttack: number | null;
    /** 1: it ends the attack. */
    breakSkill: number | null;
    /** 1: its area lies around the target's cell, not around the caster's. */
    releaseRule: number | null;
    /** Whom it hits: T1 the caster, T2 the enemies in an area, T3 the target. */
    mainAttrScope: string;
    mainAttrScopePars: string[][] | null;
    /** Type, milliseconds, first and last frame, and 1 for a leap to the target's cell. */
    action: Numbers;
    /** Kind, id and how to play it. */
    selfEffect: number[][] | null;
    hitEffect: number[][] | null;
    /** By gender. */
    sound: Texts;
    desc: string;
    [column: string]: any;
  };
  BuffData: {
    id: string;
    /** By `BUFFTAG`. */
    pars: Numbers;
    /** Which colour is seen when several buffs have one. */
    showlv: number | null;
    /** While it lasts, the second skill stands in for the first one. */
    skill: Numbers;
    /** Played once when it goes. */
    removeEffect: number | null;
    /** Points by which its bearer's effects are raised. */
    posHeight: number | null;
    icon: string;
    /** 1: everybody sees it; or only its bearer. */
    showToOther: number | null;
    needShow: number | null;
  };
  BuffWordsData: {
    id: string;
    name: string;
    desc2: string;
  };
}
