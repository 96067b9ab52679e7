/*
 * Lays out a three-column scrolling grid of guild activity cards inside a full-size box that
 * carries the page component. A single Row describes the card, and GuildActivityCard sits on that
 * Row to take its clicks.
 */
import { Button, on } from '#engine';
import { GuildActiveViewUI, GuildActivityCard } from '#src/guild/GuildActiveViewUI';
import { Box, color, MainButton, Pic, RedDot, Row, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';

/**
 * The card's own Button and the 前往 button are both bound to onGo, so a press on either ends in the
 * same handler. The mask starts inactive and is declared after the picture, captions and button;
 * keep that order if it is to cover them. The red dot comes after the mask and stays outside it.
 */
export default () => (
  <Box {...whole}>
    <GuildActiveViewUI />
    <Scroll name="listmiddle" left={0} right={14} top={0} bottom={0} columns={3} gap={10}>
      <List />
      <Row height={184}>
        <Button click={on(GuildActivityCard, 'onGo')} />
        <GuildActivityCard />
        <Pic name="guildup_hongbao" left={8} right={8} top={8} height={112} />
        <Txt name="guildup_qidai" as="headline" text="敬请期待" top={36} color={color.muted} />
        <Txt name="guildup_jiesuo" as="strong" text="已解锁" color={color.done} left={18} bottom={20} />
        <MainButton
          name="guildup_go"
          text="前往"
          small
          right={14}
          bottom={12}
          click={on(GuildActivityCard, 'onGo')}
        />
        <Box name="mask" {...whole} active={false}>
          <Pic frame="common/white" color={color.shade} opacity={190} left={3} right={3} top={3} bottom={3} />
          <Txt name="txtStatus" as="strong" color={color.notice} />
        </Box>
        <RedDot right={1} top={1} />
      </Row>
    </Scroll>
  </Box>
);
