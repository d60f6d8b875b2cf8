import { useAppSelector } from '#/store/store';

/** Changes with every login and logout. Records hold the likes and paid addresses of whoever asked for them. */
export const useViewer = () => useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);
