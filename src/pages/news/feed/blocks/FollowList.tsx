import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useAppSelector } from '#/store/store';
import { themeMap } from '#/theme';
import { Strip } from './Strip';

const SHOWN_FIRST = 10;
const VERIFIED = 2;
const DISC = 60;

/** A row of the accounts that the user follows: the first ten, or all of them once the list has loaded again. */
export function FollowList() {
  const navigation = useStackNavigation();
  const accounts = useAppSelector(({ omuReducer }) => omuReducer.attentions);
  const [initialAccounts] = useState(accounts);
  if (!accounts?.length) return null;
  const shown = accounts === initialAccounts ? accounts.slice(0, SHOWN_FIRST) : accounts;
  return (
    <Strip contentContainerStyle={styles.entries}>
      {shown.map(({ ID, Portrait, NickName, UserName, AccountType }) => (
        <Entry key={ID} name={NickName || UserName} onPress={() => navigation.push('SelfMedia', { ID })}>
          <Avatar src={Portrait} isPreload={false} size={DISC} />
          {AccountType === VERIFIED && (
            <View accessibilityLabel="已認證" style={styles.badge}>
              <Icon name="check" size={12} color={themeMap.$White} />
            </View>
          )}
        </Entry>
      ))}
      <Entry name="全部關註" onPress={() => navigation.push('MySubscription', { type: 1 })}>
        <View style={styles.all}>
          <Icon name="more" size={26} color={themeMap.$Primary} />
        </View>
      </Entry>
    </Strip>
  );
}

const Entry = ({ name, onPress, children }: { name?: string; onPress: () => void; children: ReactNode }) => (
  <PressView style={styles.entry} onPress={onPress}>
    <View>{children}</View>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </PressView>
);

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  entries: { gap: 6, paddingLeft: 15, paddingRight: 35 },
  entry: { width: 72, alignItems: 'center', gap: 6 },
  all: { ...centred, width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: '#FEEEEE' },
  badge: {
    ...centred,
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 20,
    height: 20,
    borderWidth: 2,
    borderColor: themeMap.$White,
    borderRadius: 10,
    backgroundColor: '#FFB12B',
  },
  name: { fontSize: 12, color: '#222222' },
});
