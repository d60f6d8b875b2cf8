import { useState } from 'react';
import { Text, View } from 'react-native';
import { HeaderTabs, Icon, TabBar, TabBarSpace, TabContainer, TabPager, TitleTabs } from '#/components';
import { Example } from '../components/Example';

const channels = '推薦 熱榜 要聞 國際 財經 科技 體育 娛樂 健康 汽車 房產 教育 旅遊'.split(' ');
const orders = ['全部', '待付款', '待發貨', '待收貨', '已完成'];

const toTab = (title: string) => ({ title, page: <Text>{`${title}的頁面`}</Text> });

export default function Tabs() {
  const [channel, setChannel] = useState(0);
  const [people, setPeople] = useState(0);
  const [refreshed, setRefreshed] = useState<string>();
  const [order, setOrder] = useState<string>();
  const [feed, setFeed] = useState(0);
  const [page, setPage] = useState(0);
  return (
    <>
      <Example isWide title="TabBarSpace" answer={refreshed}>
        <TabBarSpace
          tabs={channels}
          activeTab={channel}
          goToPage={setChannel}
          doubleClickRefresh={(index) => setRefreshed(`refresh ${channels[index]}`)}
          renderLabel={() => <Icon name="plus" />}
        />
        <TabBarSpace tabs={['關注', '粉絲']} activeTab={people} goToPage={setPeople} />
      </Example>
      <Example isWide title="TabBar" answer={order}>
        <TabBar tabs={orders} textScale={1.15} onChange={(index) => setOrder(orders[index])} />
        <TabBar tabs={orders} tabLength={5} initIndex={2} />
      </Example>
      <Example isWide title="TabPager">
        <View style={{ height: 90 }}>
          <TabPager tabs={['視頻', '討論'].map(toTab)} bar={{ textActiveStyle: { fontWeight: '500' } }} />
        </View>
      </Example>
      <Example isWide title="TabPager, HeaderTabs">
        <View style={{ height: 90 }}>
          <TabPager tabs={['作品', '粉絲'].map(toTab)} renderBar={(bar) => <HeaderTabs {...bar} />} />
        </View>
      </Example>
      <Example isWide title="TitleTabs">
        <TitleTabs tabs={['推薦', '熱門']} activeTab={feed} goToPage={setFeed} />
      </Example>
      <Example isWide title="TabContainer">
        <TabContainer
          pageList={[{ text: 'chatRoom' }, { text: 'playbill' }]}
          selectPageIndex={page}
          selectPage={setPage}
        />
      </Example>
    </>
  );
}
