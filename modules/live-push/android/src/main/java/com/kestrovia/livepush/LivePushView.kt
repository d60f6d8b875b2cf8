package com.kestrovia.livepush

import android.content.Context
import android.os.Bundle
import com.tencent.live2.V2TXLiveDef.V2TXLiveMode
import com.tencent.live2.V2TXLiveDef.V2TXLivePushStatus
import com.tencent.live2.V2TXLiveDef.V2TXLiveVideoEncoderParam
import com.tencent.live2.V2TXLiveDef.V2TXLiveVideoResolution
import com.tencent.live2.V2TXLiveDef.V2TXLiveVideoResolutionMode
import com.tencent.live2.V2TXLivePusher
import com.tencent.live2.V2TXLivePusherObserver
import com.tencent.live2.impl.V2TXLivePusherImpl
import com.tencent.liteav.audio.TXAudioEffectManager.AudioMusicParam
import com.tencent.liteav.audio.TXAudioEffectManager.TXMusicPlayObserver
import com.tencent.rtmp.ui.TXCloudVideoView
import expo.modules.kotlin.AppContext
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record
import expo.modules.kotlin.viewevent.EventDispatcher
import expo.modules.kotlin.views.ExpoView

class Camera : Record {
  @Field val isFront: Boolean = true
  @Field val zoom: Float = 1f
  @Field val hasTorch: Boolean = false
}

class Music : Record {
  @Field val address: String = ""
  @Field val isPaused: Boolean = false
  @Field val pitch: Float = 0f
}

private const val MUSIC_ID = 1

/** The type of messages inside a stream that Tencent recommends. */
private const val MESSAGE_TYPE = 242

/** Heights of 360, 540 and 720 pixels, which Tencent calls standard, high and very high. */
private val RESOLUTIONS = listOf(
  V2TXLiveVideoResolution.V2TXLiveVideoResolution640x360,
  V2TXLiveVideoResolution.V2TXLiveVideoResolution960x540,
  V2TXLiveVideoResolution.V2TXLiveVideoResolution1280x720,
)

class LivePushView(context: Context, appContext: AppContext) : ExpoView(context, appContext) {
  /** React Native would leave the picture, which the SDK adds later, without a size. */
  override val shouldUseAndroidLayout = true

  val pusher: V2TXLivePusher = V2TXLivePusherImpl(context, V2TXLiveMode.TXLiveMode_RTMP)
  private val onPushEvent by EventDispatcher()
  private var camera: Camera? = null
  private var music: Music? = null
  private var status: V2TXLivePushStatus? = null

  init {
    val picture = TXCloudVideoView(context)
    addView(picture, LayoutParams(LayoutParams.MATCH_PARENT, LayoutParams.MATCH_PARENT))
    pusher.setRenderView(picture)
    pusher.setObserver(Observer())
  }

  /** Leaves a push alone that still runs or that the SDK is connecting again, but ends one that it has given up. */
  fun start(address: String): Int {
    if (pusher.isPushing() == 1) {
      if (status != V2TXLivePushStatus.V2TXLivePushStatusDisconnected) return 0
      pusher.stopPush()
    }
    pusher.startMicrophone()
    return pusher.startPush(address)
  }

  fun stop() {
    pusher.stopPush()
    pusher.stopMicrophone()
  }

  fun release() {
    pusher.setObserver(null)
    setMusic(null)
    stop()
    pusher.stopCamera()
  }

  /** React Native gives a view no new props while the app is in the background. They follow on its return. */
  fun hide() {
    setCamera(null)
    pusher.pauseAudio()
  }

  fun sendMessage(message: String) {
    pusher.sendSeiMessage(MESSAGE_TYPE, message.toByteArray())
  }

  fun setCamera(next: Camera?) {
    val last = camera
    camera = next
    if (next == null) {
      pusher.stopCamera()
      return
    }
    if (last == null) pusher.startCamera(next.isFront)
    else if (last.isFront != next.isFront) pusher.deviceManager.switchCamera(next.isFront)
    pusher.deviceManager.setCameraZoomRatio(next.zoom)
    pusher.deviceManager.enableCameraTorch(next.hasTorch)
  }

  fun setMusic(next: Music?) {
    val last = music
    music = next
    val player = pusher.audioEffectManager
    if (next == null) {
      if (last != null) player.stopPlayMusic(MUSIC_ID)
      return
    }
    if (last?.address != next.address) {
      player.setMusicObserver(MUSIC_ID, MusicObserver())
      player.startPlayMusic(AudioMusicParam(MUSIC_ID, next.address).apply { publish = true })
    }
    player.setMusicPitch(MUSIC_ID, next.pitch)
    if (next.isPaused) player.pausePlayMusic(MUSIC_ID) else if (last?.isPaused == true) player.resumePlayMusic(MUSIC_ID)
  }

  fun setQuality(quality: Int) {
    val picture = V2TXLiveVideoEncoderParam(RESOLUTIONS[quality])
    picture.videoResolutionMode = V2TXLiveVideoResolutionMode.V2TXLiveVideoResolutionModePortrait
    pusher.setVideoQuality(picture)
  }

  private fun tell(name: String, code: Int = 0) = onPushEvent(mapOf("name" to name, "code" to code))

  private inner class Observer : V2TXLivePusherObserver() {
    override fun onError(code: Int, message: String?, details: Bundle?) = tell("onTXViewPushError", code)

    override fun onWarning(code: Int, message: String?, details: Bundle?) = tell("onTXViewPushWarn", code)

    override fun onPushStatusUpdate(next: V2TXLivePushStatus?, message: String?, details: Bundle?) {
      status = next
      if (next == V2TXLivePushStatus.V2TXLivePushStatusConnectSuccess) tell("onTXViewPushBegin")
      if (next == V2TXLivePushStatus.V2TXLivePushStatusDisconnected) tell("onTXViewPushDisconnect")
    }
  }

  private inner class MusicObserver : TXMusicPlayObserver {
    override fun onStart(id: Int, code: Int) = tell("onBGMStart", code)

    override fun onPlayProgress(id: Int, position: Long, duration: Long) = tell("onBGMProgress")

    override fun onComplete(id: Int, code: Int) = tell("onBGMComplete", code)
  }
}
