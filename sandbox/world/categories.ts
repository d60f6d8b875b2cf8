const named = (names: string[], first = 1) => names.map((Name, at) => ({ ID: first + at, Name }));

export const newsCategories = named([
  '要聞',
  '香港',
  '國際',
  '財經',
  '科技',
  '娛樂',
  '體育',
  '健康',
  '文化',
  '旅遊',
  '美食',
  '汽車',
  '教育',
  '房產',
]);

/** The news channels of people who have not chosen yet. */
export const firstCategoryIDs = [1, 2, 3, 4, 5, 6, 7];

export const videoCategories = named(['推薦', '搞笑', '音樂', '美食', '寵物', '運動', '旅行', '生活'], 101);

export const hallClassifies = named(['電影', '電視劇', '綜藝', '紀錄片', '動漫', '短劇']);
