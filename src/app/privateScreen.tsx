import { useState } from 'react';
import type { ScreenComponent } from '#/components';
import { useAppSelector } from '#/store/store';

/** What a private screen holds belongs to its user, so whoever signs in next finds it new. */
export function privateScreen(Screen: ScreenComponent): ScreenComponent {
  function PrivateScreen() {
    const login = useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);
    const [owner, setOwner] = useState(login);
    // A login that has ended changes nothing yet: people can still read what they were doing.
    if (login && login !== owner) setOwner(login);
    return <Screen key={owner} />;
  }
  return Object.assign(PrivateScreen, { preload: Screen.preload });
}
