import { fillProfile } from './account/samples';
import { fillCloudDrive } from './cloud/samples';
import { fillFavourites } from './content/samples';
import { fillLedgers } from './growth/ledgersSamples';
import { fillTeam } from './growth/teamSamples';
import { fillHistory } from './hall/samples';
import { fillNotices } from './messages/noticeSamples';
import { fillSampleChats } from './messages/samples';
import { fillOrders } from './orders/samples';
import { fillFeedbacks } from './support/samples';
import { fillOrlvane } from './tokens/orlvaneSamples';
import { fillTokenWallet } from './tokens/samples';
import { fillShopWallet, fillWallet } from './wallet/samples';
import { createWorld, type Surroundings } from './world';

/** Creates the sample data of all services. The first user is the sample login. */
export function createSampleWorld(surroundings: Surroundings) {
  const world = createWorld(surroundings);
  const user = world.users[0]!;
  const now = world.now();

  // First, as the ledgers are made to add up to its balances.
  fillProfile(world);
  fillTeam(world);
  fillFavourites(world, user);
  fillHistory(world, user);
  fillFeedbacks(user, now);
  fillNotices(world, user);
  fillSampleChats(world);
  fillCloudDrive(world, user);
  fillOrders(world, user);
  fillLedgers(user, now);
  fillShopWallet(user, now);
  fillWallet(world, user);
  fillTokenWallet(user, now);
  fillOrlvane(user, now);
  return world;
}
