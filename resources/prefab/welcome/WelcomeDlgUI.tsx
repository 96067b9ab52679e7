/*
 * Shows the welcome picture with its lines of text, and lets a press anywhere continue. The button
 * is a bare box of 6000 by 6000, far larger than the frame of 976 by 472, so presses outside the
 * picture count too.
 */
import { Button } from '#engine';
import { WelcomeDlg } from '#src/boot/WelcomeDlg';
import { Box, color, Pic, TipFrame, Txt, VBox } from '#theme';
import { TouchSize } from '#ui';

export default () => (
  <TipFrame width={976} height={472}>
    <WelcomeDlg canEsc={false} />
    <TouchSize by={1.35} />
    <Pic name="bg" frame="welcome/welcome_bg" width={960} height={456} />
    <VBox gap={14} across="center" bottom={56}>
      <Txt as="title" size={44} text="欢迎来到九州" />
      <Txt as="strong" size={18} outline text="镇妖谷的风，专偷人的名字。趁还记得自己是谁，上路吧。" />
      <Txt as="note" outline color={color.second} text="点击任意处继续" />
    </VBox>
    <Box name="btnStart" width={6000} height={6000}>
      <Button />
    </Box>
  </TipFrame>
);
