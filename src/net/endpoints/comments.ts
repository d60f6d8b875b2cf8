import { main } from './endpoint';

export const getComments = main('/CommentHandler/GetComments');
export const handleCreateComment = main('/CommentHandler/CreateComment');
export const handleLightCollection = main('/CommentHandler/LightCollection');

export const getCommentCount = main('/CommentHandler/GetCommentCount');
export const handleDeleteComment = main('/CommentHandler/DeleteComment');
export const getLiveComments = main('/CommentHandler/GetLiveComment');
