export {
  type CreateDraft,
  deleteAllDraft,
  getCreateDraft,
  getDraftCategoryLabel,
  saveCreateDraft,
  updateDraft,
} from './createDrafts';
export { CreationCenter, type CreationCenterHandle } from './CreationCenter';
export { mintNft } from './mintNft';
export { ModalDropDown } from './ModalDropDown';
export { NftMintBridge } from './NftMintBridge';
export {
  getCreateParams,
  getInitOptionList,
  getInitScopeList,
  getNewOptionList,
  type PublishOption,
  type VisibilityScope,
} from './publishOptions';
export { PublishOptions } from './PublishOptions';
export { SVGChart } from './SVGChart';
export { VideoCompressStatus, type VideoCompressStatusHandle } from './VideoCompressStatus';
