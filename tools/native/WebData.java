package phone;

import android.webkit.CookieManager;
import android.webkit.WebStorage;
import androidx.annotation.NonNull;
import com.facebook.react.bridge.Promise;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.bridge.ReactContextBaseJavaModule;
import com.facebook.react.bridge.ReactMethod;
import com.facebook.react.bridge.UiThreadUtil;

/** What web pages have stored on the phone: their cookies, and with them who is signed in there. */
public final class WebData extends ReactContextBaseJavaModule {
  public WebData(ReactApplicationContext context) {
    super(context);
  }

  @NonNull
  @Override
  public String getName() {
    return "WebData";
  }

  @ReactMethod
  public void clear(Promise promise) {
    UiThreadUtil.runOnUiThread(
        () -> {
          WebStorage.getInstance().deleteAllData();
          CookieManager.getInstance()
              .removeAllCookies(
                  removed -> {
                    CookieManager.getInstance().flush();
                    promise.resolve(null);
                  });
        });
  }
}
