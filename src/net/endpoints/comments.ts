import { main } from './endpoint';

export const getComments = main('/CommentHandler/GetComments');
export const getLiveComments = main('/CommentHandler/GetLiveComment');
export const getCommentCount = main('/CommentHandler/GetCommentCount');
export const handleCreateComment = main('/CommentHandler/CreateComment');
export const handleDeleteComment = main('/CommentHandler/DeleteComment');
export const handleLightCollection = main('/CommentHandler/LightCollection');
