import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, LinearGradient, LOAD_FAILED, PageView, TabButton } from '#/components';
import { enterShop } from '#/features/account';
import { loadCloudFiles } from '#/features/cloudFiles';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { useNetworkType } from '#/platform/connections/network';
import { useIsShopLogin } from '#/store/logins';
import { useCloudInfo } from '#/store/selectors';
import { openCloudFolder, resetCloudOrder } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { moderateScale, scalePx, scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import CloudFilesScreen from './files/CloudFilesScreen';
import CloudIndexScreen from './home/CloudIndexScreen';
import { pageIcons, tabIcons } from './icons';
import CloudMyScreen from './my/CloudMyScreen';
import type { CloudTabParams } from './tabs';
import CloudTransmitScreen from './transfers/CloudTransmitScreen';
import CloudUploadScreen from './transfers/CloudUploadScreen';

const Tab = createBottomTabNavigator<CloudTabParams>();

const tabs = [
  { name: 'CloudIndex', label: i18n('home'), icon: tabIcons.home, screen: CloudIndexScreen },
  { name: 'CloudFiles', label: '文件', icon: tabIcons.files, screen: CloudFilesScreen },
  // Shown as `UploadMark`, without the label, which only screen readers get.
  { name: 'CloudUpload', label: '上傳', icon: undefined, screen: CloudUploadScreen },
  { name: 'CloudTransmit', label: '傳輸', icon: tabIcons.transfers, screen: CloudTransmitScreen },
  { name: 'CloudMy', label: '我的', icon: tabIcons.account, screen: CloudMyScreen },
] as const;

/** The cloud drive with its tabs. It loads the folder tree, which all tabs use. */
export default function CloudDriveScreen() {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const routeName = useParams('Cloud')?.routeName;
  const initialTab = tabs.find(({ name }) => name === routeName)?.name ?? 'CloudIndex';
  const isShopLogin = useIsShopLogin();
  const networkType = useNetworkType();
  // Without the shop's login, the request only signs in. The new `key` then loads the files.
  const load = () => (isShopLogin ? dispatch(loadCloudFiles(networkType)) : dispatch(enterShop()));
  const tree = useRequest<unknown>(load, { key: isShopLogin });
  const hasLoaded = useCloudInfo() !== undefined;
  // Leaving the drive resets the open folder to the root, and the files to the default order.
  useEffect(
    () => () => {
      dispatch(openCloudFolder(0));
      resetCloudOrder();
    },
    [dispatch],
  );

  if (tree.hasFailed && !hasLoaded) return <PageView statusObj={{ ...LOAD_FAILED, onPress: tree.reload }} />;
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Tab.Navigator
        initialRouteName={initialTab}
        safeAreaInsets={{ bottom: 0 }}
        screenOptions={{
          headerShown: false,
          tabBarButton: TabButton,
          tabBarHideOnKeyboard: true,
          tabBarAllowFontScaling: false,
          tabBarActiveTintColor: '#2695FF',
          tabBarInactiveTintColor: '#999',
          tabBarStyle: styles.bar,
          tabBarIconStyle: styles.icon,
          tabBarLabelStyle: { fontSize: moderateScale(9), lineHeight: moderateScale(13) },
        }}
      >
        {tabs.map(({ name, label, icon, screen }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={screen}
            options={{
              title: label,
              // `CloudTransmit` listens for the event that opens the upload sheet, so it is mounted from the start.
              lazy: name !== 'CloudTransmit',
              tabBarAccessibilityLabel: label,
              tabBarLabel: icon ? label : () => null,
              tabBarIcon: ({ focused, color }) =>
                icon ? (
                  <Icon name={focused ? icon.selected : icon.normal} size={scalePx(47)} color={color} />
                ) : (
                  <UploadMark />
                ),
            }}
          />
        ))}
      </Tab.Navigator>
    </View>
  );
}

/** The blue upload button. Having no label below, it is moved down to the bar's middle, by pixels that do not scale. */
const UploadMark = () => (
  <LinearGradient colors={['#3AA0FF', '#2678FF']} style={[styles.upload, { top: 7 }]}>
    <Icon name={pageIcons.sendFile} size={scalePx(48)} color="#fff" />
  </LinearGradient>
);

const styles = scaleStyle({
  page: { flex: 1, backgroundColor: '$White' },
  icon: { width: 64, height: 47 },
  upload: { width: 109, height: 71, alignItems: 'center', justifyContent: 'center', borderRadius: 36 },
  bar: { backgroundColor: '$White', borderTopWidth: 0 },
});
