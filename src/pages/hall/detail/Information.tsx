import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Resource } from '#/net/contract/hall';
import { moderateScale, themeMap } from '#/theme';
import { descriptionLine } from './detailRules';

export function Information({ resource }: { resource: Resource }) {
  const { Name, Describe, ResourceDetail: detail } = resource;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.heading}>{Name}</Text>
      <Text style={styles.text}>{descriptionLine(resource)}</Text>
      <Text style={styles.text}>導演：{detail?.Director || '未公布'}</Text>
      <Text style={styles.text}>主演：{detail?.Starring || '未公布'}</Text>
      <Text style={styles.text}>描述：{Describe || '暫無'}</Text>
      <View style={styles.divider} />
      <Text style={styles.heading}>詳情介紹</Text>
      <Text style={styles.text}>{`\u3000\u3000${detail?.Abstract || '暫無介紹'}`}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: moderateScale(6), paddingHorizontal: moderateScale(10) },
  heading: { fontSize: moderateScale(14), fontWeight: '500', color: themeMap.$BlackS },
  text: { fontSize: moderateScale(13), lineHeight: moderateScale(21), color: themeMap.$BlackM },
  divider: { height: StyleSheet.hairlineWidth, marginVertical: moderateScale(8), backgroundColor: '#ECECEC' },
});
