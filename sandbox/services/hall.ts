import { main } from '../service';

main('/Screen/ScreenHandler/GetBannerAndData', ({ world }) => ({
  Data: world.hallClassifies.map((Classify) => ({ Classify })),
}));
