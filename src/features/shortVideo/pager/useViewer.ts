import { useAppSelector } from '#/store/store';

/** A key that changes with every login and logout, as records contain the likes and purchases of the user. */
export const useViewer = () => useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);
