import { View } from 'react-native';
import { Icon } from '#/components';
import { useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/navigation';
import { CategoryIcon } from '../components/CategoryIcon';
import { UnreadBadge } from '../components/UnreadBadge';
import { items } from './categories';
import { CenterRow } from './CenterRow';

/** A row for each type of notice, and one that opens the user's chat groups. */
export function CategoryRows() {
  const navigation = useStackNavigation();
  const messageItems = useAppSelector(({ messageReducer }) => messageReducer.messageItems);
  return (
    <View>
      {items.map(({ type, key, label, route }) => {
        const stat = key === 'groupChat' ? undefined : messageItems[type];
        return (
          <CenterRow
            key={key}
            picture={<CategoryIcon name={key} />}
            title={label}
            line={stat?.Content}
            onPress={() =>
              route === 'messageGroupChat' ? navigation.push(route, { isGoBack: true }) : navigation.push(route)
            }
          >
            <UnreadBadge count={stat?.UnreadCount ?? 0} />
            <Icon name="right" size={20} color="#bbb" />
          </CenterRow>
        );
      })}
    </View>
  );
}
