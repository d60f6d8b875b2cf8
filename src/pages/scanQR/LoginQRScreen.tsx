import { StyleSheet, Text, View } from 'react-native';
import { Avatar, HeaderBarButton, PageView, SubmitButton, Toast } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postQRCodeLogin } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { moderateScale, themeMap } from '#/theme';

const TV_PREFIX = 'kestro_tv';
const PC_PREFIX = 'kestro_pc';

/** The confirmation before another device is signed in by QR code. */
export default function LoginQRScreen() {
  const navigation = useStackNavigation();
  const { Ticket, userInfo } = useParams('LoginQR');
  const isTV = Ticket.startsWith(TV_PREFIX);

  async function handleSubmit() {
    const prefix = isTV ? TV_PREFIX : PC_PREFIX;
    const body = { Ticket: Ticket.slice(prefix.length) };
    const request = () => postQRCodeLogin({ body }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(request, '登錄失敗，請稍後再試'));
    if (!done) return;
    Toast.showSuccess('登錄成功');
    navigation.goBack();
  }

  return (
    <PageView isWhite headerObj={{ rightComponent: <HeaderBarButton text="取消" onPress={navigation.goBack} /> }}>
      <View style={styles.content}>
        <Avatar src={userInfo?.Portrait} size={moderateScale(80)} />
        <Text numberOfLines={2} style={styles.name}>
          {userInfo?.NickName}
        </Text>
        <Text style={styles.question}>
          將要登錄<Text style={styles.client}>{isTV ? 'KestroviaTV端' : 'KestroviaPC端'}</Text>，請確認是否本人操作
        </Text>
        <SubmitButton isPure text="允許登錄" buttonStyle={styles.button} onPress={handleSubmit} />
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', paddingTop: moderateScale(60), paddingHorizontal: moderateScale(28) },
  name: {
    marginTop: moderateScale(16),
    fontSize: moderateScale(18),
    fontWeight: 'bold',
    textAlign: 'center',
    color: themeMap.$BlackS,
  },
  question: {
    marginTop: moderateScale(28),
    fontSize: moderateScale(14),
    lineHeight: moderateScale(22),
    textAlign: 'center',
    color: themeMap.$BlackM,
  },
  client: { fontWeight: 'bold', color: themeMap.$BlackS },
  button: { alignSelf: 'stretch', marginTop: moderateScale(40) },
});
