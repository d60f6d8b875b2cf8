import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PageView } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle, themeMap } from '#/theme';

const RULES = [
  ['1.支付方式', '轉入時，僅支持[余額]支付。'],
  ['2.轉出方式', '轉出時，僅支持轉出到[余額]，轉出當日無收益。'],
  ['3.收益規則', 'T日0點前轉入，T+1日開始計息,計息後下一個自然日可查看收 益（T為交易日）拷貝。'],
] as const;

const SCHEDULE = [
  ['轉入時間', '確認份額', '收益發放'],
  ['周一00:00~周二00:00前', '周三', '周四'],
  ['周二00:00~周三00:00前', '周四', '周五'],
  ['周三00:00~周四00:00前', '周五', '周六'],
  ['周四00:00~周五00:00前', '下周一', '下周二'],
  ['周五00:00~下周一00:00前', '下周二', '下周三'],
] as const;

const WIDTHS = ['55%', '25%', '20%'] as const;

export default function TradingRulesScreen() {
  return (
    <PageView headerObj={{ backgroundColor: themeMap.$PageBg }}>
      <ScrollView contentContainerStyle={styles.card}>
        {RULES.map(([title, description]) => (
          <View key={title} style={styles.rule}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.text}>{description}</Text>
          </View>
        ))}
        <View style={styles.table}>
          {SCHEDULE.map((cells, index) => (
            <View key={cells[0]} style={[styles.row, index > 0 && styles.line]}>
              {cells.map((text, column) => (
                <FittingText key={text} style={[styles.cell, index === 0 && styles.head, { width: WIDTHS[column] }]}>
                  {text}
                </FittingText>
              ))}
            </View>
          ))}
        </View>
        <View style={styles.formula}>
          <Text style={styles.title}>每日收益=已確認金額/10000*當日萬份收益</Text>
          <Text style={styles.text}>若當日已確認金額為10000元，當日萬份收益為0.96，則當 日收益為0.96元</Text>
        </View>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  card: { gap: 32, margin: 24, padding: 30, borderRadius: 20, backgroundColor: '$White' },
  rule: { gap: 10 },
  title: { fontSize: 28, color: '$BlackS' },
  text: { fontSize: 26, lineHeight: 40, color: '$BlackL' },
  table: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#ccc', borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', height: 72 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#ccc' },
  cell: { paddingHorizontal: 8, fontSize: 24, textAlign: 'center', color: '$BlackL' },
  head: { fontWeight: '500', color: '$BlackS' },
  formula: { gap: 10, padding: 24, borderRadius: 12, backgroundColor: '#FFF9EC' },
});
