import { PageView, statusOf } from '#/components';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { getPersonCategory } from '#/net/endpoints/items';
import { useUserInfo } from '#/store/selectors';
import { CreatorPage } from './creator/CreatorPage';
import { getTypeList } from './creator/tabs';
import { getAccount } from './getAccount';

async function getCreator(id: number, isMe: boolean) {
  const [account, { Categories }] = await Promise.all([
    getAccount(id, isMe),
    getPersonCategory({ body: { UserID: id } }),
  ]);
  return account && { account, tabs: getTypeList(account.AccountType, Categories) };
}

export default function SelfMediaScreen() {
  const given = useParams('SelfMedia')?.ID;
  const id = Number(given);
  const myID = useUserInfo().ID;
  // Web pages pass a string, which never equals the user's own ID, and so always open the public view.
  const isMe = !!id && given === myID;
  const creator = useRequest(() => getCreator(id, isMe), { key: [given, myID], enabled: !!id });
  if (!creator.value) return <PageView isWhite title="" statusObj={statusOf(creator)} />;

  function showBackground(Background: string) {
    creator.update(({ account, tabs }) => ({ account: { ...account, Background }, tabs }));
    // Replaces a pending request, which may return the old background.
    creator.reload();
  }
  return (
    <CreatorPage
      {...creator.value}
      key={id}
      id={id}
      isMe={isMe}
      refresh={creator.refresh}
      reload={creator.reload}
      onBackgroundChanged={showBackground}
    />
  );
}
