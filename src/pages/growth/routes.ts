import type { Routes } from '../route';

export type GrowthParams = {
  userDeduction: undefined;
  userPollen: undefined;
  userFans: undefined;
  task: undefined;
  team: undefined;
  boxMachine: undefined;
  customerService: undefined;
  purchaseNode: undefined;
  CenterReservation: { kind: 1 | 2 };
  userUpgrade: undefined;
  MyQRCode: undefined;
};

export const growthRoutes: Routes<GrowthParams> = {
  userDeduction: { title: '我的現金紅包', screen: () => import('./ledgers/UserDeductionScreen') },
  userPollen: { title: '我的Pellu幣', screen: () => import('./ledgers/UserPollenScreen') },
  userFans: { title: '我的粉絲', screen: () => import('./ledgers/UserFansScreen') },
  task: { title: '我的任務', needsUser: true, screen: () => import('./tasks/TaskScreen') },
  team: { title: '我的團隊', needsUser: true, screen: () => import('./team/TeamScreen') },
  boxMachine: { title: '盲盒礦機', screen: () => import('./service/BoxMachineScreen') },
  customerService: { title: '客服', isPublic: true, screen: () => import('./service/CustomerServiceScreen') },
  purchaseNode: { title: '運營中心', needsUser: true, screen: () => import('./centre/PurchaseNodeScreen') },
  CenterReservation: { title: '預約中心', screen: () => import('./centre/ReservationScreen') },
  userUpgrade: { title: '合夥人等級', needsUser: true, screen: () => import('./levels/UserUpgradeScreen') },
  MyQRCode: { title: '我的二維碼', needsUser: true, screen: () => import('./team/QRCodeScreen') },
};
