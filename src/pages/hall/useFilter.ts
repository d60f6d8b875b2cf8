import { useState } from 'react';
import { useInfinityList, useRequest } from '#/loading';
import type { RootParams } from '#/navigation';
import { postHallAreas, postHallCategory, postHallClassify, postHallResource } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';

/** The default filter; 0 stands for "all". */
const UNFILTERED = { AreaID: 0, CategoryID: 0, Year: 0 };

type Choice = typeof UNFILTERED & { ClassiFyID?: number };

/** The filter's options, the selected ones, and the matching programmes. */
export function useFilter({ item: section, category }: RootParams['Classify'] = {}) {
  const [choice, setChoice] = useState<Choice>(
    section?.Name ? { ...UNFILTERED, ClassiFyID: section.ID, CategoryID: category?.ID ?? 0 } : UNFILTERED,
  );
  const classifies = useRequest(async () => expectSuccess(await postHallClassify({ body: {} })).Classifys ?? []);
  const ClassiFyID = choice.ClassiFyID ?? classifies.value?.[0]?.ID ?? 0;
  const chosen = { ...choice, ClassiFyID };
  // If the sections fail to load, the page shows only that, and the rest is not requested.
  const enabled = classifies.value !== undefined;

  const areas = useRequest(() => postHallAreas({ body: { Conditon: {} } }).then(expectSuccess), { enabled });
  const categories = useRequest(() => postHallCategory({ body: { Conditon: { ClassiFyID } } }).then(expectSuccess), {
    key: ClassiFyID,
    enabled,
  });
  const results = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const body = { Offset: pageNo, Limit: pageSize, SimpleType: 1, Conditon: chosen };
      const { Resources, TotalPage = 0 } = expectSuccess(await postHallResource({ body }));
      return { rows: Resources, isEnd: pageNo >= TotalPage };
    },
    { key: chosen, enabled, pageSize: 8, keyOf: ({ ID }) => ID },
  );

  return {
    classifies,
    areas: areas.value?.Areas ?? [],
    /** Undefined until the categories have loaded. */
    categories: categories.isLoading ? undefined : (categories.value?.Categorys ?? []),
    chosen,
    results,
    chooseClassify(ID: number) {
      if (ID !== ClassiFyID) setChoice({ ...UNFILTERED, ClassiFyID: ID });
    },
    narrow: (change: Partial<typeof UNFILTERED>) => setChoice((now) => ({ ...now, ...change })),
  };
}

export type Filter = ReturnType<typeof useFilter>;
