import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Content, FlatList, Icon, statusOf, StatusView, TextInput } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { moderateScale } from '#/theme';
import { toArraySection } from '#/utils/lists';
import { useGroup } from '../useGroup';
import { useMembers } from '../useMembers';
import { COLUMNS, MemberTiles } from './MemberTiles';

/** Names and search texts are compared without blanks and in lower case. */
const searchable = (text = '') => text.replace(/\s/g, '').toLowerCase();

/** All members of a group, with a search by name. */
export default function GroupMemberListScreen() {
  const navigation = useStackNavigation();
  const { groupID = '', isOwner } = useParams('messageGroupMemberList') ?? {};
  const { checkMembership } = useGroup(groupID);
  const members = useMembers(groupID);
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');

  const status = statusOf(members);
  const shown = (members.value ?? []).filter(({ nickName }) => searchable(nickName).includes(searchable(searched)));
  // The last row also holds the buttons, so a list without members has one empty row.
  const rows = shown.length ? toArraySection(shown, COLUMNS) : [[]];
  const openPicker = (mode: { invite: true } | { isKick: true }) =>
    checkMembership() && navigation.navigate('selectContactPerson', { ...mode, groupID, isGoBack: true });

  return (
    <Content onBack={() => checkMembership() && navigation.goBack()}>
      <View style={styles.search}>
        <Icon name="search" size={moderateScale(17)} color="#999" />
        <TextInput
          value={text}
          placeholder="請輸入成員昵稱"
          returnKeyType="search"
          style={styles.input}
          onChangeText={(next) => {
            setText(next);
            // All members return until the new text is submitted.
            setSearched('');
          }}
          onSubmitEditing={() => checkMembership() && setSearched(text)}
        />
      </View>
      {status ? (
        <StatusView {...status} />
      ) : (
        <>
          {!shown.length && <Text style={styles.nobody}>暫無相關成員</Text>}
          <FlatList
            showsVerticalScrollIndicator
            keyboardDismissMode="on-drag"
            keyboardShouldPersistTaps="handled"
            data={rows}
            contentContainerStyle={styles.members}
            ListFooterComponent={null}
            renderItem={({ item, index }) => {
              const isLast = index === rows.length - 1;
              return (
                <MemberTiles
                  members={item}
                  margin={moderateScale(10)}
                  onInvite={isLast ? () => openPicker({ invite: true }) : undefined}
                  onKick={isLast && isOwner ? () => openPicker({ isKick: true }) : undefined}
                />
              );
            }}
          />
        </>
      )}
    </Content>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(8),
    height: moderateScale(44),
    paddingHorizontal: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
  },
  nobody: { paddingTop: moderateScale(15), fontSize: moderateScale(13), textAlign: 'center', color: '#999' },
  members: { paddingTop: moderateScale(20) },
  input: { flex: 1, fontSize: moderateScale(14) },
});
