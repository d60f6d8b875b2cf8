import ExpoModulesCore
import TXLiteAVSDK_Live

/// Broadcasts with Tencent's live push SDK; `src/platform/media/PushView.tsx` decides when and how.
public final class LivePushModule: Module {
  public func definition() -> ModuleDefinition {
    Name("LivePush")

    Function("setLicence") { (address: String, key: String) in
      TXLiveBase.setLicenceURL(address, key: key)
    }

    View(LivePushView.self) {
      Events("onPushEvent")

      AsyncFunction("start") { (view: LivePushView, address: String) -> Int in
        view.start(address)
      }
      AsyncFunction("stop") { (view: LivePushView) in
        view.stop()
      }
      AsyncFunction("sendMessage") { (view: LivePushView, message: String) in
        view.sendMessage(message)
      }

      Prop("camera") { (view: LivePushView, camera: Camera?) in
        view.setCamera(camera)
      }
      Prop("music") { (view: LivePushView, music: Music?) in
        view.setMusic(music)
      }
      Prop("isStill") { (view: LivePushView, isStill: Bool) in
        if isStill { view.pusher.pauseVideo() } else { view.pusher.resumeVideo() }
      }
      Prop("isSilent") { (view: LivePushView, isSilent: Bool) in
        if isSilent { view.pusher.pauseAudio() } else { view.pusher.resumeAudio() }
      }

      Prop("setVideoQuality") { (view: LivePushView, quality: Int) in
        view.setQuality(quality)
      }
      Prop("setMirror") { (view: LivePushView, isMirrored: Bool) in
        view.pusher.setEncoderMirror(isMirrored)
      }
      Prop("setRenderRotation") { (view: LivePushView, turns: Int) in
        view.pusher.setRenderRotation(V2TXLiveRotation(rawValue: turns)!)
      }

      Prop("setBeautyStyle") { (view: LivePushView, style: Int) in
        view.pusher.getBeautyManager().setBeautyStyle(TXBeautyStyle(rawValue: style)!)
      }
      Prop("setBeautyLevel") { (view: LivePushView, level: Float) in
        view.pusher.getBeautyManager().setBeautyLevel(level)
      }
      Prop("setWhitenessLevel") { (view: LivePushView, level: Float) in
        view.pusher.getBeautyManager().setWhitenessLevel(level)
      }
      Prop("setRuddyLevel") { (view: LivePushView, level: Float) in
        view.pusher.getBeautyManager().setRuddyLevel(level)
      }
      Prop("colourFilter") { (view: LivePushView, strip: SharedRef<UIImage>?) in
        view.pusher.getBeautyManager().setFilter(strip.flatMap { colourTable($0.ref) })
      }
      Prop("setSpecialRatio") { (view: LivePushView, strength: Float) in
        view.pusher.getBeautyManager().setFilterStrength(strength)
      }

      Prop("setReverb") { (view: LivePushView, type: Int) in
        view.pusher.getAudioEffectManager().setVoiceReverbType(TXVoiceReverbType(rawValue: type)!)
      }
      Prop("setVoiceChangerType") { (view: LivePushView, type: Int) in
        view.pusher.getAudioEffectManager().setVoiceChangerType(TXVoiceChangeType(rawValue: type)!)
      }
      Prop("setMicVolume") { (view: LivePushView, volume: Int) in
        view.pusher.getAudioEffectManager().setVoiceVolume(volume)
      }
      Prop("setBGMVolume") { (view: LivePushView, volume: Int) in
        view.pusher.getAudioEffectManager().setAllMusicVolume(volume)
      }
    }
  }
}
