import { AgreementPanel, type AgreementPanelProps } from '../components/AgreementPanel';

const agreement = {
  title: '《提現協議》',
  opening: '本協議說明您把錢包余額提現到銀行卡或錢包地址時，您與本公司各自的權利和責任。提交提現申請前，請先讀完全文。',
  sections: [
    { heading: '提現', clauses: ['是否提現由您自願決定。提現一經完成，相應金額即從賬戶扣除，不能撤銷。'] },
    { heading: '提現方式', clauses: ['公司提供多種提現方式，您可以在頁面所列的方式中選擇。'] },
    { heading: '提現資格', clauses: ['您確認自己依法有權提取這筆款項，並使用屬於您本人的收款賬戶。'] },
    { heading: '提現限制', clauses: ['公司可以設定每次提現的金額和次數上限。'] },
    { heading: '提現用途', clauses: ['提取的款項只能用於合法用途。'] },
    { heading: '協議的修改', clauses: ['公司可以隨時修改本協議，修改後的內容會在平臺上公布。'] },
    {
      heading: '適用法律和爭議解決',
      clauses: [
        '本協議適用公司所在國家或地區的法律。',
        '發生爭議時，雙方先行協商；協商不成的，交由有管轄權的法院處理。',
      ],
    },
  ],
  general: {
    heading: '總則',
    paragraphs: [
      '本協議即雙方就提現所作的完整約定。',
      '對協議內容有疑問，請聯系客服。',
      '提交提現申請，即表示您接受本協議。',
    ],
  },
};

export const WithdrawalAgreementPanel = (props: AgreementPanelProps) => (
  <AgreementPanel agreement={agreement} {...props} />
);
