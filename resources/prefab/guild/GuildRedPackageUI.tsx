/*
 * Lays out the red packet window: a four-column grid of packets on the left, and on the right a
 * form for sending one, the day's takings and the rules button. Presses on a packet go to
 * PacketCell, everything else to GuildRedPackageView.
 */
import { Button, on } from '#engine';
import { GuildRedPackageView, PacketCell, type PacketField } from '#src/guild/GuildRedPackageView';
import {
  Box,
  Field,
  Input,
  MainButton,
  Panel,
  Pic,
  Rich,
  Scroll,
  SecondButton,
  Section,
  Txt,
  VBox,
  Window,
} from '#theme';
import { List } from '#ui';

/**
 * The packet panel's right inset is RIGHT + 36 = 306: the 24 margin, this width and a gap of 12.
 */
const RIGHT = 270;

/**
 * Builds one number field of the sending form. Both fields share onEntered, and the field argument
 * tells it whether the total or the count was edited. Digits only with nine places caps the entry
 * at 999999999, which still fits a signed 32-bit integer. Label and input take 94 + 144 = 238, the
 * same as the RIGHT - 32 used for the send button.
 */
const Amount = ({ label, name, field }: { label: string; name: string; field: PacketField }) => (
  <Field label={label} room={94} gap={0}>
    <Input
      name={name}
      width={144}
      align="center"
      digitsOnly
      maxLength={9}
      ended={on(GuildRedPackageView, 'onEntered', field)}
    />
  </Field>
);

/**
 * A packet carries both looks at the same height, closed in bg1 and open in bg2, with bg2 inactive
 * at first; changing state means swapping the two. The count is a child of bg2, so it shows on
 * opened packets alone.
 */
export default () => (
  <Window title="帮会红包" width={940} height={640}>
    <GuildRedPackageView />
    <Panel left={24} right={RIGHT + 36} top={80} bottom={24}>
      <Scroll
        name="listRed"
        left={10}
        right={22}
        top={10}
        bottom={10}
        columns={4}
        gap={6}
        empty="还没有红包，来发第一个吧"
      >
        <List />
        <Box name="packet" height={176}>
          <Button click={on(PacketCell, 'onPress')} />
          <PacketCell />
          <Pic name="bg1" frame="packets/closed" bottom={34} />
          <Pic name="bg2" frame="packets/open" bottom={34} active={false}>
            <Txt name="txtCount" as="headline" y={-34} />
          </Pic>
          <Txt name="txtName" as="strong" bottom={6} />
        </Box>
      </Scroll>
    </Panel>
    <Panel right={24} top={80} width={RIGHT} bottom={24}>
      <Section text="发红包" left={16} top={14} width={RIGHT - 32} />
      <VBox left={16} top={50} gap={10}>
        <Amount label="钻石总数" name="inputTotal" field="total" />
        <Amount label="红包个数" name="inputCount" field="count" />
        <MainButton
          name="btnSend"
          text="发红包"
          width={RIGHT - 32}
          click={on(GuildRedPackageView, 'onSendClick')}
        />
      </VBox>
      <Section text="今日收获" left={16} bottom={142} width={RIGHT - 32} />
      <Rich name="txtLog" width={RIGHT - 32} left={16} bottom={84} align="left" />
      <SecondButton
        name="btnHelp"
        text="规则"
        left={16}
        bottom={16}
        click={on(GuildRedPackageView, 'onOpenHelp')}
      />
    </Panel>
  </Window>
);
