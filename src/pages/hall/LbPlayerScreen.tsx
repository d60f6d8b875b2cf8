import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Alert, Content, Icon, PressView, Toast } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { Lebo, LeboEvent, type Receiver } from '#/platform/vendors/casting';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { CastingGuide } from './casting/CastingGuide';
import { Receivers } from './casting/Receivers';

/** Casts a video to a television on the same network. */
export default function LbPlayerScreen() {
  const navigation = useStackNavigation();
  const { playSource, current = 0 } = useParams('lbPlayer')?.res ?? {};
  const [receivers, setReceivers] = useState<Receiver[]>();
  const [castingIndex, setCastingIndex] = useState<number>();

  useEffect(() => {
    const subscription = LeboEvent.addListener('onBrowseSuccess', ({ list }) => {
      Toast.hideLoading();
      if (list) setReceivers(list);
    });
    Lebo.startBrowse();
    return () => subscription.remove();
  }, []);

  function refresh() {
    setReceivers(undefined);
    Toast.showLoading('刷新中...');
    Lebo.startBrowse();
  }

  function cast(index: number) {
    setCastingIndex(index);
    Lebo.startPlayMedia(index, playSource, 'VIDEO', current, {});
  }

  function stopAndLeave() {
    Lebo.stopPlay();
    navigation.goBack();
  }

  function leave() {
    if (castingIndex === undefined) return navigation.goBack();
    Alert.alert('提示', '正在投屏,是否繼續投屏?', [
      { text: '結束', style: 'cancel', onPress: stopAndLeave },
      { text: '繼續', onPress: () => navigation.goBack() },
    ]);
  }

  useBackKey(() => {
    leave();
    return true;
  });

  return (
    <Content
      onBack={leave}
      rightComponent={
        <PressView accessibilityLabel="刷新" hitSlop={12} onPress={refresh}>
          <Icon name="refresh" size={21} />
        </PressView>
      }
    >
      <ScrollView showsVerticalScrollIndicator={false}>
        <Receivers receivers={receivers} castingIndex={castingIndex} onCast={cast} />
        <CastingGuide />
      </ScrollView>
    </Content>
  );
}
