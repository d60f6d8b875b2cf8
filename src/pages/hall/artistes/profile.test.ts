import { profileOf } from './profile';

const profileWith = (Info: string) => profileOf({ ID: 1, Name: '郭朗', EnName: 'Long', Info });
const NAMES = [
  { label: '姓名(中文)', value: '郭朗' },
  { label: '姓名(英文)', value: 'Long' },
];

test('a profile lists all facts that `Info` holds, also empty ones, but takes the names from the record', () => {
  const { basics, likes, portrait } = profileWith('{"song":"渡口","Born":"","Name":"別名","portrait":["a","b"]}');
  expect(basics).toEqual([...NAMES, { label: '生日', value: '' }]);
  expect(likes).toEqual([{ label: '歌曲', value: '渡口' }]);
  expect(portrait).toBe('a');
});

test.each(['', '{broken}', '[1]', 'null', '{"portrait":"a","bg_img":[],"wb_link":{}}'])(
  'Info %j gives only the names',
  (Info) => {
    expect(profileWith(Info)).toEqual({ basics: NAMES, likes: [], microblog: '' });
  },
);
