package com.kestrovia.casting

import android.content.Context
import androidx.mediarouter.media.MediaRouteSelector
import androidx.mediarouter.media.MediaRouter
import androidx.mediarouter.media.MediaRouter.RouteInfo
import com.google.android.gms.cast.CastDevice
import com.google.android.gms.cast.CastMediaControlIntent
import com.google.android.gms.cast.MediaInfo
import com.google.android.gms.cast.MediaLoadRequestData
import com.google.android.gms.cast.framework.CastContext
import com.google.android.gms.cast.framework.CastSession
import com.google.android.gms.cast.framework.SessionManager
import com.google.android.gms.cast.framework.SessionManagerListener

private val RouteInfo.device get() = CastDevice.getFromBundle(extras)

/** Google's SDK, which runs on the main thread only. The system's router finds the televisions and connects them. */
internal class Caster(private val context: Context, private val report: (List<Map<String, String>>) -> Unit) :
  MediaRouter.Callback(), SessionManagerListener<CastSession> {
  private val router = MediaRouter.getInstance(context)
  private val selector =
    MediaRouteSelector.Builder().addControlCategory(CastMediaControlIntent.categoryForCast(RECEIVER_APP)).build()

  /** The ID of the chosen television, and the film that it is to play; no film once the user has ended it. */
  private var television: String? = null
  private var film: MediaLoadRequestData? = null

  /** On phones without Google's services the SDK never gets ready. */
  private fun whenReady(work: (SessionManager) -> Unit) {
    CastContext.getSharedInstance(context) { Thread(it).start() }.addOnSuccessListener { work(it.sessionManager) }
  }

  private fun routes() =
    router.routes.filter {
      it.isEnabled && it.matchesSelector(selector) && it.device?.hasCapability(CastDevice.CAPABILITY_VIDEO_OUT) == true
    }

  private fun reportAll() {
    // Since Android 11, two routes lead to each television.
    val devices = routes().mapNotNull { it.device }.distinctBy { it.deviceId }
    report(devices.map { mapOf("id" to it.deviceId, "name" to it.friendlyName) })
  }

  fun search() {
    router.addCallback(selector, this, MediaRouter.CALLBACK_FLAG_PERFORM_ACTIVE_SCAN)
    reportAll()
    // Starts the SDK, which gets ready while the user chooses a television.
    whenReady {}
  }

  /** Without flags, the router keeps the television in use, but no longer searches. */
  fun endSearch() {
    if (router.selectedRoute.device == null) close() else router.addCallback(selector, this)
  }

  fun close() = router.removeCallback(this)

  /** `start` is in seconds. */
  fun play(id: String, address: String, type: String, start: Double) {
    val media = MediaInfo.Builder(address).setStreamType(MediaInfo.STREAM_TYPE_BUFFERED).setContentType(type).build()
    television = id
    film = MediaLoadRequestData.Builder().setMediaInfo(media).setCurrentTime((start * 1000).toLong()).build()
    whenReady { sessions ->
      val session = sessions.currentCastSession
      if (session?.isConnected == true && session.castDevice?.deviceId == id) return@whenReady proceed(session)
      // An earlier film may still wait for its television.
      sessions.removeSessionManagerListener(this, CastSession::class.java)
      sessions.addSessionManagerListener(this, CastSession::class.java)
      // This also ends the session with another television.
      routes().find { it.device?.deviceId == id }?.let { router.selectRoute(it) }
    }
  }

  fun stop() {
    film = null
    whenReady { sessions ->
      // Ended while it connects, a session would leave the player open on the television. `proceed` ends it later.
      if (sessions.currentCastSession?.isConnecting != true) sessions.endCurrentSession(true)
    }
  }

  private fun proceed(session: CastSession) = whenReady { sessions ->
    if (session.castDevice?.deviceId != television) return@whenReady
    // Or else the film would begin anew when a lost connection resumes.
    sessions.removeSessionManagerListener(this, CastSession::class.java)
    val film = film ?: return@whenReady sessions.endCurrentSession(true)
    session.remoteMediaClient?.load(film)
  }

  override fun onRouteAdded(router: MediaRouter, route: RouteInfo) = reportAll()

  override fun onRouteChanged(router: MediaRouter, route: RouteInfo) = reportAll()

  override fun onRouteRemoved(router: MediaRouter, route: RouteInfo) = reportAll()

  override fun onSessionStarted(session: CastSession, sessionId: String) = proceed(session)

  override fun onSessionResumed(session: CastSession, wasSuspended: Boolean) = proceed(session)

  override fun onSessionStarting(session: CastSession) = Unit

  override fun onSessionStartFailed(session: CastSession, error: Int) = Unit

  override fun onSessionEnding(session: CastSession) = Unit

  override fun onSessionEnded(session: CastSession, error: Int) = Unit

  override fun onSessionResuming(session: CastSession, sessionId: String) = Unit

  override fun onSessionResumeFailed(session: CastSession, error: Int) = Unit

  override fun onSessionSuspended(session: CastSession, reason: Int) = Unit
}
