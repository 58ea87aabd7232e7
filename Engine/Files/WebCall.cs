namespace Tarnwel.Engine;

/// <summary>One request to a web server. Its end is told on the main thread, between frames.</summary>
public sealed class WebCall : IDisposable
{
    public static WebCall Get(string address) => new();
    public static WebCall Post(string address, byte[] body, string contentType) => new();

    public Dictionary<string, string> Headers { get; } = [];
    public int TimeoutSeconds { get; set; }
    public event Action<WebCall>? Ended;

    public void Send() => Ended?.Invoke(this);
    public bool Done => false;
    public bool Ok => false;

    /// <summary>No answer at all, unlike a status of 400 or more.</summary>
    public bool NoConnection => false;
    public int Status => 0;
    public string Error => "";
    public string Text => "";
    public byte[] Body => [];
    public void Dispose() { }

    /// <summary>Called between frames on the main thread: raises <see cref="Ended"/> of the calls that have ended.</summary>
    internal static void Deliver() { }
}
