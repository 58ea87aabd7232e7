using System.Collections.Concurrent;
using System.Net.Http.Headers;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>One request to a web server. <see cref="Ended"/> is raised on the main thread, between frames.</summary>
public sealed class WebCall : IDisposable
{
    static readonly ConcurrentQueue<WebCall> finished = new();

    /// <summary>
    /// Clients for sending data and for asking. The one for sending follows no redirects: data and access keys go only to the
    /// address that the caller named.
    /// </summary>
    static HttpClient? sender, asker;

    readonly string address;
    readonly byte[]? upload;
    readonly string contentType;
    readonly CancellationTokenSource cancelling = new();
    bool started;
    volatile bool done, dropped;

    WebCall(string address, byte[]? upload = null, string contentType = "") =>
        (this.address, this.upload, this.contentType) = (address, upload, contentType);

    public static WebCall Get(string address) => new(address);
    public static WebCall Post(string address, byte[] body, string contentType) => new(address, body, contentType);

    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>Seconds that the whole exchange may take; 0 for no limit.</summary>
    public int TimeoutSeconds { get; set; }
    public event Action<WebCall>? Ended;

    /// <summary>True once the call has ended. The properties below are valid from then on.</summary>
    public bool Done => done;

    /// <summary>Whether a complete reply came, with a status below 300.</summary>
    public bool Ok => done && !NoConnection && Status < 300;

    /// <summary>Whether no complete reply came, or not in time. A status of 300 or more is a reply.</summary>
    public bool NoConnection { get; private set; }

    /// <summary>HTTP status of the reply; 0 if no complete one came.</summary>
    public int Status { get; private set; }

    /// <summary>Why the call failed; empty if it didn't.</summary>
    public string Error { get; private set; } = "";
    public byte[] Body { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Body);

    public void Send()
    {
        if (started || dropped) return;
        started = true;
        if (TimeoutSeconds > 0) cancelling.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        var client = upload is null ? asker ??= ClientThat(follows: true) : sender ??= ClientThat(follows: false);
        Task.Run(() => Exchange(client));
    }

    static HttpClient ClientThat(bool follows) =>
        new(new SocketsHttpHandler { AllowAutoRedirect = follows }) { Timeout = Timeout.InfiniteTimeSpan };

    async Task Exchange(HttpClient client)
    {
        try
        {
            using var request = Request();
            using var answer = await client.SendAsync(request, cancelling.Token);
            Body = await answer.Content.ReadAsByteArrayAsync(cancelling.Token);
            Status = (int)answer.StatusCode;
            if (Status >= 300) Error = $"{Status} {answer.ReasonPhrase}";
        }
        catch (Exception error)
        {
            NoConnection = true;
            Error = error is OperationCanceledException ? $"no answer within {TimeoutSeconds} s" : error.Message;
        }
        done = true;
        finished.Enqueue(this);
    }

    HttpRequestMessage Request()
    {
        var request = new HttpRequestMessage(upload is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (upload is not null)
        {
            request.Content = new ByteArrayContent(upload);
            if (contentType != "") request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        }
        foreach (var (name, value) in Headers)
        {
            if (request.Headers.TryAddWithoutValidation(name, value)) continue;
            request.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        return request;
    }

    /// <summary>Cancels the call; <see cref="Ended"/> isn't raised then.</summary>
    public void Dispose()
    {
        dropped = true;
        cancelling.Cancel();
    }

    /// <summary>Called between frames on the main thread: raises <see cref="Ended"/> of the calls that have ended.</summary>
    internal static void RaiseEnded()
    {
        while (finished.TryDequeue(out var call))
            if (!call.dropped) SafeEvents.Raise(call.Ended, call);
    }
}
