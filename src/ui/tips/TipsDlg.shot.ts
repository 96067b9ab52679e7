/** There is nothing to see in it before there are panels of items. */
export {};
