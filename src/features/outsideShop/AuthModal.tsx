import { useRef, useState } from 'react';
import { Text } from 'react-native';
import background from '#/assets/pictures/auth_bg.svg';
import { Button, ImageBackground, Modal, overlaySlot } from '#/components';
import { getAuthTop } from '#/net/endpoints/mall';
import { tellFailure } from '#/net/RequestError';
import { openOutsideShop } from '#/platform/vendors/outsideShop';
import { scaleStyle } from '#/theme';

const TITLE = '申請淘寶授權';
const TEXT =
  '應淘寶要求，獲得返傭前請先進行官方授權！ \nKestroviaAPP是淘寶聯盟“官方優質合作夥伴”，查優惠，賺傭金，使用更安心！';

function ModalTBAuth() {
  const [isVisible, setIsVisible] = useState(true);
  const [isLoading, setIsLoading] = useState(false);
  /** Tells a pending request that the user has closed the dialog. */
  const isClosed = useRef(false);

  function close() {
    isClosed.current = true;
    setIsVisible(false);
  }

  async function authorise() {
    setIsLoading(true);
    try {
      const { url } = await getAuthTop();
      if (isClosed.current) return;
      close();
      if (url) await openOutsideShop({ type: 'url', payload: { url } });
    } catch (error) {
      tellFailure(error);
    }
    setIsLoading(false);
  }

  return (
    <Modal isVisible={isVisible} accessibilityLabel={TITLE} onClose={close}>
      <ImageBackground src={background} style={styles.card}>
        <Text style={styles.title}>{TITLE}</Text>
        <Text style={styles.text}>{TEXT}</Text>
        <Button isGradient title="確認淘寶授權" loading={isLoading} style={styles.button} onPress={authorise} />
      </ImageBackground>
    </Modal>
  );
}

const slot = overlaySlot();

/** Asks the user to connect an account of the outside shop, which is needed for commissions. */
export const AuthModal = { show: () => slot.show(<ModalTBAuth />), hide: slot.hide };

const styles = scaleStyle({
  card: {
    width: 480,
    height: 595,
    alignSelf: 'center',
    alignItems: 'center',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: '$White',
  },
  title: { marginTop: 184, fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  text: {
    marginTop: 40,
    marginRight: 21,
    marginBottom: 20,
    marginLeft: 26,
    fontSize: 28,
    lineHeight: 36,
    color: '$BlackL',
  },
  button: { width: 440, height: 88, borderRadius: 44 },
});
