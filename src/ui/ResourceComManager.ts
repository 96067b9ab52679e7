import { Align, Node, Sprite } from '../engine';

/** Sheets from which code takes single pictures. */
export const SheetName = { COMMON: 'common' } as const;

export const ResourceComManager = {
  /** A picture of its own, detached; its `Align` puts it at an edge of what it is attached to. */
  createImg(sheet: string, frameName: string): Node {
    const node = new Node(frameName);
    const sprite = node.addComponent(Sprite);
    sprite.autoSize = true;
    sprite.frame = `${sheet}/${frameName}`;
    node.addComponent(Align);
    return node;
  },
};
