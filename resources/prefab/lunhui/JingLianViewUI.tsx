/*
 * Configures the common forge page for refining and fills its note with the set tiers. The current
 * and next tier each have a heading, a fixed text and a rich text.
 */
import { JingLianView } from '#src/forge/JingLianView';
import { color, Rich, Scroll, Section, Txt } from '#theme';
import { ForgePage } from '../../pieces/forge';

/**
 * Shared by headings and rich texts, so that both wrap at one width.
 */
const WIDTH = 300;
/** Below the attributes: what all places give together. */
const Tiers = () => (
  <Scroll left={14} right={14} bottom={12} height={240} gap={2} bar={null}>
    <Section text="当前套装" width={WIDTH} />
    <Txt name="noTier" as="note" color={color.muted} text="未激活" />
    <Rich name="tier" as="note" width={WIDTH} align="left" />
    <Section text="下一级套装" width={WIDTH} />
    <Txt name="lastTier" as="note" color={color.muted} text="已达最高" />
    <Rich name="nextTier" as="note" width={WIDTH} align="left" />
  </Scroll>
);

export default () => (
  <ForgePage
    view={<JingLianView craft="refining" rules="lunhuijinglian" />}
    title="精炼属性"
    action="精炼"
    note={<Tiers />}
    noteHeight={242}
  />
);
