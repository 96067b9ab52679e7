/** The values of a constant table: each table of numbers or ids has its type beside it, under the same name. */
export type Values<T> = T[keyof T];
