import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Button, Image, LinearGradient } from '#/components';
import { useFollow } from '#/features/marks';
import { CreationCenter, type CreationCenterHandle } from '#/features/publishing';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scalePx, scaleStyle } from '#/theme';
import { BackgroundUpload } from '../components/BackgroundUpload';
import { DEFAULT_BACKGROUND } from '../creator/Backdrop';
import type { CreatorAccount } from '../getAccount';

type Author = CreatorAccount & { ID: number };

function FollowAuthor({ author: { ID, AttentionStatus } }: { author: Author }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(ID, { attentionStatus: AttentionStatus });
  if (!mayFollow) return null;
  return (
    <Button
      title={isFollowed ? '已關註' : '+ 關註'}
      style={[styles.button, isFollowed && styles.followed]}
      onPress={toggleFollow}
    />
  );
}

interface HeadlineProfileProps {
  author: Author;
  isMe: boolean;
  isLoading: boolean;
  onBackgroundChanged: (background: string) => void;
}

export function HeadlineProfile({ author, isMe, isLoading, onBackgroundChanged }: HeadlineProfileProps) {
  const creation = useRef<CreationCenterHandle>(null);
  return (
    <View style={styles.profile}>
      <View style={styles.background}>
        <LinearGradient colors={DEFAULT_BACKGROUND} style={StyleSheet.absoluteFill} />
        {!!author.Background && (
          <Image src={author.Background} recyclingKey={`${author.ID}`} style={StyleSheet.absoluteFill} />
        )}
        {isMe && (
          <View style={styles.corner}>
            <BackgroundUpload onBackgroundChanged={onBackgroundChanged} />
          </View>
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.portrait}>
          <Avatar src={author.Portrait} size={scalePx(140)} />
        </View>
        {isMe ? (
          <Button title="發布" style={styles.button} onPress={() => creation.current?.showCreateModal(true)} />
        ) : (
          <FollowAuthor author={author} />
        )}
      </View>
      <Text ref={useTitleFocus(!author.NickName)} accessibilityRole="header" numberOfLines={1} style={styles.name}>
        {author.NickName}
      </Text>
      <View style={[styles.counts, isLoading && styles.hidden]}>
        <Count label="頭條" value={author.HeadLineCount} />
        <Count label="獲贊" value={author.GetlikeCount} />
        <Count label="關註" value={author.Attentions} />
        <Count label="粉絲" value={author.Fans} />
      </View>
      <CreationCenter ref={creation} />
    </View>
  );
}

const Count = ({ label, value = 0 }: { label: string; value?: number }) => (
  <Text style={styles.label}>
    {label} <Text style={styles.value}>{value}</Text>
  </Text>
);

const styles = scaleStyle({
  profile: { borderBottomWidth: 12, borderBottomColor: '$PageBg' },
  background: { height: 400 },
  corner: { position: 'absolute', right: 20, bottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 30 },
  portrait: {
    marginTop: -scalePx(60),
    borderWidth: 4,
    borderColor: '$White',
    borderRadius: 74,
    backgroundColor: '$White',
  },
  button: { height: 60, minWidth: 150, borderRadius: 30 },
  name: { marginTop: 16, paddingHorizontal: 30, fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  counts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 36,
    rowGap: 8,
    paddingHorizontal: 30,
    paddingVertical: 24,
  },
  hidden: { opacity: 0 },
  label: { fontSize: 26, color: '$BlackL' },
  value: { fontWeight: '600', color: '$BlackS' },
  followed: { backgroundColor: '$BlackL' },
});
