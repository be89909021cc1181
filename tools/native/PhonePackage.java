package phone;

import androidx.annotation.NonNull;
import com.facebook.react.ReactPackage;
import com.facebook.react.bridge.NativeModule;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.uimanager.ViewManager;
import com.twiliovoicereactnative.CallWindow;
import java.util.Arrays;
import java.util.Collections;
import java.util.List;

/** The app's own native code, as far as JavaScript calls it. */
public final class PhonePackage implements ReactPackage {
  @NonNull
  @Override
  public List<NativeModule> createNativeModules(@NonNull ReactApplicationContext context) {
    SentOnce.install();
    return Arrays.asList(
        new CallWindow(context), new KeptNotices(context), new WebData(context));
  }

  @NonNull
  @Override
  public List<ViewManager> createViewManagers(@NonNull ReactApplicationContext context) {
    return Collections.emptyList();
  }
}
