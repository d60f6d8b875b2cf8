import { AgreementPanel, type AgreementPanelProps } from '../components/AgreementPanel';

export const AGREEMENT_TITLE = '《購買金幣協議》';

const agreement = {
  title: AGREEMENT_TITLE,
  opening:
    '歡迎您在本平台購買金幣。本協議由您與本公司訂立，適用於您在本平台購買金幣的全部行為。請在付款前仔細閱讀以下內容。',
  sections: [
    {
      heading: '購買金幣',
      clauses: [
        '您自願購買金幣，並以付款時頁面顯示的價格與數量為準。',
        '金幣到賬後，該次購買即告完成，不可撤銷、變更或退款，法律另有規定的除外。',
      ],
    },
    {
      heading: '購買資格',
      clauses: [
        '您確認自己具備購買數字貨幣所需的民事行為能力；未成年人須先取得監護人同意。',
        '您應遵守所在地有關購買及持有數字貨幣的法律法規。',
      ],
    },
    {
      heading: '金幣的使用',
      clauses: [
        '金幣只可用於本公司平台內的交易與服務，不可兌換現金，亦不可在平台以外流通。',
        '不得把金幣用於任何違法或有違公序良俗的用途。',
      ],
    },
    {
      heading: '協議的變更',
      clauses: ['本公司可隨時修改本協議，修改內容自在平台上公布時起生效。', '請不時重新查閱本協議，以了解最新內容。'],
    },
    {
      heading: '法律適用與爭議解決',
      clauses: [
        '本協議的訂立、履行與解釋適用本國法律。',
        '如有爭議，雙方應先友好協商；協商不成的，可向有管轄權的法院提起訴訟。',
      ],
    },
  ],
  general: {
    heading: '其他',
    paragraphs: [
      '本協議構成您與本公司就購買金幣所達成的完整協議，取代此前的一切口頭或書面約定。',
      '如對本協議有任何疑問，請聯繫客服。',
      '當您點擊同意並購買的按鈕時，即表示您已閱讀、理解並接受本協議的全部內容。',
    ],
  },
};

/** The terms and conditions for buying gold coins. */
export const PurchaseHoney = (props: AgreementPanelProps) => <AgreementPanel agreement={agreement} {...props} />;
