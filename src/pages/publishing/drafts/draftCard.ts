import type { CreateDraft } from '#/features/publishing';

/** What is shown for a draft. Its category is 1 for a headline, 2 for an article, 3 for a video and 4 for a live. */
export function cardOf(draft: CreateDraft): { title: string; picture?: string; duration?: number } {
  switch (draft.category) {
    case 1:
      return { title: draft.Content, picture: draft.Resources[0] };
    case 2: {
      const chosenCover = draft.previewList?.find(({ isEmpty }) => !isEmpty)?.imageInfo?.remotePreviewURL;
      const first = draft.mediaList.find((block) => block.type !== 'TEXT');
      const media = first?.type === 'IMAGE' ? first.mediaInfo.remotePreviewURL : first?.imageInfo.remoteVideoPreviewURL;
      return { title: draft.mediaTitle, picture: chosenCover ?? media };
    }
    case 3: {
      const { remoteVideoPreviewURL, uri } = draft.previewImgInfo ?? {};
      // One more second for every video, as the row rounds down and would show 00:00:00 for a very short one.
      const duration = (draft.videoInfo?.duration ?? 0) / 1000 + 1;
      return { title: draft.videoTitle, picture: remoteVideoPreviewURL ?? uri, duration };
    }
    case 4:
      return { title: draft.theme, picture: draft.imageUrl };
  }
}
