import { main } from '../service';

main('/UserHandler/AmountStat', ({ user }) => ({ Data: user.wallet }));
