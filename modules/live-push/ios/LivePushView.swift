import ExpoModulesCore
import TXLiteAVSDK_Live

struct Camera: Record {
  @Field var isFront: Bool = true
  @Field var zoom: Double = 1
  @Field var hasTorch: Bool = false
}

struct Music: Record {
  @Field var address: String = ""
  @Field var isPaused: Bool = false
  @Field var pitch: Double = 0
}

private let MUSIC_ID: Int32 = 1

/// The type of messages inside a stream that Tencent recommends.
private let MESSAGE_TYPE: Int32 = 242

/// Heights of 360, 540 and 720 pixels, which Tencent calls standard, high and very high.
private let RESOLUTIONS: [V2TXLiveVideoResolution] = [.resolution640x360, .resolution960x540, .resolution1280x720]

final class LivePushView: ExpoView {
  let pusher: V2TXLivePusher = V2TXLivePusher(liveMode: .RTMP)
  let onPushEvent = EventDispatcher()
  // The SDK gets nothing that refers to this view: if it kept the view, the camera would never stop.
  private let picture = UIView()
  private let observer = Observer()
  private var camera: Camera?
  private var music: Music?

  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    addSubview(picture)
    pusher.setRenderView(picture)
    observer.view = self
    pusher.setObserver(observer)
  }

  deinit {
    pusher.getAudioEffectManager().stopPlayMusic(MUSIC_ID)
    stop()
    pusher.stopCamera()
  }

  override func layoutSubviews() {
    super.layoutSubviews()
    picture.frame = bounds
  }

  /// Leaves a push alone that still runs or that the SDK is connecting again, but ends one that it has given up.
  /// Returns the SDK's code, which is 0 for success.
  func start(_ address: String) -> Int {
    if pusher.isPushing() == 1 {
      if observer.status != .disconnected { return 0 }
      pusher.stopPush()
    }
    pusher.startMicrophone()
    return pusher.startPush(address).rawValue
  }

  func stop() {
    pusher.stopPush()
    pusher.stopMicrophone()
  }

  func sendMessage(_ message: String) {
    pusher.sendSeiMessage(MESSAGE_TYPE, data: Data(message.utf8))
  }

  func setCamera(_ next: Camera?) {
    let last = camera
    camera = next
    guard let next else {
      pusher.stopCamera()
      return
    }
    let device = pusher.getDeviceManager()!
    if last == nil {
      pusher.startCamera(next.isFront)
    } else if last?.isFront != next.isFront {
      device.switchCamera(next.isFront)
    }
    device.setCameraZoomRatio(next.zoom)
    device.enableCameraTorch(next.hasTorch)
  }

  func setMusic(_ next: Music?) {
    let last = music
    music = next
    let player = pusher.getAudioEffectManager()!
    guard let next else {
      player.stopPlayMusic(MUSIC_ID)
      return
    }
    if last?.address != next.address {
      let track = TXAudioMusicParam()
      track.id = MUSIC_ID
      track.path = next.address
      track.publish = true
      player.startPlayMusic(track) { [observer] code in
        observer.tell("onBGMStart", code)
      } onProgress: { [observer] _, _ in
        observer.tell("onBGMProgress")
      } onComplete: { [observer] code in
        observer.tell("onBGMComplete", code)
      }
    }
    player.setMusicPitch(MUSIC_ID, pitch: next.pitch)
    if next.isPaused {
      player.pausePlayMusic(MUSIC_ID)
    } else if last?.isPaused == true {
      player.resumePlayMusic(MUSIC_ID)
    }
  }

  func setQuality(_ quality: Int) {
    let encoding = V2TXLiveVideoEncoderParam(RESOLUTIONS[quality])
    encoding.videoResolutionMode = .portrait
    pusher.setVideoQuality(encoding)
  }
}

private final class Observer: NSObject, V2TXLivePusherObserver {
  weak var view: LivePushView?
  private(set) var status: V2TXLivePushStatus?

  func tell(_ name: String, _ code: Int = 0) {
    DispatchQueue.main.async { [weak self] in
      self?.view?.onPushEvent(["name": name, "code": code])
    }
  }

  func onError(_ code: V2TXLiveCode, message msg: String, extraInfo: [AnyHashable: Any]) {
    tell("onTXViewPushError", code.rawValue)
  }

  func onWarning(_ code: V2TXLiveCode, message msg: String, extraInfo: [AnyHashable: Any]) {
    tell("onTXViewPushWarn", code.rawValue)
  }

  func onPushStatusUpdate(_ status: V2TXLivePushStatus, message msg: String, extraInfo: [AnyHashable: Any]) {
    self.status = status
    if status == .connectSuccess { tell("onTXViewPushBegin") }
    if status == .disconnected { tell("onTXViewPushDisconnect") }
  }
}
