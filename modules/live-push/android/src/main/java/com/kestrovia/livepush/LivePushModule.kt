package com.kestrovia.livepush

import android.graphics.drawable.Drawable
import com.tencent.live2.V2TXLiveDef.V2TXLiveRotation
import com.tencent.liteav.audio.TXAudioEffectManager.TXVoiceChangerType
import com.tencent.liteav.audio.TXAudioEffectManager.TXVoiceReverbType
import com.tencent.rtmp.TXLiveBase
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.sharedobjects.SharedRef

/** Broadcasts with Tencent's live push SDK; `src/platform/media/PushView.tsx` decides when and how. */
class LivePushModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("LivePush")

    Function("setLicence") { address: String, key: String ->
      TXLiveBase.getInstance().setLicence(appContext.reactContext, address, key)
    }

    View(LivePushView::class) {
      Events("onPushEvent")

      AsyncFunction("start") { view: LivePushView, address: String -> view.start(address) }
      AsyncFunction("stop") { view: LivePushView -> view.stop() }
      AsyncFunction("hide") { view: LivePushView -> view.hide() }
      AsyncFunction("sendMessage") { view: LivePushView, message: String -> view.sendMessage(message) }
      OnViewDestroys { view: LivePushView -> view.release() }

      Prop("camera") { view: LivePushView, camera: Camera? -> view.setCamera(camera) }
      Prop("music") { view: LivePushView, music: Music? -> view.setMusic(music) }
      Prop("isStill") { view: LivePushView, isStill: Boolean ->
        if (isStill) view.pusher.pauseVideo() else view.pusher.resumeVideo()
      }
      Prop("isSilent") { view: LivePushView, isSilent: Boolean ->
        if (isSilent) view.pusher.pauseAudio() else view.pusher.resumeAudio()
      }

      Prop("setVideoQuality") { view: LivePushView, quality: Int -> view.setQuality(quality) }
      Prop("setMirror") { view: LivePushView, isMirrored: Boolean -> view.pusher.setEncoderMirror(isMirrored) }
      Prop("setRenderRotation") { view: LivePushView, turns: Int ->
        view.pusher.setRenderRotation(V2TXLiveRotation.values()[turns])
      }

      Prop("setBeautyStyle") { view: LivePushView, style: Int -> view.pusher.beautyManager.setBeautyStyle(style) }
      Prop("setBeautyLevel") { view: LivePushView, level: Float -> view.pusher.beautyManager.setBeautyLevel(level) }
      Prop("setWhitenessLevel") { view: LivePushView, level: Float ->
        view.pusher.beautyManager.setWhitenessLevel(level)
      }
      Prop("setRuddyLevel") { view: LivePushView, level: Float -> view.pusher.beautyManager.setRuddyLevel(level) }
      Prop("colourFilter") { view: LivePushView, strip: SharedRef<Drawable>? ->
        view.pusher.beautyManager.setFilter(strip?.let { colourTable(it.ref) })
      }
      Prop("setSpecialRatio") { view: LivePushView, strength: Float ->
        view.pusher.beautyManager.setFilterStrength(strength)
      }

      Prop("setReverb") { view: LivePushView, type: Int ->
        view.pusher.audioEffectManager.setVoiceReverbType(TXVoiceReverbType.values()[type])
      }
      Prop("setVoiceChangerType") { view: LivePushView, type: Int ->
        view.pusher.audioEffectManager.setVoiceChangerType(TXVoiceChangerType.values()[type])
      }
      Prop("setMicVolume") { view: LivePushView, volume: Int ->
        view.pusher.audioEffectManager.setVoiceCaptureVolume(volume)
      }
      Prop("setBGMVolume") { view: LivePushView, volume: Int ->
        view.pusher.audioEffectManager.setAllMusicVolume(volume)
      }
    }
  }
}
