package phone;

import androidx.annotation.NonNull;
import androidx.annotation.Nullable;
import com.facebook.react.modules.network.NetworkingModule;
import java.io.IOException;
import okhttp3.ConnectionPool;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okio.BufferedSink;

/**
 * What a request sends. When the connection is lost before the answer has come, Android's network
 * library sends everything again by itself. By then the server may have done what it was asked:
 * somebody would pay twice. Now the app hears of the loss, and looks first.
 */
final class SentOnce extends RequestBody {
  private static final ConnectionPool CONNECTIONS = new ConnectionPool();
  private final RequestBody content;

  private SentOnce(RequestBody content) {
    this.content = content;
  }

  /** For all requests of the app from now on. */
  static void install() {
    NetworkingModule.setCustomClientBuilder(
        builder ->
            builder
                .connectionPool(CONNECTIONS)
                .addInterceptor(chain -> chain.proceed(sentOnce(chain.request()))));
  }

  private static Request sentOnce(Request request) {
    String method = request.method();
    if (method.equals("GET") || method.equals("HEAD")) return request;
    // One that the server has closed while nobody used it would look like a lost answer.
    CONNECTIONS.evictAll();
    // React Native gives a `DELETE` no body, and then it would be sent again.
    RequestBody content = request.body() == null ? RequestBody.create(new byte[0]) : request.body();
    return request.newBuilder().method(method, new SentOnce(content)).build();
  }

  @Override
  public boolean isOneShot() {
    return true;
  }

  @Nullable
  @Override
  public MediaType contentType() {
    return content.contentType();
  }

  @Override
  public long contentLength() throws IOException {
    return content.contentLength();
  }

  @Override
  public void writeTo(@NonNull BufferedSink sink) throws IOException {
    content.writeTo(sink);
  }
}
