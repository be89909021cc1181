package com.twiliovoicereactnative;

import static com.twiliovoicereactnative.Constants.ACTION_ACCEPT_CALL;
import static com.twiliovoicereactnative.Constants.ACTION_FOREGROUND_AND_DEPRIORITIZE_INCOMING_CALL_NOTIFICATION;

import android.Manifest;
import android.app.Activity;
import android.app.KeyguardManager;
import android.app.NotificationManager;
import android.content.Context;
import android.content.Intent;
import android.content.pm.PackageManager;
import android.os.Build;
import android.os.Handler;
import android.os.Looper;
import android.os.PowerManager;
import android.service.notification.StatusBarNotification;
import android.view.WindowManager.LayoutParams;
import androidx.annotation.NonNull;
import androidx.core.content.ContextCompat;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.bridge.ReactContextBaseJavaModule;
import com.facebook.react.bridge.ReactMethod;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord;
import java.lang.ref.WeakReference;
import java.util.Arrays;
import java.util.List;
import java.util.UUID;

/**
 * The app's window while there is a call: it comes out above the lock, and does what somebody has
 * tapped on the call's notice. The voice library's own answer to these taps ends the app when the
 * call is over, and silences a locked phone. Its records of calls are open to its own package only,
 * so this class belongs to that.
 */
public final class CallWindow extends ReactContextBaseJavaModule {
  /** A call that is announced takes a moment until it has its record. */
  private static final int ANNOUNCED = 5000;
  private static final int LOOK = 1000;

  private static final List<String> CHANNELS =
      Arrays.asList(
          Constants.VOICE_CHANNEL_HIGH_IMPORTANCE,
          Constants.VOICE_CHANNEL_DEFAULT_IMPORTANCE,
          Constants.VOICE_CHANNEL_LOW_IMPORTANCE);

  private static final Handler main = new Handler(Looper.getMainLooper());
  private static WeakReference<Activity> window = new WeakReference<>(null);

  public CallWindow(ReactApplicationContext context) {
    super(context);
  }

  @NonNull
  @Override
  public String getName() {
    return "CallWindow";
  }

  /** A call is about to ring. Without a microphone none does. */
  @ReactMethod
  public void announce() {
    Context context = getReactApplicationContext();
    boolean canRing =
        ContextCompat.checkSelfPermission(context, Manifest.permission.RECORD_AUDIO)
            == PackageManager.PERMISSION_GRANTED;
    if (canRing) main.post(() -> liftUntilOver(ANNOUNCED));
  }

  /** Somebody has gone on from the call. All else is for whoever can unlock the phone. */
  @ReactMethod
  public void hide() {
    main.post(() -> lift(false));
  }

  /** For the start of the app: nobody can answer the calls any more that its last run has announced. */
  public static void clearOldNotices(Context context) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) return;
    NotificationManager notices = context.getSystemService(NotificationManager.class);
    for (StatusBarNotification notice : notices.getActiveNotifications()) {
      String channel = notice.getNotification().getChannelId();
      if (CHANNELS.contains(channel)) notices.cancel(notice.getTag(), notice.getId());
    }
  }

  /** To be told of each intent that the window gets; most have nothing to do with calls. */
  public static void open(Activity activity, Intent intent) {
    window = new WeakReference<>(activity);
    CallRecord call = findCall(intent);
    if (call == null) return;
    boolean isUnasked = isLocked(activity);
    liftUntilOver(LOOK);

    VoiceService.VoiceServiceAPI phone = VoiceApplicationProxy.getVoiceServiceApi();
    boolean isRinging = call.getCallInviteState() == CallRecord.CallInviteState.ACTIVE;
    if (phone == null || !isRinging) return;
    String action = intent.getAction();
    if (ACTION_ACCEPT_CALL.equals(action)) {
      phone.acceptCall(call);
    } else if (ACTION_FOREGROUND_AND_DEPRIORITIZE_INCOMING_CALL_NOTIFICATION.equals(action)
        // The system itself opens the window of a locked phone. Nobody has heard it ring yet.
        && !isUnasked) {
      phone.foregroundAndDeprioritizeIncomingCallNotification(call);
    }
  }

  /** Null also for a call that is over, or that an earlier run of the app has known. */
  private static CallRecord findCall(Intent intent) {
    try {
      Object id = intent.getSerializableExtra(Constants.MSG_KEY_UUID);
      if (!(id instanceof UUID)) return null;
      return VoiceApplicationProxy.getCallRecordDatabase().get(new CallRecord((UUID) id));
    } catch (RuntimeException unreadable) {
      // Any app can send an intent, with anything in it.
      return null;
    }
  }

  private static boolean isLocked(Context context) {
    KeyguardManager lock = (KeyguardManager) context.getSystemService(Context.KEYGUARD_SERVICE);
    PowerManager power = (PowerManager) context.getSystemService(Context.POWER_SERVICE);
    return lock.isKeyguardLocked() || !power.isInteractive();
  }

  /** Above the lock for as long as there is a call, and no longer: whoever holds the phone sees it. */
  private static void liftUntilOver(int pause) {
    lift(true);
    main.removeCallbacksAndMessages(null);
    main.postDelayed(CallWindow::look, pause);
  }

  private static void look() {
    if (VoiceApplicationProxy.getCallRecordDatabase().getCollection().isEmpty()) lift(false);
    else main.postDelayed(CallWindow::look, LOOK);
  }

  private static void lift(boolean isLifted) {
    Activity activity = window.get();
    if (activity == null) return;
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      activity.setShowWhenLocked(isLifted);
      activity.setTurnScreenOn(isLifted);
      return;
    }
    int flags = LayoutParams.FLAG_SHOW_WHEN_LOCKED | LayoutParams.FLAG_TURN_SCREEN_ON;
    if (isLifted) activity.getWindow().addFlags(flags);
    else activity.getWindow().clearFlags(flags);
  }
}
