package invalid.zelk.runningcall

import android.Manifest
import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.PackageManager
import android.content.pm.ServiceInfo
import android.os.Build
import android.os.IBinder
import android.util.Log

private const val CHANNEL = "running-call"
private const val NOTIFICATION = 4711

/**
 * Android takes the camera and the microphone from an app that nobody looks at, unless it runs such a service, which shows
 * as a notification. Where it can't run, a call has them back as soon as the member is.
 */
class RunningCallService : Service() {
  private var isInForeground = false

  override fun onBind(intent: Intent?): IBinder? = null

  /** Also for a service that runs: the member may have allowed another device since. */
  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    try {
      enterForeground()
    } catch (error: RuntimeException) {
      Log.w("RunningCall", "The call will pause while the app is in the background", error)
    }
    if (!isInForeground) stopSelf()
    return START_NOT_STICKY
  }

  private fun enterForeground() {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) {
      // Android refuses a service that names a device which the member has not allowed.
      var devices = 0
      if (isAllowed(Manifest.permission.CAMERA)) devices = devices or ServiceInfo.FOREGROUND_SERVICE_TYPE_CAMERA
      if (isAllowed(Manifest.permission.RECORD_AUDIO)) devices = devices or ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
      if (devices == 0) return
      startForeground(NOTIFICATION, createNotification(), devices)
    } else {
      startForeground(NOTIFICATION, createNotification())
    }
    isInForeground = true
  }

  private fun isAllowed(permission: String) = checkSelfPermission(permission) == PackageManager.PERMISSION_GRANTED

  private fun createNotification(): Notification {
    val builder = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
      val name = getString(R.string.running_call_channel)
      getSystemService(NotificationManager::class.java)
        .createNotificationChannel(NotificationChannel(CHANNEL, name, NotificationManager.IMPORTANCE_LOW))
      Notification.Builder(this, CHANNEL)
    } else {
      @Suppress("DEPRECATION")
      Notification.Builder(this)
    }
    val app = packageManager.getLaunchIntentForPackage(packageName)
    return builder
      .setSmallIcon(android.R.drawable.presence_video_online)
      .setContentTitle(getString(R.string.running_call_title))
      .setContentText(getString(R.string.running_call_text))
      .setContentIntent(app?.let { PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE) })
      .setOngoing(true)
      .build()
  }
}
