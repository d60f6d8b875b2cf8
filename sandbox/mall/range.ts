import type { Thing } from '../pictures/product';

export const DEPARTMENTS = ['家居生活', '數碼潮品', '服飾箱包', '美妝個護', '食品茶飲', '廚房餐具'] as const;

/** A type of product. Product names consist of a brand, one of `models` and two of `merits`. */
export interface Line {
  thing: Thing;
  category: string;
  department: (typeof DEPARTMENTS)[number];
  /** The base price in dollars. */
  price: number;
  models: string[];
  merits: string[];
  /** A second option besides the colour; each further value costs `step` dollars more. */
  option?: { name: string; values: string[]; step: number };
  hasOneColour?: boolean;
  /** Bulky products are shipped one per parcel. */
  isBulky?: boolean;
  hasVideo?: boolean;
}

const words = (text: string) => text.split('|');
const option = (name: string, values: string, step = 0) => ({ name, values: words(values), step });

const line = (
  thing: Thing,
  category: string,
  department: Line['department'],
  price: number,
  models: string,
  merits: string,
  more?: Partial<Line>,
): Line => ({ thing, category, department, price, models: words(models), merits: words(merits), ...more });

export const BRANDS: Record<Line['department'], string[]> = {
  家居生活: words('半山居|木與光|棲所|慢屋|青苔製所'),
  數碼潮品: words('聲嶼|極岸|北緯22|拾光|微瀾'),
  服飾箱包: words('行野|島民|山徑|日常線|遠帆'),
  美妝個護: words('花汐|初露|植語|月白|沐森'),
  食品茶飲: words('南丫小舖|雲嶺|老街坊|禾日|三餐四季'),
  廚房餐具: words('陶然|一器|灶邊|白釉社|小滿'),
};

// prettier-ignore
export const LINES: Line[] = [
  line('mug', '杯具', '廚房餐具', 128, '手作陶瓷咖啡杯|啞光釉馬克杯|骨瓷早餐杯|粗陶拿鐵杯', '可入微波爐|加厚防燙|附木杯墊|禮盒裝', { option: option('容量', '350ml|480ml', 20), hasVideo: true }),
  line('headphones', '耳機', '數碼潮品', 899, '頭戴式降噪耳機|無線監聽耳機|摺疊藍牙耳機|低延遲電競耳機', '續航四十小時|記憶棉耳罩|雙裝置連接|通話降噪', { hasVideo: true }),
  line('sneaker', '運動鞋', '服飾箱包', 568, '輕量緩震跑鞋|復古休閒鞋|透氣健步鞋|防滑越野跑鞋', '男女同款|回彈中底|寬楦不擠腳|耐磨橡膠底', { option: option('尺碼', '39|40|41|42|43') }),
  line('backpack', '背囊', '服飾箱包', 398, '防潑水通勤背囊|輕量行山背囊|帆布書包|短途旅行背囊', '可放 16 吋電腦|減壓肩帶|乾濕分離|隱藏防盜袋', { option: option('容量', '20L|28L', 60), hasVideo: true }),
  line('lamp', '燈飾', '家居生活', 268, '暖光布罩枱燈|護眼閱讀燈|復古床頭燈|觸控氣氛燈', '無頻閃|三種色溫|定時關燈|附 LED 燈泡', { option: option('光源', '三段調光|無段調光', 40) }),
  line('watch', '腕錶', '服飾箱包', 680, '簡約皮帶腕錶|纖薄石英錶|自動機械錶|光動能腕錶', '藍寶石鏡面|50 米防水|快拆錶帶|兩年保養', { option: option('錶徑', '36mm|40mm', 50) }),
  line('plant', '綠植', '家居生活', 158, '龜背竹 連陶盆|琴葉榕 連盆|虎尾蘭 桌面盆栽|天堂鳥 室內盆栽', '耐陰易打理|附營養土|新居送禮|本地苗圃直送', { option: option('高度', '40cm|60cm', 70), isBulky: true }),
  line('bottle', '爽膚水', '美妝個護', 188, '玫瑰保濕爽膚水|積雪草舒緩水|白茶精華水|金盞花平衡水', '敏感肌適用|不含酒精|清爽不黏|200ml', { option: option('裝數', '一支|兩支裝', 150), hasOneColour: true }),
  line('camera', '相機', '數碼潮品', 788, '復古即影即有相機|半格菲林相機|口袋數碼相機|旅行隨拍相機', '自動曝光|內置閃光燈|附相機帶|自拍鏡設計', { option: option('套裝', '單機|連收納套', 90) }),
  line('teapot', '茶具', '廚房餐具', 328, '手拉坯茶壺|汝窯西施壺|日式急須壺|陶瓷花茶壺', '球孔濾茶|出水順暢|附兩隻茶杯|禮盒裝', { option: option('容量', '300ml|500ml', 50) }),
  line('shirt', 'T 恤', '服飾箱包', 168, '重磅純棉短袖 T 恤|山系印花 T 恤|速乾運動 T 恤|寬版落肩 T 恤', '洗後不變形|男女同款|親膚透氣|預縮水處理', { option: option('尺碼', 'S|M|L|XL') }),
  line('speaker', '喇叭', '數碼潮品', 458, '桌面藍牙喇叭|書架式音箱|便攜防水喇叭|智能家居音箱', '渾厚低音|可雙機串聯|續航二十小時|支援無損播放'),
  line('cushion', '抱枕', '家居生活', 98, '海浪提花抱枕|棉麻梳化靠墊|絲絨午睡枕|針織腰枕', '連枕芯|可拆洗|高回彈|雙面花紋', { option: option('尺寸', '45×45cm|55×55cm', 30) }),
  line('phone', '手機', '數碼潮品', 3680, '輕薄 5G 手機|人像攝影手機|長續航手機|小屏旗艦手機', '港版行貨|120Hz 屏幕|雙卡雙待|67W 快充', { option: option('容量', '256GB|512GB', 700) }),
  line('kettle', '電熱水壺', '廚房餐具', 298, '恆溫電熱水壺|雙層防燙水壺|快煮保溫壺|復古電水壺', '不鏽鋼內膽|五段溫控|自動斷電|英式三腳插'),
  line('pot', '鍋具', '廚房餐具', 598, '琺瑯鑄鐵鍋|雙耳湯鍋|無水燉鍋|陶瓷煲仔鍋', '電磁爐適用|鎖水鍋蓋|可入焗爐|易潔內層', { option: option('口徑', '20cm|24cm|26cm', 80), isBulky: true }),
  line('lipstick', '唇膏', '美妝個護', 168, '絲絨霧面唇膏|水光潤色唇膏|持色緞光唇膏|植萃護唇膏', '顯白不拔乾|不易沾杯|含乳木果油|日常百搭', { option: option('色號', '豆沙|楓葉|正紅|蜜桃'), hasOneColour: true }),
  line('jar', '面霜', '美妝個護', 258, '神經醯胺修護面霜|透明質酸保濕霜|夜間緊緻面霜|燕麥舒敏乳霜', '長效鎖水|換季必備|無香料配方|輕盈好吸收', { option: option('容量', '30g|50g', 110), hasOneColour: true }),
  line('tea', '茶葉', '食品茶飲', 138, '高山烏龍茶|陳年熟普洱|茉莉銀針|蜜香紅茶', '回甘耐泡|密封罐裝 150g|產地直送|冷泡熱泡皆宜', { hasOneColour: true }),
  line('snack', '零食', '食品茶飲', 48, '牛油曲奇|朱古力脆餅|燕麥果仁餅|杏仁小圓餅', '獨立包裝|少糖配方|每日新鮮烘焙|分享裝 300g', { option: option('裝數', '一包|三包裝|六包裝', 70), hasOneColour: true }),
  line('suitcase', '行李箱', '服飾箱包', 798, '輕量硬殼行李箱|鋁框旅行箱|前開蓋行李箱|可擴充拉桿箱', '靜音萬向輪|海關密碼鎖|抗壓耐刮|五年保養', { option: option('尺寸', '20 吋|24 吋|28 吋', 150), isBulky: true }),
  line('umbrella', '雨傘', '家居生活', 118, '木柄長傘|抗風晴雨傘|黑膠防曬傘|加大雙人傘', '一甩即乾|玻纖傘骨|一鍵開傘|UPF50+'),
  line('cap', '帽子', '服飾箱包', 108, '水洗棉棒球帽|速乾跑步帽|燈芯絨鴨舌帽|刺繡老爹帽', '頭圍可調|加長帽簷|吸汗內襯|四季可戴'),
  line('keyboard', '鍵盤', '數碼潮品', 498, '三模機械鍵盤|矮軸無線鍵盤|靜音辦公鍵盤|客製化鋁殼鍵盤', '全鍵熱插拔|倉頡速成鍵帽|柔和背光|續航三個月', { option: option('軸體', '紅軸|茶軸|青軸') }),
  line('purifier', '空氣淨化', '家居生活', 1280, '臥室空氣淨化機|客廳空氣淨化機|寵物家庭空氣淨化機|桌面空氣淨化機', '靜音睡眠模式|濾網可水洗|實時顯示空氣質素|附備用濾芯', { isBulky: true }),
  line('necklace', '飾品', '服飾箱包', 328, '淡水珍珠項鏈|鍍金鎖骨項鏈|月光石吊墜項鏈|簡約圓環項鏈', '不易褪色|長度可調|禮盒裝|抗敏材質'),
  line('beef', '鮮肉', '食品茶飲', 388, 'A5 和牛西冷薄片|和牛火鍋薄切|和牛燒肉拼盤|厚切和牛肉眼', '急凍直送|附產地證書|獨立真空包裝|附燒肉醬', { option: option('份量', '200g|400g', 330), hasOneColour: true }),
];
