import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Content, Icon, LOAD_FAILED, StatusView, TextInput } from '#/components';
import { useRequest } from '#/utils/loading/requests';
import { useParams, useStackNavigation } from '#/utils/navigation';
import { moderateScale } from '#/utils/theme';
import { loadMembers } from '../members';
import { useGroup } from '../useGroup';
import { MemberTiles } from './MemberTiles';

async function getGroupMembers(groupID: string) {
  const members = await loadMembers(groupID);
  if (!members) throw new Error('no members');
  return members;
}

/** All members of a group, to look for one by name. */
export default function GroupMemberListScreen() {
  const navigation = useStackNavigation();
  const { groupID, isOwner } = useParams('messageGroupMemberList');
  const { isThere, lastEvent } = useGroup(groupID);
  const members = useRequest(() => getGroupMembers(groupID), { key: `${groupID} ${lastEvent}` });
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');

  const word = searched.replace(/\s/g, '').toLowerCase();
  const shown = (members.value ?? []).filter(({ nickName = '' }) => nickName.toLowerCase().includes(word));
  const pick = (what: { invite: true } | { isKick: true }) => () =>
    isThere() && navigation.navigate('selectContactPerson', { ...what, groupID, isGoBack: true });

  return (
    <Content title="聊天成員" onBack={() => isThere() && navigation.goBack()}>
      <View style={styles.search}>
        <Icon name="search" size={moderateScale(17)} color="#999" />
        <TextInput
          value={text}
          placeholder="請輸入成員昵稱"
          returnKeyType="search"
          style={styles.input}
          onChangeText={(next) => {
            setText(next);
            setSearched('');
          }}
          onSubmitEditing={() => isThere() && setSearched(text)}
        />
      </View>
      {members.hasFailed && !members.value ? (
        <StatusView {...LOAD_FAILED} onPress={members.reload} />
      ) : (
        <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
          <MemberTiles
            members={shown}
            margin={moderateScale(10)}
            onInvite={pick({ invite: true })}
            onKick={isOwner ? pick({ isKick: true }) : undefined}
          />
        </ScrollView>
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
  input: { flex: 1, fontSize: moderateScale(14) },
});
