import { older } from './endpoint';

export const getComments = older('/CommentHandler/GetComments');
export const createComment = older('/CommentHandler/CreateComment');
export const lightCollection = older('/CommentHandler/LightCollection');
export const getLiveComment = older('/CommentHandler/GetLiveComment');
