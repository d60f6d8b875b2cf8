import { Text, View } from 'react-native';
import { Icon, Modal, SubmitButton } from '#/components';
import { useStackNavigation } from '#/navigation';
import { moderateScale, scalePx, scaleStyle, themeMap, windowWidth } from '#/theme';

interface AppointmentSuccessfulProps {
  visible: boolean;
  onclose: () => void;
}

/** The confirmation of a reservation. Only its button closes it, which also leaves the form. */
export function AppointmentSuccessful({ visible, onclose }: AppointmentSuccessfulProps) {
  const navigation = useStackNavigation();
  function handleCloseAppointmentSuccessModal() {
    onclose();
    navigation.navigate('HomeMy');
  }
  return (
    <Modal coverScreen isVisible={visible} backdropOpacity={0.35} accessibilityLabel="下單成功">
      <View style={[styles.card, { width: windowWidth - moderateScale(100) }]}>
        <View style={styles.sign}>
          <Icon name="check" size={scalePx(72)} color={themeMap.$White} />
        </View>
        <Text style={styles.title}>下單成功</Text>
        <Text style={styles.text}>您的專屬客服會在近期跟您聯繫 請註意查看</Text>
        <SubmitButton isPure buttonStyle={styles.button} onPress={handleCloseAppointmentSuccessModal} />
      </View>
    </Modal>
  );
}

const styles = scaleStyle({
  card: { alignSelf: 'center', alignItems: 'center', padding: 48, borderRadius: 24, backgroundColor: '$White' },
  sign: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 60,
    backgroundColor: '$Green',
  },
  title: { marginTop: 28, fontSize: 34, fontWeight: 'bold', color: '$BlackS' },
  text: { marginTop: 16, marginBottom: 40, fontSize: 26, lineHeight: 38, textAlign: 'center', color: '$BlackL' },
  button: { alignSelf: 'stretch' },
});
