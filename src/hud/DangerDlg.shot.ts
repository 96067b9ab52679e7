/** Nothing but danger keeps it open. */
export {};
