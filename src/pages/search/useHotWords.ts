import { useRequest } from '#/loading';
import { postSearchs } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';

async function getHotRecommend() {
  const { Searchs = [] } = expectSuccess(await postSearchs({ body: { Limit: 20, Offset: 1 } }));
  return Searchs.map(({ Content }) => Content).filter(Boolean);
}

export const useHotWords = () => useRequest(getHotRecommend);
