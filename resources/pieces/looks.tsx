import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { LookView } from '#src/growth/looks/LookView';
import { Arrow, Box, Figure, HBox, MoneyCost, Pic, SecondButton, Stamp } from '#theme';
import { UIEffectComp } from '#ui';
import { LadderPage } from './growth';
import { SettingCheck } from './settings';

interface LookPageProps {
  /** The page's `LookView`. */
  view: Child;
  /** Over the attributes. */
  title: string;
  stars?: number;
  note?: Child;
  noteHeight?: number;
  /** A choice that the server asks for with each star: to pay in diamonds for what is missing. */
  option?: string;
  /** What shows a look. */
  children?: Child;
}

/** A page for a `LookView`: the looks of all levels stand on a stage, where one turns from one to the next. */
export const LookPage = ({ view, title, stars, note, noteHeight, option, children }: LookPageProps) => (
  <LadderPage
    view={view}
    title={title}
    action="升星"
    rise={on(LookView, 'onRise')}
    stars={stars}
    note={
      option ? (
        <SettingCheck text="材料不足时用钻石补足" setting={option} saves left={14} bottom={10} />
      ) : (
        note
      )
    }
    noteHeight={noteHeight}
    status={option && <MoneyCost name="missing" label="补足" kind="zuanshi" active={false} />}
  >
    {children}
    <HBox top={12} height={46} gap={10}>
      <Figure name="txtLevel" font="numeral" size={30} />
      <Pic name="imgName" />
    </HBox>
    <Arrow name="btnPrev" back bottom={44} click={on(LookView, 'onPrev')} />
    <Arrow name="btnNext" bottom={44} click={on(LookView, 'onNext')} />
    <SecondButton name="btnWear" text="幻化" small bottom={14} click={on(LookView, 'onWear')} />
    <Stamp name="worn" text="已幻化" bottom={12} />
  </LadderPage>
);

/** Plays the look's effect. */
export const Light = ({ y = 0 }: { y?: number }) => (
  <Box name="light" y={y}>
    <UIEffectComp />
  </Box>
);
