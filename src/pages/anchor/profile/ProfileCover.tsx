import { Text, View } from 'react-native';
import { ImageBackground, LinearGradient } from '#/components';
import { handleCountFormat } from '#/features/sysConfig';
import type { PublicUser } from '#/net/contract/account';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle } from '#/theme';
import stage from '../assets/stage.svg';
import { ClearHeader } from '../components/ClearHeader';

const SHADE = ['rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0)'] as const;
const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

interface ProfileCoverProps {
  name: string | undefined;
  user: Pick<PublicUser, 'Background' | 'Attentions' | 'Fans'> | undefined;
}

export function ProfileCover({ name, user }: ProfileCoverProps) {
  return (
    <ImageBackground src={user?.Background || stage} style={styles.cover}>
      <LinearGradient colors={SHADE} start={TOP} end={BOTTOM} style={styles.topShade} />
      <ClearHeader />
      <LinearGradient colors={SHADE} start={BOTTOM} end={TOP} style={styles.caption}>
        <Text ref={useTitleFocus(!name)} numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.counts}>
          {user && (
            <>
              <Text style={styles.count}>關註&nbsp;{handleCountFormat({ count: user.Attentions ?? 0 })}</Text>
              <Text style={styles.count}>粉絲&nbsp;{handleCountFormat({ count: user.Fans ?? 0 })}</Text>
            </>
          )}
        </View>
      </LinearGradient>
    </ImageBackground>
  );
}

const styles = scaleStyle({
  // The cover extends 20 px below the rounded top of the page's content.
  cover: { height: 620, justifyContent: 'space-between', backgroundColor: '$BlackL' },
  topShade: { position: 'absolute', top: 0, left: 0, right: 0, height: 140 },
  caption: { height: 250, justifyContent: 'flex-end', gap: 24, paddingHorizontal: 30, paddingBottom: 40 },
  name: { fontSize: 36, fontWeight: '$Medium', color: '$White' },
  counts: { minHeight: 34, flexDirection: 'row', alignItems: 'center', gap: 40 },
  count: { fontSize: 24, color: '$White' },
});
