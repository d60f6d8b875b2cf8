import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PageView } from '#/components';
import { i18n } from '#/utils/i18n';
import type { HomeTabParams } from './routes';

const Tab = createBottomTabNavigator<HomeTabParams>();

const UpcomingTab = () => <PageView isBack={false} statusObj={{ status: 'EMPTY', tips: '即將開放' }} />;

export default function HomeTabScreen() {
  return (
    <Tab.Navigator initialRouteName="HomeNews" screenOptions={{ headerShown: false, tabBarActiveTintColor: '#F85959' }}>
      <Tab.Screen name="HomeNews" component={UpcomingTab} options={{ title: i18n('home') }} />
      <Tab.Screen name="HomeShortVideo" component={UpcomingTab} options={{ title: i18n('shortVideo') }} />
      <Tab.Screen name="HomeHall" component={UpcomingTab} options={{ title: i18n('hall') }} />
      <Tab.Screen name="HomeShop" component={UpcomingTab} options={{ title: i18n('huiYuanGou') }} />
      <Tab.Screen name="HomeMy" component={UpcomingTab} options={{ title: i18n('woDe') }} />
    </Tab.Navigator>
  );
}
