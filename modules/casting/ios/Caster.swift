import Foundation
import GoogleCast

/// Google's SDK, which runs on the main thread only. It connects one television at a time.
final class Caster: NSObject, GCKDiscoveryManagerListener, GCKSessionManagerListener {
  private let report: ([[String: String]]) -> Void
  private let discovery: GCKDiscoveryManager
  private let sessions: GCKSessionManager

  /// The film that waits for its television to be connected.
  private var next: (television: GCKDevice, film: GCKMediaLoadRequestData)?
  /// The user has ended the film, perhaps while its television was not connected.
  private var isStopped = false

  init(report: @escaping ([[String: String]]) -> Void) {
    // The SDK outlives the JavaScript code, which the app can restart.
    if !GCKCastContext.isSharedInstanceInitialized() {
      // The televisions' app that plays any address, so that the company needs none of its own.
      let criteria = GCKDiscoveryCriteria(applicationID: kGCKDefaultMediaReceiverApplicationID)
      let options = GCKCastOptions(discoveryCriteria: criteria)
      // The search would wait for a press on Google's own button.
      options.startDiscoveryAfterFirstTapOnCastButton = false
      options.disableAnalyticsLogging = true
      GCKCastContext.setSharedInstanceWith(options)
    }
    let context = GCKCastContext.sharedInstance()
    self.report = report
    discovery = context.discoveryManager
    sessions = context.sessionManager
    super.init()
    discovery.add(self)
    sessions.add(self)
  }

  func search() {
    discovery.startDiscovery()
    didUpdateDeviceList()
  }

  /// The search goes on while a television is in use: after a pause in the background, it has to be found again.
  func endSearch() {
    if sessions.currentCastSession == nil {
      discovery.stopDiscovery()
    }
  }

  /// `start` is in seconds.
  func play(on id: String, address: URL, type: String, start: Double) {
    guard let television = discovery.device(withUniqueID: id) else {
      return
    }
    let media = GCKMediaInformationBuilder(contentURL: address)
    media.contentType = type
    let film = GCKMediaLoadRequestDataBuilder()
    film.mediaInformation = media.build()
    film.startTime = start
    next = (television, film.build())
    isStopped = false

    // The SDK can still hold a session that has ended.
    guard let session = sessions.currentCastSession, session.connectionState != .disconnected else {
      sessions.startSession(with: television)
      return
    }
    // While a session ends, the film waits for `startNext`; while this television is being connected, for `didStart`.
    if session.device.uniqueID != id {
      sessions.endSessionAndStopCasting(true)
    } else if session.connectionState == .connected {
      proceed(session)
    }
  }

  func stop() {
    next = nil
    isStopped = true
    sessions.endSessionAndStopCasting(true)
  }

  /// Plays the film that waits for this television. If one waits for another, or the user has ended this one, the
  /// session ends; else it has resumed after a pause, and goes on.
  private func proceed(_ session: GCKCastSession) {
    if let next, next.television.uniqueID == session.device.uniqueID {
      session.remoteMediaClient?.loadMedia(with: next.film)
      self.next = nil
    } else if isStopped || next != nil {
      sessions.endSessionAndStopCasting(true)
    }
  }

  /// Connects the television whose film waits, once the last session has ended.
  private func startNext() {
    guard let next else {
      return
    }
    // The SDK may hold that session until its listeners have returned, and would refuse another.
    DispatchQueue.main.async { [sessions] in
      sessions.startSession(with: next.television)
    }
  }

  func didUpdateDeviceList() {
    let devices = (0..<discovery.deviceCount).map { discovery.device(at: $0) }
    let televisions = devices.filter { $0.hasCapabilities(.videoOut) }
    report(televisions.map { ["id": $0.uniqueID, "name": $0.friendlyName ?? ""] })
  }

  func sessionManager(_ sessionManager: GCKSessionManager, didStart session: GCKCastSession) {
    proceed(session)
  }

  func sessionManager(_ sessionManager: GCKSessionManager, didResumeCastSession session: GCKCastSession) {
    proceed(session)
  }

  func sessionManager(_ sessionManager: GCKSessionManager, didEnd session: GCKCastSession, withError error: Error?) {
    startNext()
  }

  func sessionManager(
    _ sessionManager: GCKSessionManager,
    didFailToStart session: GCKCastSession,
    withError error: Error
  ) {
    if next?.television.uniqueID == session.device.uniqueID {
      next = nil
    } else {
      startNext()
    }
  }
}
