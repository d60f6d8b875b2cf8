const genders = [
  { value: 1, label: '男' },
  { value: 2, label: '女' },
];

export const getSexPickerList = () => genders;

export const getSexInfo = (sex: number) => genders.find(({ value }) => value === sex) ?? { value: 0, label: '' };
