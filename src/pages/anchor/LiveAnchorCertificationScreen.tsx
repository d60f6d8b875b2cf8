import { useState } from 'react';
import { PageView, StateError, StateLoad } from '#/components';
import { useRequest } from '#/loading';
import { getLiveAuthentication } from '#/net/endpoints/live';
import { Certification } from './certification/Certification';
import { CertificationStatus } from './certification/CertificationStatus';

const FAILED = { status: StateError, tips: '數據請求錯誤', button: '刷新' } as const;

export default function LiveAnchorCertificationScreen() {
  const { value, isLoading, hasFailed, reload } = useRequest(() => getLiveAuthentication());
  const record = value || {};
  const [isApplying, setIsApplying] = useState(false);

  function showNewStatus() {
    setIsApplying(false);
    return reload();
  }

  // `statusOf` would go on showing the old status while the new one loads.
  return (
    <PageView isWhite statusObj={hasFailed ? { ...FAILED, onPress: reload } : isLoading && { status: StateLoad }}>
      {isApplying ? (
        <Certification certificationInfo={record} onRefresh={showNewStatus} />
      ) : (
        <CertificationStatus certificationInfo={record} onApply={() => setIsApplying(true)} />
      )}
    </PageView>
  );
}
