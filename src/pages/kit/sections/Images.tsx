import { useState } from 'react';
import { Text, View } from 'react-native';
import { type IconName, icons } from '#/assets/icons';
import {
  Avatar,
  Icon,
  Image,
  ImageBackground,
  ImageZoomView,
  MenuOption,
  PressView,
  QRCode,
  TextLabel,
} from '#/components';
import { buildConfig } from '#/config/buildConfig';
import {
  labelDangdang,
  labelGuomei,
  labelJD,
  labelKaolahaigou,
  labelNo1yaowang,
  labelPdd,
  labelSuning,
  labelTB,
  labelTianmao,
  labelTianmaochaoshi,
  labelWeipinhui,
  labelXiaohongshu,
  labelZmb,
} from '#/features/products';
import { scaleStyle, themeMap } from '#/theme';
import { Example } from '../components/Example';

const photos = [1, 2, 3].map((number) => `${buildConfig.H5_PREFIX}/pictures/landscape/${number}.webp`);

const shopLabels = [
  labelZmb,
  labelTB,
  labelJD,
  labelSuning,
  labelTianmao,
  labelDangdang,
  labelGuomei,
  labelKaolahaigou,
  labelNo1yaowang,
  labelPdd,
  labelTianmaochaoshi,
  labelWeipinhui,
  labelXiaohongshu,
];

export default function Images() {
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Example title="Image">
        <View style={styles.row}>
          <Image src={photos[0]} accessibilityLabel="照片" style={styles.photo} />
          <Image src={photos[0]} resizeMode="contain" style={styles.photo} />
          <Image src="//nowhere.invalid/missing.jpg" accessibilityLabel="沒有這張照片" style={styles.photo} />
        </View>
      </Example>
      <Example title="Avatar">
        <View style={styles.row}>
          <Avatar src={photos[0]} size={48} />
          <Avatar src={undefined} size={48} />
        </View>
      </Example>
      <Example title="ImageZoomView.show">
        <View style={styles.row}>
          {photos.map((photo, index) => (
            <PressView
              key={photo}
              accessibilityLabel={`照片 ${index + 1}`}
              onPress={() =>
                ImageZoomView.show(
                  index,
                  photos.map((url) => ({ url })),
                )
              }
            >
              <Image src={photo} style={styles.photo} />
            </PressView>
          ))}
        </View>
      </Example>
      <Example title="ImageBackground">
        <View style={styles.row}>
          <ImageBackground src={photos[1]} style={styles.background}>
            <Text style={styles.caption}>背景</Text>
          </ImageBackground>
          <ImageBackground src={photos[1]} blur style={styles.background}>
            <Text style={styles.caption}>模糊背景</Text>
          </ImageBackground>
        </View>
      </Example>
      <Example title="QRCode">
        <QRCode value={buildConfig.DOWNLOAD_PAGE} size={160} />
      </Example>
      <Example title="TextLabel">
        <TextLabel
          numberOfLines={2}
          label={labelZmb}
          content="手工陶瓷馬克杯，釉色溫潤，每一隻都略有不同，適合早晨的第一杯咖啡，也適合送給剛搬家的朋友"
        />
      </Example>
      <Example title="shopLabels">
        <View style={styles.row}>
          {shopLabels.map((label, index) => (
            <View key={index}>{label}</View>
          ))}
        </View>
      </Example>
      <Example title="MenuOption" answer={presses}>
        <MenuOption style={styles.menu} onPress={() => setPresses(presses + 1)} />
      </Example>
      <Example title="Icon">
        <View style={styles.icons}>
          {(Object.keys(icons) as IconName[]).map((name) => (
            <View key={name} style={styles.icon}>
              <Icon name={name} color={name.endsWith('-filled') ? themeMap.$Primary : undefined} />
              <Text style={styles.iconName}>{name}</Text>
            </View>
          ))}
        </View>
      </Example>
    </>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  photo: { width: 200, height: 140, borderRadius: 12 },
  background: { width: 308, height: 160, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  caption: { fontSize: 28, color: '$BlackS' },
  menu: { alignSelf: 'flex-start' },
  icons: { flexDirection: 'row', flexWrap: 'wrap' },
  icon: { width: 128, alignItems: 'center', paddingVertical: 12 },
  iconName: { marginTop: 4, fontSize: 18, color: '$BlackL', textAlign: 'center' },
});
