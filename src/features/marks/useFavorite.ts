import { useIsLogin } from '#/store/logins';
import { mark } from '#/store/slices/marksReducer';
import { store, useAppSelector } from '#/store/store';

/** Whether a record is one of the user's favourites, and a function that stores a change accepted by the service. */
export function useFavorite(key: string, wasFavorite: boolean) {
  const isLogin = useIsLogin();
  const isFavorite = useAppSelector(({ marksReducer }) => marksReducer.favorites[key]) ?? wasFavorite;
  const setFavorite = (value: boolean) => store.dispatch(mark({ favorites: { [key]: value } }));
  return [isLogin && isFavorite, setFavorite] as const;
}
