import type { Examples } from '../route';
import type { GrowthParams } from './routes';

export const examples: Examples<GrowthParams> = {
  userDeduction: undefined,
  userPollen: undefined,
  userFans: undefined,
  task: undefined,
  team: undefined,
  boxMachine: undefined,
  customerService: undefined,
  purchaseNode: undefined,
  CenterReservation: { kind: 1 },
  userUpgrade: undefined,
  MyQRCode: undefined,
};
