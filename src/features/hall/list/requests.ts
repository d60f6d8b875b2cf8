import { useRequest } from '#/loading';
import type { ResourceConditions } from '#/net/contract/hall';
import {
  getRecommendClassifyAndData,
  getTopicsAndData,
  postHallCategory,
  postHallResource,
  postKestroRecommend,
} from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { rowsWith } from '#/utils/lists';
import { RECOMMENDED } from '../programmeRules';

export const BLOCK_SIZE = 4;

export const fetchResources = (conditions: ResourceConditions, pageNo: number, Limit: number) =>
  postHallResource({ body: { Conditon: { ...conditions, UpFlag: 1 }, Offset: pageNo, Limit, SimpleType: 1 } }).then(
    expectSuccess,
  );

export const HOT = { ClassiFyID: RECOMMENDED, RecommendHotType: 1 } as const;

/** Loads the blocks above the grid. Each one is a separate request, and keeps its content when a reload fails. */
export function useHeaderPieces(ClassiFyID: number) {
  const isRecommended = ClassiFyID === RECOMMENDED;
  const onlyRecommended = { enabled: isRecommended };
  const onlyOthers = { key: ClassiFyID, enabled: !isRecommended };

  const recommendedBlocks = useRequest(() => getRecommendClassifyAndData().then(expectSuccess), onlyRecommended);
  const guessed = useRequest(
    () => postKestroRecommend({ body: { Limit: BLOCK_SIZE } }).then(expectSuccess),
    onlyRecommended,
  );
  const hot = useRequest(() => fetchResources(HOT, 1, BLOCK_SIZE), onlyRecommended);
  // Links to sub-categories, whose absence needs no message.
  const shortcuts = useRequest(
    () => postHallCategory({ body: { Conditon: { ClassiFyID } }, showError: false }).then(expectSuccess),
    onlyOthers,
  );
  const topics = useRequest(
    () => getTopicsAndData({ body: { Condition: { ClassiFyID } } }).then(expectSuccess),
    onlyOthers,
  );

  // Without the disabled ones, which `refresh` would send.
  const requests = isRecommended ? [recommendedBlocks, guessed, hot] : [shortcuts, topics];
  return {
    requests,
    recommendedBlocks: rowsWith(recommendedBlocks.value?.Data, 'Classify'),
    guessed: guessed.value?.Resources,
    hot: hot.value?.Resources,
    shortcuts: shortcuts.value?.Categorys ?? [],
    topics: rowsWith(topics.value?.Data, 'Topic'),
    refresh: () => requests.forEach(({ refresh }) => refresh()),
  };
}

export type HeaderPieces = ReturnType<typeof useHeaderPieces>;
