import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Toast } from '#/components';
import { AnchorPill, ChatInput, DanmuArea, type DanmuHandle, RoomFrame } from '#/features/liveRoom';
import { handleCountFormat } from '#/features/sysConfig';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { getLiveUrl } from '#/net/endpoints/live';
import { checkPermission, type PermissionStatus, requestPermission } from '#/platform/device/permissions';
import { useAppState } from '#/platform/lifecycle/appState';
import type { PushProperties } from '#/platform/media/pusher';
import { PushView, type PushViewHandle, type PushViewProps } from '#/platform/media/PushView';
import { reportError } from '#/platform/reportError';
import { useShopUser } from '#/store/selectors';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { DEFAULT_PROPERTIES } from '../panels/choices';
import { PushBeauty } from '../panels/PushBeauty';
import { PushSet } from '../panels/PushSet';
import { BottomBar, StartButton } from './BottomArea';
import { TopArea } from './TopArea';
import { type BroadcastOptions, useBroadcast } from './useBroadcast';

/** A permission that does not exist on the device counts as granted. */
const isAllowed = (status: PermissionStatus | undefined) => status === 'granted' || status === 'unavailable';

/** `ask` is `requestPermission`, or `checkPermission`, which does not ask the user. */
async function mayBroadcast(ask: typeof requestPermission) {
  return isAllowed(await ask('camera').catch(reportError)) && isAllowed(await ask('recordAudio').catch(reportError));
}

/** The camera view, rendered once camera and microphone are permitted. Changing its key asks for them again. */
function TXViewPush(props: PushViewProps) {
  const [isPermitted, setPermitted] = useState(false);
  const isActive = useAppState() === 'active';

  useEffect(() => {
    let isShown = true;
    void mayBroadcast(requestPermission).then((isGranted) => {
      if (isGranted) setPermitted(true);
      else if (isShown) Toast.showError('攝像頭權限申請失敗,請到系統設置允許打開');
    });
    return () => {
      isShown = false;
    };
  }, []);
  // Also checks them whenever the app becomes active, because the user may have changed them in the settings.
  useEffect(() => {
    if (isActive) void mayBroadcast(checkPermission).then((isGranted) => isGranted && setPermitted(true));
  }, [isActive]);

  return isPermitted ? <PushView {...props} /> : null;
}

/** Runs the action if the room's chat is connected; otherwise shows a warning. */
export type WhenConnected = (action: () => void) => void;

interface PushRoomProps extends Omit<BroadcastOptions, 'onNotPermitted'> {
  /** The name and portrait in the header; by default those of the user's shop profile. */
  anchor?: { name?: string; avatarUrl?: string };
  /** The content below the header, and the first button of the bottom bar; both are hidden until the live starts. */
  underHeader?: ReactNode;
  firstInBar?: ReactNode;
  sheet?: (whenConnected: WhenConnected) => ReactNode;
}

/** The screen on which an anchor broadcasts a live. */
export function PushRoom({ anchor, underHeader, firstInBar, sheet, ...live }: PushRoomProps) {
  const navigation = useStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const profile = useShopUser();
  const { name, avatarUrl } = anchor ?? profile ?? {};
  const pusher = useRef<PushViewHandle>(null);
  const danmu = useRef<DanmuHandle>(null);
  const [cameraKey, setCameraKey] = useState(0);
  const { channel, isStarting, isStarted, start, askToEnd } = useBroadcast(pusher, danmu, {
    ...live,
    onNotPermitted: () => setCameraKey(cameraKey + 1),
  });
  const pushInfo = useRequest(() => getLiveUrl({ params: { id: live.liveId } }), { key: live.liveId });
  const { id, pushUrl } = pushInfo.value ?? {};

  const [properties, setProperties] = useState(DEFAULT_PROPERTIES);
  const [panel, setPanel] = useState<'chat' | 'beauty' | 'settings'>();
  const isTyping = panel === 'chat';
  // Closes only the given panel, because another one may have opened before the keyboard hid.
  const close = (own: typeof panel) => () => setPanel((open) => (open === own ? undefined : open));
  const change = (changed: Partial<PushProperties>) => setProperties((former) => ({ ...former, ...changed }));
  const whenConnected: WhenConnected = (action) =>
    channel.isConnected ? action() : Toast.showWarn('連接異常，請退出重試');

  useBackKey(() => {
    askToEnd();
    // The room stays open until the anchor has confirmed.
    return true;
  });

  return (
    <RoomFrame
      record={pushInfo}
      picture={
        pushUrl ? (
          <TXViewPush
            key={cameraKey}
            ref={pusher}
            source={pushUrl}
            properties={properties}
            onTXViewPushDisconnect={() => Toast.showWarn('直播已中斷，正在重新連接')}
          />
        ) : null
      }
    >
      {isTyping ? (
        <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={close('chat')} />
      ) : (
        <View pointerEvents="box-none" style={[styles.overlay, { top, bottom }]}>
          <TopArea
            underHeader={isStarted && underHeader}
            onEnd={askToEnd}
            onSettings={() => setPanel('settings')}
            onSwitchCamera={() => pusher.current?.switchCamera()}
          >
            {isStarted && (
              <AnchorPill
                name={name}
                avatar={avatarUrl}
                count={channel.popularValue && handleCountFormat({ count: channel.popularValue })}
              />
            )}
          </TopArea>
          {isStarted ? (
            <BottomBar
              likeNum={channel.likeNum}
              onChat={() => whenConnected(() => setPanel('chat'))}
              onShare={() => navigation.push('liveShare', { id })}
              onBeauty={() => setPanel('beauty')}
            >
              {firstInBar}
            </BottomBar>
          ) : (
            pushInfo.value && <StartButton isStarting={isStarting} onPress={start} />
          )}
        </View>
      )}
      <DanmuArea ref={danmu} userName={profile?.name} userId={profile?.id} />
      {isTyping && <ChatInput channel={channel} placeholder="跟粉絲聊點啥~" onClose={close('chat')} />}
      <PushBeauty isVisible={panel === 'beauty'} properties={properties} onChange={change} onClose={close('beauty')} />
      <PushSet isVisible={panel === 'settings'} properties={properties} onChange={change} onClose={close('settings')} />
      {sheet?.(whenConnected)}
    </RoomFrame>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: 0, right: 0, justifyContent: 'space-between' },
});
