import { useState } from 'react';
import { useTurningPages } from '#/features/hall';
import { useRequest } from '#/loading';
import type { Resource } from '#/net/contract/hall';
import { postHallResource } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';

/** Recommended programmes of the same section. They stay the same while the user opens one after another. */
export function useRecommendations(resource: Resource | undefined) {
  const [ClassiFyID, setClassiFyID] = useState(0);
  // There is no `resource` while the next programme loads.
  const newID = resource ? (resource.Classify?.ID ?? 0) : ClassiFyID;
  if (newID !== ClassiFyID) setClassiFyID(newID);

  const fetchPage = (Offset: number) =>
    postHallResource({ body: { Conditon: { ClassiFyID }, Limit: 12, Offset, SimpleType: 1 } }).then(expectSuccess);
  const first = useRequest(() => fetchPage(1), { key: ClassiFyID, enabled: ClassiFyID > 0 });
  const { rows, isTurning, turn } = useTurningPages(first.value?.Resources, fetchPage, first.value?.TotalPage);
  const [mayLoadPictures, setMayLoadPictures] = useState(false);
  return {
    rows,
    /** False until `loadPictures` is called: on a slow network, the pictures would delay the start of the film. */
    mayLoadPictures,
    loadPictures: () => setMayLoadPictures(true),
    isLoading: first.isLoading || isTurning,
    /** Retries the first page if that failed. Otherwise shows another page, if there is one; undefined without rows. */
    turn: first.hasFailed ? first.reload : rows.length ? turn : undefined,
  };
}

export type Recommendations = ReturnType<typeof useRecommendations>;
