import { useState } from 'react';
import { Text } from 'react-native';
import { ActionSheet, DislikeReasonSheet, ModalDate, ModalDateTime, ModalPicker, ModalSelect } from '#/components';
import { ModalShare } from '#/features/sharing';
import { PAYMENT_WAY_LIST } from '#/utils/paymentWays';
import { Asking } from '../components/Asking';
import { Example, Tries } from '../components/Example';

const categories = ['娛樂', '電商', '教育', '遊戲', '音樂', '戶外', '美食'].map((label, index) => ({
  value: index + 1,
  label,
}));

export default function Pickers() {
  return (
    <>
      <Asking
        title="ModalPicker.picker"
        questions={{
          'from the first': () => ModalPicker.picker(categories),
          'from 遊戲': () => ModalPicker.picker(categories, { title: '請選擇分類', defaultValue: 4 }),
          'no options': () => ModalPicker.picker([]),
        }}
      />
      <Asking
        title="ModalDate.picker"
        questions={{
          today: () => ModalDate.picker(),
          'a birthday': () => ModalDate.picker({ defaultValue: '2000-01-31' }),
          'two dates': () =>
            ModalDate.picker({
              useTwoDate: true,
              startDate: '2024-05-01',
              endDate: '2024-05-31',
              minimumDate: '2024-03-02',
              maximumDate: '2024-05-31',
            }),
        }}
      />
      <Asking
        title="ModalDateTime.picker"
        questions={{
          'the next 7 days': () => ModalDateTime.picker({ title: '開播時間' }),
          'two days of May': () => ModalDateTime.picker({ minTime: '2024-05-01T08:00', maxTime: '2024-05-03T08:00' }),
        }}
      />
      <Asking
        title="ActionSheet.picker"
        questions={{
          texts: () => ActionSheet.picker([{ label: '男' }, { label: '女' }]),
          icons: () => ActionSheet.picker(PAYMENT_WAY_LIST),
          'no rows': () => ActionSheet.picker(),
        }}
      />
      <Asking
        title="ModalShare.show"
        questions={{
          targets: () => ModalShare.show(),
          'unknown and repeated types': () => ModalShare.show(['refresh', 'miniprogram', 'copylink', 'refresh']),
        }}
      />
      <Asking
        title="DislikeReasonSheet.show"
        questions={{
          reasons: () => DislikeReasonSheet.show(),
          'own rows': () =>
            DislikeReasonSheet.show(
              ['delete', 'nft'],
              [{ type: 'delete', text: <Text style={{ color: 'red' }}>刪除</Text> }],
            ),
        }}
      />
      <Selecting />
    </>
  );
}

function Selecting() {
  const [isVisible, setVisible] = useState(false);
  const [chosen, setChosen] = useState(categories[0]);
  return (
    <Example title="ModalSelect" answer={chosen?.label}>
      <Tries tries={{ open: () => setVisible(true) }} />
      <ModalSelect
        isVisible={isVisible}
        title="請選擇分類"
        options={categories}
        selectKey={chosen?.value}
        onSelect={setChosen}
        onClose={() => setVisible(false)}
      />
    </Example>
  );
}
