import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Image, Reconnection } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { trans } from '#/features/sysConfig';
import { navigateByUrl, toPush } from '#/navigation';
import { dialogColors, scalePx, scaleStyle } from '#/theme';
import { usePictureSize } from '#/utils/hooks/usePictureRatio';
import { type ArticleBlock, IMAGE, type Paragraph, TABLE } from '#/utils/text/formatHtml';

/** Opens a link inside an article: shared articles and videos in their own screens, other addresses in the web view. */
function openArticleLink(address: string) {
  const [, site, kind, ID] = /^(.*)\/(news|video)\/(\d+)(?:[?#]|$)/.exec(address) ?? [];
  if (ID && site === buildConfig.H5_PREFIX_TT) toPush(kind === 'news' ? 'ArticleDetail' : 'VideoDetail', { ID });
  else navigateByUrl(address, toPush);
}

/** The body of an HTML article. Text shows at once, and pictures get their height when they have loaded. */
export const ArticleBody = ({ content }: { content: readonly ArticleBlock[] }) =>
  content.map((block, index) => {
    if (block.type === IMAGE) return <BodyPicture key={index} address={block.text} />;
    if (block.type === TABLE) return <BodyTable key={index} rows={block.rows} />;
    return <BodyText key={index} {...block} />;
  });

const LEAD_INS = { plain: '\u2003\u2003', listItem: '•\u2002', itemText: '', heading: '', caption: '' };

function BodyText({ text, look, number, runs = [{ text }] }: Paragraph) {
  const leadIn = number ? `${number}.\u2002` : LEAD_INS[look ?? 'plain'];
  // The label must differ from the words of a link that fills the paragraph, hence the space. Otherwise VoiceOver takes
  // the link for the paragraph itself, which it presses where it stood before the page was scrolled.
  const label = Platform.OS === 'ios' && !leadIn ? ` ${trans(text)}` : undefined;
  return (
    <Text
      selectable
      accessibilityLabel={label}
      accessibilityRole={look === 'heading' ? 'header' : undefined}
      style={[styles.text, look && styles[look]]}
    >
      {leadIn}
      {runs.map(({ text: run, href }, index) =>
        href ? (
          <Text key={index} accessibilityRole="link" style={styles.link} onPress={() => openArticleLink(href)}>
            {trans(run)}
          </Text>
        ) : (
          trans(run)
        ),
      )}
    </Text>
  );
}

/** The ratio of a picture until it is measured. */
const USUAL_RATIO = 16 / 9;
const MAX_KEPT_RATIO = 2;

/** Pictures below this size in px are tracking pixels and are not shown. */
const MIN_SIZE = 4;

function BodyPicture({ address }: { address: string }) {
  const [hasFailed, setHasFailed] = useState(false);
  // A failed picture has no address here, so that a retry also measures its size again.
  const size = usePictureSize(hasFailed ? undefined : address);
  const ratio = size ? size.width / size.height : USUAL_RATIO;
  const [isMeasuredLate] = useState(!size);
  // A slightly wider picture that is measured late keeps the usual ratio, so that the text below does not move.
  const keepsUsualRatio = isMeasuredLate && ratio >= USUAL_RATIO && ratio <= MAX_KEPT_RATIO;
  if (hasFailed)
    return (
      <View style={styles.missing}>
        <Reconnection onConnected={() => setHasFailed(false)} />
      </View>
    );
  if (size && Math.max(size.width, size.height) < MIN_SIZE) return null;
  return (
    <Image
      src={address}
      accessibilityLabel="配圖"
      priority="low"
      resizeMode="contain"
      backgroundColor={size ? 'transparent' : undefined}
      style={[styles.picture, { aspectRatio: keepsUsualRatio ? USUAL_RATIO : ratio }]}
      onError={() => setHasFailed(true)}
    />
  );
}

const MIN_COLUMN_WIDTH = scalePx(170);

/** A table with more columns than fit scrolls sideways. */
function BodyTable({ rows }: { rows: string[][] }) {
  const columns = Math.max(...rows.map((cells) => cells.length));
  return (
    <ScrollView horizontal style={styles.tableFrame} contentContainerStyle={styles.tableSpace}>
      <View role="table" style={[styles.table, { width: columns * MIN_COLUMN_WIDTH }]}>
        {rows.map((cells, row) => (
          <View key={row} role="row" style={[styles.row, row === 0 && styles.firstRow]}>
            {cells.map((cell, column) => (
              // A short row gives the rest of its width to its last cell.
              <View key={column} role="cell" style={{ flex: column === cells.length - 1 ? columns - column : 1 }}>
                <Text style={styles.cell}>{trans(cell)}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const RULE = StyleSheet.hairlineWidth;
const RULE_COLOR = '#DCDCDC';

const styles = scaleStyle({
  text: { marginVertical: 12, fontSize: 30, lineHeight: 44, color: '#333333' },
  heading: { marginTop: 28, fontSize: 32, fontWeight: '600', color: '$BlackS' },
  listItem: { marginVertical: 4, marginLeft: 30 },
  itemText: { marginVertical: 4, marginLeft: 30 },
  caption: { marginTop: 0, fontSize: 24, lineHeight: 36, textAlign: 'center', color: '$BlackL' },
  link: { color: dialogColors.themeBlueColor },
  picture: { marginVertical: 20 },
  missing: {
    alignSelf: 'center',
    width: 100,
    height: 100,
    marginVertical: 20,
    borderWidth: 1,
    borderColor: 'rgba(0, 0, 0, 0.05)',
  },
  tableFrame: { flexGrow: 0, marginVertical: 20 },
  tableSpace: { flexGrow: 1 },
  table: { flexGrow: 1, borderColor: RULE_COLOR, borderTopWidth: RULE, borderLeftWidth: RULE },
  row: { flexDirection: 'row' },
  firstRow: { backgroundColor: '$PageBg' },
  cell: {
    flexGrow: 1,
    borderColor: RULE_COLOR,
    borderRightWidth: RULE,
    borderBottomWidth: RULE,
    padding: 14,
    fontSize: 26,
    lineHeight: 38,
    color: '#333333',
  },
});
