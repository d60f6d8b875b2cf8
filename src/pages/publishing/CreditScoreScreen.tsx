import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { PageView } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { CreditRules } from './credit/CreditRules';
import { CreditScoreHeader } from './credit/CreditScoreHeader';

export default function CreditScoreScreen() {
  const credit = useUserInfo().Credit;
  const page = useRef<ScrollView>(null);
  const rulesTop = useRef(200);
  return (
    <PageView isWhite headerHide>
      <ScrollView ref={page}>
        <CreditScoreHeader
          credit={credit}
          onShowRules={() => page.current?.scrollTo({ y: rulesTop.current, animated: true })}
        />
        <CreditRules onLayout={({ nativeEvent }) => (rulesTop.current = nativeEvent.layout.y)} />
      </ScrollView>
    </PageView>
  );
}
