import { main } from './endpoint';

export const getComments = main('/CommentHandler/GetComments');
export const handleCreateComment = main('/CommentHandler/CreateComment');
export const handleLightCollection = main('/CommentHandler/LightCollection');
