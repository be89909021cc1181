package phone;

import androidx.annotation.NonNull;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.bridge.ReactContextBaseJavaModule;
import com.facebook.react.bridge.ReactMethod;
import io.invertase.firebase.common.UniversalFirebasePreferences;

/** The last hundred push messages, texts included, which the push library keeps for taps on them. */
public final class KeptNotices extends ReactContextBaseJavaModule {
  public KeptNotices(ReactApplicationContext context) {
    super(context);
  }

  @NonNull
  @Override
  public String getName() {
    return "KeptNotices";
  }

  @ReactMethod
  public void clear() {
    UniversalFirebasePreferences.getSharedInstance().clearAll();
  }
}
