import { expect, test } from '../helpers/app';

test('the about page copies the address and opens documents and the website', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  const clear = () => page.evaluate(() => navigator.clipboard.writeText(''));
  const press = (name: string) => page.getByRole('button', { name }).click();
  await clear();
  await app.signIn();
  await app.open('UserSetting');
  await press('關於Kestro');

  await press('誠招英才');
  await press('關閉');
  await expect(page.getByText('溫馨提示')).toBeHidden();
  expect(await clipboard()).toBe('');
  for (const [row, dialogButton] of [['Kestro官方郵箱'], ['舉報熱線'], ['誠招英才', '復制郵箱']] as const) {
    await press(row);
    if (dialogButton) await press(dialogButton);
    await expect.poll(clipboard, row).toBe('contact@kestrovia.com');
    await clear();
  }
  await expect(page.getByText('復制成功')).toBeVisible();

  for (const [row, title, text] of [
    ['服務條款', '服務條款', '一、服務內容'],
    ['隱私政策', '隱私政策', '我們收集什麼'],
    ['公司介紹', 'Kestrovia', '關於 Kestrovia'],
  ] as const) {
    await press(row);
    await expect(page.getByRole('heading', { name: title, exact: true }).first()).toBeVisible();
    await expect(page.frameLocator('iframe').getByText(text).first()).toBeVisible();
    await press('返回');
  }

  const site = page.waitForEvent('popup');
  await press('Kestro官網');
  expect((await site).url()).toBe(`${sandbox.url}/about`);
});

test('a company applies for cooperation with every field filled in', async ({ app, page, sandbox }) => {
  const submit = () => page.getByRole('button', { name: '提交' }).click();
  await app.signIn();
  await app.open('about');
  await page.getByRole('button', { name: '業務合作' }).click();
  const fill = async (values: Record<string, string>) => {
    for (const [label, value] of Object.entries(values)) await page.getByLabel(label, { exact: true }).fill(value);
  };
  await submit();
  await expect(page.getByText('請輸入公司名稱')).toBeVisible();
  await fill({ 公司名稱: '  潮汐影業  ', 合作形式: '聯合出品', 職位: '經理', 電話: '2345 6789', 電子郵箱: '不是郵箱' });
  await submit();
  await expect(page.getByText('請輸入公司聯系人')).toBeVisible();
  await fill({ 聯系人: '陳小姐', 辦公所在城市: '香港', 主營產品: '短劇', 品牌介紹: ' \n ' });
  await submit();
  await expect(page.getByText('請輸入品牌介紹')).toBeVisible();
  await fill({ 品牌介紹: '成立於 2015 年' });

  sandbox.answer('/Util/UtilHandler/CreateAdvertiser', { Code: 1001, Msg: '服務繁忙' });
  await submit();
  await expect(page.getByText('服務繁忙')).toBeVisible();
  sandbox.answer('/Util/UtilHandler/CreateAdvertiser', { Code: 1000 });
  await submit();
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('about');
  expect(sandbox.requests('/Util/UtilHandler/CreateAdvertiser').at(-1)?.body).toEqual({
    Name: '潮汐影業',
    Extra:
      '{"cooperate":"聯合出品","contact":"陳小姐","position":"經理","phone":"2345 6789",' +
      '"email":"不是郵箱","city":"香港","product":"短劇","brand":"成立於 2015 年"}',
  });
});
