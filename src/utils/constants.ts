// Keys of the key-value storage.
export const NEWS_CATEGORY_STORAGE = 'NEWS_CATEGORY_STORAGE';
export const NEWS_LIST_STORAGE = 'NEWS_LIST_STORAGE';
export const KEY_SPLASH_AD_SHOW_TIME = 'KEY_SPLASH_AD_SHOW_TIME';
/** Key of the flag that the app was used before, without which no launch advert is shown. */
export const KESTRO_INIT = 'KESTRO_INIT';
export const CLOUD_UPLOADING_KEY = 'CLOUD_UPLOADING_KEY';
export const CLOUD_FINISH_KEY = 'CLOUD_FINISH_KEY';
export const CLOUD_PARTS_KEY = 'CLOUD_PARTS_KEY';
/** Key of the id of the user to whom the stored uploads belong. */
export const CLOUD_OWNER_KEY = 'CLOUD_OWNER_KEY';
/** Key of a record with the version of each file that was downloaded from the cloud drive, by its name on the phone. */
export const CLOUD_DOWNLOADS = 'CLOUD_DOWNLOADS';
export const NEWS_SEARCH_WORDS = 'historyKeyWord';
export const VIDEO_SEARCH_WORDS = 'word_prefix_key';

// Prefixes of storage keys; the user's ID follows.
export const KEY_DRAFT = 'DRAFT_';
/** The content of an editor while the app is in the background. */
export const KEY_OPEN_EDITOR = 'OPEN_EDITOR_';
/** Payments and publications of which the result may be unknown. */
export const KEY_DEEDS = 'DEEDS_';
/** Chat messages that have not been delivered. */
export const KEY_UNSENT = 'UNSENT_MESSAGES_';
/** Half-written chat messages. */
export const KEY_HALF_WRITTEN = 'HALF_WRITTEN_';
