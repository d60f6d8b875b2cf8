export { type CreateDraft, getCreateDraft, getDraftCategoryLabel, removeDrafts, saveCreateDraft } from './createDrafts';
export { CreationCenter, type CreationCenterHandle } from './CreationCenter';
export { mintNft } from './mintNft';
export { CUSTOM_RANGE, ModalDropDown, presetRanges } from './ModalDropDown';
export { NftMintBridge } from './NftMintBridge';
export {
  getCreateParams,
  getInitOptionList,
  getInitScopeList,
  getNewOptionList,
  type PublishOption,
  type VisibilityScope,
} from './optionRules';
export { createItem, createNotice, type Item } from './publishOnce';
export { PublishOptions } from './PublishOptions';
export { SVGChart } from './SVGChart';
export { deleteVideoFiles, videosOf } from './videoFiles';
export { VideoCompressStatus } from './VideoCompressStatus';
export { useDraft } from './useDraft';
export { useLeavingEditor } from './useLeavingEditor';
export type { CoverMode, MediaBlock, PickedPhoto, PreviewSlot, VideoCover, VideoInfo } from './media';
export { pickVideo } from './startCreation';
