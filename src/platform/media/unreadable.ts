/** Error message of a file or photo picker that the user has cancelled. */
export const CANCELLED = 'cancelled';

/** Errors that tell the user which kind of picked file is damaged or in an unknown format. */
export const unreadable = {
  photo: () => new Error('選擇圖片出錯'),
  video: () => new Error('選擇視頻失敗'),
  document: () => new Error('訪問文件失敗，建議使用系統自帶文件瀏覽器選擇文件'),
};
