import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PageView, statusOf } from '#/components';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import type { FeedbackEntry } from '#/net/contract/support';
import { getFeedbackDetail } from '#/net/endpoints/support';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import { replyOf } from './feedbackEntry';

export default function FeedbackDetailScreen() {
  const { id, callback } = useParams('FeedbackDetail');
  const entry = useRequest(
    async () => {
      const answer = await getFeedbackDetail({ body: { ID: id } });
      // Loading the detail marks the reply as read, so the list has to update.
      callback?.();
      return answer;
    },
    { key: id },
  );
  const { Content, Phone, CreatedAt, ReplyAt, Extra }: Partial<FeedbackEntry> = entry.value ?? {};
  const reply = replyOf(Extra);

  return (
    <PageView statusObj={statusOf(entry)}>
      <ScrollView contentContainerStyle={styles.content}>
        <Section label="我的反饋" text={Content}>
          <Fact>联系方式：{Phone}</Fact>
          <Fact>提交时间：{formatDate(CreatedAt)}</Fact>
        </Section>
        {!!reply && (
          <Section label="客服回復" text={reply}>
            <Fact>回复时间：{formatDate(ReplyAt)}</Fact>
          </Section>
        )}
      </ScrollView>
    </PageView>
  );
}

const Section = ({ label, text, children }: { label: string; text: string | undefined; children: ReactNode }) => (
  <>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.card}>
      <Text selectable style={styles.text}>
        {text}
      </Text>
      {children}
    </View>
  </>
);

const Fact = ({ children }: { children: ReactNode }) => <Text style={styles.fact}>{children}</Text>;

const styles = StyleSheet.create({
  content: { paddingHorizontal: scalePx(24), paddingBottom: moderateScale(40) },
  label: {
    marginTop: moderateScale(18),
    marginBottom: moderateScale(8),
    marginLeft: scalePx(8),
    fontSize: moderateScale(13),
    color: themeMap.$BlackM,
  },
  card: { padding: scalePx(30), borderRadius: scalePx(20), backgroundColor: themeMap.$White },
  text: {
    marginBottom: moderateScale(12),
    fontSize: moderateScale(15),
    lineHeight: moderateScale(23),
    color: themeMap.$BlackS,
  },
  fact: { fontSize: moderateScale(12), lineHeight: moderateScale(20), color: themeMap.$BlackL },
});
