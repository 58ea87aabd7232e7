/*
 * Plays the server to which the game sends its reports, over plain HTTP on the loopback address.
 * The constructor starts listening, writes the upload settings that lead the game here and leaves
 * the answering to a background thread, one caller at a time. Tests set Status or Reply, let
 * frames run in Await and then look into Heard.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Tarnwel;

namespace Game.Tests.Debug;

/// <summary>The developers' server, on this machine. The game learns of it as a shipped build would.</summary>
sealed class Receiver : IDisposable
{
    public const string KEY = "passport-key", TOKEN = "report-token";

    public readonly ConcurrentQueue<(string Head, byte[] Body)> Heard = [];
    /// <summary>
    /// Volatile, because a test changes them while the server's thread reads them.
    /// </summary>
    public volatile string Status = "200 OK", Reply = "ok\n";

    /// <summary>
    /// Port 0 lets the system pick a free one, so the address is known only after Start.
    /// </summary>
    readonly TcpListener server = new(IPAddress.Loopback, 0);

    public Receiver()
    {
        server.Start();
        TellGame($"http://{server.LocalEndpoint}/runs/put");
        new Thread(Serve) { IsBackground = true }.Start();
    }

    /// <summary>Makes the game find this address in the file that a shipped build has.</summary>
    public static void TellGame(string url)
    {
        string file = Path.Combine(Folders.Persistent, "bench_upload.json");
        File.WriteAllText(file, Json.Write(new Bench.UploadTo { url = url, key = KEY, token = TOKEN }));
        StreamFile.known["bench_upload.json"] = file;
    }

    /// <summary>Runs frames until a reply has had its effect.</summary>
    public static void Await(Func<bool> done)
    {
        // Waits 10 ms a round, so at least 20 seconds before it gives up.
        for (int i = 0; i < 2000 && !done(); i++)
        {
            Thread.Sleep(10);
            App.Frame();
        }
        Assert.True(done(), "No answer came.");
    }

    void Serve()
    {
        // Dispose makes the waiting accept throw, which ends the thread quietly.
        try
        {
            while (true) Answer(server.AcceptTcpClient());
        }
        catch (Exception error) when (error is SocketException or IOException or InvalidOperationException) { }
    }

    void Answer(TcpClient caller)
    {
        using var stream = caller.GetStream();
        // Read byte by byte up to the blank line, so that nothing of the body is swallowed.
        string head = "";
        while (!head.EndsWith("\r\n\r\n") && stream.ReadByte() is >= 0 and var next) head += (char)next;
        // Without a Content-Length header the body counts as empty.
        var body = new byte[head.Split("Content-Length: ") is [_, var rest] ? int.Parse(rest.Split('\r')[0]) : 0];
        stream.ReadAtLeast(body, body.Length);
        Heard.Enqueue((head, body));
        stream.Write(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {Status}\r\nContent-Length: {Reply.Length}\r\nConnection: close\r\n\r\n{Reply}"));
    }

    public void Dispose() => server.Dispose();
}
