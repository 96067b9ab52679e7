/*
 * Lays out the page of the city siege: the figure of a holder on a stage floor, a plate with facts
 * and attributes, and two groups of rewards. GongshaView is handed to EventPage as its view, and
 * the nodes here are the page's children. The platform decides the scale of the figure and the
 * place of the plate.
 */
import { LanguageConst } from '#src/data/text/LanguageConst';
import { PlatformManager } from '#src/platform/PlatformManager';
import { GongshaView } from '#src/sieges/GongshaView';
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, color, HBox, HudPlate, Pic, Txt, VBox } from '#theme';
import { EventPage } from '../../pieces/events';
import { Title } from '../../pieces/head';

/**
 * The label is fixed text; only the value has a name, so that it can be filled in later.
 */
const Fact = ({ label, name }: { label: string; name: string }) => (
  <Box width={360} height={30}>
    <Txt text={label} color={color.second} left={0} />
    <Txt name={name} as="strong" right={0} />
  </Box>
);

/**
 * Two sets of rows, each row a pair of label and value; the index of a set also names its heading,
 * title0 or title1.
 */
const attributes = [LanguageConst.gongsha_att1, LanguageConst.gongsha_att2];

/** On a phone the picture is low: the plate takes its height, beside the button of the rules. */
const low = () =>
  PlatformManager.isMobileGame
    ? { figure: 0.72, plate: { right: 116 } }
    : { figure: 1, plate: { right: 14 } };

export default () => (
  <EventPage
    view={<GongshaView event={GREAT_EVENTS.city} />}
    rewards={[
      { title: '胜方奖励', cell: 'reward', count: 3 },
      { title: '参与奖励', cell: 'consolation', count: 3 },
    ]}
  >
    <Pic frame="windows/stage-floor" left={70} bottom={18} />
    <Box name="model" x={-232} bottom={62} scale={low().figure}>
      <UserModelComp />
    </Box>
    <Box name="nobody" active={false} width={200} height={60} left={130} bottom={110}>
      <Txt as="headline" text="虚位以待" outline={{ color: '#120A08', width: 3 }} />
    </Box>
    <HudPlate width={400} height={236} bottom={14} {...low().plate}>
      <VBox left={20} top={12} gap={0}>
        <Fact label="占领帮会" name="txtGuild" />
        <Fact label="会长" name="txtLeader" />
        <Fact label="占领次数" name="txtCount" />
      </VBox>
      <HBox left={20} bottom={12} height={112} gap={10}>
        {attributes.map((rows, i) => (
          <Box width={175} height={112}>
            <Title name={`title${i}`} top={6} />
            <VBox left={14} bottom={0} gap={0}>
              {rows.map(([label, value]) => (
                <Box width={150} height={23}>
                  <Txt as="note" text={label} color={color.second} left={0} />
                  <Txt as="note" text={value} color={color.good} right={0} />
                </Box>
              ))}
            </VBox>
          </Box>
        ))}
      </HBox>
    </HudPlate>
  </EventPage>
);
