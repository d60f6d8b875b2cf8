import { useState } from 'react';
import { Text, View } from 'react-native';
import {
  cardStyles,
  Divider,
  GuideItem,
  Modal,
  PageView,
  type PageViewProps,
  RedPage,
  StateEmpty,
  StateError,
  StateLoad,
  TitledCard,
  Toast,
} from '#/components';
import { scaleStyle } from '#/theme';
import { Example, Tries } from '../components/Example';

const pages: Record<string, PageViewProps> = {
  'default title': {},
  'title and icon': {
    isWhite: true,
    headerObj: {
      centerComponent: { text: '我的設置' },
      rightComponent: { icon: 'share', accessibilityLabel: '分享', onPress: () => Toast.showInfo('分享') },
    },
  },
  'black, no header': { isBlack: true, headerHide: true, headerObj: { barStyle: 'light-content' } },
  loading: { statusObj: { status: StateLoad } },
  empty: { statusObj: { status: StateEmpty, tips: '暫無數據' } },
  error: {
    statusObj: { status: StateError, tips: '頁面錯誤', button: '重新加載', onPress: () => Toast.showInfo('重新加載') },
  },
};

export default function Pages() {
  const [page, setPage] = useState<PageViewProps>();
  const close = () => setPage(undefined);
  const tries = Object.fromEntries(Object.entries(pages).map(([name, props]) => [name, () => setPage(props)]));
  return (
    <>
      <Example title="PageView, Header, StatusView">
        <Tries tries={tries} />
        <Modal coverScreen isVisible={!!page} onClose={close}>
          <PageView {...page} onBack={close}>
            <Text style={styles.content} onPress={close}>
              點此返回
            </Text>
          </PageView>
        </Modal>
      </Example>
      <Example isWide title="RedPage">
        <View style={styles.frame}>
          <RedPage />
        </View>
      </Example>
      <Example title="TitledCard">
        <TitledCard title="我的訂單" link={{ text: '全部訂單', onPress: () => Toast.showInfo('全部訂單') }}>
          <View style={cardStyles.tiles}>
            {['待付款', '待發貨'].map((content) => (
              <GuideItem key={content} count={2} content={content} style={cardStyles.tile} />
            ))}
          </View>
        </TitledCard>
      </Example>
      <Example title="Divider">
        <Text>10 design px, visible</Text>
        <Divider height={10} color="#eeeeee" />
        <Text>40 design px, a gap</Text>
        <Divider height={40} />
        <Text>The end</Text>
      </Example>
    </>
  );
}

const styles = scaleStyle({
  frame: { height: 700 },
  content: { padding: 60, fontSize: 28, textAlign: 'center', color: '$BlackL' },
});
