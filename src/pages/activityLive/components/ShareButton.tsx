import { Icon, PressView } from '#/components';
import { shareLive } from '#/features/liveRoom';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { scalePx, scaleStyle, themeMap } from '#/theme';

export const ShareButton = ({ room }: { room: ActivityLiveRoom | undefined }) => (
  <PressView
    accessibilityLabel="分享"
    style={styles.round}
    onPress={() => room && shareLive(`/activeLive/${room.ID}`, room.Title, room.CoverURL)}
  >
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
