import { Icon, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { handleShare, ModalShare } from '#/features/sharing';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { ignoreError } from '#/utils/ignoreError';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';

async function shareRoom({ ID, Title, CoverURL = '' }: ActivityLiveRoom) {
  handleShare({
    select: await ModalShare.show(),
    title: Title,
    description: '更多精彩直播尽在Kestrovia~',
    webpageUrl: `${buildConfig.H5_PREFIX_TT}/activeLive/${ID}`,
    thumbImageUrl: CoverURL,
  });
}

export const ShareButton = ({ room }: { room: ActivityLiveRoom | undefined }) => (
  <PressView accessibilityLabel="分享" style={styles.round} onPress={() => room && shareRoom(room).catch(ignoreError)}>
    <Icon name="share" size={scalePx(40)} color={themeMap.$BlackM} />
  </PressView>
);

const styles = scaleStyle({
  round: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 20,
    borderRadius: 38,
    backgroundColor: '$PageBg',
  },
});
