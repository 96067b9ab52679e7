/*
 * Offers a way to find players and add them as friends: a name search on top, a list of strangers
 * below and a button for another batch in the footer. Searching and changing the batch go to
 * AddFriendDlg, while adding goes to the StrangerRow of the row that was clicked.
 */
import { on } from '#engine';
import { AddFriendDlg, StrangerRow } from '#src/social/AddFriendDlg';
import { Footer, HBox, Input, MainButton, Pic, Row, Scroll, SecondButton, Txt, Window } from '#theme';
import { List } from '#ui';

/**
 * Enter in the field and the search button share onSearch, so both give the same result.
 */
export default () => (
  <Window title="添加好友" width={520} height={640} fits>
    <AddFriendDlg />
    <HBox left={24} top={78} gap={12}>
      <Input
        name="friendNameEdit"
        width={328}
        placeholder="输入玩家名字"
        maxLength={12}
        enter={on(AddFriendDlg, 'onSearch')}
      />
      <SecondButton name="searchBtn" text="查找" click={on(AddFriendDlg, 'onSearch')} />
    </HBox>
    <Scroll name="list" left={24} right={38} top={136} bottom={86} columns={1} gap={6} empty="没有找到玩家">
      <List />
      <Row height={60}>
        <StrangerRow />
        <Pic name="icon" frame="people/face-1" size={40} left={12} />
        <Txt name="name" as="strong" left={66} />
        <Txt name="level" as="note" left={250} />
        <MainButton name="addBtn" text="添加" small right={12} click={on(StrangerRow, 'onAdd')} />
      </Row>
    </Scroll>
    <Footer>
      <SecondButton name="changeBtn" text="换一批" click={on(AddFriendDlg, 'onChange')} />
    </Footer>
  </Window>
);
