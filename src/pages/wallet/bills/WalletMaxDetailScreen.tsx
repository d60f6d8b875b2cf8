import { PageView } from '#/components';
import { useParams } from '#/navigation';
import { AssetBills } from './AssetBills';
import { assets, BALANCE } from './assets';

export default function WalletMaxDetailScreen() {
  const { type, name = '' } = useParams('walletMaxDetail');
  // Web pages pass `type` as a string.
  const asset = assets[Number(type)] ? Number(type) : BALANCE;
  return (
    <PageView title={`${asset === BALANCE ? '收益' : '我的'}${name}`}>
      <AssetBills key={asset} type={asset} name={name} />
    </PageView>
  );
}
