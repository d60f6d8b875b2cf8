import { ContactPatterns, normalizeContact } from './contacts';

const cases: Record<'Email' | 'MainlandPhone' | 'HMTPhone', { accepts: string[]; refuses: string[] }> = {
  Email: {
    accepts: ['mei@mail.com', 'first.last+news@mail.com.tw', 'A-b@c-d.co.uk'],
    refuses: ['mei@mail', 'mei.mail.com', ' mei@mail.com', 'mei@mail.com ', 'mei@.com', 'mei..lin@mail.com'],
  },
  MainlandPhone: {
    accepts: ['13800138000', '8613800138000', '+8619900138000', '16612345678', '19312345678'],
    refuses: ['15412345678', '1380013800', '51234567', '138001380000'],
  },
  HMTPhone: {
    accepts: ['51234567', '0912345678', '6612345', '6812345'],
    refuses: ['21234567', '|1234567', '6|12345', '6712345', '091234567', '512345678'],
  },
};

test.each(Object.entries(cases))('%s', (name, { accepts, refuses }) => {
  const pattern = ContactPatterns[name as keyof typeof cases];
  const accepted = [...accepts, ...refuses].filter((text) => pattern.test(text));
  expect(accepted).toEqual(accepts);
});

test.each([
  [' 6123 4567 ', '61234567'],
  ['+852 6123 4567', '+85261234567'],
  ['\u202a(647) 555-1234\u202c', '6475551234'],
  [' Mei.Lin@Mail.com ', 'Mei.Lin@Mail.com'],
  [' Mei Lin 88 ', 'Mei Lin 88'],
])('%p is the contact %p', (typed, contact) => expect(normalizeContact(typed)).toBe(contact));
