import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import logo from '#/assets/pictures/defaultAvatar.svg';
import {
  Alert,
  alert,
  KestroModal,
  Modal,
  ModalView,
  type ModalViewHandle,
  Sheet,
  SlidingUpModalPanel,
  SlidingUpPanel,
  type SlidingUpPanelHandle,
  TextInput,
  Toast,
  TopToast,
} from '#/components';
import { toNavigate } from '#/navigation';
import { scaleStyle } from '#/theme';
import { Example, Tries } from '../components/Example';

export default function Overlays() {
  return (
    <>
      <Example title="Toast">
        <Tries
          tries={{
            showLoading: () => Toast.showLoading(),
            'showLoading, text': () => Toast.showLoading('支付中'),
            'showLoading, empty': () => Toast.showLoading(''),
            'showLoading, then showLongLoading': () => {
              Toast.showLoading();
              setTimeout(() => Toast.showLongLoading('上傳圖片中'), 1000);
              setTimeout(Toast.hideLoading, 8000);
            },
            'showLoading, then a message and hideLoading': () => {
              Toast.showLoading();
              Toast.showError('刪除失敗，請稍後再試');
              Toast.hideLoading();
            },
            'a message, then showLoading and a question': () => {
              Toast.showSuccess('支付成功');
              Toast.showLoading();
              Alert.alert('系統提示', '余額更新較慢，現在查看嗎？', [
                { text: '取消', style: 'cancel' },
                { text: '查看' },
              ]);
            },
            showSuccess: () => Toast.showSuccess('刪除成功'),
            showInfo: () => Toast.showInfo('請先選擇商品分類'),
            showWarn: () => Toast.showWarn('請輸入手機號碼'),
            showError: () => Toast.showError('用戶名或密碼不正確，請檢查後重新輸入，或者使用驗證碼登錄'),
          }}
        />
      </Example>
      <Example title="TopToast">
        <Tries
          tries={{
            'below the top': () => TopToast.show({ message: '有12条数据更新', top: 60 }),
            'dark, centred': () =>
              TopToast.show({
                message: '暫無數據推薦，休息會兒吧',
                placement: 'center',
                animationType: 'slide-in',
                backgroundColor: 'rgba(0, 0, 0, 0.7)',
                fontColor: '#fff',
              }),
            hideAll: TopToast.hideAll,
          }}
        />
      </Example>
      <Alerts />
      <Modals />
      <Panels />
    </>
  );
}

function Alerts() {
  const [answer, setAnswer] = useState<string>();
  const cancel = { text: '取消', style: 'cancel', onPress: () => setAnswer('取消') } as const;
  const confirm = { text: '確認', onPress: () => setAnswer('確認') };
  return (
    <>
      <Example title="Alert.alert" answer={answer}>
        <Tries
          tries={{
            'one action': () => Alert.alert('系統提示', '服務資源不存在', [{ text: '關閉提示' }]),
            'two actions': () => Alert.alert('刪除評論', '刪除以後不能恢復，確定要刪除這條評論嗎？', [cancel, confirm]),
            'not cancelable': () => Alert.alert('系統提示', '登錄已失效', [confirm], { cancelable: false }),
            'with a logo': () => Alert.alert('歡迎回來', '今天的任務還沒有完成', [confirm], { logo, isCircle: true }),
            'an element': () => Alert.alert('', <Text style={styles.text}>任何內容都可以放在這裏</Text>, [confirm]),
          }}
        />
      </Example>
      <Example title="alert.show">
        <Tries
          tries={{
            'two options': () =>
              alert.show({
                message: '發現新版本，更新後繼續使用',
                options: [
                  { text: '關閉提示', type: 'cancel' },
                  { text: '退出應用', type: 'confirm', onPress: () => setAnswer('退出應用') },
                ],
              }),
            'three options': () =>
              alert.show({
                title: '余額寶',
                message: '轉入後立即開始計算收益',
                options: [{ text: '稍後' }, { text: '了解更多', type: 'middle' }, { text: '轉入', type: 'confirm' }],
              }),
            'no option': () => alert.show({ title: '', message: '沒有標題，按鈕只會關閉提示' }),
          }}
        />
      </Example>
    </>
  );
}

function Modals() {
  const [open, setOpen] = useState<'slide' | 'zoom' | 'Sheet' | 'KestroModal' | 'ModalView'>();
  const [events, setEvents] = useState<string[]>([]);
  const tell = (event: string) => setEvents((before) => [...before, event]);
  const modalView = useRef<ModalViewHandle>(null);
  const close = () => setOpen(undefined);
  const card = (
    <View style={styles.card}>
      <Text style={styles.text}>點擊空白處關閉</Text>
    </View>
  );
  return (
    <Example title="Modal, Sheet, KestroModal, ModalView" answer={events.join(' ')}>
      <Tries
        tries={{
          'Modal, slide': () => setOpen('slide'),
          'Modal, zoom': () => setOpen('zoom'),
          Sheet: () => setOpen('Sheet'),
          KestroModal: () => setOpen('KestroModal'),
          ModalView: () => setOpen('ModalView'),
        }}
      />
      <Modal coverScreen isVisible={open === 'slide'} onClose={close}>
        {card}
      </Modal>
      <Modal coverScreen isVisible={open === 'zoom'} animationIn="zoomIn" animationOut="fadeOut" onClose={close}>
        {card}
      </Modal>
      <Sheet coverScreen isVisible={open === 'Sheet'} onClose={close}>
        <View style={styles.sheet}>
          <TextInput placeholder="請輸入備註" />
          <Tries
            tries={{
              'a message': () => Toast.showInfo('請先填寫備註'),
              'a dialog over it': () => Alert.alert('系統提示', '確定放棄填寫嗎？', [{ text: '確定', onPress: close }]),
              'another screen': () => toNavigate('Login'),
            }}
          />
        </View>
      </Sheet>
      <KestroModal coverScreen isVisible={open === 'KestroModal'} onClose={close}>
        {card}
      </KestroModal>
      <ModalView
        ref={modalView}
        visible={open === 'ModalView'}
        animationType="slide"
        onShow={() => tell('onShow')}
        onDismiss={() => tell('onDismiss')}
        onRequestClose={close}
      >
        <View style={styles.sheet}>
          <TextInput placeholder="請輸入文件夾名稱" />
          <Tries
            tries={{
              disMiss: () =>
                modalView.current?.disMiss(() => {
                  tell('disMiss');
                  close();
                }),
            }}
          />
        </View>
      </ModalView>
    </Example>
  );
}

function Panels() {
  const [open, setOpen] = useState<'panel' | 'modal'>();
  const [events, setEvents] = useState<string[]>([]);
  const tell = (event: string) => setEvents((before) => [...before, event]);
  const panel = useRef<SlidingUpPanelHandle>(null);
  const close = () => setOpen(undefined);
  return (
    <Example title="SlidingUpPanel, SlidingUpModalPanel" answer={events.join(' ')}>
      <Tries tries={{ SlidingUpPanel: () => setOpen('panel'), SlidingUpModalPanel: () => setOpen('modal') }} />
      <SlidingUpPanel
        ref={panel}
        visible={open === 'panel'}
        contentHeight={300}
        backdropOpacity={0.2}
        showCloseLine
        showBorderRadius
        onQuickClose={() => tell('onQuickClose')}
        animatedOpenCallback={() => tell('up')}
        onClose={close}
        animatedCloseCallback={() => tell('down')}
      >
        <View style={styles.sheet}>
          <Text style={styles.text}>只有它的主人能收起它</Text>
          <Tries tries={{ handleSlideDown: () => panel.current?.handleSlideDown() }} />
        </View>
      </SlidingUpPanel>
      <SlidingUpModalPanel isRootSibling visible={open === 'modal'} onCancel={close}>
        <View style={styles.card}>
          <Text style={styles.text}>點擊空白處關閉</Text>
        </View>
      </SlidingUpModalPanel>
    </Example>
  );
}

const styles = scaleStyle({
  card: { margin: 60, padding: 60, borderRadius: 16, backgroundColor: '$White' },
  sheet: { padding: 60, gap: 40 },
  text: { fontSize: 28, textAlign: 'center', color: '$BlackM' },
});
