import type { Values } from './values';

/** Chat channels. */
export const CHANNEL_TAG = {
  CURRENT: 0,
  WORLD: 1,
  GROUP: 2,
  GUILD: 3,
  PRIVATE: 4,
  ALL: 5,
  MARKET: 6,
} as const;
export type CHANNEL_TAG = Values<typeof CHANNEL_TAG>;

export const CHAT_CONST = {
  /** Emoticons in the picker, numbered from 1. */
  EMOJI_MAX: 55,
  /** Emoticons in one message. */
  EMOJI_ONE_MAX: 5,
  /** Characters of one message. */
  CHAT_MAX_LEN: 30,
} as const;

/** Colours inside chat texts. */
export const CHAT_CONTENT_COLOR = {
  MAIN_PLAYER: '#3cfff0',
  NPC: '#4eb7ff',
  WUPIN: '#3cfff0',
  GAINED: '#00ff00',
  PRIVATE_TARGET: '#3cfff0',
};
