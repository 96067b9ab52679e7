/*
 * Lays out the wardrobe: tabs for three kinds of looks, a stage with the character model, a
 * two-column list to choose from and the attributes of the choice. The footer buttons call the
 * dialog, which also has to give the wear and replace buttons their captions, as none are set
 * here. Timers sit on the status texts of the rows, so a look can count down in the list.
 */
import { on } from '#engine';
import { AttributeText, ClothespressDlg, LookRow } from '#src/character/ClothespressDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import {
  Badge,
  Box,
  Footer,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Row,
  Scroll,
  SecondButton,
  SideTabs,
  Stage,
  size,
  Txt,
  VBox,
  Window,
} from '#theme';
import { List, TimerComp } from '#ui';
import { Title } from '../../pieces/head';

/**
 * Where the right half begins. The stage starts at 196 and is 392 wide, so it ends at 588 and
 * leaves a gap of 12.
 */
const LEFT = 600;

/**
 * The undefined height lets top and bottom stretch the stage. The list starts 6 further left than
 * the panel because its side padding of 6 moves the rows back in line. Its bottom of 214 is the
 * panel's 86 + 120 plus a gap of 8, so a change to the panel's height must be carried over.
 */
export default () => (
  <Window title="衣橱" {...size.hub}>
    <ClothespressDlg />
    <SideTabs
      name="tabs"
      left={22}
      top={80}
      tabs={[
        { text: '时装', icon: 'menu-fashion', dots: [RedPointId.shizhuang] },
        { text: '幻武', icon: 'attr-attack', dots: [RedPointId.huanwu] },
        { text: '称号', icon: 'menu-title', dots: [RedPointId.chenghao] },
      ]}
    />
    <Stage left={196} width={LEFT - 208} height={undefined} top={80} bottom={86}>
      <UserModelComp />
      <Txt name="txtName" as="headline" top={14} />
      <Box top={76} height={10}>
        <Title name="roleTitle" scale={1.5} />
      </Box>
      <Txt name="tips" as="note" bottom={12} />
    </Stage>
    <Scroll
      name="rightList"
      left={LEFT - 6}
      right={32}
      top={72}
      bottom={214}
      columns={2}
      gap={7}
      padding={[8, 6]}
    >
      <List />
      <Row height={84} selectable>
        <LookRow />
        <HBox left={10} gap={8}>
          <Pic name="img" width={94} height={19} />
          <Item name="cell" size={58} />
          <VBox gap={2}>
            <Txt name="name" as="strong" />
            <HBox gap={6}>
              <Txt name="status" as="note">
                <TimerComp />
              </Txt>
              <Badge name="tag" text="称号一" tone="jade" />
            </HBox>
          </VBox>
        </HBox>
        <Txt name="txtLevel" as="count" right={14} top={8} />
        <RedDot />
      </Row>
    </Scroll>
    <Panel left={LEFT} right={24} bottom={86} height={120}>
      <Scroll name="attrNode" left={16} right={16} top={12} bottom={8} columns={2} gap={4} bar={null}>
        <List />
        <Txt as="strong" height={28}>
          <AttributeText />
        </Txt>
      </Scroll>
    </Panel>
    <Footer left={196}>
      <HBox left={0} gap={12}>
        <SecondButton name="totalAttrBtn" text="总属性" click={on(ClothespressDlg, 'onTotal')} />
        <HBox name="specialBtnNode">
          <SecondButton name="specialBtn" text="特殊技能" click={on(ClothespressDlg, 'onSpecial')} />
        </HBox>
        <HBox name="titleBtnNode">
          <SecondButton name="titleBtn1" text="龙冕" click={on(ClothespressDlg, 'onLongmian')} />
        </HBox>
      </HBox>
      <SecondButton name="qiangHuaBtn" text="强化" click={on(ClothespressDlg, 'onStrengthen')}>
        <RedDot name="dotStrength" />
      </SecondButton>
      <SecondButton name="replaceBtn" width={150} click={on(ClothespressDlg, 'onReplace')} />
      <MainButton name="wearBtn" width={150} click={on(ClothespressDlg, 'onWear')} />
    </Footer>
  </Window>
);
