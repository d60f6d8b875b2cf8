import { buildConfig } from '#/config/buildConfig';
import { tbAuth } from '#/features/outsideShop';
import { getProductShareSelf, shareAndReport, shareMiniProgram } from '#/features/sharing';
import { useStackNavigation } from '#/navigation';
import { Example, Tries } from '../components/Example';

const content = {
  ID: 2001,
  title: '城市夜跑路線',
  desc: '沿着海濱',
  imgUrl: `${buildConfig.OSS_PREFIX}/kestro-logo/box.png`,
};
const item = { itemId: '6301', title: '有田燒茶壺' };

export default function Sharing() {
  const navigation = useStackNavigation();
  return (
    <>
      <Example title="shareAndReport">
        <Tries
          tries={{
            'a page': () => void shareAndReport(navigation, content),
            'a video': () => void shareAndReport(navigation, content, { ItemType: 'video' }),
          }}
        />
      </Example>
      <Example title="shareMiniProgram">
        <Tries
          tries={{
            'a product': () =>
              void shareMiniProgram(
                getProductShareSelf({ id: 12, name: '茶壺', price: 12800, thumbnail: content.imgUrl }),
              ),
          }}
        />
      </Example>
      <Example title="tbAuth">
        <Tries
          tries={{
            'a shop': () => void tbAuth({ type: 'shop', shopId: '58' }),
            'an item': () => void tbAuth({ type: 'detail', ...item }),
            'its link': () => void tbAuth({ type: 'TPWD', ...item }),
            'its pass-phrase': () => void tbAuth({ type: 'pwdShare', ...item }),
          }}
        />
      </Example>
    </>
  );
}
