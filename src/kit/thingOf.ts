/**
 * What a record is about. Whenever a list or a container is told anew, the same things come as other objects: whatever is
 * kept about one of them belongs to this.
 */
export const thingOf = (record: any): unknown =>
  record?.realId || (record?.id ?? record?.row ?? record?.text ?? record);
