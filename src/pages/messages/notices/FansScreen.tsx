import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Content, FlatList, Icon, PressView, TextInput, Toast } from '#/components';
import { useFollow } from '#/features/marks';
import type { Notice } from '#/net/contract/messages';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { toastShow } from '#/utils/toasts';
import { openProfile } from './noticeLinks';
import { NoticeHeading } from './NoticeRow';
import { useNotices } from './useNotices';

function FansItem({ notice: { Title, CreatedAt, RelationUserID, RelationUser } }: { notice: Notice }) {
  const { isFollowed, toggleFollow } = useFollow(RelationUserID, {
    attentionStatus: RelationUser?.AttentionStatus,
    Kind: 1,
    onFailed: (follow) => Toast.showWarn(follow ? '關註失敗' : '取消關註失敗'),
  });
  const open = () => openProfile(RelationUserID);
  return (
    <View style={styles.row}>
      <PressView accessibilityLabel={RelationUser?.NickName ?? '用戶'} onPress={open}>
        <Avatar src={RelationUser?.Portrait} size={moderateScale(40)} />
      </PressView>
      <View style={styles.body}>
        <PressView bounce={false} style={styles.texts} onPress={open}>
          <NoticeHeading title={Title} time={useClockText(formatChatTime, CreatedAt)} />
        </PressView>
        <PressView style={[styles.follow, isFollowed && styles.followed]} onPress={toggleFollow}>
          {!isFollowed && <Icon name="plus" size={moderateScale(11)} color={themeMap.$Primary} />}
          <Text style={[styles.text, isFollowed && styles.followedText]}>{isFollowed ? '已回關' : '回關'}</Text>
        </PressView>
      </View>
    </View>
  );
}

/** The search bar for fans. Searching clears the field. */
function SearchBar({ onSearch }: { onSearch: (text: string) => void }) {
  const [text, setText] = useState('');
  function search() {
    setText('');
    if (text) onSearch(text);
    else toastShow({ message: '請輸入關鍵字', top: moderateScale(40) });
  }
  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        <Icon name="search" size={moderateScale(16)} color="#999" />
        <TextInput
          value={text}
          placeholder="請輸入用戶名"
          returnKeyType="search"
          style={styles.input}
          onChangeText={setText}
          onSubmitEditing={search}
        />
      </View>
      <PressView style={styles.button} onPress={search}>
        <Text style={styles.buttonText}>搜索</Text>
      </PressView>
    </View>
  );
}

export default function FansScreen() {
  const [searched, setSearched] = useState('');
  const fans = useNotices('fans', { pageSize: 20, FansName: searched });
  const handleSearch = (name: string) => (name === searched ? fans.refresh() : setSearched(name));
  // Pull-to-refresh during a search clears the search and shows all fans.
  const onRefresh = () => (searched ? setSearched('') : fans.refresh());

  return (
    <Content>
      <SearchBar onSearch={handleSearch} />
      <FlatList
        {...fans.listProps}
        endsWhenEmpty
        onRefresh={onRefresh}
        renderItem={({ item }) => <FansItem notice={item} />}
      />
    </Content>
  );
}

const BAR_HEIGHT = verticalScale(35);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: moderateScale(15),
    paddingVertical: moderateScale(8),
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(6),
    height: BAR_HEIGHT,
    paddingHorizontal: moderateScale(12),
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: '#f2f3f5',
  },
  input: { flex: 1, fontSize: moderateScale(14) },
  button: { minWidth: moderateScale(50), height: BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: moderateScale(14), color: '#333' },
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(10), paddingLeft: moderateScale(15) },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(10),
    paddingVertical: moderateScale(8),
    paddingRight: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
  },
  texts: { flex: 1 },
  follow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: moderateScale(60),
    height: moderateScale(30),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$Primary,
    borderRadius: moderateScale(4),
  },
  followed: { borderColor: '#bbb' },
  text: { fontSize: moderateScale(12), color: themeMap.$Primary },
  followedText: { color: '#999' },
});
