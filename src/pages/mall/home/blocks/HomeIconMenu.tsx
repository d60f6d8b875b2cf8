import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { HomeActivities } from '#/net/contract/mall';
import { navigateByUrl } from '#/navigation';
import { cellWidth, scaleStyle } from '#/theme';

export const HomeIconMenu = ({ source }: { source: NonNullable<HomeActivities['homeIcon']> }) => (
  <View style={styles.menu}>
    {source.map(({ name, image, href }, at) => (
      <PressView key={at} style={styles.entry} onPress={() => navigateByUrl(href)}>
        <Image src={image} backgroundColor="transparent" style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 20 },
  entry: { width: `${cellWidth(5, 100)}%`, alignItems: 'center', marginTop: 20 },
  picture: { width: 96, height: 96 },
  name: { maxWidth: 140, marginTop: 15, fontSize: '$FontSizeS', color: '#878D99' },
});
